// Stoves.

#include "wire/api/cooking.h"

#include <algorithm>
#include <cstdint>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/dishes.h"
#include "server/rules/helps.h"
#include "server/rules/missions.h"
#include "server/rules/wealth.h"
#include "wire/rules/cooking.h"
#include "wire/rules/growth.h"

namespace server {
namespace {

using wire::FurnitureCategory;
using wire::Wealth;

// The staff's bonus for one cooking.
struct StaffHelp {
  // The sum of all time cuts. Set takes it off the dish's cooking time.
  base::Duration faster;
  // Added once to the number of dishes a cooking makes.
  int32_t more_dishes = 0;
};

// Adds up the bonuses of the cards in the main deck. A specialty counts if the recipe needs its
// food and the card's level has unlocked it. Bonuses of several cards, or of several specialties
// of one card, add together.
StaffHelp HelpOfStaff(const Player& player, const std::vector<const wire::NeedFood*>& recipe) {
  const Tables& tables = player.tables;
  StaffHelp help;
  for (const auto* member : player.deck_members.Where(&wire::UserCafeDeckMember::_user_cafe_deck_id,
                                                      player.user->_main_user_cafe_deck_id)) {
    const wire::UserCard* card = player.cards.Find(member->_user_card_id);
    const wire::Card* kind = card ? tables.cards.Find(card->_card_id) : nullptr;
    // Empty places in the deck have no card and end here.
    if (!kind) continue;
    const auto caps = tables.card_break_limits.Where(&wire::CardBreakLimit::_rarity, kind->_rarity);
    // The growth curve needs the card's highest possible level, which is the one in the last row
    // for its rarity. Without rows, 1 stands in for it.
    const wire::rules::Growth growth{kind->_grow_type, card->_lv, caps.empty() ? 1 : caps.back()->_after_lv};
    for (const auto* specialty :
         tables.card_specialties.Where(&wire::CardSpecialtyFood::_card_id, kind->_id)) {
      const bool needed = std::ranges::any_of(
          recipe, [&](const wire::NeedFood* food) { return food->_selectable_id == specialty->_food_id; });
      // A specialty unlocked at level 20 counts from level 20 on, not from 21.
      if (!needed || specialty->_unlock_lv > card->_lv) continue;
      help.faster = help.faster + growth.CookingTimeCut(*specialty);
      help.more_dishes += growth.ExtraDishes(*specialty);
    }
  }
  return help;
}

// Takes each ingredient as it goes, so a food that a recipe lists twice is checked against what is
// left. With 5 in stock and two rows of 3, the first leaves 2 and the second refuses.
void TakeIngredients(Player& player, const std::vector<const wire::NeedFood*>& recipe) {
  for (const wire::NeedFood* need : recipe) {
    // Some recipes use finished dishes, which come out of the dish stock instead of the food
    // stock.
    if (need->_selectable_type == wire::NeedKind::Dish) {
      TakeDish(player, need->_selectable_id, need->_num);
      continue;
    }
    const wire::UserFood* food = player.foods.Find(&wire::UserFood::_food_id, need->_selectable_id);
    RefuseIf(!food || food->_num < need->_num, ResponseCode::BaseNotEnoughFood);
    player.foods.Change(*food)._num -= need->_num;
  }
}

wire::ResponseCookingSet Set(Player& player, const wire::RequestCookingSet& request) {
  const Tables& tables = player.tables;
  const wire::UserCafeFurniture& stove = player.placed.Get(request._user_cafe_furniture_id);
  const wire::Furniture* kind = tables.furniture.Find(stove._furniture_id);
  const wire::Dish* dish = tables.dishes.Find(request._dish_id);
  RefuseIf(!kind || kind->_category != FurnitureCategory::Stove || !dish || dish->_need_lv > player.user->_lv,
           ResponseCode::BaseInvalidRequestParam);
  const auto queue = player.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, stove._id);
  // The dish on the stove doesn't count as a booking. With 2 bookings a stove accepts a new dish
  // while 0, 1 or 2 are there, and refuses at 3. Finished dishes that nobody has collected still
  // take a place.
  RefuseIf(static_cast<int32_t>(queue.size()) > kind->_stove_booking_num,
           ResponseCode::CookingNotInsertCooking);

  const auto recipe = tables.need_foods.Where(&wire::NeedFood::_dish_id, dish->_id);
  TakeIngredients(player, recipe);

  base::DateTime start = player.now;
  // A new dish starts when the last one in the queue ends, or now if that is later. At 12:00, with
  // dishes ending at 12:10 and 12:25, it starts at 12:25; if the only other dish ended at 11:50,
  // it starts at 12:00.
  for (const wire::UserCooking* earlier : queue) start = std::max(start, earlier->_cooking_end_time);
  const StaffHelp help = HelpOfStaff(player, recipe);
  base::Duration time;
  for (const wire::Grade* grade : tables.grades.Where(&wire::Grade::_dish_id, dish->_id)) {
    // The cooking time depends on the player's grade for this dish.
    if (grade->_grade_type == GradeOf(player, dish->_id)) time = grade->_create_end_time;
  }
  // Times and amounts are fixed here, so changing staff later doesn't affect a dish already on the
  // stove. The time can't fall below zero: a cut of 12 minutes on a 10-minute dish makes it end
  // when it starts. Despite its name, _cooking_add_num is the whole yield, with the bonus
  // included.
  const wire::UserCooking& cooking = player.cookings.Add({
      ._user_cafe_furniture_id = stove._id,
      ._dish_id = dish->_id,
      ._cooking_start_time = start,
      ._cooking_end_time = start + std::max(time - help.faster, base::Duration()),
      ._cooking_num = dish->_create_num,
      ._cooking_time_short = help.faster,
      ._cooking_add_num = dish->_create_num + help.more_dishes,
  });
  return {player.cookings.Share(cooking), player.foods.Changed(), player.dishes.Changed()};
}

// Returns a cooking; refuses if it isn't finished.
const wire::UserCooking& GetFinished(Player& player, wire::Id<wire::UserCooking> id) {
  const wire::UserCooking& cooking = player.cookings.Get(id);
  // A dish is ready at the exact second it ends.
  RefuseIf(cooking._cooking_end_time > player.now, ResponseCode::CookingNotComplete);
  return cooking;
}

wire::ResponseCookingGet Get(Player& player, const wire::RequestCookingGet& request) {
  const wire::UserCooking& cooking = GetFinished(player, request._user_cooking_id);
  // Copied because the cooking is removed before the reply is built, and the id is still needed
  // then.
  const auto dish = cooking._dish_id;
  // Refusing before the removal leaves the dish on the stove, so the player can make room and
  // collect it later.
  RefuseIf(!StockDish(player, dish, cooking._cooking_add_num), ResponseCode::BaseDishOverStock);
  Did(player, Deed::CookForStock, dish);
  // Practice counts the whole yield, including the dishes added by the staff.
  const wire::UserGrade& practice = PractiseDish(player, dish, cooking._cooking_add_num);
  player.cookings.Remove(cooking);
  return {player.cookings.All(), player.dishes.Share(*player.dishes.Find(&wire::UserDish::_dish_id, dish)),
          player.grades.Share(practice)};
}

wire::ResponseCookingDiscard Discard(Player& player, const wire::RequestCookingDiscard& request) {
  const wire::UserCooking& cooking = GetFinished(player, request._user_cooking_id);
  // Throwing a dish away still counts as practice. Unlike Get, it adds nothing to the stock and
  // reports no deed.
  const wire::UserGrade& practice = PractiseDish(player, cooking._dish_id, cooking._cooking_add_num);
  player.cookings.Remove(cooking);
  return {player.cookings.All(), player.grades.Share(practice)};
}

wire::ResponseCookingStockDiscard StockDiscard(Player& player,
                                               const wire::RequestCookingStockDiscard& request) {
  const wire::UserDish* dish = player.dishes.Find(&wire::UserDish::_dish_id, request._dish_id);
  RefuseIf(!dish, ResponseCode::BaseNotEnoughDish);
  // Drops the whole stock of this dish but keeps the row, which the reply then shows with 0.
  player.dishes.Change(*dish)._num = 0;
  return {player.dishes.Share(*dish)};
}

// The request doesn't say how the player pays, so server and game use the same rule: the first item that
// finishes cookings if there are enough, otherwise gems.
void PayForFinishing(Player& player, base::Duration rest) {
  for (const wire::UserItem* item :
       player.items.Where(&wire::UserItem::_useable_type, static_cast<int32_t>(Wealth::ItemCafes))) {
    const wire::ItemCafe* kind = player.tables.cafe_items.Find(item->_useable_id);
    if (!kind || kind->_cafe_effectable_type != wire::CafeEffectable::CookingShortTime) continue;
    const int32_t needed = wire::rules::ItemsToFinish(rest, kind->_cafe_effectable_time);
    // Stops at the first suitable item even if a later kind would be enough, and falls through to
    // gems. Trying further items here would make the server charge something other than what the
    // game showed.
    if (item->_num < needed) break;
    return PayItem(player, Wealth::ItemCafes, kind->_id, needed);
  }
  PayGems(player, wire::rules::GemsToFinish(rest));
}

wire::ResponseCookingPromptlyComplete PromptlyComplete(Player& player,
                                                       const wire::RequestCookingPromptlyComplete& request) {
  const wire::UserCafeFurniture& stove = player.placed.Get(request._user_cafe_furniture_id);
  const auto queue = player.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, stove._id);
  // If the dish got ready while the player was deciding, don't charge for the next one.
  RefuseIf(queue.empty() || queue.front()->_cooking_end_time <= player.now,
           ResponseCode::CookingAlreadyComplete);
  // Kept as a value because the loop below changes the end time it is computed from.
  const base::Duration rest = queue.front()->_cooking_end_time - player.now;
  PayForFinishing(player, rest);
  // Moves the whole queue forward by the time saved. At 12:00, with one dish ending at 12:10 and
  // the next cooking from 12:10 to 12:30, the rest is 10 minutes: the first ends now and the next
  // runs from 12:00 to 12:20.
  for (const wire::UserCooking* cooking : queue) {
    wire::UserCooking& sooner = player.cookings.Change(*cooking);
    // The dish already cooking keeps its real start; only waiting dishes start sooner.
    if (sooner._cooking_start_time > player.now)
      sooner._cooking_start_time = sooner._cooking_start_time - rest;
    sooner._cooking_end_time = sooner._cooking_end_time - rest;
  }
  return {player.cookings.All(), player.user.Share(), player.items.Changed()};
}

wire::ResponseCookingTouchNpcCooking TouchNpcCooking(Player& player,
                                                     const wire::RequestCookingTouchNpcCooking&) {
  HelpSomebody(player);
  Did(player, Deed::HelpCook);
  return {player.assist.Share(), player.user.Share()};
}

}  // namespace

// Makes the stove handlers reachable from outside this unnamed namespace.
void AddCooking(Requests& requests) {
  requests.Add(Set);
  requests.Add(Get);
  requests.Add(Discard);
  requests.Add(StockDiscard);
  requests.Add(PromptlyComplete);
  requests.Add(TouchNpcCooking);
}

}  // namespace server
