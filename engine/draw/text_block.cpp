#include "engine/draw/text_block.h"

#include <algorithm>
#include <iterator>
#include <limits>
#include <optional>
#include <span>
#include <string>

#include "base/text.h"
#include "engine/draw/font.h"

namespace engine {
namespace {

using Letter = TextBlock::Letter;
using Line = TextBlock::Line;

constexpr float kSmallest = 8;
constexpr float kTolerance = 0.5f;
constexpr std::u32string_view kNeverFirst =
    U"、。，．・：；？！ー）］｝」』】〉》々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ)]}!?.,:;%〜…♪";
constexpr std::u32string_view kNeverLast = U"（［｛「『【〈《([{";

bool IsLatin(char32_t c) {
  return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') || c == ',' || c == '.';
}

// Applies the mark-up. Tags that are left open end with the text; a bracket that begins no tag is shown as a
// letter.
std::vector<Line> Read(std::string_view text, const TextRules& rules) {
  std::vector<Line> lines(1);
  std::vector<Colour> colours{rules.colour};
  int fat = 0;
  size_t count = 0;
  const auto take_tag = [&](std::string_view tag) {
    if (tag == "-") {
      if (colours.size() > 1) colours.pop_back();
    } else if (tag == "b" || tag == "/b") {
      fat = std::max(0, fat + (tag == "b" ? 1 : -1));
    } else if (tag == "i" || tag == "/i" || tag == "u" || tag == "/u" || tag == "s" || tag == "/s") {
      // The font has no such styles.
    } else if (const std::optional<Colour> colour = Colour::FromHex(tag)) {
      colours.push_back(*colour);
    } else {
      return false;
    }
    return true;
  };
  while (!text.empty()) {
    if (rules.has_markup && text[0] == '[') {
      const size_t end = text.find(']');
      if (end != std::string_view::npos && take_tag(text.substr(1, end - 1))) {
        text.remove_prefix(end + 1);
        continue;
      }
    }
    const char32_t letter = base::TakeLetter(text);
    ++count;
    if (letter == '\n') {
      lines.emplace_back().first = count;
    } else if (letter >= ' ') {
      lines.back().letters.push_back({letter, colours.back(), fat > 0});
    }
  }
  return lines;
}

float WidthOf(std::span<const Letter> letters) {
  float width = 0;
  for (const Letter& letter : letters) width += TheFont().Width(letter.letter);
  return width;
}

enum class Script { Hiragana, Katakana, Kanji, Latin, Sign };

Script ScriptOf(char32_t c) {
  if (IsLatin(c)) return Script::Latin;
  if (c >= U'ぁ' && c <= U'ゟ') return Script::Hiragana;
  if (c >= U'ァ' && c <= U'ヿ') return Script::Katakana;
  return c >= U'一' && c <= U'鿿' ? Script::Kanji : Script::Sign;
}

bool IsAmong(std::u32string_view letters, char32_t letter) {
  return letters.find(letter) != letters.npos;
}

constexpr float kNewLine = 100;  // cost of each additional line
constexpr float kTorn = 150;
constexpr float kInWord = 5;  // from this cost on, a line ends inside a word

// How much a line break between these letters disturbs reading: not at all after a pause, a little between
// phrases, a lot inside a word. kTorn is only for words longer than a line.
float Roughness(char32_t before, char32_t after) {
  const Script last = ScriptOf(before), first = ScriptOf(after);
  if (after == ' ' || IsAmong(kNeverFirst, after) || IsAmong(kNeverLast, before) ||
      (last == Script::Latin && first == Script::Latin))
    return kTorn;
  if (IsAmong(U" 　。！？!?…♪", before)) return 0;
  if (before == U'、' || before == U'・') return 1;
  if (first == Script::Hiragana) {  // mostly continues the word, unless a particle ended it
    if (before == U'を') return 2;
    return IsAmong(U"はがにもでとの", before) ? 5 : 8;
  }
  if (last == Script::Hiragana) return IsAmong(U"おご", before) ? 8 : 2;
  return last == first ? 8 : 4;
}

// Wraps a line wider than `room` (in multiples of the letters' height): into as few lines as possible,
// breaking where it reads best, and not leaving only a word's last letters on the last line. Returns the
// highest Roughness of its breaks.
float Wrap(const Line& line, float room, std::vector<Line>& lines) {
  const std::vector<Letter>& letters = line.letters;
  if (WidthOf(letters) <= room) {
    lines.push_back(line);
    return 0;
  }

  const float few = std::min(room / 4, 4.f) - 0.1f;
  struct Way {
    float cost = std::numeric_limits<float>::infinity();
    size_t first = 0;  // of the last line
  };
  std::vector<Way> best(letters.size() + 1);  // the best way to set the first N letters
  best[0].cost = 0;
  for (size_t first = 0; first < letters.size(); ++first) {
    float width = 0;
    for (size_t end = first + 1; end <= letters.size(); ++end) {
      const char32_t last = letters[end - 1].letter;
      width += TheFont().Width(last);
      if (width > room && last != ' ' && end > first + 1) break;
      float cost = best[first].cost + kNewLine;
      if (end < letters.size()) {
        const float gap = (room - width) / room;
        cost += Roughness(last, letters[end].letter) + 6 * gap * gap;
      } else if (width < few) {
        cost += 10;
      }
      if (cost < best[end].cost) best[end] = {cost, first};
    }
  }

  float roughest = 0;
  std::vector<Line> broken;
  for (size_t end = letters.size(), next = end; end > 0; end = next) {
    next = best[end].first;
    if (next > 0) roughest = std::max(roughest, Roughness(letters[next - 1].letter, letters[next].letter));
    std::span<const Letter> row(letters.begin() + static_cast<ptrdiff_t>(next), end - next);
    while (end < letters.size() && row.size() > 1 && row.back().letter == ' ')
      row = row.first(row.size() - 1);
    broken.push_back({line.first + next, {row.begin(), row.end()}, 0});
  }
  std::ranges::move(broken.rbegin(), broken.rend(), std::back_inserter(lines));
  return roughest;
}

}  // namespace

TextBlock TextBlock::Make(std::string_view text, const TextRules& rules) {
  const std::vector<Line> written = Read(text, rules);
  const bool wraps = rules.room.x > 0 && rules.lines != 1;
  // Find the largest letters with which the text fits. If a word is torn, try up to an eighth smaller.
  std::optional<TextBlock> largest;
  TextBlock block;
  for (block.font = rules.font;; block.font -= 0.5f) {
    if (largest && block.font < largest->font * 7 / 8) return *largest;
    float roughest = 0;
    block.lines.clear();
    for (const Line& line : written) {
      if (wraps) {
        roughest = std::max(roughest, Wrap(line, (rules.room.x + kTolerance) / block.font, block.lines));
      } else {
        block.lines.push_back(line);
      }
    }
    block.size = {0, (static_cast<float>(block.lines.size() - 1) * kLineStep + 1) * block.font};
    for (Line& line : block.lines) {
      line.width = WidthOf(line.letters) * block.font;
      block.size.x = std::max(block.size.x, line.width);
    }
    const bool fits = (rules.room.x <= 0 || block.size.x <= rules.room.x + kTolerance) &&
                      (rules.room.y <= 0 || block.size.y <= rules.room.y + kTolerance) &&
                      (rules.lines <= 0 || block.lines.size() <= static_cast<size_t>(rules.lines));
    if (!fits && !rules.grow && block.font > kSmallest) continue;
    if (roughest < kInWord) return block;
    if (!largest) largest = block, largest->tears_word = true;
  }
}

}  // namespace engine
