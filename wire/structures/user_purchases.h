#pragma once
// The player's purchases for real money.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// How often the player has bought one event product.
RECORD(UserEventPurchaseProduct) {
  WIRE(Id<struct UserEventPurchaseProduct>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct EventPurchaseProduct>, event_purchase_product_id);
  WIRE(int32_t, total_purchase_count);
  WIRE(Id<struct Event>, event_id);
};

// The player's purchase state.
RECORD(UserPurchase) {
  WIRE(Id<struct UserPurchase>, id);
  WIRE(bool, paying_user_flag);
  WIRE(bool, age_auth_flag);
  WIRE(bool, first_purchased_flag);
};

// The player's spending in the store this month.
RECORD(UserPlatformPurchase) {
  WIRE(Id<struct UserPlatformPurchase>, id);
  WIRE(int32_t, purchase_monthly_jpy);
};

RECORD(UserPurchaseProduct) {
  WIRE(Id<struct UserPurchaseProduct>, id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
  WIRE(int32_t, purchase_total_count);
  WIRE(base::DateTime, purchase_last_datetime);
};

RECORD(UserPurchaseDeposit) {
  WIRE(Id<struct UserPurchaseDeposit>, id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
  WIRE(int32_t, price_jpy);
  WIRE(base::DateTime, purchase_datetime);
};

RECORD(UserPurchaseAndroidTransaction) {
  WIRE(Id<struct UserPurchaseAndroidTransaction>, id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
};

RECORD(UserPurchaseIosTransaction) {
  WIRE(Id<struct UserPurchaseIosTransaction>, id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
  WIRE(int32_t, quantity);
};

}  // namespace wire
