#include "tools/check/check.h"

#include <gmock/gmock.h>

#include "base/files.h"
#include "base/text.h"
#include "tests/folders.h"

namespace tools {
namespace {

namespace fs = std::filesystem;

const fs::path kContent = SOURCE_DIR + "/content";

std::string MistakesIn(const fs::path& content) {
  Mistakes mistakes;
  const Sources sources(content, mistakes);
  CheckContent(sources, mistakes);
  return mistakes.Text();
}

TEST(Content, IsInOrder) {
  EXPECT_EQ(MistakesIn(kContent), "");
}

// Copies the content with one changed file.
fs::path CopyWith(const std::string& file, const std::string& text) {
  const fs::path copy = fs::path(BUILD_DIR) / "tests" / "content";
  fs::remove_all(copy);
  for (const auto& entry : fs::recursive_directory_iterator(kContent)) {
    const fs::path to = copy / entry.path().lexically_relative(kContent);
    if (entry.is_directory()) {
      fs::create_directories(to);
    } else if (to != copy / file) {
      fs::create_symlink(entry.path(), to);
    }
  }
  EXPECT_TRUE(base::WriteFile(copy / file, text));
  return copy;
}

// A change in one file, and the mistake that it should cause.
struct Slip {
  std::string file, from, to, mistake;
};

void PrintTo(const Slip& slip, std::ostream* out) {
  *out << slip.file << ": " << slip.to;
}

class Slips : public testing::TestWithParam<Slip> {};

TEST_P(Slips, AreNamedWithFileAndLine) {
  const auto& [file, from, to, mistake] = GetParam();
  std::string text = *base::ReadFile(kContent / file);
  ASSERT_NE(text.find(from), std::string::npos) << from;
  text.replace(text.find(from), from.size(), to);
  EXPECT_THAT(MistakesIn(CopyWith(file, text)), testing::HasSubstr(mistake));
}

INSTANTIATE_TEST_SUITE_P(
    Content, Slips,
    testing::Values(
        Slip{"tables/Food.csv", "food_type", "food_kind", "tables/Food.csv:1: Food has no food_kind"},
        Slip{"tables/Grade.csv", "\n2,1001,", "\n2,many,", "tables/Grade.csv:3: dish_id can't be \"many\""},
        Slip{"tables/NeedFood.csv", "\n1,1001,", "\n1,1999,",
             "tables/NeedFood.csv:2: dish_id 1999: no such Dish"},
        Slip{"tables/assets.csv", "food/piece_09_flour.svg", "food/piece_99_gold.svg",
             "tables/assets.csv:3: nobody has drawn food/piece_99_gold.svg"},
        Slip{"tables/assets.csv", "foodicon,at_foodp1000", "foodicon,at_foodp1010",
             "tables/assets.csv:2: the game looks for it in foodicon, at_foodp1000"},
        Slip{"tables/assets.csv", ",icon\n", ",icn\n", ": \"icn\" is no step"},
        Slip{"tables/Level.csv", "\n2,2,", "\n2,3,",
             "tables/Level.csv:3: should be 2: level and id are the same"},
        Slip{"tables/EventFurnitureEffect.csv", "\n13,2,11", "",
             "tables/FurnitureEffect.csv:12: never works"},
        Slip{"tables/SpecialCustomer.csv", ",2,3,50400", ",2,2,50400",
             "tables/SpecialCustomer.csv:2: the person doesn't come from level 3 to 3"},
        Slip{"scripts/Lv/1.txt", "\nexit", "",
             "scripts/Lv/1.txt:270: the story doesn't end: exit is missing"},
        Slip{"scripts/_Sample/JumpLabel.txt", "jump(near)", "jump(nowhere)",
             "scripts/_Sample/JumpLabel.txt:9: no label nowhere below this line"},
        Slip{"sound/sheets.txt", "open.wav", "opens.wav", "sound/sheets.txt:73: nobody has made opens.wav"},
        Slip{"sound/effects.txt", "  glass ", "  glas ", "sound/effects.txt:22: what is glas?"},
        Slip{"layouts/charastand/pref_charastand.xml", "</object>", "<sprite picture=\"moon\"/></object>",
             "layouts/charastand/pref_charastand.xml:5: nobody has drawn moon"}));

}  // namespace
}  // namespace tools
