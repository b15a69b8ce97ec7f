/*
 * Checks what becomes of presents that the player takes, from the sorting by outcome to the
 * windows that tell about it. The first two tests call the state code directly with made-up
 * presents and times. The festival test opens the window with the taken presents on prepared
 * player data. The tests of the present box put presents on the test server, fetch the list and
 * then click through the box, comparing the player's state before and after.
 */
#include "state/missions/received_presents.h"

#include <cstdint>
#include <vector>

#include "engine/app/input.h"
#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "game/api/reward_api.h"
#include "game/frame/back_key.h"
#include "game/names.h"
#include "game/presents/screens.h"
#include "server/rules/wealth.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/present_box.h"
#include "tests/game/cafe_scene_test.h"
#include "tests/game/kit_test.h"
#include "tests/state/things.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_schedules.h"

namespace game {
namespace {

using wire::Wealth;

// Leaves the time limit at its default; a test that needs an expired present sets the limit
// afterwards.
wire::UserPresentbox Present(uint64_t id, Wealth kind, uint64_t what, int32_t count = 1) {
  return {._id = id, ._wealth_type = static_cast<int32_t>(kind), ._wealth_id = what, ._wealth_count = count};
}

std::vector<uint64_t> Ids(const state::Presents& presents) {
  std::vector<uint64_t> ids;
  for (const auto& present : presents) ids.push_back(uint64_t{present._id});
  return ids;
}

TEST(ReceivedPresents, AreSortedByTheirOutcome) {
  const auto owned_card = Present(1, Wealth::Cards, 100), new_card = Present(2, Wealth::Cards, 200),
             same_card = Present(3, Wealth::Cards, 200), milk = Present(4, Wealth::Foods, 8, 3),
             more_milk = Present(5, Wealth::Foods, 8, 4), full = Present(6, Wealth::Foods, 9, 20),
             rest = Present(6, Wealth::Foods, 9, 15), hidden = Present(8, Wealth::Foods, 10);
  auto late = Present(7, Wealth::Coins, 0, 500);
  late._receive_limit_datetime = state::DateTimeNow() - base::Duration::WholeSeconds(1);
  state::OwnedOnce owned;
  owned.Add(owned_card._wealth_type, owned_card._wealth_id);

  // The arguments are the presents asked for, those that were handed over, those still in the box
  // with their new counts, and what the player owned before.
  const state::ReceivedPresents news({owned_card, new_card, same_card, milk, more_milk, full, late, hidden},
                                     {owned_card, new_card, same_card, milk, more_milk}, {rest}, owned);
  // Equal things are merged under the id of the first: card 3 joins card 2, and foods 4 and 5
  // become one entry of 3 + 4 = 7.
  EXPECT_EQ(Ids(news.received), (std::vector<uint64_t>{1, 2, 4}));
  EXPECT_EQ(news.received.back()._wealth_count, 7);
  // Present 6 appears with the 15 that remain, not with the 20 asked for. Present 8 was neither
  // handed over nor listed as remaining, and still has to be reported as left.
  EXPECT_EQ(Ids(news.left), (std::vector<uint64_t>{6, 8}));
  EXPECT_EQ(news.left.front()._wealth_count, 15);
  // Card 100 was owned before, and present 3 is the second copy of card 200 in the same batch. The
  // first copy is new and isn't converted.
  EXPECT_EQ(Ids(news.converted), (std::vector<uint64_t>{1, 3}));
  EXPECT_EQ(Ids(news.deleted), std::vector<uint64_t>{7});
  EXPECT_FALSE(news.is_single);

  // If the server refuses, results of the last time must not be shown again.
  const state::ReceivedPresents refused({late}, {}, {full}, owned);
  // Present 6 is still in the box, but it wasn't asked for this time, so it isn't reported as
  // left.
  EXPECT_TRUE(refused.received.empty() && refused.converted.empty() && refused.left.empty());
  EXPECT_EQ(Ids(refused.deleted), std::vector<uint64_t>{7});
}

TEST(ReceivedPresents, ShowTheirTimeLeft) {
  const base::DateTime now = *base::DateTime::Parse("2026-08-01 12:00:00");
  const auto text = [&](double hours) {
    return state::GetPresentLimitText(now + base::Duration::Seconds(hours * 3600), now);
  };
  // The smallest date stands for a present without a limit.
  EXPECT_EQ(state::GetPresentLimitText(base::DateTime::Min(), now), "");
  EXPECT_EQ(text(80), "");
  // Days are cut off, not rounded: 71.5 / 24 is 2.98 and gives 2, and 23.5 hours give 0.
  EXPECT_EQ(text(71.5), "受取期限:あと2日");
  EXPECT_EQ(text(23.5), "受取期限:あと0日");
  EXPECT_EQ(text(5 + 7 / 60.), "受取期限:あと05:07");
  EXPECT_EQ(text(-1), "受取期限:あと00:00");
}

class PresentReceiveTest : public KitTest {};

TEST_F(PresentReceiveTest, OnlyPointsOfTheRunningFestivalAreAdded) {
  state::master::Set<wire::Event>({{2, "冬"}, {1, "港"}});
  state::master::Set<wire::EventPoint>({{1, 1, "リボン"}, {2, 2, "結晶"}});
  state::master::Set<wire::ScheduleRecent>({{1, 3, 1}, {2, 3, 2}});
  const auto& player = state::ThePlayer();
  player.schedule->Update(state::ListOf<wire::ScheduleRecentSetting>(
      {{1, 1, state::DateTimeNow(), {}}, {2, 2, state::DateTimeNow(), {}}}));
  player.events->FindRunningEvents();
  // Two updates in a row give the player an old sum of 340 and a new one of 400. The difference is
  // the 60 points of the first present below, which the window adds in its animation.
  for (const int before_and_now : {340, 400})
    player.events->Update(wire::UserEventPoint{1, 2, before_and_now});

  // The 600 points belong to the other festival. If they were counted too, the label would say
  // 660pt.
  const state::Presents points{Present(1, Wealth::EventPoints, 2, 60),
                               Present(2, Wealth::EventPoints, 1, 600)};
  TheBackKey().ClearButtonList();
  Open(ShowTakenPresents{.presents = points});
  Wait(60);
  EXPECT_EQ(TheWorld().Find("Label_AddEventPoint")->Get<Label>()->text(), "60pt");
  const auto sum = [] { return TheWorld().Find("Label_EventPoint")->Get<Label>()->text(); };
  // The animation hasn't reached the sum yet, so the old value is still there.
  EXPECT_EQ(sum(), "340pt");

  engine::TheInput().Feed({{}, engine::Key::Back});
  Wait(30);
  EXPECT_FALSE(TheBackKey().IsAskingToQuit());
  EXPECT_FALSE(TheWorld().Find("Label_AddEventPoint")->IsActive())
      << "the back key skips the animation of the points";
  EXPECT_EQ(sum(), "400pt");
}

class PresentBoxTest : public CafeSceneTest {
 protected:
  // Takes the first one, and closes what is told about it.
  void TakeFirst() {
    TheWorld().Find("Presents")->children().front()->GetBelow<Button>()->click();
    Play("wait 1\nperhaps Button_Yes\nwait 1\npress back\nwait 1");
  }
};

TEST_F(PresentBoxTest, ReceivedAndExpiredPresentsDisappear) {
  // Both are references into the player's state, so they show each later change without being
  // fetched again.
  const state::Presents& box = state::ThePlayer().present_box->Presents();
  const auto& status = state::ThePlayer().user->status;
  OnServer([](server::Player& player) {
    // The box is emptied first, so that the three presents sent here are all there is and the
    // first row is the one with 100 coins.
    for (const auto* present : player.presents.Everything()) player.presents.Remove(*present);
    for (const int coins : {100, 200, 300}) {
      SendPresent(player, wire::PresentRewardable::ManagementPresent, 0, Wealth::Coins, 0, coins,
                  player.now + base::Duration::WholeSeconds(3600));
    }
  });
  // The presents were put straight on the server, so the client has to fetch the list before the
  // window is opened.
  Run(RewardApi::GetList, Cup::Hidden);
  const int64_t coins = status.coin;
  Open(ShowPresents{});
  WaitSeconds(1);
  TakeFirst();
  EXPECT_EQ(status.coin, coins + 100);
  EXPECT_EQ(box.size(), 2u);
  // One second more than the 3600 that the presents are valid. Both of the remaining ones have
  // expired by then, so a single click clears the box without adding coins.
  Pass(base::Duration::WholeSeconds(3601));
  TakeFirst();
  EXPECT_EQ(status.coin, coins + 100);
  EXPECT_TRUE(box.empty());
}

TEST_F(PresentBoxTest, PresentsWithoutRoomStayInIt) {
  constexpr uint64_t kFlour = 1001;
  const state::Presents& box = state::ThePlayer().present_box->Presents();
  OnServer([](server::Player& player) {
    for (const auto* present : player.presents.Everything()) player.presents.Remove(*present);
    // With 9,990 in stock, 9 more fit below the limit of 9,999. Of the 20 sent, 20 - 9 = 11 have
    // to stay in the box.
    player.foods.GetOrAdd(&wire::UserFood::_food_id, kFlour)._num = 9990;
    SendPresent(player, wire::PresentRewardable::TooMany, 0, Wealth::Foods, kFlour, 20);
  });
  Run(RewardApi::GetList, Cup::Hidden);
  Open(ShowPresents{});
  WaitSeconds(1);
  TakeFirst();
  ASSERT_EQ(box.size(), 1u);
  EXPECT_EQ(box[0]._wealth_count, 11);
}

}  // namespace
}  // namespace game
