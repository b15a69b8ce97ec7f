/*
 * Checks each table by itself and collects the values of its key column, then tests the columns
 * named in a text file of reference rules against those values. All keys are collected before the
 * first rule is read, because a rule may point to a table in any position. Mistakes go to the
 * shared list and the run continues.
 */
#include "tools/check/references.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/build/words.h"
#include "tools/sound/effects.h"
#include "wire/text.h"

namespace tools {
namespace {

const char* const kReferences = "tables/references.txt";

std::string FileOf(const std::string& table) {
  return "tables/" + table + ".csv";
}

// The column by which other tables refer to this one.
std::string_view KeyOf(const std::string& table) {
  // A table without this column gets no known keys, so references to it are reported unless the
  // rule allows 0.
  return table == "CardRarity" ? "rarity" : table == "Step" ? "step" : "id";
}

bool MayBeEmpty(std::string_view field) {
  return field.ends_with("sound_name") || field.starts_with("friend_") || field == "suggestion_message" ||
         field == "credit_category_value";
}

// Tables that aren't sorted by id.
const std::set<std::string_view> kUnsorted{"Furniture", "Dish",           "AvatarCostume", "AdventureScript",
                                           "Adventure", "CharacterAsset", "Event"};

void CheckRows(const std::string& table, const std::vector<Tables::AnyRow>& rows, Mistakes& mistakes) {
  // "Event" starts with its own name, so it is excluded by hand and must have rows, while
  // "EventMission" may be empty.
  const bool may_be_empty = table != "Event" && table.starts_with("Event");  // festivals may lack these
  if (rows.empty() && !may_be_empty) mistakes.Add(FileOf(table), 1, "the table has no rows");
  std::set<std::string> ids;
  // Starting from 0 means that a sorted table can't use id 0.
  uint64_t last = 0;
  for (const auto& [record, line] : rows) {
    for (const wire::Field& field : record.type().Fields()) {
      const std::string text = wire::TextOf(field, record.get());
      if (field.kind == wire::Kind::Text && text.empty() && !MayBeEmpty(field.key)) {
        mistakes.Add(FileOf(table), line, fmt::format("{} is empty", field.key));
      }
      if (field.key != "id") continue;
      // In a sorted table a repeated id also fails the rising test below, so it is reported twice.
      if (!ids.insert(text).second)
        mistakes.Add(FileOf(table), line, fmt::format("id {} stands here twice", text));
      const uint64_t id = std::strtoull(text.c_str(), nullptr, 10);
      if (id <= last && !kUnsorted.contains(table)) {
        mistakes.Add(FileOf(table), line, fmt::format("id {} after {}: ids must rise", id, last));
      }
      // Kept even after a mistake: for 1, 9, 3, 4 only the 3 is reported, since 4 is compared with
      // 3.
      last = id;
    }
  }
}

}  // namespace

void CheckReferences(const std::filesystem::path& content, const Tables& tables, Mistakes& mistakes) {
  std::map<std::string, std::set<std::string>> known;  // the keys of each table's rows
  for (const auto& [table, rows] : tables.all()) {
    CheckRows(table, rows, mistakes);
    for (const auto& [record, line] : rows) {
      const wire::Field* key = record.type().Find(KeyOf(table));
      if (key) known[table].insert(wire::TextOf(*key, record.get()));
    }
  }

  for (const auto& [line, words] : ReadWords(content / kReferences)) {
    const auto to = std::ranges::find(words, "to");
    const auto from = tables.all().find(words[0]);
    // The end of the line is tested first, because to[1] may only be read if a word follows "to".
    if (to == words.end() || to + 1 == words.end() || from == tables.all().end() ||
        !tables.all().contains(to[1])) {
      mistakes.Add(kReferences, line, "a table, its columns, \"to\" and another table");
      continue;
    }
    // With a final "0" in the rule, the value 0 means no reference; otherwise 0 must be a key like
    // any other value.
    const bool may_be_none = words.back() == "0";
    for (auto column = words.begin() + 1; column != to; ++column) {
      for (const auto& [record, row_line] : from->second) {
        const wire::Field* field = record.type().Find(*column);
        if (!field) {
          mistakes.Add(kReferences, line, fmt::format("{} has no {}", words[0], *column));
          // The other rows would repeat the same mistake, so this goes on to the rule's next
          // column.
          break;
        }
        const std::string id = wire::TextOf(*field, record.get());
        // Both sides are texts made by wire::TextOf, so ids are compared as they are written out,
        // not as numbers.
        if (!known[to[1]].contains(id) && !(may_be_none && id == "0")) {
          mistakes.Add(FileOf(words[0]), row_line, fmt::format("{} {}: no such {}", *column, id, to[1]));
        }
      }
    }
  }
}

}  // namespace tools
