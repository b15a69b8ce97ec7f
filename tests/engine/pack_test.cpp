/*
 * Writes a small pack to bytes, reads it back and checks that Pack::Read refuses bytes that were
 * cut short, extended or describe an impossible picture. Each test starts from a fresh Sample,
 * whose values the first and the last test repeat, so a change to the sample has to be carried
 * over to them.
 */
#include "engine/files/pack.h"

#include <gtest/gtest.h>

#include <iterator>
#include <optional>
#include <string>

namespace engine {
namespace {

Pack Sample() {
  Pack pack;
  // The explicit length of 8 keeps the null character in front; without it the string would end
  // there and be empty.
  pack.sheets.push_back({64, 32, {"full", "half", std::string("\0quarter", 8)}});
  pack.pictures["Cuisine01001"] = {0, {4, 4, 56, 24}, {33, 14}, {3, 2, 3, 4}, {0, 0.25f, 1, 0.5f}};
  pack.sounds["BGM_Title"] = {"OggS", 44'100, 441'000};
  pack.sounds["Encore"] = {"OggS", 0, 0};
  pack.layout = "<object/>";
  return pack;
}

TEST(Pack, ReadsWhatItWrote) {
  const std::optional<Pack> read = Pack::Read(Sample().Write());
  ASSERT_TRUE(read);
  EXPECT_EQ(read->sheets.at(0).sizes, Sample().sheets[0].sizes);
  const PackedPicture& picture = read->pictures.at("Cuisine01001");
  EXPECT_EQ(picture.area, (Rect{4, 4, 56, 24}));
  EXPECT_EQ(picture.size, (Vec2{33, 14}));
  EXPECT_EQ(picture.margins, (Margins{3, 2, 3, 4}));
  EXPECT_EQ(picture.ink, (Rect{0, 0.25f, 1, 0.5f}));
  EXPECT_EQ(read->sounds.at("BGM_Title").loop_end, 441'000);
  EXPECT_EQ(read->sounds.at("Encore").data, "OggS");
  EXPECT_EQ(read->layout, "<object/>");
}

TEST(Pack, RefusesBrokenBytes) {
  const std::string good = Sample().Write();
  for (size_t length = 0; length < good.size(); ++length) EXPECT_FALSE(Pack::Read(good.substr(0, length)));
  EXPECT_FALSE(Pack::Read(good + "x"));
  EXPECT_FALSE(Pack::Read("\xdf\xff\xff\xff\xff"));  // a map of four thousand million entries
  // With a single wrong byte, a pack is either rejected or still consistent.
  for (size_t i = 0; i < good.size(); ++i) {
    // The values 1, 2, 4 up to 128 each invert one bit, so every byte is tried in eight wrong
    // forms.
    for (int flip = 1; flip < 256; flip <<= 1) {
      std::string bad = good;
      bad[i] = static_cast<char>(bad[i] ^ flip);
      if (const auto read = Pack::Read(bad)) {
        for (const auto& [name, picture] : read->pictures) EXPECT_LT(picture.sheet, std::ssize(read->sheets));
      }
    }
  }
}

TEST(Pack, RefusesPicturesOutsideTheirSheet) {
  // The sheet is 64 by 32, so the first area ends at 60 + 5 = 65, one too far. NAN needs a case of
  // its own because any ordered comparison with it is false.
  for (const Rect area : {Rect{60, 0, 5, 5}, Rect{0, -1, 5, 5}, Rect{0, 0, 0, 5}, Rect{0, 0, NAN, 5}}) {
    Pack pack = Sample();
    pack.pictures["Cuisine01001"].area = area;
    EXPECT_FALSE(Pack::Read(pack.Write()));
  }
  Pack pack = Sample();
  // The sample's one sheet has the number 0, so 1 is the first number past the end.
  pack.pictures["Cuisine01001"].sheet = 1;
  EXPECT_FALSE(Pack::Read(pack.Write()));
}

}  // namespace
}  // namespace engine
