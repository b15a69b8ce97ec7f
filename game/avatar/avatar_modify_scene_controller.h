#pragma once
// The dressing room.

#include "game/avatar/avatar_modify_face_parts_view.h"
#include "game/avatar/select_item_view.h"
#include "game/figures/ui_avatar.h"
#include "game/frame/scene_base.h"
#include "state/player/avatar_modify_model.h"

namespace game {

class UIButtonEx;

// The player dresses his avatar, or changes its face. He sees it at once; the café does when he has saved it.
class AvatarModifySceneController : public SceneBase {
 public:
  enum class Mode { ModifyClothes, ModifyFacePart };

  static void Describe(Description& d);

  void Init(const SceneArguments& param) override;

  void OnClickChangeModeClothes() { ChangeMode(Mode::ModifyClothes); }
  void OnClickChangeModeFaceParts() { ChangeMode(Mode::ModifyFacePart); }
  void OnClickClothesEffect();
  void OnClickSave();
  void OnClickRevert();
  void OnClickBack();

 private:
  // Not while something is being put on, and once in 0.8 seconds.
  void ChangeMode(Mode mode);
  void ShowMode();
  void ShowClothes();
  void ShowButtons();
  void OnSelectClothes(int index, Object& item);
  // A change of the avatar has begun; returns who hears of its end.
  std::function<void()> WhileChanging();
  int IndexWorn() const;

  Routine Save();
  Routine Revert();
  Routine Leave();

  Ref<Object> ObjectBackground_;
  Ref<SelectItemView> ViewSelectItemClothes_;
  Ref<AvatarModifyFacePartsView> ViewModifyFaceParts_;
  Ref<Object> ButtonClothesEffect_;
  Ref<UIButtonEx> ButtonRevert_, ButtonSave_;
  Ref<Object> ButtonChangeModeClothesOn_, ButtonChangeModePartsOn_;
  Ref<Object> ObjectButtonChangeModeClothesOff_, ObjectButtonChangeModePartsOff_;

  AvatarModifyModel model_;
  Mode mode_ = Mode::ModifyClothes;
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> clothes_;  // that the player owns
  Ref<UIAvatar> avatar_;                                           // in clothes mode
  bool is_changing_ = false;
  RoutineHandle pause_, deed_;
};

}  // namespace game
