/*
 * Keeps the play money and the unconfirmed purchases in a small text file, which is read afresh
 * for each use, so that the file and not the object holds the lasting state. Open starts HandOver,
 * which delivers what is still pending. Buy starts Sell, which saves a purchase before delivering
 * it, and Confirm later removes it from the file.
 */
#include "engine/phone/store.h"

#include <fmt/format.h>

#include <algorithm>
#include <random>
#include <utility>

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

// Numbers the months without a gap at the turn of the year, so that they can be subtracted:
// December of year 1 gives 24, January of year 2 gives 25.
int Month() {
  const base::Calendar today = TheClock().WallClock().Fields();
  return today.year * 12 + today.month;
}

// A purchase that isn't confirmed yet.
struct Pending {
  std::string transaction, product, server;
};

// The store's file: "money", the month of the first visit and the yen spent so far; then one line for each
// pending purchase.
struct Book {
  int first_month = Month();
  int spent = 0;
  std::vector<Pending> pending;
  std::filesystem::path damaged;  // where the file is now if not all of it could be read

  // The first month counts in full: in the third month, with 2,300 yen spent, 3,000 - 2,300 = 700
  // are left.
  int Money() const { return std::max(kMonthlyMoney * (Month() - first_month + 1) - spent, 0); }
};

std::filesystem::path BookFile() {
  return DataFolder() / "purchases";
}

// Returns false if the line is damaged.
bool ReadLine(std::string_view line, Book& book) {
  const auto words = base::Split(line, ' ');
  if (words[0] == "money") {
    const auto month = base::ReadNumber<int>(words.size() == 3 ? words[1] : "");
    const auto spent = base::ReadNumber<int>(words.size() == 3 ? words[2] : "");
    if (!month || !spent) return false;
    book.first_month = std::min(*month, Month());  // it is later if the clock was wrong then
    book.spent = *spent;
    return true;
  }
  if (words.size() != 2 && words.size() != 3) return false;
  const std::string_view server = words.size() == 3 ? words[2] : "";  // older versions didn't save it
  book.pending.push_back({std::string(words[0]), std::string(words[1]), std::string(server)});
  return true;
}

// Without a file, the book begins this month with nothing spent. A damaged line is skipped while
// the others still count; the file is then put aside, so that the next Keep doesn't write over it.
Book ReadBook() {
  Book book;
  if (!base::Exists(BookFile())) return book;
  const auto file = base::ReadFile(BookFile());
  const std::string text = file.value_or("");
  bool is_whole = file.has_value();
  for (const std::string_view line : base::Split(text, '\n')) {
    if (!line.empty() && !ReadLine(line, book)) is_whole = false;
  }
  if (!is_whole) book.damaged = base::PutAside(BookFile());
  return book;
}

bool Keep(const Book& book) {
  std::string text = fmt::format("money {} {}\n", book.first_month, book.spent);
  for (const Pending& purchase : book.pending)
    text += fmt::format("{} {} {}\n", purchase.transaction, purchase.product, purchase.server);
  return base::WriteFile(BookFile(), text, base::Readers::OwnerOnly);
}

Store::Purchase WithReceipt(const Pending& purchase) {
  return {purchase.product, purchase.transaction,
          base::WriteReceipt({purchase.product, purchase.transaction})};
}

}  // namespace

std::string Store::Product::PriceText() const {
  return "￥" + base::WithCommas(yen);
}

void Store::Open(std::string server, std::vector<Product> products) {
  server_ = std::move(server);
  products_ = std::move(products);
  Start(HandOver());
}

Routine Store::HandOver() {
  co_await NextFrame();
  if (MannerOf(Service::Store) == Manner::Silent) co_return;
  const bool fine = MannerOf(Service::Store) == Manner::Works;
  Book book;
  if (fine) {
    book = ReadBook();
    damaged_ = book.damaged;
    for (Pending& purchase : book.pending) {
      // The purchase now belongs to the server being opened, and Keep makes that permanent.
      if (purchase.server.empty()) purchase.server = server_;
    }
    Keep(book);  // also saves the month of the first visit
  }
  // After a failure the book is still empty, so no purchase follows did_open(false).
  if (did_open) did_open(fine);
  for (const Pending& purchase : book.pending) {
    if (did_buy && purchase.server == server_) did_buy(WithReceipt(purchase));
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
  // A copy, because Open can replace products_ while the routine waits for the player's answer.
  const Product product = *Find(id);
  if (ask) {
    const int money = ReadBook().Money();
    const bool yes = co_await Called<bool>([&](auto answer) { ask(product, money, answer); });
    if (!yes) co_return fail(Failure::Cancelled);
  }
  // Read it again after the wait: a Confirm or another sale may have changed the file meanwhile,
  // and writing back an older book would undo that.
  Book book = ReadBook();
  if (book.Money() < product.yen) co_return fail(Failure::Declined);
  std::random_device chance;
  book.spent += product.yen;
  book.pending.push_back({fmt::format("{:08x}{:08x}", chance(), chance()), id, server_});
  // Save before did_buy, which may call Confirm at once: Confirm looks for the purchase in the
  // file.
  if (!Keep(book)) co_return fail(Failure::Unavailable);
  if (did_buy) did_buy(WithReceipt(book.pending.back()));
}

void Store::Confirm(const std::string& transaction) {
  Book book = ReadBook();
  std::erase_if(book.pending, [&](const Pending& purchase) { return purchase.transaction == transaction; });
  Keep(book);
}

}  // namespace engine
