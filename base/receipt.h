#pragma once
// What the phone's store gives for a purchase, and the game's server believes.

#include <optional>
#include <string>
#include <string_view>

namespace base {

struct Receipt {
  std::string product;      // the store's id of it
  std::string transaction;  // no two purchases have the same; neither holds a space
};

// Signed with MasterDataKey: a new build of the content has another one, and knows no older receipts.
std::string WriteReceipt(const Receipt& receipt);
// Nothing if the store hasn't written it.
std::optional<Receipt> ReadReceipt(std::string_view text);

}  // namespace base
