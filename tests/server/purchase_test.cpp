/*
 * Tests how the server turns store receipts into gems, with simulated players in one world. A test
 * writes a receipt for a pack and a transaction, sends it and compares the gems gained. Purchases
 * that should succeed go through Buy, which moves a running total in the fixture, while expected
 * refusals go through Try and leave that total alone. GoogleTest builds a new fixture for each
 * test, so transaction names such as "a1" can be used again.
 */
#include "wire/api/purchase.h"

#include <cstdint>
#include <string>
#include <utility>

#include "base/receipt.h"
#include "tests/server/world.h"
#include "wire/api/reward.h"
#include "wire/api/user.h"
#include "wire/values.h"

namespace server {
namespace {

constexpr uint64_t kFestivalThatIsOver = 2;

class PurchaseTest : public testing::Test {
 protected:
  // The request after a payment in the store.
  static wire::RequestPurchasePurchaseAndroid Paid(const std::string& pack, const std::string& transaction,
                                                   uint64_t festival = 0) {
    const std::string product = std::string(wire::values::ProductIdPrefix::Googleplay) + pack;
    return {base::WriteReceipt({product, transaction}), festival};
  }
  // Returns the gems that a request adds: paid ones and the bonus.
  std::pair<int32_t, int32_t> Buy(const wire::RequestPurchasePurchaseAndroid& request) {
    // The reply holds totals, not gains. Two purchases of 650 paid gems bring 650 and then 1300,
    // and both calls return 650.
    const auto reply = mina_.Ask<wire::ResponsePurchasePurchaseAndroid>(request);
    const std::pair before = gems_;
    gems_ = {reply->_user_data->_android_gem, reply->_user_data->_free_gem};
    return {gems_.first - before.first, gems_.second - before.second};
  }
  int32_t Yen() {
    return mina_.Ask<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{})
        ->_user_platform_purchase_data->_purchase_monthly_jpy;
  }

  World world_;
  Phone mina_ = world_.NewPlayer(), yuno_ = world_.NewPlayer();
  // Must stay below mina_, because members are initialized in the order of declaration and this
  // one already sends a request.
  std::pair<int32_t, int32_t> gems_ = {
      0, mina_.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data->_free_gem};
};

TEST_F(PurchaseTest, AReceiptIsCreditedOnce) {
  const auto paid = Paid("3", "a1");
  EXPECT_EQ(Buy(paid), std::pair(650, 250));
  const auto presents = mina_.Last<wire::ResponseRewardAddPresentboxList>();
  ASSERT_TRUE(presents);
  EXPECT_EQ(presents->_user_presentbox_list[0]->_wealth_count, 3);

  auto forged = paid;
  // Swapping between '0' and '1' guarantees that the last character really changes.
  forged._receipt.back() = forged._receipt.back() == '0' ? '1' : '0';
  EXPECT_EQ(mina_.Try(forged), ResponseCode::BaseInvalidRequestParam);
  EXPECT_EQ(mina_.Try(paid), ResponseCode::PurchaseDuplicateTransaction);
  EXPECT_EQ(yuno_.Try(paid), ResponseCode::PurchaseDuplicateTransaction);
  EXPECT_EQ(Buy(Paid("3", "a2")), std::pair(650, 70));
}

TEST_F(PurchaseTest, ARefusedReceiptCanBeSentAgain) {
  // The refusal must not use up the transaction or the larger bonus of a first purchase.
  EXPECT_EQ(mina_.Try(Paid("3", "a1", kFestivalThatIsOver)), ResponseCode::PurchaseExpireEvent);
  EXPECT_EQ(Buy(Paid("3", "a1")), std::pair(650, 250));
}

TEST_F(PurchaseTest, APaidPackIsCreditedWithItsPresentContent) {
  EXPECT_EQ(Buy(Paid("4", "a1")), std::pair(1260, 500));  // the first purchase
  EXPECT_EQ(Buy(Paid("4", "a2")), std::pair(1260, 320));  // the festival's
  EXPECT_EQ(Buy(Paid("7", "a3")), std::pair(400, 150));
  const auto state = mina_.Ask<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{});
  ASSERT_EQ(state->_user_event_purchase_product_list.size(), 2u);
  EXPECT_EQ(Buy(Paid("7", "a4")), std::pair(400, 150));  // it was sold out when the receipt arrived
  EXPECT_EQ(Yen(), 2 * 1900 + 2 * 600);
  // No month is longer than 31 days, so this always reaches another one.
  world_.Wait(31 * 86'400);
  EXPECT_EQ(mina_.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(Yen(), 0);
}

TEST_F(PurchaseTest, TheAgeIsAskedOnce) {
  EXPECT_FALSE(
      mina_.Ask<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{})->_user_purchase_data->_age_auth_flag);
  EXPECT_EQ(mina_.Try(wire::RequestPurchaseAgeAuth{}), ResponseCode::BaseSuccess);
  EXPECT_TRUE(
      mina_.Ask<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{})->_user_purchase_data->_age_auth_flag);
}

}  // namespace
}  // namespace server
