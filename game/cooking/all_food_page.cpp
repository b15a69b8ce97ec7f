// The page with all foods of the player.

#include <fmt/format.h>

#include <functional>
#include <memory>
#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/player/player.h"

namespace game {

// One food.
class FoodCell : public Component {
 public:
  // Has to run before the cell is tapped or sorted, because OnTap and food() use what is stored
  // here without a check.
  void Show(std::shared_ptr<state::Food> food, std::function<void()> did_tap) {
    SpriteFood_->SetSpriteCafeFood(food->cafe_food_id);
    LabelFoodCount_->SetText(fmt::format("×{}", food->count));
    // Moved only after the id and the count have been read, as the parameter is empty from here
    // on.
    food_ = std::move(food);
    did_tap_ = std::move(did_tap);
  }
  const state::Food& food() const { return *food_; }

  HANDLER(OnTap) { did_tap_(); }

 private:
  FIELDS(Ref<BundleSprite>, SpriteFood_);
  FIELDS(Ref<Label>, LabelFoodCount_);
  std::shared_ptr<state::Food> food_;
  std::function<void()> did_tap_;
};
COMPONENT(FoodCell)

class AllFoodPage : public PageFor<ShowAllFood> {
 public:
  Routine Show(ShowAllFood) override {
    // The comparison asks for the selected entry each time it runs, so a new selection needs no
    // new order, only another Reposition.
    GridFoodList_->SetOrder([this](const Object& a, const Object& b) {
      return IsBefore(a.Get<FoodCell>()->food(), b.Get<FoodCell>()->food());
    });
    for (const auto& food : state::ThePlayer().foods->All()) {
      InstantiateAs<FoodCell>("cooking/FoodCell", &GridFoodList_->object())
          ->Show(food, Guard(this, [this, food] { window_->Show(ShowOneFood{food}); }));
    }
    // Comes after the loop because sorting reads the food of each cell.
    GridFoodList_->Reposition();
    co_return;
  }

  HANDLER(OnSort) { GridFoodList_->Reposition(); }

 private:
  // Compares by the entry that is selected in the sort list.
  bool IsBefore(const state::Food& a, const state::Food& b) const {
    enum class Order { Number, CountUp, CountDown, LastGet };  // its entries
    // The index is taken as an Order directly, so the entries of the popup must keep this
    // sequence: 0 is the number, 1 and 2 the count, 3 the date. An index outside these sorts by
    // number.
    switch (Order{PopSort_->Index()}) {
      case Order::CountUp:
        return a.count < b.count;
      case Order::CountDown:
        return a.count > b.count;
      case Order::LastGet:
        // The smaller date goes first, so the food got last is at the end.
        return a.last_get_date < b.last_get_date;
      default:
        return a.cafe_food_id < b.cafe_food_id;
    }
  }

  FIELDS(Ref<Grid>, GridFoodList_);
  FIELDS(Ref<PopupList>, PopSort_);
};
COMPONENT(AllFoodPage)

}  // namespace game
