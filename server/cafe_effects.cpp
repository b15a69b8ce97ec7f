/*
 * Adds up what the placed furniture and the owner's clothes do for business. EffectsOf goes
 * through both sources and hands each effect to Add, which chooses the total by the effect's kind;
 * event points go to a separate total for each source. Furniture counts only while a festival
 * runs, clothes at any time. Nothing is kept between calls, so the result follows the player's
 * present café, clothes and time.
 */
#include "server/cafe_effects.h"

#include <algorithm>
#include <set>

#include "server/festivals.h"
#include "wire/symbols.h"

namespace server {
namespace {

using wire::SymbolDefine::CafeEffectable;

// `festival` is what event points are added to.
void Add(CafeEffects& sum, int32_t kind, float value, int32_t& festival) {
  // Fractions are cut off before adding, so two coin effects of 1.5 make 2, not 3. A kind that
  // isn't listed here changes nothing.
  if (CafeEffectable::CoinUp == kind) sum.coins += static_cast<int32_t>(value);
  if (CafeEffectable::FriendshipExpUp == kind) sum.friendship += static_cast<int32_t>(value);
  if (CafeEffectable::ExpUp == kind) sum.exp += value;
  if (CafeEffectable::EventPoints == kind) festival += static_cast<int32_t>(value);
  if (CafeEffectable::Uptension == kind) sum.uptension += static_cast<int32_t>(value);
}

// What the running festival lets furniture do.
std::vector<const wire::FurnitureEffect*> FurnitureEffects(const Player& player) {
  const Tables& tables = player.tables;
  std::vector<const wire::FurnitureEffect*> effects;
  const wire::Event* running = RunningEvent(tables, player.now);
  if (!running) return effects;
  for (const auto* row :
       tables.event_furniture_effects.Where(&wire::EventFurnitureEffect::_event_id, running->_id)) {
    if (const auto* effect = tables.furniture_effects.Find(row->_furniture_effect_id))
      effects.push_back(effect);
  }
  return effects;
}

}  // namespace

CafeEffects EffectsOf(const Player& player) {
  CafeEffects sum;
  const auto of_furniture = FurnitureEffects(player);
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    // Two equal pieces count twice, but if a festival lists several effects for one kind of
    // furniture, only the first is found.
    const auto effect =
        std::ranges::find(of_furniture, piece->_furniture_id, &wire::FurnitureEffect::_furniture_id);
    if (effect != of_furniture.end())
      Add(sum, (*effect)->_effect_type, (*effect)->_effect_value, sum.festival_furniture);
  }
  const auto* clothes = player.worn.Find(&wire::UserEquipAvatarCostume::_equipable_type,
                                         static_cast<int32_t>(wire::SymbolDefine::AvatorCostume::Cloth));
  if (!clothes) return sum;
  std::set<int32_t> kinds;  // the first effect of each counts, at any time of the year
  for (const auto* effect : player.tables.costume_effects.Where(
           &wire::AvatarCostumeEffect::_avatar_costume_id, clothes->_avatar_costume_id)) {
    // insert reports false for a kind seen before: coin effects of 10 and 20 on one costume add
    // 10.
    if (kinds.insert(effect->_effect_type).second)
      Add(sum, effect->_effect_type, effect->_effect_value, sum.festival_clothes);
  }
  return sum;
}

}  // namespace server
