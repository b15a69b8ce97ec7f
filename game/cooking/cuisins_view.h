#pragma once
// A kind of dish in the stock.

#include <functional>
#include <memory>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "state/names.h"

namespace game {

class CuisineData;
class UISpriteAssetBundle;

// The dish and how many there are now.
class CuisinsView : public Component {
 public:
  static void Describe(Description& d);
  static CuisinsView& CreatePart(Object& parent, std::shared_ptr<CuisineData> dish,
                                 std::function<void()> didTap);

  // It can't be tapped.
  void GrayOut();

 private:
  void ChangeCount();

  Ref<UISpriteAssetBundle> Sprite_;
  Ref<Label> LabelNumber_;
  Ref<engine::Sprite> SprBaseOn_;
  Ref<Button> Button_;
  std::shared_ptr<CuisineData> model_;
  std::shared_ptr<void> hears_stock_;
};

}  // namespace game
