/*
 * Clones a template star under the grid and keeps references to the clones, so that clearing
 * destroys just those and leaves the template for the next call.
 */
#include "game/uikit/rarity_star.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

COMPONENT(RarityStar)

void RarityStar::Describe(Description& d) {
  d.Fields<&RarityStar::RarityGrid_, &RarityStar::BaseSpriteStar_>();
}

void RarityStar::SetRarity(int stars) {
  Object& base = BaseSpriteStar_->object();
  for (int i = 0; i < stars; ++i) {
    Object& star = Instantiate(base, &RarityGrid_->object());
    // Switched on explicitly, because from the second call on the template is already hidden.
    star.SetName("Star_" + std::to_string(i));
    star.SetActive(true);
    stars_.push_back(star);
  }
  base.SetActive(false);
  RarityGrid_->Reposition();
}

void RarityStar::ClearRarity() {
  for (const Ref<Object>& star : stars_) {
    if (star) star->DestroyNow();
  }
  stars_.clear();
}

}  // namespace game
