#include "server/cafe_effects.h"

#include "wire/symbols.h"

namespace server {
namespace {

using wire::SymbolDefine::CafeEffectable;

// An effect that festivals name works only while one of them runs.
template <typename Effect, typename EventEffect>
bool Works(const Effect& effect, const Table<EventEffect>& festivals, uint64_t EventEffect::*named,
           const wire::Event* running) {
  const auto naming = festivals.Where(named, effect._id);
  return naming.empty() || std::ranges::any_of(naming, [&](const EventEffect* festival) {
           return running && festival->_event_id == running->_id;
         });
}

void Add(CafeEffects& sum, int32_t kind, float value) {
  if (CafeEffectable::CoinUp == kind) sum.coins += static_cast<int32_t>(value);
  if (CafeEffectable::ExpUp == kind) sum.exp += value;
  if (CafeEffectable::FriendshipExpUp == kind) sum.friendship += static_cast<int32_t>(value);
}

}  // namespace

CafeEffects EffectsOf(const Player& player) {
  const Tables& tables = player.tables;
  const wire::Event* running = RunningEvent(tables, player.now);
  CafeEffects sum;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    for (const auto* effect :
         tables.furniture_effects.Where(&wire::FurnitureEffect::_furniture_id, piece->_furniture_id)) {
      if (!Works(*effect, tables.event_furniture_effects, &wire::EventFurnitureEffect::_furniture_effect_id,
                 running))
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
    if (Works(*effect, tables.event_costume_effects,
              &wire::EventAvatarCostumeEffect::_avatar_costume_effect_id, running)) {
      Add(sum, effect->_effect_type, effect->_effect_value);
    }
  }
  return sum;
}

bool IsOpen(const Tables& tables, wire::SymbolDefine::Schedulable kind, uint64_t id, base::DateTime now) {
  for (const auto& schedule : tables.schedules) {
    if (kind != schedule->_schedulable_type || schedule->_schedulable_id != id) continue;
    const auto* time =
        tables.schedule_times.Find(&wire::ScheduleRecentSetting::_schedule_recent_id, schedule->_id);
    const bool begun = time && time->_start_datetime <= now;
    return begun && (time->_end_datetime == base::DateTime::Min() || now <= time->_end_datetime);
  }
  return true;
}

const wire::Event* RunningEvent(const Tables& tables, base::DateTime now) {
  for (const auto& event : tables.events) {
    if (IsOpen(tables, wire::SymbolDefine::Schedulable::Events, event->_id, now)) return event.get();
  }
  return nullptr;
}

}  // namespace server
