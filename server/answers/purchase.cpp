// The gem shop: credits purchases from the phone's store, each only once.

#include "wire/api/purchase.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "base/receipt.h"
#include "server/answers/requests.h"
#include "server/rules/festivals.h"
#include "server/rules/wealth.h"
#include "server/store/accounts.h"
#include "wire/rules/packs.h"
#include "wire/values.h"

namespace server {
namespace {

// Finds a pack by the store's product id. Returns null if it isn't one of ours.
const wire::PurchaseProduct* FindPack(const Tables& tables, std::string_view product) {
  // The packs are stored under a short token without the store's prefix. A product id made of the
  // prefix and "abc" is looked up as "abc", and one without the prefix is refused before the
  // lookup.
  constexpr std::string_view kOurs = wire::values::ProductIdPrefix::Googleplay;
  if (!product.starts_with(kOurs)) return nullptr;
  return tables.packs.Find(&wire::PurchaseProduct::_product_short_token,
                           std::string(product.substr(kOurs.size())));
}

// Works out what a pack contains for this player at this moment. The answer depends on earlier
// purchases and running events, so it must be asked before the purchase is recorded.
wire::rules::PackOffer OfferFor(const Player& player, const wire::PurchaseProduct& pack) {
  // The two functions inside refer to the player, not to a copy. That is fine here because the
  // buyer is used only within this call.
  const wire::rules::PackBuyer buyer{
      .has_bought = player.purchase->_first_purchased_flag,
      .is_running = [&](wire::Id<wire::Event> event) { return Runs(player.tables, event, player.now); },
      .bought =
          [&](wire::Id<wire::EventPurchaseProduct> festive) {
            const auto* row = player.festive_packs.Find(
                &wire::UserEventPurchaseProduct::_event_purchase_product_id, festive);
            // A festive pack gets a row at its first purchase, so no row means none bought.
            return row ? row->_total_purchase_count : 0;
          }};
  const auto first = player.tables.first_packs.Everything();
  const auto festive = player.tables.festive_packs.Everything();
  // A paid pack is always delivered, even if it is no longer on offer.
  return wire::rules::OfferOf(pack, first, festive, buyer).value_or(wire::rules::UsualOffer(pack));
}

void Credit(Player& player, const wire::PurchaseProduct& pack) {
  // Must stay first: the lines below raise the festive count and set the first purchase flag, and
  // both are inputs to the offer.
  const wire::rules::PackOffer offer = OfferFor(player, pack);
  AddGems(player, offer.paid_gems, offer.free_gems);
  SendRewards(player, offer.items_of, offer.items_row);
  if (offer.festival) {
    // One row for each festive pack, created at the first purchase and counted up after that.
    // OfferFor reads this count the next time.
    auto& row = player.festive_packs.GetOrAdd(&wire::UserEventPurchaseProduct::_event_purchase_product_id,
                                              offer.festival->_id);
    row._event_id = offer.festival->_event_id;
    ++row._total_purchase_count;
  }
  // Keeps the price with the date, because SpentThisMonth adds up these rows. A later change to
  // the pack's price doesn't alter past spending.
  player.deposits.Add(
      {._purchase_product_id = pack._id, ._price_jpy = pack._price_jpy, ._purchase_datetime = player.now});
  // Sets both flags. From now on OfferFor treats the player as someone who has bought before.
  player.purchase.Change()._paying_user_flag = player.purchase.Change()._first_purchased_flag = true;
}

// Adds up the deposits on every call instead of keeping a running total, so nothing has to be
// reset when a month begins.
std::shared_ptr<wire::UserPlatformPurchase> SpentThisMonth(const Player& player) {
  // The year is part of the comparison, so May of last year doesn't count as this May. It is the
  // calendar month, not the last 30 days: a deposit of 500 on 30 April is no longer counted on 1
  // May.
  const auto month = [](base::DateTime time) { return std::pair(time.Fields().year, time.Fields().month); };
  wire::UserPlatformPurchase spent;
  for (const auto* deposit : player.deposits.Everything()) {
    if (month(deposit->_purchase_datetime) == month(player.now))
      spent._purchase_monthly_jpy += deposit->_price_jpy;
  }
  return std::make_shared<wire::UserPlatformPurchase>(spent);
}

}  // namespace

void AddPurchase(Requests& requests, Accounts& accounts) {
  requests.Add([](Player& player, const wire::RequestPurchaseGet&) {
    return wire::ResponsePurchaseGet{player.purchase.Share(), SpentThisMonth(player),
                                     player.festive_packs.All()};
  });

  requests.Add([](Player& player, const wire::RequestPurchaseAgeAuth&) {
    player.purchase.Change()._age_auth_flag = true;
    return wire::ResponsePurchaseAgeAuth{player.purchase.Share()};
  });

  // The accounts are held by reference, so they must live as long as the requests.
  requests.Add([&](Player& player, const wire::RequestPurchasePurchaseAndroid& request) {
    const auto receipt = base::ReadReceipt(request._receipt);
    RefuseIf(!receipt, ResponseCode::BaseInvalidRequestParam);
    // What is delivered follows from the product in the receipt, not from a field of the request.
    const wire::PurchaseProduct* pack = FindPack(player.tables, receipt->product);
    RefuseIf(!pack, ResponseCode::BaseInvalidRequestParam);
    RefuseIf(!accounts.TakePurchase(receipt->transaction, player.id),
             ResponseCode::PurchaseDuplicateTransaction);
    RefuseIf(request._event_id && !Runs(player.tables, request._event_id, player.now),
             ResponseCode::PurchaseExpireEvent);
    Credit(player, *pack);
    // Built after Credit, so the monthly sum already includes this purchase.
    return wire::ResponsePurchasePurchaseAndroid{player.purchase.Share(), SpentThisMonth(player),
                                                 player.user.Share(), player.festive_packs.All()};
  });
}

}  // namespace server
