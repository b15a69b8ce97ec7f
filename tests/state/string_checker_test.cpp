/*
 * Checks the length limit of names and which kinds of name refuse a listed word; the word table is
 * emptied at the end for other tests.
 */
#include "state/player/string_checker.h"

#include <gtest/gtest.h>

#include "state/tables/master.h"
#include "wire/structures/master_texts.h"

namespace state {
namespace {

TEST(StringChecker, KnowsNames) {
  master::Set<wire::NgWord>({{1, "運営"}});
  // 15 UTF-16 units are accepted, 16 aren't.
  EXPECT_TRUE(StringChecker::IsValidName("ブラメルデンのおみせ☆1234"));
  EXPECT_FALSE(StringChecker::IsValidName("ブラメルデンのおみせ☆12345"));
  EXPECT_FALSE(StringChecker::IsValidName("😀😀😀😀😀😀😀😀"));  // two UTF-16 units each
  EXPECT_FALSE(StringChecker::IsValidName(""));
  EXPECT_FALSE(StringChecker::IsValidNameCafe("カフェ運営中"));
  EXPECT_TRUE(StringChecker::IsValidNameCardDeck("カフェ運営中"));
  master::Set<wire::NgWord>({});
}

}  // namespace
}  // namespace state
