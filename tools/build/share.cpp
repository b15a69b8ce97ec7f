/*
 * Lists the products for the files that come with the game and for sample drawings of layouts. No
 * picture is drawn while the list is built: each pack carries a function that draws its pictures
 * when the workshop calls it. BuiltIn starts with the packs that Art defines and sorts the layout
 * files into two folders. AddNamed then walks the layouts to find out which further pictures need
 * a pack of their own.
 */
#include <algorithm>
#include <filesystem>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/layout/layout.h"
#include "tools/build/products.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// An absolute path replaces content/ when joined to it, in Copy and in DigestOf alike.
const char* const kFont = "/usr/share/fonts/truetype/motoya-l-maruberi/MTLmr3m.ttf";

// A pack of pictures that isn't a bundle.
Product PicturePack(const Art& art, const std::string& file, const std::set<std::string>& pictures) {
  Product product{file + ".pack", {}, std::string(kPictureForm), {}};
  // DigestOf puts the names of the sources into the digest too, so a pack is remade when the list
  // of its files changes.
  for (const std::string& picture : pictures) product.sources.push_back(art.Find(picture).value_or(picture));
  product.sources.emplace_back("layouts/stretch.csv");
  if (pictures.begin()->starts_with("figure/")) product.sources.emplace_back("art/figure/cast.json");
  // The set is copied because BuiltIn also passes temporary ones; art is only referenced and must
  // outlive the product.
  product.make = [&art, pictures] {
    std::vector<Piece> pieces;
    for (const std::string& picture : pictures) pieces.push_back(art.Draw(picture));
    engine::Pack pack;
    AddPictures(std::move(pieces), pack);
    return pack.Write();
  };
  return product;
}

// The pictures used by layouts: in the game, and only in their sample drawings.
struct Named {
  std::set<std::string> game, samples;
};

// Tries the words of each attribute as names of pictures and drops those that Art doesn't find. In
// a figure tag, the value "cat" also stands for figure/cat_front and figure/cat_rear.
void AddNamed(const engine::LayoutNode& node, const Art& art, Named& named) {
  const auto add = [&](const std::string& picture, bool is_sample) {
    if (art.Find(picture)) (is_sample ? named.samples : named.game).insert(picture);
  };
  for (const auto& [attribute, value] : node.attributes) {
    const bool is_sample = node.is_sample || attribute == "sample";
    std::string_view text = value;
    while (!text.empty()) {
      const size_t end = std::min(text.find_first_of(" :|,()"), text.size());
      const std::string word(text.substr(0, end));
      add(word, is_sample);
      for (const char* view : {"_front", "_rear"}) {
        if (node.tag == "figure" || is_sample) add("figure/" + word + view, is_sample);
      }
      // The last word has no separator after it, so end is the size and end + 1 would be too far.
      text.remove_prefix(std::min(end + 1, text.size()));
    }
  }
  for (const engine::LayoutNode& child : node.children) AddNamed(child, art, named);
}

}  // namespace

std::vector<Product> BuiltIn(const Sources& sources) {
  const Art& art = sources.art;
  std::vector<Product> products;
  for (const auto& [name, pictures] : art.built_in())
    products.push_back(PicturePack(art, "share/pictures/" + name, pictures));

  // Downloaded layouts are part of bundles; here they are needed only for sample drawings.
  std::set<std::string> downloaded;
  for (const Asset& asset : sources.assets) downloaded.insert(asset.Layout());
  for (const auto& entry : fs::recursive_directory_iterator(sources.content / "layouts")) {
    const std::string file = entry.path().lexically_relative(sources.content);
    if (entry.path().extension() != ".xml") continue;
    products.push_back(
        Copy(sources.content, file, (downloaded.contains(file) ? "samples/" : "share/") + file));
  }

  Named named;
  engine::LayoutReader layouts(sources.content / "layouts", engine::LayoutReader::Samples::Keep);
  for (const std::string& path : layouts.Paths()) {
    const engine::Layout* layout = layouts.Find(path);
    if (!layout) continue;
    for (const engine::LayoutNode& root : layout->roots) AddNamed(root, art, named);
  }
  // The set holds a picture once, however many layouts name it; Workshop::Make throws on two
  // products with the same path.
  for (const std::string& picture : named.game) {
    if (!art.IsBuiltIn(picture)) products.push_back(PicturePack(art, "share/pictures/" + picture, {picture}));
  }
  // For drawings of the layouts; not shipped with the game.
  for (const std::string& picture : named.samples) {
    if (art.IsBuiltIn(picture) || named.game.contains(picture)) continue;
    products.push_back(PicturePack(art, "samples/" + picture, {picture}));
  }

  products.push_back(Copy(sources.content, "art/rig/front.json", "share/figure/front.json"));
  products.push_back(Copy(sources.content, "art/rig/rear.json", "share/figure/rear.json"));
  products.push_back(Copy(sources.content, kFont, "share/font.ttf"));
  return products;
}

}  // namespace tools
