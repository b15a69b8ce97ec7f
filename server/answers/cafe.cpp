// The café's layout: buying, placing and removing furniture.

#include "wire/api/cafe.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/festivals.h"
#include "server/rules/floor_plan.h"
#include "server/rules/missions.h"
#include "server/rules/trays.h"
#include "server/rules/wealth.h"
#include "wire/json.h"

namespace server {
namespace {

using wire::FurnitureCategory;

wire::ResponseCafeGet Get(Player& player, const wire::RequestCafeGet&) {
  return {player.furniture.All(), player.foods.All(), player.dishes.All(), player.grades.All()};
}

wire::ResponseCafeGetShop GetShop(Player& player, const wire::RequestCafeGetShop&) {
  return {player.tables.furniture.List()};
}

wire::ResponseCafeLoad Load(Player& player, const wire::RequestCafeLoad&) {
  return {
      ._user_cafe_data = player.cafe.Share(),
      ._user_cafe_furniture_list = player.placed.All(),
      ._user_cooking_list = player.cookings.All(),
      ._user_furniture_list = player.furniture.All(),
      ._user_food_list = player.foods.All(),
      ._user_dish_list = player.dishes.All(),
      ._user_grade_list = player.grades.All(),
      ._user_cafe_effect_list = player.cafe_effects.All(),
      ._user_uptension_data = player.uptension.Share(),
      ._user_beginner_mission_page_condition_data = player.notebook.Share(),
  };
}

// A lighter reply than Load: it carries the trays, cookings, customer conditions and user data,
// but no layout or stocks.
wire::ResponseCafeSync Sync(Player& player, const wire::RequestCafeSync&) {
  return {
      ._user_tray_service_list = player.trays.All(),
      ._user_cooking_list = player.cookings.All(),
      ._user_takeout_customer_condition_list = player.takeout_conditions.All(),
      ._user_special_customer_condition_list = player.special_conditions.All(),
      ._user_data = player.user.Share(),
  };
}

// Parses one of the three lists in a save request.
std::vector<wire::UserCafeFurniture> ReadPieces(const std::string& json) {
  const auto records = wire::ReadJson(wire::TypeOf<wire::UserCafeFurniture>(), json);
  // JSON that can't be read refuses the save. RefuseIf doesn't come back when its condition holds;
  // the loop below relies on that when it dereferences the result.
  RefuseIf(!records, ResponseCode::BaseInputError);
  std::vector<wire::UserCafeFurniture> pieces;
  for (const wire::AnyRecord& record : *records) pieces.push_back(*record.As<wire::UserCafeFurniture>());
  return pieces;
}

// Copies position and direction only. The id and the kind of furniture stay as the server has
// them, so a move can't turn a piece into another kind.
void PlaceAt(wire::UserCafeFurniture& piece, const wire::UserCafeFurniture& wanted) {
  piece._position_x = wanted._position_x;
  piece._position_y = wanted._position_y;
  piece._direction = wanted._direction;
}

// Returns the player's row for a kind of furniture, with at least one piece left to place. Buys one if all
// are placed.
wire::UserFurniture& TakeOne(Player& player, const wire::Furniture& kind) {
  // In this row _get_sum counts the pieces owned and _set_sum those placed, so the difference is
  // what lies in storage. With 3 owned and 2 placed the row is returned at no cost; with 3 and 3
  // one is bought, and the caller then raises _set_sum to 4.
  auto& row = player.furniture.GetOrAdd(&wire::UserFurniture::_furniture_id, kind._id);
  if (row._get_sum > row._set_sum) return row;
  // A kind with neither a coin nor a gem price can't be bought. Pieces of it that the player
  // already owns have returned above and can still be placed.
  RefuseIf(kind._price_coin <= 0 && kind._price_gem <= 0, ResponseCode::BaseInvalidRequestParam);
  // The season matters only for buying. Event furniture in storage can be placed at any time.
  RefuseIf(!IsInSeason(player, player.tables.event_furniture, &wire::EventFurniture::_furniture_id, kind._id),
           ResponseCode::CafeExpiredPurchaseFurniture);
  PayGems(player, kind._price_gem);
  PayCoins(player, kind._price_coin);
  ++row._get_sum;
  return row;
}

// Moves a piece back to storage: _set_sum drops while _get_sum stays, so placing the same kind
// again costs nothing. The row itself goes last, because the steps before it still read its id and
// kind through the reference.
void PutAway(Player& player, const wire::UserCafeFurniture& piece) {
  if (const auto* owned = player.furniture.Find(&wire::UserFurniture::_furniture_id, piece._furniture_id)) {
    --player.furniture.Change(*owned)._set_sum;
  }
  // Also removes what is cooking or served on it.
  for (const auto* cooking : player.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, piece._id)) {
    player.cookings.Remove(*cooking);
  }
  for (const auto* tray : player.trays.Where(&wire::UserTrayService::_user_cafe_furniture_id, piece._id)) {
    player.trays.Remove(*tray);
  }
  player.placed.Remove(piece);
}

void Place(Player& player, const wire::UserCafeFurniture& wanted) {
  const wire::Furniture* kind = player.tables.furniture.Find(wanted._furniture_id);
  // An unknown kind gives false here too, so kind can be dereferenced below. Floors and wallpapers
  // have no position and go through Cover instead.
  const bool movable =
      kind && kind->_category != FurnitureCategory::Floor && kind->_category != FurnitureCategory::Wall;
  RefuseIf(!movable, ResponseCode::BaseInvalidRequestParam);
  // TakeOne guarantees a spare piece, so this step keeps _set_sum from passing _get_sum.
  ++TakeOne(player, *kind)._set_sum;
  // The new row takes its kind from the table and its position from the request. Any id sent along
  // is ignored.
  PlaceAt(player.placed.Add({._furniture_id = kind->_id}), wanted);
  Did(player, Deed::PlaceFurniture, kind->_id);
}

// Replaces the floor or the wallpaper. One piece covers a café of any size.
void Cover(Player& player, wire::Id<wire::Furniture>& current, wire::Id<wire::Furniture> wanted,
           FurnitureCategory category) {
  // Without this, saving with an unchanged floor would go on to clear and take the same piece
  // again.
  if (wanted == current) return;
  const wire::Furniture* kind = player.tables.furniture.Find(wanted);
  // The category check stops a request from using a wallpaper as a floor, or a chair as either.
  RefuseIf(!kind || category != kind->_category, ResponseCode::BaseInvalidRequestParam);
  // Frees the old covering before the new one is taken. It stays owned, with 1 bought and 0
  // placed, so changing back to it later finds a spare and is free.
  if (const auto* old = player.furniture.Find(&wire::UserFurniture::_furniture_id, current)) {
    player.furniture.Change(*old)._set_sum = 0;
  }
  TakeOne(player, *kind)._set_sum = 1;
  // This is a reference into the player's café data, so the assignment is what stores the new
  // covering.
  current = wanted;
}

// Checks the finished layout against two limits: pieces per category, and all pieces together for
// the café's present size.
void CheckLimits(const Player& player) {
  std::map<int32_t, int32_t> pieces;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const wire::Furniture* kind = player.tables.furniture.Find(piece->_furniture_id);
    // Counts first and compares afterwards: with a limit of 5, the fifth piece passes and the
    // sixth refuses. A piece whose kind isn't in the table is left out here but still counts
    // towards the total below.
    RefuseIf(kind && ++pieces[kind->_category] > MostOf(player, kind->_category),
             ResponseCode::CafeExpireAddItem);
  }
  const auto* space =
      player.tables.spaces.Find(&wire::AddCafeSpace::_count, player.user->_add_cafe_space_count);
  RefuseIf(!space, ResponseCode::BaseMasterError);
  // A café that is exactly full is allowed.
  RefuseIf(player.placed.Everything().size() > static_cast<size_t>(space->_cafe_furniture_limit),
           ResponseCode::CafeExpireAddItem);
}

wire::ResponseCafeSave Save(Player& player, const wire::RequestCafeSave& request) {
  // Must be counted before anything moves, because RetimeTrays needs the number from the old
  // layout.
  const int32_t tables_with_chair = TablesWithChair(player);
  const auto deleted = ReadPieces(request._cafe_delete_data), moved = ReadPieces(request._cafe_move_data),
             added = ReadPieces(request._cafe_add_data);
  // Compared before the two Cover calls, which overwrite the stored floor and wallpaper ids.
  // Afterwards they would look unchanged.
  const bool changes = !deleted.empty() || !moved.empty() || !added.empty() ||
                       request._floor_furniture_id != player.cafe->_floor_furniture_id ||
                       request._wall_furniture_id != player.cafe->_wall_furniture_id;
  // Deleting comes first so that the freed pieces are back in storage when the added ones are
  // placed. A table deleted and added again in one save is reused, not bought.
  for (const auto& piece : deleted) PutAway(player, player.placed.Get(piece._id));
  for (const auto& piece : moved) PlaceAt(player.placed.Change(player.placed.Get(piece._id)), piece);
  for (const auto& piece : added) Place(player, piece);
  Cover(player, player.cafe.Change()._floor_furniture_id, request._floor_furniture_id,
        FurnitureCategory::Floor);
  Cover(player, player.cafe.Change()._wall_furniture_id, request._wall_furniture_id, FurnitureCategory::Wall);

  // Moving and deleting can't raise the number of pieces, so such saves skip the limits.
  if (!added.empty()) CheckLimits(player);
  // Judged once, on the final layout. Pieces that swap places may overlap between the steps above
  // without harm.
  RefuseIf(!IsPossible(player), ResponseCode::BaseInvalidRequestParam);
  PairChairs(player);
  RetimeTrays(player, tables_with_chair);
  if (changes) Did(player, Deed::Rearrange);
  // A save clears the new mark on all the player's furniture, including kinds that this save
  // didn't touch.
  for (const auto* seen : player.furniture.Where(&wire::UserFurniture::_new_flag, true)) {
    player.furniture.Change(*seen)._new_flag = false;
  }
  return {
      ._user_data = player.user.Share(),
      ._user_cafe_data = player.cafe.Share(),
      ._user_cafe_furniture_list = player.placed.All(),
      ._user_furniture_list = player.furniture.All(),
      ._user_cooking_list = player.cookings.All(),
      ._user_tray_service_list = player.trays.All(),
      ._user_food_list = player.foods.All(),
      ._user_dish_list = player.dishes.All(),
  };
}

wire::ResponseCafeAddCafeSpace AddCafeSpace(Player& player, const wire::RequestCafeAddCafeSpace&) {
  const int32_t count = player.user->_add_cafe_space_count;
  // The row for the present count holds the price of the next step. At count 3 the player pays the
  // price in row 3, row 4 must exist, and the level must allow more than 3.
  const auto* space = player.tables.spaces.Find(&wire::AddCafeSpace::_count, count);
  const auto* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  const bool larger = player.tables.spaces.Find(&wire::AddCafeSpace::_count, count + 1);
  RefuseIf(!space || !level || !larger || count >= level->_add_cafe_space_limit,
           ResponseCode::CafeExpireAddCafeSpace);
  PayCoins(player, space->_next_need_coin);
  PayGems(player, space->_next_need_gem);
  ++player.user.Change()._add_cafe_space_count;
  // The café grows at the street side, so that things on the walls stay where they are.
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    // All pieces shift by one on both axes, for example from (0, 2) to (1, 3), so distances
    // between them stay the same and the layout remains valid relative to itself.
    wire::UserCafeFurniture& moved = player.placed.Change(*piece);
    ++moved._position_x;
    ++moved._position_y;
  }
  return {player.user.Share(), player.placed.All(), player.trays.All()};
}

}  // namespace

// The handlers above sit in an unnamed namespace, so a new one can't be reached until it is added
// here.
void AddCafe(Requests& requests) {
  requests.Add(Get);
  requests.Add(GetShop);
  requests.Add(Load);
  requests.Add(Sync);
  requests.Add(Save);
  requests.Add(AddCafeSpace);
}

}  // namespace server
