#pragma once
// What somebody of the staff can do: the pages of the detail screen.

#include "game/cards/clerk_food_icon.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

class CardData;

// Favourite foods with what they do for the kitchen, the skill of the puzzle, and the profile; a flick turns
// the page.
class ClerkDetailInfoView : public Component {
 public:
  static void Describe(Description& d);
  void Init(const CardData& card);

 private:
  void ShowFoods(const CardData& card);
  void ShowPuzzle(const CardData& card);
  void ShowProfile(const CardData& card);
  void ShowPage();
  void Write(std::string_view label, std::string_view text) const;

  std::vector<Ref<Object>> Pagers_;
  std::vector<Ref<UISpriteAssetBundle>> SpecialtyFood_;
  Ref<game::ClerkPage> ClerkPage_;
};

}  // namespace game
