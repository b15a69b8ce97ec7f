/*
 * Checks the lookups in a master table: by id, and by one or two other fields, where a row that
 * doesn't exist gives null.
 */
#include "game/data/master.h"

#include <gmock/gmock.h>

#include "wire/structures/master_dishes.h"

namespace game {
namespace {

TEST(Master, FindsRowsByTheirIdAndByOtherFields) {
  master::Set<wire::Grade>({{1, 1001, 0}, {2, 1001, 1}, {3, 1002, 0}, {4, 1002, 1}});
  EXPECT_EQ(master::Table<wire::Grade>().size(), 4u);
  EXPECT_EQ(master::Get<wire::Grade>(3)->_dish_id, 1002u);
  EXPECT_EQ(master::Get<wire::Grade>(5), nullptr);
  // Both conditions must hold: dish 1002 has rows 3 and 4, and type 1 leaves row 4.
  EXPECT_EQ(master::First(&wire::Grade::_dish_id, 1002, &wire::Grade::_grade_type, 1)->_id, 4u);
  EXPECT_EQ(master::First(&wire::Grade::_dish_id, 1003), nullptr);
  EXPECT_EQ(master::All(&wire::Grade::_grade_type, 0).size(), 2u);
}

}  // namespace
}  // namespace game
