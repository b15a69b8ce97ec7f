#include "game/uikit/lists/tab_carousel.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <utility>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(TabCarousel)

void TabCarousel::Describe(Description& d) {
  d.Fields<&TabCarousel::Tabs_, &TabCarousel::Notch_>();
  d.Optionals<&TabCarousel::Content_>();
}

void TabCarousel::FindPlaces() {
  if (std::exchange(has_places_, true)) return;
  for (const Ref<Object>& tab : Tabs_) {
    const float x = tab->position().x;
    const Place place = x < 0 ? Left : x > 0 ? Right : Middle;
    stands_[place] = {tab->position(), tab->scale()};
    if (tab->IsActiveItself()) at_[place] = tab;
  }
}

TabCarousel::Place TabCarousel::PlaceOf(size_t tab) const {
  return static_cast<Place>(std::ranges::find(at_, Tabs_[tab]) - at_.begin());
}

void TabCarousel::Rotate(int step) {
  std::rotate(at_.begin(), at_.end() - step, at_.end());
}

void TabCarousel::Show(size_t tab) {
  FindPlaces();
  while (PlaceOf(tab) != Middle) Rotate(1);
  for (size_t place = 0; place < kPlaces; ++place) {
    if (!at_[place]) continue;
    at_[place]->SetPosition(stands_[place].position);
    at_[place]->SetScale(stands_[place].scale);
  }
}

void TabCarousel::TurnTo(size_t tab) {
  FindPlaces();
  if (const Place from = PlaceOf(tab); from != Middle) Start(Turn(from));
}

Routine TabCarousel::Turn(Place from) {
  constexpr float kSeconds = 0.5f;
  const ButtonsHeld held;
  Notch_->SetActive(false);
  if (Content_) Content_->SetActive(false);
  for (const Ref<Object>& tab : at_) {
    if (tab) tab->Get<Sprite>()->SetDepth(tab == at_[from] ? 1 : 0);
  }
  const Ref<Object> behind = at_[from == Left ? Right : Left];
  Rotate(from == Left ? 1 : 2);

  std::vector<std::function<void(float)>> ways;
  for (size_t place = 0; place < kPlaces; ++place) {
    if (!at_[place]) continue;
    ways.emplace_back(MoveTo(*at_[place], stands_[place].position));
    ways.emplace_back(ScaleTo(*at_[place], stands_[place].scale));
  }
  co_await Motion(kSeconds, [ways, behind](float share) {
    for (const auto& way : ways) way(share);
    if (behind) behind->SetAlpha(0.2f + 0.8f * std::abs(1 - 2 * share));
  });
  Notch_->SetActive(true);
  if (Content_) Content_->SetActive(true);
}

}  // namespace game
