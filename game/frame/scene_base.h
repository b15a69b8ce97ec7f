#pragma once
// The controller of a scene.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// The base of all scenes' controllers; each scene's layout has one. Any scene can be the first one, which
// then creates the rest of the game.
class SceneBase : public Component {
 public:
  // Called when nothing is being loaded any more, before and after the scene fades in.
  virtual void AssetBundleLoadComplete() { asset_load_ok = true; }
  // Called when the scene has faded in, and buttons work.
  virtual void FadeEndComplete() {}

  bool asset_load_ok = false;

  void OnCreate() override;

  // Null between two scenes.
  static SceneBase* Current();
};

// The controller of the scene for a record:
//
//   struct ShowLoginBonuses {
//     static constexpr Scene kLayout = Scene::LoginBonuses;
//     std::shared_ptr<wire::ResponseLoginBonusGetList> reply;
//   };
//   class LoginBonusesScene : public SceneFor<ShowLoginBonuses> {
//     void Show(ShowLoginBonuses what) override;
//
//   Open(ShowLoginBonuses{reply});
template <typename What>
class SceneFor : public SceneBase {
 public:
  // Called once, after OnStart; in the game's first scene before it.
  virtual void Show(What what) = 0;
};

// The controller of the empty scene.
class BlankScene : public SceneBase {};

}  // namespace game
