#pragma once
// The contents of the café's scene.

#include "game/cafe/ui_cafe_menu_controller.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/characters/ui_cafe_character_controller.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

class CafeCookingController;

class CafeView : public Component {
 public:
  // Shows the menu frame, then the café with its clerks.
  Routine Show(Ref<CafeCookingController> cooking);
  // Call it when the scene has faded in: the menu and the buttons slide in, and news can appear.
  void PlayInitialAnimation();

  UICafeMapController& MapController() const { return *MapController_; }
  UICafeCharacterController& Characters() const { return *Characters_; }

 private:
  void OnTapPiece(state::PieceId piece_id);
  // Opens the layout edit after a tap on もようがえ, or with a piece selected after it was held.
  void EditLayout(state::PieceId piece_id);
  Routine EditLayoutUntilBack(state::PieceId piece_id);
  Routine ShareCafe();
  // Hides everything but the café until the player touches the screen or presses the back key.
  Routine ShowCafeOnly();
  // Menus, buttons and notices.
  void ShowScreens(bool is_shown);
  // The icons over furniture and characters that tell the player what to do.
  void ShowSigns(bool is_shown);
  // Offers the story that this level of a clerk's friendship unlocks, if there is one.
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
