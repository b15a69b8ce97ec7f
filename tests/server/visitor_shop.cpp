// How the simulated player spends coins.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <vector>

#include "tests/server/visitor.h"
#include "wire/api/gacha.h"
#include "wire/json.h"
#include "wire/rules/floor.h"

namespace server {
namespace {

using wire::Direction;

// This applies to a player who isn't casual; TreatHimself allows a casual one a single treat.
constexpr int32_t kTreats = 2;         // per visit
constexpr uint64_t kDrawForCoins = 5;  // GachaDetail

}  // namespace

// The pointers are borrowed from cafe_'s list and don't keep its records alive.
std::vector<const wire::UserCafeFurniture*> Visitor::Pieces(Category category) const {
  std::vector<const wire::UserCafeFurniture*> pieces;
  for (const auto& piece : cafe_->_user_cafe_furniture_list) {
    if (category == tables_.furniture.Get(piece->_furniture_id)._category) pieces.push_back(piece.get());
  }
  return pieces;
}

// Useful things allowed at the player's level, cheapest first.
std::vector<Visitor::Wish> Visitor::Wishes() const {
  // There must be a row for the player's level, because the result is dereferenced at once.
  const wire::Level& most = *tables_.levels.Find(&wire::Level::_level, user_->_lv);
  std::vector<Wish> wishes;
  // The limit is compared with the pieces of the first category alone. For a seat this means that
  // chairs are counted and tables are not.
  const auto add = [&](int32_t limit, std::initializer_list<Category> categories) {
    if (std::ssize(Pieces(*categories.begin())) >= limit) return;
    Wish& wish = wishes.emplace_back();
    for (const Category category : categories) {
      auto kinds = tables_.furniture.Where(&wire::Furniture::_category, static_cast<int32_t>(category));
      // Without this, a piece with no coin price would win as the cheapest. At least one kind with
      // a price must remain, since the minimum is dereferenced.
      std::erase_if(kinds, [](const auto* kind) { return kind->_price_coin <= 0; });
      wish.kinds.push_back(*std::ranges::min_element(kinds, {}, &wire::Furniture::_price_coin));
      // The price covers the whole set: a chair for 300 and a table for 500 make a wish for 800.
      wish.price += wish.kinds.back()->_price_coin;
    }
  };
  add(most._cafe_stove_limit, {Category::Stove});
  add(most._cafe_tray_service_limit, {Category::CateringTable});
  add(most._cafe_table_limit, {Category::Chair, Category::Table});
  const int32_t extensions = user_->_add_cafe_space_count;
  // An empty list of kinds marks the wish for more space, and FulfilWish tells it from furniture
  // by that.
  if (extensions < most._add_cafe_space_limit)
    wishes.push_back({tables_.spaces.Find(&wire::AddCafeSpace::_count, extensions)->_next_need_coin, {}});
  std::ranges::stable_sort(wishes, {}, &Wish::price);
  return wishes;
}

// Returns 0 if nothing useful is left to buy, so that TreatHimself holds nothing back.
int32_t Visitor::PriceOfNextWish() const {
  const auto wishes = Wishes();
  return wishes.empty() ? 0 : wishes.front().price;
}

// Makes at most one purchase that works. A casual player tries a treat first and a useful thing
// only if that fails; others do it the other way round. The coins are noted beforehand and
// compared after Look.
int64_t Visitor::Shop() {
  const int32_t coins = user_->_coin;
  if (is_casual_ ? !TreatHimself() && !FulfilWish() : !FulfilWish() && !TreatHimself()) return 0;
  Look();
  visit_.spent += coins - user_->_coin;
  return 12;
}

bool Visitor::FulfilWish() {
  // Goes from the cheapest wish upwards and stops at the first that works, so a wish without room
  // doesn't block a dearer one.
  return std::ranges::any_of(Wishes(), [&](const Wish& wish) {
    if (wish.price > user_->_coin) return false;
    const bool works = wish.kinds.empty() ? Works(wire::RequestCafeAddCafeSpace{}) : Place(wish.kinds);
    // A seat is recorded under the name of its last kind, the table. DayOf searches for these
    // exact texts, "larger café" among them.
    if (works) visit_.helpers.push_back(wish.kinds.empty() ? "larger café" : wish.kinds.back()->_name);
    return works;
  });
}

// Now and then buys a new decorative thing or a draw, for a part of the remaining coins.
bool Visitor::TreatHimself() {
  if (treats_ == (is_casual_ ? 1 : kTreats)) return false;
  // Half the price of the next useful thing is held back. With 1000 coins and a wish for 400, the
  // budget is 0.6 * (1000 - 200) = 480; with a wish for 2000 it is 0.
  const double budget = 0.6 * (user_->_coin - 0.5 * PriceOfNextWish());
  const wire::Furniture* pretty = nullptr;
  // Finds the dearest decorative kind within the budget that hasn't been bought yet. Of two at the
  // same price, the earlier one stays.
  for (const auto& kind : tables_.furniture) {
    if (kind->_category < static_cast<int32_t>(Category::Ornament) || bought_.contains(kind->_id) ||
        kind->_price_coin <= (pretty ? pretty->_price_coin : 0) || kind->_price_coin > budget)
      continue;
    pretty = kind.get();
  }
  if (!pretty && tables_.gacha_draws.Get(kDrawForCoins)._consumable_cost > budget) return false;
  // Counted before the request, so a refused treat uses up the allowance too.
  ++treats_;
  if (!pretty) return Works(wire::RequestGachaDraw{kDrawForCoins});
  bought_.insert(pretty->_id);  // even if there is no room for it
  return Place({pretty});
}

// Buys furniture and places each piece wherever there is room.
bool Visitor::Place(const std::vector<const wire::Furniture*>& kinds) {
  // Starts from the present floor and wall, so that a request for one thing leaves the others as
  // they are.
  wire::RequestCafeSave save{cafe_->_user_cafe_data->_floor_furniture_id,
                             cafe_->_user_cafe_data->_wall_furniture_id, "[]", "[]", "[]"};
  if (Category::Floor == kinds[0]->_category) save._floor_furniture_id = kinds[0]->_id;
  if (Category::Wall == kinds[0]->_category) save._wall_furniture_id = kinds[0]->_id;
  if (Category::Floor == kinds[0]->_category || Category::Wall == kinds[0]->_category) return Works(save);

  const int32_t size =
      tables_.spaces.Find(&wire::AddCafeSpace::_count, user_->_add_cafe_space_count)->_spaces_num;
  // One number runs through the directions, then x, then y. With size 2 there are 4 * 3 * 3 = 36
  // places, and place 17 means direction 1, x 1 and y 1.
  for (int32_t place = 0; place < 4 * (size + 1) * (size + 1); ++place) {
    const Direction direction{place % 4};
    wire::rules::Point square{place / 4 % (size + 1), place / 4 / (size + 1)};
    std::vector<wire::AnyRecord> pieces;
    for (const auto* kind : kinds) {
      pieces.push_back(std::make_shared<wire::UserCafeFurniture>(
          wire::UserCafeFurniture{._furniture_id = kind->_id,
                                  ._position_x = square.x,
                                  ._position_y = square.y,
                                  ._direction = static_cast<int32_t>(direction)}));
      // The next kind goes in front of the one before, so the order of a wish's kinds decides who
      // faces whom.
      square = wire::rules::InFrontOf(square, direction);
    }
    save._cafe_add_data = wire::WriteJson(pieces);
    if (Works(save)) return true;
  }
  return false;
}

}  // namespace server
