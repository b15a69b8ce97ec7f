// The player's own data: cards, hearts, presents, the account.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <thread>
#include <tuple>
#include <utility>
#include <vector>

#include "server/rules/card_growth.h"
#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"
#include "wire/values.h"

namespace server {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Asks the server instead of keeping a copy. Like any request it replaces the phone's last reply,
// so whatever Last should find has to be read before.
std::shared_ptr<wire::User> UserOf(Phone& phone) {
  return phone.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
}

// The same result is sent three times: before a game, after it, and once more. It counts only the
// second time, so a started game brings at most one result.
TEST(Puzzle, CostsAHeartAndBringsFoodAndExperience) {
  World world;
  Phone phone = world.NewPlayer();
  const wire::RequestPuzzleResult result{._stage_id = 1,
                                         ._score = 60'000,
                                         ._main_food_id = 1001,
                                         ._main_food_num = 2,
                                         ._user_card_id = 404,  // ignored: the partner is known
                                         ._item_list = "[1]"};
  EXPECT_EQ(phone.Try(result), ResponseCode::BaseInvalidRequestParam);  // no game was started
  const auto started = phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, "[1]"});
  // The game takes one of five hearts, and the item in the list costs 40 friend points.
  EXPECT_EQ(started->_user_data->_puzzle_stamina, 4);
  EXPECT_EQ(started->_user_data->_friend_point, 100 - 40);

  const auto won = phone.Ask<wire::ResponsePuzzleResult>(result);
  EXPECT_EQ(won->_before_high_score, 0);
  EXPECT_EQ(won->_user_data->_max_high_score, 60'000);
  EXPECT_EQ(won->_user_card_data->_lv, 2);  // 75 points, 65 of them for the second level
  EXPECT_EQ(won->_user_card_data->_exp, 10);
  for (const auto& food : won->_user_food_list) {
    // 12 - 2 + 4 + 2 = 16. The game brings six pieces, four more than the two that the phone
    // reports.
    if (food->_food_id == 1001) EXPECT_EQ(food->_num, 12 - 2 + 4 + 2);  // the first bread used two
  }
  EXPECT_EQ(phone.Try(result), ResponseCode::BaseInvalidRequestParam);  // only once

  phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, "[]"});
  // The score is the largest int32_t. The server accepts the result but stores only 20 * 290'000 =
  // 5'800'000.
  const auto dream = phone.Ask<wire::ResponsePuzzleResult>(
      wire::RequestPuzzleResult{._stage_id = 1, ._score = 2'147'483'647});
  EXPECT_EQ(dream->_user_data->_max_high_score, 20 * 290'000) << "impossible scores are limited";
  // Both games score 10. The first is in the same week as the record, so the week's best stays
  // 5'800'000. The second is in the next week, whose best is 10, while the record of all time
  // stays.
  for (int game = 0; game < 2; ++game) {
    phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, "[]"});
    EXPECT_EQ(phone.Ask<wire::ResponsePuzzleResult>(wire::RequestPuzzleResult{._stage_id = 1, ._score = 10})
                  ->_before_high_score,
              20 * 290'000)
        << "a lower score doesn't replace the high score";
    const auto stages = phone.Ask<wire::ResponsePuzzleGet>(wire::RequestPuzzleGet{})->_user_stage_list;
    EXPECT_EQ(stages[0]->_week_high_score, game == 0 ? 20 * 290'000 : 10);
    // Set at the end of the first pass, for the second one. This is a Monday at five, when a new
    // day begins.
    world.now = *base::DateTime::Parse("2026-04-06 05:00:00");  // the next week
  }
}

TEST(Puzzle, ABookBringsHalfAsMuchExperienceAgain) {
  constexpr int32_t kSecondLevel = 65;
  // Without the item, 75 - 65 = 10 points remain after the second level. With it, 75 * 3 / 2 is
  // 112 in whole numbers, and 112 - 65 = 47 remain, still too few for the third level.
  for (const auto& [items, exp] : {std::pair("[]", 75), std::pair("[4]", 75 * 3 / 2)}) {
    World world;
    Phone phone = world.NewPlayer();
    phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, items});
    const auto won =
        phone.Ask<wire::ResponsePuzzleResult>(wire::RequestPuzzleResult{._stage_id = 1, ._score = 60'000});
    EXPECT_EQ(won->_user_card_data->_exp, exp - kSecondLevel) << items;
  }
}

TEST(Puzzle, PutsSurplusFoodIntoThePresentBox) {
  constexpr uint64_t kFlour = 1001;
  World world;
  Phone phone = world.NewPlayer();
  // One below the limit of 9999, so there is room for exactly one more.
  world.Change(phone,
               [](Player& player) { player.foods.GetOrAdd(&wire::UserFood::_food_id, kFlour)._num = 9998; });
  phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, "[]"});
  phone.Ask<wire::ResponsePuzzleResult>(wire::RequestPuzzleResult{
      ._stage_id = 1, ._score = 60'000, ._main_food_id = kFlour, ._main_food_num = 2});
  const auto added = phone.Last<wire::ResponseRewardAddPresentboxList>();
  ASSERT_TRUE(added);
  const wire::UserPresentbox& rest = *added->_user_presentbox_list[0];
  EXPECT_EQ(rest._wealth_id, kFlour);
  // The game brings six pieces. One fits, and five go into the box.
  EXPECT_EQ(rest._wealth_count, 4 + 2 - 1);
}

TEST(Puzzle, MoreTimeCanBeBoughtOnceInATimedGame) {
  constexpr uint64_t kSeconds = 1, kChains = 5;
  World world;
  Phone phone = world.NewPlayer();
  // At the level of a new player this stage is still closed. Level 20 opens it.
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{kChains, "[]"}), ResponseCode::BaseInvalidRequestParam);
  world.Change(phone, [](Player& player) { player.user.Change()._lv = 20; });
  const wire::RequestPuzzleContinuePuzzle more;
  EXPECT_EQ(phone.Try(more), ResponseCode::BaseInvalidRequestParam);  // no game is running
  // The second round shows that the purchase is limited for each game and not for the player. A
  // round costs 10 gems, so the refused second attempt is free.
  for (int game = 0; game < 2; ++game) {
    const int32_t gems = UserOf(phone)->_free_gem;
    ASSERT_EQ(phone.Try(wire::RequestPuzzleStart{kSeconds, "[]"}), ResponseCode::BaseSuccess);
    EXPECT_EQ(phone.Try(more), ResponseCode::BaseSuccess);
    EXPECT_EQ(phone.Try(more), ResponseCode::BaseInvalidRequestParam);
    EXPECT_EQ(UserOf(phone)->_free_gem, gems - 10);
  }
  ASSERT_EQ(phone.Try(wire::RequestPuzzleStart{kChains, "[]"}), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(more), ResponseCode::BaseInvalidRequestParam);
}

TEST(Puzzle, NeedsAPartner) {
  World world;
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) { player.user.Change()._puzzle_user_card_id = 0; });
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::BaseInvalidRequestParam);
  EXPECT_EQ(UserOf(phone)->_puzzle_stamina, 5);
}

TEST(Puzzle, ReturnsItsHeartsIfLeftDuringTheTutorial) {
  World world;
  Phone phone = world.NewPlayer();
  // Starts a game, never sends a result, and logs in twice. Returns the hearts that are left.
  const auto leave_game = [&] {
    EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::BaseSuccess);
    EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
    EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);  // only once
    return UserOf(phone)->_puzzle_stamina;
  };
  EXPECT_EQ(leave_game(), 4);  // players who have finished the tutorial pay
  world.Change(phone,
               [](Player& player) { player.tutorials.Remove(*player.tutorials.Everything().front()); });
  // The player has 4 hearts, and the game takes one, leaving 3. The first login gives it back,
  // which makes 4. If the second login did the same, there would be 5.
  EXPECT_EQ(leave_game(), 4);
}

TEST(Puzzle, HeartsComeBackInTime) {
  World world;
  Phone phone = world.NewPlayer();
  EXPECT_EQ(phone.Try(wire::RequestPuzzleRecoverPuzzleStamina{}), ResponseCode::PuzzleStaminaFull);
  // Five games at intervals of 100 s use all hearts. After the loop 500 s have passed since the
  // first one.
  for (int hearts = 4; hearts >= 0; --hearts) {
    EXPECT_EQ(
        phone.Ask<wire::ResponsePuzzleStart>(wire::RequestPuzzleStart{1, "[]"})->_user_data->_puzzle_stamina,
        hearts);
    world.Wait(100);
  }
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::PuzzleNotStaminaNum);
  world.Wait(400);  // 900 s after the first heart
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::BaseSuccess);
  // The next heart is due 900 s after the last one came back, so 1800 s after the first game, no
  // matter when the other hearts were used. 899 s are too few, and one more is enough.
  world.Wait(899);
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::PuzzleNotStaminaNum);
  world.Wait(1);
  EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::BaseSuccess);
}

TEST(Staff, CanBeGreetedAgainAfterAWhile) {
  World world;
  Phone phone = world.NewPlayer();
  const auto card = phone.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list[0];
  const auto touched = phone.Ask<wire::ResponseClerkTouch>(wire::RequestClerkTouch{card->_card_id});
  EXPECT_EQ(touched->_user_card_data->_friendship_lv, 2);
  EXPECT_EQ(touched->_user_cafe_card_touch_lock_list.size(), 1u);
  EXPECT_EQ(phone.Try(wire::RequestClerkTouch{card->_card_id}), ResponseCode::BaseNotClerkTouchTime);
  // The card can be touched again exactly at the time from the reply, not only after it.
  world.now = touched->_user_cafe_card_touch_lock_list[0]->_next_clerk_touch_time;
  EXPECT_EQ(phone.Try(wire::RequestClerkTouch{card->_card_id}), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(wire::RequestClerkUpLimit{card->_card_id}), ResponseCode::ClerkNotMaxLevel);
}

TEST(Staff, CanLearnMoreWithAHigherLimit) {
  constexpr uint64_t kMina = 100;  // at her highest level, with the two crystals to raise it
  World world;
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) {
    GainExp(player, player.cards.Change(*player.cards.Find(&wire::UserCard::_card_id, kMina)), 9999);
  });
  const auto raised = phone.Ask<wire::ResponseClerkUpLimit>(wire::RequestClerkUpLimit{kMina});
  EXPECT_EQ(raised->_user_item_list[0]->_num, 0);
  EXPECT_EQ(raised->_user_card_data->_exp, 0) << "experience gained at the highest level is lost";
  // The higher limit has put her below the highest level again. The refusal names her level,
  // although no crystals are left either.
  EXPECT_EQ(phone.Try(wire::RequestClerkUpLimit{kMina}), ResponseCode::ClerkNotMaxLevel);
}

// Relies on a new player having at least two teams.
wire::Id<wire::UserCafeDeck> SecondTeam(Phone& phone) {
  return phone.Ask<wire::ResponseClerkGetCafeDeck>(wire::RequestClerkGetCafeDeck{})
      ->_user_cafe_deck_list[1]
      ->_id;
}

TEST(Staff, HaveLimitedPlacesInATeam) {
  World world;
  Phone phone = world.NewPlayer();
  // An entry without an id asks for a new place, and the request has five of them. So sending it
  // again and again gives 5, 10, 15 and 20 places, and the fifth time would give 25.
  const wire::RequestClerkSetCafeDeck five_more{SecondTeam(phone), "よる", "[{},{},{},{},{}]"};
  for (int places = 5; places <= 20; places += 5) EXPECT_EQ(phone.Try(five_more), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(five_more), ResponseCode::BaseInvalidRequestParam);
}

TEST(Staff, FillATeamUpToTheLimitOfTheLevel) {
  World world;
  Phone phone = world.NewPlayer();
  const auto* level = TestTables().levels.Find(&wire::Level::_level, UserOf(phone)->_lv);
  const auto limit = static_cast<size_t>(level->_cafe_deck_clerk_limit);
  const auto team = SecondTeam(phone);
  std::vector<std::string> members;
  for (const auto& card : phone.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list)
    members.push_back(fmt::format(R"({{"user_card_id":{}}})", card->_id));
  // The test needs limit + 1 members, and first(count) below must not ask for more than there are.
  ASSERT_GT(members.size(), limit);
  const auto save = [&](size_t count) {
    const std::string json = fmt::format("[{}]", fmt::join(std::span(members).first(count), ","));
    return phone.Try(wire::RequestClerkSetCafeDeck{team, "よる", json});
  };
  EXPECT_EQ(save(limit), ResponseCode::BaseSuccess);
  EXPECT_EQ(save(limit + 1), ResponseCode::BaseInvalidRequestParam);
}

TEST(Avatars, CanWearEveryColourOfOwnedClothes) {
  World world;
  Phone phone = world.NewPlayer();
  // Owning one colour is enough to wear the others. Something that isn't owned in any colour is
  // refused, and so is an unknown id.
  const std::tuple<const char*, uint64_t, ResponseCode> cases[] = {
      {"a bob in sky blue, owned in brown", 50000005, ResponseCode::BaseSuccess},
      {"hair that only the gacha gives", 50000037, ResponseCode::BaseInvalidRequestParam},
      {"owned clothes", 60000003, ResponseCode::BaseSuccess},
      {"clothes that only the gacha gives", 60000007, ResponseCode::BaseInvalidRequestParam},
      {"an unknown costume", 1, ResponseCode::BaseInvalidRequestParam},
  };
  for (const auto& [what, costume, code] : cases) {
    const std::string parts = fmt::format("[{{\"avatar_costume_id\":{}}}]", costume);
    EXPECT_EQ(phone.Try(wire::RequestAvatarSet{parts, "[]"}), code) << what;
  }
}

TEST(Names, AcceptAnyLetterButNoEmoji) {
  World world;
  Phone phone = world.NewPlayer();
  // Only the first name is valid, and it has to stay first: the check after the loop expects that
  // no refused name has replaced it. It begins with a letter of four bytes in UTF-8, like many
  // emoji, and has symbols that aren't emoji. The long name has 16 letters. The one with \xE3\x82
  // ends in the middle of a letter of three bytes.
  const std::pair<const char*, ResponseCode> cases[] = {
      {"𠮷田☆カフェ♪", ResponseCode::BaseSuccess},
      {"カフェ🍰", ResponseCode::BaseNgWordEmoticonError},
      {"⭐カフェ", ResponseCode::BaseNgWordEmoticonError},
      {"❤️", ResponseCode::BaseNgWordEmoticonError},
      {"殺すカフェ", ResponseCode::BaseNgWordWordError},
      {"ながいながいながいながいなまえだ", ResponseCode::BaseInvalidRequestParam},
      {"カフ\xE3\x82", ResponseCode::BaseNgWordWordError},
      {"カ\nフ", ResponseCode::BaseNgWordWordError},
  };
  for (const auto& [name, code] : cases) {
    EXPECT_EQ(phone.Try(wire::RequestUserProfileUpdate{"", name, ""}), code) << name;
  }
  EXPECT_EQ(UserOf(phone)->_cafe_name, cases[0].first);
}

TEST(Day, BeginsAtFiveWithNewHelpPoints) {
  World world;
  world.now = *base::DateTime::Parse("2026-04-02 04:50:00");
  Phone phone = world.NewPlayer();
  // The 30 points of the day are used one by one: the first help leaves 29 and the last one 0.
  for (int helps = 29; helps >= 0; --helps) {
    const auto touched = phone.Ask<wire::ResponseClerkTouchNpcClerk>(wire::RequestClerkTouchNpcClerk{});
    EXPECT_EQ(touched->_user_assist_data->_daily_assist_count, helps);
  }
  EXPECT_EQ(phone.Try(wire::RequestClerkTouchNpcClerk{}), ResponseCode::BaseNotHelpPoint);
  world.Wait(600);
  // Reading the café reports the new day; other requests still work.
  EXPECT_EQ(phone.Try(wire::RequestCafeSync{}), ResponseCode::BaseDayChange);
  // Takes the first point of the new day. The 29 below show that the login afterwards doesn't
  // refill the points a second time.
  EXPECT_EQ(phone.Try(wire::RequestClerkTouchNpcClerk{}), ResponseCode::BaseSuccess);
  phone.LogIn();
  EXPECT_EQ(phone.Ask<wire::ResponseUserGetAssist>(wire::RequestUserGetAssist{})
                ->_user_assist_data->_daily_assist_count,
            29);
  EXPECT_EQ(UserOf(phone)->_login_total_count, 2);
}

TEST(Day, UnneededRefillsAreFree) {
  World world;
  Phone phone = world.NewPlayer();
  const auto refill = [&] {
    const auto reply = phone.Ask<wire::ResponseUserRecoveryAssist>(wire::RequestUserRecoveryAssist{});
    EXPECT_EQ(reply->_user_assist_data->_daily_assist_count, 30);
    return reply->_user_data->_free_gem;
  };
  const int32_t gems = UserOf(phone)->_free_gem;
  EXPECT_EQ(refill(), gems) << "no points are missing, so refilling is free";
  phone.Ask<wire::ResponseClerkTouchNpcClerk>(wire::RequestClerkTouchNpcClerk{});
  EXPECT_EQ(refill(), gems - 50);
  // One point is missing again, but the wait takes the player into a new day, so the refill finds
  // nothing to pay for.
  phone.Ask<wire::ResponseClerkTouchNpcClerk>(wire::RequestClerkTouchNpcClerk{});
  world.Wait(24 * 3600);
  EXPECT_EQ(refill(), gems - 50) << "the new day has already refilled them";
}

TEST(Day, BeginsOnceEvenIfTheClockIsChanged) {
  World world;
  AddLoginBonus(world.api.requests());
  Phone phone = world.NewPlayer();
  // Uses everything that a day brings: takes the login bonus, and helps until no point is left. If
  // a day began again, its new points would raise the friend points of the returned user.
  const auto use_up = [&] {
    phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{});
    while (phone.Try(wire::RequestClerkTouchNpcClerk{}) == ResponseCode::BaseSuccess) {
    }
    return UserOf(phone);
  };
  const auto before = use_up();
  // Each pair adds up to zero, so the clock shows the day before, the first day, three days
  // before, and the first day again. None of these is later than the day that has already begun.
  for (const int days : {-1, 1, -3, 3}) {
    world.Wait(days * 86'400);
    EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
    const auto after = use_up();
    EXPECT_EQ(after->_login_total_count, before->_login_total_count);
    EXPECT_EQ(after->_friend_point, before->_friend_point);
    EXPECT_EQ(phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{})
                  ->_user_login_bonus_list.size(),
              0u);
  }
  // Seen from the first day, this one is really new. All help points are back, and each brings
  // friend points.
  world.Wait(86'400);
  phone.LogIn();
  EXPECT_EQ(use_up()->_friend_point,
            before->_friend_point + wire::values::Help::MaxHelpPoint * TestTables().help_friend_points);
}

// For example because another operating system changed the clock, or its battery is empty.
TEST(Day, ContinuesAfterAWrongClock) {
  constexpr int64_t kHour = 3600, kDay = 24 * kHour;
  for (const int64_t wrong : {3 * kHour, 10 * kDay, 365 * kDay, -365 * kDay}) {
    SCOPED_TRACE(wrong);
    World world;
    AddLoginBonus(world.api.requests());
    Phone phone = world.NewPlayer();
    // Moves the clock, logs in, and plays until the server refuses a game. Returns whether there
    // was a stamp, and the number of games, which equals the hearts.
    const auto play = [&](int64_t after) {
      world.Wait(after);
      EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
      const size_t stamps = phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{})
                                ->_user_login_bonus_list.size();
      int hearts = 0;
      while (phone.Try(wire::RequestPuzzleStart{1, "[]"}) == ResponseCode::BaseSuccess) ++hearts;
      return std::pair(stamps > 0, hearts);
    };
    EXPECT_EQ(play(0), std::pair(true, 5));
    // These two calls use up the hearts, first by the wrong clock and then by the right one,
    // before the recovery is measured.
    play(wrong);
    play(-wrong);
    // Two hours are 7200 s, enough for eight hearts at 900 s each, so all five must be back.
    EXPECT_EQ(play(2 * kHour).second, 5)
        << "hearts recover at once, not only on the day that the clock showed";
    EXPECT_EQ(play(kDay), std::pair(true, 5));
    const auto put = phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{})->_user_cooking_list;
    // No cooking may end later than now, as it would if an end time from a clock that was a year
    // ahead were kept.
    for (const auto& cooking : put) EXPECT_LT(cooking->_cooking_end_time, world.now);
  }
}

TEST(Presents, AreStampedDailyAndGivenOnce) {
  World world;
  AddLoginBonus(world.api.requests());
  Phone phone = world.NewPlayer();
  const auto today = phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{});
  ASSERT_EQ(today->_user_login_bonus_list.size(), 2u);  // the daily one and the festival's
  const auto added = phone.Last<wire::ResponseRewardAddPresentboxList>();
  ASSERT_TRUE(added);
  // One second before five the first day is still running, although the date has changed.
  world.now = *base::DateTime::Parse("2026-04-02 04:59:59");
  EXPECT_TRUE(phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{})
                  ->_user_login_bonus_list.empty());

  // The expected coins are added up before anything is received, because receiving changes the
  // account. Presents of other kinds don't count here.
  int32_t coins = UserOf(phone)->_coin;
  for (const auto& present : added->_user_presentbox_list) {
    if (wire::Wealth::Coins == present->_wealth_type) coins += present->_wealth_count;
  }
  const auto all = phone.Ask<wire::ResponseRewardReceiveAll>(wire::RequestRewardReceiveAll{});
  EXPECT_EQ(all->_user_presentbox_list_by_received.size(), added->_user_presentbox_list.size());
  EXPECT_TRUE(all->_user_presentbox_list.empty());
  EXPECT_TRUE(phone.Last<wire::ResponseRewardRewardList>());
  EXPECT_EQ(all->_user_data->_coin, coins);
  EXPECT_EQ(phone.Try(wire::RequestRewardReceive{added->_user_presentbox_list[0]->_id}),
            ResponseCode::BaseInvalidRequestParam);
}

TEST(Presents, StartAgainAfterTheLastSheet) {
  constexpr uint64_t kEveryDay = 1;
  World world;
  AddLoginBonus(world.api.requests());
  Phone phone = world.NewPlayer();
  std::vector<wire::Id<wire::LoginBonusSheetDay>> stamps;
  // Ends when the first stamp comes again. The size has to be checked first: an empty vector has
  // no front, and with a single stamp front and back are the same element.
  while (stamps.size() < 2 || stamps.back() != stamps.front()) {
    phone.LogIn();
    const auto today = phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{});
    // A festival can bring a stamp on the same day, so the daily one is searched by its id.
    const auto stamp = std::ranges::find(today->_user_login_bonus_list, kEveryDay,
                                         [](const auto& each) { return each->_login_bonus_id; });
    ASSERT_NE(stamp, today->_user_login_bonus_list.end()) << "day " << stamps.size() + 1;
    stamps.push_back((*stamp)->_login_bonus_sheet_day_id);
    world.Wait(24 * 3600);
  }
  // The repeated stamp is counted too, so 21 entries mean 20 days before the sheets start again.
  EXPECT_GT(stamps.size(), 20u);
}

TEST(Presents, Expire) {
  World world;
  AddLoginBonus(world.api.requests());
  Phone phone = world.NewPlayer();
  phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{});
  const auto added = phone.Last<wire::ResponseRewardAddPresentboxList>();
  ASSERT_TRUE(added);
  const auto present = added->_user_presentbox_list[0];
  const auto box = [&] {
    return phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{})->_user_presentbox_list.size();
  };
  // At the limit itself the present is still in the box. It expires one second later.
  world.now = present->_receive_limit_datetime;
  const size_t before = box();
  world.Wait(1);
  EXPECT_EQ(phone.Try(wire::RequestRewardReceive{present->_id}), ResponseCode::RewardExpired);
  EXPECT_LT(box(), before);
}

TEST(Presents, ComeOnceOnEachBirthdayOfTheCafe) {
  World world;  // the café opens on the first of April
  Phone phone = world.NewPlayer();
  // Moves the clock to a day and returns the ids of the birthday presents that the login bonus
  // brings.
  const auto birthdays = [&](const char* day) {
    world.now = *base::DateTime::Parse(day);
    phone.LogIn();
    phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{});
    std::vector<uint64_t> years;
    const auto added = phone.Last<wire::ResponseRewardAddPresentboxList>();
    for (const auto& present : added ? added->_user_presentbox_list : EmptyList<wire::UserPresentbox>()) {
      if (wire::PresentRewardable::CampaignAnniversaries == present->_present_rewardable_type)
        years.push_back(present->_present_rewardable_id);
    }
    return years;
  };
  // The birthday begins at five, like any other day.
  EXPECT_THAT(birthdays("2027-04-01 04:59:00"), IsEmpty());
  EXPECT_THAT(birthdays("2027-04-01 05:00:00"), ElementsAre(1));
  EXPECT_THAT(birthdays("2027-04-02 12:00:00"), IsEmpty());
  // Two birthdays have passed since the last visit, those of 2028 and 2029, but there is only one
  // present, and it comes two months late.
  EXPECT_THAT(birthdays("2029-06-01 12:00:00"), ElementsAre(2));
}

TEST(Presents, AreListedByRoomAndThenByTheirLimit) {
  constexpr uint64_t kFlour = 1001;
  constexpr base::Duration kHour = base::Duration::WholeSeconds(3600);
  World world;
  Phone phone = world.NewPlayer();
  world.Change(phone, [&](Player& player) {
    player.foods.GetOrAdd(&wire::UserFood::_food_id, kFlour)._num = 9999;
    const auto send = [&](wire::Wealth kind, uint64_t what, int32_t count, base::DateTime until) {
      SendPresent(player, wire::PresentRewardable::ManagementPresent, 0, kind, what, count, until);
    };
    for (int i = 0; i < 100; ++i) send(wire::Wealth::Foods, kFlour, 1, player.now + kHour);
    // The coins are sent in the reverse of the expected order: without a limit, then with two
    // hours, then with one. The count of each is its expected place in the list.
    send(wire::Wealth::Coins, 0, 3, {});
    send(wire::Wealth::Coins, 0, 2, player.now + kHour + kHour);
    send(wire::Wealth::Coins, 0, 1, player.now + kHour);
  });
  const auto box =
      phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{})->_user_presentbox_list;
  // 100 + 3 presents were sent, but the list ends at 100. The coins are at its top, although they
  // were sent last, because there is room for them and none for the flour.
  ASSERT_EQ(box.size(), 100u);
  for (int32_t i = 0; i < 3; ++i) {
    EXPECT_EQ(box[i]->_wealth_type, static_cast<int32_t>(wire::Wealth::Coins));
    EXPECT_EQ(box[i]->_wealth_count, i + 1);
  }
}

TEST(Presents, SurplusIsOnePresentAndIsReceivedAsRoomAllows) {
  constexpr uint64_t kFlour = 1001;
  World world;
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) {
    // Leaves room for 9999 - 9990 = 9 pieces.
    player.foods.GetOrAdd(&wire::UserFood::_food_id, kFlour)._num = 9990;
    for (int i = 0; i < 3; ++i) {  // as boxes were filled in the past
      player.presents.Add({._present_rewardable_type = static_cast<int32_t>(wire::PresentRewardable::TooMany),
                           ._wealth_type = static_cast<int32_t>(wire::Wealth::Foods),
                           ._wealth_id = kFlour,
                           ._wealth_count = 6});
    }
  });
  const auto box =
      phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{})->_user_presentbox_list;
  ASSERT_EQ(box.size(), 1u);
  // The three presents of six pieces each are shown as a single one.
  EXPECT_EQ(box[0]->_wealth_count, 18);

  const auto taken = phone.Ask<wire::ResponseRewardReceive>(wire::RequestRewardReceive{box[0]->_id})
                         ->_user_presentbox_list_by_received;
  ASSERT_EQ(taken.size(), 1u);
  // Nine of the 18 fit. The other nine come back as a new present.
  EXPECT_EQ(taken[0]->_wealth_count, 9);
  const auto rest = phone.Last<wire::ResponseRewardAddPresentboxList>();
  ASSERT_TRUE(rest);
  EXPECT_EQ(rest->_user_presentbox_list[0]->_wealth_count, 9);

  // The store is full now, so nothing can be received, and the new surplus joins the old: 9 + 5 =
  // 14.
  world.Change(phone, [](Player& player) {
    SendPresent(player, wire::PresentRewardable::TooMany, 0, wire::Wealth::Foods, kFlour, 5);
  });
  const auto all = phone.Ask<wire::ResponseRewardReceiveAll>(wire::RequestRewardReceiveAll{});
  EXPECT_TRUE(all->_user_presentbox_list_by_received.empty());
  ASSERT_EQ(all->_user_presentbox_list.size(), 1u);
  EXPECT_EQ(all->_user_presentbox_list[0]->_wealth_count, 14);
}

TEST(Presents, CardsStayInTheBoxWithoutRoomForTheirCrystals) {
  World world;
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) {
    const auto crystals = wire::Wealth::ItemBreakLimits;
    // Fills the crystals up to 9999, whatever number the player had before.
    Give(player, crystals, 303, 9999 - CountOf(player, crystals, 303));
    SendPresent(player, wire::PresentRewardable::ManagementPresent, 0, wire::Wealth::Cards, 800, 2);
  });
  const auto count_cards = [&] {
    return phone.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list.size();
  };
  const size_t before = count_cards();
  // The player receives the first card. The second one would become crystals.
  for (const size_t received : {1, 0}) {
    // The first pass takes one card out of the present and leaves a count of 1. The second pass
    // takes nothing, and neither the box nor the cards change.
    const auto all = phone.Ask<wire::ResponseRewardReceiveAll>(wire::RequestRewardReceiveAll{});
    EXPECT_EQ(all->_user_presentbox_list_by_received.size(), received);
    ASSERT_EQ(all->_user_presentbox_list.size(), 1u);
    EXPECT_EQ(all->_user_presentbox_list[0]->_wealth_count, 1);
    EXPECT_EQ(count_cards(), before + 1);
  }
}

// Each festival's things are available while it runs, even during another one.
TEST(Festivals, RunSideBySide) {
  World world;
  AddLoginBonus(world.api.requests());
  // Two festivals run on this day, so with the daily one there are three stamps.
  world.now = *base::DateTime::Parse("2026-01-03 12:00:00");
  Phone phone = world.NewPlayer();
  EXPECT_EQ(phone.Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{})
                ->_user_login_bonus_list.size(),
            3u);
  for (const uint64_t stage : {101, 111}) {
    EXPECT_EQ(phone.Try(wire::RequestPuzzleStart{stage, "[]"}), ResponseCode::BaseSuccess) << stage;
  }
  world.now = *base::DateTime::Parse("2026-01-09 12:00:00");
  phone.LogIn();
  // Six days have refilled the hearts, so the game is refused because the festival of this stage
  // is over.
  EXPECT_NE(phone.Try(wire::RequestPuzzleStart{111, "[]"}), ResponseCode::BaseSuccess);
}

// Players keep things that later tables no longer contain.
TEST(Tables, MayLackThingsThatAPlayerOwns) {
  World world;
  constexpr uint64_t kLost = 987'654;
  Phone phone = world.NewPlayer();
  // Gives the player a card and a placed piece of furniture whose id is in no table.
  world.Change(phone, [](Player& player) {
    player.cards.Add({._card_id = kLost, ._lv = 1});
    player.placed.Add({._furniture_id = kLost});
  });
  EXPECT_EQ(phone.Try(wire::RequestClerkUpLimit{kLost}), ResponseCode::BaseMasterError);
  const auto cafe = phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{})->_user_cafe_data;
  EXPECT_EQ(phone.Try(wire::RequestCafeSave{cafe->_floor_furniture_id, cafe->_wall_furniture_id, "[]",
                                            R"([{"furniture_id":101,"position_x":1,"position_y":0}])", "[]"}),
            ResponseCode::BaseSuccess);
}

TEST(Accounts, MoveToAnotherPhone) {
  World world;
  Phone old = world.NewPlayer(), fresh = world.NewPlayer();
  const std::string code =
      old.Ask<wire::ResponseBackupGet>(wire::RequestBackupGet{})->_user_backup_code->_code;
  EXPECT_EQ(code.size(), 12u);
  EXPECT_EQ(old.Try(wire::RequestBackupChange{"abc"}), ResponseCode::BackupInvalidFormatPassword);
  EXPECT_EQ(old.Try(wire::RequestBackupChange{"Mocha7"}), ResponseCode::BaseSuccess);
  EXPECT_EQ(old.Try(wire::RequestBackupDoBackup{code, "Mocha7"}), ResponseCode::BaseSuccess);
  EXPECT_EQ(old.LogIn(), ResponseCode::BaseSuccess) << "a phone that enters its own code keeps its café";

  EXPECT_EQ(fresh.Try(wire::RequestBackupDoBackup{"AAAABBBBCCCC", "Mocha7"}),
            ResponseCode::BackupNotFoundCode);
  // Five wrong passwords are answered as wrong. After them even the right one is refused, until
  // the password is set again or an hour has passed.
  const auto try_too_often = [&] {
    for (int i = 0; i < 5; ++i) {
      EXPECT_EQ(fresh.Try(wire::RequestBackupDoBackup{code, "Mocha8"}), ResponseCode::BackupInvalidPassword);
    }
    EXPECT_EQ(fresh.Try(wire::RequestBackupDoBackup{code, "Mocha7"}), ResponseCode::BaseTooManyRequest);
  };
  try_too_often();
  EXPECT_EQ(old.Try(wire::RequestBackupChange{"Mocha7"}), ResponseCode::BaseSuccess);  // allows new attempts
  try_too_often();
  world.Wait(3600);
  EXPECT_EQ(fresh.Try(wire::RequestBackupDoBackup{code, "Mocha7"}), ResponseCode::BaseSuccess);

  const auto player = old.account._user_id;
  // The move ends the old phone's session at once, and its next login is told the reason. The new
  // phone gets the moved player instead of the one it began with.
  EXPECT_EQ(old.Try(wire::RequestUserSync{}), ResponseCode::BaseInvalidSessionToken);
  EXPECT_EQ(old.LogIn(), ResponseCode::BaseMovedAccount);
  EXPECT_EQ(fresh.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(fresh.account._user_id, player);
}

// Each password takes long, and who waits for it isn't the one who sent it.
TEST(Accounts, DontSpendAllThreadsOnPasswords) {
  World world;
  std::vector<Phone> phones;
  while (phones.size() < 16) phones.push_back(world.NewPlayer());
  std::atomic<int> changed = 0, refused = 0;
  {
    // The threads are joined at the end of this block, so both counters are final when they are
    // checked.
    std::vector<std::jthread> threads;
    for (Phone& phone : phones) {
      threads.emplace_back([&] {
        // All threads stop soon after one of them is refused. The limit of 1000 ends the test even
        // if that never happens.
        while (refused == 0 && changed < 1000) {
          const ResponseCode code = phone.Try(wire::RequestBackupChange{"Mocha7"});
          ++(code == ResponseCode::BaseTooManyRequest ? refused : changed);
        }
      });
    }
  }
  EXPECT_GT(refused, 0);
  EXPECT_EQ(phones[0].Try(wire::RequestBackupChange{"Mocha7"}), ResponseCode::BaseSuccess) << "later";
}

TEST(Accounts, OfALostDatabaseAreNotReused) {
  World lost;
  const Phone old = lost.NewPlayer();
  // A server with an empty database, started a minute later than the lost one. Its first id is
  // already higher than the old one, so ids have to depend on the time.
  World fresh({}, lost.now + base::Duration::WholeSeconds(60));
  const Phone first = fresh.NewPlayer();
  EXPECT_GT(first.account._id, old.account._id);
  // The phone still has its old id and token, which this server doesn't know. The login succeeds
  // all the same, with a new account.
  Phone again = fresh.NewPhone();
  again.account = old.account;
  EXPECT_EQ(again.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_NE(again.account._id, old.account._id) << "the new number tells the game that its café is gone";
}

// An old copy of the database has an old counter for ids.
TEST(Accounts, GetIdsThatNoOldCopyContains) {
  Database copy{{}};
  const base::DateTime then = *base::DateTime::Parse("2026-04-01 12:00:00");
  const uint64_t before = Store(copy, then).NewId();
  // Twenty hours are 72'000 s, and the id has grown by at least one for each of them, although
  // only one id was taken before.
  EXPECT_GE(Store(copy, then + base::Duration::WholeSeconds(20 * 3600)).NewId(), before + 20 * 3600);
  // KeepIds records the progress of the counter in the database. Afterwards even a store opened
  // with the earlier time continues above it.
  Store(copy, then + base::Duration::WholeSeconds(24 * 3600)).KeepIds();
  EXPECT_GE(Store(copy, then).NewId(), before + 24 * 3600) << "ids don't decrease when the clock is set back";
}

TEST(Accounts, NeedTheToken) {
  World world;
  Phone phone = world.NewPlayer();
  Phone thief = world.NewPhone();
  // The id is right, but the token isn't. The login succeeds as another player and doesn't hand
  // over the café of phone.
  thief.account = {phone.account._id, "0123456789abcdef0123456789abcdef"};
  EXPECT_EQ(thief.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_NE(thief.account._user_id, phone.account._user_id);
  // The same for a phone whose café this server has never had.
  Phone stranger = world.NewPhone();
  stranger.account = {99'999, "0123456789abcdef0123456789abcdef"};
  EXPECT_EQ(stranger.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_NE(stranger.account._user_id, phone.account._user_id);
  EXPECT_EQ(phone.Try(wire::RequestAccountLogin{0, "", 90}), ResponseCode::AccountUpdatedApp);
  world.api.CloseForMaintenance(true);
  EXPECT_EQ(phone.LogIn(), ResponseCode::AccountLoginDeniedByMaintenance);
}

}  // namespace
}  // namespace server
