/*
 * Declares the calls that fetch the purchase state, report the player's age and hand in a store's
 * receipt. There is one receipt call for each platform, with its own number and address, but both
 * replies have the same four fields, so they can be applied in the same way.
 */
#pragma once
// Gems bought in the store.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_purchases.h"

namespace wire {

REQUEST(RequestPurchaseGet, 601, "api/purchase/get"){};
REPLY(ResponsePurchaseGet, 601) {
  WIRE(std::shared_ptr<UserPurchase>, user_purchase_data);
  WIRE(std::shared_ptr<UserPlatformPurchase>, user_platform_purchase_data);
  WIRE(List<UserEventPurchaseProduct>, user_event_purchase_product_list);
};

REQUEST(RequestPurchaseAgeAuth, 602, "api/purchase/age_auth") {
  // The one field here with a third argument, true. Set it explicitly before sending, since
  // WriteForm writes whatever value it holds.
  WIRE(bool, age_adult_flag, true);
};
REPLY(ResponsePurchaseAgeAuth, 602) {
  WIRE(std::shared_ptr<UserPurchase>, user_purchase_data);
};

// Never sent.
REQUEST(RequestPurchasePurchaseIos, 603, "api/purchase/purchase_ios") {
  WIRE(std::string, receipt);
  // Like receipt, this key is listed in IsSecret, so Dump writes *** instead of a value.
  WIRE(std::string, transaction_token);
  WIRE(Id<struct Event>, event_id);
};
REPLY(ResponsePurchasePurchaseIos, 603) {
  WIRE(std::shared_ptr<UserPurchase>, user_purchase_data);
  WIRE(std::shared_ptr<UserPlatformPurchase>, user_platform_purchase_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserEventPurchaseProduct>, user_event_purchase_product_list);
};

REQUEST(RequestPurchasePurchaseAndroid, 604, "api/purchase/purchase_android") {
  // Pass it on unchanged. WriteForm escapes it, so characters such as & and = don't break up the
  // form.
  WIRE(std::string, receipt);  // as returned by the store
  WIRE(Id<struct Event>, event_id);
};
REPLY(ResponsePurchasePurchaseAndroid, 604) {
  WIRE(std::shared_ptr<UserPurchase>, user_purchase_data);
  WIRE(std::shared_ptr<UserPlatformPurchase>, user_platform_purchase_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserEventPurchaseProduct>, user_event_purchase_product_list);
};

}  // namespace wire
