// Guests, their orders, and passers-by.

#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>

#include "base/text.h"
#include "tools/check/rules.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_passers.h"

namespace tools {
namespace {

// Checks guests who order in three steps. The tables of both kinds have the same form.
template <typename Guest, typename Order, typename Step, typename Join, typename Mvp>
void CheckOrders(const Checked& check, wire::Id<Guest> Order::*order_guest, wire::Id<Guest> Step::*step_guest,
                 wire::Id<Guest> Join::*join_guest, wire::Id<Guest> Mvp::*mvp_guest) {
  const auto& dishes = check.All<wire::Dish>();
  // The member pointers name the field that holds the guest's id in each table, so one body serves
  // both kinds. A guest without rows gets an empty group here and is reported below instead of
  // being skipped.
  auto orders = By(check.All<Order>(), order_guest);
  auto steps = By(check.All<Step>(), step_guest);
  auto joins = By(check.All<Join>(), join_guest);
  auto mvps = By(check.All<Mvp>(), mvp_guest);
  for (const auto& guest : check.All<Guest>()) {
    const auto& own = orders[guest->_id];
    if (own.empty() || own.size() > 3) check.Wrong(guest, "one to three orders");
    CheckDiffers(check, own, &Order::_dish_id, "dish");
    for (const auto& order : own) {
      // The smallest of the three counts decides: if it is at least 1, so are the other two.
      if (std::min({order->_dish_count_by_step_1, order->_dish_count_by_step_2,
                    order->_dish_count_by_step_3}) < 1) {
        check.Wrong(order, "every step wants at least one dish");
      }
      // The dish must exist, as its row is read without a test. A guest who comes from level 3 may
      // order a dish that needs level 5, but not one that needs level 6.
      if ((*ById(dishes, order->_dish_id))->_need_lv > guest->_cafe_level_min + 2) {
        check.Wrong(order, "nobody knows this dish at level {}", guest->_cafe_level_min);
      }
    }
    if (steps[guest->_id].size() != 3) check.Wrong(guest, "needs three steps");
    CheckCounts(check, steps[guest->_id], &Step::_step, 1, "steps in their order");
    if (joins[guest->_id].size() != 1 || mvps[guest->_id].size() != 1)
      check.Wrong(guest, "needs one JoinHelp and one MvpHelp row");
  }
}

// A person may have several rows, but must have exactly one at each level from their first one on: the game
// never forgets a person who has visited, and would wait for them for ever.
template <typename Guest>
void CheckLevels(const Checked& check) {
  // Needs at least one Level row, as the result of max_element is dereferenced at once.
  const int highest = (*std::ranges::max_element(check.All<wire::Level>(), {}, [](const auto& level) {
                        return level->_level;
                      }))->_level;
  for (auto& [person, rows] : By(check.All<Guest>(), &Guest::_character_asset_id)) {
    // In order of their first level, a row need only be compared with the one after it.
    std::ranges::sort(rows, {}, [](const auto& row) { return row->_cafe_level_min; });
    for (size_t i = 0; i < rows.size(); ++i) {
      // The level at which the following row should take over. After the last row that is one past
      // the highest level, so the last row must reach the top. With rows for 1 to 4 and 5 to 9 and
      // a highest level of 9, next is 5, then 10.
      const int next = i + 1 < rows.size() ? rows[i + 1]->_cafe_level_min : highest + 1;
      // The last row may run past the highest level. The second test allows that and also keeps
      // rows[i + 1] in range.
      if (rows[i]->_cafe_level_max >= next && i + 1 < rows.size()) {
        check.Wrong(rows[i], "the same person also comes by line {} at these levels", rows[i + 1].line);
      } else if (rows[i]->_cafe_level_max < next - 1) {
        // Had the first row ended at 3 and the next begun at 5, this would report levels 4 to 4.
        check.Wrong(rows[i], "the person doesn't come from level {} to {}", rows[i]->_cafe_level_max + 1,
                    next - 1);
      }
    }
  }
}

}  // namespace

void CheckGuests(const Checked& check) {
  CheckOrders<wire::SpecialCustomer>(check, &wire::SpecialCustomerOrder::_special_customer_id,
                                     &wire::SpecialCustomerStep::_special_customer_id,
                                     &wire::SpecialCustomerJoinHelp::_special_customer_id,
                                     &wire::SpecialCustomerMvpHelp::_special_customer_id);
  CheckOrders<wire::VipCustomer>(
      check, &wire::VipCustomerOrder::_vip_customer_id, &wire::VipCustomerStep::_vip_customer_id,
      &wire::VipCustomerJoinHelp::_vip_customer_id, &wire::VipCustomerMvpHelp::_vip_customer_id);
  // Each call looks at one table, so a person's rows in two different tables are not compared with
  // each other.
  CheckLevels<wire::TakeoutCustomer>(check);
  CheckLevels<wire::SpecialCustomer>(check);
  CheckLevels<wire::VipCustomer>(check);
  const auto& takeout = check.All<wire::TakeoutCustomer>();
  for (const auto& level : check.All<wire::Level>()) {
    // Both ends of a guest's levels count. At level 4, rows for 1 to 4 and 4 to 9 are counted and
    // one for 5 to 9 is not, so a limit of 3 would be reported.
    const auto count = std::ranges::count_if(takeout, [&](const auto& guest) {
      return guest->_cafe_level_min <= level->_level && level->_level <= guest->_cafe_level_max;
    });
    if (count < level->_takeout_customer_limit)
      check.Wrong(level, "fewer takeout customers than takeout_customer_limit");
  }
}

void CheckWalks(const Checked& check) {
  const auto& points = check.All<wire::PassPoint>();
  const auto& lines = check.All<wire::PassLine>();
  for (const auto& line : lines) {
    const auto& from = *ById(points, line->_pass_point_id1);
    const auto& to = *ById(points, line->_pass_point_id2);
    const int across = std::abs(from->_x - to->_x), along = std::abs(from->_y - to->_y);
    // From (2, 3) to (5, 6) is 3 across and 3 along, which passes; to (5, 5) is 3 and 2, which
    // doesn't. Two ends in the same place give 0 + 0 and are wrong as well.
    if ((across && along && across != along) || !(across + along))
      check.Wrong(line, "lines are straight or run at 45 degrees");
  }
  const auto& sequences = check.All<wire::PassRootSequence>();
  for (const auto& walk : check.All<wire::PassRoot>()) {
    const auto* sequence = Find(sequences, &wire::PassRootSequence::_pass_root_id, walk->_id);
    if (!sequence) {
      check.Wrong(walk, "needs a PassRootSequence");
      continue;
    }
    auto here = walk->_pass_point_id;
    for (const std::string_view number : base::Split((*sequence)->_sequence, ',')) {
      // strtoull needs a terminated string, which a string_view doesn't promise, hence the copy.
      // Text without a number gives 0 and is looked up as that id.
      const auto* line = ById(lines, std::strtoull(std::string(number).c_str(), nullptr, 10));
      if (!line || (*line)->_pass_point_id1 != here) {
        check.Wrong(*sequence, "line {} doesn't begin where the walk stands", number);
        // After a break the walk's position is unknown, so the lines behind it can't be judged.
        break;
      }
      here = (*line)->_pass_point_id2;
    }
  }
}

}  // namespace tools
