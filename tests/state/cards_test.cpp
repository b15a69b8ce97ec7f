/*
 * Checks how cards grow, how decks use them and how a draft of a deck is edited. Small master
 * tables are set first, because cards take their values from them when they are created. The
 * player's records are then updated, and the tests read the resulting cards, decks and effects. An
 * update of a card produces a new object, so a pointer fetched earlier keeps showing the old
 * values. The draft works on the player's decks and cards, which must be in place before a deck is
 * selected.
 */
#include <algorithm>
#include <cstdint>
#include <vector>

#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/card_order.h"
#include "state/cards/deck_draft.h"
#include "state/cards/decks.h"
#include "state/player/user.h"
#include "tests/state/things.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cards.h"

namespace state {
namespace {

using testing::ElementsAre;
using testing::Pair;

constexpr uint64_t kTomato = 7, kBread = 8;

class CardsTest : public ThingsTest {
 protected:
  CardsTest() {
    master::Set<wire::Clerk>({{50, "ミナト", 160, "5月3日", "カレー"}});
    master::Set<wire::Card>({{._id = 100,
                              ._clerk_id = 50,
                              ._card_name = "ミナト",
                              ._rarity = 1,
                              ._puzzle_skill_id = 3,
                              ._basic_score_value_min = 100,
                              ._basic_score_value_max = 300}});
    master::Set<wire::CardRarity>({{1, 1, 30, 2, 2}});
    // The rows stand out of order on purpose of no result: a card without a raised limit ends at
    // level 11, and one raised once ends at level 21.
    master::Set<wire::CardBreakLimit>({{2, 1, 1, 301, 2, 21}, {1, 1, 0, 301, 1, 11}});
    master::Set<wire::CardLevel>({{2, 1, 2, 20}, {1, 1, 1, 10}, {3, 1, 3, 0}});
    master::Set<wire::CardFriendship>({{1, 1, 1, 40}, {2, 1, 2, 60}});
    // The tomato specialty counts from level 1 and the bread one from level 10, so a card of level
    // 1 helps only with tomatoes.
    master::Set<wire::CardSpecialtyFood>({{1, 100, kTomato, 1, 0, Minutes(1), Minutes(15), 1, 3},
                                          {2, 100, kBread, 10, 0, Minutes(2), Minutes(2), 0, 0}});
    master::Set<wire::Food>({{kTomato, 0, "トマト"}});
    master::Set<wire::PuzzleSkill>({{3, "はるいちばん", "食材をそだてる"}});
    master::Set<wire::PuzzleSkillLevelInfo>({{1, 3, 1, 0, 20}, {2, 3, 10, 0, 15}, {3, 3, 20, 0, 12}});
    master::Set<wire::PuzzleSkillPattern>({{1, 3, 2, 0, 60}, {2, 3, -1, 0, 60}});
    master::Set<wire::PuzzleSkillTypeEffect>({{1, 60, 1, 4}, {2, 60, 10, 6}});
  }
};

TEST_F(CardsTest, GrowWithTheirLevel) {
  // Values grow evenly between level 1 and the final level 21. Level 11 is half way: the score is
  // 100 + 200 / 2 = 200, the cut 1 + 14 / 2 = 8 minutes and the extra count 1 + 2 / 2 = 2. The
  // gauge moves in steps instead: level 11 uses the row from level 10, which says 15.
  const struct {
    int level, score, extra;
    size_t specialties;
    base::Duration cut;
    int gauge;
  } cases[] = {
      {1, 100, 1, 1, Minutes(1), 20}, {11, 200, 2, 2, Minutes(8), 15}, {21, 300, 3, 2, Minutes(15), 12}};
  for (const auto& c : cases) {
    const auto card = Card::Create(100, c.level);
    EXPECT_EQ(card->PuzzleBaseScore(), c.score) << c.level;
    // Stops the test if the number is wrong, because the first specialty is read right below.
    ASSERT_EQ(card->efficacy.size(), c.specialties) << c.level;
    EXPECT_EQ(card->efficacy[0].cooking_speed_up, c.cut) << c.level;
    EXPECT_EQ(card->efficacy[0].add_creation_count, c.extra) << c.level;
    EXPECT_EQ(card->skill.use_count, c.gauge) << c.level;
  }
  EXPECT_EQ(Card::Create(404, 1), nullptr);

  const PuzzleSkillSetup setup = Card::Create(100, 12)->skill.Setup();
  ASSERT_EQ(setup.stages.size(), 1u);
  // Level 12 uses the effect row that starts at level 10, with area 6, and not the one for level 1
  // with area 4.
  EXPECT_EQ(setup.stages[0].strength._effect_area, 6);
}

TEST_F(CardsTest, AHigherLimitComesAsANewRecord) {
  auto& cards = *ThePlayer().cafe->cards;
  cards.Update(wire::UserCard{900, 100, 11, 0, 0, 2, 5});
  // This pointer is kept over the next update to show that the old object doesn't change: its
  // limit stays 11 while the new one has 21.
  const auto before = cards.FindCardByMasterId(100);
  EXPECT_EQ(before->CurrentMaxLevel(), 11);
  EXPECT_FALSE(before->IsBelowMaxLevel());
  EXPECT_FLOAT_EQ(before->GetLevelProgress(), 1);

  cards.Update(wire::UserCard{900, 100, 11, 1, 0, 1, 10});
  EXPECT_EQ(before->CurrentMaxLevel(), 11);
  const auto after = cards.FindCardByUserCardId(900);
  EXPECT_EQ(after->CurrentMaxLevel(), 21);
  EXPECT_TRUE(after->IsMaxLevelFinal());
  EXPECT_FLOAT_EQ(after->GetFriendshipProgress(), 0.25f);
  // The text is "MAX" at level 11 although the limit is 21; the level table here has rows only up
  // to level 3. Friendship is at 10 of the 40 points of its first row, which gives 0.25.
  EXPECT_EQ(after->LevelExpText(), "MAX");
  EXPECT_EQ(after->FriendshipExpText(), "10/40");
  EXPECT_EQ(after->GetNextLevelExp(2), 20);
  EXPECT_EQ(after->GetNextLevelExp(3), 0);

  // At the highest friendship level the points are 0, yet the progress must read as full and not
  // as empty.
  cards.Update(wire::UserCard{900, 100, 11, 1, 0, after->friendship_max_current, 0});
  const auto best_friend = cards.FindCardByUserCardId(900);
  EXPECT_FLOAT_EQ(best_friend->GetFriendshipProgress(), 1);
  EXPECT_EQ(best_friend->FriendshipExpText(), "MAX");
}

TEST_F(CardsTest, ADecksClerksHelpWithTheirFoods) {
  auto& player = ThePlayer();
  player.cafe->cards->Update(ListOf<wire::UserCard>({{900, 100, 1}}));
  // The first deck has an owned card, an empty place and a card that the player's collection
  // lacks. Only the first can add to the effects, and the other two must do no harm.
  player.decks->Update(
      ListOf<wire::UserCafeDeck>({{1, "ひる"}, {2, "よる"}}),
      ListOf<wire::UserCafeDeckMember>({{1, 1, 900, 100}, {2, 1, 0, 0}, {3, 1, 901, 101}, {4, 2, 0, 0}}),
      ListOf<wire::UserCafeCardTouchLock>({}));
  EXPECT_EQ(SpecialEfficacy::OfClerks({kTomato}).add_creation_count, 0) << "no deck is on duty yet";
  player.decks->Update(wire::User{._main_user_cafe_deck_id = 1});
  const auto soup = SpecialEfficacy::OfClerks({kBread, kTomato});
  EXPECT_EQ(soup.add_creation_count, 1);
  EXPECT_EQ(soup.cooking_speed_up, Minutes(1));
  EXPECT_EQ(SpecialEfficacy::OfClerks({kBread}).add_creation_count, 0);

  const Decks& deck = *player.decks;
  // An empty place keeps its position as a 0, so the index in the list is the place in the deck.
  EXPECT_THAT(deck.GetCafeDeckUserCardIds(), ElementsAre(900, 0, 901));
  // The comparison ignores the order of the cards and the empty place. With only 100 given, the
  // deck's 101 is one card too many.
  EXPECT_FALSE(deck.HasOtherCards(0, {101, 100}));
  EXPECT_TRUE(deck.HasOtherCards(0, {100}));
}

TEST_F(CardsTest, ATouchedClerkRestsInAnyPlaceOfTheDeck) {
  Decks deck;
  deck.Update(ListOf<wire::UserCafeDeck>({{1}}),
              ListOf<wire::UserCafeDeckMember>({{1, 1, 900, 100}, {2, 1, 901, 101}}), {});
  deck.Update(wire::User{._main_user_cafe_deck_id = 1});
  // The lock names the user card 901, while IsTouchable asks by the card id 101.
  deck.UpdateLockTimes(ListOf<wire::UserCafeCardTouchLock>({{901, 1, DateTimeNow() + Minutes(5)}}));
  EXPECT_TRUE(deck.IsTouchable(100));
  EXPECT_FALSE(deck.IsTouchable(101));
  // Only the members are sent, and they have changed places. The lock must follow the card; if it
  // stayed with the place, 100 would be locked now.
  deck.Update(nullptr, ListOf<wire::UserCafeDeckMember>({{1, 1, 901, 101}, {2, 1, 900, 100}}));
  EXPECT_TRUE(deck.IsTouchable(100));
  EXPECT_FALSE(deck.IsTouchable(101));
  // The lock ends exactly at its time, not a moment later.
  Pass(Minutes(5));
  EXPECT_TRUE(deck.IsTouchable(101));
}

// Two cards of Minato and one of another person.
class DecksTest : public CardsTest {
 protected:
  DecksTest() {
    master::Set<wire::Clerk>({{50, "ミナト", 160, "5月3日", "カレー"}, {60, "アキ", 155, "9月9日", "パン"}});
    master::Set<wire::Card>({{._id = 100, ._clerk_id = 50, ._card_name = "ミナト", ._rarity = 1},
                             {._id = 101, ._clerk_id = 50, ._card_name = "ミナト", ._rarity = 1},
                             {._id = 200, ._clerk_id = 60, ._card_name = "アキ", ._rarity = 1}});
    // Only two clerks are allowed at this café level although the deck has three places. The tests
    // for a full deck rest on this difference.
    master::Set<wire::Level>({{._id = 1, ._level = 1, ._cafe_deck_clerk_limit = 2}});
    auto& player = ThePlayer();
    player.user->status.cafe_level = 1;
    player.cafe->cards->Update(ListOf<wire::UserCard>({{900, 100, 1}, {901, 101, 1}, {902, 200, 1}}));
    player.decks->Update(ListOf<wire::UserCafeDeck>({{1, "ひる"}, {2, "よる"}}),
                         ListOf<wire::UserCafeDeckMember>({{1, 1, 900, 100}, {2, 1, 0, 0}, {3, 1, 0, 0}}),
                         {});
    deck_.Select(0);
  }
  // The card must be in the player's collection, since the result of the search is used without a
  // check.
  static const Card& CardOf(uint64_t id) { return *ThePlayer().cafe->cards->FindCardByMasterId(id); }
  DeckDraft deck_;
};

TEST_F(DecksTest, HoldEachPersonOnce) {
  EXPECT_TRUE(deck_.HasPersonOf(CardOf(101)));
  EXPECT_FALSE(deck_.HasPersonOf(CardOf(200)));
  EXPECT_TRUE(deck_.Toggle(200));
  // Cards 100 and 200 already use up the limit of two. Once 100 is removed, its person is free
  // again for another card.
  EXPECT_FALSE(deck_.Toggle(101)) << "the deck is full";
  EXPECT_TRUE(deck_.Toggle(100)) << "choosing a member again removes it";
  EXPECT_THAT(deck_.CardIds(), ElementsAre(200));
  EXPECT_FALSE(deck_.HasPersonOf(CardOf(101)));
}

TEST_F(DecksTest, SendOnlyChanges) {
  EXPECT_FALSE(deck_.IsChanged());
  deck_.Toggle(100);
  EXPECT_TRUE(deck_.IsChanged());
  // Empty places are sent as 0 so that the deck keeps its three entries.
  EXPECT_THAT(deck_.AllPlaces().user_card_ids, ElementsAre(0, 0, 0)) << "all three places are emptied";
  deck_.Toggle(200);
  deck_.Toggle(100);
  // Places are filled in the order of choice: 200 was chosen first, so its user card 902 comes
  // before 900.
  EXPECT_THAT(deck_.AllPlaces().user_card_ids, ElementsAre(902, 900, 0));
  EXPECT_THAT(deck_.AllPlaces().card_ids, ElementsAre(200, 100, 0));

  deck_.Select(1);  // has no members yet
  EXPECT_THAT(deck_.AllPlaces().user_card_ids, ElementsAre());
  EXPECT_FALSE(deck_.SetName(""));
  // Sixteen characters are too many. A refused name leaves the draft as it was, so nothing counts
  // as changed.
  EXPECT_FALSE(deck_.SetName("あいうえおかきくけこさしすせそた"));
  EXPECT_FALSE(deck_.IsChanged());
  EXPECT_TRUE(deck_.SetName("あさ"));
  EXPECT_TRUE(deck_.IsChanged());
}

TEST_F(DecksTest, AddUpTheirSpecialties) {
  master::Set<wire::CardSpecialtyFood>({{1, 100, kTomato, 1, 0, {}, {}, 1, 1},
                                        {2, 200, kBread, 1, 0, {}, {}, 2, 2},
                                        {3, 200, kTomato, 1, 0, {}, {}, 3, 3}});
  master::Set<wire::Food>({{kTomato, 0, "トマト"}, {kBread, 0, "パン"}});
  // The cards are made anew because those from the constructor were created before these
  // specialties were set.
  ThePlayer().cafe->cards->Update(ListOf<wire::UserCard>({{900, 100, 1}, {902, 200, 1}}));
  deck_.Toggle(200);
  const auto lines = deck_.EffectLines();
  ASSERT_EQ(lines.size(), 2u);
  // Tomatoes add up over both clerks, 1 + 3 = 4. Only card 200 knows bread, which gives 2.
  EXPECT_THAT(lines[0], testing::AllOf(testing::HasSubstr("トマト"), testing::HasSubstr("4個")));
  EXPECT_THAT(lines[1], testing::AllOf(testing::HasSubstr("パン"), testing::HasSubstr("2個")));
}

TEST_F(DecksTest, CardsAreSortedInTheChosenOrder) {
  const auto& before = CardOf(100);
  ThePlayer().cafe->cards->Update(ListOf<wire::UserCard>({{902, 200, 7}}));
  // Card 200 is looked up after its update, since the update brings a new object with level 7. The
  // reference to card 100 stays good because its record wasn't updated.
  std::vector<const Card*> cards{&before, &CardOf(101), &CardOf(200)};
  const auto sorted = [&](CardOrder order) {
    // The sort isn't stable and starts from the result of the call before, so equal cards have a
    // fixed order only if the order itself compares ids.
    std::ranges::sort(cards, [&](const auto* a, const auto* b) { return order(*a, *b); });
    std::vector<uint64_t> ids;
    for (const auto* card : cards) ids.push_back(uint64_t{card->card_id});
    return ids;
  };
  using enum CardOrder::Key;
  // The first press on a key sorts downwards and the second turns it round. Another key starts
  // downwards again, but ties still go by rising id.
  CardOrder order = CardOrder().Pressed(Level);
  EXPECT_THAT(sorted(order), ElementsAre(200, 100, 101));
  order = order.Pressed(Level);
  EXPECT_THAT(sorted(order), ElementsAre(100, 101, 200));
  order = order.Pressed(Rarity);
  EXPECT_TRUE(order.is_descending);
  EXPECT_THAT(sorted(order), ElementsAre(100, 101, 200)) << "cards of equal rarity are sorted by their ids";
}

TEST_F(CardsTest, SpecialtiesDescribeThemselves) {
  const auto card = Card::Create(100, 1);
  EXPECT_THAT(card->efficacy[0].GetSkillCommentDetail(),
              ElementsAre(Pair("[3B2E22]料理作成",
                               "[F02E00]トマト[3B2E22]を使用した料理の作製時間を[F02E00]1分0秒[3B2E22]短縮"),
                          Pair("[3B2E22]料理作成",
                               "[F02E00]トマト[3B2E22]を使用した料理の作製個数を[F02E00]1個[3B2E22]追加")));
  EXPECT_TRUE(SpecialEfficacy().GetSkillCommentDetail().empty());

  const auto seconds = [](int64_t count) {
    return SpecialEfficacy::TimeText(base::Duration::WholeSeconds(count));
  };
  // A full hour drops its zeros, but 3605 seconds keep the "0分" in between. A full minute does
  // show its seconds, as in "1分0秒" above.
  EXPECT_EQ(seconds(3600), "1時間");
  EXPECT_EQ(seconds(3605), "1時間0分5秒");
  EXPECT_EQ(seconds(90), "1分30秒");
  EXPECT_EQ(seconds(7), "7秒");
}

}  // namespace
}  // namespace state
