#pragma once
// The pictures of one pack, ready to be shown.

#include <filesystem>
#include <map>
#include <string>

#include "engine/draw/picture.h"
#include "engine/files/pack.h"

namespace engine {

// Costs next to nothing until a picture is drawn: only then its sheet is decoded. Pictures taken from it
// outlive it.
class Atlas : public PictureSource {
 public:
  explicit Atlas(Pack pack);

  PicturePtr Find(std::string_view name) override;
  // By name, in alphabetical order.
  const std::map<std::string, PicturePtr, std::less<>>& pictures() const { return pictures_; }
  // The template that the pack brings, as XML; empty if it brings none.
  const std::string& layout() const { return layout_; }

 private:
  std::map<std::string, PicturePtr, std::less<>> pictures_;
  std::string layout_;
};

// Lets FindPicture find what the packs in a folder and below it hold.
void AddPictures(const std::filesystem::path& folder);

}  // namespace engine
