#pragma once
// The pages of the detail screen: what the clerk can do.

#include <string_view>
#include <vector>

#include "engine/object/component.h"
#include "engine/object/description.h"
#include "game/names.h"

namespace state {
class Card;
}
namespace game {

class BundleSprite;

// Foods with their effects on cooking, the puzzle skill, and the profile. A flick turns the page.
class ClerkFacts : public Component {
 public:
  // Begins with the first page.
  void Show(const state::Card& card);

 private:
  void ShowFoods(const state::Card& card);
  void ShowPuzzle(const state::Card& card);
  void ShowProfile(const state::Card& card);
  void ShowPage();
  void Write(std::string_view label, std::string_view text) const;

  FIELDS(std::vector<Ref<Object>>, Pages_);
  FIELDS(std::vector<Ref<BundleSprite>>, SpecialtyFood_);
};

}  // namespace game
