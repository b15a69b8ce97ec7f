#pragma once
// Receipts that the phone's store issues for a purchase and the game's server accepts.

#include <optional>
#include <string>
#include <string_view>

namespace base {

struct Receipt {
  std::string product;      // the store's id
  std::string transaction;  // unique to each purchase. Neither field contains a space
};

// Signed with MasterDataKey. A new build of the content may have another key; receipts signed with the old
// one are then invalid.
std::string WriteReceipt(const Receipt& receipt);
// Returns nothing if the signature is wrong.
std::optional<Receipt> ReadReceipt(std::string_view text);

}  // namespace base
