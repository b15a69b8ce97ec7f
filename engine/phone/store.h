#pragma once
// Where gems are bought. No money changes hands.

#include <functional>
#include <string>
#include <vector>

#include "engine/object/component.h"

namespace engine {

// The phone's store. A purchase belongs to the store until the game confirms it: until then it is handed over
// again each time the store opens, also after the program was ended. All answers come in a later frame.
//
// It sells for play money, of which the player has 1,000 yen more with each month that begins. Nobody else
// knows of that money.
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
  // As the store numbers them.
  enum class Failure {
    Unavailable = 0,
    PurchasePending = 1,
    ProductUnavailable = 2,
    Cancelled = 4,
    Declined = 5
  };

  // What the store tells the game; set them first.
  std::function<void(bool fine)> didOpen;
  std::function<void(const Purchase&)> didBuy;
  std::function<void(const std::string& product, Failure)> didFail;
  // The store's own question before it sells, which the game shows. `money`: the player's play money.
  std::function<void(const Product&, int money, std::function<void(bool yes)> answer)> ask;

  void Open(std::vector<Product> products);
  // Null for one that it doesn't sell.
  const Product* Find(std::string_view id) const;
  void Buy(const std::string& product);
  // The game's server has credited it.
  void Confirm(const std::string& transaction);

 private:
  Routine HandOver();
  Routine Sell(std::string id);

  std::vector<Product> products_;
};

}  // namespace engine
