#pragma once
// The simulated store for gems. No real money is involved.

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/component.h"

namespace engine {

// The phone's store. A purchase stays pending until the game confirms it; until then it is delivered again
// each time the store is opened for the same game server, even after a restart. All answers arrive in a later
// frame.
//
// It sells for play money, of which the player gets another 1,000 yen at the beginning of each month. Only
// the store knows about it.
class Store : public Component {
 public:
  struct Product {
    std::string id;
    std::string title;
    int yen = 0;
    std::string PriceText() const;  // "￥1,200"
  };
  struct Purchase {
    std::string product;
    std::string transaction;
    std::string receipt;  // see base/receipt.h
  };
  // The store's own error numbers.
  enum class Failure {
    Unavailable = 0,
    PurchasePending = 1,
    ProductUnavailable = 2,
    Cancelled = 4,
    Declined = 5
  };

  // Callbacks from the store; set them before Open.
  std::function<void(bool fine)> did_open;
  std::function<void(const Purchase&)> did_buy;
  std::function<void(const std::string& product, Failure)> did_fail;
  // Called before a sale, to ask the player for confirmation. `money`: the player's play money.
  std::function<void(const Product&, int money, std::function<void(bool yes)> answer)> ask;

  // `server`: a name without spaces for the game server that credits the purchases.
  void Open(std::string server, std::vector<Product> products);
  // The store's file, if it couldn't be read and was put aside: purchases may be missing. Otherwise empty.
  const std::filesystem::path& Damaged() const { return damaged_; }
  // Returns null if the store doesn't sell it.
  const Product* Find(std::string_view id) const;
  void Buy(const std::string& product);
  // Call it once the game's server has credited the purchase.
  void Confirm(const std::string& transaction);

 private:
  Routine HandOver();
  Routine Sell(std::string id);

  std::string server_;
  std::vector<Product> products_;
  std::filesystem::path damaged_;
};

}  // namespace engine
