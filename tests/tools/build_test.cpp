/*
 * Checks the tools that build the game's content: which products are made again, whether their
 * bytes are repeatable, how pictures share sheets, and how colours are replaced. The Workshop test
 * writes small sources to a folder of its own, while the test of repeatable bytes reads the real
 * content. The other tests work in memory.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <cstdint>
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "tests/folders.h"
#include "tools/build/colours.h"
#include "tools/build/products.h"
#include "tools/picture/atlas.h"

namespace tools {
namespace {

namespace fs = std::filesystem;

TEST(Workshop, MakesOnlyWhatHasChanged) {
  const fs::path folder = fs::path(tests::BuildFolder()) / "tests" / "workshop";
  // Output of an earlier run would count as up to date, and the first build would then make
  // nothing.
  fs::remove_all(folder);
  std::vector<std::string> made;
  int64_t size_of_first = 0;  // as in the download lists
  const auto build = [&](std::initializer_list<const char*> names, Mistakes& mistakes) {
    made.clear();
    std::vector<Product> products;
    for (const std::string name : names) {
      // The function runs after this round of the loop, so it holds its own copy of name.
      products.push_back({name, {name + ".svg"}, "1", [&made, &folder, name] {
                            made.push_back(name);
                            const auto source = base::ReadFile(folder / "content" / (name + ".svg"));
                            if (*source == "broken") throw Mistake(name + ".svg", 7, "can't be drawn");
                            return *source + "!";
                          }});
    }
    // Each build has a new Workshop, so what it knows of earlier builds has to come from the
    // folder.
    Workshop workshop(folder / "content", folder / "out");
    for (const Product& product : products) workshop.Make({product}, mistakes);
    workshop.Finish();
    size_of_first = workshop.About(products[0].path).size;
  };
  const auto write = [&](const char* name, const char* text) {
    base::WriteFile(folder / "content" / name, text);
  };
  write("cake.svg", "cake");
  write("tea.svg", "tea");

  Mistakes mistakes;
  build({"cake", "tea"}, mistakes);
  EXPECT_THAT(made, testing::ElementsAre("cake", "tea"));
  EXPECT_EQ(base::ReadFile(folder / "out/tea"), "tea!");
  build({"cake", "tea"}, mistakes);
  EXPECT_THAT(made, testing::IsEmpty());
  write("tea.svg", "green tea");
  build({"cake", "tea"}, mistakes);
  EXPECT_THAT(made, testing::ElementsAre("tea"));
  EXPECT_TRUE(mistakes.None());

  // A failure is reported as a mistake and tried again in the next build; the old file is kept and still
  // listed.
  write("cake.svg", "broken");
  // A failed product isn't taken as up to date, so the second round tries it again although its
  // source is the same. Both rounds report to the same Mistakes, which lists the mistake once.
  for (int i = 0; i < 2; ++i) {
    build({"cake", "tea"}, mistakes);
    EXPECT_THAT(made, testing::ElementsAre("cake"));
  }
  EXPECT_EQ(mistakes.Text(), "cake.svg:7: can't be drawn\n");
  // The length of "cake!", the last file that could be made.
  EXPECT_EQ(size_of_first, 5);
  EXPECT_EQ(base::ReadFile(folder / "out/cake"), "cake!");

  // A product that is no longer asked for loses its file.
  build({"tea"}, mistakes);
  EXPECT_FALSE(fs::exists(folder / "out/cake"));
}

TEST(Content, GivesTheSameBytesEachTime) {
  Mistakes mistakes;
  const Sources sources(tests::SourceFolder() + "/content", mistakes);
  std::vector<Product> products = Bundles(sources);
  std::ranges::move(Sounds(sources), std::back_inserter(products));
  int compared = 0;
  for (const Product& product : products) {
    // One has layers of noise, the other many pictures.
    if (!product.path.ends_with("SE_Common_CueSheet.cue") &&
        !product.path.ends_with("at_itemcafe00000100.dat"))
      continue;
    // make is called directly, without a Workshop that could skip the second run.
    EXPECT_EQ(product.make(), product.make()) << product.path;
    ++compared;
  }
  // Fails if a product was renamed, since nothing would be compared then.
  EXPECT_EQ(compared, 2);
}

Piece Square(std::string name, int side, uint32_t colour) {
  Piece piece{std::move(name), Picture(side, side), {float(side), float(side)}, {}};
  std::ranges::fill(piece.picture.pixels, colour);
  return piece;
}

TEST(Atlas, KeepsNeighboursApart) {
  engine::Pack pack;
  std::vector<Piece> pieces;
  // Sides go from 5 to 122 pixels. Black and white alternate, so that colour leaking in from a
  // neighbour stands out.
  for (int i = 0; i < 40; ++i) {
    pieces.push_back(Square(std::to_string(i), 5 + i * 3, i % 2 ? 0xFFFFFFFF : 0xFF000000));
  }
  // Same size and pixels as the piece "0", so both share one area of the sheet.
  pieces.push_back(Square("twin", 5, 0xFF000000));
  pieces.push_back(Square("large", 1000, 0xFF808080));
  AddPictures(pieces, pack);
  ASSERT_EQ(pack.pictures.size(), 42u);
  EXPECT_EQ(pack.sheets.size(), 2u);  // the large one has its own
  EXPECT_EQ(pack.pictures["twin"].area, pack.pictures["0"].area);
  // Even at quarter size, the edge of a picture has no colour of an adjacent one.
  for (const Piece& piece : pieces) {
    const engine::PackedPicture& packed = pack.pictures[piece.name];
    const Picture sheet = FromWebp(pack.sheets[static_cast<size_t>(packed.sheet)].sizes[2]);
    const engine::Rect& area = packed.area;
    // The end of an area already belongs to what lies beside it, so 0.01 is taken off: for x 8 and
    // width 8, 16 / 4 - 0.01 becomes pixel 3, not 4.
    for (const float x : {area.x / 4, (area.x + area.width) / 4 - 0.01f}) {
      for (const float y : {area.y / 4, (area.y + area.height) / 4 - 0.01f}) {
        const uint32_t seen = sheet.At(int(x), int(y)), wanted = piece.picture.At(0, 0);
        // Compares three colour channels and leaves out the top byte. Scaling and compression may
        // shift a value a little, hence the tolerance of 12.
        for (const int shift : {0, 8, 16})
          EXPECT_NEAR(seen >> shift & 255, wanted >> shift & 255, 12) << piece.name;
      }
    }
  }
}

TEST(Colours, ReplacesEachColourOnce) {
  const Colours colours(R"({"files": {"hair.svg": {"replace": {
      "#111111": ["#111111", "#222222"], "#222222": ["#222222", "#333333"]}}}})");
  // The 1 picks the second colour of each list. #111111 becomes #222222 and isn't replaced again
  // by #333333; a colour without an entry stays.
  EXPECT_EQ(colours.Recolour("#111111 #222222 #444444", "hair.svg", 1), "#222222 #333333 #444444");
  EXPECT_EQ(colours.Recolour("#111111", "eye.svg", 1), "#111111");
}

}  // namespace
}  // namespace tools
