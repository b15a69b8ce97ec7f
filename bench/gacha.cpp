// Twenty draws of ten prizes, with all their animations.

#include <fmt/format.h>

#include <algorithm>
#include <span>
#include <string>
#include <string_view>

#include "bench/bench.h"
#include "bench/watch.h"
#include "bench/whole_game.h"
#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "engine/object/world.h"
#include "game/api/api_base.h"
#include "game/frame/scene_change.h"
#include "game/gacha/gacha_ceremony.h"
#include "game/gacha/gacha_choice.h"
#include "game/gacha/gacha_reveal.h"
#include "game/gacha/screens.h"
#include "game/menu/leaving.h"
#include "tests/change_player.h"

namespace bench {
namespace {

using namespace game;

constexpr int kDraws = 20;

// Pays for draws and goes through the prizes, one tap after the other.
class Player : public Component {
 public:
  int draws() const { return draws_; }
  // The routine runs inside the app's own steps, so Run just has to keep stepping for the taps to
  // go on.
  void OnStart() override { Start(Play()); }

 private:
  Routine Play() {
    co_await api::Ask<wire::ResponsePuzzleRetire>(wire::RequestPuzzleRetire{});  // gives the player many gems
    while (true) {
      // Gives the animations time between taps. At most one tap follows each wait.
      co_await Seconds(0.7f);
      // While a prize is on the screen, another list of names applies, so that buttons behind it
      // aren't tried.
      const bool is_prize = TheWorld().FindComponent<GachaReveal>();
      for (const std::string_view name : is_prize ? std::span<const std::string_view>(kBesidePrizes)
                                                  : std::span<const std::string_view>(kBetweenDraws)) {
        Vec2 pixel;
        // Tries the names in their order and passes over those that can't be touched now; for the
        // others, pixel receives the place to tap.
        if (!CanBeTouched(std::string(name), pixel)) continue;
        // Both phases are fed at the same pixel without a frame between them, which makes a tap
        // and not a drag.
        TheInput().Feed(0, Touch::Phase::Began, pixel);
        TheInput().Feed(0, Touch::Phase::Ended, pixel);
        // Adds 1 for this name and 0 for the others. A draw therefore counts as finished when its
        // list is closed, not when it is paid for.
        draws_ += name == "Button_Close";  // the list of prizes
        break;
      }
    }
  }

  // The order is the priority: an open question is answered with "Button_No" before the prize
  // itself is tapped.
  static constexpr std::string_view kBesidePrizes[] = {"Button_No", "Button_Yes", "GachaReveal(Clone)"};
  static constexpr std::string_view kBetweenDraws[] = {"Button_Close", "Button_Yes", "Show", "Sprite_Draw10"};
  int draws_ = 0;
};

int Run(Arguments) {
  WholeGame game([](server::Api& api) {
    ChangeOnRequest(api.requests(),
                    [](server::Player& player) { player.user.Change()._free_gem = 900 * kDraws; });
  });
  App& app = game.app();
  LeaveFor(ShowGachas{});
  GachaChoice* gachas = nullptr;
  // The choice can exist while the curtain still moves, so both are awaited. It is looked up again
  // after each step, so the pointer is fresh when the loop ends.
  while (!gachas || Curtain::IsChanging()) {
    app.Step();
    gachas = TheWorld().FindComponent<GachaChoice>();
  }
  gachas->OnTab(state::GachaTab::Rare);

  Object& object = Object::Make("Player");
  auto& player = object.Add<Player>();
  auto& watch = object.Add<Watch>();
  for (int draw = 1; draw <= kDraws; ++draw) {
    double worked = 0, longest = 0, longest_reveal = 0;
    int frames = 0;
    Ref<GachaReveal> prize;
    // The count rises by one per closed list, so each draw starts one short of its number and runs
    // at least one frame, which the average below divides by.
    while (player.draws() < draw) {
      const double begin = CpuTime();
      app.Step();
      // Ends at the moment that the watch noted for drawing, so work after that in the same step
      // isn't counted.
      const double frame = watch.drawn - begin;
      worked += frame;
      longest = std::max(longest, frame);
      ++frames;
      auto* shown = TheWorld().FindComponent<GachaReveal>();
      // True just in the first frame of a reveal that differs from the one of the frame before.
      // This separates the cost of bringing up a prize from that of its animation.
      if (shown && !(prize == shown)) longest_reveal = std::max(longest_reveal, frame);
      prize = shown;
    }
    fmt::print("draw {:>2}  frame {:.2f} ms, longest {:.1f}, with a new prize {:.1f}  heap {:.1f} MB\n", draw,
               worked / frames, longest, longest_reveal, static_cast<double>(Heap()) / (1 << 20));
    // Shows the line at once even when the output goes to a pipe or a file.
    std::fflush(stdout);
  }
  return 0;
}

const Entry gacha("gacha", "twenty draws of ten, with every ball seen", Run);

}  // namespace
}  // namespace bench
