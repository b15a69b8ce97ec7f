/*
 * A cell that shares ownership of its food, so the list can ask which food it stands for, and that
 * passes taps on.
 */
#pragma once
// A food in the player's store.

#include <functional>
#include <memory>

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class FoodData;
class UISpriteAssetBundle;

class UIFoodStockItem : public Component {
 public:
  static void Describe(Description& d);
  static UIFoodStockItem& Create(Object& parent, std::shared_ptr<FoodData> food,
                                 std::function<void()> did_tap);

  // Valid after Create, which sets the pointer; the reference lasts while the cell or another
  // owner keeps the food.
  const FoodData& food() const { return *food_; }
  void OnFoodClick() { did_tap_(); }

 private:
  Ref<UISpriteAssetBundle> SpriteFood_;
  Ref<Label> LabelFoodCount_;
  std::shared_ptr<FoodData> food_;
  std::function<void()> did_tap_;
};

}  // namespace game
