#pragma once
// tables/assets.csv: which drawing stands for which row and picture name, and in which bundle it lies.

#include <string>
#include <vector>

#include "tools/build/art.h"
#include "tools/build/colours.h"
#include "tools/build/mistakes.h"
#include "tools/build/tables.h"
#include "tools/picture/figure.h"

namespace tools {

// A row: one picture of a bundle, or the layout of a template.
struct Asset {
  int line = 0;
  std::string table, id;     // the row that it belongs to; empty for what belongs to none
  std::string kind, bundle;  // "foodicon", "at_foodp1000"
  std::string sprite;        // its name in an atlas; empty for a texture, which is called like its bundle
  std::vector<std::string> files;    // drawings below content/, the first at the bottom
  std::vector<engine::Vec2> shifts;  // where each lies
  std::vector<std::string> how;      // steps: words with their numbers behind them

  std::string Name() const;
  // The layout of a template's row, below content/; empty for other rows.
  std::string Layout() const;
  bool Is(std::string_view step) const { return std::ranges::find(how, step) != how.end(); }
  // The number that stands `place` words behind a step, counted from 1.
  float Number(std::string_view step, int place) const;
};

std::vector<Asset> ReadAssets(const std::filesystem::path& content, const Tables& tables, Mistakes& mistakes);

// Of an avatar's parts, which the dressing room shows large. Figures paint their sheets as fine.
constexpr float kAvatarDensity = 2;

// Paints what the rows describe. Any thread.
class AssetPainter {
 public:
  AssetPainter(const std::filesystem::path& content, const Art& art);

  Piece Paint(const Asset& asset) const;
  // Files besides its own that decide about the picture.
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
