#include "tools/build/art.h"

#include <rapidjson/document.h>

#include <stdexcept>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// The pictures of these folders go by their bare names.
constexpr std::array<std::string_view, 3> kBareFolders{"layouts/art", "art/ui", "art/ui/named"};

using Margins = std::map<std::string, engine::Margins, std::less<>>;

Margins ReadMargins(const fs::path& table) {
  Margins margins;
  for (const base::CsvRow& row : base::ReadCsv(base::ReadFile(table).value_or(""))) {
    if (row.cells.size() != 5) continue;
    const auto number = [&](size_t i) { return base::ReadNumber<float>(row.cells[i]).value_or(0); };
    margins[row.cells[0]] = {number(1), number(2), number(3), number(4)};
  }
  return margins;
}

// Of those who aren't as large as the others, by the names of their sheets.
std::map<std::string, float> ReadSizes(const fs::path& cast) {
  std::map<std::string, float> sizes;
  rapidjson::Document people;
  people.Parse(base::ReadFile(cast).value_or("").c_str());
  if (!people.IsArray()) return sizes;
  for (const auto& person : people.GetArray()) {
    if (!person.IsObject() || !person.HasMember("size") || !person["size"].IsNumber()) continue;
    for (const char* view : {"_front", "_rear"})
      sizes[person["id"].GetString() + std::string(view)] = person["size"].GetFloat();
  }
  return sizes;
}

}  // namespace

Art::Art(fs::path content)
    : content_(std::move(content)),
      margins_(ReadMargins(content_ / "layouts/stretch.csv")),
      sizes_(ReadSizes(content_ / "art/figure/cast.json")) {
  for (const fs::path top : {"art", "layouts/art"}) {
    for (const auto& entry : fs::recursive_directory_iterator(content_ / top)) {
      if (entry.path().extension() != ".svg") continue;
      const fs::path file = entry.path().lexically_relative(content_);
      const bool bare = std::ranges::find(kBareFolders, file.parent_path().string()) != kBareFolders.end();
      files_[bare ? file.stem() : fs::path(file).replace_extension().lexically_relative("art")] = file;
    }
  }
  const std::string list = base::ReadFile(content_ / "art/built_in.txt").value_or("");
  for (const std::string_view line : base::Split(list, '\n')) {
    if (line.empty() || line[0] == '#') continue;
    const std::string name(line);
    built_in_[base::Replace(name, "../", "")] = Find(name) ? std::set{name} : Folder(name);
  }
}

float Art::SizeOfPerson(const std::string& file) const {
  const auto size = sizes_.find(fs::path(file).stem());
  return size == sizes_.end() ? 1 : size->second;
}

std::optional<std::string> Art::Find(std::string_view picture) const {
  const auto file = files_.find(picture);
  return file == files_.end() ? std::nullopt : std::optional(file->second);
}

std::set<std::string> Art::Folder(const std::string& folder) const {
  const fs::path path = (fs::path("art") / folder).lexically_normal();
  std::set<std::string> pictures;
  for (const auto& [picture, file] : files_) {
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
  return {std::move(*svg), content_ / "art", {}};
}

std::vector<std::string> Art::ShownIn(const std::string& file) const {
  constexpr std::string_view kStart = "href=\"", kEnd = ".svg\"";
  std::vector<std::string> files;
  const std::string svg = Read(file).svg;
  for (size_t at = svg.find(kStart); at != std::string::npos; at = svg.find(kStart, at + 1)) {
    const std::string_view target = std::string_view(svg).substr(at + kStart.size());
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
  const float density = picture.starts_with("figure/") ? 1 : kScreenDensity;  // the rig counts their pixels
  Piece piece = DrawPiece(picture, {drawing}, canvas, {canvas.width, canvas.height}, density);
  piece.size = piece.size * SizeOfPerson(*file);
  if (const auto margins = margins_.find(picture); margins != margins_.end()) piece.margins = margins->second;
  return piece;
}

Piece DrawPiece(std::string name, const std::vector<Drawing>& drawings, const engine::Rect& cut,
                engine::Vec2 size, float density) {
  return {std::move(name), Paint(drawings, cut, Pixels(size.x, density), Pixels(size.y, density)), size, {}};
}

}  // namespace tools
