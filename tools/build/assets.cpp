/*
 * Turns the rows of the asset table into Asset records and paints them. ReadAssets expands a short
 * row into several pictures through the picture rules and takes a full row as a single one; both
 * end in AddOne, which notes missing drawings and malformed steps but adds the record all the
 * same. Painting relies on steps that passed these checks, so a caller has to look at the Mistakes
 * first. AssetPainter::Paint then lets the steps choose between a worn part, a standing figure, a
 * figure's sheet and a plain cut of the drawings.
 */
#include "tools/build/assets.h"

#include <fmt/format.h>

#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <span>
#include <sstream>
#include <stdexcept>
#include <utility>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"
#include "wire/rules/pictures.h"
#include "wire/structures/master_furniture.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// A café's camera can zoom in: keep pictures sharp down to three quarters of the screen's height.
constexpr float kMapDensity = kScreenDensity / 0.75f;
// The gacha shows icons of prizes enlarged.
constexpr float kPrizeDensity = kScreenDensity * 2;
// The folder of an avatar part's pictures, and the cell of the sheet into which it is painted.
const std::map<std::string, std::string, std::less<>> kCells{{"base", "Base"},   {"hair", "Hair"},
                                                             {"eye", "Eye"},     {"eyebrow", "EyeBrow"},
                                                             {"mouth", "Mouth"}, {"clothes", "Clothes"}};
// The area of a figure that an icon shows, in the figure's units (its origin is 80 above the soles), for each
// part.
const std::map<std::string, engine::Rect, std::less<>> kViews{
    {"base", {-56, -38, 112, 112}},  {"hair", {-64, -44, 128, 128}}, {"eye", {-38, -22, 64, 64}},
    {"eyebrow", {-38, -14, 64, 64}}, {"mouth", {-35, -34, 56, 56}},  {"clothes", {-84, -86, 168, 168}}};

// The steps of the column "how", with the minimum and maximum number of their arguments. All are numbers,
// except for figure and layout.
const std::map<std::string, std::pair<int, int>, std::less<>> kSteps{
    {"cut", {4, 4}},      {"size", {2, 2}}, {"colour", {1, 1}}, {"icon", {0, 0}},
    {"standing", {0, 0}}, {"worn", {0, 0}}, {"figure", {1, 1}}, {"layout", {0, 1}}};

// Text that isn't a number counts as 0. Arguments of steps are checked by MistakeIn beforehand.
float ToNumber(std::string_view text) {
  return base::ReadNumber<float>(text).value_or(0);
}

// Returns the mistake in the arguments of a step; empty if there is none.
std::string MistakeIn(const std::string& step, std::span<const std::string> words) {
  if (step == "layout") return {};
  // There is a first word, because the caller checks the number of words before it calls this.
  if (step == "figure")
    return words[0] == "front" || words[0] == "rear" ? "" : "figure front, or figure rear";
  for (const std::string& word : words) {
    const auto number = base::ReadNumber<float>(word);
    if (!number || (step == "colour" && *number < 0)) return fmt::format("\"{}\" is no number", word);
  }
  // In "cut 0 336 640 360" the last two are 640 and 360; "size" has just these two.
  const bool has_size = step == "cut" || step == "size";  // their last arguments are width and height
  return has_size && std::min(ToNumber(words.end()[-2]), ToNumber(words.back())) <= 0
             ? step + " needs a width and a height"
             : "";
}

// The same for all steps.
std::string MistakeIn(const std::vector<std::string>& how) {
  // Each turn starts at the name of a step and ends at the next one. For "cut 0 0 100 50 icon",
  // first is 1 and i stops at 5, which makes 4 words.
  for (size_t i = 0; i < how.size();) {
    const auto step = kSteps.find(how[i]);
    if (step == kSteps.end()) return fmt::format("\"{}\" is no step", how[i]);
    const size_t first = ++i;
    while (i < how.size() && !kSteps.contains(how[i])) ++i;
    const auto [least, most] = step->second;
    const auto words = static_cast<int>(i - first);
    if (words < least || words > most)
      return fmt::format("{} takes {} words, not {}", step->first, most, words);
    if (std::string mistake = MistakeIn(step->first, std::span(how).subspan(first, i - first));
        !mistake.empty())
      return mistake;
  }
  return {};
}

// The bounds of all pixels that aren't transparent.
engine::Rect PaintedPart(const Picture& picture) {
  // The bounds start inside out, so the first painted pixel sets all four. If there is none, left
  // stays at the width and right at 0, which the check after the loops detects.
  int left = picture.width, right = 0, top = picture.height, bottom = 0;
  for (int y = 0; y < picture.height; ++y) {
    for (int x = 0; x < picture.width; ++x) {
      // The top byte is the opacity. Values below 16 count as transparent, so a very faint edge
      // doesn't widen the bounds.
      if (picture.At(x, y) >> 24 < 16) continue;
      left = std::min(left, x);
      // Right and bottom lie one past the last pixel: columns 3 to 5 give 3 and 6, a width of 3.
      right = std::max(right, x + 1);
      top = std::min(top, y);
      bottom = std::max(bottom, y + 1);
    }
  }
  if (left >= right) throw std::runtime_error("the drawing is empty");
  return {float(left), float(top), float(right - left), float(bottom - top)};
}

// "eyebrow" of "art/figure/front/eyebrow_01.svg".
std::string PartOf(const std::string& file) {
  const std::string stem = fs::path(file).stem();
  // Without an underscore, find returns npos and the whole stem is the part.
  return stem.substr(0, stem.find('_'));
}

// Adds one picture of a row: table, id, kind, bundle, sprite, drawing, how.
void AddOne(int line, std::span<const std::string> cells, const fs::path& content, std::vector<Asset>& assets,
            Mistakes& mistakes) {
  constexpr const char* kFile = "tables/assets.csv";
  Asset asset{line, cells[0], cells[1], cells[2], cells[3], cells[4], {}, {}, {}};
  // Files and shifts get one entry for each drawing, because DrawingsOf pairs them by index.
  for (const std::string_view drawing : base::Split(cells[5], '+')) {
    const auto parts = base::Split(drawing, '@');  // "bg/story_park.svg@0,336" has a position
    const auto shift = base::Split(parts.size() > 1 ? parts[1] : "0,0", ',');
    // Layout() normalises its path in the same way, so that MakeBundle can compare the two as
    // text.
    asset.files.push_back((fs::path("art") / parts[0]).lexically_normal());
    asset.shifts.push_back({ToNumber(shift.front()), ToNumber(shift.back())});
    // An empty name leads to the folder art itself, which is no regular file and so is caught here
    // too.
    if (!fs::is_regular_file(content / asset.files.back())) {
      mistakes.Add(kFile, line,
                   parts[0].empty() ? "a drawing is missing" : fmt::format("nobody has drawn {}", parts[0]));
    }
  }
  std::istringstream steps(cells[6]);
  for (std::string step; steps >> step;) asset.how.push_back(step);
  if (std::string mistake = MistakeIn(asset.how); !mistake.empty())
    mistakes.Add(kFile, line, std::move(mistake));
  assets.push_back(std::move(asset));
}

// Adds all pictures of a row such as "Furniture,209,furniture/chair_08". A fourth cell contains steps for
// each of them.
void AddAll(const base::CsvRow& row, const fs::path& content, const Tables& tables,
            std::vector<Asset>& assets, Mistakes& mistakes) {
  const auto id = base::ReadNumber<uint64_t>(row.cells[1]).value_or(0);
  // Stays 0 for rows of other tables and for furniture that the tables don't contain.
  int category = 0;
  for (const auto& piece : tables.All<wire::Furniture>())
    if (row.cells[0] == "Furniture" && piece->_id == id) category = piece->_category;
  for (const wire::rules::PictureOfRow& picture : wire::rules::PicturesOfRows()) {
    if (picture.table != row.cells[0]) continue;
    const std::string drawing = fmt::format(fmt::runtime(picture.drawing), row.cells[2]);
    // An optional picture that nobody has drawn is left out silently. A needed one goes on to
    // AddOne, which reports it.
    if (!picture.is_needed && !fs::is_regular_file(content / "art" / drawing)) continue;
    const auto [kind, bundle, sprite] = picture.name(id, category);
    // The row's own steps come first, and Asset::Number takes the first match: with "size 50 50"
    // in the row and "size 100 100" in the rule, the size is 50.
    const std::string how = (row.cells.size() > 3 ? row.cells[3] + " " : "") + std::string(picture.steps);
    // The array exists only until the call returns, so AddOne must copy what it keeps.
    AddOne(row.line, std::array{row.cells[0], row.cells[1], kind, bundle, sprite, drawing, how}, content,
           assets, mistakes);
  }
}

}  // namespace

std::string Asset::Name() const {
  // A texture in the bundle "object/tree" is called "tree".
  return sprite.empty() ? fs::path(bundle).filename().string() : sprite;
}

// With "layout" alone, the row's first drawing is the layout itself. The word after the step
// counts as its file, so a step without a file has to come last.
std::string Asset::Layout() const {
  const auto step = std::ranges::find(how, "layout");
  if (step == how.end()) return {};
  if (step + 1 == how.end()) return files[0];
  return (fs::path("art") / step[1]).lexically_normal();
}

float Asset::Number(std::string_view step, int place) const {
  const auto at = std::ranges::find(how, step);
  // For "cut 0 336 640 360", place 2 gives 336. A missing step gives 0, because then the distance
  // to the end is 0. The test doesn't notice where the next step begins; MistakeIn has already
  // checked the number of arguments.
  return how.end() - at > place ? ToNumber(at[place]) : 0;
}

std::vector<Asset> ReadAssets(const fs::path& content, const Tables& tables, Mistakes& mistakes) {
  const std::string file = "tables/assets.csv";
  std::vector<Asset> assets;
  for (const base::CsvRow& row : base::ReadCsv(base::ReadFile(content / file).value_or(""))) {
    // The number of cells tells the two forms of a row apart.
    if (row.cells.size() == 3 || row.cells.size() == 4) {
      AddAll(row, content, tables, assets, mistakes);
    } else if (row.cells.size() != 7) {
      mistakes.Add(file, row.line, fmt::format("{} cells for 7 columns", row.cells.size()));
    } else if (row.line != 1 && row.cells[3] != "built in") {
      AddOne(row.line, row.cells, content, assets, mistakes);
    }
  }
  return assets;
}

// Keeps a reference to the art, which must outlive the painter.
AssetPainter::AssetPainter(const fs::path& content, const Art& art)
    : art_(art), colours_(base::ReadFile(content / "art/figure/colours.json").value_or("")) {
  const auto read = [&](const std::string& file) {
    std::string mistake;
    auto rig = engine::Rig::Read(base::ReadFile(content / file).value_or(""), &mistake);
    if (!rig) throw Mistake(file, 1, mistake);
    return rig;
  };
  rig_ = read("art/rig/front.json");
  read("art/rig/rear.json");  // not needed here, but the game reads it
}

std::vector<Drawing> AssetPainter::DrawingsOf(const Asset& asset) const {
  std::vector<Drawing> drawings;
  for (size_t i = 0; i < asset.files.size(); ++i) {
    Drawing drawing = art_.Read(asset.files[i]);
    drawing.shift = asset.shifts[i];
    if (asset.Is("colour")) {
      // The palette lists files relative to art/figure: "art/figure/front/hair_01.svg" becomes
      // "front/hair_01.svg".
      const std::string file = fs::path(asset.files[i]).lexically_relative("art/figure");
      drawing.svg =
          colours_.Recolour(std::move(drawing.svg), file, static_cast<size_t>(asset.Number("colour", 1)));
    }
    drawings.push_back(std::move(drawing));
  }
  return drawings;
}

// Has to name what Paint reads besides the row's drawings. If a step starts to use another file,
// add it here too.
std::vector<std::string> AssetPainter::OtherSources(const Asset& asset) const {
  std::vector<std::string> sources;
  for (const std::string& file : asset.files) {
    if (file.ends_with(".svg")) std::ranges::copy(art_.ShownIn(file), std::back_inserter(sources));
  }
  if (asset.Is("colour")) sources.emplace_back("art/figure/colours.json");
  if (asset.Is("figure")) sources.emplace_back("art/figure/cast.json");
  if (asset.Is("worn") || asset.Is("standing")) sources.emplace_back("art/rig/front.json");
  // Lists the first drawing of all six parts, even of those that PaintWorn leaves out.
  if (asset.Is("worn")) {
    for (const auto& [part, cell] : kCells)
      sources.push_back(fmt::format("art/figure/front/{}_01.svg", part));
  }
  return sources;
}

Piece AssetPainter::PaintFigure(const Asset& asset, const std::vector<SheetPart>& parts,
                                const engine::Rect& view, engine::Vec2 size, float density) const {
  const int width = Pixels(size.x, density), height = Pixels(size.y, density);
  // The sheet gets more detail when the picture is denser than the screen, as for prizes.
  const int zoom = density > kScreenDensity ? 4 : 2;
  // The method hides the free function of the same name, hence the qualifier.
  return {asset.Name(),
          tools::PaintFigure(*rig_, PaintSheet(*rig_, parts, zoom), "base", 0, view, width, height),
          size,
          {}};
}

// Shows an avatar in its first clothes, except for the part that the icon is for.
Piece AssetPainter::PaintWorn(const Asset& asset, const Drawing& drawing) const {
  const std::string worn = PartOf(asset.files[0]);
  const bool is_on_face = worn == "eye" || worn == "eyebrow" || worn == "mouth";
  std::vector<SheetPart> parts;
  for (const auto& [part, cell] : kCells) {
    // An icon for a part of the face shows just the base, eyes, brows and mouth.
    if (is_on_face && (part == "hair" || part == "clothes")) continue;
    parts.push_back(
        {cell, part == worn ? drawing : art_.Read(fmt::format("art/figure/front/{}_01.svg", part))});
  }
  const bool is_prize = worn == "clothes" || worn == "hair";
  // Throws if the file's name doesn't begin with one of the six parts; MakeBundle turns this into
  // a mistake in the row.
  return PaintFigure(asset, parts, kViews.at(worn), {108, 108}, is_prize ? kPrizeDensity : kScreenDensity);
}

Piece AssetPainter::Paint(const Asset& asset) const {
  const std::vector<Drawing> drawings = DrawingsOf(asset);
  // The order of these tests matters: worn, standing and figure return early, so cut, size and
  // icon have no effect on them.
  if (asset.Is("worn")) return PaintWorn(asset, drawings[0]);
  if (asset.Is("standing"))
    return PaintFigure(asset, {{"", drawings[0]}}, {-67.5f, -87, 135, 168}, {138, 172}, kScreenDensity);
  if (asset.Is("figure")) {  // a whole sheet, or parts: the skin of an avatar, or a complete figure
    std::vector<SheetPart> parts;
    for (size_t i = 0; i < drawings.size(); ++i) {
      const auto cell = kCells.find(PartOf(asset.files[i]));
      // A drawing that isn't one of the six parts gets no cell: it is a whole sheet.
      parts.push_back({cell == kCells.end() ? "" : cell->second, drawings[i]});
    }
    return {asset.Name(),
            PaintSheet(*rig_, parts, 1),
            rig_->sheet_size() * art_.SizeOfPerson(asset.files[0]),
            {}};
  }

  // Without a cut, the first drawing's canvas is the frame, even if others lie on top of it.
  engine::Rect cut = CanvasOf(drawings[0]);
  if (asset.Is("cut")) {
    cut = {asset.Number("cut", 1), asset.Number("cut", 2), asset.Number("cut", 3), asset.Number("cut", 4)};
  }
  engine::Vec2 size{cut.width, cut.height};
  // With "cut 0 0 640 360 size 320 180", the area appears at half its size.
  if (asset.Is("size")) size = {asset.Number("size", 1), asset.Number("size", 2)};
  if (asset.Is("icon")) {  // the painted part, centred in a square with a margin
    // A trial at density 1, where a pixel is one unit of the drawing, so the bounds can be added
    // to the cut's origin below.
    const engine::Rect painted =
        PaintedPart(tools::Paint(drawings, cut, Pixels(cut.width, 1), Pixels(cut.height, 1)));
    // The painted part fills 108 of 120 units. If it measures 54 by 90, the side is 100, and
    // scaled by 1.2 the 90 become 108, with a margin of 6 at both ends.
    const float side = std::max(painted.width, painted.height) * 120 / 108;
    cut = {cut.x + painted.Center().x - side / 2, cut.y + painted.Center().y - side / 2, side, side};
    size = {120, 120};
  }
  // The first match counts: an icon in an "object/" bundle has the density of a prize, not of a
  // map.
  const float density = asset.kind == "charamodel"            ? kAvatarDensity
                        : asset.Is("icon")                    ? kPrizeDensity
                        : asset.bundle.starts_with("object/") ? kMapDensity
                                                              : kScreenDensity;
  return DrawPiece(asset.Name(), drawings, cut, size, density);
}

}  // namespace tools
