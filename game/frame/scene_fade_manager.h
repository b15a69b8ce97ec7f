#pragma once
// Changes of scenes, behind a black curtain.

#include <functional>
#include <optional>

#include "base/log.h"
#include "engine/object/object.h"
#include "game/frame/scene_base.h"
#include "game/uikit/input_manager.h"
#include "state/common/common_define.h"

namespace game {

// Seconds for fading out the old scene, and for fading in the new one.
struct FadeTimes {
  float out = state::CommonDefine::kSceneFadeTime;
  float in = state::CommonDefine::kSceneFadeTime;
};

// A black curtain over everything, which also blocks touches.
class SceneFadeManager : public Component {
 public:
  // Whether a change of scenes is running.
  static bool IsChanging();
  // Whether any curtain blocks touches.
  static bool IsCovering();

  // --- a separate curtain; the caller must lift it ---
  static SceneFadeManager& Create();
  // Close or open it within `seconds`. Another call interrupts these, and ends the routine that awaits them.
  Outcome FadeOut(float seconds) { return Draw(0, 1, seconds); }
  Outcome FadeIn(float seconds) { return Draw(1, 0, seconds); }
  // Opens it, then destroys it.
  Outcome Lift(float seconds);

  void OnCreate() override;

  // For Open and OpenFirst. `show` passes the record to the new scene.
  static Outcome ChangeTo(state::Scene scene, std::function<void()> show, FadeTimes times);
  static void StartScene(state::Scene scene);

 private:
  RoutineOf<bool> Change(state::Scene scene, std::function<void()> show, FadeTimes times);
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
Outcome Open(What what, FadeTimes times = {}) {
  const state::Scene scene = what.kLayout;
  return SceneFadeManager::ChangeTo(
      scene, [what = std::move(what)] { ShowInScene(what); }, times);
}

// The game's first scene, without a curtain.
template <SceneRecord What>
void OpenFirst(What what) {
  SceneFadeManager::StartScene(what.kLayout);
  ShowInScene(std::move(what));
}

}  // namespace game
