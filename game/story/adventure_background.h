#pragma once
// The background of a story.

#include <optional>
#include <string>

#include "game/assets/bundle_texture.h"

namespace game {

class AdventureBackground : public Component {
 public:
  // Shows another background; the old one stays until the new picture is loaded.
  void Create(const std::string& path);
  bool IsLoading() const { return is_loading_; }
  // Shows or hides the picture.
  void Activate(bool on);
  // Shows the paper behind the picture. Without it, the running game is visible beside the picture.
  void ActivatePaper(bool on);
  // Sets the position of the picture, in units from the centre; also that of a new one that is still loading.
  void Move(float x, float y);

 private:
  Routine Load(std::string path);
  void Place();

  FIELDS(Ref<BundleTexture>, TextureBackground_);
  FIELDS(Ref<Object>, SpriteBackgroundBehind_);
  bool is_loading_ = false;
  std::optional<Vec3> move_to_;
};

}  // namespace game
