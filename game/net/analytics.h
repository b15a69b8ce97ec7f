#pragma once
// Events for the analytics service.

#include <cstdint>
#include <string_view>

#include "game/names.h"

namespace game::Analytics {

enum class TrackEvent { Dl, TutorialFirst, TutorialPuzzleClear, TutorialBeginnerClear, Dau, Level };

// The things that the player can spend or do.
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
// A step of the first tutorial is done. Does nothing for other numbers.
void SendTrackEventTutorial(int step);
// The beginner missions or the puzzle's tutorial are done. Does nothing for other events.
void SendTrackEventTutorialOther(TrackEvent track);
// The café has reached a level. Only some levels are reported.
void SendTrackEventLevel(int level);
void SendSpend(SpendCategory category, std::string_view name, int64_t value = 1);
// Something was bought in the store.
void SendPurchase(std::string_view product_id, double price, std::string_view currency);

}  // namespace game::Analytics
