#include "engine/draw/text_block.h"

#include <algorithm>
#include <charconv>
#include <iterator>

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

// The colour that a tag such as "F02E00" or "3B2E22FF" names.
std::optional<Colour> ReadColour(std::string_view tag) {
  if (tag.size() != 6 && tag.size() != 8) return std::nullopt;
  uint32_t value = 0;
  const auto [end, error] = std::from_chars(tag.data(), tag.data() + tag.size(), value, 16);
  if (error != std::errc() || end != tag.data() + tag.size()) return std::nullopt;
  return Colour::FromRgba(tag.size() == 8 ? value : value << 8 | 0xFF);
}

// Turns mark-up into colours. Tags that are left open end with the text; a bracket that begins no tag is a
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
      // Our letters have no such styles.
    } else if (const std::optional<Colour> colour = ReadColour(tag)) {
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
  for (const Letter& letter : letters) width += Font::Inst().Width(letter.letter);
  return width;
}

bool MayBreak(const Letter& before, const Letter& after) {
  return kNeverFirst.find(after.letter) == kNeverFirst.npos &&
         kNeverLast.find(before.letter) == kNeverLast.npos &&
         !(IsLatin(before.letter) && IsLatin(after.letter));
}

// Breaks a line wherever it is wider than `room`, which is counted in letters' heights.
void Wrap(const Line& line, float room, std::vector<Line>& lines) {
  std::span<const Letter> rest = line.letters;
  size_t first = line.first;
  const auto take = [&](size_t count) {
    lines.push_back({first, {rest.begin(), rest.begin() + static_cast<ptrdiff_t>(count)}, 0});
    rest = rest.subspan(count);
    first += count;
  };
  while (WidthOf(rest) > room) {
    size_t fits = 0;
    float width = 0;
    while (fits < rest.size() && (width += Font::Inst().Width(rest[fits].letter)) <= room) ++fits;
    fits = std::max<size_t>(fits, 1);
    if (fits == rest.size()) break;
    size_t end = fits;
    while (end > 1 && !MayBreak(rest[end - 1], rest[end])) --end;
    take(end > fits / 2 ? end : fits);
    while (!rest.empty() && rest[0].letter == ' ') {
      rest = rest.subspan(1);
      ++first;
    }
  }
  take(rest.size());
}

// The same, but a word's last letters don't stand alone below: the lines above give them some of theirs.
void WrapEvenly(const Line& line, float room, std::vector<Line>& lines) {
  const float few = std::min(room / 4, 4.f);
  std::vector<Line> best;
  Wrap(line, room, best);
  for (float narrower = room - 1; best.size() > 1 && WidthOf(best.back().letters) < few - 0.1f; --narrower) {
    std::vector<Line> other;
    Wrap(line, narrower, other);
    if (other.size() != best.size() || narrower < room / 2) break;
    best = std::move(other);
  }
  std::ranges::move(best, std::back_inserter(lines));
}

}  // namespace

TextBlock TextBlock::Make(std::string_view text, const TextRules& rules) {
  const std::vector<Line> written = Read(text, rules);
  const bool wraps = rules.room.x > 0 && rules.lines != 1;
  TextBlock block;
  block.font = rules.font;
  for (;; block.font -= 0.5f) {
    block.lines.clear();
    for (const Line& line : written) {
      if (wraps) {
        WrapEvenly(line, (rules.room.x + kTolerance) / block.font, block.lines);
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
    if (fits || rules.grow || block.font <= kSmallest) return block;
  }
}

}  // namespace engine
