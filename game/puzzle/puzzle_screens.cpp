/*
 * Keeps one screen of the puzzle under Screen_ and replaces it behind a curtain. OnLayout creates
 * the map, and ShowScreen starts Change, which covers the old screen, puts the new one in its
 * place and waits until it can be seen whole. ShowMap takes the same path with the map's layout,
 * so it too is ignored during another change.
 */
#include "game/puzzle/puzzle_screens.h"

#include <optional>
#include <string_view>
#include <utility>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundles.h"
#include "game/frame/scene_change.h"
#include "state/common/debug.h"

namespace game {
namespace {

std::string_view Map() {
  return state::Debug::is_test_game ? "puzzle/PuzzleTestScreen" : "puzzle/PuzzleMapScene";
}

// Starts to load all pictures of a screen, even those that it shows later. True once all are loaded.
bool HasPictures(const Object& screen) {
  // IsReady also starts the load, so the loop asks on after a missing picture; `&=` evaluates its
  // right side regardless.
  bool has_all = true;
  for (const Sprite* sprite : screen.GetAllBelow<Sprite>())
    has_all &= !sprite->picture() || sprite->picture()->IsReady();
  return has_all;
}

}  // namespace

COMPONENT(PuzzleScreens)

void PuzzleScreens::OnLayout() {
  if (Screen_->children().empty()) Instantiate(Map(), Screen_.get());
}

void PuzzleScreens::ShowScreen(std::string layout, std::function<void(Object&)> set_up,
                               std::function<void()> when_seen) {
  if (!change_.IsRunning())
    change_ = Start(Change(std::move(layout), std::move(set_up), std::move(when_seen)));
}

Routine PuzzleScreens::Change(std::string layout, std::function<void(Object&)> set_up,
                              std::function<void()> when_seen) {
  constexpr float kSeconds = 1;
  // Holds the buttons from the first frame of the change. The optional allows letting go before
  // the routine ends.
  std::optional<ButtonsHeld> held(std::in_place);
  Curtain& curtain = Curtain::Create();
  co_await curtain.Darken(kSeconds);
  // The old screen must leave the list now: the next change destroys whatever comes first in it.
  Screen_->children().front()->DestroyNow();
  Object& screen = Instantiate(layout, Screen_.get());
  if (set_up) set_up(screen);
  co_await NextFrame();  // until it has requested its pictures
  co_await TheAssetBundles().AllLoaded();
  constexpr int kPatience = 120;  // frames
  // Bundles being loaded doesn't mean that the pictures are ready, hence this further wait of at
  // most 120 frames.
  for (int frame = 0; frame < kPatience && !HasPictures(screen); ++frame) co_await NextFrame();
  co_await curtain.Uncover(kSeconds);
  // Uncovering takes a second, in which the screen may have asked for more.
  co_await TheAssetBundles().AllLoaded();
  if (auto* controller = screen.Get<SceneBase>()) controller->AssetBundleLoadComplete();
  curtain.object().Destroy();
  held.reset();
  if (when_seen) when_seen();
}

void PuzzleScreens::ShowMap() {
  ShowScreen(std::string(Map()), {}, [] { SceneBase::Current()->FadeEndComplete(); });
}

}  // namespace game
