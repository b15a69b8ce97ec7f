/*
 * Swaps the screen of the puzzle's scene while a fade covers it. OnLayout puts the map in first;
 * later changes go through ChangePuzzleScene, which starts Change unless one is still running.
 * Change replaces the one child of addPanelView_, waits for its bundles and pictures, and then
 * uncovers it. Callers hook in twice: didEnd while the screen is hidden, didFadeEnd when the
 * change is over.
 */
#include "game/puzzle/puzzle_scene_base.h"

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
  return GameDataModeInfo::isDebug ? "Prefabs/Puzzle/DebugSelect" : "Prefabs/StageSelect/StageSelect";
}

bool IsNothingLoading() {
  return !AssetBundleManager::Inst()->isAssetGetNow();
}

// Begins to load all pictures of a screen, also those that it shows later, and tells whether they are there.
bool HasPictures(const Object& screen) {
  // `&=` doesn't stop at the first missing picture, so IsReady is called on the later ones too.
  // With && they would not begin to load. A sprite without a picture counts as ready.
  bool has_all = true;
  for (const Sprite* sprite : screen.GetAllBelow<Sprite>())
    has_all &= !sprite->picture() || sprite->picture()->IsReady();
  return has_all;
}

}  // namespace

void PuzzleSceneBase::Describe(Description& d) {
  d.Fields<&PuzzleSceneBase::addPanelView_>();
}
COMPONENT(PuzzleSceneBase)

void PuzzleSceneBase::OnLayout() {
  if (addPanelView_->children().empty()) Instantiate(Map(), addPanelView_.get());
}

void PuzzleSceneBase::ChangePuzzleScene(std::string layout, std::function<void(Object&)> didEnd,
                                        std::function<void()> didFadeEnd) {
  // A second call is dropped along with its callbacks; it isn't queued.
  if (!change_.IsRunning())
    change_ = Start(Change(std::move(layout), std::move(didEnd), std::move(didFadeEnd)));
}

Routine PuzzleSceneBase::Change(std::string layout, std::function<void(Object&)> didEnd,
                                std::function<void()> didFadeEnd) {
  constexpr float kSeconds = 1;
  // Optional, so that the buttons can be released before didFadeEnd runs and not at the end of the
  // routine.
  std::optional<ButtonsHeld> held(std::in_place);
  SceneFadeManager& curtain = SceneFadeManager::Create();
  co_await Called([&](auto closed) { curtain.FadeOut(kSeconds, closed); });
  // Gone at once, so that the new screen is the first child when the next change looks for it.
  addPanelView_->children().front()->DestroyNow();
  Object& screen = Instantiate(layout, addPanelView_.get());
  if (didEnd) didEnd(screen);
  co_await NextFrame();  // until it has asked for its pictures
  co_await Until(IsNothingLoading);
  constexpr int kPatience = 120;  // frames
  // Gives up after 120 frames, 2 seconds at 60 frames a second, so a picture that doesn't arrive
  // can't keep the screen dark.
  for (int frame = 0; frame < kPatience && !HasPictures(screen); ++frame) co_await NextFrame();
  co_await Called([&](auto open) { curtain.FadeIn(kSeconds, open); });
  // Loads may have begun during the fade, so the screen is told of completion after a second wait.
  co_await Until(IsNothingLoading);
  if (auto* controller = screen.Get<SceneBase>()) controller->AssetBundleLoadComplete();
  curtain.object().Destroy();
  held.reset();
  if (didFadeEnd) didFadeEnd();
}

void PuzzleSceneBase::ShowStageSelect() {
  ChangePuzzleScene(std::string(Map()), {}, [] { SceneBase::Current()->FadeEndComplete(); });
}

}  // namespace game
