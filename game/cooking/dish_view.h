#pragma once
// A kind of dish in the stock.

#include <functional>
#include <memory>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "state/names.h"

namespace game {

class DishData;
class UISpriteAssetBundle;

// The dish and how many there are now.
class DishView : public Component {
 public:
  static void Describe(Description& d);
  static DishView& CreatePart(Object& parent, std::shared_ptr<DishData> dish, std::function<void()> did_tap);

  // It can't be tapped.
  void GrayOut();

 private:
  void ChangeCount();

  Ref<UISpriteAssetBundle> Sprite_;
  Ref<Label> LabelNumber_;
  Ref<engine::Sprite> SpriteBaseOn_;
  Ref<Button> Button_;
  std::shared_ptr<DishData> model_;
  std::shared_ptr<void> hears_stock_;
};

}  // namespace game
