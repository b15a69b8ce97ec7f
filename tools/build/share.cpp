#include <pugixml.hpp>

#include "base/files.h"
#include "base/text.h"
#include "tools/build/products.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

const char* const kFont = "/usr/share/fonts/truetype/motoya-l-maruberi/MTLmr3m.ttf";

// A built-in pack of pictures.
Product PicturePack(const Art& art, const std::string& name, const std::set<std::string>& pictures) {
  Product product{"share/pictures/" + name + ".pack", {}, "pictures 2", {}};
  for (const std::string& picture : pictures) product.sources.push_back(art.Find(picture).value_or(picture));
  product.sources.emplace_back("layouts/stretch.csv");
  product.make = [&art, pictures] {
    std::vector<Piece> pieces;
    for (const std::string& picture : pictures) pieces.push_back(art.Draw(picture));
    engine::Pack pack;
    AddPictures(std::move(pieces), pack);
    return pack.Write();
  };
  return product;
}

// Every picture that a layout names anywhere but in what only its drawing shows.
void AddNamed(const pugi::xml_node& node, const Art& art, std::set<std::string>& pictures) {
  if (std::string_view(node.name()) == "sample") return;
  if (std::string_view(node.name()) == "figure") {
    for (const char* view : {"_front", "_rear"}) {
      const std::string sheet = std::string("figure/") + node.attribute("look").value() + view;
      if (art.Find(sheet)) pictures.insert(sheet);
    }
  }
  for (const pugi::xml_attribute attribute : node.attributes()) {
    if (std::string_view(attribute.name()) == "sample") continue;
    std::string_view text = attribute.value();
    while (!text.empty()) {
      const size_t end = std::min(text.find_first_of(" :|,()"), text.size());
      if (art.Find(text.substr(0, end))) pictures.emplace(text.substr(0, end));
      text.remove_prefix(std::min(end + 1, text.size()));
    }
  }
  for (const pugi::xml_node child : node) AddNamed(child, art, pictures);
}

}  // namespace

std::vector<Product> BuiltIn(const Sources& sources) {
  const Art& art = sources.art;
  std::vector<Product> products;
  for (const auto& [name, pictures] : art.built_in()) products.push_back(PicturePack(art, name, pictures));

  // Layouts that are downloaded stand in the bundles instead.
  std::set<std::string> named, downloaded;
  for (const Asset& asset : sources.assets) downloaded.insert(asset.Layout());
  for (const auto& entry : fs::recursive_directory_iterator(sources.content / "layouts")) {
    const std::string file = entry.path().lexically_relative(sources.content);
    if (entry.path().extension() != ".xml" || downloaded.contains(file)) continue;
    products.push_back(Copy(sources.content, file, "share/" + file));
    pugi::xml_document layout;
    if (layout.load_file(entry.path().c_str())) AddNamed(layout, art, named);
  }
  for (const std::string& picture : named) {
    if (!art.IsBuiltIn(picture)) products.push_back(PicturePack(art, picture, {picture}));
  }

  products.push_back(Copy(sources.content, "art/rig/front.json", "share/figure/front.json"));
  products.push_back(Copy(sources.content, "art/rig/rear.json", "share/figure/rear.json"));
  products.push_back(Copy(sources.content, kFont, "share/font.ttf"));
  return products;
}

}  // namespace tools
