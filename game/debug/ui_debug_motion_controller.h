#pragma once
// The scene in which anybody can be seen from all sides, in every motion.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "engine/ui/text_input.h"
#include "game/figures/part_animation_manager.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/frame/scene_base.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Shows the player's own avatar until somebody else is chosen.
class UIDebugMotionController : public SceneBase {
 public:
  enum class CharacterType { Avatar, Customer, Clerk };
  using CharacterAngle = PartAnimationDefine::CharacterAngle;
  using ActionName = PartAnimationDefine::ActionName;

  static void Describe(Description& d);

  // Turns, and begins the last motion anew.
  void OnDirection(CharacterAngle angle);
  void OnMotion(ActionName action);
  void OnChangeCharacter(CharacterType type);
  void OnBack();

  void OnStart() override;

 private:
  Routine Change(CharacterType type);

  Ref<PartAnimationManager> Character_;
  Ref<Grid> Grid_;
  ActionName motion_ = ActionName::Waiting;
};

// Looks somebody up by a number and shows him. Gives back how he looks, or nothing. Avatars are found by a
// costume, guests by their row or their looks, staff by a card.
class UIDebugMotionDialogController : public Question<std::optional<CharacterLook>> {
 public:
  using CharacterType = UIDebugMotionController::CharacterType;

  static constexpr std::string_view kLayout = "debug/MotionDialog";
  static void Describe(Description& d);
  void Show(CharacterType type);

  void OnClickId();
  void OnClickDecide();
  void OnClickClose() { Answer(std::nullopt); }

 private:
  CharacterType type_ = CharacterType::Avatar;
  std::optional<CharacterLook> found_;
  Ref<Label> IdKind_, NoData_;
  Ref<UIPartAnimationTexture> Figure_;
  Ref<Object> CustomerParent_;
  Ref<PopupList> PopupList_;
  Ref<TextInput> Id_;
};

}  // namespace game
