#pragma once
// What the service that counts how the game is played hears of.

#include <cstdint>
#include <string_view>

namespace game::AnalyticsController {

enum class TrackEvent { DL, TutorialFirst, TutorialPuzzleClear, Tutorial_BeginnerClear, DAU, Level };

// What the player has spent or done.
enum class SpendCategory {
  Lil,
  Jewel,
  CafeItem,
  GachaTicket,
  PuzzleItem,
  NormalItem,
  EventItem,
  CharaItem,
  PuzzleStamina,
  FriendPoint,
  CreateDishEvent,
  CreateDishNormal,
  DeliveryNormal,
  DeliveryEvent,
  HelpMyClerk,
  HelpOtherDish,
  HelpOtherClerk,
  TakeOutCostomerClear,
  SpecialCostomerClear,
  VipCostomerClear,
  HelpSpecialCostomerClear,
  HelpVipCostomerClear
};

void SendNewPlayer();
void SendHandover();
void SendDailyUse();
// A step of the first tutorial is done; other numbers say nothing.
void SendTrackEventTutorial(int step);
// The beginner missions or the puzzle's tutorial are done; other events say nothing.
void SendTrackEventTutorialOther(TrackEvent track);
// The café has reached a level; only some levels are counted.
void SendTrackEventLv(int level);
void SendSpend(SpendCategory category, std::string_view name, int64_t value = 1);
// Something was bought in the store.
void SendPatchase(std::string_view productId, double price, std::string_view currency);

}  // namespace game::AnalyticsController
