#pragma once
// The title: where the game begins, and begins again.

#include "game/frame/scene_base.h"
#include "game/startup/login_manager.h"
#include "game/startup/title_view.h"

namespace game {

// Logs the player in, then waits for a tap; a tap downloads what is new and leads into the café. Takes a
// flag: whether the game starts over, maybe for somebody else.
class TitleController : public SceneBase {
 public:
  static void Describe(Description& d);

  void Init(const SceneArguments& param) override;
  void OnStart() override;

  // A tap anywhere: past the notice, or into the game.
  void OnPanelTap();
  void OnGameStart();
  // Throws away what was downloaded.
  void OnCache();
  // Takes over a café from another machine.
  void OnTransfer();

 private:
  Routine Open();
  Routine Login();
  Routine EnterGame();
  Routine ClearCache();

  // Only one thing is begun at a time: true if nothing else is going on, which from now on is.
  bool TakeTap();

  Ref<TitleView> View_;
  Ref<LoginManager> login_;
  bool enable_tap_ = false;
  bool is_logging_in_ = false, wants_to_start_ = false;  // a tap that came too early counts later
};

}  // namespace game
