// Uses skills repeatedly, with light on every food of the puzzle.

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <string>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"
#include "tests/state/tables.h"
#include "wire/structures/user_cards.h"

namespace bench {
namespace {

using namespace game;

// Serves as the id of the owned card and of the card itself, and is part of the path of the
// light's assets.
constexpr uint64_t kCard = 200;  // enlarges foods, with light on each
constexpr int kFrames = 30;      // the light lasts at least this long
constexpr int kWarmUp = 30, kTimes = 20;

// Measures two things in one puzzle: what a frame costs more with a light on each food, and
// whether repeated skills leave memory or objects behind.
int Run(Arguments) {
  CafeStage stage;
  const auto step_until = [&](auto is_done) {
    while (!is_done()) stage.app().Step();
  };
  state::ReadTables();
  state::PuzzleStages& stages = *state::ThePlayer().stages;
  stages.Load();
  wire::UserCard partner;
  partner._id = stages.puzzle_character_id = kCard;
  partner._card_id = kCard;
  partner._lv = 33;
  state::ThePlayer().cafe->cards->Update(partner);
  auto& game = *InstantiateAs<PuzzleGame>(PuzzleGame::kLayout);
  game.Init(*stages.Find(20), {});
  step_until([] { return !TheAssetBundles().IsLoading(); });
  game.AssetBundleLoadComplete();
  state::Puzzle& puzzle = game.puzzle();
  step_until([&] { return puzzle.IsRunning(); });

  // Padding to eight digits gives skill/skill00000200/skill00000200_food.
  const std::string light = fmt::format("skill/skill{0:08}/skill{0:08}_food", kCard);
  const auto loaded = TheAssetBundles().GetAssetBundle(light, ArtKinds::AssetType::Puzzle);
  step_until([&] { return loaded.IsThere(); });
  const AssetRef effect = loaded.Value();
  // Held during both measurements and let go afterwards, so that the lights are compared with the
  // same board at rest.
  std::shared_ptr<void> pause = game.board().Pause();
  // The first result is dropped; only the second series, after things have settled, is the basis
  // for comparison.
  stage.FrameTime(kFrames);
  const double at_rest = stage.FrameTime(kFrames);
  for (const state::Piece& food : puzzle.pieces)
    InstantiateAsset(effect, light, &game.board().Foods().Of(*food).object());
  fmt::print("lights {}\nlights_ms {:.2f}\n", puzzle.pieces.size(), stage.FrameTime(kFrames) - at_rest);
  // Brings out the first results even if the long part below doesn't finish.
  std::fflush(stdout);
  pause = nullptr;

  TheClock().SetScale(4);
  // Refills the time and the skill's counter, so that neither runs out over the 50 uses. It has to
  // wait for the start first: before that, the skill isn't running either, and the second wait
  // would end at once.
  const auto use = [&] {
    puzzle.seconds_left = puzzle.seconds_max;
    puzzle.skill_counter = puzzle.skill_counter_max;
    game.board().OnSkillRun();
    step_until([&] { return game.board().Skill().IsSkillRunning(); });
    step_until([&] { return !game.board().Skill().IsSkillRunning(); });
    stage.FrameTime(60);
  };
  for (int i = 0; i < kWarmUp; ++i) use();
  // Read after the warm-up, so that what is allocated once and then kept doesn't count as growth.
  const size_t heap = Heap(), objects = TheWorld().ObjectCount();
  for (int i = 0; i < kTimes; ++i) use();
  // The subtraction is unsigned and wraps around if there is less than before; the cast makes that
  // a negative number, such as -20 for 100 after 120.
  fmt::print("heap_growth {}\nobjects_left {}\n", static_cast<int64_t>(Heap() - heap),
             static_cast<int64_t>(TheWorld().ObjectCount() - objects));
  return 0;
}

const Entry skills("skills", "light on each food of the puzzle, and skills again and again", Run);

}  // namespace
}  // namespace bench
