// The texts of the tables, in the labels that show them.

#include <fmt/format.h>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "tests/folders.h"
#include "tests/game/kit_test.h"
#include "tests/state/tables.h"

namespace game {
namespace {

// A column of a table, and the label that shows it.
struct Shown {
  std::string_view table, column, layout, label;
};
constexpr Shown kShown[] = {
    {"Adventure", "detail", "story/DialogReadStory", "Label_Detail"},
    {"AvatarCostume", "detail", "avatar/ClothesDetail", "Label_Text"},
    {"Card", "flavor_text", "cards/ClerkDetail", "Label_Profile"},
    {"CardWord", "words", "puzzle/PuzzleResult", "Label_Comment"},
    {"Dish", "name", "menu/NewDishList", "Label_Name"},
    {"Furniture", "flavor_text", "layout_edit/FurnitureInfo", "Label_Text"},
    {"FurnitureEffect", "detail", "layout_edit/FurnitureInfo", "Label_Effect"},
    {"ItemCafe", "detail", "menu/ItemListElementCafe", "Label_Detail"},
    {"ItemPuzzle", "detail", "menu/ItemListElementOther", "Label_Detail"},
    {"ItemGachaTicket", "detail", "menu/ItemListElementOther", "Label_Detail"},
    {"LocalizeDialogResponseMessage", "message", "uikit/DialogYes", "Label_Message"},
    {"MissionDetail", "name", "missions/MissionBeginnerListItem", "Label_Title"},
    {"MissionDetail", "details", "missions/MissionHelp", "Label_Detail"},
    {"FameMission", "details", "missions/MissionFameDetailListItem", "Label_Title"},
    {"PuzzleSkill", "flavor_text", "cards/PuzzleClerkSelect", "Label_SkilDesctiption"},
    {"PuzzleSkill", "flavor_text", "cards/ClerkDetail", "Text_SkillDetail"},
    {"Stage", "name", "puzzle/StageButton", "Label_Name"},
    {"Tip", "detail", "startup/LargeLoading", "Label_Detail"},
};

// Texts that break between two words, which the check can't detect. Add yours here if it breaks well.
constexpr std::string_view kReadWell[] = {"パンのおわんのきのこスープ", "アボカドエッグトースト"};

class TextsTest : public KitTest {};

TEST_F(TextsTest, NoLineEndsInsideAWord) {
  for (const auto& [table, column, layout, name] : kShown) {
    SCOPED_TRACE(fmt::format("{}.csv, {} in {}", table, column, layout));
    const auto text = base::ReadFile(base::ContentFolder() / "tables" / fmt::format("{}.csv", table));
    const wire::Type* type = wire::FindType(table);
    ASSERT_TRUE(text && type);
    Object& window = engine::Instantiate(layout);
    Object* object = window.Find(name);
    ASSERT_TRUE(object) << name;
    auto& label = *object->Get<Label>();
    for (const auto& record : wire::ReadCsv(*type, *text, [](int, const std::string&) {})) {
      for (const wire::Field& field : type->Fields()) {
        if (field.key != column) continue;
        const std::string words = base::Replace(field.In<std::string>(record.get()), "#n", "\n");
        label.SetText(words);
        if (std::ranges::find(kReadWell, words) != std::end(kReadWell)) continue;
        EXPECT_FALSE(label.Block().tears_word) << words;
      }
    }
    window.DestroyNow();
  }
}

}  // namespace
}  // namespace game
