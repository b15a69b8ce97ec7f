// The staff screens with far more cards than any player has, and the avatar's wardrobe.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/draw/panel.h"
#include "engine/draw/renderer.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/cards/clerk_screens.h"
#include "game/figures/placed_figure.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/decks.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "tests/state/tables.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cards.h"

namespace bench {
namespace {

using namespace game;

constexpr size_t kCards = 60;
constexpr uint64_t kPlaces = 9;
constexpr int kCafeLevel = 30, kCostumes = 100, kVisits = 20;

// Adds all existing cards repeatedly, and a full deck.
void HireAll() {
  const auto table = state::master::Table<wire::Card>();
  std::vector<wire::Card> cards(table.begin(), table.end());
  // Copies from the front until there are enough, and goes on with the copies themselves if the
  // table is short. With 25 cards, i runs from 0 to 34 and the last ten copies are made from
  // copies. A table that already has sixty stays as it is.
  for (size_t i = 0; cards.size() < kCards; ++i) {
    cards.push_back(cards[i]);
    // The copies need ids of their own; i gives each a different one.
    cards.back()._id = 100'000 + i;
  }
  wire::List<wire::UserCard> owned;
  // An owned card's id is its card's id plus 900. The deck's members below must follow the same
  // rule to refer to these cards.
  for (const wire::Card& card : cards)
    owned.push_back(std::make_shared<wire::UserCard>(wire::UserCard{900 + uint64_t{card._id}, card._id, 5}));
  wire::List<wire::UserCafeDeck> decks;
  for (uint64_t id = 1; id <= 5; ++id)
    decks.push_back(std::make_shared<wire::UserCafeDeck>(wire::UserCafeDeck{id, "チーム"}));
  wire::List<wire::UserCafeDeckMember> members;
  // Fills the first of the five decks with the first nine cards; the others stay empty.
  for (uint64_t i = 0; i < kPlaces; ++i) {
    members.push_back(std::make_shared<wire::UserCafeDeckMember>(
        wire::UserCafeDeckMember{i + 1, 1, 900 + uint64_t{cards[i]._id}, cards[i]._id}));
  }
  // Moves the cards away, so it has to come after the loops that read them.
  state::master::Set(std::move(cards));
  state::Player& player = state::ThePlayer();
  player.user->status.cafe_level = kCafeLevel;
  player.cafe->cards->Update(owned);
  player.decks->Update(decks, members, {});
  player.decks->Update(wire::User{._main_user_cafe_deck_id = 1});
}

// Measures the team screen first, then what repeated visits leave behind, and finally the change
// of costumes.
int Run(Arguments) {
  CafeStage stage;
  state::ReadTables();
  HireAll();
  Watch& watch = Object::Make("watch").Add<Watch>();
  auto& menu = Object::Make("menu").Add<Panel>();

  // The longest frame until a screen is complete, in milliseconds.
  const auto visit = [&](ClerkScreen view) {
    double longest = 0;
    ClerkScreens& screens = ClerkScreens::Create(view, menu);
    // Runs at least 90 frames, and longer while assets are loading or the renderer isn't complete.
    for (int frame = 0; frame < 90 || TheAssetBundles().IsLoading() || !TheRenderer().IsComplete(); ++frame) {
      const double start = CpuTime();
      stage.app().Step();
      // Watch notes the time within Step, after drawing, so the presentation of the frame isn't
      // included.
      longest = std::max(longest, watch.drawn - start);
    }
    return std::pair(&screens, longest);
  };
  using enum ClerkScreen;
  // Opens both screens once without using the times, so that the measured visit doesn't pay for
  // the first loading.
  for (const auto view : {Deck, Book}) visit(view).first->object().DestroyNow();
  const auto [deck, longest] = visit(Deck);
  fmt::print("team_longest_ms {:.1f}\nteam_ms {:.2f}\n", longest, stage.FrameTime(300));
  deck->object().DestroyNow();

  size_t heap = Heap(), objects = TheWorld().ObjectCount();
  // Captures heap and objects by reference. Setting them anew before the second part is therefore
  // enough to give it its own starting point.
  const auto report = [&](std::string_view what) {
    stage.FrameTime(30);
    fmt::print("{0}_heap_growth {1}\n{0}_objects_left {2}\n", what, static_cast<int64_t>(Heap() - heap),
               static_cast<int64_t>(TheWorld().ObjectCount() - objects));
  };
  // Twenty rounds with two screens make forty visits.
  for (int i = 0; i < kVisits; ++i) {
    for (const auto view : {Deck, Book}) visit(view).first->object().DestroyNow();
  }
  report("visits");

  std::vector<state::Avatar::FigureParts> wardrobe;
  // Each entry dresses a single part, so trying on the next costume changes little else.
  for (const wire::AvatarCostume& costume : state::master::Table<wire::AvatarCostume>()) {
    wardrobe.push_back({{state::Avatar::FigurePartOf(costume._equipable_type), costume._id}});
  }
  PlacedFigure& avatar = PlacedFigure::Create(
      menu.object(),
      CharacterLook::Avatar(state::Avatar::ConvertToParts(state::Avatar::TutorialCreateParts())));
  // Returns the seconds until the parts are set, stepping the app meanwhile because the routine
  // advances only with its frames. The index wraps around: with 40 costumes, 45 means number 5.
  const auto try_on = [&](size_t i) {
    const double start = TheClock().RealTime();
    const RoutineHandle changing =
        avatar.Start([&]() -> Routine { co_await avatar.SetParts(wardrobe[i % wardrobe.size()]); });
    while (changing.IsRunning()) stage.app().Step();
    return TheClock().RealTime() - start;
  };
  // The first round loads the costumes and isn't timed; the second tries on the same ones in the
  // same order, for the time and for the memory.
  for (size_t i = 0; i < kCostumes; ++i) try_on(i);
  stage.FrameTime(30);
  heap = Heap(), objects = TheWorld().ObjectCount();
  double slowest = 0;
  for (size_t i = 0; i < kCostumes; ++i) slowest = std::max(slowest, try_on(i));
  fmt::print("costume_ms {:.0f}\n", slowest * 1000);
  report("costumes");
  return 0;
}

const Entry clerk("staff", "the team screen with sixty cards, and a hundred costumes tried on", Run);

}  // namespace
}  // namespace bench
