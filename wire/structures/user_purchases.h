#pragma once
// What the player has bought for money.

#include "wire/record.h"

namespace wire {

// How often the player has bought one event product.
RECORD(UserEventPurchaseProduct) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, event_purchase_product_id);
  WIRE(int32_t, total_purchase_count);  // how many times the player has bought it
  WIRE(uint64_t, event_id);
};

// The player's purchase state.
RECORD(UserPurchase) {
  WIRE(uint64_t, id);
  WIRE(bool, paying_user_flag);      // the player has bought gems before
  WIRE(bool, age_auth_flag);         // the player's age group has been given
  WIRE(bool, first_purchased_flag);  // the first purchase has been made
};

// The player's spending in the store this month.
RECORD(UserPlatformPurchase) {
  WIRE(uint64_t, id);
  WIRE(int32_t, purchase_monthly_jpy);  // money spent in the store this month, in yen
};

RECORD(UserPurchaseProduct) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, purchase_total_count);  // times bought
  WIRE(base::DateTime, purchase_last_datetime);
};

RECORD(UserPurchaseDeposit) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, price_jpy);  // price in yen
  WIRE(base::DateTime, purchase_datetime);
};

RECORD(UserPurchaseAndroidTransaction) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
};

RECORD(UserPurchaseIosTransaction) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, quantity);
};

}  // namespace wire
