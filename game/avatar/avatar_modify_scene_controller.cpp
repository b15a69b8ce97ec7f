/*
 * Runs the dressing room on one draft, `model_`, which the clothes list and the face view both
 * change. A choice goes into the draft, then onto the picture, and ShowButtons afterwards derives
 * the buttons from the draft. Saving sends the draft to the server and makes it the new starting
 * point; reverting brings back the old one. `is_changing_` and `pause_` hold back changes that
 * come too quickly, and `deed_` lets one of save, revert and leave run at a time.
 */
#include "game/avatar/avatar_modify_scene_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/avatar_api.h"
#include "game/api/tutorial_api.h"
#include "game/avatar/avatar_modify_clothes_item_view.h"
#include "game/avatar/clothes_detail_controller.h"
#include "game/frame/app_manager.h"
#include "game/menu/leaving.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/ui_button_ex.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/player/game_data_info.h"
#include "state/story/create_user_avatar.h"
#include "state/tables/master.h"
#include "wire/symbols.h"

namespace game {
namespace {

constexpr int kClothes = static_cast<int>(wire::SymbolDefine::AvatorCostume::Cloth);
constexpr int kClothesOnPage = 4;

}  // namespace

void AvatarModifySceneController::Describe(Description& d) {
  using Room = AvatarModifySceneController;
  d.Fields<&Room::ObjectBackground_, &Room::ViewSelectItemClothes_, &Room::ViewModifyFaceParts_,
           &Room::ButtonClothesEffect_, &Room::ButtonRevert_, &Room::ButtonSave_,
           &Room::ButtonChangeModeClothesOn_, &Room::ButtonChangeModePartsOn_,
           &Room::ObjectButtonChangeModeClothesOff_, &Room::ObjectButtonChangeModePartsOff_>();
  d.Handlers<&Room::OnClickChangeModeClothes, &Room::OnClickChangeModeFaceParts, &Room::OnClickClothesEffect,
             &Room::OnClickSave, &Room::OnClickRevert, &Room::OnClickBack>();
}
COMPONENT(AvatarModifySceneController)

void AvatarModifySceneController::Init(const SceneArguments&) {
  if (AppManager::NeedsSideBands()) UISideBandController::Create();
  // The list's callbacks are set before ShowMode, which fills the list for the first time.
  ViewSelectItemClothes_->did_select = Bind(this, &AvatarModifySceneController::OnSelectClothes);
  ViewSelectItemClothes_->did_long_press = Guard(this, [this](int index, Object&) {
    // The index refers to `clothes_`, so that vector must stay the one from which the list was
    // last filled.
    const auto& owned = clothes_[static_cast<size_t>(index)];
    if (const auto* costume = master::Get<wire::AvatarCostume>(owned->_avatar_costume_id)) {
      ClothesDetailController::Create(*costume);
    }
  });
  ShowMode();
}

// --- clothes or face ---

void AvatarModifySceneController::ChangeMode(Mode mode) {
  if (mode == mode_ || is_changing_ || pause_.IsRunning()) return;
  // The routine does nothing but wait; ChangeMode reads whether it is still running.
  pause_ = Start([]() -> Routine { co_await Seconds(0.8f); });
  mode_ = mode;
  ShowMode();
}

void AvatarModifySceneController::ShowMode() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  ViewSelectItemClothes_->object().SetActive(is_clothes);
  // The large avatar belongs to clothes mode alone. It is removed on each pass and built again
  // from the draft, so changes made to the face show when the player comes back.
  if (avatar_) avatar_->object().Destroy();
  if (is_clothes) {
    avatar_ = UIAvatar::Create(*ObjectBackground_, CharacterLook::Avatar(model_.GetParts()));
    avatar_->object().SetPosition({0, 20, 0});
    avatar_->object().SetScale({1.5f, 1.5f, 1});
    // Also reached on the first opening, when the face view has not been shown; Hide returns early
    // if it is inactive.
    ViewModifyFaceParts_->Hide();
    ShowClothes();
  } else {
    // The face view edits the same draft and reports back, so that save and revert follow its
    // changes.
    ViewModifyFaceParts_->Show(model_, [this] { ShowButtons(); });
  }
  ShowButtons();
}

// To be called after whatever may change the mode, the worn clothes or the state of the draft.
void AvatarModifySceneController::ShowButtons() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  // The On button leads to a mode and the Off object marks the present one. In clothes mode the
  // clothes show Off and the face shows On.
  ButtonChangeModeClothesOn_->SetActive(!is_clothes);
  ObjectButtonChangeModeClothesOff_->SetActive(is_clothes);
  ButtonChangeModePartsOn_->SetActive(is_clothes);
  ObjectButtonChangeModePartsOff_->SetActive(!is_clothes);
  // Shown if the worn clothes have at least one row in the effect table.
  ButtonClothesEffect_->SetActive(
      is_clothes && master::First(&wire::AvatarCostumeEffect::_avatar_costume_id, model_.WornIn(kClothes)));
  // The first steps go on once the avatar is saved, as it is or otherwise.
  ButtonSave_->SetEnabled(model_.IsModified() || TutorialManager::Util::Running<CreateUserAvatar>());
  ButtonRevert_->SetEnabled(model_.IsModified());
}

// --- clothes ---

void AvatarModifySceneController::ShowClothes() {
  clothes_ = GameDataInfo::Inst().avatar->HasPartsFilterByType(kClothes);
  ViewSelectItemClothes_->Show(
      static_cast<int>(clothes_.size()), kClothesOnPage, IndexWorn(), [this](int index, Object& item) {
        const auto& owned = *clothes_[static_cast<size_t>(index)];
        PartOf<AvatarModifyClothesItemView>(item).Init(owned._avatar_costume_id, model_.IsNew(owned));
      });
}

// With owned clothes 101, 205 and 309 and 205 worn, the result is 1. If the worn clothes aren't in
// the list it is -1.
int AvatarModifySceneController::IndexWorn() const {
  const auto worn = std::ranges::find(clothes_, model_.WornIn(kClothes),
                                      [](const auto& owned) { return uint64_t{owned->_avatar_costume_id}; });
  return worn == clothes_.end() ? -1 : static_cast<int>(worn - clothes_.begin());
}

void AvatarModifySceneController::OnSelectClothes(int index, Object& item) {
  const auto& owned = *clothes_[static_cast<size_t>(index)];
  const auto* costume = master::Get<wire::AvatarCostume>(owned._avatar_costume_id);
  // Tapping the worn clothes of an unchanged draft does nothing. This is tested before Wear, which
  // changes what IndexWorn finds.
  if (is_changing_ || !costume || (!model_.IsModified() && index == IndexWorn())) return;
  // Tells the draft that these clothes were looked at; SeenNew later supplies what is sent to the
  // server.
  model_.SelectClothes(owned);
  PartOf<AvatarModifyClothesItemView>(item).HideMarkNew();
  model_.Wear(*costume);
  ViewSelectItemClothes_->SetSelected(index);
  // Passes just the parts of this costume. WhileChanging runs before SetParts is entered, so the
  // flag is up by the time dressing begins.
  avatar_->SetParts(AvatarInfo::GetAvatarCostumeParts(costume->_id), WhileChanging());
  ShowButtons();
}

std::function<void()> AvatarModifySceneController::WhileChanging() {
  is_changing_ = true;
  return Guard(this, [this] { is_changing_ = false; });
}

void AvatarModifySceneController::OnClickClothesEffect() {
  if (const auto* costume = master::Get<wire::AvatarCostume>(model_.WornIn(kClothes))) {
    ClothesDetailController::Create(*costume);
  }
}

// --- save, revert, leave ---

void AvatarModifySceneController::OnClickSave() {
  // Save, Revert and Leave share `deed_`, so a second tap, or another of these buttons, is ignored
  // while a question or request is open.
  if (!deed_.IsRunning()) deed_ = Start(Save());
}

Routine AvatarModifySceneController::Save() {
  constexpr std::string_view kQuestion = "編集中のアバターを保存します。\nよろしいですか？";
  auto* step = TutorialManager::Util::Running<CreateUserAvatar>();
  const bool yes = step ? co_await Answer(UIDialogYesNo::Open(kQuestion, true))
                        : co_await AnswerForGood(CafeDefine::DialogSkipView::SaveAvatar, kQuestion, false);
  if (!yes) co_return;

  const auto changed = model_.ChangedParts();
  bool is_saved = true;
  if (step) {
    // The tutorial step gets the full set of parts, even if the player changed nothing.
    is_saved = co_await TutorialApi::NextAvatar(model_.AllParts());
  } else if (!changed.empty()) {
    // Outside the tutorial just the changed parts are sent, with the clothes seen. If nothing
    // changed there is no request, and `is_saved` stays true.
    is_saved = co_await AvatarApi::Set(changed, model_.SeenNew());
  }
  // After a failed request the draft stays modified, so the player can try again.
  if (!is_saved) co_return;
  model_.Saved();
  // Fills the list again, as the new marks are read from the draft.
  if (mode_ == Mode::ModifyClothes) ShowClothes();
  ShowButtons();
  // Comes last, so the tutorial isn't released before the save has succeeded and the screen is up
  // to date.
  if (step) step->is_waiting_save = false;
}

void AvatarModifySceneController::OnClickRevert() {
  if (!deed_.IsRunning()) deed_ = Start(Revert());
}

Routine AvatarModifySceneController::Revert() {
  if (!co_await Answer(
          UIDialogYesNo::Open("編集中のアバターを元の状態に戻します、\nよろしいですか？", false)))
    co_return;
  model_.Revert();
  if (mode_ == Mode::ModifyClothes) {
    ViewSelectItemClothes_->SetSelected(IndexWorn());
    // Puts on the full set, because the face may have been changed in the draft too.
    avatar_->SetParts(model_.GetParts(), WhileChanging());
  } else {
    // Refresh doesn't call the view's callback, so the buttons are brought up to date below.
    ViewModifyFaceParts_->Refresh();
  }
  ShowButtons();
}

void AvatarModifySceneController::OnClickBack() {
  if (!deed_.IsRunning()) deed_ = Start(Leave());
}

Routine AvatarModifySceneController::Leave() {
  constexpr std::string_view kQuestion =
      "アバターの変更を終了します。\n編集中のアバターは保存されませんが、\nよろしいですか？";
  // An unchanged draft skips the question, since `&&` stops at the first false operand.
  if (model_.IsModified() && !co_await Answer(UIDialogYesNo::Open(kQuestion, false))) co_return;
  // Clothes that were looked at are reported even when the changes are dropped; the empty first
  // argument carries no change of parts.
  if (!model_.SeenNew().empty()) co_await AvatarApi::Set({}, model_.SeenNew());
  GoHome();
}

}  // namespace game
