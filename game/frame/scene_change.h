#pragma once
// Changes of scenes, behind a black curtain.

#include <concepts>
#include <functional>
#include <optional>
#include <type_traits>
#include <utility>

#include "base/log.h"
#include "engine/object/object.h"
#include "game/frame/scene_base.h"
#include "game/uikit/all_buttons.h"
#include "state/common/scene.h"

namespace game {

// Seconds for fading out the old scene, and for fading in the new one.
struct CurtainTimes {
  float darken = state::kSceneFadeTime;
  float uncover = state::kSceneFadeTime;
};

// A black curtain over everything, which also blocks touches.
class Curtain : public Component {
 public:
  // Whether a change of scenes is running.
  static bool IsChanging();
  // Whether any curtain blocks touches.
  static bool IsCovering();

  // --- a separate curtain; the caller must lift it ---
  static Curtain& Create();
  // Close or open it within `seconds`. Another call interrupts these, and ends the routine that awaits them.
  Outcome Darken(float seconds) { return Draw(0, 1, seconds); }
  Outcome Uncover(float seconds) { return Draw(1, 0, seconds); }
  // Opens it, then destroys it.
  Outcome Lift(float seconds);

  void OnCreate() override;

  // For Open and OpenFirst. `show` passes the record to the new scene.
  static Outcome ChangeTo(state::Scene scene, std::function<void()> show, CurtainTimes times);
  static void StartScene(state::Scene scene);

 private:
  RoutineOf<bool> Change(state::Scene scene, std::function<void()> show, CurtainTimes times);
  Outcome Draw(float from, float to, float seconds);
  Routine Fade(float from, float to, float seconds);
  void SetAlpha(float alpha);

  RoutineHandle fade_;
  std::optional<ButtonsHeld> held_;
};

// --- scenes, by their records; see SceneFor ---

template <typename What>
concept SceneRecord = std::same_as<std::remove_const_t<decltype(What::kLayout)>, state::Scene>;

template <SceneRecord What>
void ShowInScene(What what) {
  SceneBase* scene = SceneBase::Current();
  if (auto* screen = dynamic_cast<SceneFor<What>*>(scene)) return screen->Show(std::move(what));
  if (scene) base::LogError("{} shows something else", scene->object().name());
}

// Changes the scene: fades out, destroys the old scene, creates the new one, passes it the record, waits for
// its pictures and fades in. The buttons are disabled meanwhile. Returns true once the scene has faded in.
// Another change replaces one that is running, and ends the routine that awaits it.
template <SceneRecord What>
Outcome Open(What what, CurtainTimes times = {}) {
  const state::Scene scene = what.kLayout;
  return Curtain::ChangeTo(
      scene, [what = std::move(what)] { ShowInScene(what); }, times);
}

// The game's first scene, without a curtain.
template <SceneRecord What>
void OpenFirst(What what) {
  Curtain::StartScene(what.kLayout);
  ShowInScene(std::move(what));
}

}  // namespace game
