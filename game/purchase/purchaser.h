#pragma once
// The bridge to the phone's store.

#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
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

// Sells packs of gems. The receipt of a purchase goes to the game's server, and the store forgets the
// purchase only when the server has credited it. Purchases that are left over from an earlier visit come
// first.
class Purchaser : public Component {
 public:
  using Failure = Store::Failure;

  // The result of a purchase: either the store has sold nothing, or the server has answered to its receipt.
  struct Result {
    std::optional<Failure> failure;                // the store's reason
    int32_t code = 0;                              // the server's, a ResponseCode
    std::shared_ptr<wire::UserPurchase> purchase;  // null if the gems weren't credited
  };

  // Opens the store with these packs, which takes some frames. If the store doesn't answer, it never opens.
  void Open(const std::vector<const wire::PurchaseProduct*>& packs);
  bool IsOpen() const { return is_open_; }
  // Where the store has put its file because it couldn't read it; empty if all is well.
  std::filesystem::path DamagedBook() const { return store_ ? store_->Damaged() : ""; }
  // The pack that the store knows by this id; null if it doesn't sell it.
  const Store::Product* Find(std::string_view id) const { return store_ ? store_->Find(id) : nullptr; }

  // Runs a purchase, from the store's question to the server's answer. Only one at a time, and only once the
  // store is open. `event`: the event that the offer belongs to, or 0.
  RoutineOf<Result> Buy(std::string id, wire::Id<wire::Event> event);
  // Waits until a purchase from an earlier visit was sent to the server. Usually there is none.
  RoutineOf<Result> OldPurchase();

 private:
  void TakeSold(const Store::Purchase& purchase);
  Routine ForwardOld();
  RoutineOf<Result> Credit(Store::Purchase purchase, wire::Id<wire::Event> event);

  Ref<Store> store_;
  bool is_open_ = false;
  bool is_buying_ = false;
  std::optional<Store::Purchase> sold_;  // the store's answer for the running purchase
  std::optional<Failure> failure_;
  std::vector<Store::Purchase> old_;
  std::optional<Result> old_result_;  // not returned yet
};

}  // namespace game
