#pragma once
// From one scene to another, behind a curtain of black.

#include <functional>
#include <optional>

#include "base/log.h"
#include "engine/object/object.h"
#include "game/frame/scene_base.h"
#include "game/uikit/input_manager.h"
#include "state/common/common_define.h"

namespace game {

// Seconds in which the curtain closes over the old scene, and opens on the new one.
struct FadeTimes {
  float out = state::CommonDefine::kSceneFadeTime;
  float in = state::CommonDefine::kSceneFadeTime;
};

// A black curtain over everything, which also keeps touches from what lies behind it.
class SceneFadeManager : public Component {
 public:
  // A change is under way.
  static bool IsChanging();
  // Some curtain keeps touches from the screen.
  static bool IsCovering();

  // --- a curtain of one's own; who makes it lifts it ---
  static SceneFadeManager& Create();
  // Draws it closed, or open, in so many seconds. Another call takes the place of one that runs, and whoever
  // awaits that one ends.
  Outcome FadeOut(float seconds) { return Draw(0, 1, seconds); }
  Outcome FadeIn(float seconds) { return Draw(1, 0, seconds); }
  // Draws it open for good: then it ends.
  Outcome Lift(float seconds);

  void OnCreate() override;

  // For Open and OpenFirst. `show` hands the new scene its record.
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

// --- scenes, by the records that they stand for; see SceneFor ---

template <typename What>
concept SceneRecord = std::same_as<std::remove_const_t<decltype(What::kLayout)>, state::Scene>;

template <SceneRecord What>
void ShowInScene(What what) {
  SceneBase* scene = SceneBase::Current();
  if (auto* screen = dynamic_cast<SceneFor<What>*>(scene)) return screen->Show(std::move(what));
  if (scene) base::LogError("{} shows something else", scene->object().name());
}

// Changes the scene: fades out, puts the old scene away, makes the new one, shows it the record, waits for
// its pictures and fades in. Buttons do nothing meanwhile. Gives true once the scene is in full view. Another
// change takes the place of one that is under way, and whoever awaits that one ends.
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
