#pragma once
// The tools for developers, for ./play --debug and --story.

#include <string>

#include "game/net/server_line.h"
#include "state/common/scene.h"

namespace game {

// Puts the tools' buttons over the title and the café, logs all replies of the server, and shows the end of
// the log on the screen.
class DebugTools : public Component {
 public:
  // Call it once, before the first scene.
  static void Create();

  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  state::Scene scene_ = state::Scene::None;
};

// Plays a script from the player's folder instead of showing the title, then opens the café. Throws if there
// is no such script.
void PlayLocalStory(std::string script);

}  // namespace game
