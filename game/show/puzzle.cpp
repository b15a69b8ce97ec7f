// The skills of all partners, and the gimmicks of all stages.

#include <algorithm>
#include <cstdint>

#include "engine/draw/label.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/animator.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundles.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "game/startup/game_login.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/reply/server.h"
#include "wire/structures/user_cards.h"

namespace game {

// Each button starts a new game, and runs ahead to the skill or the gimmick.
class PuzzleShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&PuzzleShow::Board_, &PuzzleShow::LabelName_, &PuzzleShow::Now_>();
    d.Handlers<&PuzzleShow::OnCard, &PuzzleShow::OnStage>();
  }

  void OnStart() override {
    if (state::Server::Url().empty()) return LabelName_->SetText("./play --show なら、ここで遊べます。");
    // Has to start before OnCard(), because PlayOn() waits for this handle to finish.
    fetch_ = Start(Fetch());
    OnCard(100);
  }
  // Skills are always shown on stage 1, and gimmicks always with card 100, so only one thing
  // varies at a time.
  void OnCard(int card) { Play(1, card, false); }
  void OnStage(int stage) { Play(stage, 100, true); }

  // The clock never runs out.
  void OnFrame(float) override {
    constexpr float kLeast = 20;
    if (!game_) return;
    state::Puzzle& puzzle = game_->puzzle();
    // Filled up again whenever fewer than 20 seconds are left.
    if (puzzle.seconds_left < kLeast) puzzle.seconds_left = puzzle.seconds_max;
  }
  // The show may end while PlayOn() is still running ahead, and the clock is shared with the rest
  // of the game.
  void OnDestroy() override { TheClock().SetScale(1); }

 private:
  Routine Fetch() {
    co_await GetOrAdd<GameLogin>().FetchGame();
    // Only after the fetch, as the stages come from the fetched data.
    state::ThePlayer().stages->Load();
  }

  void Play(int stage, int card, bool waits_for_gimmick) {
    // The buttons still work without a server, so the check is needed here as well as in
    // OnStart().
    if (state::Server::Url().empty()) return;
    // Ends a run that is still on its way, so two routines never work on game_ at once.
    play_.Stop();
    play_ = Start(PlayOn(static_cast<uint64_t>(stage), static_cast<uint64_t>(card), waits_for_gimmick));
  }

  Routine PlayOn(wire::Id<wire::Stage> stage, uint64_t card, bool waits_for_gimmick) {
    constexpr float kAhead = 4;
    Now_->SetActive(false);
    state::PuzzleStages& stages = *state::ThePlayer().stages;
    // The first game is asked for while the data is still loading; later ones pass straight
    // through.
    co_await Until([this] { return !fetch_.IsRunning(); });
    wire::UserCard partner;
    // One number serves as the player's card, as the kind of card and as the chosen partner, so
    // the active card is the one stored just below.
    partner._id = stages.puzzle_character_id = card;
    partner._card_id = card;
    partner._lv = 33;
    state::ThePlayer().cafe->cards->Update(partner);
    LabelName_->SetText(waits_for_gimmick ? stages.Find(stage)->stage_name : stages.ActiveCard()->skill.name);

    // The old game goes at once, not later, so that it is gone before the new one is made on the
    // same board.
    if (game_) game_->object().DestroyNow();
    // The same seed before each game, so a button starts from the same random numbers every time.
    state::TheRandom().Seed(7);
    game_ = InstantiateAs<PuzzleGame>(PuzzleGame::kLayout, Board_.get());
    game_->did_give_up = Guard(this, [this] { game_->object().Destroy(); });
    game_->Init(*stages.Find(stage), {});
    // Init() comes first, then the wait for all bundles, and only then is the game told that they
    // are there.
    co_await TheAssetBundles().AllLoaded();
    game_->AssetBundleLoadComplete();
    // Hurries through the opening and, for a stage, through the wait for its gimmick. The clock is
    // back to normal before Now_ lights up.
    TheClock().SetScale(kAhead);
    co_await Until([this] { return game_->puzzle().IsRunning(); });
    game_->board().gives_hints = !waits_for_gimmick;  // a hint would darken the board
    co_await Seconds(2);
    if (waits_for_gimmick) co_await Until([this] { return HasGimmickCome(); });
    TheClock().SetScale(1);
    Now_->SetActive(true);
    state::Puzzle& puzzle = game_->puzzle();
    if (waits_for_gimmick) co_return;
    // Fills the counter, so the skill is ready without any play.
    puzzle.skill_counter = puzzle.skill_counter_max;
    // Tries the skill as a passive one first; if that reports false, it is set off the way a full
    // counter allows.
    if (!game_->board().Skill().RunSkill(SkillTiming::Passive)) game_->board().OnSkillRun();
  }

  // Whether a piece is marked, or something moves on the board.
  bool HasGimmickCome() const {
    const state::Puzzle& puzzle = game_->puzzle();
    // Finds gimmicks that sit on a piece.
    bool has_come = std::ranges::any_of(
        puzzle.pieces, [](const state::Piece& food) { return static_cast<bool>(food->gimmick); });
    // Finds those that don't, by an active animator anywhere below them. The |= keeps what the
    // pieces have already shown.
    puzzle.ForEachGimmick([&](const state::PuzzleGimmickBase& gimmick) {
      for (const Animator* animator : gimmick.object().GetAllBelow<Animator>())
        has_come |= animator->object().IsActive();
    });
    return has_come;
  }

  Ref<Object> Board_, Now_;  // the second is active once there is something to see
  Ref<Label> LabelName_;
  Ref<PuzzleGame> game_;
  // fetch_ runs once for the whole show, while play_ is replaced at each button.
  RoutineHandle fetch_, play_;
};
COMPONENT(PuzzleShow)

}  // namespace game
