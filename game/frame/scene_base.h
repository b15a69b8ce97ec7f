#pragma once
// What runs a scene.

#include <any>
#include <functional>
#include <vector>

#include "engine/object/component.h"
#include "game/frame/common_define.h"
#include "game/names.h"

namespace game {

// What one scene hands to the next: each scene says what it understands.
using SceneArguments = std::vector<std::any>;

// The argument at a place, if there is one and it is a T; else null.
template <typename T>
const T* Argument(const SceneArguments& arguments, size_t place) {
  return place < arguments.size() ? std::any_cast<T>(&arguments[place]) : nullptr;
}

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

  bool AssetLoadOk = false;
  std::function<void()> AssetLoadCallBack;

  void OnCreate() override;

  // Null between two scenes.
  static SceneBase* Current();
};

// The one of the empty scene.
class BlankScene : public SceneBase {};

}  // namespace game
