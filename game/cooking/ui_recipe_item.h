#pragma once
// Cell of a dish in lists of recipes.

#include <functional>
#include <memory>

#include "engine/draw/sprite.h"
#include "state/names.h"

namespace game {

class CuisineData;
class UISpriteAssetBundle;

// A dish in the frame and with the crown of its grade.
class UIRecipeItem : public Component {
 public:
  static void Describe(Description& d);
  static UIRecipeItem& Create(Object& parent, std::shared_ptr<CuisineData> dish);

  const std::shared_ptr<CuisineData>& Data() const { return data_; }
  std::function<void(UIRecipeItem&)> DidTap;

  // As large as the chosen dish above a list is shown, and no button any more.
  void Enlarge();
  void SetChosen(bool chosen) { ChooseFrame_->SetActive(chosen); }

  void OnClickUIRA();

 private:
  void Init(std::shared_ptr<CuisineData> dish);

  Ref<UISpriteAssetBundle> cuisine_;
  Ref<Sprite> frame_;
  std::vector<Ref<Object>> crown_;  // by grade
  Ref<Object> ChooseFrame_;
  std::shared_ptr<CuisineData> data_;
};

}  // namespace game
