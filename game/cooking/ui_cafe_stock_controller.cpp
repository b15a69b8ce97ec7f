// The dishes in stock.

#include <fmt/format.h>

#include <algorithm>

#include "engine/draw/label.h"
#include "engine/object/world.h"
#include "engine/ui/grid.h"
#include "game/api/cooking_api.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/cooking/screens.h"
#include "game/cooking/serving.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/placeable_tray.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"

namespace game {

using Dish = std::shared_ptr<state::DishData>;

// One kind of dish, and how many there are now.
class DishView : public Component {
 public:
  // Called once on each new cell by ShowDishes. It listens for stock changes and then draws the
  // count itself, since no event announces the starting value.
  void Show(Dish dish, std::function<void()> did_tap) {
    dish_ = std::move(dish);
    Button_->click.Add(std::move(did_tap));
    Sprite_->SetSpriteDish(dish_->DishId());
    hears_stock_ = dish_->event_stock_change.Hear(Bind(this, &DishView::ShowCount));
    ShowCount();
  }
  // Disables taps, and shows that.
  void GrayOut() {
    // The same opaque gray, 160 of 255 per colour channel, tints the base and the dish.
    constexpr Colour kGray = Colour::FromRgba(0xA0A0A0FF);
    Button_->SetDisabledColour({});
    Button_->SetEnabled(false);
    SpriteBaseOn_->SetColour(kGray);
    Sprite_->SetColour(kGray);
  }

 private:
  void ShowCount() { LabelNumber_->SetText(fmt::to_string(dish_->StockCount())); }

  FIELDS(Ref<UISpriteAssetBundle>, Sprite_);
  FIELDS(Ref<Label>, LabelNumber_);
  FIELDS(Ref<Sprite>, SpriteBaseOn_);
  FIELDS(Ref<Button>, Button_);
  Dish dish_;
  std::shared_ptr<void> hears_stock_;
};
COMPONENT(DishView)

// Asks where to put a dish of the stock: a window inside the stock's, hidden until a dish is tapped.
class UICafeStockMoveController : public UIDialogBase<UIDialogViewBase> {
 public:
  // The routine continues once the window has closed; it ends if the player closes it without a choice.
  OutcomeOf<StockChoice> Ask(const state::DishData& dish) {
    // Name and count are read once for each question; unlike a cell, this label doesn't follow the
    // stock.
    LabelName_->SetText(fmt::format("{}×{}", dish.data.dish_name, dish.StockCount()));
    object().SetActive(true);
    Init();
    SetOverlay();
    // The stored callback resumes the routine that awaits the answer; Leave uses it up.
    return Called<StockChoice>([this](auto tell) { tell_ = tell; });
  }

  HANDLER(OnClickServe) { Leave(StockChoice::Tray); }
  HANDLER(OnClickPresent) { Leave(StockChoice::Revocation); }
  HANDLER(OnClickClose) { Leave(StockChoice::Stay); }

 private:
  // Hides first, then answers, then deactivates the object for the next question. tell_ is taken
  // before the hiding starts, so another tap in that time has nobody to answer to.
  void Leave(StockChoice choice) {
    Start([this, choice, tell = std::exchange(tell_, nullptr)]() -> Routine {
      co_await Hide();
      if (tell) tell(choice);
      object().SetActive(false);
    });
  }

  FIELDS(Ref<Label>, LabelName_);
  std::function<void(StockChoice)> tell_;
};
COMPONENT(UICafeStockMoveController)

// Puts dishes on a counter, gives them away, or offers a larger stock.
class UICafeStockController : public WindowFor<ShowStock> {
 public:
  void Show(ShowStock what) override {
    // Decides how the whole window behaves, so it has to be in place before the cells are built.
    counter_ = std::move(what.counter);
    ShowDishes();
  }

  HANDLER(OnClose) { Close(); }
  HANDLER(OnCook) {
    Start([this]() -> Routine {
      co_await Close();
      game::Open(ShowRecipes{});
    });
  }
  HANDLER(OnClickExtendOpen) {
    Start([this]() -> Routine {
      co_await Close();
      // Runs on the kitchen's controller because this window has closed by then; if the world has
      // none, the tap only closes the window.
      if (auto* kitchen = World::Inst().FindComponent<CafeCookingController>()) kitchen->Start(ExtendStock());
    });
  }

 private:
  void ShowDishes();
  Routine ChooseFor(Dish dish);
  Routine Serve(Dish dish);
  Routine Donate(Dish dish);

  FIELDS(Ref<Label>, LabelCapacity_);
  FIELDS(Ref<Object>, IncreaseStock_, Empty_);
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<UICafeStockMoveController>, WhereToMove_);

  // Also decides whether a tap serves at once or asks first.
  std::shared_ptr<state::FurniturePiece> counter_;  // null if the player has opened the stock itself
};
COMPONENT(UICafeStockController)

namespace {

// Whether any counter holds at least this many of a dish.
bool IsServed(const state::DishData& dish, int count) {
  // A place with counter 0 is passed over whatever it holds. For {counter 2, count 4}, a count of
  // 4 gives true and 5 gives false; a dish without places gives false.
  return std::ranges::any_of(
      dish.Places(), [count](const auto& place) { return place.counter != 0 && place.count >= count; });
}

}  // namespace

// Draws everything anew from the current stock, on opening and after a donation, so the old cells
// have to go first.
void UICafeStockController::ShowDishes() {
  const state::CafeDishInfo& stock = *state::GameDataInfo::Inst().cafe_info->dishes;
  const auto dishes = stock.GetStockItems();
  // The first number is the kinds in stock: three dishes with 10 portions each count as 3.
  LabelCapacity_->SetText(fmt::format("{} / {}", dishes.size(), stock.StockCapacityCurrent()));
  // A larger stock is offered only outside the choice for a counter, and only below the maximum.
  IncreaseStock_->SetActive(!counter_ && !stock.IsStockCapacityCurrentMax());

  // This is a reference to the children themselves. DestroyNow must shorten the list at once, or
  // front() would return the same cell without end.
  auto& cells = Grid_->object().children();
  while (!cells.empty()) cells.front()->DestroyNow();
  for (const Dish& dish : dishes) {
    DishView& cell = *InstantiateAs<DishView>("cooking/StockItem", &Grid_->object());
    // The dish pointer is copied into the lambda, which outlives the loop.
    cell.Show(dish, Guard(this, [this, dish] { Start(counter_ ? Serve(dish) : ChooseFor(dish)); }));
    // When filling a given counter, a dish already on any counter is gray. Otherwise it stays open
    // to taps until one counter holds kCateringTableMaxTrayCount of it; smaller counts on several
    // counters aren't added up.
    if (IsServed(*dish, counter_ ? 1 : state::CafeDefine::kCateringTableMaxTrayCount)) cell.GrayOut();
  }
  Grid_->Reposition();
  Empty_->SetActive(dishes.empty());
}

// The parameter is a pointer of the routine's own, which keeps the dish alive while the player
// decides. StockChoice::Stay falls through both tests and changes nothing.
Routine UICafeStockController::ChooseFor(Dish dish) {
  const StockChoice choice = co_await WhereToMove_->Ask(*dish);
  if (choice == StockChoice::Tray) co_await Serve(dish);
  if (choice == StockChoice::Revocation) co_await Donate(dish);
}

// Finds a counter, asks for the count, then serves. If no counter is found, a message replaces the
// stock window.
Routine UICafeStockController::Serve(Dish dish) {
  const auto [counter, room] = state::FindPlaceableTray(dish->DishId(), counter_);
  if (!counter) {
    UIDialogYes::Open("配膳台がいっぱいです");
    object().Destroy();
    co_return;
  }
  // Scale 0 makes the window vanish but keeps it and its list, so a count of 0 only has to restore
  // the scale.
  object().SetScale({0, 0, 0});
  // The player can't be offered more than fits or more than there is: room for 6 and a stock of 2
  // give 2.
  const int count = co_await ConfirmTrayService(dish, std::min(room, dish->StockCount()));
  if (count == 0) {
    object().SetScale({1, 1, 1});
    co_return;
  }
  ServeFromStock(counter, dish->DishId(), count);
  object().Destroy();
}

// Both the player's consent and the server call must succeed before anything is redrawn. The call
// takes the dish alone, without a count.
Routine UICafeStockController::Donate(Dish dish) {
  if (!co_await ConfirmDonateDish()) co_return;
  if (!co_await CookingApi::StockDiscard(dish->DishId())) co_return;
  ShowDishes();
  co_await DialogWait();
  UIDialogYes::Open("寄付しました");
}

}  // namespace game
