#pragma once
// The master data: tables that say what there is in the game.

#include <cstdint>
#include <iterator>
#include <map>
#include <memory>
#include <span>
#include <type_traits>
#include <utility>
#include <vector>

#include "wire/type.h"

// The tables are read-only. A row lives until its table is filled again, which happens only before the player
// enters the game: look rows up when you need them, and don't store pointers to them. Main thread only.
namespace state::master {

template <typename Row>
class Rows;

// All rows of a table, in its order; none if it isn't loaded:
//   for (const wire::Event& event : master::Table<wire::Event>())
template <typename Row>
Rows<Row> Table();

// The row with this id, or null. A missing row is a mistake in the data and is logged once. Id 0 means "none"
// and isn't logged.
template <typename Row>
const Row* Find(wire::Id<Row> id);

// Find gives the first row with these values, or null. Where gives every such row, in the table's order:
//   Find(&wire::Grade::_dish_id, dish, &wire::Grade::_grade_type, 1)
// Put the most selective field first: rows are looked up by it.
template <typename Row, typename Key, typename... More>
const Row* Find(Key Row::*field, const std::type_identity_t<Key>& value, More... more);
template <typename Row, typename Key, typename... More>
std::vector<const Row*> Where(Key Row::*field, const std::type_identity_t<Key>& value, More... more);

// Fills a table by hand, for tests.
template <typename Row>
void Set(std::vector<Row> rows);

// --- details ---

// The rows of one table, with an index for each field by which they have been looked up.
class AnyTable {
 public:
  using Hash = size_t (*)(const void* field);

  AnyTable() = default;
  // May be called on any thread. Every row must be of this type.
  AnyTable(const wire::Type& type, const std::vector<wire::AnyRecord>& rows);

  const std::vector<std::shared_ptr<const void>>& rows() const { return rows_; }
  // The rows whose field at `offset` has this hash, in the table's order. Different values may share a hash.
  using Found = std::pair<size_t, const void*>;
  std::span<const Found> With(size_t offset, Hash hash, size_t value) const;

 private:
  std::vector<std::shared_ptr<const void>> rows_;
  mutable std::map<size_t, std::vector<Found>> indexes_;  // by offset; sorted by hash
};

void Fill(const wire::Type& type, AnyTable table);
const AnyTable& TableOf(const wire::Type& type);
void ReportMissing(const wire::Type& type, uint64_t id);

template <typename Row>
class Rows {
 public:
  class Iterator {
   public:
    using iterator_category = std::random_access_iterator_tag;
    using value_type = Row;
    using difference_type = ptrdiff_t;
    using pointer = const Row*;
    using reference = const Row&;

    explicit Iterator(const std::shared_ptr<const void>* at = nullptr) : at_(at) {}
    const Row& operator*() const { return *static_cast<const Row*>(at_->get()); }
    const Row* operator->() const { return &**this; }
    Iterator& operator++() { return ++at_, *this; }
    Iterator operator+(ptrdiff_t steps) const { return Iterator(at_ + steps); }
    ptrdiff_t operator-(Iterator other) const { return at_ - other.at_; }
    bool operator==(const Iterator&) const = default;

   private:
    const std::shared_ptr<const void>* at_;
  };

  explicit Rows(const AnyTable& table) : rows_(table.rows()) {}
  Iterator begin() const { return Iterator(rows_.data()); }
  Iterator end() const { return begin() + static_cast<ptrdiff_t>(size()); }
  size_t size() const { return rows_.size(); }
  bool empty() const { return rows_.empty(); }
  const Row& operator[](size_t i) const { return *(begin() + static_cast<ptrdiff_t>(i)); }

 private:
  std::span<const std::shared_ptr<const void>> rows_;
};

template <typename Row>
Rows<Row> Table() {
  return Rows<Row>(TableOf(wire::TypeOf<Row>()));
}

template <typename Row>
bool Matches(const Row&) {
  return true;
}
template <typename Row, typename Key, typename... More>
bool Matches(const Row& row, Key Row::*field, const std::type_identity_t<Key>& value, const More&... more) {
  return row.*field == value && Matches(row, more...);
}

// Calls `what` with each row that has these values, until it returns false.
template <typename What, typename Row, typename Key, typename... More>
void Search(What what, Key Row::*field, const Key& value, const More&... more) {
  const AnyTable& table = TableOf(wire::TypeOf<Row>());
  if (table.rows().empty()) return;
  const auto* any = static_cast<const Row*>(table.rows().front().get());
  const size_t offset = reinterpret_cast<const char*>(&(any->*field)) - reinterpret_cast<const char*>(any);
  const AnyTable::Hash hash = [](const void* at) { return std::hash<Key>()(*static_cast<const Key*>(at)); };
  for (const auto& [same, found] : table.With(offset, hash, hash(&value))) {
    const auto* row = static_cast<const Row*>(found);
    if (Matches(*row, field, value, more...) && !what(row)) return;
  }
}

template <typename Row, typename Key, typename... More>
const Row* Find(Key Row::*field, const std::type_identity_t<Key>& value, More... more) {
  const Row* first = nullptr;
  Search([&](const Row* row) { return first = row, false; }, field, value, more...);
  return first;
}

template <typename Row, typename Key, typename... More>
std::vector<const Row*> Where(Key Row::*field, const std::type_identity_t<Key>& value, More... more) {
  std::vector<const Row*> found;
  Search([&](const Row* row) { return found.push_back(row), true; }, field, value, more...);
  return found;
}

template <typename Row>
const Row* Find(wire::Id<Row> id) {
  if (id == 0) return nullptr;
  const Row* row = Find(&Row::_id, id);
  if (!row) ReportMissing(wire::TypeOf<Row>(), uint64_t{id});
  return row;
}

template <typename Row>
void Set(std::vector<Row> rows) {
  std::vector<wire::AnyRecord> shared;
  for (Row& row : rows) shared.push_back(std::make_shared<Row>(std::move(row)));
  Fill(wire::TypeOf<Row>(), AnyTable(wire::TypeOf<Row>(), shared));
}

}  // namespace state::master
