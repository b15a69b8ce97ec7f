#pragma once
// Who was here: the footprints of those who helped in the café.

#include <vector>

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/footprint_api.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/friends/player_data.h"

namespace game {

// The newest first, ten a page; everybody, or friends only.
class UIDialogFootprint : public UIDialogBase<UIDialogView> {
 public:
  static void Describe(Description& d);
  static void Open();

  void OnClickClose() { Close({}); }
  void OnClickAllList() { Show(false, 0); }
  void OnClickFriendList() { Show(true, 0); }
  void OnClickBack() { Show(only_friends_, page_ - 1); }
  void OnClickNext() { Show(only_friends_, page_ + 1); }

 private:
  Routine Load();
  void Show(bool only_friends, size_t page);

  std::vector<Ref<Object>> ObjectAllTab_, ObjectFriendTab_;  // to be tapped, and while it is open
  Ref<Grid> ObjectGrid_;
  Ref<Object> ObjectButtonBack_, ObjectButtonNext_;
  Ref<Scroll> ScrollView_;
  Ref<Label> LabelLoading_;
  std::vector<Footprint> list_;
  bool only_friends_ = false;
  size_t page_ = 0;
};

// One of them.
class UIDialogFootprintItem : public Component {
 public:
  static void Describe(Description& d);

  void Init(const Footprint& footprint);
  void OnClickPlayerInfo();
  void OnClickVisit();

 private:
  Ref<UIPartAnimationTexture> SpriteCharacter_;
  Ref<Label> LabelDateTime_, LabelPlayerName_, LabelHelpDetail_;
  Ref<Object> ObjectFriendIcon_, ObjectSpecialIcon_, ObjectVipIcon_, ObjectClerkIcon_, ObjectCookIcon_;
  std::shared_ptr<PlayerData> visitor_;
};

}  // namespace game
