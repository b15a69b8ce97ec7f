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
class UIMissionBeginnerView : public Component {
 public:
  static void Describe(Description& d);
  // `go_to` runs when the player wants to go where a note is done.
  void Show(const state::MissionData& page, std::function<void(state::MissionGoTo::Place)> go_to);

 private:
  void ShowFriend();
  Routine Explain(state::MissionData note);

  Ref<Grid> GridList_;
  Ref<Label> LabelSheetNo_, LabelRewardName_, LabelMissionCompleteRewardName_;
  Ref<UISpriteAssetBundle> SpriteCharacter_;
  std::function<void(state::MissionGoTo::Place)> go_to_;
};

// A note. One that is done wears a stamp and can't be tapped any more.
class UIMissionBeginnerListItem : public Component {
 public:
  static void Describe(Description& d);
  void Show(const state::MissionData& note, size_t page);
  void OnDetailClick() { did_click(); }

  Event<> did_click;

 private:
  Ref<Label> LabelTitle_, LabelRewardName_;
  Ref<UISpriteAssetBundle> SpriteRewardItem_;
  Ref<Object> ObjectCompleteWindow_;
  std::vector<Ref<Object>> ObjectPageBackground_;  // of each page
};

// How a note is done. The answer: whether the player goes there now.
class UIMissionHelpController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "missions/MissionHelp";
  static void Describe(Description& d);
  void Show(const state::MissionData& note);

  void OnBackClick() { Answer(false); }
  void OnGoClick() { Answer(true); }

 private:
  Ref<Label> LabelMissionTitle_, LabelMissionDetail_, LabelButtonNextText_;
  Ref<UITextureAssetBundle> TextureHelpView_;
  Ref<Button> ButtonNextGo_;
};

}  // namespace game
