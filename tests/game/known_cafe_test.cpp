// What the game knows of the player's café.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <iterator>
#include <memory>
#include <optional>
#include <random>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "game/api/cooking_api.h"
#include "game/api/customer_api.h"
#include "game/startup/loading_progress.h"
#include "game/startup/player_data_loading.h"
#include "server/rules/deliveries.h"
#include "server/rules/wealth.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/layout_draft.h"
#include "state/cafe/placeable_tray.h"
#include "state/cafe/uptension.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/recipe_choice.h"
#include "state/cooking/stove.h"
#include "state/orders/cafe_orders.h"
#include "state/player/inventory.h"
#include "tests/change_player.h"
#include "tests/game/friend_in_need.h"
#include "tests/game/new_start_test.h"
#include "wire/rules/game_day.h"

namespace game {
namespace {

using state::CustomerType;
using state::FurnitureCategory;
using state::ThePlayer;

// Lets a player do random things in the café and compares what the game knows afterwards with what
// a new start would tell it. The deeds talk to the server and update the game's own state; Know()
// turns that state into lines of text, and a line that differs shows where the two have drifted
// apart.
class KnownCafeTest : public NewStartTest {
 protected:
  // Start() is virtual, and from this constructor the call reaches the override below, with dice_
  // and map_ already built. The base constructor could not reach it.
  KnownCafeTest() : NewStartTest(Prepare) { Start(); }
  static void Prepare(server::Api& api) {
    api.chance().Set(1);
    server::StartWithFullPantry(api);
    api.OnNewPlayer([](server::Player& player) {
      player.user.Change()._lv = 14;
      player.user.Change()._coin = 10'000'000;
      player.user.Change()._free_gem = 100'000;
      for (uint64_t dish = 1001; dish <= 1012; ++dish) server::Give(player, wire::Wealth::Dishes, dish, 900);
      for (const uint64_t neighbour : {201, 202, 203}) AddFriendInNeed(player, neighbour);
    });
    // Stands for a friend who has delivered the last dish of an order.
    ChangeOnRequest(api.requests(), [](server::Player& player) {
      while (!server::IsUptension(player)) server::FinishOrder(player, wire::CustomerKind::Special, 1);
    });
  }

  void Start() override {
    NewStartTest::Start();
    // GoOut() measures from this moment whether a new day has begun.
    started_ = TheClock().WallClock();
    EnterCafe();
  }
  // The plan is built from the furniture the player has now, so it has to be made anew after the
  // player's data is loaded again.
  void EnterCafe() { map_ = std::make_shared<state::FloorPlan>(engine::Vec3(), ThePlayer().cafe->furniture); }

  Facts Know() const override;
  std::string Errors() {
    // A new start inside the base's Errors() would replace map_ through EnterCafe(). The old plan
    // is put back, so the next deed goes on from the screen as it was.
    const auto map = map_;
    std::string errors = NewStartTest::Errors();
    map_ = map;
    return errors;
  }

  // --- what the player does, at random ---

  size_t Below(size_t count) { return dice_() % count; }
  template <typename List>
  auto Any(const List& list) {
    // An empty list gives a default value, null for a pointer, since Below(0) would divide by
    // zero.
    return list.empty() ? typename List::value_type() : list[Below(list.size())];
  }

  void Cook() {
    const auto stove = Any(ThePlayer().cafe->Stoves());
    if (stove) Await(CookingApi::Set(stove->saved_id, Any(state::RecipeChoice().Dishes())->DishId()));
    // About half the dishes are finished at once, which gives TakeOff() something to take.
    if (stove && Below(2)) Await(CookingApi::PromptlyComplete(stove->saved_id));
  }
  void TakeOff() {
    const auto stove = Any(ThePlayer().cafe->Stoves());
    if (!stove || !stove->HasFinishedDish()) return;
    const auto cooking = stove->CurrentCooking();
    const auto tray = state::FindPlaceableTray(cooking->dish_id).tray;
    // With a tray, the dish goes there two times in three and is otherwise fetched or donated, one
    // in six each. Without a tray the last two have even chances.
    const bool is_done = tray && Below(3)
                             ? Await(TrayServiceApi::SetFromCooking(tray->saved_id, cooking->id, 2))
                         : Below(2) ? Await(CookingApi::Get(cooking->id))
                                    : Await(CookingApi::Donate(cooking->id));
    // The stove gives up the dish only once the server has agreed; after a refusal both still hold
    // it.
    if (is_done) stove->RemoveCooking(cooking->id);
  }
  void Serve() {
    const auto dish = Any(ThePlayer().cafe->dishes->GetStockItems());
    const auto tray = dish ? state::FindPlaceableTray(dish->DishId()).tray : nullptr;
    if (tray) Await(TrayServiceApi::SetFromStock(tray->saved_id, dish->DishId(), 200));
  }
  void EmptyCounter() {
    const auto counter = Any(map_->GetPieces(FurnitureCategory::CateringTable));
    if (counter) Await(TrayServiceApi::Donate(counter->saved_id));
  }
  void Rearrange();
  void ServeTakeout() {
    Await(CustomerApi::ComingTakeout());
    const auto order = Any(ThePlayer().cafe->orders->TakeoutOrders());
    if (order && Below(3)) Count(Await(CustomerApi::DeliverTakeout(order->arrival_customer_id)));
    if (order && Below(2)) Await(CustomerApi::ForceClosedTakeout(order->arrival_customer_id));
  }
  void ServeOrder() {
    const CustomerType type = Below(2) ? CustomerType::Special : CustomerType::Vip;
    const auto call = type == CustomerType::Vip ? wire::CafeEffectable::VipCustomerCall
                                                : wire::CafeEffectable::SpecialCustomerCall;
    const auto* item = ThePlayer().inventory->FindCafeItem(call);
    // Coming() is asked for only after the item has been accepted. The order served below is drawn
    // from the open ones and need not belong to this guest.
    if (item && Await(CustomerApi::CallByItem(type, item->item._id))) Await(CustomerApi::Coming(type));
    const auto order = Any(ThePlayer().cafe->orders->OfBoth([](const auto& kind) { return kind.Open(); }));
    if (!order || !Await(CustomerApi::Touch(order))) return;
    for (size_t dish = 0; dish < order->Dishes().size(); ++dish) {
      // Up to three steps for each dish, each left out one time in three, so orders end up half
      // done in many ways.
      for (size_t step = 0; step < 3; ++step) {
        if (Below(3)) Count(Await(CustomerApi::Deliver(order, dish, step)).reward);
      }
    }
    Await(Below(3) ? CustomerApi::SendHelpRequest(order) : CustomerApi::ForceClosed(order));
  }
  // What the screens do while they count up what was earned.
  static void Count(const std::optional<state::Earnings>& earned) {
    // The end of the high spirits is noted here by hand; without it, the time in Know() would lag
    // behind the server's.
    if (earned && earned->is_uptension) ThePlayer().cafe->uptension->end_time = earned->uptension_time;
  }
  // Friends and neighbours look in meanwhile.
  void GoOut() {
    if (Below(2)) Await(api::Send(wire::RequestPuzzleRetire{}));
    Pass(state::Minutes(static_cast<int64_t>(Below(400))));
    // A new day calls for a full start, which also sets started_ again. Otherwise the player's
    // data is updated and the plan rebuilt from it.
    if (wire::rules::IsNewDay(started_, TheClock().WallClock())) return Start();
    Await(RequestUpdatePlayerData(std::make_shared<LoadingProgress>()));
    EnterCafe();
  }

  // Does one of these and returns its name.
  std::string_view Act() {
    using Test = KnownCafeTest;
    constexpr std::pair<std::string_view, void (Test::*)()> kDeeds[] = {
        {"cook", &Test::Cook},
        {"take off", &Test::TakeOff},
        {"serve", &Test::Serve},
        {"empty a counter", &Test::EmptyCounter},
        {"rearrange", &Test::Rearrange},
        {"serve takeout", &Test::ServeTakeout},
        {"serve an order", &Test::ServeOrder},
        {"go out", &Test::GoOut},
    };
    const auto& [name, deed] = kDeeds[Below(std::size(kDeeds))];
    (this->*deed)();
    return name;
  }

  // Has the default seed, so the same numbers fall in each run and a failure can be repeated.
  std::mt19937 dice_;
  base::DateTime started_;
  std::shared_ptr<state::FloorPlan> map_;  // of the café on the screen
};

void KnownCafeTest::Rearrange() {
  state::FloorPlan& map = *map_;
  state::LayoutDraft draft(map);
  for (size_t changes = 1 + Below(6); changes > 0; --changes) {
    const auto piece = Any(map.PlacedFurniture());
    const state::Point square{static_cast<int>(Below(map.floor_width)),
                              static_cast<int>(Below(map.floor_height))};
    // Of the six choices, 0 grows the room, 1 removes a piece, 2 moves one and 3 to 5 add one, so
    // about half the rounds try to add something.
    const size_t what = Below(6);
    // Space is bought from the server at once, not with Save() below, so the draft grows only if
    // that worked.
    if (what == 0 && draft.ExpansionsLeft() > 0 && Await(CafeApi::AddCafeSpace())) draft.Grow();
    if (what == 1 && piece) map.RemovePiece(piece->piece_id);
    if (what == 2 && piece) map.MovePiece(piece->piece_id, square, piece->direction);
    if (what < 3) continue;
    draft.main_tab = Below(2) ? state::FurnitureMainTab::Stock : state::FurnitureMainTab::All;
    draft.sub_tab = Any(std::vector{FurnitureCategory::Stove, FurnitureCategory::CateringTable,
                                    FurnitureCategory::Table, FurnitureCategory::Floor});
    const auto offers = draft.Offers();
    if (offers.empty()) continue;
    const state::FurnitureKind kind(Any(offers).owned.furniture_id);
    const auto spot = draft.FindSpot(kind, 0, map.GetSquarePosition(square).xy(), state::Direction::Top);
    if (spot.error == state::PlaceError::None) draft.Place(kind, spot);
  }
  // One time in four the server is not even asked. That and a refused save end alike: the draft is
  // reset.
  const bool is_saved = Below(4) && Await(CafeApi::Save(map.floor_id, map.wall_id, draft.Moved(),
                                                        draft.Added(), draft.Deleted()));
  is_saved ? draft.Accept() : draft.ResetFurniture();
}

KnownCafeTest::Facts KnownCafeTest::Know() const {
  Facts facts;
  const auto add = [&]<typename... Args>(fmt::format_string<Args...> text, Args&&... args) {
    facts.insert(fmt::format(text, std::forward<Args>(args)...));
  };
  const state::Cafe& cafe = *ThePlayer().cafe;
  const auto& status = ThePlayer().user->status;
  const state::Furnishings& room = *cafe.furniture;
  // Facts name pieces by saved_id, so the piece_id of a counter is looked up here; 0 means no such
  // piece.
  const auto on = [&](state::PieceId piece) {
    const auto found = std::ranges::find(room.pieces, piece, [](const auto& item) { return item->piece_id; });
    return found == room.pieces.end() ? 0 : uint64_t{(*found)->saved_id};
  };

  add("{} gems, high spirits until {}", status.Gem(), cafe.uptension->end_time.ToUnix());
  add("{} squares wide, floor {}, wall {}", room.floor_width, uint64_t{room.floor_id},
      uint64_t{room.wall_id});
  for (const auto& owned : room.stock) {
    // A kind of which none is left says nothing, so it equals a kind that is not listed at all.
    if (owned.count > 0)
      add("furniture {}: {} of {} placed", uint64_t{owned.furniture_id}, owned.layout_count, owned.count);
  }
  for (const auto& item : room.pieces) {
    add("piece {}: {} at {},{} to {}, usable: {}", uint64_t{item->saved_id}, uint64_t{item->furniture_id},
        item->place_point.x, item->place_point.y, static_cast<int>(item->direction), item->is_available);
  }
  // Asked of map_, the plan on the screen, and not of the room, so this shows whether the plan
  // keeps up with dishes that come and go.
  const state::LayoutDraft draft(*map_);
  for (const auto& item : map_->PlacedFurniture()) {
    if (draft.HoldsDishes(*item)) add("asks before piece {} is put away", uint64_t{item->saved_id});
  }

  for (const auto& stove : cafe.Stoves()) {
    for (const auto& cooking : stove->Cookings()) {
      add("stove {} cooks {} dishes {} until {}", uint64_t{stove->saved_id}, cooking->count,
          uint64_t{cooking->dish_id}, cooking->end_cook_time.ToUnix());
    }
  }
  for (const auto& dish : cafe.dishes->All()) {
    const uint64_t id{dish->DishId()};
    if (dish->grade.exp > 0) add("dish {} was made {} times", id, dish->grade.exp);
    for (const auto& place : dish->Places()) add("{} dishes {} on {}", place.count, id, on(place.counter));
  }
  for (const auto& tray : cafe.trays->all)
    add("tray {} is empty in {} s", on(tray->counter_id), tray->RestTime().TotalSeconds());
  for (const auto& food : ThePlayer().foods->All())
    add("{} of food {}", food->count, uint64_t{food->cafe_food_id});
  for (const auto& owned : ThePlayer().inventory->cafe_items)
    add("{} of item {}", owned.count, uint64_t{owned.item._id});

  for (const auto& order : cafe.orders->TakeoutOrders()) {
    // Takeout orders in other states are left out, so they make no difference.
    if (order->status == wire::CustomerStatus::Received)
      add("takeout {}: {} of dish {}", uint64_t{order->arrival_customer_id}, order->dish_count,
          uint64_t{order->dish_id});
  }
  for (const auto type : {CustomerType::Takeout, CustomerType::Special, CustomerType::Vip}) {
    for (const auto& next : cafe.orders->GetCondition(type))
      add("customer {}: visit {}, then at {}", uint64_t{next->order_condition_id},
          uint64_t{next->arrival_customer_id}, next->arrival_time.ToUnix());
  }
  for (const auto& order : cafe.orders->OfBoth([](const auto& kind) { return kind.Open(); })) {
    std::string steps;
    // One number per dish: two steps done on the first and none on the second give "steps: 2 0".
    for (const auto& dish : order->Dishes()) steps += fmt::format(" {}", dish.GetClearCount());
    add("order {}: taken {}, friends called {}, {} s left, steps:{}", uint64_t{order->arrival_customer_id},
        order->IsTaken(), order->is_help, order->RestTime().TotalSeconds(), steps);
  }
  return facts;
}

TEST_F(KnownCafeTest, ANewStartBringsNothingNew) {
  std::string story;
  for (int i = 0; i < 120; ++i) {
    story += fmt::format("{}, ", Act());
    // Checked after each deed, so the last name in story is the deed that made the difference.
    ASSERT_EQ(Errors(), "") << story;
  }
}

}  // namespace
}  // namespace game
