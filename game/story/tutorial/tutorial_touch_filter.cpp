/*
 * Keeps a list of the living filters, which constructors and destructors maintain, and puts one
 * function into Touches that asks them all.
 */
#include "game/story/tutorial/tutorial_touch_filter.h"

#include <algorithm>
#include <vector>

#include "engine/ui/touches.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

std::vector<const TutorialTouchFilter::Allows*> filters;

bool MayReach(Touches::Deed deed, Vec2 pixel) {
  if (filters.empty() || TutorialManager::Util::IsMaskCancel()) return true;
  // One refusal is enough, and an empty function counts as one. Any deed other than a press is
  // refused as well.
  return deed == Touches::Deed::Press &&
         std::ranges::all_of(filters, [&](const auto* allows) { return *allows && (*allows)(pixel); });
}

}  // namespace

TutorialTouchFilter::TutorialTouchFilter(Allows allows) : allows_(std::move(allows)) {
  // The list stores the address of this member, so a filter must stay where it was built.
  filters.push_back(&allows_);
  Touches::Inst().MayReach = MayReach;
}

TutorialTouchFilter::~TutorialTouchFilter() {
  std::erase(filters, &allows_);
}

}  // namespace game
