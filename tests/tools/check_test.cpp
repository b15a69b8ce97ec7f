/*
 * Runs the content check on the real content, which must have no mistakes, and then on copies with
 * one slip each. For a slip, PlaceOf finds the line in the original where the report should stand,
 * CopyWith builds the changed copy, and MistakesIn returns the report as text. The slips rely on
 * the original being free of mistakes and on the texts they replace still being there.
 */
#include "tools/check/check.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <filesystem>
#include <stdexcept>
#include <string>

#include "base/files.h"
#include "base/text.h"
#include "tests/folders.h"

namespace tools {
namespace {

namespace fs = std::filesystem;

const fs::path kContent = tests::SourceFolder() + "/content";

// Reading the sources and checking them both report to the same Mistakes, so the text holds the
// findings of both.
std::string MistakesIn(const fs::path& content) {
  Mistakes mistakes;
  const Sources sources(content, mistakes);
  CheckContent(sources, mistakes);
  return mistakes.Text();
}

TEST(Content, HasNoMistakes) {
  EXPECT_EQ(MistakesIn(kContent), "");
}

// Copies the content with one changed file.
fs::path CopyWith(const std::string& file, const std::string& text) {
  const fs::path copy = fs::path(tests::BuildFolder()) / "tests" / "content";
  // All slips use the same folder, so the changed file of the one before has to go.
  fs::remove_all(copy);
  for (const auto& entry : fs::recursive_directory_iterator(kContent)) {
    const fs::path to = copy / entry.path().lexically_relative(kContent);
    if (entry.is_directory()) {
      // The iterator names a folder before what is in it, so links always find their folder.
      fs::create_directories(to);
    } else if (to != copy / file) {
      // The other files are only linked. The changed one is left out, because writing through a
      // link would change the original.
      fs::create_symlink(entry.path(), to);
    }
  }
  EXPECT_TRUE(base::WriteFile(copy / file, text));
  return copy;
}

// Text in a file that is replaced, and the mistake that the check should report: in the same line, or in that
// of another text.
struct Slip {
  // The first "from" in the file becomes "to"; "mistake" is what follows the place in the report.
  std::string file, from, to, mistake;
  std::string other_file = "", other_text = "";
};

// GoogleTest finds this by its name and namespace and uses it to show the parameter of a test.
void PrintTo(const Slip& slip, std::ostream* out) {
  *out << slip.file << ": " << slip.to;
}

// "FILE:LINE: " of a text.
std::string PlaceOf(const std::string& file, const std::string& text) {
  const std::string whole = base::ReadFile(kContent / file).value();
  const size_t found = whole.find(text);
  if (found == whole.npos) throw std::runtime_error(file + " has changed; choose another text than " + text);
  const auto start = whole.begin() + static_cast<ptrdiff_t>(whole.find_first_not_of('\n', found));
  return fmt::format("{}:{}: ", file, 1 + std::count(whole.begin(), start, '\n'));
}

class Slips : public testing::TestWithParam<Slip> {};

TEST_P(Slips, AreReportedWithFileAndLine) {
  const auto& [file, from, to, mistake, other_file, other_text] = GetParam();
  const std::string place = other_file.empty() ? PlaceOf(file, from) : PlaceOf(other_file, other_text);
  std::string text = base::ReadFile(kContent / file).value();
  // Replaces the first match, the same one that PlaceOf finds. If the text is missing, replace
  // throws out_of_range for npos.
  text.replace(text.find(from), from.size(), to);
  // A slip may cause further mistakes, so the report only has to contain this one.
  EXPECT_THAT(MistakesIn(CopyWith(file, text)), testing::HasSubstr(place + mistake));
}

// The line break in "\n2,2," keeps it from matching inside a row such as 12,2. Two slips are
// reported in another file, the one that needs the missing row or speaker.
INSTANTIATE_TEST_SUITE_P(
    Content, Slips,
    testing::Values(Slip{"tables/Food.csv", "food_type", "food_kind", "Food has no food_kind"},
                    Slip{"tables/Grade.csv", "\n2,1001,", "\n2,many,", "dish_id can't be \"many\""},
                    Slip{"tables/NeedFood.csv", "\n1,1001,", "\n1,1999,", "dish_id 1999: no such Dish"},
                    Slip{"tables/assets.csv", "food/piece_09_flour.svg", "food/piece_99_gold.svg",
                         "nobody has drawn food/piece_99_gold.svg"},
                    Slip{"tables/assets.csv", "foodicon,at_foodp1000", "foodicon,at_foodp1010",
                         "the game looks for it in foodicon, at_foodp1000"},
                    Slip{"tables/assets.csv", ",icon\n", ",icn\n", "\"icn\" is no step"},
                    Slip{"tables/Level.csv", "\n2,2,", "\n2,3,", "should be 2: level and id are the same"},
                    Slip{"tables/EventFurnitureEffect.csv", "\n13,2,11", "", "never works",
                         "tables/FurnitureEffect.csv", "\n11,"},
                    Slip{"tables/FurnitureEffect.csv", ",2,10\n", ",2,2\n", "2 % adds nothing to"},
                    Slip{"tables/SpecialCustomer.csv", ",2,3,50400", ",2,2,50400",
                         "the person doesn't come from level 3 to 3"},
                    Slip{"scripts/Lv/1.txt", "\nexit", "\nwait(1)", "the story doesn't end: exit is missing"},
                    Slip{"scripts/_Sample/JumpLabel.txt", "jump(near)", "jump(nowhere)",
                         "no label nowhere below this line"},
                    Slip{"scripts/stage.csv", ",staff_02,kai,", ",staff_02,,", "カイ has no voice key"},
                    Slip{"sound/speakers.txt", "\nkai ", "\n# kai ",
                         "sound/speakers.txt has no line for the voice key kai", "scripts/stage.csv",
                         ",staff_02,kai,"},
                    Slip{"sound/sheets.txt", "open.wav", "opens.wav", "nobody has made opens.wav"},
                    Slip{"sound/effects.txt", "  glass ", "  glas ", "what is glas?"},
                    Slip{"layouts/charastand/pref_charastand.xml", "</object>",
                         "<sprite picture=\"moon\"/></object>", "nobody has drawn moon"}));

}  // namespace
}  // namespace tools
