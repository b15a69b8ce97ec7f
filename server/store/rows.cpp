/*
 * Holds a player's rows of one type between loading and saving. Rows are read on first use;
 * changes and additions mark a row, removals note its id, and Save passes both on to the store.
 * Records are found by their address, so callers must pass a record that came from the same object
 * and is still in it.
 */
#include "server/store/rows.h"

#include <algorithm>

namespace server {

AnyRows::AnyRows(const wire::Type& type, Shelf& shelf) : type_(type), id_(*type.Find("id")), shelf_(shelf) {
  shelf.kinds.push_back(this);
}

std::vector<AnyRows::Row>& AnyRows::Loaded() const {
  if (loaded_) return rows_;
  loaded_ = true;
  // When `rows_` grows, only the shared pointers move; the records keep their addresses.
  shelf_.store.Load(type_, shelf_.player, [this] {
    rows_.push_back({type_.Make()});
    return rows_.back().record.get();
  });
  return rows_;
}

void* AnyRows::ChangeRow(const void* record) {
  auto& row = *std::ranges::find(Loaded(), record, [](const Row& row) { return row.record.get(); });
  row.changed = true;
  return row.record.get();
}

void* AnyRows::AddRow(std::shared_ptr<void> record) {
  auto& id = id_.In<uint64_t>(record.get());
  if (id == 0) id = shelf_.store.NewId();
  Loaded().push_back({std::move(record), true});
  return rows_.back().record.get();
}

void AnyRows::RemoveRow(const void* record) {
  const auto row = std::ranges::find(Loaded(), record, [](const Row& row) { return row.record.get(); });
  removed_.push_back(id_.In<uint64_t>(record));
  rows_.erase(row);
}

bool AnyRows::HasChanges() const {
  return !removed_.empty() || std::ranges::any_of(rows_, &Row::changed);
}

void AnyRows::ChangeTimes(const ChangeTime& change) {
  for (const wire::Field& field : type_.Fields()) {
    if (field.kind != wire::Kind::Date) continue;
    for (Row& row : Loaded()) {
      auto& time = field.In<base::DateTime>(row.record.get());
      const base::DateTime changed = change(field.key, time);
      row.changed |= changed != time;
      time = changed;
    }
  }
}

void AnyRows::Save() {
  // Removals go first, so that a row added again under a removed id isn't deleted.
  for (uint64_t id : removed_) shelf_.store.Remove(type_, shelf_.player, id);
  for (Row& row : rows_) {
    if (row.changed) shelf_.store.Save(type_, shelf_.player, row.record.get());
  }
}

}  // namespace server
