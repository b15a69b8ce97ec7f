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
  void LoadCharaStand(uint64_t idChara, DidEnd didFinish = {});
  void LoadCharaStandStilDetail(uint64_t idChara, DidEnd didFinish = {});
  void LoadCharaStandStilPuzzle(uint64_t idChara, DidEnd didFinish = {});
  void LoadCharaStandStilFull(uint64_t idChara, DidEnd didFinish = {});
  void LoadMiniChara(uint64_t idChara, DidEnd didFinish = {});

  // Backgrounds; `path` is a bundle's name.
  void LoadBg(const std::string& path, DidEnd didFinish = {});
  void SetBgCard(uint64_t id, DidEnd didFinish = {});
  void LoadPuzzleSelectLocal(uint64_t id, DidEnd didFinish = {});
  void LoadPuzzleSelectWorld(uint64_t id, DidEnd didFinish = {});
  void LoadPuzzleSelectEventStage(uint64_t id, DidEnd didFinish = {});
  void LoadBeginnerMissionHelp(uint64_t id, DidEnd didFinish = {});

 private:
  void Load(AssetBundleDefine::AssetType type, const std::string& name, DidEnd didFinish);

  BundlePicture bundle_;
};

}  // namespace game
