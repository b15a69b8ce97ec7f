/*
 * Changes and lists what the avatar wears. Wear takes just the costume ids from the request: the
 * slot comes from the costume's row in the tables, and the right to wear it from what the player
 * owns. Each accepted costume overwrites the row of its slot, so the later of two for the same
 * slot wins.
 */
#include "server/rules/wardrobe.h"

#include <algorithm>

#include "wire/json.h"
#include "wire/symbols.h"

namespace server {
namespace {

// Clothes must be owned. A part of the face may be worn in any colour if the player owns one of them.
bool MayWear(const Player& player, const wire::AvatarCostume& costume) {
  if (costume._equipable_type == wire::AvatarSlot::Cloth) {
    return player.costumes.Find(&wire::UserAvatarCostume::_avatar_costume_id, costume._id);
  }
  // Parts with the same slot and sort priority count as colours of one another, so owning any of
  // them is enough.
  return !player.costumes
              .Where([&](const wire::UserAvatarCostume& owned) {
                const auto* own = player.tables.costumes.Find(owned._avatar_costume_id);
                return own && own->_equipable_type == costume._equipable_type &&
                       own->_equipable_sort_priority == costume._equipable_sort_priority;
              })
              .empty();
}

}  // namespace

bool Wear(Player& player, const std::string& costumes) {
  const auto wanted = wire::ReadJson(wire::TypeOf<wire::UserEquipAvatarCostume>(), costumes);
  RefuseIf(!wanted, ResponseCode::BaseInputError);
  for (const wire::AnyRecord& record : *wanted) {
    const auto id = record.As<wire::UserEquipAvatarCostume>()->_avatar_costume_id;
    const wire::AvatarCostume* costume = player.tables.costumes.Find(id);
    // Costumes are checked and put on one by one. If the second is refused, the first has already
    // been changed in memory; this relies on a refused request not being saved.
    RefuseIf(!costume || !MayWear(player, *costume), ResponseCode::BaseInvalidRequestParam);
    auto& worn =
        player.worn.GetOrAdd(&wire::UserEquipAvatarCostume::_equipable_type, costume->_equipable_type);
    worn._user_avatar_id = player.id;
    worn._avatar_costume_id = id;
  }
  return !wanted->empty();
}

wire::List<wire::UserEquipAvatarCostume> Worn(const Player& player) {
  auto worn = player.worn.All().Elements();
  std::ranges::stable_sort(worn, {}, [](const auto& slot) { return slot->_equipable_type; });
  return worn;
}

}  // namespace server
