/*
 * Fills a grid with copies of a template star and remembers the copies, which lets the row be
 * emptied without losing the template.
 */
#include "game/uikit/rarity_stars.h"

#include <string>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

COMPONENT(RarityStars)

void RarityStars::Describe(Description& d) {
  d.Fields<&RarityStars::RarityGrid_, &RarityStars::BaseSpriteStar_>();
}

void RarityStars::SetRarity(int stars) {
  Object& base = BaseSpriteStar_->object();
  for (int i = 0; i < stars; ++i) {
    Object& star = Instantiate(base, &RarityGrid_->object());
    star.SetName("Star_" + std::to_string(i));
    star.SetActive(true);
    stars_.push_back(star);
  }
  // Hidden again after each call, even with 0 stars, so the template itself never counts as one.
  base.SetActive(false);
  RarityGrid_->Reposition();
}

void RarityStars::ClearRarity() {
  for (const Ref<Object>& star : stars_) {
    if (star) star->DestroyNow();
  }
  stars_.clear();
}

}  // namespace game
