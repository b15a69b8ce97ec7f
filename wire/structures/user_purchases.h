#pragma once
// What the player has bought for money.

#include "wire/record.h"

namespace wire {

// How often the player has bought one event product.
RECORD(UserEventPurchaseProduct) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, event_purchase_product_id);
  WIRE(int32_t, total_purchase_count);
  WIRE(uint64_t, event_id);
};

// The player's purchase state.
RECORD(UserPurchase) {
  WIRE(uint64_t, id);
  WIRE(bool, paying_user_flag);
  WIRE(bool, age_auth_flag);
  WIRE(bool, first_purchased_flag);
};

// The player's spending in the store this month.
RECORD(UserPlatformPurchase) {
  WIRE(uint64_t, id);
  WIRE(int32_t, purchase_monthly_jpy);
};

RECORD(UserPurchaseProduct) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, purchase_total_count);
  WIRE(base::DateTime, purchase_last_datetime);
};

RECORD(UserPurchaseDeposit) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, price_jpy);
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
