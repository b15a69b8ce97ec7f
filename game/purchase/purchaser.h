#pragma once
// The bridge to the phone's store.

#include <functional>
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

  // How a purchase ended.
  struct Result {
    std::optional<Failure> last_failure_reason;    // the store has sold nothing
    int32_t code = 0;                              // else the server's result code
    std::shared_ptr<wire::UserPurchase> purchase;  // there if the gems are
  };

  // Opens the store with these packs. `old_buy_end` hears once how it went with those from an earlier visit,
  // if there were any that the server didn't know yet.
  void Initialize(const std::vector<const wire::PurchaseProduct*>& packs,
                  std::function<void(Result)> old_buy_end = {});
  bool IsInitialized() const { return is_open_; }
  // Null for one that the store doesn't sell. `id`: the store's.
  const Store::Product* WithId(std::string_view id) const { return store_ ? store_->Find(id) : nullptr; }

  // From the store's question to the server's answer. One at a time.
  RoutineOf<Result> BuyProductId(std::string id, wire::Id<wire::Event> event_id);

 private:
  void ProcessPurchase(const Store::Purchase& purchase);
  Routine ForwardOld();
  RoutineOf<Result> ProcessConnectGameServer(Store::Purchase purchase, wire::Id<wire::Event> event_id);

  Ref<Store> store_;
  bool is_open_ = false;
  bool is_buying_ = false;
  std::optional<Store::Purchase> sold_;  // what the store says of the purchase that goes on
  std::optional<Failure> failure_;
  std::vector<Store::Purchase> old_;
  std::function<void(Result)> old_buy_end_;
};

}  // namespace game
