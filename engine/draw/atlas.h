#pragma once
// The pictures of a pack, ready to be drawn.

#include <filesystem>
#include <map>
#include <string>
#include <string_view>

#include "engine/draw/picture.h"
#include "engine/files/pack.h"

namespace engine {

// Creating one is cheap: a sheet is decoded only when one of its pictures is first drawn. Pictures may
// outlive the atlas.
class Atlas : public PictureSource {
 public:
  explicit Atlas(Pack pack);

  PicturePtr Find(std::string_view name) override;
  // By name, in alphabetical order.
  const std::map<std::string, PicturePtr, std::less<>>& pictures() const { return pictures_; }
  // The template that comes with the pack, as XML; empty if there is none.
  const std::string& layout() const { return layout_; }

 private:
  std::map<std::string, PicturePtr, std::less<>> pictures_;
  std::string layout_;
};

// Makes the pictures of all packs in a folder and its subfolders available to FindPicture.
void AddPictures(const std::filesystem::path& folder);

}  // namespace engine
