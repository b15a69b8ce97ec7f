// The dressing room.

#include "engine/ui/layouts.h"
#include "game/api/avatar_api.h"
#include "game/api/tutorial_api.h"
#include "game/avatar/clothes_item_view.h"
#include "game/avatar/face_parts_view.h"
#include "game/avatar/screens.h"
#include "game/avatar/shelf_view.h"
#include "game/figures/ui_avatar.h"
#include "game/menu/leaving.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/ui_button_ex.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/player/avatar_modify_model.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/symbols.h"

namespace game {
namespace {

constexpr int kClothes = static_cast<int>(wire::SymbolDefine::AvatorCostume::Cloth);
constexpr int kClothesOnPage = 4;

}  // namespace

// The player changes the avatar's clothes or its face. Changes are shown at once; the café shows them once
// they are saved.
class DressingRoomController : public SceneFor<ShowDressingRoom> {
 public:
  // The values also pick the tab in `Modes_`, so the order here and the order of the buttons must
  // agree.
  enum class Mode { ModifyClothes, ModifyFacePart };

  void Show(ShowDressingRoom) override;

  HANDLER(OnClickChangeModeClothes) { ChangeMode(Mode::ModifyClothes); }
  HANDLER(OnClickChangeModeFaceParts) { ChangeMode(Mode::ModifyFacePart); }
  HANDLER(OnClickClothesEffect);
  HANDLER(OnClickSave);
  HANDLER(OnClickRevert);
  HANDLER(OnClickBack);

 private:
  // Does nothing while something is being put on, and for 0.8 seconds after the last change.
  void ChangeMode(Mode mode);
  // Rebuilds what depends on the mode and ends with ShowButtons.
  void ShowMode();
  void ShowClothes();
  void ShowButtons();
  // `item` is the tapped cell, needed to take away its new mark without filling the list again.
  void OnSelectClothes(int index, Object& item);
  // Puts parts on the avatar. Nothing else can be put on until they are visible.
  void Dress(state::AvatarInfo::FigureParts parts);
  int IndexWorn() const;

  Routine Save();
  Routine Revert();
  Routine Leave();

  FIELDS(Ref<Object>, ObjectBackground_, ButtonClothesEffect_);
  FIELDS(std::vector<Ref<TabButton>>, Modes_);  // by Mode
  FIELDS(Ref<ShelfView>, ClothesShelf_);
  FIELDS(Ref<FacePartsView>, Face_);
  FIELDS(Ref<UIButtonEx>, ButtonRevert_, ButtonSave_);

  // The draft of clothes and face together. Face_ works on this same object, so one save or revert
  // covers both.
  state::AvatarModifyModel model_;
  Mode mode_ = Mode::ModifyClothes;
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> clothes_;  // that the player owns
  Ref<UIAvatar> avatar_;                                           // in clothes mode
  // Three separate locks: `dressing_` while parts are put on, `pause_` between changes of mode,
  // `deed_` for save, revert and leave.
  RoutineHandle dressing_, pause_, deed_;
};
COMPONENT(DressingRoomController)

void DressingRoomController::Show(ShowDressingRoom) {
  UISideBandController::Create();
  // The callbacks are in place before ShowMode fills the views.
  ClothesShelf_->did_select = Bind(this, &DressingRoomController::OnSelectClothes);
  ClothesShelf_->did_long_press = Guard(this, [this](int index, Object&) {
    // The shelf reports a position, which is valid for `clothes_` as long as the shelf was filled
    // from it.
    const auto& owned = clothes_[static_cast<size_t>(index)];
    if (const auto* costume = state::master::Get<wire::AvatarCostume>(owned->_avatar_costume_id)) {
      game::Open(ShowCostume{*costume});
    }
  });
  // Changes to the face arrive here after the draft has been altered, so the buttons can be read
  // from it.
  Face_->did_change = Bind(this, &DressingRoomController::ShowButtons);
  ShowMode();
}

// --- clothes or face ---

void DressingRoomController::ChangeMode(Mode mode) {
  if (mode == mode_ || dressing_.IsRunning() || pause_.IsRunning()) return;
  // An otherwise empty routine that serves as a timer; ChangeMode asks whether it is still
  // running.
  pause_ = Start([]() -> Routine { co_await Seconds(0.8f); });
  mode_ = mode;
  ShowMode();
}

void DressingRoomController::ShowMode() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  ClothesShelf_->object().SetActive(is_clothes);
  // The figure from the previous pass goes first, so that two don't stand on the background. In
  // face mode none is made, and code that uses `avatar_` has to be in clothes mode.
  if (avatar_) avatar_->object().Destroy();
  if (is_clothes) {
    // Built from the draft and not from the saved avatar, so unsaved changes survive a change of
    // mode.
    avatar_ = UIAvatar::Create(*ObjectBackground_, CharacterLook::Avatar(model_.GetParts()));
    avatar_->object().SetPosition({0, 20, 0});
    avatar_->object().SetScale({1.5f, 1.5f, 1});
    Face_->Hide();
    ShowClothes();
  } else {
    Face_->Show(model_);
  }
  ShowButtons();
}

// Derives the buttons from the mode and the draft and keeps no state of its own, so it can be
// called as often as needed.
void DressingRoomController::ShowButtons() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  TabButton::Open(Modes_, mode_);
  // A single effect row is enough; the button is hidden in face mode or when the worn clothes have
  // none.
  ButtonClothesEffect_->SetActive(
      is_clothes &&
      state::master::First(&wire::AvatarCostumeEffect::_avatar_costume_id, model_.WornIn(kClothes)));
  // The first tutorial requires a save, even without changes.
  ButtonSave_->SetEnabled(model_.IsModified() ||
                          state::TutorialManager::Running<state::CreateUserAvatarStep>());
  ButtonRevert_->SetEnabled(model_.IsModified());
}

// --- clothes ---

void DressingRoomController::ShowClothes() {
  // Read again on each call; the vector must be replaced before the shelf is shown, as IndexWorn
  // and the cell callback use it.
  clothes_ = state::GameDataInfo::Inst().avatar->OwnedFor(kClothes);
  ClothesShelf_->Show(static_cast<int>(clothes_.size()), kClothesOnPage, IndexWorn(),
                      [this](int index, Object& item) {
                        const auto& owned = *clothes_[static_cast<size_t>(index)];
                        PartOf<ClothesItemView>(item).Show(owned._avatar_costume_id, model_.IsNew(owned));
                      });
}

int DressingRoomController::IndexWorn() const {
  const auto worn = std::ranges::find(clothes_, model_.WornIn(kClothes),
                                      [](const auto& owned) { return uint64_t{owned->_avatar_costume_id}; });
  // A position in `clothes_`, or -1 for no selection if the worn clothes aren't among those owned.
  // In a list of 7, 9 and 12 with 12 worn it is 2.
  return worn == clothes_.end() ? -1 : static_cast<int>(worn - clothes_.begin());
}

void DressingRoomController::OnSelectClothes(int index, Object& item) {
  const auto& owned = *clothes_[static_cast<size_t>(index)];
  const auto* costume = state::master::Get<wire::AvatarCostume>(owned._avatar_costume_id);
  // The worn clothes can be tapped again if the draft differs in some way, but not if it is
  // unchanged. The test comes before Wear, which would make the tapped item the worn one.
  if (dressing_.IsRunning() || !costume || (!model_.IsModified() && index == IndexWorn())) return;
  model_.SelectClothes(owned);
  PartOf<ClothesItemView>(item).HideMarkNew();
  // The draft changes before the picture, and ShowButtons below then sees the new state.
  model_.Wear(*costume);
  ClothesShelf_->SetSelected(index);
  // Just the clothes are replaced on the figure; its face stays.
  Dress(state::AvatarInfo::ClothesOnly(costume->_id));
  ShowButtons();
}

void DressingRoomController::Dress(state::AvatarInfo::FigureParts parts) {
  // The handle stays running until SetParts is done, which is what ChangeMode and OnSelectClothes
  // test.
  dressing_ = Start([this, parts = std::move(parts)]() -> Routine { co_await avatar_->SetParts(parts); });
}

void DressingRoomController::OnClickClothesEffect() {
  if (const auto* costume = state::master::Get<wire::AvatarCostume>(model_.WornIn(kClothes))) {
    game::Open(ShowCostume{*costume});
  }
}

// --- save, revert, leave ---

void DressingRoomController::OnClickSave() {
  // The lock is shared with Revert and Leave, so no second question can open on top of the first
  // from these buttons.
  if (!deed_.IsRunning()) deed_ = Start(Save());
}

// Asks, sends, then updates the draft and the screen. A refusal or a failed request leaves the
// draft as it was.
Routine DressingRoomController::Save() {
  constexpr std::string_view kQuestion = "編集中のアバターを保存します。\nよろしいですか？";
  // Null outside the tutorial step; this decides the question, the request and the last line.
  auto* step = state::TutorialManager::Running<state::CreateUserAvatarStep>();
  const bool yes =
      step ? co_await SaysYes(UIDialogYesNo::OpenAboveTutorial(kQuestion))
           : co_await SaysYesForGood(state::CafeDefine::DialogSkipView::SaveAvatar, kQuestion, Tick::Off);
  if (!yes) co_return;

  const auto changed = model_.ChangedParts();
  bool is_saved = true;
  if (step) {
    // Sends the complete avatar, so the step can be finished without any change.
    is_saved = co_await TutorialApi::NextAvatar(model_.AllParts());
  } else if (!changed.empty()) {
    // Sends the difference and the clothes looked at. With no difference the request is skipped
    // and the save counts as done.
    is_saved = co_await AvatarApi::Set(changed, model_.SeenNew());
  }
  if (!is_saved) co_return;
  // Makes the draft the new reference, which has to happen before ShowClothes and ShowButtons read
  // it.
  model_.Saved();
  if (mode_ == Mode::ModifyClothes) ShowClothes();
  ShowButtons();
  // Set at the very end, and not reached if the player refused or the request failed.
  if (step) step->is_saved = true;
}

void DressingRoomController::OnClickRevert() {
  if (!deed_.IsRunning()) deed_ = Start(Revert());
}

Routine DressingRoomController::Revert() {
  constexpr std::string_view kQuestion = "編集中のアバターを元の状態に戻します、\nよろしいですか？";
  if (!co_await SaysYes(UIDialogYesNo::Open(kQuestion))) co_return;
  model_.Revert();
  if (mode_ == Mode::ModifyClothes) {
    ClothesShelf_->SetSelected(IndexWorn());
    // The full set is needed here, unlike after a tap on clothes, because reverting may change the
    // face as well.
    Dress(model_.GetParts());
  } else {
    // In face mode there is no large figure; the view redraws itself from the reverted draft.
    Face_->Refresh();
  }
  ShowButtons();
}

void DressingRoomController::OnClickBack() {
  if (!deed_.IsRunning()) deed_ = Start(Leave());
}

Routine DressingRoomController::Leave() {
  constexpr std::string_view kQuestion =
      "アバターの変更を終了します。\n編集中のアバターは保存されませんが、\nよろしいですか？";
  // The question is asked just when changes would be lost.
  if (model_.IsModified() && !co_await SaysYes(UIDialogYesNo::Open(kQuestion))) co_return;
  // What the player has looked at is kept even if the changes are dropped: no parts are sent, just
  // the seen clothes. It is awaited before going home.
  if (!model_.SeenNew().empty()) co_await AvatarApi::Set({}, model_.SeenNew());
  GoHome();
}

}  // namespace game
