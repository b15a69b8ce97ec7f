#pragma once
// The bridge to the phone's store.

#include <optional>
#include <vector>

#include "engine/phone/store.h"
#include "game/names.h"
#include "wire/id.h"
#include "wire/structures/user_purchases.h"

namespace wire {
struct Event;
struct PurchaseProduct;
}  // namespace wire

namespace game {

// Sells packs of gems. What was paid for goes to the game's server as a receipt; only once the server has
// credited it does the store forget the purchase. What was left over from an earlier visit comes first.
class Purchaser : public Component {
 public:
  using Failure = Store::Failure;

  // How a purchase ended: either the store has sold nothing, or the server has answered to its receipt.
  struct Result {
    std::optional<Failure> failure;                // the store's reason
    int32_t code = 0;                              // the server's, a ResponseCode
    std::shared_ptr<wire::UserPurchase> purchase;  // null unless the gems are there
  };

  // Opens the store with these packs, which takes some frames. A store that says nothing never opens.
  void Open(const std::vector<const wire::PurchaseProduct*>& packs);
  bool IsOpen() const { return is_open_; }
  // The pack that the store knows by this id; null if it doesn't sell it.
  const Store::Product* Find(std::string_view id) const { return store_ ? store_->Find(id) : nullptr; }

  // From the store's question to the server's answer. One at a time, once the store is open. `event`: the
  // festival to which the offer belongs, or 0.
  RoutineOf<Result> Buy(std::string id, wire::Id<wire::Event> event);
  // Waits until something that was paid for on an earlier visit has gone to the server, and tells how that
  // went. Usually there is nothing.
  RoutineOf<Result> OldPurchase();

 private:
  void TakeSold(const Store::Purchase& purchase);
  Routine ForwardOld();
  RoutineOf<Result> Credit(Store::Purchase purchase, wire::Id<wire::Event> event);

  Ref<Store> store_;
  bool is_open_ = false;
  bool is_buying_ = false;
  std::optional<Store::Purchase> sold_;  // what the store says of the purchase that goes on
  std::optional<Failure> failure_;
  std::vector<Store::Purchase> old_;
  std::optional<Result> old_result_;  // that nobody has heard yet
};

}  // namespace game
