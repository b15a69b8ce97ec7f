#pragma once
// The master data: tables that say what there is in the game.

#include <iterator>
#include <memory>
#include <unordered_map>
#include <vector>

#include "wire/type.h"

// Everybody reads the tables, nobody changes a row. Rows live until their table is filled again, which
// happens only before the player comes into the game: take them when you need them, keep none. Main thread
// only.
namespace game::master {

template <typename Row>
class Rows;

// One table in its order; empty while it isn't loaded:
//   for (const wire::Event& event : master::Table<wire::Event>())
template <typename Row>
Rows<Row> Table();

// The row with this id. Null if there is none, which is a mistake in the data and said in the log once.
template <typename Row>
const Row* Get(uint64_t id);

// The first row with these values, or null; all of them, in the table's order:
//   First(&wire::Grade::_dish_id, dish, &wire::Grade::_grade_type, 1)
template <typename Row, typename Key, typename... More>
const Row* First(Key Row::*field, const std::type_identity_t<Key>& value, More... more);
template <typename Row, typename Key, typename... More>
std::vector<const Row*> All(Key Row::*field, const std::type_identity_t<Key>& value, More... more);

// Fills a table; the rows are of that type.
void Fill(const wire::Type& type, std::vector<std::shared_ptr<const void>> rows);
// The same by hand, for tests.
template <typename Row>
void Set(std::vector<Row> rows);

// --- details ---

struct AnyTable {
  std::vector<std::shared_ptr<const void>> rows;
  std::unordered_map<uint64_t, const void*> by_id;
};
const AnyTable& Find(const wire::Type& type);
const void* GetById(const wire::Type& type, uint64_t id);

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

  explicit Rows(const AnyTable& table) : table_(&table) {}
  Iterator begin() const { return Iterator(table_->rows.data()); }
  Iterator end() const { return begin() + size(); }
  size_t size() const { return table_->rows.size(); }
  bool empty() const { return table_->rows.empty(); }
  const Row& operator[](size_t i) const { return *(begin() + i); }

 private:
  const AnyTable* table_;
};

template <typename Row>
Rows<Row> Table() {
  return Rows<Row>(Find(wire::TypeOf<Row>()));
}

template <typename Row>
const Row* Get(uint64_t id) {
  return static_cast<const Row*>(GetById(wire::TypeOf<Row>(), id));
}

template <typename Row>
bool Matches(const Row&) {
  return true;
}
template <typename Row, typename Key, typename... More>
bool Matches(const Row& row, Key Row::*field, const std::type_identity_t<Key>& value, const More&... more) {
  return row.*field == value && Matches(row, more...);
}

template <typename Row, typename Key, typename... More>
const Row* First(Key Row::*field, const std::type_identity_t<Key>& value, More... more) {
  for (const Row& row : Table<Row>()) {
    if (Matches(row, field, value, more...)) return &row;
  }
  return nullptr;
}

template <typename Row, typename Key, typename... More>
std::vector<const Row*> All(Key Row::*field, const std::type_identity_t<Key>& value, More... more) {
  std::vector<const Row*> found;
  for (const Row& row : Table<Row>()) {
    if (Matches(row, field, value, more...)) found.push_back(&row);
  }
  return found;
}

template <typename Row>
void Set(std::vector<Row> rows) {
  std::vector<std::shared_ptr<const void>> shared;
  for (Row& row : rows) shared.push_back(std::make_shared<const Row>(std::move(row)));
  Fill(wire::TypeOf<Row>(), std::move(shared));
}

}  // namespace game::master
