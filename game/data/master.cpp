/*
 * Keeps one table for each row type, keyed by the address of its type description. Fill replaces a
 * table whole, and the lookups answer from what the last Fill left.
 */
#include "game/data/master.h"

#include <set>
#include <utility>

#include "base/log.h"

namespace game::master {
namespace {

std::unordered_map<const wire::Type*, AnyTable>& Tables() {
  static std::unordered_map<const wire::Type*, AnyTable> tables;
  return tables;
}

}  // namespace

void Fill(const wire::Type& type, std::vector<std::shared_ptr<const void>> rows) {
  AnyTable table;
  const wire::Field* id = type.Find("id");
  if (id && id->kind == wire::Kind::U64) {
    // emplace keeps the first row when an id comes twice. The raw pointers stay good after the
    // move below, which moves the shared pointers and not the rows.
    for (const auto& row : rows) table.by_id.emplace(id->In<uint64_t>(row.get()), row.get());
  }
  table.rows = std::move(rows);
  Tables()[&type] = std::move(table);
}

const AnyTable& Find(const wire::Type& type) {
  static const AnyTable none;
  const auto found = Tables().find(&type);
  return found == Tables().end() ? none : found->second;
}

const void* GetById(const wire::Type& type, uint64_t id) {
  const AnyTable& table = Find(type);
  const auto found = table.by_id.find(id);
  if (found != table.by_id.end()) return found->second;
  // Remembers each pair of type and id already reported, so a lookup repeated every frame warns
  // once.
  static std::set<std::pair<const wire::Type*, uint64_t>> missing;
  if (missing.insert({&type, id}).second) base::LogWarning("Master data: no {} {}", type.Name(), id);
  return nullptr;
}

}  // namespace game::master
