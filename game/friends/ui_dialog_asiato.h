#pragma once
// Who was here: the footprints of those who helped in the café.

#include <vector>

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/foot_print_api.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/friends/player_data.h"

namespace game {

// The newest first, ten a page; everybody, or friends only.
class UIDialog_Asiato : public UIDialogBase<UIDialogView> {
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
  void Show(bool onlyFriends, size_t page);

  std::vector<Ref<Object>> ObjAllTab_, ObjFriendTab_;  // to be tapped, and while it is open
  Ref<Grid> ObjGrid_;
  Ref<Object> ObjButtonBack_, ObjButtonNext_;
  Ref<Scroll> ScvView_;
  Ref<Label> LblLoading_;
  std::vector<FootPrint> list_;
  bool only_friends_ = false;
  size_t page_ = 0;
};

// One of them.
class UIDialog_AsiatoItem : public Component {
 public:
  static void Describe(Description& d);

  void Init(const FootPrint& footprint);
  void OnClickPlayerInfo();
  void OnClickVisit();

 private:
  Ref<UIPartAnimTexture> SpChara_;
  Ref<Label> LblDateTime_, LblPlayerName_, LblHelpDetail_;
  Ref<Object> ObjFriendIcon_, ObjSpecialIcon_, ObjVipIcon_, ObjClerkIcon_, ObjCookIcon_;
  std::shared_ptr<PlayerData> visitor_;
};

}  // namespace game
