#pragma once
// The people of the café, drawn from downloaded pictures.

#include "engine/figure/figure.h"
#include "game/startup/asset_bundle_manager.h"
#include "state/player/game_data_avatar_info.h"

namespace game {

// Stands beside a Figure and gives it its looks. Nobody is seen until his pictures are there.
class PartAnimAnimMng : public Component {
 public:
  enum class ECharaAngle { Down, Up, Left, Right };

  // A clerk, by the id of his pictures.
  void ShowClerk(uint64_t charaId);
  // An avatar in these clothes.
  void ShowAvatar(const GameDataAvatarInfo::FigureParts& parts);

  void SetAngle(ECharaAngle angle);
  // Breathes, and blinks now and then.
  void Stand();
  // Is happy, with the face to the player. `didEnd` runs when that is over.
  void PlayHappy(std::function<void()> didEnd);

  void OnFrame(float delta) override;

 private:
  using View = Figure::View;

  Figure& figure() const { return *Get<Figure>(); }
  // Hands the only picture of a bundle on.
  void Load(const std::string& bundle, std::function<void(PicturePtr)> show);

  std::vector<AssetRef> bundles_;
  float eye_timer_ = 0;  // seconds until the eyes close or open
  bool are_eyes_closed_ = false;
};

}  // namespace game
