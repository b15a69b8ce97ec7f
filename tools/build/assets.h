#pragma once
// tables/assets.csv: the drawing for each row and picture name, and the bundle that contains it.

#include <algorithm>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "tools/build/art.h"
#include "tools/build/colours.h"
#include "tools/build/mistakes.h"
#include "tools/build/tables.h"
#include "tools/picture/figure.h"

namespace tools {

// A row: a picture of a bundle, or the layout of a template.
struct Asset {
  int line = 0;
  std::string table, id;     // the row that it belongs to; empty if there is none
  std::string kind, bundle;  // "foodicon", "at_foodp1000"
  std::string sprite;        // its name in an atlas; empty for a texture, which has the name of its bundle
  std::vector<std::string> files;    // relative to content/, the first at the bottom
  std::vector<engine::Vec2> shifts;  // position of each drawing
  std::vector<std::string> how;      // steps, each followed by its arguments

  std::string Name() const;
  // The layout of a template, relative to content/; empty for other rows.
  std::string Layout() const;
  bool Is(std::string_view step) const { return std::ranges::find(how, step) != how.end(); }
  // The argument at position `place` (from 1) of a step.
  float Number(std::string_view step, int place) const;
};

std::vector<Asset> ReadAssets(const std::filesystem::path& content, const Tables& tables, Mistakes& mistakes);

// For parts of the avatar, which the dressing room shows enlarged. Figures use the same resolution for their
// sheets.
constexpr float kAvatarDensity = 2;

// Paints the pictures that the rows describe. Any thread.
class AssetPainter {
 public:
  AssetPainter(const std::filesystem::path& content, const Art& art);

  Piece Paint(const Asset& asset) const;
  // Files other than its own that affect the picture.
  std::vector<std::string> OtherSources(const Asset& asset) const;

 private:
  std::vector<Drawing> DrawingsOf(const Asset& asset) const;
  Piece PaintFigure(const Asset& asset, const std::vector<SheetPart>& parts, const engine::Rect& view,
                    engine::Vec2 size, float density) const;
  Piece PaintWorn(const Asset& asset, const Drawing& drawing) const;

  const Art& art_;
  Colours colours_;
  std::shared_ptr<const engine::Rig> rig_;
};

}  // namespace tools
