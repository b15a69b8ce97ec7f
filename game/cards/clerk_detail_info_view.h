#pragma once
// The pages of the detail screen: what the clerk can do.

#include "engine/object/component.h"
#include "engine/object/description.h"
#include "game/names.h"

namespace state {
class CardData;
}
namespace game {

class UISpriteAssetBundle;

// Foods with their effects on cooking, the puzzle skill, and the profile. A flick turns the page.
class ClerkDetailInfoView : public Component {
 public:
  // Begins with the first page.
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
