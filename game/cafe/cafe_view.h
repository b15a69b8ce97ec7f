#pragma once
// What stands in the café's scene.

#include "base/ticks.h"
#include "game/cafe/map/ui_cafe_map_controller.h"
#include "game/characters/ui_cafe_character_controller.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

class CafeCookingController;

class CafeView : public Component {
 public:
  static void Describe(Description& d);

  // Shows the menu frame and the map; `didInitFinish` runs when the café is there, with its staff.
  void Init(CafeCookingController& cookingCtrl, std::function<void()> didInitFinish);
  // The menu slides in.
  void PlayInitialAnimation() { MainController_->PlayInitialAnimation(); }

  // A clerk is pleased with the player's touch, and maybe likes him better than before. A story that opens
  // with the new level of their friendship, if it isn't 0, is offered.
  void PlayTouchReaction(uint64_t cardId, bool isUpIntimacy, int intimacyLv);

  UICafeMapController& MapController() const { return *MapController_; }
  UICafeCharacterController& Characters() const { return *Characters_; }

 private:
  void OnSelectOther(uint32_t uniqueIndex);
  Routine OfferCardStory(uint64_t cardId, int intimacyLv);

  Ref<UIMainMenuController> MainController_;
  Ref<UICafeMapController> MapController_;
  Ref<UICafeCharacterController> Characters_;
  Ref<CafeCookingController> CookingCtrl_;
  base::DateTime ToutchBlockTime_;  // of the last tap on a stove or a counter
};

}  // namespace game
