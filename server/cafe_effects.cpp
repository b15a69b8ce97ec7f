#include "server/cafe_effects.h"

#include "server/festivals.h"
#include "wire/symbols.h"

namespace server {
namespace {

using wire::SymbolDefine::CafeEffectable;

void Add(CafeEffects& sum, int32_t kind, float value) {
  if (CafeEffectable::CoinUp == kind) sum.coins += static_cast<int32_t>(value);
  if (CafeEffectable::FriendshipExpUp == kind) sum.friendship += static_cast<int32_t>(value);
}

}  // namespace

CafeEffects EffectsOf(const Player& player) {
  const Tables& tables = player.tables;
  CafeEffects sum;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    for (const auto* effect :
         tables.furniture_effects.Where(&wire::FurnitureEffect::_furniture_id, piece->_furniture_id)) {
      if (!IsInSeason(player, tables.event_furniture_effects,
                      &wire::EventFurnitureEffect::_furniture_effect_id, effect->_id))
        continue;
      Add(sum, effect->_effect_type, effect->_effect_value);
      break;  // a piece has one effect at a time
    }
  }
  const auto* clothes = player.worn.Find(&wire::UserEquipAvatarCostume::_equipable_type,
                                         static_cast<int32_t>(wire::SymbolDefine::AvatorCostume::Cloth));
  if (!clothes) return sum;
  for (const auto* effect : tables.costume_effects.Where(&wire::AvatarCostumeEffect::_avatar_costume_id,
                                                         clothes->_avatar_costume_id)) {
    if (IsInSeason(player, tables.event_costume_effects,
                   &wire::EventAvatarCostumeEffect::_avatar_costume_effect_id, effect->_id)) {
      Add(sum, effect->_effect_type, effect->_effect_value);
    }
  }
  return sum;
}

}  // namespace server
