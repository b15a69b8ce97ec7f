/*
 * Writes a purchase as product, transaction and signature with spaces between them, and reads it
 * back.
 */
#include "base/receipt.h"

#include <utility>

#include "base/content.h"
#include "base/digest.h"
#include "base/text.h"

namespace base {

std::string WriteReceipt(const Receipt& receipt) {
  const std::string sold = receipt.product + " " + receipt.transaction;
  // The word in front ties the signature to receipts, apart from other uses of the key.
  return sold + " " + Signature(MasterDataKey(), "receipt " + sold);
}

std::optional<Receipt> ReadReceipt(std::string_view text) {
  const auto words = Split(text, ' ');
  if (words.size() != 3) return std::nullopt;
  Receipt receipt{std::string(words[0]), std::string(words[1])};
  // Rebuilding the whole text checks its form as well as the signature.
  return IsSameSecret(text, WriteReceipt(receipt)) ? std::optional(std::move(receipt)) : std::nullopt;
}

}  // namespace base
