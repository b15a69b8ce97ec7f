// Texts that the game needs, and texts that must not be repeated.

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "base/text.h"
#include "tools/check/rules.h"
#include "wire/structures/master_help.h"
#include "wire/structures/master_texts.h"

namespace tools {

void CheckTexts(const Checked& check) {
  const auto& pages = check.All<wire::Help>();
  // Keeps the order of the table, so the comparison below refuses a swapped, repeated or missing
  // category alike. Pages of category 0 are left out and may stand anywhere.
  std::vector<int> categories;
  for (const auto& page : pages) {
    if (page->_help_category_type) categories.push_back(page->_help_category_type);
  }
  if (categories != std::vector{1, 2, 3, 4, 5, 6, 7, 8} || !ById(pages, 14)) {
    check.Lacks<wire::Help>("one page for each category 1 to 8, and the page 14 about levels");
  }
  for (const auto& word : check.All<wire::NgWord>()) {
    if (base::Letters(word->_ng_word).size() < 2) check.Wrong(word, "so short a word hides in harmless ones");
  }
  CheckDiffers(check, check.All<wire::LocalizeDialogSystemMessage>(),
               &wire::LocalizeDialogSystemMessage::_localize_key, "localize_key");
  CheckDiffers(check, check.All<wire::LocalizeDialogResponseMessage>(),
               &wire::LocalizeDialogResponseMessage::_response_code_fullname, "response_code_fullname");
  const auto& backgrounds = check.All<wire::TipBackgroudAsset>();
  // Both backgrounds are needed, and each missing one is reported by itself.
  for (const uint64_t id : {1001, 1002}) {
    if (!Find(backgrounds, &wire::TipBackgroudAsset::_backgroud_asset_id, id))
      check.Lacks<wire::TipBackgroudAsset>("{} is missing", id);
  }
  // The size and the count from 1 below work together: seven rows without a gap are the kinds 1 to
  // 7. Either test alone would let a wrong table pass.
  if (check.All<wire::AssetBundleVersion>().size() != 7 ||
      check.All<wire::AssetBundleTutorialVersion>().size() != 7) {
    check.Lacks<wire::AssetBundleVersion>("seven rows, here and in AssetBundleTutorialVersion");
  }
  CheckCounts(check, check.All<wire::AssetBundleVersion>(),
              &wire::AssetBundleVersion::_asset_bundle_category_type, 1, "kinds 1 to 7");
  CheckCounts(check, check.All<wire::AssetBundleTutorialVersion>(),
              &wire::AssetBundleTutorialVersion::_asset_bundle_category_type, 1, "kinds 1 to 7");

  // One map for all the tables, so a dish with the name of a food is reported as well. The first
  // place of a text stays, and each later one is reported with it.
  std::map<std::string, std::string> seen;  // position by text
  for (const std::string table : {"Food", "Dish", "Furniture", "Card", "CardWord", "Stage", "Tip",
                                  "MissionDetail", "FameMission", "PuzzleSkill", "ItemCafe", "ItemPuzzle"}) {
    for (const auto& [record, line] : check.tables.all().at(table)) {
      for (const wire::Field& field : record.type().Fields()) {
        // The prefix takes in all columns that begin with "detail", so a new one of that kind is
        // compared without a change here.
        if (field.key != "name" && field.key != "flavor_text" && field.key != "words" &&
            !field.key.starts_with("detail"))
          continue;
        const std::string here = fmt::format("tables/{}.csv", table);
        const auto& text = field.In<std::string>(record.get());
        const auto [first, is_new] = seen.emplace(text, fmt::format("{}:{}", here, line));
        if (!is_new && first->second != fmt::format("{}:{}", here, line))
          check.mistakes.Add(here, line, fmt::format("\"{}\" also stands in {}", text, first->second));
      }
    }
  }
}

}  // namespace tools
