/*
 * Checks how TextBlock::Make breaks a text into lines, chooses its font size and reads its markup.
 * Room widths are given in full letters: 80 at font 20 holds four. Lines turns a finished block
 * back into strings, which the tests compare.
 */
#include "engine/draw/text_block.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

#include "base/text.h"

namespace engine {
namespace {

using testing::ElementsAre;

// A line without letters still gives an empty string, so blank lines show up in the comparison.
std::vector<std::string> Lines(const TextBlock& block) {
  std::vector<std::string> lines;
  for (const TextBlock::Line& line : block.lines) {
    std::string& text = lines.emplace_back();
    for (const TextBlock::Letter& letter : line.letters) base::AppendLetter(text, letter.letter);
  }
  return lines;
}

TEST(TextBlockTest, WrapsLikeJapaneseTexts) {
  const auto wrapped = [](const char* text, float letters) {
    return Lines(TextBlock::Make(text, {.font = 20, .room = {20 * letters, 0}}));
  };
  EXPECT_THAT(wrapped("あいうえおか", 4), ElementsAre("あいうえ", "おか"));
  // A full stop may not begin a line, so え moves down with it although four letters would fit.
  EXPECT_THAT(wrapped("あいうえ。か", 4), ElementsAre("あいう", "え。か"));
  EXPECT_THAT(wrapped("あいう「えお", 4), ElementsAre("あいう", "「えお"));
  EXPECT_THAT(wrapped("あいう Cake と", 5), ElementsAre("あいう", "Cake と"));
  EXPECT_THAT(wrapped("Strawberry", 2), ElementsAre("Stra", "wber", "ry"));
  // Seventeen letters need three lines of eight. Filling each would leave one letter alone, 8+8+1;
  // the break comes earlier instead, 7+8+2.
  EXPECT_THAT(wrapped("あいうえおかきくけこさしすせそたち", 8),
              ElementsAre("あいうえおかき", "くけこさしすせそ", "たち"));
  EXPECT_THAT(wrapped("あ\n\nい", 4), ElementsAre("あ", "", "い"));
}

// Uses as few lines as possible, even if a break is bad; among equal choices, ends lines with a phrase.
TEST(TextBlockTest, KeepsPhrasesTogether) {
  const auto wrapped = [](const char* text, float letters) {
    return Lines(TextBlock::Make(text, {.font = 20, .room = {20 * letters, 0}}));
  };
  EXPECT_THAT(wrapped("ハートのカフェラテ", 8), ElementsAre("ハートの", "カフェラテ"));
  EXPECT_THAT(wrapped("名前を書く板ができた。けれど、ふでが止まってしまう。", 21),
              ElementsAre("名前を書く板ができた。", "けれど、ふでが止まってしまう。"));
  EXPECT_THAT(wrapped("料理を3回つくりましょう。なべも、早く仕事がしたいそうです。", 21),
              ElementsAre("料理を3回つくりましょう。", "なべも、早く仕事がしたいそうです。"));
  EXPECT_THAT(wrapped("「星ふる夜のシューツリー」、やっています！", 14),
              ElementsAre("「星ふる夜のシューツリー」、", "やっています！"));
  // Eleven letters in lines of six allow two lines only as 5+6 or 6+5, and 5+6 keeps the last word
  // whole.
  EXPECT_THAT(wrapped("星ふる夜のシューツリー", 6), ElementsAre("星ふる夜の", "シューツリー"));
}

TEST(TextBlockTest, GetsSmallerUntilItFits) {
  EXPECT_FLOAT_EQ(TextBlock::Make("あいうえおかきく", {.font = 20, .room = {80, 0}, .lines = 1}).font, 10);
  const TextBlock block = TextBlock::Make("あいうえおかきく", {.font = 20, .room = {80, 30}});
  EXPECT_LT(block.font, 20);
  EXPECT_LE(block.size.y, 30.5f);
  // Six letters need two lines, too high for 20, but with grow the height no longer shrinks the
  // font.
  EXPECT_FLOAT_EQ(TextBlock::Make("あいうえおか", {.font = 20, .room = {80, 20}, .grow = true}).font, 20);
}

// Shrinks letters by up to an eighth to avoid tearing a word, but not more.
TEST(TextBlockTest, GetsALittleSmallerRatherThanTearAWord) {
  const auto make = [](const char* text, float letters) {
    return TextBlock::Make(text, {.font = 24, .room = {24 * letters, 0}, .lines = 2});
  };
  const TextBlock dumplings = make("お花見三色だんご", 7);
  EXPECT_THAT(Lines(dumplings), ElementsAre("お花見三色だんご"));
  // Eight letters in a room of 7 * 24 = 168 leave 21 each, exactly an eighth less than 24.
  EXPECT_FLOAT_EQ(dumplings.font, 21);
  // One line would need a font of about 17, too small; a break after a dot tears nothing.
  EXPECT_FLOAT_EQ(make("プリン・ア・ラ・モード", 8).font, 24);
  EXPECT_THAT(Lines(make("プリン・ア・ラ・モード", 8)), ElementsAre("プリン・ア・ラ・", "モード"));
  EXPECT_FLOAT_EQ(make("あいうえおかきくけこ", 5).font, 24);
}

TEST(TextBlockTest, ReadsMarkup) {
  const Colour red = Colour::FromRgba(0xFF0000FF), half = Colour::FromRgba(0x00FF0080);
  const TextBlock block =
      TextBlock::Make("a[FF0000]b[00ff0080]c[-]d[-]e[-]f[b]g[/b] [メモ] [3B2E22", {.colour = {0, 0, 0}});
  std::vector<Colour> colours;
  for (const TextBlock::Letter& letter : block.lines[0].letters) colours.push_back(letter.colour);
  colours.resize(7);
  const Colour black{0, 0, 0};
  // [-] returns to the colour before the last tag; one too many changes nothing.
  EXPECT_THAT(colours, ElementsAre(black, red, half, red, black, black, black));
  EXPECT_TRUE(block.lines[0].letters[6].is_fat);
  EXPECT_THAT(Lines(block), ElementsAre("abcdefg [メモ] [3B2E22"));
  EXPECT_THAT(Lines(TextBlock::Make("[FF0000]x[-]", {.has_markup = false})), ElementsAre("[FF0000]x[-]"));
}

}  // namespace
}  // namespace engine
