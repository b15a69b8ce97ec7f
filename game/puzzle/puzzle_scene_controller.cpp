/*
 * Exchanges the screens of the puzzle's scene under a curtain. The first one is the map, set by
 * OnLayout; ChangePuzzleScene replaces it through the routine Change, whose handle change_ shows
 * whether a change is under way. In Change the order matters: cover, destroy, create, set up,
 * load, uncover, and then tell the screen and the caller.
 */
#include "game/puzzle/puzzle_scene_controller.h"

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "state/common/debug_info.h"

namespace game {
namespace {

std::string_view Map() {
  return state::ModeInfo::is_debug ? "puzzle/DebugSelect" : "puzzle/StageSelect";
}

bool IsNothingLoading() {
  return !AssetBundleManager::Inst()->IsLoading();
}

// Starts to load all pictures of a screen, even those that it shows later. True once all are loaded.
bool HasPictures(const Object& screen) {
  // Each picture has to be asked, as asking is what starts its load. That is why the result is
  // gathered with `&=`, which has no short cut.
  bool has_all = true;
  for (const Sprite* sprite : screen.GetAllBelow<Sprite>())
    has_all &= !sprite->picture() || sprite->picture()->IsReady();
  return has_all;
}

}  // namespace

COMPONENT(PuzzleSceneController)

void PuzzleSceneController::OnLayout() {
  // Change takes the first child for the current screen, so there has to be exactly one from the
  // start.
  if (AddPanelView_->children().empty()) Instantiate(Map(), AddPanelView_.get());
}

void PuzzleSceneController::ChangePuzzleScene(std::string layout, std::function<void(Object&)> set_up,
                                              std::function<void()> when_seen) {
  if (!change_.IsRunning())
    change_ = Start(Change(std::move(layout), std::move(set_up), std::move(when_seen)));
}

Routine PuzzleSceneController::Change(std::string layout, std::function<void(Object&)> set_up,
                                      std::function<void()> when_seen) {
  constexpr float kSeconds = 1;
  std::optional<ButtonsHeld> held(std::in_place);
  SceneFadeManager& curtain = SceneFadeManager::Create();
  co_await curtain.FadeOut(kSeconds);
  AddPanelView_->children().front()->DestroyNow();
  Object& screen = Instantiate(layout, AddPanelView_.get());
  // Runs before the first frame of the new screen, so what is set here is in place when it asks
  // for its pictures.
  if (set_up) set_up(screen);
  co_await NextFrame();  // until it has requested its pictures
  co_await Until(IsNothingLoading);
  constexpr int kPatience = 120;  // frames
  // The wait is bounded: after 120 frames the curtain opens even if a picture is still missing.
  for (int frame = 0; frame < kPatience && !HasPictures(screen); ++frame) co_await NextFrame();
  co_await curtain.FadeIn(kSeconds);
  co_await Until(IsNothingLoading);
  if (auto* controller = screen.Get<SceneBase>()) controller->AssetBundleLoadComplete();
  curtain.object().Destroy();
  // Released before when_seen, so the callback doesn't run with the buttons still held.
  held.reset();
  if (when_seen) when_seen();
}

void PuzzleSceneController::ShowStageSelect() {
  ChangePuzzleScene(std::string(Map()), {}, [] { SceneBase::Current()->FadeEndComplete(); });
}

}  // namespace game
