#pragma once
// The scene that plays one story and then opens the café.

#include <string>

#include "game/frame/scene_base.h"
#include "state/story/adventure_model.h"

namespace game {

// Its layout says which story, and whether from the tables or from the player's folder. Takes the name of
// another one, which then comes from the folder.
class AdventureTestSceneController : public SceneBase {
 public:
  static void Describe(Description& d);

  void Init(const SceneArguments& param) override;
  void FadeEndComplete() override;

 private:
  AdventureModel::ReadMode ReadMode_ = AdventureModel::ReadMode::LoadedDat;
  std::string Script_;
};

}  // namespace game
