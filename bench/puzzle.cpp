// Plays whole puzzle games with one finger, as a slow, a practised and a very fast player.

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

#include "base/text.h"
#include "bench/bench.h"
#include "bench/watch.h"
#include "bench/whole_game.h"
#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "engine/draw/camera.h"
#include "engine/draw/renderer.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/api/clerk_api.h"
#include "game/frame/scene_change.h"
#include "game/menu/leaving.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_result.h"
#include "game/puzzle/screens.h"
#include "server/rules/wealth.h"
#include "state/cafe/cafe.h"
#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_stages.h"
#include "tests/change_player.h"
#include "tests/game/puzzle_way.h"
#include "wire/values.h"

namespace bench {
namespace {

using namespace game;

// The name is taken by value, since the routine goes on after the caller's string may be gone.
Routine Tap(std::string name) {
  Vec2 pixel;
  co_await Until([&] { return CanBeTouched(name, pixel) && !Curtain::IsCovering(); });
  co_await Seconds(0.6f);
  // Asks again only for the pixel, as the button may have moved during the wait.
  CanBeTouched(name, pixel);
  TheInput().Feed(0, Touch::Phase::Began, pixel);
  TheInput().Feed(0, Touch::Phase::Ended, pixel);
}

Routine Frames(int count) {
  for (; count > 0; --count) co_await NextFrame();
}

struct Hand {
  std::string_view name;
  int look;        // frames before it begins a chain
  int link;        // frames between two foods
  size_t longest;  // length of the longest chain that it finds
};
// A "practised" chain of six foods takes 30 frames of looking and 6 * 5 of moving, so at least 60.
constexpr std::array<Hand, 4> kHands = {
    {{"slow", 90, 12, 4}, {"practised", 30, 5, 6}, {"quick", 3, 2, 45}, {"patient", 120, 5, 45}}};

// The longest chain that the game's hint would show.
state::Pieces BestChain(const state::Puzzle& puzzle) {
  state::Pieces best;
  // Tries each food of the hint's chain as a start, because the path that one finger can follow
  // depends on where it begins. On a tie the earlier start wins.
  for (const state::Piece& food : state::GetLongestChain(puzzle)) {
    if (food->IsBomb()) continue;
    if (state::Pieces way = WayFrom(puzzle, food); way.size() > best.size()) best = std::move(way);
  }
  return best;
}

// Plays chains until the game is over. If a partner is chosen, it also uses her skill.
class Finger : public Component {
 public:
  // Starts over with a new game; the same component serves all games of a run.
  void Play(PuzzleGame& game, Hand hand, bool uses_skill) {
    game_ = game;
    hand_ = hand;
    uses_skill_ = uses_skill;
    chains_ = 0;
    Start(Draw());
  }
  int chains() const { return chains_; }
  // Run subtracts this from the frame in which it arose and sets it back to zero.
  double thought = 0;  // milliseconds of computation in the game's time

 private:
  // A food's place is relative to the board, so it is moved into the world and then through the
  // camera that shows the board.
  void Feed(Touch::Phase phase, const state::PuzzlePiece& food) {
    const Object& board = game_->object();
    TheInput().Feed(0, phase, Camera::ViewOf(board).ToPixel(board.WorldPosition().xy() + food.place));
  }

  // Each turn waits, looks for a chain and draws it. The game can vanish during a wait, so the
  // reference is tested again before it is used.
  Routine Draw() {
    while (game_ && game_->puzzle().phase != state::Puzzle::Phase::Over) {
      co_await Frames(hand_.look);
      if (!game_) co_return;
      const state::Puzzle& puzzle = game_->puzzle();
      if (puzzle.IsPaused()) co_await Tap("Button_No");  // declines the offer of more time, which costs gems
      // Starting over includes the full wait of the hand, so a blocked board is asked again only
      // after that many frames.
      if (!game_->board().CanTouch()) continue;
      if (uses_skill_) game_->board().OnSkillRun();
      // Running the skill can block the board, so it is asked a second time.
      if (!game_->board().CanTouch()) continue;
      const state::Pieces bombs = puzzle.GetBombs();
      const double begin = CpuTime();
      // A bomb comes before any chain and is touched alone. The minimum length below therefore
      // applies only when there is no bomb.
      state::Pieces chain = bombs.empty() ? BestChain(puzzle) : state::Pieces{bombs.front()};
      thought += CpuTime() - begin;
      // Cuts the chain to what this hand can see: nine foods become four for "slow". The minimum
      // also keeps resize from adding empty pieces.
      chain.resize(std::min(chain.size(), hand_.longest));
      // Without a chain that counts, the fan is tapped and the search starts again on the next
      // turn.
      if (bombs.empty() && chain.size() < state::PuzzleRules::kShortestChain) {
        co_await Tap("Button_Fan");
        continue;
      }
      ++chains_;
      Feed(Touch::Phase::Began, *chain.front());
      // The loop begins with the first food again, so the finger rests there for one link before
      // it moves on.
      for (const state::Piece& food : chain) {
        co_await Frames(hand_.link);
        if (!game_) co_return;
        Feed(Touch::Phase::Moved, *food);
      }
      Feed(Touch::Phase::Ended, *chain.back());
    }
  }

  Ref<PuzzleGame> game_;
  Hand hand_;
  bool uses_skill_ = false;
  int chains_ = 0;
};

// Everything that a game can change.
struct Things {
  int hearts = 0, partner_level = 0, partner_exp = 0;
  int64_t friend_points = 0, gems = 0, best = 0;
  std::map<wire::Id<wire::Food>, int> foods;
  std::map<wire::Id<wire::ItemPuzzle>, int> items;

  // Compares the maps with their keys too: a food with count 0 on one side and no entry on the
  // other is a difference.
  bool operator==(const Things&) const = default;
};

// The values that the game shows.
Things Shown(wire::Id<wire::Stage> stage) {
  // Fills the same fields as Kept, in the same order, so that the two can be compared.
  const state::Player& player = state::ThePlayer();
  const auto partner = player.stages->ActiveCard();
  Things things{player.user->puzzle_stamina.value,
                partner->level,
                partner->level_exp,
                player.user->status.friend_point,
                player.user->status.Gem(),
                player.stages->GetStageHighScore(stage)};
  for (const auto& food : player.foods->All()) things.foods[food->cafe_food_id] = food->count;
  for (const auto& item : player.inventory->puzzle_items) things.items[item.item._id] = item.count;
  return things;
}

// The values on the server, stored while it answers a request of the game.
Things kept;
// The card chosen as partner; 0 for the current one.
uint64_t partner = 0;
// Set before each game starts; Prepare gives this level to the partner.
int card_level = 1;

Things Kept(const server::Player& player) {
  const wire::User& user = *player.user;
  // This local partner hides the global card id of the same name.
  const wire::UserCard& partner = player.cards.Get(user._puzzle_user_card_id);
  // A stage without a record yet has a best score of 0.
  const auto* stage = player.stages.Find(&wire::UserStage::_stage_id, player.puzzle->_stage_id);
  Things things{user._puzzle_stamina,
                partner._lv,
                partner._exp,
                user._friend_point,
                int64_t{user._free_gem} + user._android_gem,
                stage ? stage->_high_score : 0};
  for (const auto* food : player.foods.Everything()) things.foods[food->_food_id] = food->_num;
  for (const auto* item : player.items.Everything()) {
    // Other kinds of items are left out because Shown lists only those for puzzles.
    if (static_cast<int32_t>(state::Wealth::ItemPuzzles) == item->_useable_type)
      things.items[item->_useable_id] = item->_num;
  }
  return things;
}

// Stores the player's values and prepares the next game: unlocks all stages and refills the hearts.
void Prepare(server::Player& player) {
  // Has to come first: the lines below change the level, the hearts and the partner, and the
  // comparison needs the values that the last game left.
  kept = Kept(player);
  wire::User& user = player.user.Change();
  user._lv = 30;
  user._puzzle_stamina = wire::values::Puzzle::StaminaMax;
  if (partner) {
    // Gives the card only if the player doesn't have it, so repeated requests add no duplicates.
    if (!player.cards.Find(&wire::UserCard::_card_id, partner))
      server::Give(player, state::Wealth::Cards, partner, 1);
    user._puzzle_user_card_id = player.cards.Find(&wire::UserCard::_card_id, partner)->_id;
  }
  wire::UserCard& card = player.cards.Change(player.cards.Get(user._puzzle_user_card_id));
  card._lv = card_level;
  // Every game starts from the same experience, so one game's gain doesn't carry over into the
  // next.
  card._exp = 0;
}

struct Played {
  int64_t score = 0;
  int chains = 0;
  int skills = 0, main_foods = 0;
  bool is_same = false;  // game and server agree
};

class Session : public Component {
 public:
  // Writes its results through a reference, so the caller's Played has to live until the routine
  // ends.
  Routine Play(wire::Id<wire::Stage> stage, Hand hand, uint64_t seed, Played& played) {
    co_await api::Ask<wire::ResponsePuzzleRetire>(wire::RequestPuzzleRetire{});
    co_await ClerkApi::GetList();
    LeaveFor(ShowPuzzleMap{*state::ThePlayer().stages->Find(stage)});
    co_await Tap("Button_Start");
    PuzzleGame* game = nullptr;
    co_await Until([&] {
      // Seeds again on each check until the game exists, so that random numbers used while loading
      // don't change the game.
      state::TheRandom().Seed(seed);
      return (game = TheWorld().FindComponent<PuzzleGame>()) != nullptr;
    });
    auto& finger = GetOrAdd<Finger>();
    finger.Play(*game, hand, partner != 0);
    co_await Until([] { return TheWorld().FindComponent<PuzzleResult>() != nullptr; });
    const state::Puzzle& puzzle = game->puzzle();
    played = {puzzle.score, finger.chains(), puzzle.skill_run_count, puzzle.found_main_foods};
    // Read before the request below, during which the server's values are stored and then changed
    // for the next game.
    const Things shown = Shown(stage);
    co_await api::Ask<wire::ResponsePuzzleRetire>(wire::RequestPuzzleRetire{});
    played.is_same = shown == kept;
  }
};

// The typical level of the partner at a café level.
int CardLevelAt(int cafe_level) {
  // Café level 8 gives card level 1, levels 9 to 13 give 15, and from 14 on it is 26.
  return cafe_level < 9 ? 1 : cafe_level < 14 ? 15 : 26;
}
constexpr int kChosenLevel = 20;  // of a chosen partner, so that results can be compared

int Run(Arguments arguments) {
  // An argument that is absent or isn't a number falls back to the usual value.
  const auto number = [&](size_t i, uint64_t usual) {
    return arguments.size() > i ? base::ReadNumber<uint64_t>(arguments[i]).value_or(usual) : usual;
  };
  const uint64_t only_stage = number(0, 0), games = number(2, 1);
  partner = number(3, 0);
  const std::string_view only_hand = arguments.size() > 1 ? arguments[1] : "";
  WholeGame whole([](server::Api& api) { ChangeOnRequest(api.requests(), Prepare); });
  App& app = whole.app();

  TheRenderer().is_watched = games == 1;  // several games are for scores and memory: draw nothing
  Object& object = Object::Make("Session");
  // A game leads from the map through the puzzle to its result, and the session has to survive
  // these changes of scene.
  object.KeepAcrossScenes();
  auto& session = object.Add<Session>();
  auto& watch = object.Add<Watch>();
  // Session::Play finds this same component with GetOrAdd, so the thought that is read here is
  // that of the playing finger.
  auto& finger = object.Add<Finger>();
  int mistakes = 0;
  const auto play = [&](const state::PuzzleStage& stage, const Hand& hand, uint64_t seed) {
    // Must be set before the routine starts, because Prepare reads it while the server answers.
    card_level = partner ? kChosenLevel : CardLevelAt(stage.cafe_level);
    Played played;
    double worked = 0, longest = 0;
    int frames = 0;
    const RoutineHandle game = session.Start(session.Play(stage.stage_id, hand, seed, played));
    // Ten minutes on the game's clock, after which the game counts as stuck.
    const double latest = TheClock().Time() + 600;
    while (game.IsRunning()) {
      if (TheClock().Time() > latest) {
        whole.SavePicture("stuck");
        throw std::runtime_error("this game doesn't end; stuck.png shows how it stands");
      }
      const double begin = CpuTime();
      app.Step();
      auto* running = TheWorld().FindComponent<PuzzleGame>();
      // Menus, loading and pauses aren't measured, only frames in which the puzzle runs.
      if (!running || !running->puzzle().IsRunning()) continue;
      // Takes out the time spent on finding chains: a frame of 9 ms with 3 ms of search counts as
      // 6.
      const double frame = watch.drawn - begin - std::exchange(finger.thought, 0);
      worked += frame;
      longest = std::max(longest, frame);
      ++frames;
    }
    mistakes += !played.is_same;
    fmt::print(
        "{:>3} {:<10} {:>3} chains {:>9} points  {:>2} skills {:>+3} main foods  "
        "frame {:.2f} ms, longest {:.1f}  heap {} KB{}\n",
        stage.stage_id, hand.name, played.chains, played.score, played.skills, played.main_foods,
        worked / frames, longest, Heap() >> 10, played.is_same ? "" : "  THE SERVER HAS SOMETHING ELSE");
    std::fflush(stdout);
  };
  const auto stages = state::ThePlayer().stages->All();  // a copy, as a game may add stages
  for (const state::PuzzleStage& stage : stages) {
    if (only_stage && only_stage != stage.stage_id) continue;
    for (const Hand& hand : kHands) {
      if (!only_hand.empty() && only_hand != hand.name) continue;
      // The seeds are 1, 2, 3 and so on for each hand, so all hands and stages face the same
      // series.
      for (uint64_t seed = 1; seed <= games; ++seed) play(stage, hand, seed);
    }
  }
  // A single game whose values differ from the server's makes the whole run fail.
  return mistakes ? 1 : 0;
}

const Entry puzzle("puzzle",
                   "whole games with one finger: [PLACE, 0 for all [slow|practised|quick|patient [GAMES "
                   "[PARTNER, a card of level 20]]]]",
                   Run);

}  // namespace
}  // namespace bench
