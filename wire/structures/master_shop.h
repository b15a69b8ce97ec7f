#pragma once
// Master tables: the gem shop.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One gem product of a store.
TABLE(PurchaseProduct) {
  WIRE(Id<struct PurchaseProduct>, id);
  WIRE(int32_t, platform_type);            // Platform
  WIRE(std::string, product_short_token);  // the end of the store's product id
  WIRE(bool, view_flag);                   // shown in the gem shop
  WIRE(int32_t, price_jpy);
  WIRE(int32_t, bonus_gem_default);  // free gems with every purchase
  WIRE(int32_t, bonus_gem_first);    // and with the first one
};

// A gem product sold as the first purchase.
TABLE(FirstPurchaseProduct) {
  WIRE(Id<struct FirstPurchaseProduct>, id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
  WIRE(int32_t, bonus_gem);
};

}  // namespace wire
