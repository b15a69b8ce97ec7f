/*
 * Changes and lists the costumes that a player's avatar wears, kept in player.worn by equipable
 * type.
 */
#include "server/wardrobe.h"

#include <algorithm>

#include "wire/json.h"

namespace server {

void Wear(Player& player, const std::string& costumes) {
  const auto wanted = wire::ReadJson(wire::TypeOf<wire::UserEquipAvatarCostume>(), costumes);
  RefuseIf(!wanted, ResponseCode::BaseInputError);
  for (const wire::AnyRecord& record : *wanted) {
    const uint64_t id = record.As<wire::UserEquipAvatarCostume>()->_avatar_costume_id;
    // Only the id is taken from the request. The equipable type comes from the costume's row in
    // the tables, so a client can't put a costume in another slot.
    const wire::AvatarCostume* costume = player.tables.costumes.Find(id);
    const bool owned = player.costumes.Find(&wire::UserAvatarCostume::_avatar_costume_id, id);
    RefuseIf(!costume || !owned, ResponseCode::BaseInvalidRequestParam);
    auto& worn = player.worn.Own(&wire::UserEquipAvatarCostume::_equipable_type, costume->_equipable_type);
    worn._user_avatar_id = player.id;
    worn._avatar_costume_id = id;
  }
}

wire::List<wire::UserEquipAvatarCostume> Worn(const Player& player) {
  auto worn = player.worn.All().Elements();
  // The sort is stable: rows of equal type would keep their order.
  std::ranges::stable_sort(worn, {}, [](const auto& slot) { return slot->_equipable_type; });
  return worn;
}

}  // namespace server
