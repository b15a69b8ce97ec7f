/*
 * Sends the café's requests for loading, syncing, shopping and saving. The loading calls use a
 * hidden cup, Sync leaves that to its caller, and Save packs three lists of furniture into JSON
 * first.
 */
#include "game/api/cafe_api.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "wire/api/cafe.h"
#include "wire/json.h"

namespace game::CafeApi {
namespace {

std::string Json(const state::FurniturePieces& items) {
  std::vector<wire::AnyRecord> records;
  for (const auto& item : items) {
    // The record is filled by position, so these values must stay in the order of the fields of
    // UserCafeFurniture.
    records.push_back(std::make_shared<wire::UserCafeFurniture>(
        wire::UserCafeFurniture{item->saved_id, item->furniture_id, item->place_point.x, item->place_point.y,
                                static_cast<int32_t>(item->direction), item->is_available}));
  }
  return wire::WriteJson(records);
}

}  // namespace

Outcome Get() {
  return Send(wire::RequestCafeGet{}, Cup::Hidden);
}

Outcome GetShop() {
  return Send(wire::RequestCafeGetShop{}, Cup::Hidden);
}

Outcome Load() {
  return Send(wire::RequestCafeLoad{}, Cup::Hidden);
}

Outcome Sync(Cup cup) {
  return Send(wire::RequestCafeSync{}, cup);
}

Outcome Save(wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
             const state::FurniturePieces& updated, const state::FurniturePieces& added,
             const state::FurniturePieces& deleted) {
  // The server gets changes rather than the whole layout, so a piece belongs in the list that fits
  // what happened to it.
  return Send(wire::RequestCafeSave{floor_id, wall_id, Json(updated), Json(added), Json(deleted)});
}

Outcome AddCafeSpace() {
  return Send(wire::RequestCafeAddCafeSpace{});
}

}  // namespace game::CafeApi
