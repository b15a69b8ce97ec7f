/*
 * Adds up the bonuses that a player's cafe gets from placed furniture and worn clothes. EffectsOf
 * looks up the running festival once, at the player's time, and both halves depend on it:
 * furniture counts only through effects the festival enables, clothes need it only for event
 * points. Both go through Add, which picks the total by kind and takes the event point total by
 * reference, so that points from furniture and clothes stay apart.
 */
#include "server/rules/cafe_effects.h"

#include <algorithm>
#include <set>
#include <vector>

#include "server/rules/festivals.h"
#include "wire/symbols.h"

namespace server {
namespace {

using wire::CafeEffectable;

// `festival` is the sum for event points.
void Add(CafeEffects& sum, int32_t kind, float value, int32_t& festival) {
  // Except for exp, each value loses its fraction before it is added: two effects of 1.5 give 2,
  // not 3. Other kinds change nothing.
  if (kind == CafeEffectable::CoinUp) sum.coins += static_cast<int32_t>(value);
  if (kind == CafeEffectable::FriendshipExpUp) sum.friendship += static_cast<int32_t>(value);
  if (kind == CafeEffectable::ExpUp) sum.exp += value;
  if (kind == CafeEffectable::EventPoints) festival += static_cast<int32_t>(value);
  if (kind == CafeEffectable::Uptension) sum.uptension += static_cast<int32_t>(value);
}

// The furniture effects that a festival enables.
std::vector<const wire::FurnitureEffect*> FurnitureEffects(const Tables& tables,
                                                           const wire::Event& festival) {
  std::vector<const wire::FurnitureEffect*> effects;
  for (const auto* row :
       tables.event_furniture_effects.Where(&wire::EventFurnitureEffect::_event_id, festival._id)) {
    if (const auto* effect = tables.furniture_effects.Find(row->_furniture_effect_id))
      effects.push_back(effect);
  }
  return effects;
}

// Clothes always have their effects, except those on event points, which need their own festival.
bool WorksInCafe(const Tables& tables, const wire::AvatarCostumeEffect& effect, const wire::Event* festival) {
  if (effect._effect_type != CafeEffectable::EventPoints) return true;
  const auto named = tables.event_costume_effects.Where(
      &wire::EventAvatarCostumeEffect::_avatar_costume_effect_id, effect._id);
  // Without a running festival, an effect on event points never works.
  return festival && std::ranges::any_of(named, [&](const wire::EventAvatarCostumeEffect* row) {
           return row->_event_id == festival->_id;
         });
}

}  // namespace

CafeEffects EffectsOf(const Player& player) {
  const Tables& tables = player.tables;
  const wire::Event* festival = RunningEvent(tables, player.now);
  CafeEffects sum;
  const auto of_furniture =
      festival ? FurnitureEffects(tables, *festival) : std::vector<const wire::FurnitureEffect*>();
  // Every placed piece counts, so two of the same furniture add their effect twice.
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const auto effect =
        std::ranges::find(of_furniture, piece->_furniture_id, &wire::FurnitureEffect::_furniture_id);
    if (effect != of_furniture.end())
      Add(sum, (*effect)->_effect_type, (*effect)->_effect_value, sum.festival_furniture);
  }
  const auto* clothes = player.worn.Find(&wire::UserEquipAvatarCostume::_equipable_type,
                                         static_cast<int32_t>(wire::AvatarSlot::Cloth));
  if (!clothes) return sum;
  std::set<int32_t> kinds;  // only the first effect of each kind counts
  for (const auto* effect : tables.costume_effects.Where(&wire::AvatarCostumeEffect::_avatar_costume_id,
                                                         clothes->_avatar_costume_id)) {
    // The kind is entered before the festival is checked, so a first effect that doesn't work
    // still takes its kind's place.
    if (kinds.insert(effect->_effect_type).second && WorksInCafe(tables, *effect, festival))
      Add(sum, effect->_effect_type, effect->_effect_value, sum.festival_clothes);
  }
  return sum;
}

}  // namespace server
