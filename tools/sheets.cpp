// Contact sheets with everything that a build has packed.

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "base/files.h"
#include "base/text.h"
#include "engine/files/pack.h"
#include "tools/commands.h"
#include "tools/picture/figure.h"
#include "tools/picture/pen.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// In pixels: the side of the square for a picture, and the height of the strip for its name below.
constexpr int kCell = 150, kLetters = 14;

// A picture and the name to write below it.
struct Entry {
  std::string name;
  Picture picture;
};

// The contents of one contact sheet, often collected from several packs.
struct Group {
  std::vector<Entry> entries;
  // The longest row. AddPoses sets it to the number of animations, so that each figure fills a
  // row.
  int across = 16;
};

// Copies a picture from its sheet.
Picture CutOut(const Picture& sheet, const engine::Rect& area) {
  // The area is in pixels of this sheet and must lie within it, since At doesn't check.
  Picture picture(static_cast<int>(area.width), static_cast<int>(area.height));
  for (int y = 0; y < picture.height; ++y) {
    for (int x = 0; x < picture.width; ++x) {
      picture.At(x, y) = sheet.At(x + static_cast<int>(area.x), y + static_cast<int>(area.y));
    }
  }
  return picture;
}

// Adds the figure of a sheet in the middle of each of its animations.
void AddPoses(const std::string& name, const Picture& sheet, const engine::Rig& rig, Group& group) {
  // The animations of the first root stand for the whole rig. PaintFigure throws if another root
  // lacks one of them.
  group.across = static_cast<int>(rig.roots()[0].animations().size());
  for (const auto& [animation, keys] : rig.roots()[0].animations()) {
    // One pixel for each unit, as the picture is also 150 x 165.
    const engine::Rect view{-75, -90, 150, 165};
    group.entries.push_back(
        {name + " " + animation, PaintFigure(rig, sheet, animation, keys.length * 0.4f, view, kCell, 165)});
  }
}

// Draws all entries with their names, each scaled to its cell, on a medium grey background.
Picture ContactSheet(const Group& group) {
  // Needs at least one entry, because `across` is a divisor. The number of rows is rounded up: 17
  // entries at 16 across take (17 + 15) / 16 = 2 rows.
  const int count = static_cast<int>(group.entries.size()), across = std::min(count, group.across);
  Picture sheet(kCell * across, (kCell + kLetters) * ((count + across - 1) / across));
  const Pen pen(sheet);
  cairo_set_source_rgb(pen, 0.72, 0.76, 0.74);
  cairo_paint(pen);
  cairo_select_font_face(pen, "sans", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
  for (int i = 0; i < count; ++i) {
    const auto& [name, picture] = group.entries[static_cast<size_t>(i)];
    const double x = i % across * kCell, y = i / across * (kCell + kLetters);
    // Leaves a margin of 3 pixels and never enlarges. A picture of 288 x 100 gets the scale 144 /
    // 288 = 0.5.
    const double scale = std::min(1.0, (kCell - 6.0) / std::max(picture.width, picture.height));
    cairo_save(pen);
    cairo_translate(pen, x + (kCell - scale * picture.width) / 2, y + (kCell - scale * picture.height) / 2);
    cairo_scale(pen, scale, scale);
    // Cairo keeps its own reference to the surface after the temporary source is gone; the pixels
    // belong to the entry.
    cairo_set_source_surface(pen, Source(picture), 0, 0);
    cairo_paint(pen);
    cairo_restore(pen);
    cairo_set_source_rgb(pen, 0.2, 0.1, 0.1);
    // Long names get smaller letters to fit the cell: 50 characters give 255 / 51 = 5, while up to
    // 22 keep the full 11.
    cairo_set_font_size(pen, std::min(11.0, 1.7 * kCell / static_cast<double>(name.size() + 1)));
    cairo_move_to(pen, x + 3, y + kCell + kLetters - 4);
    cairo_show_text(pen, name.c_str());
  }
  return sheet;
}

// "share-ui" for share/pictures/ui/named.pack, "furniture" for served/furniture/android/icon/….dat.
std::string GroupOf(const fs::path& file) {
  // Expects a path relative to the build. Below share, the third element gives the name, without
  // its extension if it is a file.
  auto folder = file.begin();
  if (*folder++ == "served") return *folder;
  return "share-" + (++folder)->stem().string();
}

}  // namespace

int Sheets(Arguments arguments) {
  if (arguments.size() != 2) {
    fmt::print(stderr, "usage: brammelden-content sheets BUILT FOLDER\n");
    return 2;
  }
  const fs::path built = arguments[0], folder = arguments[1];
  std::map<std::string, std::shared_ptr<const engine::Rig>> rigs;
  for (const char* view : {"front", "rear"}) {
    // A rig may be null here. The pictures of its figures are then cut out like any others.
    rigs[view] = engine::Rig::Read(
        base::ReadFile(built / "share/figure" / (std::string(view) + ".json")).value_or(""));
  }
  // Sorted, so that the entries don't depend on the order in which the file system lists them.
  std::set<fs::path> files;
  for (const char* top : {"share", "served"}) {
    for (const auto& file : fs::recursive_directory_iterator(built / top)) {
      const fs::path kind = file.path().extension();
      if (kind == ".pack" || kind == ".dat") files.insert(file.path());
    }
  }
  std::map<std::string, Group> groups;
  for (const fs::path& file : files) {
    const auto pack = engine::Pack::Read(base::ReadFile(file).value_or(""));
    if (!pack || pack->pictures.empty()) continue;
    std::vector<Picture> sheets;
    // Areas in a pack are applied to the first size without scaling. The order must stay that of
    // the pack, since pictures refer to their sheet by index.
    for (const engine::PackedSheet& sheet : pack->sheets) sheets.push_back(FromWebp(sheet.sizes[0]));
    // The layout's text tells figures from other packs, and "rear" anywhere in it selects the
    // other rig.
    const bool is_figure = pack->layout.starts_with("<figure"),
               is_rear = pack->layout.find("rear") != std::string::npos;
    const std::string view = is_rear ? "rear" : "front";
    Group& group = groups[is_figure ? "figures-" + view : GroupOf(file.lexically_relative(built))];
    for (const auto& [name, picture] : pack->pictures) {
      const std::string bundle = file.stem();
      if (is_figure && rigs[view]) {
        // Poses use the first sheet of the pack, whatever sheet the picture names.
        AddPoses(name, sheets[0], *rigs[view], group);
      } else {
        // Small packs share a group with many others, so the file's name goes in front to tell
        // their pictures apart, unless it is the same.
        const bool is_alone = pack->pictures.size() < 5 && bundle != name && file.extension() == ".dat";
        group.entries.push_back(
            {is_alone ? bundle + " " + name : name, CutOut(sheets[picture.sheet], picture.area)});
      }
    }
  }
  for (const auto& [name, group] : groups) {
    // Stops at the first failure; sheets written before it remain.
    if (!base::WriteFile(folder / (name + ".png"), ToPng(ContactSheet(group)))) {
      fmt::print(stderr, "can't write into {}\n", folder.string());
      return 1;
    }
  }
  fmt::print("{} sheets in {}\n", groups.size(), folder.string());
  return 0;
}

}  // namespace tools
