#pragma once
// The place where a story plays.

#include <string>

#include "game/assets/ui_texture_asset_bundle.h"

namespace game {

class AdventureBackgroundController : public Component {
 public:
  // Shows another place; the old one stays until its picture is there.
  void Create(const std::string& path);
  bool IsLoading() const { return is_loading_; }
  // Switches the picture off or on.
  void Activate(bool on);
  // The paper behind the picture. Without it one sees the running game where no picture is.
  void ActivatePaper(bool on);
  // Where the picture stands, in units from the middle. A new one that is still to come stands there too.
  void Move(float x, float y);

  void OnFrame(float delta) override;

 private:
  Routine Load(std::string path);
  void Place();

  FIELDS(Ref<UITextureAssetBundle>, TextureBackground_);
  FIELDS(Ref<Object>, SpriteBackgroundBehind_);
  bool is_loading_ = false;
  std::optional<Vec3> move_to_;
};

}  // namespace game
