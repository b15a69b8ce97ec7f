#pragma once
// The contents of the café's scene.

#include "game/cafe/cafe_menu.h"
#include "game/cafe_map/cafe_map.h"
#include "game/characters/cafe_people.h"
#include "game/menu/main_menu.h"

namespace game {

class CafeKitchen;

class CafeScreen : public Component {
 public:
  // Shows the menu frame, then the café with its clerks.
  Routine Show(Ref<CafeKitchen> kitchen);
  // Call it when the scene has faded in: the menu and the buttons slide in, and news can appear.
  void PlayInitialAnimation();

  CafeMap& Map() const { return *Map_; }
  CafePeople& People() const { return *People_; }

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

  FIELDS(Ref<MainMenu>, MainMenu_);
  FIELDS(Ref<CafeMenu>, Menu_);
  FIELDS(Ref<CafeMap>, Map_);
  FIELDS(Ref<CafePeople>, People_);
  FIELDS(Ref<Object>, NamePlate_);
  Ref<CafeKitchen> kitchen_;
  Ref<Object> notices_;
  double last_tap_ = 0;  // of the last tap on a stove or a tray, by the clock of the frames
};

}  // namespace game
