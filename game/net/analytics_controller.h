#pragma once
// What the service that counts how the game is played hears of.

#include <cstdint>
#include <string_view>

#include "game/names.h"

namespace game::AnalyticsController {

enum class TrackEvent { Dl, TutorialFirst, TutorialPuzzleClear, TutorialBeginnerClear, Dau, Level };

// What the player has spent or done.
enum class SpendCategory {
  Coin,
  Gem,
  CafeItem,
  GachaTicket,
  PuzzleItem,
  NormalItem,
  EventItem,
  CharacterItem,
  PuzzleStamina,
  FriendPoint,
  CreateDishEvent,
  CreateDishNormal,
  DeliveryNormal,
  DeliveryEvent,
  HelpMyClerk,
  HelpOtherDish,
  HelpOtherClerk,
  TakeoutCustomerClear,
  SpecialCustomerClear,
  VipCustomerClear,
  HelpSpecialCustomerClear,
  HelpVipCustomerClear
};

void SendNewPlayer();
void SendHandover();
void SendDailyUse();
// A step of the first tutorial is done; other numbers say nothing.
void SendTrackEventTutorial(int step);
// The beginner missions or the puzzle's tutorial are done; other events say nothing.
void SendTrackEventTutorialOther(TrackEvent track);
// The café has reached a level; only some levels are counted.
void SendTrackEventLevel(int level);
void SendSpend(SpendCategory category, std::string_view name, int64_t value = 1);
// Something was bought in the store.
void SendPurchase(std::string_view product_id, double price, std::string_view currency);

}  // namespace game::AnalyticsController
