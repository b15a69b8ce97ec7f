#pragma once
// The first scene of a day.

#include <vector>

#include "game/frame/scene_base.h"

namespace wire {
struct UserLoginBonus;
}

namespace game {

class LoginBonusController;

// Shows the stamps that the server has given today, those of events first, and leads into the café. Its one
// argument is the server's reply, a std::shared_ptr<wire::ResponseLoginBonusGetList>.
class LoginBonusSceneBase : public SceneBase {
 public:
  static void Describe(Description& d);

  void Init(const SceneArguments& param) override;

 private:
  using Stamps = std::vector<std::shared_ptr<wire::UserLoginBonus>>;

  Routine ShowAll(Stamps stamps);

  Ref<Object> addPanelView_;
  Ref<LoginBonusController> LoginBonusControlScript_;  // the sheet of every day
};

}  // namespace game
