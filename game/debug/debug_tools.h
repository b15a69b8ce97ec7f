#pragma once
// What ./play --debug and --story bring: tools for whoever builds the game.

#include <string>

#include "game/net/net_manager.h"
#include "state/common/common_define.h"

namespace game {

// Puts the tools' buttons over the title and the café, writes all that the server answers into the log, and
// shows the log's end on the screen.
class DebugTools : public Component {
 public:
  // Before the first scene, once.
  static void Create();

  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  state::Scene scene_ = state::Scene::None;
};

// Plays a script from the player's folder as soon as the game is loaded, then opens the café. It takes the
// place of the title.
void PlayLocalStory(std::string script);

}  // namespace game
