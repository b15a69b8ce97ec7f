/*
 * Groups the assets by kind and bundle and describes each group as a product: its path, a recipe,
 * its sources and a function that makes it. Bundles only prepares this; pictures are painted when
 * that function calls MakeBundle. BundleLists runs afterwards, since it asks the workshop about
 * the finished files. The groups hold pointers into the assets of Sources, which must outlive the
 * products and stay unchanged.
 */
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <exception>
#include <map>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "base/text.h"
#include "tools/build/assets.h"
#include "tools/build/first_steps.h"
#include "tools/build/products.h"

namespace tools {
namespace {

// The maximum width of a tile, because larger scenery shouldn't be a single texture.
constexpr float kTile = 1024;

// The bundles and their lists both use this, so that BundleLists looks up the same paths.
// "foodicon" and "at_foodp1000" give "served/foodicon/android/at_foodp1000.dat".
std::string PathOf(const std::string& kind, const std::string& name) {
  return fmt::format("served/{}/android/{}.dat", kind, name);
}

// Replaces a sprite with scenery, which may be as large as a map, by several tiles.
void AddTiles(pugi::xml_node sprite, const Art& art, std::vector<Piece>& pieces) {
  // A copy, because removing the attribute below destroys its text.
  const std::string picture = sprite.attribute("picture").value();
  // OwnSprites chooses only sprites whose picture can be found, so there is a drawing here.
  const Drawing drawing = art.Read(*art.Find(picture));
  const engine::Rect canvas = CanvasOf(drawing);
  // A canvas 2500 wide gets 3 tiles of about 833 each, rather than two full ones and a narrow
  // rest.
  const int across = static_cast<int>(std::ceil(canvas.width / kTile));
  const int down = static_cast<int>(std::ceil(canvas.height / kTile));
  const engine::Vec2 size{canvas.width / static_cast<float>(across),
                          canvas.height / static_cast<float>(down)};
  // The sprite itself becomes an object that holds the tiles. Its other attributes remain.
  sprite.remove_attribute("picture");
  sprite.set_name("object");
  for (int y = 0; y < down; ++y) {
    for (int x = 0; x < across; ++x) {
      const engine::Rect cut{canvas.x + size.x * static_cast<float>(x),
                             canvas.y + size.y * static_cast<float>(y), size.x, size.y};
      pieces.push_back(DrawPiece(fmt::format("{} {},{}", picture, x, y), {drawing}, cut, size, 1));
      pugi::xml_node tile = sprite.append_child("sprite");
      tile.append_attribute("picture") = pieces.back().name.c_str();
      // The tile's centre, measured from the canvas's centre, with y pointing up. On a canvas of
      // 2048 by 2048, the first tile's centre is at 512,512 from the top left, which gives
      // -512,512.
      tile.append_attribute("at") = fmt::format("{},{}", cut.x + size.x / 2 - canvas.x - canvas.width / 2,
                                                canvas.y + canvas.height / 2 - cut.y - size.y / 2)
                                        .c_str();
    }
  }
}

// The sprites of a template whose pictures don't come with the game.
std::vector<pugi::xml_node> OwnSprites(const pugi::xml_document& layout, const Art& art) {
  // Collected before anything changes, so the tiles that AddTiles inserts aren't split again. The
  // nodes belong to the layout, which must outlive them.
  std::vector<pugi::xml_node> sprites;
  for (const pugi::xpath_node& sprite : layout.select_nodes("//sprite[@picture]")) {
    const char* picture = sprite.node().attribute("picture").value();
    if (art.Find(picture) && !art.IsBuiltIn(picture)) sprites.push_back(sprite.node());
  }
  return sprites;
}

// Adds a template: its layout, and the pictures in it that don't come with the game.
void AddLayout(const std::string& text, const Sources& sources, std::vector<Piece>& pieces,
               engine::Pack& pack) {
  pugi::xml_document layout;
  if (const auto result = layout.load_string(text.c_str()); !result)
    throw std::runtime_error(result.description());
  // This loop has to finish before the tiles are added: they go into the same vector, and no
  // object has their names.
  for (const Piece& piece : pieces) {  // pictures for objects of the layout
    pugi::xml_node object =
        layout.find_node([&](pugi::xml_node node) { return piece.name == node.attribute("name").value(); });
    if (!object) throw std::runtime_error("the layout has no object " + piece.name);
    // The picture takes the place of the object's sample.
    object.remove_attribute("sample");
    object.append_attribute("picture") = piece.name.c_str();
  }
  for (const pugi::xml_node& sprite : OwnSprites(layout, sources.art)) AddTiles(sprite, sources.art, pieces);
  std::ostringstream out;
  layout.save(out, "", pugi::format_raw | pugi::format_no_declaration);
  pack.layout = out.str();
}

// The assets are one group of ByBundle, so there is at least one. The first decides whether the
// bundle has a layout or is a figure.
std::string MakeBundle(const std::vector<const Asset*>& assets, const Sources& sources) {
  engine::Pack pack;
  std::vector<Piece> pieces;
  for (const Asset* asset : assets) {
    // This row's drawing is the layout itself, so there is no picture to paint.
    if (asset->Layout() == asset->files[0]) continue;
    try {
      pieces.push_back(sources.painter.Paint(*asset));
    } catch (const Mistake&) {
      throw;
    } catch (const std::exception& error) {
      throw Mistake("tables/assets.csv", asset->line, error.what());
    }
  }
  if (const std::string layout = assets[0]->Layout(); !layout.empty()) {
    AddLayout(base::ReadFile(sources.content / layout).value_or(""), sources, pieces, pack);
  }
  if (assets[0]->Is("figure")) {
    pack.layout = fmt::format("<figure view=\"{}\" look=\"{}\"/>",
                              *(std::ranges::find(assets[0]->how, "figure") + 1), assets[0]->Name());
  }
  AddPictures(std::move(pieces), pack);
  return pack.Write();
}

using Grouped = std::map<std::pair<std::string, std::string>, std::vector<const Asset*>>;

// By kind and bundle.
Grouped ByBundle(const Sources& sources) {
  Grouped bundles;
  for (const Asset& asset : sources.assets) bundles[{asset.kind, asset.bundle}].push_back(&asset);
  return bundles;
}

}  // namespace

std::vector<Product> Bundles(const Sources& sources) {
  std::vector<Product> products;
  for (const auto& [key, assets] : ByBundle(sources)) {
    // The recipe describes what shapes the bundle apart from its source files: names, steps,
    // positions and the avatar's density.
    Product product{PathOf(key.first, key.second), {}, std::string(kPictureForm), {}};
    for (const Asset* asset : assets) {
      product.recipe += fmt::format("\n{} {}", asset->Name(), fmt::join(asset->how, " "));
      // Paint returns a figure before it chooses a density, so a figure's recipe doesn't contain
      // this one.
      if (asset->kind == "charamodel" && !asset->Is("figure"))
        product.recipe += fmt::format(" {}", kAvatarDensity);
      for (const engine::Vec2 shift : asset->shifts)
        product.recipe += fmt::format(" {},{}", shift.x, shift.y);
      const auto others = sources.painter.OtherSources(*asset);
      product.sources.insert(product.sources.end(), asset->files.begin(), asset->files.end());
      product.sources.insert(product.sources.end(), others.begin(), others.end());
    }
    // MakeBundle also draws the layout's own scenery, so those drawings are sources too. A layout
    // that can't be parsed is reported there, not here.
    if (const std::string layout = assets[0]->Layout(); !layout.empty()) {
      product.sources.push_back(layout);
      pugi::xml_document document;
      document.load_file((sources.content / layout).c_str());
      for (const pugi::xml_node& sprite : OwnSprites(document, sources.art)) {
        product.sources.push_back(*sources.art.Find(sprite.attribute("picture").value()));
      }
    }
    // The pointers are copied, because the groups are gone when this runs; Sources is only
    // referred to.
    product.make = [assets, &sources] { return MakeBundle(assets, sources); };
    products.push_back(std::move(product));
  }
  return products;
}

std::vector<Product> BundleLists(const Sources& sources, const Workshop& workshop) {
  const FirstSteps first_steps(sources.content);
  std::map<std::string, std::string> lists;
  for (const auto& [key, assets] : ByBundle(sources)) {
    const auto& [kind, name] = key;
    const Workshop::Made& made = workshop.About(PathOf(kind, name));
    // The checksum appears twice, in decimal and as 32 hexadecimal digits: 255 is followed by 30
    // zeros and "ff".
    const std::string line = fmt::format("{0}.dat,1,{1},{1:032x},{2}\n", name, made.crc, made.size);
    // A kind's list has the name of the kind itself. If no bundle of a kind is needed for the
    // first steps, that kind gets no tutorial list.
    lists[PathOf(kind, kind)] += line;
    if (first_steps.Need(kind, name)) lists[PathOf(kind, "tutorial_" + kind)] += line;
  }
  std::vector<Product> products;
  // The text is its own recipe, so any change in a list shows there without source files.
  for (const auto& [path, list] : lists) products.push_back({path, {}, list, [list] { return list; }});
  return products;
}

}  // namespace tools
