#pragma once
// What runs a scene.

#include <functional>

#include "engine/object/component.h"
#include "game/uikit/arguments.h"
#include "state/common/common_define.h"

namespace game {

// What one scene hands to the next.
using SceneArguments = Arguments;

// Base of every scene's controller: one component in its layout. Any scene can be the first one; it then
// brings up the game around it.
class SceneBase : public Component {
 public:
  // Once, when the scene was entered with arguments; there may be none in the list.
  virtual void Init(const SceneArguments& param) {}
  // Nothing is being loaded any more. Comes before and after the scene fades in.
  virtual void AssetBundleLoadComplete();
  // The scene is in full view, and buttons work.
  virtual void FadeEndComplete() {}

  bool asset_load_ok = false;
  std::function<void()> asset_load_callback;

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
  virtual void Show(What what) = 0;

  void Init(const SceneArguments& param) final {
    const What* what = Argument<What>(param, 0);
    Show(what ? *what : What());
  }
};

// The one of the empty scene.
class BlankScene : public SceneBase {};

}  // namespace game
