/*
 * Moves finished dishes from stoves to trays, stock or donation, and has the customers eat. A tap
 * on a stove leads to TakeOff, which asks where the dish should go and hands over to ToTray,
 * ToStock or Donate; a tap on a tray leads to ShowTray. Outside the tutorial, each way off a stove
 * calls the server first and clears the stove only if that call succeeds. did_change_dishes then
 * tells the café which piece has changed.
 */
#include "game/cooking/cafe_kitchen.h"

#include <algorithm>
#include <string_view>

#include "engine/object/description.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "game/cafe_map/cafe_map.h"
#include "game/cooking/screens.h"
#include "game/cooking/serving.h"
#include "game/frame/cafe_events.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/placeable_tray.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/stove.h"
#include "state/player/player.h"
#include "state/story/tutorial_steps.h"
#include "wire/rules/dishes.h"
#include "wire/values.h"

namespace game {
namespace {

using state::FurnitureCategory;
using state::SkippableQuestion;

std::shared_ptr<state::Dish> DishOf(wire::Id<wire::Dish> dish_id) {
  return state::ThePlayer().cafe->dishes->GetOrBeginners(dish_id);
}

// Call this only once the server has agreed. The cooking goes before the event, so whoever hears
// it finds the stove without it.
void RemoveFromStove(state::Stove& stove, const state::Cooking& cooking) {
  stove.RemoveCooking(cooking.id);
  state::ThePlayer().cafe->did_change_dishes(stove.piece_id);
}

// Puts the tutorial's dish from the stove on the tray, without the server.
void ServeInTutorial(state::Stove& stove, const state::Cooking& cooking, const state::FurniturePiece& tray) {
  stove.ClearCookings();
  state::ThePlayer().cafe->did_change_dishes(stove.piece_id);
  // The amount is noted twice, with the dish and in the café's trays. The event for the tray
  // follows both, so that its listeners find them in agreement.
  DishOf(cooking.dish_id)->SetCountOnTray(tray.piece_id, cooking.count);
  state::ThePlayer().cafe->trays->TutorialAdd(cooking.dish_id, cooking.count, tray.piece_id);
  state::ThePlayer().cafe->did_change_dishes(tray.piece_id);
  TheCueSounds().PlaySe(SeCafe::FoodCatering);
}

// Shows the new grade when no other event is running.
void QueueGradeUp(const state::Dish& dish) {
  // The id and level are taken now, so a window that waits in the queue still shows this grade if
  // the dish rises again.
  TheCafeEvents().Queue(
      [news = ShowNewGrade{dish.DishId(), dish.grade.level}]() -> Routine { co_await Closed(Open(news)); });
}

// Returns only when the player has closed the window, so the caller's next step can't overlap it.
Routine Tell(std::string_view text) {
  co_await WindowWait();
  co_await Closed(OkWindow::Open(text));
}

// Whether the stock has room for this dish. If it is full, offers the player more room.
RoutineOf<bool> IsStockable(wire::Id<wire::Dish> dish_id) {
  if (state::ThePlayer().cafe->HasRoomInStock(dish_id)) co_return true;
  YesNoWindow& question = YesNoWindow::Open("倉庫の容量を超えてしまうため、\nこれ以上ストックできません。");
  question.SetYesSprite("Text_WarehouseExpansion");
  // The answer stays false even if the player has just bought room. The caller stops, the dish
  // stays on the stove, and another tap starts afresh.
  if (co_await SaysYes(question)) co_await ExtendStock();
  co_return false;
}

}  // namespace

COMPONENT(CafeKitchen)

void CafeKitchen::Init(CafeMap& map) {
  map_ = map;
  // The handle is kept in a field so that the kitchen goes on hearing about grades after Init
  // returns.
  hears_grades_ = state::ThePlayer().cafe->dishes->did_grade_up.Hear(QueueGradeUp);
  Start(ServeCustomers());
}

Routine CafeKitchen::ServeCustomers() {
  for (;;) {
    // Checked before each round, so no one eats while the layout is edited; otherwise a round
    // comes about every half second.
    co_await Until([this] { return !map_->Plan().is_edit_mode; });
    state::ThePlayer().cafe->trays->EatFromTrays();
    co_await Seconds(0.5f);
  }
}

// --- a stove ---

void CafeKitchen::TapStove(const state::FurniturePiece& item) {
  const Stove stove = state::ThePlayer().cafe->FindStove(item);
  // Ignores a piece that is no stove, and taps while the kitchen is occupied, so that one cooking
  // isn't taken off twice at the same time.
  if (!stove || IsOccupied()) return;
  if (stove->HasFinishedDish()) {
    StartAlone(TakeOff(stove));
  } else if (stove->HasCookings()) {
    Open(ShowStove{stove});
  } else {
    Open(ShowRecipes{stove});
  }
}

Routine CafeKitchen::TakeOff(Stove stove) {
  const Cooking cooking = stove->CurrentCooking();
  // Room left in the stock for this dish: if the limit were 99 and 90 lay there, 9. It is worked
  // out once and holds for the whole conversation.
  const int stockable = wire::rules::kMostOfOneDish - DishOf(cooking->dish_id)->StockCount();
  for (bool is_done = false; !is_done;) {
    const StockChoice choice = co_await Ask(AskWhereTo{cooking->dish_id, cooking->count});
    // Counts as done unless ToTray or Donate says otherwise. Only their false brings the question
    // back; a choice that matches no branch ends the routine.
    is_done = true;
    if (choice == StockChoice::Tray) {
      is_done = co_await ToTray(stove, cooking, stockable);
    } else if (choice == StockChoice::Donate) {
      is_done = co_await Donate(stove, cooking);
    } else if (choice == StockChoice::Stock) {
      stockable > 0 ? co_await ToStock(stove, cooking) : co_await Tell("ストックがいっぱいです");
    }
    if (!is_done) co_await WindowWait();
  }
}

// False only if the player picks 0 dishes. A full café or a refusal by the server gives true,
// which ends TakeOff with the dish still on the stove.
RoutineOf<bool> CafeKitchen::ToTray(Stove stove, Cooking cooking, int stockable) {
  const auto [tray, room] = state::FindPlaceableTray(cooking->dish_id);
  if (!tray) {
    // With no tray free, the stock has to take the whole cooking. If 12 are cooked and 10 fit,
    // nothing moves.
    if (stockable < cooking->count) {
      co_await Tell("配膳台とストック\nがいっぱいです");
    } else {
      co_await Tell("配膳台がいっぱいです\n料理はストックします");
      co_await ToStock(stove, cooking);
    }
    co_return true;
  }
  const int count = co_await ConfirmTrayService(DishOf(cooking->dish_id), std::min(cooking->count, room));
  if (count == 0) co_return false;
  // Has to come before the checks below, as the tutorial uses neither the stock nor the server.
  if (state::Tutorials::Running<state::CreateDishStep>()) {
    ServeInTutorial(*stove, *cooking, *tray);
    co_return true;
  }
  // The rest must fit before the server is called, since success clears the whole cooking from the
  // stove. With 12 cooked and 8 for the tray, 4 are left over; if the stock has room for 3,
  // nothing is served.
  if (const int rest = cooking->count - count; rest > 0) {
    if (!co_await IsStockable(cooking->dish_id)) co_return true;
    co_await Tell("配膳しない料理はストックします");
    if (stockable < rest) {
      co_await Tell("ストックがいっぱいです");
      co_return true;
    }
  }
  if (!co_await TrayServiceApi::SetFromCooking(tray->saved_id, cooking->id, count)) co_return true;
  RemoveFromStove(*stove, *cooking);
  WhenServed(*tray, cooking->dish_id);
  co_return true;
}

// Lack of room or a refusal by the server ends this early, and the dish stays on the stove.
// TakeOff learns nothing of it and doesn't ask again.
Routine CafeKitchen::ToStock(Stove stove, Cooking cooking) {
  co_await WindowWait();
  if (!co_await IsStockable(cooking->dish_id)) co_return;
  if (!co_await CookingApi::Get(cooking->id)) co_return;
  RemoveFromStove(*stove, *cooking);
  co_await TellUnlessTurnedOff(SkippableQuestion::StockCooking,
                               "作成した料理を\nストックしました\n\nいつでも取り出すことができます",
                               Tick::On);
}

// False means that the player said no and may choose another place. A refusal by the server gives
// true, so the question isn't repeated.
RoutineOf<bool> CafeKitchen::Donate(Stove stove, Cooking cooking) {
  if (!co_await ConfirmDonation()) co_return false;
  if (!co_await CookingApi::Donate(cooking->id)) co_return true;
  RemoveFromStove(*stove, *cooking);
  co_await Tell("寄付しました");
  co_return true;
}

// --- a tray ---

void CafeKitchen::TapTray(std::shared_ptr<state::FurniturePiece> tray) {
  StartAlone(ShowTray(tray));
}

Routine CafeKitchen::ShowTray(std::shared_ptr<state::FurniturePiece> tray) {
  const auto& services = state::ThePlayer().cafe->trays->all;
  const auto service = std::ranges::find(services, tray->piece_id, &state::Tray::counter_id);
  // A counter without a service and one that has been eaten empty are treated alike: the player
  // picks a dish from the stock.
  if (service == services.end() || (*service)->Count() == 0) {
    Open(ShowStock{tray});
    co_return;
  }
  const auto dish = DishOf((*service)->dish_id);
  const int room = wire::values::TrayService::OneStockLimit - dish->CountOnTray(tray->piece_id);
  // Limited by the stock and by the tray: with 30 in stock and room for 12, up to 12 can be added.
  // If either is 0, the question is told that nothing can be added.
  const int addable = std::min(dish->StockCount(), room);
  const TrayChoice choice = co_await Ask(AskAboutTray{*service, addable > 0});
  if (choice == TrayChoice::Add) {
    const int count = co_await ConfirmTrayService(dish, addable);
    if (count > 0) ServeFromStock(tray, dish->DishId(), count);
  } else if (choice == TrayChoice::Donate) {
    if (!co_await ConfirmDonation()) co_return;
    if (co_await TrayServiceApi::Donate(tray->saved_id)) co_await Tell("寄付しました");
  }
}

}  // namespace game
