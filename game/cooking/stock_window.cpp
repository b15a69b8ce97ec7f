// The dishes in stock.

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>

#include "engine/draw/label.h"
#include "engine/object/world.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/cooking_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/cafe_kitchen.h"
#include "game/cooking/screens.h"
#include "game/cooking/serving.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/placeable_tray.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "wire/values.h"

namespace game {

using Dish = std::shared_ptr<state::Dish>;

// One kind of dish, and how many there are now.
class StockCell : public Component {
 public:
  // ShowDishes makes a fresh cell for each dish and calls this once on it. The change handler only
  // covers later changes, so ShowCount is also called here to draw the first number.
  void Show(Dish dish, std::function<void()> did_tap) {
    dish_ = std::move(dish);
    Button_->click.Add(std::move(did_tap));
    Sprite_->SetSpriteDish(dish_->DishId());
    hears_stock_ = dish_->did_stock_change.Hear(Bind(this, &StockCell::ShowCount));
    ShowCount();
  }
  // Disables taps, and shows that.
  void GrayOut() {
    // Opaque gray: 0xA0, or 160 of 255, for red, green and blue, and full alpha.
    constexpr Colour kGray = Colour::FromRgba(0xA0A0A0FF);
    Button_->SetDisabledColour({});
    Button_->SetEnabled(false);
    SpriteBaseOn_->SetColour(kGray);
    Sprite_->SetColour(kGray);
  }

 private:
  void ShowCount() { LabelNumber_->SetText(fmt::to_string(dish_->StockCount())); }

  FIELDS(Ref<BundleSprite>, Sprite_);
  FIELDS(Ref<Label>, LabelNumber_);
  FIELDS(Ref<Sprite>, SpriteBaseOn_);
  FIELDS(Ref<Button>, Button_);
  Dish dish_;
  std::shared_ptr<void> hears_stock_;
};
COMPONENT(StockCell)

// Asks where to put a dish of the stock: a window inside the stock's, hidden until a dish is tapped.
class FromStockWindow : public WindowBase<WindowPanel> {
 public:
  // The routine continues once the window has closed; it ends if the player closes it without a choice.
  OutcomeOf<StockChoice> Ask(const state::Dish& dish) {
    LabelName_->SetText(fmt::format("{}×{}", dish.recipe.dish_name, dish.StockCount()));
    // The window is inactive between questions; Leave switches it off again, so one instance
    // serves tap after tap.
    object().SetActive(true);
    Init();
    SetOverlay();
    // Keeps the callback that carries the answer back to the waiting routine, until Leave takes it
    // out.
    return Called<StockChoice>([this](auto tell) { tell_ = tell; });
  }

  HANDLER(OnServe) { Leave(StockChoice::Tray); }
  HANDLER(OnDonate) { Leave(StockChoice::Donate); }
  void OnClose() override { Leave(StockChoice::Stay); }

 private:
  // Reports the choice after the window has hidden. The exchange runs when the lambda is built,
  // before the wait, so a second tap during the hiding finds tell_ empty and the answer is given
  // once.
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
COMPONENT(FromStockWindow)

// Puts dishes on a counter, gives them away, or offers a larger stock.
class StockWindow : public WindowFor<ShowStock> {
 public:
  void Show(ShowStock what) override {
    // Must be set before ShowDishes, which reads it for the extend button, the tap action and the
    // graying.
    tray_ = std::move(what.tray);
    ShowDishes();
  }

  HANDLER(OnCook) {
    Start([this]() -> Routine {
      co_await Close();
      game::Open(ShowRecipes{});
    });
  }
  HANDLER(OnExtend) {
    Start([this]() -> Routine {
      co_await Close();
      // The stock window has closed by now, so the kitchen runs the extension routine. Without a
      // kitchen in the world, nothing follows.
      if (auto* kitchen = TheWorld().FindComponent<CafeKitchen>()) kitchen->Start(ExtendStock());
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
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<FromStockWindow>, WhereToMove_);

  std::shared_ptr<state::FurniturePiece> tray_;  // null if the player has opened the stock itself
};
COMPONENT(StockWindow)

namespace {

// Whether any counter holds at least this many of a dish.
bool IsServed(const state::Dish& dish, int count) {
  // Entries whose counter is 0 don't count. With places {counter 0, count 5} and {counter 3, count
  // 2}, a count of 1 gives true through the second, and a count of 3 gives false. No places give
  // false.
  return std::ranges::any_of(
      dish.Places(), [count](const auto& place) { return place.counter != 0 && place.count >= count; });
}

}  // namespace

// Rebuilds the whole list from the player's current stock; runs on opening and again after a
// donation, when a dish may have left the stock.
void StockWindow::ShowDishes() {
  const state::CafeDishes& stock = *state::ThePlayer().cafe->dishes;
  const auto dishes = stock.GetStockItems();
  // Counts kinds of dish, not portions: two dishes with 5 portions each fill 2 of the capacity.
  LabelCapacity_->SetText(fmt::format("{} / {}", dishes.size(), stock.StockCapacityCurrent()));
  IncreaseStock_->SetActive(!tray_ && !stock.IsStockCapacityCurrentMax());

  // `cells` refers to the live child list, so the loop ends only because DestroyNow takes the
  // child out at once; a delayed destruction would keep it running forever.
  auto& cells = Grid_->object().children();
  while (!cells.empty()) cells.front()->DestroyNow();
  for (const Dish& dish : dishes) {
    StockCell& cell = *InstantiateAs<StockCell>("cooking/StockCell", &Grid_->object());
    // The lambda holds its own pointer to the dish, as the tap comes long after the loop. With a
    // tray given, the question of where to put the dish is skipped.
    cell.Show(dish, Guard(this, [this, dish] { Start(tray_ ? Serve(dish) : ChooseFor(dish)); }));
    // For a given tray, one portion on any counter grays the dish; otherwise a counter must hold
    // OneStockLimit. A dish with 3 on a counter is thus gray in the first case, and in the second
    // only if the limit is 3 or less.
    if (IsServed(*dish, tray_ ? 1 : wire::values::TrayService::OneStockLimit)) cell.GrayOut();
  }
  Grid_->Reposition();
  Scroll_->Settle();  // there may be fewer rows than before
  Empty_->SetActive(dishes.empty());
}

// Takes the pointer by value, so the dish outlives the waits. StockChoice::Stay matches neither
// branch and leaves the stock open.
Routine StockWindow::ChooseFor(Dish dish) {
  const StockChoice choice = co_await WhereToMove_->Ask(*dish);
  if (choice == StockChoice::Tray) co_await Serve(dish);
  if (choice == StockChoice::Donate) co_await Donate(dish);
}

Routine StockWindow::Serve(Dish dish) {
  const auto [tray, room] = state::FindPlaceableTray(dish->DishId(), tray_);
  if (!tray) {
    OkWindow::Open("配膳台がいっぱいです");
    object().Destroy();
    co_return;
  }
  // Hidden by scale and not destroyed, so that a count of 0 can bring the same window back.
  object().SetScale({0, 0, 0});
  // Limited by both the tray and the stock: room for 3 and a stock of 8 allow 3.
  const int count = co_await ConfirmTrayService(dish, std::min(room, dish->StockCount()));
  if (count == 0) {
    object().SetScale({1, 1, 1});
    co_return;
  }
  ServeFromStock(tray, dish->DishId(), count);
  object().Destroy();
}

// A refusal or a failed call ends the routine with the list as it was. The list is rebuilt before
// the message opens.
Routine StockWindow::Donate(Dish dish) {
  if (!co_await ConfirmDonation()) co_return;
  if (!co_await CookingApi::DonateFromStock(dish->DishId())) co_return;
  ShowDishes();
  co_await WindowWait();
  OkWindow::Open("寄付しました");
}

}  // namespace game
