#pragma once
// What stands in the café's scene.

#include "game/cafe/ui_cafe_menu_controller.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/characters/ui_cafe_character_controller.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

class CafeCookingController;

class CafeView : public Component {
 public:
  static void Describe(Description& d);

  // Shows the menu frame and the map; `did_init_finish` runs when the café is there, with its staff.
  void Init(CafeCookingController& cooking_controller, std::function<void()> did_init_finish);
  // The scene is in full view: menu and buttons slide in, and news may come.
  void PlayInitialAnimation();

  // A clerk is pleased with the player's touch, and maybe likes him better than before. A story that opens
  // with the new level of their friendship, if it isn't 0, is offered.
  void PlayTouchReaction(uint64_t card_id, bool is_up_friendship, int friendship_level);

  UICafeMapController& MapController() const { return *MapController_; }
  UICafeCharacterController& Characters() const { return *Characters_; }

 private:
  void OnSelectOther(uint32_t unique_index);
  // The player has tapped もようがえ, or held a piece of furniture.
  void EditLayout(uint32_t unique_index);
  Routine EditLayoutUntilBack(uint32_t unique_index);
  Routine ShareCafe();
  // Until the player touches the screen or the back key.
  Routine ShowCafeOnly();
  // Menus, buttons and notices.
  void ShowScreens(bool is_shown);
  // Whatever hangs over furniture and staff to tell the player what to do.
  void ShowSigns(bool is_shown);
  Routine OfferCardStory(uint64_t card_id, int friendship_level);

  Ref<UIMainMenuController> MainController_;
  Ref<UICafeMenuController> MenuController_;
  Ref<UICafeMapController> MapController_;
  Ref<UICafeCharacterController> Characters_;
  Ref<Object> NamePlate_;
  Ref<CafeCookingController> cooking_controller_;
  Ref<Object> notices_;
  RoutineHandle edit_, share_;
  double touch_block_time_ = 0;  // of the last tap on a stove or a counter, by the clock of the frames
};

}  // namespace game
