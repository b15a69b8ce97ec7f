// Editing the café's layout with fingers and the game's own server.

#include "game/layout_edit/layout_edit.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/layouts.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_fairy.h"
#include "game/cafe_map/cafe_map.h"
#include "game/uikit/windows/window_panel.h"
#include "server/api.h"
#include "server/rules/wealth.h"
#include "server/store/refusal.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/common/random.h"
#include "state/story/tutorial_steps.h"
#include "tests/change_player.h"
#include "tests/game/player_at_home_test.h"
#include "wire/api/cafe.h"

namespace game {
namespace {

using state::FurnitureCategory;
using Phase = Touch::Phase;

// A dragged piece is drawn this far above the finger, in units of the map.
constexpr Vec2 kRise{0, state::CafeMapGeometry::kSquareHeight};

// Runs the editor through touches on the screen and looks at both ends: the map that the game
// shows and the saves that reach the server. Watch puts a handler of its own before the server's,
// and as a static function it shares saves, is_refused and wealth with the tests through static
// members.
class LayoutEditTest : public PlayerAtHomeTest {
 protected:
  // Static members keep their values from one test to the next, so they are set back here.
  LayoutEditTest() : PlayerAtHomeTest(Watch) {
    saves.clear();
    is_refused = false;
    wealth = 100'000;
  }
  // The saved layouts, and whether the server refuses them.
  static inline std::vector<wire::RequestCafeSave> saves;
  static inline std::atomic<bool> is_refused;
  static inline std::atomic<int32_t> wealth;  // the coins that Prosper gives
  static void Watch(server::Api& api) {
    server::StartEarly(api);
    // The handlers are copied into the lambda before Add puts this one among them. The copy still
    // has the server's own answer to a save; taken afterwards, it could lead back to this lambda.
    const auto save = [others = api.requests()](server::Player& player, const wire::RequestCafeSave& layout) {
      // Noted before the refusal, so that refused saves are counted as well.
      saves.push_back(layout);
      server::RefuseIf(is_refused, wire::ResponseCode::BaseTooManyRequest);
      const wire::Type& type = wire::TypeOf<wire::RequestCafeSave>();
      return *others.Answer(player, type, &layout, nullptr).As<wire::ResponseCafeSave>();
    };
    api.requests().Add(save);
    ChangeOnRequest(api.requests(), Prosper);
  }
  // A rich player with a café of level 12 and surplus furniture.
  static constexpr uint64_t kSurplus = 403;
  static void Prosper(server::Player& player) {
    wire::User& user = player.user.Change();
    user._lv = 12;
    user._coin = wealth;
    server::Give(player, wire::Wealth::Furnitures, kSurplus, 3);
  }
  // Counts opening braces, which is the number of pieces as long as each is one JSON object
  // without others inside: "[{...},{...}]" gives 2.
  static int64_t PiecesIn(const std::string& list) { return std::ranges::count(list, '{'); }

  // The shop is fetched before the map is built, and the editor is entered only when the map's
  // showing routine has ended.
  void Open() {
    Await(CafeApi::GetShop());
    map = InstantiateAs<CafeMap>("cafe_map/CafeMap");
    const RoutineHandle showing = map->Start(map->Show());
    StepUntil([&] { return !showing.IsRunning(); });
    Enter();
  }
  // Separate from Open(), so that a test can enter the editor again on the same map after it has
  // closed.
  void Enter() {
    edit = LayoutEdit::Enter(*map);
    Wait(0.7f);
  }
  state::FloorPlan& Map() const { return map->Plan(); }
  float Size() const { return map->Camera().ViewSize(); }
  // Goes through pixels: the café's camera turns the square's place on the map into a pixel, and
  // the view of the screen turns that into the coordinates that Feel() and Tap() take. The result
  // holds only until the camera moves or zooms.
  Vec2 OnScreen(state::Point square) const {
    const View eye = map->Camera().Get<Camera>()->view();
    return View::OfScreen().ToWorld(eye.ToPixel(Map().GetSquarePosition(square).xy()));
  }
  // Steps the app after every event, so that each phase of a touch gets a frame of its own.
  static void Feel(Phase phase, Vec2 place, int finger = 0) {
    TheInput().Feed(finger, phase, View::OfScreen().ToPixel(place));
    app->Step();
  }
  // Drags the piece at a position until it is above a square.
  void CarryTo(Vec2 from, Vec2 piece, state::Point square) {
    // The finger travels as far as the piece has to, less the rise, because the piece hovers above
    // it. On the screen the rise depends on the zoom: at a view size of 0.5 it is doubled, at 2 it
    // is halved. A finger that starts beside the piece keeps its distance from it.
    const Vec2 to = from + OnScreen(square) - piece - kRise * (1 / Size());
    Feel(Phase::Began, from);
    Feel(Phase::Moved, from + Vec2{0, 30});
    Feel(Phase::Moved, to);
    Feel(Phase::Ended, to);
    Wait(0.1f);
  }
  void Carry(state::Point from, state::Point to) { CarryTo(OnScreen(from), OnScreen(from), to); }
  // An entry of the list has no square yet, so the piece is taken to start where the entry is.
  void CarryFromList(std::string_view entry, state::Point to) {
    const Vec2 place = TheWorld().Find(entry)->WorldPosition().xy();
    CarryTo(place, place, to);
  }
  void ShowChairs() {
    Tap("Tab_All");
    Tap("Kind_Chair");
  }
  // Describes the room by floor, wall and pieces, such as "403:1,3,0" for furniture, x, y and
  // direction. Sorting makes the order of the pieces irrelevant, and piece_id and saved_id are
  // left out, so rooms compare equal if they look the same.
  std::string Room() const {
    std::vector<std::string> pieces;
    for (const auto& item : Map().PlacedFurniture()) {
      pieces.push_back(fmt::format("{}:{},{},{}", item->furniture_id, item->place_point.x,
                                   item->place_point.y, static_cast<int>(item->direction)));
    }
    std::ranges::sort(pieces);
    return fmt::format("{} {} {}", Map().floor_id, Map().wall_id, fmt::join(pieces, " "));
  }

  Ref<CafeMap> map;
  Ref<Component> edit;  // null once the editor is closed
};

TEST_F(LayoutEditTest, AChairStandsOnTheMarkedSquare) {
  Open();
  Picture("layout_edit");
  // With an empty room, the number of placed pieces alone tells whether a chair was accepted.
  for (const auto& item : state::FurniturePieces(Map().PlacedFurniture())) Map().RemovePiece(item->piece_id);
  ShowChairs();
  Picture("layout_edit_shop");
  // Three zooms, because the distance between finger and piece on the screen changes with each.
  // The 36 squares are tried at every one.
  for (const float size : {0.5f, 1.3f, 2.f}) {
    map->Camera().Get<Camera>()->SetHeight(size * Screen::kDesign.y);
    map->Camera().SetEditMode(true);
    Wait(0.6f);
    for (int i = 0; i < 36; ++i) {
      // Counts through the 6 by 6 floor row by row: i = 20 gives the square (2, 3).
      const state::Point square{i % 6, i / 6};
      if (size < 1) {  // the room is larger than the screen
        // Looks at a place slightly below the square, 30 units at size 0.5, which brings the
        // square onto the screen a little above its middle.
        const Vec2 below = Map().GetSquarePosition(square).xy() - Vec2{0, 60 * size};
        StepUntil(map->Camera().FocusMove(below).wait.predicate);
      }
      CarryFromList("Item1", square);
      const auto& placed = Map().PlacedFurniture();
      // The squares (0, 3), (0, 4) and (0, 5) don't accept a chair; there the drag must leave the
      // room empty.
      const bool is_in_the_way = square.x == 0 && square.y >= 3;
      ASSERT_EQ(placed.size(), is_in_the_way ? 0u : 1u) << square.x << "," << square.y << " at " << size;
      if (is_in_the_way) continue;
      EXPECT_EQ(placed[0]->place_point, square) << "at " << size;
      // Makes room for the next square and keeps the expected number at one.
      Map().RemovePiece(placed[0]->piece_id);
    }
  }
}

// The player points at the marked square, even though the chair is drawn above the finger.
TEST_F(LayoutEditTest, TheFirstChairStandsWhereTheFingerPoints) {
  Open();
  for (const auto& item : state::FurniturePieces(Map().PlacedFurniture())) Map().RemovePiece(item->piece_id);
  ShowChairs();
  // The test keeps its own pointer to the step, so the result can be read after the step has been
  // taken out of Tutorials.
  const auto step = std::make_shared<state::ChangeCafeLayoutStep>();
  state::Tutorials::SetStep(step);
  const Vec2 chair = TheWorld().Find("Item1")->WorldPosition().xy();
  const Vec2 marked = OnScreen(state::ChangeCafeLayoutStep::kSquare);
  Feel(Phase::Began, chair);
  Feel(Phase::Moved, chair + Vec2{0, 30});
  // Unlike CarryTo(), this doesn't subtract the rise: the finger itself ends on the marked square.
  Feel(Phase::Moved, marked);
  Feel(Phase::Ended, marked);
  Wait(0.1f);
  // Comes before the checks, because a failed ASSERT leaves the test at once and the step would
  // stay set for later tests.
  state::Tutorials::SetStep(nullptr);
  EXPECT_TRUE(step->is_chair_placed);
  ASSERT_EQ(Map().PlacedFurniture().size(), 1u);
  EXPECT_EQ(Map().PlacedFurniture().front()->place_point, state::ChangeCafeLayoutStep::kSquare);
}

TEST_F(LayoutEditTest, HidesWhatWouldBeInTheWay) {
  // The places for fairies exist all the time; a fairy is there when its place has children.
  const auto fairies = [] {
    return std::ranges::count_if(TheWorld().FindComponents<CafeFairy>(),
                                 [](const CafeFairy* place) { return !place->object().children().empty(); });
  };
  Open();
  Wait(1);
  EXPECT_EQ(fairies(), 0);
  EXPECT_FALSE(engine::CanBeSeen("Icon_Done"));
  EXPECT_TRUE(engine::CanBeSeen("Dish")) << "the finished dish stays on its stove";
  // The same spot is tapped again at the end, where it does open a window. That shows that the
  // editor is what keeps it shut here.
  Tap(OnScreen(Map().ShopWindowPoint()));
  EXPECT_EQ(WindowPanel::OpenCount(), 0);
  Tap(OnScreen(Map().PlacedFurniture().front()->place_point));
  // The button has to be visible first, or its absence after the next tap would prove nothing.
  ASSERT_TRUE(engine::CanBeSeen("Button_Rotation"));
  Tap("Handle");
  EXPECT_FALSE(engine::CanBeSeen("Button_Rotation")) << "it would cover the drawer";
  Tap("Button_Back");
  StepUntil([&] { return !edit; });
  Wait(1);
  EXPECT_GT(fairies(), 0);
  EXPECT_TRUE(engine::CanBeSeen("Icon_Done"));
  // The stand is right behind the cupcake.
  Tap(OnScreen(Map().ShopWindowPoint()) + Vec2{-40, 70});
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
  EXPECT_TRUE(TheWorld().Find("TakeoutOrdersWindow(Clone)"));
}

TEST_F(LayoutEditTest, WhatIsSavedIsThereAfterARestart) {
  // Set before the test's first request, because Prosper reads it when it runs. With exactly one
  // chair's price, the 0 coins at the end mean that the chair was paid for once.
  wealth = 200;  // what a chair costs
  Await(api::Send(wire::RequestPuzzleRetire{}));
  Open();
  ShowChairs();
  CarryFromList("Item1", {1, 3});
  Tap("Button_Rotation");
  // Looks the piece up anew at each call, so it gives the place where the piece stands at that
  // moment.
  const auto place_of = [&](FurnitureCategory kind) { return Map().GetPieces(kind).front()->place_point; };
  Picture("layout_edit_chosen");
  Carry(place_of(FurnitureCategory::Stove), {1, 1});
  Tap(OnScreen({1, 1}));  // its buttons would cover other pieces
  Tap(OnScreen(place_of(FurnitureCategory::Ornament)));
  Tap("Button_PutAway");
  const std::string room = Room();
  TheClock().SetWallClock(TheClock().WallClock() +
                          base::Duration::Seconds(86'400));  // a new day loses nothing
  Tap("Button_Save");
  Tap("Button_Yes");  // save
  Picture("layout_edit_purchase");
  Tap("Button_Yes");  // buy
  StepUntil([&] { return !edit; });
  // One save carries all three kinds of change: the new chair, the stove that was moved and the
  // ornament that was put away.
  ASSERT_EQ(saves.size(), 1u);
  EXPECT_EQ(PiecesIn(saves[0]._cafe_add_data), 1);
  EXPECT_EQ(PiecesIn(saves[0]._cafe_move_data), 1);
  EXPECT_EQ(PiecesIn(saves[0]._cafe_delete_data), 1);
  EXPECT_EQ(Room(), room);
  // Up to here the map shows what the editor left. After the login it is filled from the server's
  // answer, so the second comparison tests what was really stored.
  LogIn();
  const auto furniture = state::ThePlayer().cafe->furniture;
  Map().ReadAgain(furniture);
  EXPECT_EQ(Room(), room);
  EXPECT_EQ(state::ThePlayer().user->status.coin, 0);
}

TEST_F(LayoutEditTest, ASaveThatFailsLosesNothing) {
  Open();
  ShowChairs();
  CarryFromList("Item1", {1, 3});
  const std::string room = Room();
  const auto save = [&] {
    for (const std::string_view button : {"Button_Save", "Button_Yes", "Button_Yes"}) {
      Vec2 pixel;
      ASSERT_TRUE(engine::CanBeTouched(button, pixel)) << button;
      // Both taps are fed without a step between them, so the second arrives before the game has
      // reacted to the first.
      for (int tap = 0; tap < 2; ++tap) {
        TheInput().Feed(0, Phase::Began, pixel);
        TheInput().Feed(0, Phase::Ended, pixel);
      }
      Wait(0.8f);
    }
  };
  // First failure: the server answers, but with a refusal. The editor has to stay open with the
  // same room.
  is_refused = true;
  save();
  Tap("Button_Yes");  // closes the message
  EXPECT_TRUE(edit);
  EXPECT_EQ(Room(), room);

  is_refused = false;
  state::Server::SetLocalUrl("http://127.0.0.1:1/");  // nobody there
  save();
  // How long the failed connection takes isn't fixed, so this waits for the button of the message
  // instead of a set time.
  StepUntil([] {
    Vec2 pixel;
    return engine::CanBeTouched("Button_Yes", pixel);
  });
  EXPECT_TRUE(edit);
  // Set back before the tap, since the retry would otherwise go to the dead address again.
  state::Server::SetLocalUrl(ServerUrl());
  Tap("Button_Yes");  // retries
  StepUntil([&] { return !edit; });
  EXPECT_EQ(Room(), room);
  // The two are the refused save and the retried one. The attempt in between never reached the
  // server.
  EXPECT_EQ(saves.size(), 2u) << "the second of two taps is ignored";
}

TEST_F(LayoutEditTest, NoAndUndoBringEverythingBack) {
  Open();
  const std::string before = Room();
  // Two ways out without saving: undoing is confirmed with Yes, while the question after Back is
  // answered with No. The editor closes both times, hence the Enter() at the end of the loop.
  for (const std::string_view way : {"Button_Undo", "Button_Back"}) {
    ShowChairs();
    CarryFromList("Item1", {1, 3});
    // Makes sure that there is a change to take back.
    EXPECT_NE(Room(), before);
    Tap(way);
    Tap(way == "Button_Undo" ? "Button_Yes" : "Button_No");
    EXPECT_FALSE(edit) << way;
    EXPECT_EQ(Room(), before) << way;
    Enter();
  }
}

TEST_F(LayoutEditTest, AWiderFloorKeepsUnsavedFurniture) {
  Open();
  ShowChairs();
  CarryFromList("Item1", {1, 3});
  // Read before the floor is bought, for the comparison at the end.
  const int64_t coins = state::ThePlayer().user->status.coin;
  Tap("Button_Setting");
  Tap("Button_FloorWide");
  Tap("Button_No");
  Tap("Button_FloorWide");  // the menu is back
  Tap("Button_Yes");
  StepUntil([&] { return Map().floor_width == 7; });
  Wait(2);
  const auto& chair = Map().PlacedFurniture().back();
  // The floor grows from 6 to 7 and the chair goes from (1, 3) to (2, 4), one square in both
  // directions. It is the last piece in the list because it was added last, and its saved_id of 0
  // marks it as unsaved.
  EXPECT_EQ(chair->place_point, (state::Point{2, 4})) << "all pieces move when the floor grows";
  EXPECT_EQ(chair->saved_id, 0u);
  Tap("Button_Undo");
  Tap("Button_Yes");
  EXPECT_FALSE(edit);
  const std::string room = Room();
  LogIn();
  Map().ReadAgain(state::ThePlayer().cafe->furniture);
  EXPECT_EQ(Room(), room);
  EXPECT_EQ(state::ThePlayer().user->status.coin, coins - 2500)
      << "the floor is paid immediately, and undoing doesn't refund it";
}

TEST_F(LayoutEditTest, TwoNewFloorsAnExchangeAndTheWayBack) {
  // The login follows the request so that the game reads the player as the server has changed it,
  // with the surplus furniture.
  Await(api::Send(wire::RequestPuzzleRetire{}));
  LogIn();
  Open();
  ShowChairs();
  CarryFromList("Item1", {1, 3});
  // Pulls the strip of kinds 200 units to the left, in three moves, to bring the floors within
  // reach. The finger lifts where it last was, and the wait lets the strip come to rest.
  const Vec2 strip = TheWorld().Find("Kind_Ornament")->WorldPosition().xy();
  Feel(Phase::Began, strip);
  for (const float way : {40.f, 120.f, 200.f}) Feel(Phase::Moved, strip - Vec2{way, 0});
  Feel(Phase::Ended, strip - Vec2{200, 0});
  Wait(1);
  Tap("Kind_Floor");
  const auto old_floor = Map().floor_id;
  // A floor covers the whole room, so the square it is dropped on doesn't show in the result;
  // floor_id does.
  CarryFromList("Item2", {2, 2});
  const auto floor = Map().floor_id;
  EXPECT_NE(floor, old_floor);
  for (const int size : {7, 8}) {
    Tap("Button_Setting");
    Tap("Button_FloorWide");
    Tap("Button_Yes");
    StepUntil([&] { return Map().floor_width == size; });
    Wait(2);
  }
  // Each widening moves the chair by one square both ways: (1, 3), (2, 4), (3, 5). The floor that
  // was chosen but not saved survives both.
  EXPECT_EQ(Map().PlacedFurniture().back()->place_point, (state::Point{3, 5}));
  EXPECT_EQ(Map().floor_id, floor);
  Picture("layout_edit_8x8");

  Tap("Kind_CateringTable");
  Tap("Button_Setting");
  Tap("Button_ChangeItem");  // saves the room first
  Tap("Button_Yes");
  Tap("Button_Yes");
  StepUntil([] { return TheWorld().Find("ExchangeBar")->IsActive(); });
  // Taken after the save, so this is the room that the later undo has to leave in place.
  const std::string room = Room();
  Tap("Item1");
  Picture("layout_edit_exchange");
  Tap("Button_Exchange");
  Tap("Button_Yes");
  Picture("layout_edit_exchanged");
  Tap("Button_Yes");
  // Prosper gave three and one was exchanged. Undoing doesn't bring it back: the count is still 2
  // after the login.
  EXPECT_EQ(Map().FindOwned(kSurplus)->count, 2);

  Tap("Button_Undo");
  Tap("Button_Yes");
  EXPECT_FALSE(edit);
  EXPECT_EQ(Room(), room);
  LogIn();
  const auto furniture = state::ThePlayer().cafe->furniture;
  EXPECT_EQ(furniture->FindOwned(kSurplus)->count, 2);
  Map().ReadAgain(furniture);
  EXPECT_EQ(Room(), room);
}

TEST_F(LayoutEditTest, AnExchangeEndsTheChoiceOfWallsAndViceVersa) {
  // The menu is opened anew for each choice.
  const auto choose = [](std::string_view button) {
    Tap("Button_Setting");
    Tap(button);
  };
  const auto is_there = [](std::string_view name) { return TheWorld().Find(name)->IsActive(); };
  Open();
  choose("Button_ChangeItem");
  EXPECT_TRUE(is_there("ExchangeBar"));
  choose("Button_WallFloor");
  EXPECT_TRUE(is_there("RoomNote"));
  EXPECT_FALSE(is_there("ExchangeBar"));
  Picture("layout_edit_room");
  choose("Button_ChangeItem");
  EXPECT_TRUE(is_there("ExchangeBar"));
  EXPECT_FALSE(is_there("RoomNote"));
  EXPECT_TRUE(is_there("How_Exchange"));
  Picture("layout_edit_exchange_again");
}

// Drags at random, with a second finger, the back key and the home button.
TEST_F(LayoutEditTest, ARestlessPlayerLosesNothing) {
  Open();
  ShowChairs();
  // Spreads points over x from -300 to 300 and y from -450 to 450 around the middle of the screen;
  // a fraction of 0.5 gives 0.
  const auto anywhere = [] {
    state::Random& random = state::TheRandom();
    return Vec2{static_cast<float>(random.Fraction()) * 600 - 300,
                static_cast<float>(random.Fraction()) * 900 - 450};
  };
  state::TheRandom().Seed(7);
  for (int i = 0; i < 100; ++i) {
    const Vec2 from = anywhere();
    Feel(Phase::Began, from);
    Feel(Phase::Moved, from + Vec2{0, 40});
    // In every fifth round a second finger comes down during the drag and lifts after the first.
    // Every seventh round pauses and resumes the game with the piece in hand; rounds 0, 35 and 70
    // do both.
    if (i % 5 == 0) Feel(Phase::Began, anywhere(), 1);
    if (i % 7 == 0) TheWorld().TellPause(true), TheWorld().TellPause(false);
    Feel(Phase::Moved, anywhere());
    Feel(Phase::Ended, anywhere());
    if (i % 5 == 0) Feel(Phase::Ended, anywhere(), 1);
    Wait(0.4f);
    // Answers whatever window the drags have opened, so that the next round isn't stuck behind it.
    // An answer may close the editor, which is then entered again.
    for (const std::string_view button : {"Button_Yes", "Button_No", "Button_Close"}) {
      Vec2 pixel;
      if (engine::CanBeTouched(button, pixel)) TapPixel(pixel);
    }
    if (!edit) Enter();
  }
  Wait(1);
  EXPECT_EQ(TheWorld().Find("Footer")->position().y, 0) << "the list of furniture is open";

  Tap("Button_Save");
  // How many questions follow depends on what the drags have changed, so up to four are confirmed,
  // stopping as soon as the editor closes.
  for (int i = 0; i < 4 && edit; ++i) {
    Vec2 pixel;
    if (engine::CanBeTouched("Button_Yes", pixel)) TapPixel(pixel);
  }
  const std::string room = Room();
  LogIn();
  Map().ReadAgain(state::ThePlayer().cafe->furniture);
  EXPECT_EQ(Room(), room) << "the server has saved the same room";
}

}  // namespace
}  // namespace game
