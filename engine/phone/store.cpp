#include "engine/phone/store.h"

#include <fmt/format.h>

#include <algorithm>
#include <random>

#include "base/files.h"
#include "base/receipt.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/phone/manner.h"
#include "engine/routine/called.h"

namespace engine {
namespace {

constexpr int kMonthlyMoney = 1000;

int Month() {
  const base::Calendar today = TheClock().WallClock().Fields();
  return today.year * 12 + today.month;
}

// The store's file: "money", the month of the first visit and the yen spent so far; then one line for each
// purchase that isn't confirmed yet.
struct Book {
  int first_month = Month();
  int spent = 0;
  std::vector<Store::Purchase> pending;

  int Money() const { return kMonthlyMoney * std::max(Month() - first_month + 1, 1) - spent; }
};

std::filesystem::path BookFile() {
  return DataFolder() / "purchases";
}

Book ReadBook() {
  Book book;
  const std::string text = base::ReadFile(BookFile()).value_or("");
  for (const std::string_view line : base::Split(text, '\n')) {
    const auto words = base::Split(line, ' ');
    if (words.size() == 3 && words[0] == "money") {
      book.first_month = base::ReadNumber<int>(words[1]).value_or(book.first_month);
      book.spent = base::ReadNumber<int>(words[2]).value_or(0);
    } else if (words.size() == 2) {
      const base::Receipt receipt{std::string(words[1]), std::string(words[0])};
      book.pending.push_back({receipt.product, receipt.transaction, base::WriteReceipt(receipt)});
    }
  }
  return book;
}

bool Keep(const Book& book) {
  std::string text = fmt::format("money {} {}\n", book.first_month, book.spent);
  for (const Store::Purchase& purchase : book.pending)
    text += purchase.transaction + " " + purchase.product + "\n";
  return base::WriteFile(BookFile(), text, base::Readers::OwnerOnly);
}

}  // namespace

std::string Store::Product::PriceText() const {
  return "￥" + base::WithCommas(yen);
}

void Store::Open(std::vector<Product> products) {
  products_ = std::move(products);
  Start(HandOver());
}

Routine Store::HandOver() {
  co_await NextFrame();
  if (MannerOf(Service::Store) == Manner::Silent) co_return;
  const bool fine = MannerOf(Service::Store) == Manner::Works;
  if (did_open) did_open(fine);
  if (!fine) co_return;
  const Book book = ReadBook();
  Keep(book);  // saves the month of the first visit
  for (const Purchase& purchase : book.pending) {
    if (did_buy) did_buy(purchase);
  }
}

const Store::Product* Store::Find(std::string_view id) const {
  const auto found = std::ranges::find(products_, id, &Product::id);
  return found == products_.end() ? nullptr : &*found;
}

void Store::Buy(const std::string& product) {
  Start(Sell(product));
}

Routine Store::Sell(std::string id) {
  co_await NextFrame();
  if (MannerOf(Service::Store) == Manner::Silent) co_return;
  const auto fail = [&](Failure failure) {
    if (did_fail) did_fail(id, failure);
  };
  if (MannerOf(Service::Store) == Manner::Fails) co_return fail(Failure::Cancelled);
  if (!Find(id)) co_return fail(Failure::ProductUnavailable);
  const Product product = *Find(id);
  if (ask) {
    const int money = ReadBook().Money();
    const bool yes = co_await Called<bool>([&](auto answer) { ask(product, money, answer); });
    if (!yes) co_return fail(Failure::Cancelled);
  }
  Book book = ReadBook();
  if (book.Money() < product.yen) co_return fail(Failure::Declined);
  std::random_device chance;
  book.spent += product.yen;
  book.pending.push_back({id, fmt::format("{:08x}{:08x}", chance(), chance()), ""});
  if (!Keep(book)) co_return fail(Failure::Unavailable);
  if (did_buy) did_buy(ReadBook().pending.back());
}

void Store::Confirm(const std::string& transaction) {
  Book book = ReadBook();
  std::erase_if(book.pending, [&](const Purchase& purchase) { return purchase.transaction == transaction; });
  Keep(book);
}

}  // namespace engine
