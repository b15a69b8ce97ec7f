// Contact sheets: everything that a build has packed, side by side for the eye.

#include <cairo.h>
#include <fmt/format.h>

#include <filesystem>

#include "base/files.h"
#include "base/text.h"
#include "engine/files/pack.h"
#include "tools/commands.h"
#include "tools/picture/picture.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

constexpr int kCell = 150, kAcross = 16, kLetters = 11;

struct Entry {
  std::string name;
  Picture picture;
};

// Every picture of a pack, cut out of its sheets.
void Unpack(const engine::Pack& pack, std::vector<Entry>& entries) {
  std::vector<Picture> sheets;
  for (const engine::PackedSheet& sheet : pack.sheets) sheets.push_back(FromWebp(sheet.sizes[0]));
  for (const auto& [name, packed] : pack.pictures) {
    const Picture& sheet = sheets[packed.sheet];
    Picture picture(static_cast<int>(packed.area.width), static_cast<int>(packed.area.height));
    for (int y = 0; y < picture.height; ++y) {
      for (int x = 0; x < picture.width; ++x) {
        picture.At(x, y) = sheet.At(x + static_cast<int>(packed.area.x), y + static_cast<int>(packed.area.y));
      }
    }
    entries.push_back({name, std::move(picture)});
  }
}

cairo_surface_t* SurfaceOf(Picture& picture) {
  return cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(picture.pixels.data()),
                                             CAIRO_FORMAT_ARGB32, picture.width, picture.height,
                                             picture.width * 4);
}

// All entries with their names, each fitted into a cell on a mid-tone ground.
Picture ContactSheet(std::vector<Entry>& entries) {
  const int count = static_cast<int>(entries.size());
  Picture sheet(kCell * std::min(count, kAcross), (kCell + kLetters + 3) * ((count + kAcross - 1) / kAcross));
  cairo_surface_t* surface = SurfaceOf(sheet);
  cairo_t* pen = cairo_create(surface);
  cairo_set_source_rgb(pen, 0.72, 0.76, 0.74);
  cairo_paint(pen);
  cairo_select_font_face(pen, "sans", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
  for (int i = 0; i < count; ++i) {
    Entry& entry = entries[static_cast<size_t>(i)];
    const double x = i % kAcross * kCell, y = i / kAcross * (kCell + kLetters + 3);
    const double scale = std::min(1.0, (kCell - 6.0) / std::max(entry.picture.width, entry.picture.height));
    cairo_save(pen);
    cairo_translate(pen, x + (kCell - scale * entry.picture.width) / 2,
                    y + (kCell - scale * entry.picture.height) / 2);
    cairo_scale(pen, scale, scale);
    cairo_surface_t* picture = SurfaceOf(entry.picture);
    cairo_set_source_surface(pen, picture, 0, 0);
    cairo_paint(pen);
    cairo_surface_destroy(picture);
    cairo_restore(pen);
    cairo_set_source_rgb(pen, 0.2, 0.1, 0.1);
    cairo_set_font_size(pen,
                        std::min<double>(kLetters, 1.7 * kCell / std::max<size_t>(entry.name.size(), 1)));
    cairo_move_to(pen, x + 3, y + kCell + kLetters - 2);
    cairo_show_text(pen, entry.name.c_str());
  }
  cairo_destroy(pen);
  cairo_surface_destroy(surface);
  return sheet;
}

// The group that a pack's pictures are shown with: its folder and, in a bundle's name, what stands before the
// digits.
std::string GroupOf(fs::path file) {
  std::string name = file.replace_extension().string();
  name = name.substr(0, name.find_last_not_of("0123456789_") + 1);
  std::ranges::replace(name, '/', '-');
  return name;
}

}  // namespace

int Sheets(Arguments arguments) {
  if (arguments.size() != 2) {
    fmt::print(stderr, "usage: brammelden-content sheets BUILT FOLDER\n");
    return 2;
  }
  const fs::path built = arguments[0], folder = arguments[1];
  std::map<std::string, std::vector<Entry>> groups;
  for (const auto& file : fs::recursive_directory_iterator(built)) {
    if (file.path().extension() != ".pack" && file.path().extension() != ".dat") continue;
    const auto pack = engine::Pack::Read(base::ReadFile(file.path()).value_or(""));
    if (pack && !pack->pictures.empty())
      Unpack(*pack, groups[GroupOf(file.path().lexically_relative(built))]);
  }
  for (auto& [group, entries] : groups) {
    std::ranges::sort(entries, {}, &Entry::name);
    if (!base::WriteFile(folder / (group + ".png"), ToPng(ContactSheet(entries)))) {
      fmt::print(stderr, "can't write into {}\n", folder.string());
      return 1;
    }
  }
  fmt::print("{} sheets in {}\n", groups.size(), folder.string());
  return 0;
}

}  // namespace tools
