#pragma once
// What runs a scene.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// Base of every scene's controller: one component in its layout. Any scene can be the first one; it then
// brings up the game around it.
class SceneBase : public Component {
 public:
  // Nothing is being loaded any more. Comes before and after the scene fades in.
  virtual void AssetBundleLoadComplete() { asset_load_ok = true; }
  // The scene is in full view, and buttons work.
  virtual void FadeEndComplete() {}

  bool asset_load_ok = false;

  void OnCreate() override;

  // Null between two scenes.
  static SceneBase* Current();
};

// The controller of the scene that stands for a record:
//
//   struct ShowLoginBonuses {
//     static constexpr Scene kLayout = Scene::LoginBonus;
//     std::shared_ptr<wire::ResponseLoginBonusGetList> reply;
//   };
//   class LoginBonusSceneController : public SceneFor<ShowLoginBonuses> {
//     void Show(ShowLoginBonuses what) override;
//
//   Open(ShowLoginBonuses{reply});
template <typename What>
class SceneFor : public SceneBase {
 public:
  // Once, after OnStart; in the game's first scene before it.
  virtual void Show(What what) = 0;
};

// The one of the empty scene.
class BlankScene : public SceneBase {};

}  // namespace game
