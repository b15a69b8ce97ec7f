#pragma once
// A puzzle game on a screen, and a finger that plays it.

#include <cstdint>
#include <functional>
#include <optional>
#include <utility>
#include <vector>

#include "engine/ui/layouts.h"
#include "game/api/puzzle_api.h"
#include "game/puzzle/puzzle_game.h"
#include "state/common/random.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_stages.h"
#include "tests/game/player_at_home_test.h"
#include "tests/game/puzzle_way.h"

namespace game {

class PuzzlePlayTest : public PlayerAtHomeTest {
 protected:
  // Pays for a game and sets it up, like the map does. It starts in the next frames.
  void Begin(uint64_t stage, std::vector<wire::Id<wire::ItemPuzzle>> items = {}) {
    state::PuzzleStages& stages = *state::ThePlayer().stages;
    stages.Load();
    Await(PuzzleApi::Start(stage, "[]"));
    state::TheRandom().Seed(7);
    game = InstantiateAs<PuzzleGame>(PuzzleGame::kLayout);
    game->Init(*stages.Find(stage), std::move(items));
    game->did_finish = [this](state::FinishedPuzzle result) { played = std::move(result); };
    game->did_give_up = [this] { is_given_up = true; };
    StepUntil([] { return !TheAssetBundles().IsLoading(); });
    game->AssetBundleLoadComplete();
  }
  void BeginPlay(uint64_t stage, std::vector<wire::Id<wire::ItemPuzzle>> items = {}) {
    Begin(stage, std::move(items));
    StepUntil([&] { return game->puzzle().IsRunning(); });
  }

  // Pauses the board for this time, like the menu.
  void PauseFor(float seconds) {
    const auto pause = game->board().Pause();
    Wait(seconds);
  }

  void Finger(Touch::Phase phase, Vec2 place) {
    TheInput().Feed(0, phase, View::OfScreen().ToPixel(place));
    app->Step();
  }
  state::Pieces WayFrom(const state::Piece& food) const { return game::WayFrom(game->puzzle(), food); }
  // Draws a chain over these pieces while they roll, with this many frames for each.
  void Draw(const state::Pieces& way, int frames = 4) {
    Vec2 at = way.front()->place;
    Finger(Touch::Phase::Began, at);
    for (size_t i = 1; i < way.size(); ++i) {
      for (int left = frames; left > 0; --left) {
        at += (way[i]->place - at) * (1 / static_cast<float>(left));
        Finger(Touch::Phase::Moved, at);
      }
    }
    Finger(Touch::Phase::Ended, at);
  }
  // Repeatedly plays the chain that the hint shows.
  void PlayUntil(const std::function<bool()>& ended, int frames = 4, int pause = 10) {
    for (int chain = 0; chain < 500 && !ended(); ++chain) {
      const state::Pieces hint = state::GetLongestChain(game->puzzle());
      if (const state::Pieces bombs = game->puzzle().GetBombs(); !bombs.empty()) {
        Draw({bombs.front()});
      } else if (!hint.empty()) {
        Draw(WayFrom(hint.front()), frames);
      }
      for (int i = 0; i < pause; ++i) app->Step();
    }
  }

  Ref<PuzzleGame> game;
  std::optional<state::FinishedPuzzle> played;
  bool is_given_up = false;
};

}  // namespace game
