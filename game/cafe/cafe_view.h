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
  // Shows the menu frame, and then the café with its staff.
  Routine Show(Ref<CafeCookingController> cooking);
  // The scene is in full view: menu and buttons slide in, and news may come.
  void PlayInitialAnimation();

  UICafeMapController& MapController() const { return *MapController_; }
  UICafeCharacterController& Characters() const { return *Characters_; }

 private:
  void OnTapPiece(state::PieceId piece_id);
  // The player has tapped もようがえ, or held a piece of furniture: that one is chosen then.
  void EditLayout(state::PieceId piece_id);
  Routine EditLayoutUntilBack(state::PieceId piece_id);
  Routine ShareCafe();
  // Until the player touches the screen or the back key.
  Routine ShowCafeOnly();
  // Menus, buttons and notices.
  void ShowScreens(bool is_shown);
  // Whatever hangs over furniture and staff to tell the player what to do.
  void ShowSigns(bool is_shown);
  // The one that opens with this level of a clerk's friendship, if there is any.
  Routine OfferCardStory(wire::Id<wire::Card> card, int friendship_level);

  FIELDS(Ref<UIMainMenuController>, MainController_);
  FIELDS(Ref<UICafeMenuController>, MenuController_);
  FIELDS(Ref<UICafeMapController>, MapController_);
  FIELDS(Ref<UICafeCharacterController>, Characters_);
  FIELDS(Ref<Object>, NamePlate_);
  Ref<CafeCookingController> cooking_;
  Ref<Object> notices_;
  RoutineHandle edit_, share_;
  double touch_block_time_ = 0;  // of the last tap on a stove or a counter, by the clock of the frames
};

}  // namespace game
