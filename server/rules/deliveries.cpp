/*
 * Works out what delivered dishes bring and what follows when an order is done. WorthOf only
 * calculates, while EarnEventPoints also books the points, and FinishOrder reports to the missions
 * and may start uptension. The percentages come from EffectsOf, and the running festival selects
 * the rows that change points, chances and duration.
 */
#include "server/rules/deliveries.h"

#include "server/rules/cafe_effects.h"
#include "server/rules/dishes.h"
#include "server/rules/festivals.h"
#include "server/rules/missions.h"
#include "server/rules/wealth.h"
#include "wire/rules/dishes.h"
#include "wire/rules/event_points.h"
#include "wire/rules/uptension.h"

namespace server {

using wire::CustomerKind;

Earned WorthOf(const Player& player, const wire::Dish& dish, int32_t count) {
  const int32_t grade = GradeOf(player, dish._id);
  const CafeEffects effects = EffectsOf(player);
  // The grade changes the value of a single dish first; the café's percentages and the count are
  // applied to that result.
  return {wire::rules::OrderCoin(wire::rules::PriceAtGrade(dish._price, grade), effects.coins, count, 0),
          wire::rules::OrderExp(wire::rules::ExpAtGrade(dish._exp, grade), effects.exp, count, 0)};
}

EventPoints EarnEventPoints(Player& player, const wire::Dish& dish, int32_t count) {
  const wire::Event* festival = RunningEvent(player.tables, player.now);
  const auto* kind =
      festival ? player.tables.event_points.Find(&wire::EventPoint::_event_id, festival->_id) : nullptr;
  const int32_t base = count * dish._event_point;
  if (!kind || base == 0) return {};
  const auto* own = player.event_points.Find(&wire::UserEventPoint::_event_point_id, kind->_id);
  const CafeEffects effects = EffectsOf(player);
  const bool raised = own && own->_event_point_up_end_datetime > player.now;
  const int32_t bonus =
      wire::rules::ExtraEventPoints(base, effects.festival_furniture, effects.festival_clothes,
                                    raised ? wire::values::EventPoint::EventPointUpRatio : 0);
  // Both parts are booked together but returned apart: 3 dishes of 10 points with a bonus of 6 add
  // 36 and return 30 and 6.
  GivePoints(player, kind->_id, base + bonus);
  return {base, bonus};
}

bool IsUptension(const Player& player) {
  return player.uptension->_effect_period_datetime > player.now;
}

bool FinishOrder(Player& player, CustomerKind kind, wire::AnyId customer) {
  Did(player,
      kind == CustomerKind::Takeout   ? Deed::ServeTakeout
      : kind == CustomerKind::Special ? Deed::ServeSpecial
                                      : Deed::ServeVip,
      customer);
  const wire::Event* festival = RunningEvent(player.tables, player.now);
  const auto* rule =
      festival ? player.tables.event_uptensions.Find(&wire::EventUptension::_event_id, festival->_id)
               : nullptr;
  // The fraction is dropped after multiplying: a chance of 5, with 2 from effects and a ratio of
  // 1.5, gives 10.5 and so 10.
  const auto chance =
      static_cast<int32_t>((rule ? rule->_incidence_ratio : 1) *
                           static_cast<float>(player.tables.uptension_chance + EffectsOf(player).uptension));
  // A running uptension isn't extended, and no number is drawn during one.
  if (IsUptension(player) || !wire::rules::BeginsUptension(chance, kind, player.chance.Draw(0, 999)))
    return false;
  player.uptension.Change()._effect_period_datetime =
      player.now +
      base::Duration::Seconds(wire::rules::kUptensionTime.TotalSeconds() * (rule ? rule->_period_ratio : 1));
  return true;
}

}  // namespace server
