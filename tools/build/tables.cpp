/*
 * Loads the master tables into records and packs them again in the format of the game. The
 * constructor reads the tables first and then fills each story with the text of its script, so
 * that later readers find both in one record. MasterFiles turns these records into products and
 * adds plain copies of the tables and pages.
 */
#include "tools/build/tables.h"

#include "base/content.h"
#include "base/files.h"
#include "tools/build/products.h"
#include "wire/csv.h"
#include "wire/master_file.h"
#include "wire/structures/master_stories.h"

namespace tools {
namespace fs = std::filesystem;

Tables::Tables(const fs::path& content, Mistakes& mistakes) {
  for (const wire::Type& type : wire::AllTypes()) {
    if (type.Role() != wire::Role::Table) continue;
    const std::string name(type.Name()), file = "tables/" + name + ".csv";
    // Creates the entry before the file is read, so a missing table is empty and All, which uses
    // at(), still finds it.
    std::vector<AnyRow>& rows = rows_[name];
    const auto text = base::ReadFile(content / file);
    if (!text) {
      mistakes.Add(file, 1, "the table is missing");
      continue;
    }
    std::vector<int> lines;
    const auto records = wire::ReadCsv(
        type, *text, [&](int line, std::string mistake) { mistakes.Add(file, line, std::move(mistake)); },
        &lines);
    // The vector of lines runs parallel to the records.
    for (size_t i = 0; i < records.size(); ++i) rows.push_back({{type, records[i]}, lines[i]});
  }
  for (const auto& [row, line] : rows_["AdventureScript"]) {
    const auto story = row.As<wire::AdventureScript>();
    const std::string file = "scripts/" + story->_script_name + ".txt";
    if (auto text = base::ReadFile(content / file)) {
      story->_script = std::move(*text);
    } else {
      mistakes.Add("tables/AdventureScript.csv", line, "there is no " + file);
    }
  }
}

std::vector<Product> MasterFiles(const Sources& sources) {
  std::vector<Product> products;
  for (const auto& [name, rows] : sources.tables.all()) {
    // With the key in the recipe, a new key remakes all of these files.
    Product product{"served/masterdata/" + name + ".dat",
                    {"tables/" + name + ".csv"},
                    "master file 1 " + base::MasterDataKey(),
                    {}};
    if (name == "AdventureScript") {
      // The scripts end up in this file too; if they weren't sources, an edited story wouldn't
      // remake it.
      for (const auto& [row, line] : rows) {
        product.sources.push_back("scripts/" + row.As<wire::AdventureScript>()->_script_name + ".txt");
      }
    }
    // This refers to the map inside sources, not to the loop, so it stays valid as long as sources
    // does.
    product.make = [&rows] {
      std::vector<wire::AnyRecord> records;
      for (const auto& [record, line] : rows) records.push_back(record);
      return wire::WriteMasterFile(records);
    };
    products.push_back(std::move(product));
  }
  // The server reads the original tables and page templates.
  for (const char* folder : {"tables", "pages"}) {
    for (const auto& entry : fs::recursive_directory_iterator(sources.content / folder)) {
      const std::string file = entry.path().lexically_relative(sources.content);
      const fs::path kind = entry.path().extension();
      if (kind == ".csv" || kind == ".html") products.push_back(Copy(sources.content, file, file));
    }
  }
  return products;
}

}  // namespace tools
