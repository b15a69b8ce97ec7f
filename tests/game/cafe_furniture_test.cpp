/*
 * Checks how the room shows the pieces of a café and how touches reach them. Tests put pieces into
 * the records first and then call `Open()`, which builds the map and collects the ids of tapped
 * pieces in `tapped`. Later changes to the records reach the room through an event such as
 * `did_change_dishes` or through `Refresh()`. The tests then look at the state of a piece, at
 * which of its parts are active, or at the list of taps.
 */
#include "game/cafe_map/cafe_furniture.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "game/cafe_map/cafe_expansion_effect.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_room.h"
#include "game/net/server_line.h"
#include "state/cooking/stove.h"
#include "state/friends/visited_cafe.h"
#include "state/player/user.h"
#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

using testing::ElementsAre;
using enum Touch::Phase;
using enum CafeFurnitureContents::KitchenState;

constexpr uint64_t kTable = 101, kChair = 201, kStove = 301, kCounter = 402;

class CafeFurnitureTest : public CafeScreenTest {
 protected:
  // Shows the café and records which pieces are tapped and held.
  void Open() {
    Show();
    map->did_tap_piece.Add([this](state::PieceId id) { tapped.push_back(id); });
  }
  CafeRoom& Room() { return *map->object().GetBelow<CafeRoom>(); }
  // Only for pieces that are in the room: `FindPiece()` returns null for others, and the result is
  // used unchecked.
  CafeFurniture& Piece(state::PieceId id) { return *Room().FindPiece(id); }
  // A little above the position of the square, so that the touch lands on the piece standing there
  // and not on its foot.
  Vec2 Seat(state::Point square) { return map->Plan().GetSquarePosition(square).xy() + Vec2{0, 20}; }
  bool IsSeen(state::PieceId id, std::string_view part) { return Piece(id).object().Find(part)->IsActive(); }

  static void Cook(state::PieceId id, base::Duration time) {
    state::Cafe& cafe = *state::ThePlayer().cafe;
    cafe.UpdateStoves();
    // Pieces are found by their place in the list, so this relies on ids that count up from 1 in
    // the order of adding: piece 1 is at index 0. `UpdateStoves()` has to come first, as it
    // provides the stove's record that is looked up here.
    const auto stove = cafe.FindStove(*cafe.furniture->pieces[uint64_t{id} - 1]);
    stove->AddCooking(std::make_shared<state::Cooking>(uint64_t{id}, 1001, state::DateTimeNow() + time, 5));
    // Tells the room about the new dish; the tests check the piece right after this, without a
    // step in between.
    cafe.did_change_dishes(id);
  }

  std::vector<state::PieceId> tapped;
};

TEST_F(CafeFurnitureTest, ATapReachesTheNearestPieceAndADragReachesNone) {
  const state::PieceId behind = Add(kStove, {3, 3}), before = Add(kChair, {2, 2}),
                       long_table = Add(107, {4, 0});
  Open();
  const Vec2 seat = Seat({2, 2});
  Feel(Began, seat);
  Feel(Ended, seat);
  Feel(Began, Seat({3, 3}) + Vec2{0, 30});
  Feel(Ended, Seat({3, 3}) + Vec2{0, 30});
  // The long table was put at (4, 0), and a tap on the square next to it must find it as well. The
  // fourth tap, at (1, 1), meets an empty square and adds nothing to the list.
  Feel(Began, Seat({5, 0}));
  Feel(Ended, Seat({5, 0}));
  Feel(Began, Seat({1, 1}));
  Feel(Ended, Seat({1, 1}));
  EXPECT_THAT(tapped, ElementsAre(before, behind, long_table));

  // The piece stays under the finger.
  const Vec2 camera = map->Camera().object().position().xy();
  const Vec2 pixel = Eye().ToPixel(seat);
  for (int i = 0; i <= 10; ++i) {
    // The finger goes down by 4 pixels a frame, 40 in all. That pulls the map down and the camera
    // up, and the lift at the end must not count as a tap although the same piece is still under
    // the finger.
    TheInput().Feed(0, i == 0 ? Began : Moved, pixel + Vec2{0, -4.f * static_cast<float>(i)});
    app->Step();
  }
  TheInput().Feed(0, Ended, pixel + Vec2{0, -40});
  app->Step();
  EXPECT_GT(map->Camera().object().position().y, camera.y);
  EXPECT_EQ(tapped.size(), 3u);

  // It stays under the thumb while another finger zooms.
  const Vec2 thumb = Eye().ToPixel(seat);
  TheInput().Feed(0, Began, thumb);
  TheInput().Feed(1, Began, thumb + Vec2{0, 50});
  app->Step();
  // The second finger moves from 50 to 80 pixels above the thumb and is lifted, then the thumb is
  // lifted exactly where it began. Distance alone would make this a tap; the zoom in between must
  // rule it out.
  for (const auto& [finger, phase, way] : {std::tuple{1, Moved, 80.f}, {1, Ended, 80.f}, {0, Ended, 0.f}}) {
    TheInput().Feed(finger, phase, thumb + Vec2{0, way});
    app->Step();
  }
  EXPECT_EQ(tapped.size(), 3u);
}

TEST_F(CafeFurnitureTest, ATableIsWithinReachBesideTheBackOfItsChair) {
  const state::PieceId left_chair = Add(kChair, {1, 1}, state::Direction::Left), left = Add(kTable, {2, 1}),
                       right_chair = Add(kChair, {4, 1}, state::Direction::Top), right = Add(kTable, {4, 2});
  Open();
  const auto tap = [this](state::Point square, Vec2 way) {
    const Vec2 place = map->Plan().GetSquarePosition(square).xy() + way;
    Feel(Began, place);
    Feel(Ended, place);
  };
  // The back of a chair rises next to the table in front of it, so the two places are close
  // together: 45 units above the table's square and 70 above the chair's. The second pair is the
  // mirror image of the first, with the sideways offsets reversed.
  tap({2, 1}, {20, 45});
  tap({1, 1}, {25, 70});
  tap({4, 2}, {-20, 45});
  tap({4, 1}, {-25, 70});
  EXPECT_THAT(tapped, ElementsAre(left, left_chair, right, right_chair));
}

TEST_F(CafeFurnitureTest, ALongPressIsNoTap) {
  const state::PieceId chair = Add(kChair, {2, 2});
  Open();
  const auto hold = [&](int frames) {
    Feel(Began, Seat({2, 2}));
    Steps(frames);
    Feel(Ended, Seat({2, 2}));
  };
  hold(30);
  EXPECT_THAT(tapped, ElementsAre(chair)) << "without a listener for long presses, it is a tap";

  std::vector<state::PieceId> held;
  map->did_long_press.Add([&](state::PieceId id) { held.push_back(id); });
  // With a listener, 30 frames are too long for a tap and too short for a long press, so this adds
  // to neither list. That is why `tapped` ends with two entries, from the first hold and from the
  // last one of 5 frames.
  hold(30);
  EXPECT_THAT(held, ElementsAre()) << "the finger was lifted too early";
  hold(80);
  EXPECT_THAT(held, ElementsAre(chair));
  hold(5);
  EXPECT_THAT(tapped, ElementsAre(chair, chair));
}

TEST_F(CafeFurnitureTest, StovesAndTraysShowWhatThePlayerCanDo) {
  const state::PieceId first = Add(kStove, {4, 4}), second = Add(kStove, {4, 2}),
                       counter = Add(kCounter, {2, 4});
  Open();
  EXPECT_TRUE(IsSeen(first, "Icon_Stove"));
  EXPECT_FALSE(IsSeen(second, "Icon_Stove")) << "only one free stove is marked";
  EXPECT_TRUE(IsSeen(counter, "Icon_Tray"));

  // The first stove is now busy, so the mark for a free stove must pass to the second one.
  Cook(first, base::Duration::WholeSeconds(60));
  EXPECT_EQ(Piece(first).State(), Cooking);
  EXPECT_TRUE(IsSeen(second, "Icon_Stove"));
  EXPECT_FALSE(IsSeen(first, "Dish"));

  // The dish is ready by the clock, but the piece changes to Finished only when the movement of
  // the pot has ended. The steps below check it once before that and once after.
  Pass(base::Duration::WholeSeconds(61));
  Steps(60);
  EXPECT_EQ(Piece(first).State(), Cooking) << "the last movement of the pot isn't over";
  Feel(Began, Seat({4, 4}));
  Feel(Ended, Seat({4, 4}));
  EXPECT_THAT(tapped, ElementsAre()) << "taps are ignored until the dish is shown";
  Steps(120);
  EXPECT_EQ(Piece(first).State(), Finished);
  EXPECT_TRUE(IsSeen(first, "Dish"));
  EXPECT_TRUE(IsSeen(first, "Icon_Done"));
  EXPECT_FALSE(IsSeen(first, "CookComplete"));
  // The icon has a place of its own away from the seat, so its position is looked up and touched
  // directly.
  const Vec2 icon = Piece(first).object().Find("Icon_Done")->WorldPosition().xy();
  Feel(Began, icon);
  Feel(Ended, icon);
  EXPECT_THAT(tapped, ElementsAre(first)) << "a tap on its icon is a tap on the stove";

  state::Cafe& cafe = *state::ThePlayer().cafe;
  // The first stove has the first record. Once it is emptied and the event is sent, the dish must
  // vanish and the mark return without another frame.
  cafe.Stoves()[0]->ClearCookings();
  cafe.did_change_dishes(first);
  EXPECT_FALSE(IsSeen(first, "Dish"));
  EXPECT_TRUE(IsSeen(first, "Icon_Stove"));
}

TEST_F(CafeFurnitureTest, TheRoomFollowsTheRecords) {
  const state::PieceId stays = Add(kTable, {2, 2}), goes = Add(kChair, {3, 2});
  Open();
  const auto count = [&](std::string_view name) {
    const auto pictures = Room().object().GetAllBelow<CafeFurniturePicture>();
    return std::ranges::count_if(pictures,
                                 [&](auto* picture) { return picture->object().name().starts_with(name); });
  };
  // Six by six squares make 36 floor pictures, and two walls of six make 12. After growing to
  // seven, the same rule gives 49 and 14.
  EXPECT_EQ(count("Floor"), 36);
  EXPECT_EQ(count("Wall"), 12);

  state::FloorPlan& plan = map->Plan();
  plan.Grow(7);
  plan.RemovePiece(goes);
  plan.AddPiece(
      std::make_shared<state::FurniturePiece>(9, kStove, state::Point{5, 5}, state::FurnitureSource::Stock));
  Room().Refresh();
  EXPECT_EQ(count("Floor"), 49);
  EXPECT_EQ(count("Wall"), 14);
  EXPECT_EQ(Room().FindPiece(goes), nullptr);
  // Growing from six to seven moved the piece from (2, 2) to (3, 3), so positions noted before
  // `Grow()` no longer fit.
  EXPECT_EQ(Piece(stays).object().position(), plan.GetSquarePosition(3, 3));
  EXPECT_EQ(Piece(9).State(), FreeStove);
  EXPECT_TRUE(state::ThePlayer().cafe->Stoves().empty())
      << "otherwise recipes could choose a stove that the player only tries out";
}

TEST_F(CafeFurnitureTest, AFriendsStoveAsksForHelp) {
  state::Player& player = state::ThePlayer();
  state::VisitedCafe& visit = *player.visit;
  state::FurniturePieces items;
  for (uint32_t id : {1, 2}) {
    // Piece 1 stands at (3, 2) and piece 2 at (3, 4). Only the second gets a dish below, so the
    // first serves as the comparison.
    items.push_back(std::make_shared<state::FurniturePiece>(
        id, kStove, state::Point{3, 2 * static_cast<int>(id)}, state::FurnitureSource::Stock));
  }
  visit.furniture = std::make_shared<state::Furnishings>(8, 4000002, 5000001, items);
  visit.stoves.push_back(std::make_shared<state::Stove>(kStove, 2, 2, 1));
  visit.stoves[0]->AddCooking(
      std::make_shared<state::Cooking>(5, 1001, state::DateTimeNow() + state::Minutes(10), 5));
  // Set before `Open()`, so that the map is built from the friend's café and not from the player's
  // own.
  visit.cafe_type = state::CafeType::Friend;
  player.user->status.help_count = 1;
  Open();
  Steps(70);
  EXPECT_FALSE(IsSeen(1, "Help")) << "this stove isn't cooking";
  EXPECT_TRUE(IsSeen(2, "Help"));
  EXPECT_FALSE(IsSeen(1, "Icon_Stove")) << "free stoves are marked only in the player's own café";

  int lacks = 0;
  map->did_lack_help_points.Add([&] { ++lacks; });
  // Without help points the sign disappears at once, and a tap on the stove reports the lack
  // instead of counting as a tap.
  player.user->status.UpdateHelpCount(0);
  EXPECT_FALSE(IsSeen(2, "Help"));
  Feel(Began, Seat({3, 4}));
  Feel(Ended, Seat({3, 4}));
  EXPECT_EQ(lacks, 1);
  EXPECT_THAT(tapped, ElementsAre());
}

TEST_F(CafeFurnitureTest, AsksThePlayerIfTheBackgroundCannotBeDownloaded) {
  TheWorld().Find("_GlobalData")->DestroyNow();  // this includes the list of downloadable files
  Object::Make("_GlobalData");
  int asked = 0;
  TheServerLine().surroundings.ask = [&](std::string) -> Outcome {
    ++asked;
    // Loads the list again before answering true, so the next attempt can succeed. Being asked
    // exactly once and finding pictures in the room shows that it did.
    co_await TheAssetBundles().FindChanges(Extent::WholeGame);
    co_return true;
  };
  Open();
  EXPECT_EQ(asked, 1);
  EXPECT_TRUE(Room().object().GetBelow<CafeFurniturePicture>());
}

TEST_F(CafeFurnitureTest, TheFloorGrowsWhileTheCloudHidesIt) {
  Open();
  const WaitFor thickest = CafeExpansionEffect::Play(8, map->object());
  const Ref<CafeExpansionEffect> cloud = map->object().GetBelow<CafeExpansionEffect>();
  EXPECT_EQ(cloud->object().scale().x, 2);
  // The wait must end near the thickest moment, between frames 130 and 135, while the cloud still
  // exists to cover the change. By frame 165 the animation is over and the cloud has removed
  // itself.
  Steps(130);  // of 156
  EXPECT_FALSE(thickest.wait.predicate());
  Steps(5);
  EXPECT_TRUE(thickest.wait.predicate());
  EXPECT_TRUE(cloud);
  Steps(30);
  EXPECT_FALSE(cloud);
}

}  // namespace
}  // namespace game
