#pragma once
// Rules for the tables that go beyond column types and references, so that the game can be played.

#include <fmt/format.h>

#include <cstdint>
#include <filesystem>
#include <map>
#include <string_view>
#include <vector>

#include "tools/build/assets.h"
#include "tools/build/mistakes.h"
#include "tools/build/tables.h"

namespace tools {

// The input of all rules, and the list of mistakes.
struct Checked {
  const Tables& tables;
  const std::vector<Asset>& assets;
  const std::filesystem::path& content;
  Mistakes& mistakes;

  template <typename Record>
  const std::vector<Row<Record>>& All() const {
    return tables.All<Record>();
  }
  template <typename Record, typename... Args>
  void Wrong(const Row<Record>& row, fmt::format_string<Args...> text, Args&&... args) const {
    Add(wire::TypeOf<Record>(), row.line, text, fmt::make_format_args(args...));
  }
  // Reports something that is missing from a table.
  template <typename Record, typename... Args>
  void Lacks(fmt::format_string<Args...> text, Args&&... args) const {
    Add(wire::TypeOf<Record>(), 1, text, fmt::make_format_args(args...));
  }

 private:
  void Add(const wire::Type& table, int line, fmt::string_view text, fmt::format_args args) const;
};

// --- rules for each subject; references are valid when they are called ---
void CheckFood(const Checked& check);
void CheckStages(const Checked& check);
void CheckFurniture(const Checked& check);
void CheckLevels(const Checked& check);
void CheckStaff(const Checked& check);
void CheckSkills(const Checked& check);
void CheckGuests(const Checked& check);
void CheckWalks(const Checked& check);
void CheckCostumes(const Checked& check);
void CheckItems(const Checked& check);
void CheckMissions(const Checked& check);
void CheckRewards(const Checked& check);
void CheckLoginBonuses(const Checked& check);
void CheckFestivals(const Checked& check);
void CheckGachas(const Checked& check);
void CheckProducts(const Checked& check);
void CheckTexts(const Checked& check);
void CheckStoryRows(const Checked& check);
void CheckPeople(const Checked& check);
void CheckFirstFriends(const Checked& check);
void CheckPictures(const Checked& check);
void CheckServerRules(const Checked& check);
void CheckBonuses(const Checked& check);

// --- helpers for rules ---

// Groups rows by the value of a field; each group keeps the table's order.
template <typename Record, typename Field>
auto By(const std::vector<Row<Record>>& rows, Field Record::*field) {
  std::map<Field, std::vector<Row<Record>>> groups;
  for (const Row<Record>& row : rows) groups[row.record->*field].push_back(row);
  return groups;
}

// The first row with this value in the field, or null.
template <typename Record, typename Field, typename Value>
const Row<Record>* Find(const std::vector<Row<Record>>& rows, Field Record::*field, const Value& value) {
  for (const Row<Record>& row : rows) {
    if (row.record->*field == static_cast<Field>(value)) return &row;
  }
  return nullptr;
}
template <typename Record>
const Row<Record>* ById(const std::vector<Row<Record>>& rows, wire::AnyId id) {
  return Find(rows, &Record::_id, uint64_t{id});
}

// Checks that the field counts 1, 2, 3 … (or from `start`) through the rows.
template <typename Record, typename Field>
void CheckCounts(const Checked& check, const std::vector<Row<Record>>& rows, Field Record::*field, int start,
                 std::string_view why) {
  for (const Row<Record>& row : rows) {
    if (row.record->*field != static_cast<Field>(start++))
      return check.Wrong(row, "should be {}: {}", start - 1, why);
  }
}

// Checks that the field increases from row to row.
template <typename Record, typename Field>
void CheckRises(const Checked& check, const std::vector<Row<Record>>& rows, Field Record::*field,
                std::string_view name) {
  for (size_t i = 1; i < rows.size(); ++i) {
    if (!(rows[i - 1].record->*field < rows[i].record->*field))
      check.Wrong(rows[i], "{} must rise from row to row", name);
  }
}

// Checks that no two rows have the same value in the field.
template <typename Record, typename Field>
void CheckDiffers(const Checked& check, const std::vector<Row<Record>>& rows, Field Record::*field,
                  std::string_view name) {
  std::map<Field, int> lines;
  for (const Row<Record>& row : rows) {
    const auto [first, is_new] = lines.emplace(row.record->*field, row.line);
    if (!is_new) check.Wrong(row, "the {} of line {} again", name, first->second);
  }
}

}  // namespace tools
