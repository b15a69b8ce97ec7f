#include "game/uikit/rarity_star.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

COMPONENT(RarityStar)

void RarityStar::Describe(Description& d) {
  d.Fields<&RarityStar::RarityGrid_, &RarityStar::BaseSpriteStar_>();
}

void RarityStar::SetRarity(int rarity_count) {
  Object& base = BaseSpriteStar_->object();
  for (int i = 0; i < rarity_count; ++i) {
    Object& star = Instantiate(base, &RarityGrid_->object());
    star.SetName("Star_" + std::to_string(i));
    star.SetActive(true);
    rarity_list_.push_back(star);
  }
  base.SetActive(false);
  RarityGrid_->Reposition();
}

void RarityStar::ClearRarity() {
  for (const Ref<Object>& star : rarity_list_) {
    if (star) star->DestroyNow();
  }
  rarity_list_.clear();
}

}  // namespace game
