#include "engine/phone/store.h"

#include <fmt/format.h>

#include <random>

#include "base/files.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"

namespace engine {
namespace {

std::filesystem::path PendingFile() {
  return DataFolder() / "purchases";
}

// Bought and not yet confirmed: "transaction product" a line.
std::vector<Store::Purchase> Pending() {
  std::vector<Store::Purchase> pending;
  const std::string text = base::ReadFile(PendingFile()).value_or("");
  for (const std::string_view line : base::Split(text, '\n')) {
    const size_t space = line.find(' ');
    if (space == std::string_view::npos) continue;
    const std::string transaction(line.substr(0, space)), product(line.substr(space + 1));
    pending.push_back({product, transaction,
                       fmt::format(R"({{"product":"{}","transaction":"{}"}})", product, transaction)});
  }
  return pending;
}

bool Keep(const std::vector<Store::Purchase>& pending) {
  std::string text;
  for (const Store::Purchase& purchase : pending) {
    text += purchase.transaction + " " + purchase.product + "\n";
  }
  return base::WriteFile(PendingFile(), text, base::Readers::OwnerOnly);
}

}  // namespace

std::string Store::Product::PriceText() const {
  return "¥" + base::WithCommas(yen);
}

void Store::Open(std::vector<Product> products) {
  products_ = std::move(products);
  Start(HandOver());
}

Routine Store::HandOver() {
  co_await NextFrame();
  if (MannerOf(Service::Store) == Manner::Silent) co_return;
  const bool fine = MannerOf(Service::Store) == Manner::Works;
  if (didOpen) didOpen(fine);
  if (!fine) co_return;
  for (const Purchase& purchase : Pending()) {
    if (didBuy) didBuy(purchase);
  }
}

const Store::Product* Store::Find(std::string_view id) const {
  const auto found = std::ranges::find(products_, id, &Product::id);
  return found == products_.end() ? nullptr : &*found;
}

void Store::Buy(const std::string& product) {
  Start(Sell(product));
}

Routine Store::Sell(std::string product) {
  co_await NextFrame();
  if (MannerOf(Service::Store) == Manner::Silent) co_return;
  const auto fail = [&](Failure failure) {
    if (didFail) didFail(product, failure);
  };
  if (MannerOf(Service::Store) == Manner::Fails) co_return fail(Failure::Cancelled);
  if (!Find(product)) co_return fail(Failure::ProductUnavailable);
  std::random_device chance;
  std::vector<Purchase> pending = Pending();
  pending.push_back({product, fmt::format("{:08x}{:08x}", chance(), chance()), ""});
  if (!Keep(pending)) co_return fail(Failure::Unavailable);
  if (didBuy) didBuy(Pending().back());
}

void Store::Confirm(const std::string& transaction) {
  std::vector<Purchase> pending = Pending();
  std::erase_if(pending, [&](const Purchase& purchase) { return purchase.transaction == transaction; });
  Keep(pending);
}

}  // namespace engine
