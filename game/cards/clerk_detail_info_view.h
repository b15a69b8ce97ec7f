#pragma once
// What somebody of the staff can do: the pages of the detail screen.

#include "engine/object/component.h"
#include "engine/object/description.h"
#include "game/names.h"

namespace state {
class CardData;
}
namespace game {

class UISpriteAssetBundle;

// Favourite foods with what they do for the kitchen, the skill of the puzzle, and the profile; a flick turns
// the page.
class ClerkDetailInfoView : public Component {
 public:
  // From the first page on.
  void Show(const state::CardData& card);

 private:
  void ShowFoods(const state::CardData& card);
  void ShowPuzzle(const state::CardData& card);
  void ShowProfile(const state::CardData& card);
  void ShowPage();
  void Write(std::string_view label, std::string_view text) const;

  FIELDS(std::vector<Ref<Object>>, Pages_);
  FIELDS(std::vector<Ref<UISpriteAssetBundle>>, SpecialtyFood_);
};

}  // namespace game
