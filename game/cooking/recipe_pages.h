#pragma once
// Dishes to choose from, nine a page.

#include <memory>

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "state/names.h"

namespace game {

class DishData;
class UIRecipeItem;
class UIScrollPager;

// The cells of a list of dishes, and the arrows that turn its pages.
class RecipePages : public Component {
 public:
  using Dishes = std::vector<std::shared_ptr<DishData>>;

  static void Describe(Description& d);

  // Shows these dishes in place of others, from the first page on. That may take some frames, in which no
  // button listens.
  Routine Show(Dishes dishes);
  // Puts the same dishes into another order.
  void Arrange(const Dishes& dishes);

  // Null for a dish that isn't shown; the first cell, null without any.
  UIRecipeItem* Find(uint64_t dish_id) const;
  UIRecipeItem* First() const;
  void TurnTo(const UIRecipeItem& cell);

  std::function<void(UIRecipeItem&)> did_tap;

  void OnPageBack();
  void OnPageNext();
  void OnPageChanged();

 private:
  Ref<UIScrollPager> Pager_;
  Ref<Grid> Grid_;
  Ref<Label> LabelPage_;
  Ref<Object> ArrowBack_, ArrowNext_;  // hidden where there is no page behind them
};

}  // namespace game
