#pragma once
// Master tables: the gem shop.

#include "wire/record.h"

namespace wire {

// One gem product of a store.
TABLE(PurchaseProduct) {
  WIRE(uint64_t, id);                      // rewardable kind 24
  WIRE(int32_t, platform_type);            // the store, SymbolDefine::Platform: 1 Apple, 2 Google
  WIRE(std::string, product_short_token);  // the last part of the store's product id (after its last dot)
  WIRE(bool, view_flag);                   // shown in the gem shop
  WIRE(int32_t, price_jpy);                // price in yen
  WIRE(int32_t, bonus_gem_default);        // free gems added to every purchase
  WIRE(int32_t, bonus_gem_first);          // free gems added to the first purchase
};

// A gem product sold as the first purchase.
TABLE(FirstPurchaseProduct) {
  WIRE(uint64_t, id);                   // rewardable kind 23
  WIRE(uint64_t, purchase_product_id);  // the PurchaseProduct sold as a first purchase
  WIRE(int32_t, bonus_gem);             // free gems added
};

}  // namespace wire
