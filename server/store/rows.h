#pragma once
// A player's rows of one type during a request.

#include <cstdint>
#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "server/store/refusal.h"
#include "server/store/store.h"

namespace server {

// A record with all its lists present and empty.
template <typename Reply>
Reply EmptyReply() {
  Reply reply;
  for (const wire::Field& field : wire::TypeOf<Reply>().Fields()) {
    if (field.kind == wire::Kind::Records) field.nested->clear(&field.In<char>(&reply));
    if (field.kind == wire::Kind::Numbers) field.In<wire::List<uint64_t>>(&reply).clear();
  }
  return reply;
}

// A list for a reply that is present and empty.
template <typename Record>
wire::List<Record> EmptyList() {
  return std::vector<std::shared_ptr<Record>>();
}

class AnyRows;

// A player's place in the store, and the types of rows available to a request.
struct Shelf {
  Store& store;
  uint64_t player;
  std::vector<AnyRows*> kinds = {};
};

// The part that rows of all types share.
class AnyRows {
 public:
  AnyRows(const wire::Type& type, Shelf& shelf);
  AnyRows(const AnyRows&) = delete;
  AnyRows& operator=(const AnyRows&) = delete;

  bool HasChanges() const;
  // Calls `change` with each date and time in the rows and its field's key, and stores the result.
  using ChangeTime = std::function<base::DateTime(std::string_view field, base::DateTime time)>;
  void ChangeTimes(const ChangeTime& change);
  // Writes all added, changed and removed rows.
  void Save();

 protected:
  struct Row {
    std::shared_ptr<void> record;
    bool changed = false;
  };
  // Loads the rows from the store on first use.
  std::vector<Row>& Loaded() const;
  // The rows loaded so far.
  const std::vector<Row>& InHand() const { return rows_; }
  void* ChangeRow(const void* record);
  void* AddRow(std::shared_ptr<void> record);
  void RemoveRow(const void* record);

 private:
  const wire::Type& type_;
  const wire::Field& id_;
  Shelf& shelf_;
  mutable bool loaded_ = false;
  mutable std::vector<Row> rows_;
  std::vector<uint64_t> removed_;
};

// Rows may be read freely. Changes must use Change, Add and Remove; they are written if the request succeeds.
template <typename Record>
class Rows : public AnyRows {
 public:
  explicit Rows(Shelf& shelf) : AnyRows(wire::TypeOf<Record>(), shelf) {}

  // The first row with this value in the field, or null.
  template <typename Value>
  const Record* Find(Value Record::*field, const std::type_identity_t<Value>& value) const {
    for (const Row& row : Loaded()) {
      if (At(row).*field == value) return &At(row);
    }
    return nullptr;
  }
  const Record* Find(wire::Id<Record> id) const { return Find(&Record::_id, id); }
  // The row with an id sent by the game. Refuses the request if the player has no such row.
  const Record& Get(wire::Id<Record> id) const {
    const Record* record = Find(id);
    RefuseIf(!record, ResponseCode::BaseInvalidRequestParam);
    return *record;
  }

  // All rows for which `wanted` returns true, ordered by id.
  template <typename Predicate>
  std::vector<const Record*> Where(Predicate wanted) const {
    std::vector<const Record*> found;
    for (const Row& row : Loaded()) {
      if (wanted(At(row))) found.push_back(&At(row));
    }
    return found;
  }
  std::vector<const Record*> Everything() const {
    return Where([](const Record&) { return true; });
  }
  template <typename Value>
  std::vector<const Record*> Where(Value Record::*field, const std::type_identity_t<Value>& value) const {
    return Where([&](const Record& record) { return record.*field == value; });
  }

  // The same row, for writing.
  Record& Change(const Record& record) { return *static_cast<Record*>(ChangeRow(&record)); }
  // The row with this value in the field, for writing. Adds one if there is none.
  template <typename Value>
  Record& GetOrAdd(Value Record::*field, const std::type_identity_t<Value>& value) {
    if (const Record* row = Find(field, value)) return Change(*row);
    Record& fresh = Add({});
    fresh.*field = value;
    return fresh;
  }
  // Assigns an id unless the record has one.
  Record& Add(Record record) {
    return *static_cast<Record*>(AddRow(std::make_shared<Record>(std::move(record))));
  }
  void Remove(const Record& record) { RemoveRow(&record); }

  // For replies: all rows, or those that this request has changed or added.
  wire::List<Record> All() const {
    return List(Loaded(), [](const Row&) { return true; });
  }
  wire::List<Record> Changed() const {
    return List(InHand(), [](const Row& row) { return row.changed; });
  }
  // A single row for a reply.
  std::shared_ptr<Record> Share(const Record& record) const {
    for (const Row& row : Loaded()) {
      if (row.record.get() == &record) return std::static_pointer_cast<Record>(row.record);
    }
    return nullptr;
  }

 private:
  static const Record& At(const Row& row) { return *static_cast<const Record*>(row.record.get()); }

  template <typename Predicate>
  static wire::List<Record> List(const std::vector<Row>& rows, Predicate wanted) {
    wire::List<Record> list;
    list.clear();
    for (const Row& row : rows) {
      if (wanted(row)) list.push_back(std::static_pointer_cast<Record>(row.record));
    }
    return list;
  }
};

// The same for types of which every player has exactly one row.
template <typename Record>
class OnlyRow {
 public:
  explicit OnlyRow(Shelf& shelf) : rows_(shelf) {}

  const Record& operator*() const {
    const auto rows = rows_.Everything();
    return rows.empty() ? rows_.Add({}) : *rows.front();
  }
  const Record* operator->() const { return &**this; }
  // True if the player already had this row.
  bool Exists() const { return !rows_.Everything().empty(); }
  Record& Change() { return rows_.Change(**this); }
  std::shared_ptr<Record> Share() const { return rows_.Share(**this); }

 private:
  mutable Rows<Record> rows_;  // the row is made when it is first asked for
};

}  // namespace server
