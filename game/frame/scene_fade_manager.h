#pragma once
// From one scene to another, behind a curtain of black.

#include <functional>
#include <optional>

#include "engine/draw/picture.h"
#include "game/frame/scene_base.h"
#include "game/uikit/input_manager.h"

namespace game {

// A black curtain over everything, which also keeps touches from what lies behind it.
class SceneFadeManager : public Component {
 public:
  // Changes the scene: fades out, puts the old scene away, makes the new one, gives it its arguments, waits
  // for its pictures and fades in. Buttons do nothing meanwhile. Without a list of arguments the scene gets
  // no Init and is shown at once. The curtain ends with the change.
  static SceneFadeManager& LoadScene(state::Scene scene, std::optional<SceneArguments> param,
                                     bool is_waiting_for_assets = true,
                                     float fade_out_time = state::CommonDefine::kSceneFadeTime,
                                     float fade_in_time = state::CommonDefine::kSceneFadeTime);
  // Told when the new scene is in full view.
  std::function<void()> on_fade_in_finished;

  // The game's first scene, without a curtain.
  static void StartScene(state::Scene scene, std::optional<SceneArguments> param = {});
  // A change is under way.
  static bool IsChanging();
  // Some curtain keeps touches from the screen.
  static bool IsCovering();

  // --- a curtain of one's own, which its maker destroys ---
  static SceneFadeManager& Create();
  // Draws it closed, or open, in so many seconds. Another call takes the place of one that runs.
  void FadeOut(float time, std::function<void()> callback = {});
  void FadeIn(float time, std::function<void()> callback = {});

  void OnCreate() override;

 private:
  Routine Change(state::Scene scene, std::optional<SceneArguments> param, bool is_waiting_for_assets,
                 float fade_out_time, float fade_in_time);
  Routine Fade(float from, float to, float time);
  Routine FadeAndTell(float from, float to, float time, std::function<void()> callback);
  void SetAlpha(float alpha);

  RoutineHandle fade_;
  std::optional<ButtonsHeld> held_;
};

// Changes to the scene for a record; see SceneFor.
template <typename What>
  requires std::same_as<std::remove_const_t<decltype(What::kLayout)>, state::Scene>
SceneFadeManager& Open(What what) {
  return SceneFadeManager::LoadScene(What::kLayout, SceneArguments{std::move(what)});
}

}  // namespace game
