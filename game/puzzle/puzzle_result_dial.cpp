/*
 * Draws the reached rank as filled bands, marks and a needle, for one moment of the animation.
 */
#include "game/puzzle/puzzle_result_dial.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/object/description.h"

namespace game {

COMPONENT(PuzzleResultDial)

void PuzzleResultDial::Show(float reached, float share) {
  for (size_t i = 0; i < Bands_.size(); ++i) {
    // With reached 2.5 and share 1, the first three bands get 1, 1 and 0.5; the fourth gets -0.5
    // and stays unmarked.
    const float fill = reached * share - static_cast<float>(i);
    Fills_[i]->SetFill(std::clamp(fill, 0.f, 1.f));
    On_[i]->SetActive(fill >= 0);
    Off_[i]->SetActive(fill < 0);
  }
  // The cap keeps a full dial, where reached equals the number of bands, on the last band.
  const size_t last = std::min(static_cast<size_t>(reached), Bands_.size() - 1);
  const float from = Bands_.front()->turn().z, to = Bands_[last]->turn().z;
  // The sine makes the needle lead: at share 0.5 it has done about 0.71 of its way.
  Needle_->SetTurn({0, 0, std::lerp(from, to, std::sin(share * std::numbers::pi_v<float> / 2))});
}

}  // namespace game
