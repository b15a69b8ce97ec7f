/*
 * Keeps a list of the filters that exist and lets a press through only where all of them allow it.
 * The constructor also installs the shared check, which stays in place after the last filter has
 * gone and then allows everything, as the list is empty.
 */
#include "game/tutorial/tutorial_touch_filter.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "state/story/tutorials.h"

namespace game {
namespace {

std::vector<const TutorialTouchFilter*> filters;

}  // namespace

TutorialTouchFilter::TutorialTouchFilter(Allows allows, Wheel wheel)
    : allows_(std::move(allows)), wheel_(wheel) {
  filters.push_back(this);
  TheTouches().MayReach = MayReach;
}

TutorialTouchFilter::~TutorialTouchFilter() {
  std::erase(filters, this);
}

bool TutorialTouchFilter::MayReach(Touches::Deed deed, Vec2 pixel) {
  return state::Tutorials::IsCovered() ||
         std::ranges::all_of(filters, [&](const TutorialTouchFilter* filter) {
           // An empty function refuses, and is tested first because calling it would throw. Any
           // deed but a press also needs Wheel::Turns from every filter.
           return filter->allows_ && filter->allows_(pixel) &&
                  (deed == Touches::Deed::Press || filter->wheel_ == Wheel::Turns);
         });
}

}  // namespace game
