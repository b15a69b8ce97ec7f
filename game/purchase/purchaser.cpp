/*
 * Takes a purchase from the store's question to the game server's credit. The store answers
 * through callbacks set in Open, and TakeSold sorts each sale by `is_buying_`: into `sold_` for
 * the waiting Buy, or into `old_` for ForwardOld. Both paths end in Credit, which sends the
 * receipt and lets the store forget the purchase once the server has it.
 */
#include "game/purchase/purchaser.h"

#include <fmt/format.h>

#include <functional>
#include <utility>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/api/purchaser_api.h"
#include "game/net/analytics.h"
#include "game/uikit/windows/answers.h"
#include "state/player/push_registration.h"
#include "state/player/saved_login.h"
#include "state/purchase/gem_offer.h"
#include "wire/result_codes.h"
#include "wire/structures/master_shop.h"

namespace game {
namespace {

using wire::ResponseCode;

// Asks the store's question. After a yes, the overlay for requests stays on the screen.
api::Outcome AskPlayer(Store::Product product, int money, std::function<void(bool)> answer) {
  // Having exactly the price is enough: with 500 yen a pack for 500 leads to the question, one for
  // 980 to the refusal.
  const std::string pocket = fmt::format("ごっこのおこづかい：{}円", base::WithCommas(money));
  if (money < product.yen) {
    co_await Closed(OkWindow::Open(fmt::format("{}は、{}です。\nおこづかいが、足りません。\n\n{}",
                                               product.title, product.PriceText(), pocket)));
    answer(true);  // the store declines
    co_return false;
  }
  const std::string question = fmt::format("{}を\n{}で買いますか？\n\n{}\nほんもののお金は、かかりません。",
                                           product.title, product.PriceText(), pocket);
  const bool yes = co_await SaysYes(YesNoWindow::Open(question));
  // Shown before the answer is given, since the answer lets the store go on. Buy takes it down
  // again.
  TheServerLine().ShowRequestCup(yes);
  answer(yes);
  co_return yes;
}

}  // namespace

COMPONENT(Purchaser)

void Purchaser::Open(const std::vector<const wire::PurchaseProduct*>& packs) {
  store_ = GetOrAdd<Store>();
  // The callbacks are in place before the store opens, so that none of its reports is lost.
  store_->did_open = Guard(this, [this](bool fine) { is_open_ = fine; });
  store_->did_buy = Bind(this, &Purchaser::TakeSold);
  store_->did_fail = Guard(this, [this](const std::string&, Failure reason) { failure_ = reason; });
  store_->ask = AskPlayer;
  std::vector<Store::Product> products;
  for (const auto* pack : packs)
    products.push_back({state::ProductIdOf(*pack), "ジュエルパック", pack->_price_jpy});
  store_->Open(state::SavedLogin::server, std::move(products));
}

void Purchaser::TakeSold(const Store::Purchase& purchase) {
  if (is_buying_) {
    sold_ = purchase;
  } else if (Find(purchase.product)) {
    // Only the first entry starts ForwardOld. Later ones are picked up by the loop that is already
    // running; a second routine would send receipts twice.
    old_.push_back(purchase);
    if (old_.size() == 1) Start(ForwardOld());
  }
}

Routine Purchaser::ForwardOld() {
  std::optional<Result> told;
  // By index, because TakeSold may add to `old_` during the wait, which can move the elements and
  // invalidate iterators.
  for (size_t i = 0; i < old_.size(); ++i) {
    const Result result = co_await Credit(old_[i], 0);
    // Duplicates stay silent, and of the other results the last one wins: duplicate, credited,
    // timeout reports the timeout.
    if (result.code != ResponseCode::PurchaseDuplicateTransaction) told = result;
  }
  old_.clear();
  if (told) old_result_ = told;
}

RoutineOf<Purchaser::Result> Purchaser::OldPurchase() {
  co_await Until([this] { return old_result_.has_value(); });
  // Emptied as it is returned, so that one result is told once.
  co_return *std::exchange(old_result_, std::nullopt);
}

RoutineOf<Purchaser::Result> Purchaser::Buy(std::string id, wire::Id<wire::Event> event) {
  sold_.reset();
  failure_.reset();
  // Set before the store is asked, or a quick sale would be taken for an old one.
  is_buying_ = true;
  store_->Buy(id);
  co_await Until([this] { return sold_ || failure_; });
  is_buying_ = false;
  TheServerLine().ShowRequestCup(false);
  if (failure_) co_return Result{.failure = failure_};
  co_return co_await Credit(*sold_, event);
}

RoutineOf<Purchaser::Result> Purchaser::Credit(Store::Purchase purchase, wire::Id<wire::Event> event) {
  const auto reply = co_await PurchaserApi::Purchase(purchase.receipt, event);
  const Result result{.code = reply.code, .purchase = reply ? reply->_user_purchase_data : nullptr};
  // A duplicate is confirmed too, as the server already has it. After other failures the store
  // keeps the purchase, so it can be sent again.
  if (result.purchase || result.code == ResponseCode::PurchaseDuplicateTransaction)
    store_->Confirm(purchase.transaction);
  // Counts only purchases credited now; a duplicate isn't reported as a sale again.
  if (const Store::Product* product = Find(purchase.product); product && result.purchase) {
    state::PushRegistration::SendEvent("Purchase", product->yen);
    Analytics::SendPurchase(product->id, product->yen, "JPY");
  }
  co_return result;
}

}  // namespace game
