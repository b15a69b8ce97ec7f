#include "game/cooking/cafe_cooking_controller.h"

#include "engine/object/description.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/cooking/cafe_cooking_view.h"
#include "game/cooking/dialog_cuisine_level_up.h"
#include "game/cooking/screens.h"
#include "game/cooking/tray_info_contoroller.h"
#include "game/cooking/ui_cafe_stock_controller.h"
#include "game/frame/cafe_event_controller.h"
#include "game/net/analytics_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/placeable_tray.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/create_dish.h"

namespace game {
namespace {

using CafeDefine::DialogSkipView;
using CafeDefine::FurnitureCategory;

GameDataCafeInfo& Cafe() {
  return *GameDataInfo::Inst().CafeInfo;
}

std::shared_ptr<CuisineData> DishOf(uint64_t dishId) {
  return Cafe().CuisineData->GetOrBeginners(dishId);
}

void CookRemoveFromStove(StoveData& stove, const CookData& cooking) {
  stove.RemoveCook(cooking.UniqueID);
  Cafe().DidChangeDishes(stove.UniqueIndex);
}

// Dishes stand on a counter now.
void WhenServed(const FurnitureLayoutData& counter, uint64_t dishId) {
  using AnalyticsController::SpendCategory;
  Cafe().DidChangeDishes(counter.ClientUniqueId);
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FoodCatering);
  if (DishOf(dishId)->data.isEventCuisine()) {
    AnalyticsController::SendSpend(SpendCategory::DeliveryEvent, "イベント料理配膳");
  } else {
    AnalyticsController::SendSpend(SpendCategory::DeliveryNormal, "通常料理配膳");
  }
}

// The first bread goes from the stove to the counter, and the server hears nothing of it.
void ServeInTutorial(StoveData& stove, const CookData& cooking, const FurnitureLayoutData& counter) {
  stove.ClearCookList();
  Cafe().DidChangeDishes(stove.UniqueIndex);
  DishOf(cooking.CookId)->ChangeItem(counter.FurnitureId, counter.ClientUniqueId, cooking.Count);
  Cafe().TrayService->TutorialAddTrayService(cooking.CookId, cooking.Count, counter.ClientUniqueId);
  Cafe().DidChangeDishes(counter.ClientUniqueId);
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FoodCatering);
}

// The player hears of it when nothing else is going on.
void QueueGradeUp(const CuisineData& dish) {
  CafeEventController::Inst().SetEvent([id = dish.CuisineId(), grade = dish.CookSkill.Level](
                                           auto didEnd) { DialogCuisineLevelUp::Open(id, grade, didEnd); },
                                       false);
}

Routine Tell(std::string_view text) {
  co_await DialogWait();
  co_await Closed(UIDialog_Yes::Open(text));
}

// Whether the stock takes this dish. If it is full, the player is offered more room.
RoutineOf<bool> IsStockable(uint64_t dishId) {
  if (Cafe().CheckAddStock(dishId)) co_return true;
  UIDialog_YesNo& question =
      UIDialog_YesNo::Open("倉庫の容量を超えてしまうため、\nこれ以上ストックできません。", false);
  question.SetYesSprite("Text_WarehouseExpansion");
  if (co_await Answer(question)) co_await CafeCookingView::ExtendStock();
  co_return false;
}

}  // namespace

COMPONENT(CafeCookingController)

void CafeCookingController::Init(UICafeMapController& map) {
  map_ = map;
  hears_grades_ = Cafe().CuisineData->DidGradeUp.Hear(QueueGradeUp);
  Start(ServeGuests());
}

Routine CafeCookingController::ServeGuests() {
  for (;;) {
    co_await Until([this] { return !map_->MapInfo().IsEditMode; });
    for (const uint64_t counter : Cafe().TrayService->TrayedCuisineUpdate()) Cafe().DidChangeDishes(counter);
    co_await Seconds(0.5f);
  }
}

PlaceableTray CafeCookingController::FindTray(uint64_t dishId,
                                              const std::shared_ptr<FurnitureLayoutData>& chosen) const {
  const auto counters = map_->MapInfo().GetFurnitureLayoutList(FurnitureCategory::CateringTable);
  return FindPlaceableTray(counters, dishId, chosen);
}

// --- a stove ---

void CafeCookingController::AddCooking(const FurnitureLayoutData& item) {
  const Stove stove = Cafe().GetStoveByFurniture(item);
  if (!stove || talk_.IsRunning()) return;
  if (stove->IsCookComplete()) {
    talk_ = Start(TakeOff(stove));
  } else if (stove->IsCookReserv()) {
    Open(ShowStove{stove});
  } else {
    Open(ShowRecipes{stove});
  }
}

Routine CafeCookingController::TakeOff(Stove stove) {
  const Cooking cooking = stove->NowCooking();
  const int stockable = CafeDefine::DCuisineMaxStockCount - DishOf(cooking->CookId)->StockCount();
  for (bool is_done = false; !is_done;) {
    const StockChoice choice = co_await Ask(AskWhereTo{cooking->CookId, cooking->Count});
    is_done = true;
    if (choice == StockChoice::Tray) {
      is_done = co_await ToTray(stove, cooking, stockable);
    } else if (choice == StockChoice::Revocation) {
      is_done = co_await Away(stove, cooking);
    } else if (choice == StockChoice::Stock) {
      stockable > 0 ? co_await ToStock(stove, cooking) : co_await Tell("ストックがいっぱいです");
    }
    if (!is_done) co_await DialogWait();
  }
}

RoutineOf<bool> CafeCookingController::ToTray(Stove stove, Cooking cooking, int stockable) {
  const auto [counter, room] = FindTray(cooking->CookId, {});
  if (!counter) {
    if (stockable < cooking->Count) {
      co_await Tell("配膳台とストック\nがいっぱいです");
    } else {
      co_await Tell("配膳台がいっぱいです\n料理はストックします");
      co_await ToStock(stove, cooking);
    }
    co_return true;
  }
  const int count = co_await CafeCookingView::ConfirmTrayService(DishOf(cooking->CookId)->data.cuisineName,
                                                                 std::min(cooking->Count, room));
  if (count == 0) co_return false;
  if (TutorialManager::Util::Running<CreateDish>()) {
    ServeInTutorial(*stove, *cooking, *counter);
    co_return true;
  }
  if (const int rest = cooking->Count - count; rest > 0) {
    if (!co_await IsStockable(cooking->CookId)) co_return true;
    co_await Tell("配膳しない料理はストックします");
    if (stockable < rest) {
      co_await Tell("ストックがいっぱいです");
      co_return true;
    }
  }
  if (!co_await TrayServiceApi::SetFromCooking(counter->ServerUniqueId, cooking->UniqueID, count))
    co_return true;
  CookRemoveFromStove(*stove, *cooking);
  WhenServed(*counter, cooking->CookId);
  co_return true;
}

Routine CafeCookingController::ToStock(Stove stove, Cooking cooking) {
  co_await DialogWait();
  if (!co_await IsStockable(cooking->CookId)) co_return;
  if (!co_await CookingApi::Get(cooking->UniqueID)) co_return;
  CookRemoveFromStove(*stove, *cooking);
  co_await ClosedForGood(DialogSkipView::StockCooking,
                         "作成した料理を\nストックしました\n\nいつでも取り出すことができます", true);
}

RoutineOf<bool> CafeCookingController::Away(Stove stove, Cooking cooking) {
  if (!co_await CafeCookingView::ConfirmDonateDish()) co_return false;
  if (!co_await CookingApi::Discard(cooking->UniqueID)) co_return true;
  CookRemoveFromStove(*stove, *cooking);
  co_await Tell("寄付しました");
  co_return true;
}

// --- a counter ---

void CafeCookingController::AddCuisine(std::shared_ptr<FurnitureLayoutData> counter) {
  if (!talk_.IsRunning()) talk_ = Start(ShowTray(counter));
}

Routine CafeCookingController::ShowTray(std::shared_ptr<FurnitureLayoutData> counter) {
  using Choice = TrayInfoContoroller::Choice;
  const auto& trays = Cafe().TrayService->TrayServices;
  const auto tray =
      std::ranges::find(trays, uint64_t{counter->ClientUniqueId}, &CafeTrayService::UniqueTrayId);
  if (tray == trays.end() || (*tray)->Count() == 0) {
    UICafeStockController::Create(*this, counter);
    co_return;
  }
  const auto dish = DishOf((*tray)->CuisineId);
  const int room = CafeDefine::DCateringTableMaxTrayCount - dish->CountOnTray(counter->ClientUniqueId);
  const int addable = std::min(dish->StockCount(), room);
  const Choice choice =
      co_await Called<Choice>([&](auto answer) { TrayInfoContoroller::Create(*tray, addable > 0, answer); });
  if (choice == Choice::Add) {
    const int count = co_await CafeCookingView::ConfirmTrayService(dish->data.cuisineName, addable);
    if (count > 0) PutCuisineFromStock(counter, dish->CuisineId(), count);
  } else if (choice == Choice::Remove) {
    if (!co_await CafeCookingView::ConfirmDonateDish()) co_return;
    if (!co_await TrayServiceApi::Discard(counter->ServerUniqueId)) co_return;
    Cafe().DidChangeDishes(counter->ClientUniqueId);
    co_await Tell("寄付しました");
  }
}

// --- the stock ---

void CafeCookingController::PutCuisineFromStock(std::shared_ptr<FurnitureLayoutData> counter, uint64_t dishId,
                                                int count) {
  TrayServiceApi::SetFromStock(counter->ServerUniqueId, dishId, count, [=](bool isOk) {
    if (isOk) WhenServed(*counter, dishId);
  });
}

void CafeCookingController::DonateDishFromStock(uint64_t dishId, std::function<void()> didDonate) {
  CookingApi::StockDiscard(dishId, Guard(this, [this, didDonate](bool isOk) {
                             if (!isOk) return;
                             didDonate();
                             Start(Tell("寄付しました"));
                           }));
}

void CafeCookingController::StockExtension() {
  Start(CafeCookingView::ExtendStock());
}

}  // namespace game
