#pragma once
// The notebook of the first days.

#include <functional>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

// One page of notes, what it brings, and who joins the staff when the last one is full.
class UIMissionDialog_Beginner : public Component {
 public:
  static void Describe(Description& d);
  // `goTo` runs when the player wants to go where a note is done.
  void Show(const MissionData& page, std::function<void(MissionGoto::Place)> goTo);

 private:
  void ShowFriend();
  Routine Explain(MissionData note);

  Ref<Grid> GldList_;
  Ref<Label> LblSheetNo_, LblRewardName_, LblMissionCompRewardName_;
  Ref<UISpriteAssetBundle> SpCharacter_;
  std::function<void(MissionGoto::Place)> go_to_;
};

// A note. One that is done wears a stamp and can't be tapped any more.
class UIMissionDialog_BeginnerListItem : public Component {
 public:
  static void Describe(Description& d);
  void Show(const MissionData& note, size_t page);
  void OnDetailClick() { DidClick(); }

  Event<> DidClick;

 private:
  Ref<Label> LblTitle_, LblRewardName_;
  Ref<UISpriteAssetBundle> SpRewardItem_;
  Ref<Object> ObjCompleteWindow_;
  std::vector<Ref<Object>> ObjPageBackGround_;  // of each page
};

// How a note is done. The answer: whether the player goes there now.
class UIMissionDialog_Help : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "Mission/DialogMission_Help";
  static void Describe(Description& d);
  void Show(const MissionData& note);

  void OnBackClick() { Answer(false); }
  void OnGoClick() { Answer(true); }

 private:
  Ref<Label> LblMissionTitle_, LblMissionDetail_, LblButtonNextText_;
  Ref<UITextureAssetBundle> TexHelpView_;
  Ref<Button> BtnNextGo_;
};

}  // namespace game
