#pragma once
// The scene in which anybody can be seen from all sides, in every motion.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "engine/ui/text_input.h"
#include "game/figures/part_anim_anim_mng.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/scene_base.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Shows the player's own avatar until somebody else is chosen.
class UIDebugMotionCtrl : public SceneBase {
 public:
  enum class CharaType { Avatar, Customer, Clerk };
  using ECharaAngle = PartAnimDefine::ECharaAngle;
  using EActionName = PartAnimDefine::EActionName;

  static void Describe(Description& d);

  // Turns, and begins the last motion anew.
  void OnDirection(ECharaAngle angle);
  void OnMotion(EActionName action);
  void OnChangeCharacter(CharaType type);
  void OnBack();

  void OnStart() override;

 private:
  Routine Change(CharaType type);

  Ref<PartAnimAnimMng> Chara_;
  Ref<Grid> Grid_;
  EActionName motion_ = EActionName::Waiting;
};

// Looks somebody up by a number and shows him. Gives back how he looks, or nothing. Avatars are found by a
// costume, guests by their row or their looks, staff by a card.
class UIDebugMotionDialogCtrl : public Question<std::optional<CharacterLook>> {
 public:
  using CharaType = UIDebugMotionCtrl::CharaType;

  static constexpr std::string_view kLayout = "Debug/Character/UI_CharacterDialog";
  static void Describe(Description& d);
  void Show(CharaType type);

  void OnClickId();
  void OnClickDeside();
  void OnClickClose() { Answer(std::nullopt); }

 private:
  CharaType type_ = CharaType::Avatar;
  std::optional<CharacterLook> found_;
  Ref<Label> IdKind_, NoData_;
  Ref<UIPartAnimTexture> Figure_;
  Ref<Object> CustomerParent_;
  Ref<PopupList> PopupList_;
  Ref<TextInput> Id_;
};

}  // namespace game
