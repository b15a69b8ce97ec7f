/*
 * Indexes the SVG drawings below the content folder by the names that layouts use, and renders
 * them into pieces. The constructor does all the indexing: it reads margins and sizes, scans the
 * folders and then resolves the built-in packs against the scanned files. Afterwards the lookups
 * only read these maps, while the drawings themselves are loaded from disk on each call. Draw
 * joins it all: name to file, file to pixels, then size and margins.
 */
#include "tools/build/art.h"

#include <array>
#include <stdexcept>
#include <utility>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"
#include "tools/build/json.h"
#include "tools/build/mistakes.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// Pictures in these folders are referred to without the folder.
constexpr std::array<std::string_view, 3> kBareFolders{"layouts/art", "art/ui", "art/ui/named"};

using Margins = std::map<std::string, engine::Margins, std::less<>>;

// Each row holds a picture and four numbers; rows of another length are skipped, a number that
// can't be read counts as 0, and the last row for a picture wins. Without the file there are no
// margins.
Margins ReadMargins(const fs::path& table) {
  Margins margins;
  for (const base::CsvRow& row : base::ReadCsv(base::ReadFile(table).value_or(""))) {
    if (row.cells.size() != 5) continue;
    const auto number = [&](size_t i) { return base::ReadNumber<float>(row.cells[i]).value_or(0); };
    margins[row.cells[0]] = {number(1), number(2), number(3), number(4)};
  }
  return margins;
}

// The sizes of people who are smaller or larger than usual, by the names of their sheets.
std::map<std::string, float> ReadSizes(const fs::path& content) {
  const std::string file = "art/figure/cast.json";
  std::map<std::string, float> sizes;
  const rapidjson::Document people = ReadJson(base::ReadFile(content / file).value_or(""), file);
  if (!people.IsArray()) throw Mistake(file, 1, "a list of people is expected");
  for (const auto& person : people.GetArray()) {
    if (!person.IsObject() || !person.HasMember("size")) continue;
    if (!person["size"].IsNumber() || !person.HasMember("id") || !person["id"].IsString())
      throw Mistake(file, 1, "whoever has a size has an id, and the size is a number");
    // Both sheets of a person get the size: the id staff_01 gives staff_01_front and
    // staff_01_rear.
    for (const char* view : {"_front", "_rear"})
      sizes[person["id"].GetString() + std::string(view)] = person["size"].GetFloat();
  }
  return sizes;
}

}  // namespace

// Margins and sizes are read through content_, as the parameter has been moved from by then. This
// relies on content_ being declared before them.
Art::Art(fs::path content)
    : content_(std::move(content)),
      margins_(ReadMargins(content_ / "layouts/stretch.csv")),
      sizes_(ReadSizes(content_)) {
  for (const fs::path top : {"art", "layouts/art"}) {
    for (const auto& entry : fs::recursive_directory_iterator(content_ / top)) {
      if (entry.path().extension() != ".svg") continue;
      const fs::path file = entry.path().lexically_relative(content_);
      // The folder must match exactly: a picture in another folder below art/ui keeps its folder
      // in its name.
      const bool bare = std::ranges::find(kBareFolders, file.parent_path().string()) != kBareFolders.end();
      // For example, art/ui/button_primary.svg becomes button_primary, and
      // art/food/dish_01_pancakes.svg becomes food/dish_01_pancakes. On a clash emplace keeps the
      // earlier file, which the message then names.
      const auto [first, is_new] = files_.emplace(
          bare ? file.stem() : fs::path(file).replace_extension().lexically_relative("art"), file);
      if (!is_new) throw Mistake(file, 1, "layouts would take it for " + first->second);
    }
  }
  const char* const list = "art/built_in.txt";
  int number = 0;
  const std::string text = base::ReadFile(content_ / list).value_or("");
  for (const std::string_view line : base::Split(text, '\n')) {
    // Counted before blank lines and comments are skipped, so that a mistake shows the real line
    // in the file.
    ++number;
    const std::string name(base::Trim(line));
    if (name.empty() || name[0] == '#') continue;
    // A line names either one picture, which makes a pack of its own, or a folder. This needs
    // files_ to be complete, so it comes after the scan.
    auto& pictures = built_in_[base::Replace(name, "../", "")] = Find(name) ? std::set{name} : Folder(name);
    if (pictures.empty()) throw Mistake(list, number, "nobody has drawn " + name);
  }
}

float Art::SizeOfPerson(const std::string& file) const {
  // The stem drops folder and extension, which leaves the name of the sheet as in ReadSizes.
  // People without an entry have size 1.
  const auto size = sizes_.find(fs::path(file).stem());
  return size == sizes_.end() ? 1 : size->second;
}

std::optional<std::string> Art::Find(std::string_view picture) const {
  const auto file = files_.find(picture);
  return file == files_.end() ? std::nullopt : std::optional(file->second);
}

std::set<std::string> Art::Folder(const std::string& folder) const {
  // Normalising turns art/../layouts/art into layouts/art, the form in which files_ holds its
  // paths.
  const fs::path path = (fs::path("art") / folder).lexically_normal();
  std::set<std::string> pictures;
  for (const auto& [picture, file] : files_) {
    // Only pictures directly in the folder count, not those in folders below it.
    if (fs::path(file).parent_path() == path) pictures.insert(picture);
  }
  return pictures;
}

bool Art::IsBuiltIn(const std::string& picture) const {
  return std::ranges::any_of(built_in_, [&](const auto& pack) { return pack.second.contains(picture); });
}

Drawing Art::Read(const std::string& file) const {
  auto svg = base::ReadFile(content_ / file);
  if (!svg) throw std::runtime_error("there is no drawing " + file);
  return {file, std::move(*svg), content_ / "art", {}};
}

// Searches the text for links instead of parsing it, and doesn't follow the drawings it finds to
// further ones.
std::vector<std::string> Art::ShownIn(const std::string& file) const {
  constexpr std::string_view kStart = "href=\"", kEnd = ".svg\"";
  std::vector<std::string> files;
  const std::string svg = Read(file).svg;
  for (size_t at = svg.find(kStart); at != std::string::npos; at = svg.find(kStart, at + 1)) {
    const std::string_view target = std::string_view(svg).substr(at + kStart.size());
    // The name keeps its closing quote, so that only links ending in .svg pass. Without a closing
    // quote, npos + 1 wraps to 0 and the name is empty.
    const std::string_view name = target.substr(0, target.find('"') + 1);
    if (name.ends_with(kEnd)) files.push_back("art/" + std::string(name.substr(0, name.size() - 1)));
  }
  return files;
}

Piece Art::Draw(const std::string& picture) const {
  const auto file = Find(picture);
  if (!file) throw std::runtime_error("nobody has drawn " + picture);
  const Drawing drawing = Read(*file);
  const engine::Rect canvas = CanvasOf(drawing);
  const float density = picture.starts_with("figure/") ? 1 : kScreenDensity;  // the rig uses their pixels
  // A canvas 100 units wide becomes 169 pixels at the screen's density (168.75 rounded).
  Piece piece = DrawPiece(picture, {drawing}, canvas, {canvas.width, canvas.height}, density);
  // Scaled after painting, so a person's size changes how large the piece is shown but not its
  // number of pixels.
  piece.size = piece.size * SizeOfPerson(*file);
  if (const auto margins = margins_.find(picture); margins != margins_.end()) piece.margins = margins->second;
  return piece;
}

Piece DrawPiece(std::string name, const std::vector<Drawing>& drawings, const engine::Rect& cut,
                engine::Vec2 size, float density) {
  // Pixels gives at least 1 in each direction, even for a tiny size. The margins stay empty here;
  // Draw adds them.
  return {std::move(name), Paint(drawings, cut, Pixels(size.x, density), Pixels(size.y, density)), size, {}};
}

}  // namespace tools
