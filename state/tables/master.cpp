/*
 * Keeps the loaded tables in one map, keyed by the address of their wire type, and finds rows
 * through indexes sorted by hash. Fill stores or replaces a table and TableOf hands it out. With
 * builds the index of a field at its first look-up, then finds the rows by binary search; callers
 * must compare the values themselves, since it goes by hashes alone.
 */
#include "state/tables/master.h"

#include <algorithm>
#include <set>
#include <unordered_map>

#include "base/log.h"

namespace state::master {
namespace {

std::unordered_map<const wire::Type*, AnyTable>& Tables() {
  static std::unordered_map<const wire::Type*, AnyTable> tables;
  return tables;
}

// Must agree with the std::hash that Search uses for an id field: both share the index at that
// offset.
size_t HashId(const void* id) {
  return std::hash<uint64_t>()(*static_cast<const uint64_t*>(id));
}

}  // namespace

AnyTable::AnyTable(const wire::Type& type, const std::vector<wire::AnyRecord>& rows) {
  rows_.reserve(rows.size());
  for (const wire::AnyRecord& row : rows) rows_.push_back(row.Share());
  // Index the ids here, on the worker that reads the table: they are always needed.
  if (const wire::Field* id = type.Find("id"); id && id->kind == wire::Kind::U64) With(id->offset, HashId, 0);
}

std::span<const AnyTable::Found> AnyTable::With(size_t offset, Hash hash, size_t value) const {
  const auto [index, is_new] = indexes_.try_emplace(offset);
  std::vector<Found>& found = index->second;
  if (is_new) {
    found.reserve(rows_.size());
    for (const auto& row : rows_) {
      found.emplace_back(hash(static_cast<const char*>(row.get()) + offset), row.get());
    }
    // Stable, so that rows with one hash keep the table's order, which Find and Where promise.
    if (!std::ranges::is_sorted(found, {}, &Found::first)) std::ranges::stable_sort(found, {}, &Found::first);
  }
  const auto range = std::ranges::equal_range(found, value, {}, &Found::first);
  return {range.begin(), range.end()};
}

void Fill(const wire::Type& type, AnyTable table) {
  Tables()[&type] = std::move(table);
}

const AnyTable& TableOf(const wire::Type& type) {
  static const AnyTable none;
  const auto found = Tables().find(&type);
  return found == Tables().end() ? none : found->second;
}

void ReportMissing(const wire::Type& type, uint64_t id) {
  static std::set<std::pair<const wire::Type*, uint64_t>> reported;
  if (reported.insert({&type, id}).second) base::LogWarning("Master data: no {} {}", type.Name(), id);
}

}  // namespace state::master
