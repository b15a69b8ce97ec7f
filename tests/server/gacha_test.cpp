/*
 * Checks the prize draw from two sides. The odds are tested on the rules alone: DrawPrize runs
 * many times over the prize groups of each draw in the tables and is compared with ChancesOf. The
 * other tests send requests from a phone: they set the player's purse or stock with Change, ask
 * for a draw, and then look at the result code, the reply or the player's stored rows.
 */
#include "server/answers/gacha.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <map>

#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/api/gacha.h"
#include "wire/api/reward.h"

namespace server {
namespace {

using wire::Wealth;

constexpr uint64_t kOneForGems = 1, kTenForGems = 2, kTenForCoins = 6, kOneForATicket = 7,
                   kWinterFestival = 15;

TEST(Gacha, PrizesFollowTheListedOdds) {
  const Tables& tables = TestTables();
  Chance chance;
  chance.Set(7);
  constexpr int kDraws = 100'000;
  for (const auto& draw : tables.gacha_draws) {
    const auto groups = tables.gacha_groups.Where(&wire::GachaFirstLottery::_gacha_detail_id, draw->_id);
    const auto prizes = tables.gacha_prizes.Where(&wire::GachaSecondLottery::_gacha_id, draw->_gacha_id);
    // The first and the last place, since the last one can have prize groups of its own. For a
    // single draw both are 0.
    for (const int32_t place : {0, draw->_gacha_count - 1}) {
      const auto possible = wire::rules::PrizeGroupsAt(*draw, place, groups, prizes);
      ASSERT_FALSE(possible.empty()) << uint64_t{draw->_id};
      std::map<const wire::GachaSecondLottery*, int> drawn;
      for (int i = 0; i < kDraws; ++i) ++drawn[&DrawPrize(chance, possible)];
      double sum = 0;
      for (const auto& [prize, share] : wire::rules::ChancesOf(possible)) {
        // About five standard deviations: a share of 0.01 expects 1000 hits and allows some 158
        // either way. A prize that was not drawn reads as 0 here and is still compared.
        EXPECT_NEAR(drawn[prize], share * kDraws, 5 * std::sqrt(share * kDraws))
            << "draw " << uint64_t{draw->_id} << ", place " << place << ", prize " << uint64_t{prize->_id};
        if (place > 0 && draw->_decision_count > 0) EXPECT_GE(prize->_rarity, 4) << uint64_t{draw->_id};
        sum += share;
      }
      EXPECT_NEAR(sum, 1, 1e-9);
    }
  }
}

class GachaTest : public testing::Test {
 protected:
  void Change(const std::function<void(Player&)>& change) { world_.Change(phone_, change); }

  World world_;
  Phone phone_ = world_.NewPlayer();
};

TEST_F(GachaTest, ADrawIsPaidOnceAndEveryPrizeArrives) {
  Change([](Player& player) {
    player.user.Change()._free_gem = 850;  // these are used first
    player.user.Change()._android_gem = 100;
  });
  // Ten cost 900: the 850 free gems go first, then 50 of the other 100. The 50 that remain are too
  // few for the single draw at the end.
  const auto reply = phone_.Ask<wire::ResponseGachaDraw>(wire::RequestGachaDraw{kTenForGems});
  EXPECT_EQ(reply->_user_data->_free_gem, 0);
  EXPECT_EQ(reply->_user_data->_android_gem, 50);
  ASSERT_EQ(reply->_gacha_second_lottery_list.size(), 10u);
  const auto given = phone_.Last<wire::ResponseRewardRewardList>();
  ASSERT_TRUE(given);
  Change([&](Player& player) {
    for (const auto& prize : reply->_gacha_second_lottery_list) {
      if (Wealth::Cards == prize->_wealth_type) {
        EXPECT_TRUE(player.cards.Find(&wire::UserCard::_card_id, prize->_wealth_id)) << prize->_wealth_id;
      } else {
        EXPECT_TRUE(player.furniture.Find(&wire::UserFurniture::_furniture_id, prize->_wealth_id));
      }
    }
  });
  EXPECT_EQ(phone_.Try(wire::RequestGachaDraw{kOneForGems}), ResponseCode::BaseNotEnoughGem);
}

TEST_F(GachaTest, UnavailableDrawsAreRefused) {
  Change([](Player& player) { player.user.Change()._coin = 13'499; });
  EXPECT_EQ(phone_.Try(wire::RequestGachaDraw{99}), ResponseCode::BaseInvalidRequestParam);
  EXPECT_EQ(phone_.Try(wire::RequestGachaDraw{kWinterFestival}), ResponseCode::GachaExpired);
  EXPECT_EQ(phone_.Try(wire::RequestGachaDraw{kTenForCoins}), ResponseCode::BaseNotEnoughCoin);
  // The rows stay, with a number of 0, so the ticket is refused for its count and not for a
  // missing row.
  Change([](Player& player) {
    for (const auto* item : player.items.Everything()) player.items.Change(*item)._num = 0;
  });
  EXPECT_EQ(phone_.Try(wire::RequestGachaDraw{kOneForATicket}), ResponseCode::BaseNotEnoughItem);
}

TEST_F(GachaTest, CrystalsWithoutRoomWaitInThePresentBox) {
  Change([&](Player& player) {
    // Exactly the price of ten. With every card owned, each card drawn is a double, and each kind
    // of crystal is given until Give refuses, so there is no room for the crystals that doubles
    // turn into.
    player.user.Change()._free_gem = 900;
    for (const auto& card : player.tables.cards) Give(player, Wealth::Cards, card->_id, 1);
    for (const auto& crystal : player.tables.break_limit_items) {
      while (Give(player, Wealth::ItemBreakLimits, crystal->_id, 1)) {
      }
    }
  });
  const auto reply = phone_.Ask<wire::ResponseGachaDraw>(wire::RequestGachaDraw{kTenForGems});
  const auto cards = std::ranges::count_if(reply->_gacha_second_lottery_list, [](const auto& prize) {
    return Wealth::Cards == prize->_wealth_type;
  });
  // Without a card among the prizes, the last check would compare 0 with 0 and prove nothing.
  EXPECT_GT(cards, 0);
  Change([&](Player& player) {
    // Added up by amount, because one present can hold several crystals.
    int64_t crystals = 0;
    for (const auto* present :
         player.presents.Where(&wire::UserPresentbox::_present_rewardable_type,
                               static_cast<int32_t>(wire::PresentRewardable::TooManyByGacha)))
      crystals += present->_wealth_count;
    EXPECT_EQ(crystals, cards * player.tables.gacha_double);
  });
}

}  // namespace
}  // namespace server
