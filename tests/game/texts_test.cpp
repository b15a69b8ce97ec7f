// The texts of the tables, in the labels that show them.

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <string_view>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "tests/game/kit_test.h"
#include "tests/state/tables.h"

namespace game {
namespace {

// A column of a table, and the label that shows it.
struct Shown {
  // The table names both the CSV file and its record type, and the column is the key of a field in
  // it. The layout is the path to instantiate, and the label is an object inside it.
  std::string_view table, column, layout, label;
};
// The same text can stand in two rows, as PuzzleSkill's flavor_text does, because it may break
// differently in another label.
constexpr Shown kShown[] = {
    {"Adventure", "detail", "story/ReadAdventureWindow", "Label_Detail"},
    {"AvatarCostume", "detail", "avatar/CostumeWindow", "Label_Text"},
    {"Card", "flavor_text", "cards/CardScreen", "Label_Profile"},
    {"CardWord", "words", "puzzle/PuzzleResult", "Label_Comment"},
    {"Dish", "name", "menu/NewDish", "Label_Name"},
    {"Furniture", "flavor_text", "layout_edit/FurnitureWindow", "Label_Text"},
    {"FurnitureEffect", "detail", "layout_edit/FurnitureWindow", "Label_Effect"},
    {"ItemCafe", "detail", "menu/CafeItemRow", "Label_Detail"},
    {"ItemPuzzle", "detail", "menu/OtherItemRow", "Label_Detail"},
    {"ItemGachaTicket", "detail", "menu/OtherItemRow", "Label_Detail"},
    {"LocalizeDialogResponseMessage", "message", "uikit/OkWindow", "Label_Message"},
    {"MissionDetail", "name", "missions/NotebookNote", "Label_Title"},
    {"MissionDetail", "details", "missions/NoteWindow", "Label_Detail"},
    {"FameMission", "details", "missions/TitleStepMissionRow", "Label_Title"},
    {"PuzzleSkill", "flavor_text", "cards/PartnerScreen", "Label_SkillDescription"},
    {"PuzzleSkill", "flavor_text", "cards/CardScreen", "Text_SkillDetail"},
    {"Stage", "name", "puzzle/StageSign", "Label_Name"},
    {"Tip", "detail", "startup/TipsLoadingScreen", "Label_Detail"},
};

// Texts that break between two words, which the check can't detect. Add yours here if it breaks well.
constexpr std::string_view kReadWell[] = {"パンのおわんのきのこスープ", "アボカドエッグトースト"};

class TextsTest : public KitTest {};

// Puts the texts of each listed column into the real label, one after the other, and asks the
// block that the label lays out whether a line ends inside a word.
TEST_F(TextsTest, NoLineEndsInsideAWord) {
  for (const auto& [table, column, layout, name] : kShown) {
    const auto text = base::ReadFile(base::ContentFolder() / "tables" / fmt::format("{}.csv", table));
    const wire::Type* type = wire::FindType(table);
    // Both are dereferenced below, so a missing file or an unknown type ends the test here.
    ASSERT_TRUE(text && type);
    Object& window = engine::Instantiate(layout);
    Object* object = window.Find(name);
    ASSERT_TRUE(object) << name;
    auto& label = *object->Get<Label>();
    for (const auto& record : wire::ReadCsv(*type, *text, [](int, const std::string&) {})) {
      for (const wire::Field& field : type->Fields()) {
        if (field.key != column) continue;
        // The tables write a line break as #n: "a#nb" becomes two lines. The list of good texts is
        // compared after this step, so an entry with a break needs \n.
        const std::string words = base::Replace(field.In<std::string>(record.get()), "#n", "\n");
        label.SetText(words);
        if (std::ranges::find(kReadWell, words) != std::end(kReadWell)) continue;
        if (label.Block().tears_word) {
          // This doesn't end the test, so one run reports the torn texts of the other records too.
          ADD_FAILURE() << fmt::format(
              "{}.csv: the {} {} breaks inside a word in {}. Shorten it; if it breaks between two words, "
              "add it to kReadWell.",
              table, column, words, layout);
        }
      }
    }
    // One window serves all records of a row and goes before the next row makes its own.
    window.DestroyNow();
  }
}

}  // namespace
}  // namespace game
