/*
 * Registers a callback that brings each new player past the tutorial and into a furnished, staffed
 * café. Where it can, it sends the same requests as a game would, through Requests::Make, so that
 * the usual handlers make the changes; the rest it gives or sets directly. The steps build on each
 * other: tutorial, level, stories, furniture, kitchen, staff, and then items. The two public
 * functions differ only in whether Furnish adds tables and chairs.
 */
#include "server/early.h"

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "server/api.h"
#include "server/rules/festivals.h"
#include "server/rules/floor_plan.h"
#include "server/rules/wealth.h"
#include "wire/api/adventure.h"
#include "wire/api/cafe.h"
#include "wire/api/cooking.h"
#include "wire/api/tutorial.h"
#include "wire/api/user.h"
#include "wire/json.h"

namespace server {
namespace {

using wire::FurnitureCategory;
using wire::Wealth;

// Start raises the player to this level, and ReadStories reads the café stories up to it, so a
// change here affects both.
constexpr int32_t kLevel = 3;
constexpr int32_t kGems = 1000;
constexpr uint64_t kFirstStaff = 100;  // TutorialGacha
constexpr uint64_t kBread = 1001;
// More staff (card and level), none of whom can come in the first steps. The first one is at her highest
// level before a limit break, for which the player has the crystals.
constexpr std::pair<uint64_t, int32_t> kStaff[] = {{100, 25},  {300, 12},  {500, 9}, {700, 6},
                                                   {1000, 14}, {1100, 11}, {1200, 3}};
constexpr uint64_t kClothes[] = {60000002, 60000005, 60000006};
constexpr std::pair<uint64_t, int32_t> kStock[] = {{1001, 10}, {1002, 12}, {1003, 14}};

// Plays the tutorial in the order in which a game sends it. The same `next` request ends a
// different step each time, depending on how far the player has come, so the requests between must
// keep their places.
void TakeFirstSteps(Player& player, const Requests& requests) {
  const wire::RequestTutorialNextFirst next;
  requests.Make(player, next);  // the opening
  requests.Make(player, wire::RequestUserProfileUpdate{"てんちょう", "", "いらっしゃいませ！"});
  player.user.Change()._cafe_name = "ブラメルデン";  // naming it is a task for the player
  requests.Make(player, next);                       // the name
  requests.Make(player, wire::RequestTutorialNextAvatar{"[]"});
  requests.Make(player, next);  // the chair
  requests.Make(player, wire::RequestTutorialFirstGacha{kFirstStaff});
  for (int step = 0; step < 3; ++step) requests.Make(player, next);  // the bread, the missions, the ending
  requests.Make(player, wire::RequestTutorialFirstFinished{});
  requests.Make(player,
                wire::RequestTutorialAchieve{static_cast<int32_t>(wire::AchievedTutorial::FoodAndPuzzle)});
}

// Reads the café stories up to kLevel and those of the festival that runs now. Each event story
// has at least one row in the table passed to IsInSeason, so without a running festival none of
// them is read.
void ReadStories(Player& player, const Requests& requests) {
  for (const auto& story : player.tables.cafe_stories) {
    if (story->_cafe_level <= kLevel) requests.Make(player, wire::RequestAdventureRead{story->_adventure_id});
  }
  for (const auto& story : player.tables.event_stories) {
    if (IsInSeason(player, player.tables.event_stories, &wire::EventAdventure::_adventure_id,
                   story->_adventure_id)) {
      requests.Make(player, wire::RequestAdventureRead{story->_adventure_id});
    }
  }
}

// Adds another stove and another tray, and makes room for more guests.
void Furnish(Player& player, const Requests& requests, bool has_one_table) {
  using enum wire::Direction;
  struct Piece {
    wire::Id<wire::Furniture> kind;
    int32_t x, y;
    wire::Direction direction;
  };
  // Each chair looks at its table: the one at (1, 0) with direction Left looks at (2, 0), where
  // 102 stands, and the one at (5, 0) with direction Top looks at (5, 1), where 101 stands. Moving
  // a table means moving its chairs too.
  std::vector<Piece> pieces{{102, 2, 0, Bottom}, {202, 1, 0, Left}, {202, 3, 0, Right},
                            {101, 5, 1, Bottom}, {201, 5, 0, Top},  {201, 5, 2, Bottom}};
  if (has_one_table) pieces.clear();
  // Repeats the stove and the tray of the first furniture, even with one table. The place depends
  // only on the category, (5, 3) for a stove and (3, 5) for a tray, so two stoves in this table
  // would land on the same square.
  for (const auto& piece : player.tables.first_furniture) {
    const int32_t category = player.tables.furniture.Find(piece->_furniture_id)->_category;
    const bool stove = category == FurnitureCategory::Stove;
    if (!stove && category != FurnitureCategory::CateringTable) continue;
    pieces.push_back({piece->_furniture_id, stove ? 5 : 3, stove ? 3 : 5, Bottom});
  }
  wire::List<wire::UserCafeFurniture> added;
  for (const Piece& piece : pieces) {
    // The player gets each piece before the request below places it.
    Give(player, Wealth::Furnitures, piece.kind, 1);
    added.push_back(std::make_shared<wire::UserCafeFurniture>(
        wire::UserCafeFurniture{._furniture_id = piece.kind,
                                ._position_x = piece.x,
                                ._position_y = piece.y,
                                ._direction = static_cast<int32_t>(piece.direction)}));
  }
  requests.Make(player,
                wire::RequestCafeSave{player.cafe->_floor_furniture_id, player.cafe->_wall_furniture_id, "[]",
                                      wire::WriteJson(wire::AnyRecords(added)), "[]"});
}

// One of each kind, and some gems.
void GiveItems(Player& player) {
  Give(player, Wealth::Gems, 0, kGems);
  for (const auto& ticket : player.tables.gacha_tickets)
    Give(player, Wealth::ItemGachaTickets, ticket->_id, 1);
  for (const auto& item : player.tables.cafe_items) {
    // Counts what the player has by now, including gifts from earlier steps, so that nothing is
    // given twice.
    const bool is_there = CountOf(player, Wealth::ItemCafes, item->_id) > 0;
    if (!is_there) Give(player, Wealth::ItemCafes, item->_id, 1);
  }
}

// Stocks the counter and leaves finished bread on one stove. The loop ends after the first stove
// it finds, so the others stay free for the player to try.
void FillKitchen(Player& player, const Requests& requests) {
  for (const auto& [dish, count] : kStock) Give(player, Wealth::Dishes, dish, count);
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const int32_t category = player.tables.furniture.Find(piece->_furniture_id)->_category;
    if (category != FurnitureCategory::Stove) continue;
    requests.Make(player, wire::RequestCookingSet{piece->_id, kBread});
    requests.Make(player, wire::RequestCookingPromptlyComplete{piece->_id});
    break;
  }
}

void HireStaff(Player& player) {
  for (const auto& [card, level] : kStaff) {
    Give(player, Wealth::Cards, card, 1);
    // The card must be given first, because the result of Find is used without a check.
    player.cards.Change(*player.cards.Find(&wire::UserCard::_card_id, card))._lv = level;
  }
  // The first entry of kStaff decides which crystals the player gets, and how many: those in the
  // row for her card's rarity. Putting another card first changes this gift.
  const int32_t rarity = player.tables.cards.Get(kStaff[0].first)._rarity;
  const auto* step = player.tables.card_break_limits.Find(&wire::CardBreakLimit::_rarity, rarity);
  Give(player, Wealth::ItemBreakLimits, step->_item_id, step->_item_num);
  for (const uint64_t costume : kClothes) Give(player, Wealth::AvatarCostumes, costume, 1);
}

void Start(Api& api, bool has_one_table) {
  // The callback is kept by the same Api that owns `requests`, so the reference lives long enough.
  // Experience comes point by point, so that the loop stops at the very point that reaches kLevel.
  // GiveItems comes last because it looks at what the player already has.
  api.OnNewPlayer([&requests = api.requests(), has_one_table](Player& player) {
    TakeFirstSteps(player, requests);
    while (player.user->_lv < kLevel) EarnExp(player, 1);
    ReadStories(player, requests);
    Furnish(player, requests, has_one_table);
    FillKitchen(player, requests);
    HireStaff(player);
    GiveItems(player);
  });
}

}  // namespace

void StartEarly(Api& api) {
  Start(api, false);
}
void StartEarlyWithOneTable(Api& api) {
  Start(api, true);
}

}  // namespace server
