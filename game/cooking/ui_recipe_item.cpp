#include "game/cooking/ui_recipe_item.h"

#include <array>

#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/cuisine_data.h"

namespace game {
namespace {

// By grade.
constexpr std::array<std::string_view, 4> kFrames = {"BG_NormalFrame", "BG_BronzFrame", "BG_SilverFrame",
                                                     "BG_GoldFrame"};

}  // namespace

void UIRecipeItem::Describe(Description& d) {
  d.Fields<&UIRecipeItem::cuisine_, &UIRecipeItem::frame_, &UIRecipeItem::crown_,
           &UIRecipeItem::ChooseFrame_>();
  d.Handlers<&UIRecipeItem::OnClickUIRA>();
}
COMPONENT(UIRecipeItem)

UIRecipeItem& UIRecipeItem::Create(Object& parent, std::shared_ptr<CuisineData> dish) {
  auto& cell = *InstantiateAs<UIRecipeItem>("Prefabs/MainMenu/RecipeItem2", &parent);
  cell.Init(std::move(dish));
  return cell;
}

void UIRecipeItem::Init(std::shared_ptr<CuisineData> dish) {
  data_ = std::move(dish);
  const auto grade = static_cast<size_t>(data_->CookSkill.Level);
  cuisine_->SetSpriteCuisine(data_->CuisineId(), true);
  if (grade < crown_.size()) crown_[grade]->SetActive(true);
  if (grade < kFrames.size()) frame_->SetPicture(kFrames[grade]);
}

void UIRecipeItem::Enlarge() {
  frame_->SetPicture(frame_->name() + "L");
  frame_->UseNaturalSize();
  cuisine_->object().SetScale({1.2f, 1.2f, 1});
  for (const auto& crown : crown_) crown->SetPosition({74, 45, 0});
  PartOf<Button>(object()).area().SetEnabled(false);
}

void UIRecipeItem::OnClickUIRA() {
  if (DidTap) DidTap(*this);
}

}  // namespace game
