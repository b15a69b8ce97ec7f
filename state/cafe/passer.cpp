/*
 * Turns a passer's route in the master data into a walk over the grid: Any picks a passer at
 * random, and WayOf joins the lines of the route into one list of squares.
 */
#include "state/cafe/passer.h"

#include <cstdint>
#include <string_view>

#include "base/text.h"
#include "state/cafe/way.h"
#include "state/common/random.h"
#include "state/tables/master.h"
#include "wire/structures/master_passers.h"

namespace state {

std::vector<Passer::Step> Passer::WayOf(wire::Id<wire::PassRoot> root_id) {
  const auto* root = master::Find<wire::PassRoot>(root_id);
  const auto* lines = master::Find(&wire::PassRootSequence::_pass_root_id, root_id);
  const auto* start = root ? master::Find<wire::PassPoint>(root->_pass_point_id) : nullptr;
  if (!start || !lines) return {};
  std::vector<Passer::Step> way{{{start->_x, start->_y}, false}};
  bool was_hidden = false;  // the passer is visible up to the first square of a hidden line
  for (const std::string_view item : base::Split(lines->_sequence, ',')) {
    const auto* line = master::Find<wire::PassLine>(base::ReadNumber<uint64_t>(item).value_or(0));
    const auto* from = line ? master::Find<wire::PassPoint>(line->_pass_point_id1) : nullptr;
    const auto* to = line ? master::Find<wire::PassPoint>(line->_pass_point_id2) : nullptr;
    if (!from || !to) continue;
    for (const Point square : WayAlong({{from->_x, from->_y}, {to->_x, to->_y}})) {
      // Lines that meet share a square, which must not appear twice.
      if (square == way.back().square) continue;
      // The flag lags one square behind. After a visible line ends at A, a hidden line A, B, C
      // gives B visible and C hidden; on a visible line C, D, E that follows, D is still hidden
      // and E is not.
      way.push_back({square, was_hidden});
      was_hidden = line->_passer_hide_flag;
    }
  }
  return way;
}

Passer Passer::Any() {
  const auto passers = master::Table<wire::Passer>();
  if (passers.empty()) return {};
  const wire::Passer& passer = passers[TheRandom().Below(passers.size())];
  return {passer._character_asset_id, WayOf(passer._pass_root_id)};
}

}  // namespace state
