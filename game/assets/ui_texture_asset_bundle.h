#pragma once
// Large downloaded pictures.

#include <functional>
#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/bundle_picture.h"

namespace game {

// Shows the one picture of a bundle; otherwise it is like UISpriteAssetBundle.
class UITextureAssetBundle : public Texture {
 public:
  using DidEnd = std::function<void(bool)>;

  static void Describe(Description& d);

  // People: standing, in the card's detail, in the puzzle, filling the screen, small.
  void LoadCharacterStand(uint64_t character_id, DidEnd did_finish = {});
  void LoadCharacterStandStillDetail(uint64_t character_id, DidEnd did_finish = {});
  void LoadCharacterStandStillPuzzle(uint64_t character_id, DidEnd did_finish = {});
  void LoadCharacterStandStillFull(uint64_t character_id, DidEnd did_finish = {});
  void LoadMiniCharacter(uint64_t character_id, DidEnd did_finish = {});

  // Backgrounds; `path` is a bundle's name.
  void LoadBackground(const std::string& path, DidEnd did_finish = {});
  void SetBackgroundCard(uint64_t id, DidEnd did_finish = {});
  void LoadPuzzleSelectLocal(uint64_t id, DidEnd did_finish = {});
  void LoadPuzzleSelectWorld(uint64_t id, DidEnd did_finish = {});
  void LoadPuzzleSelectEventStage(uint64_t id, DidEnd did_finish = {});
  void LoadBeginnerMissionHelp(uint64_t id, DidEnd did_finish = {});

 private:
  void Load(AssetBundleDefine::AssetType type, const std::string& name, DidEnd did_finish);

  BundlePicture Bundle_;
};

}  // namespace game
