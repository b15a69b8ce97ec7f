// The dressing room.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/ui/layouts.h"
#include "game/api/avatar_api.h"
#include "game/api/tutorial_api.h"
#include "game/avatar/costume_cell.h"
#include "game/avatar/dressing_shelf.h"
#include "game/avatar/face_editor.h"
#include "game/avatar/screens.h"
#include "game/figures/placed_figure.h"
#include "game/menu/leaving.h"
#include "game/uikit/game_button.h"
#include "game/uikit/side_bands.h"
#include "game/uikit/windows/answers.h"
#include "state/player/avatar_draft.h"
#include "state/player/player.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/symbols.h"

namespace game {
namespace {

// Lets the player try on clothes and face parts in one draft, whose changed parts are sent only on
// saving. A choice goes into the draft first and then onto the picture, and ShowButtons derives
// the buttons from the draft. In clothes mode the scene drives the shelf and the figure itself; in
// face mode it hands the draft to the face editor, which calls back after a change. Saving,
// reverting and leaving are routines, as they can wait for an answer or a request.
constexpr int kClothes = static_cast<int>(wire::AvatarSlot::Cloth);
constexpr int kRowsOfClothes = 1;

}  // namespace

// The player changes the avatar's clothes or its face. Changes are shown at once; the café shows them once
// they are saved.
class DressingRoomScene : public SceneFor<ShowDressingRoom> {
 public:
  enum class Mode { ModifyClothes, ModifyFacePart };

  void Show(ShowDressingRoom) override;

  HANDLER(OnClothes) { ChangeMode(Mode::ModifyClothes); }
  HANDLER(OnFace) { ChangeMode(Mode::ModifyFacePart); }
  HANDLER(OnCostumeEffects);
  HANDLER(OnSave);
  HANDLER(OnRevert);
  HANDLER(OnBack);

 private:
  // Does nothing while something is being put on, and for 0.8 seconds after the last change.
  void ChangeMode(Mode mode);
  void ShowMode();
  void ShowClothes();
  void ShowButtons();
  void OnSelectClothes(int index, Object& item);
  // Puts parts on the avatar. Nothing else can be put on until they are visible.
  void Dress(state::Avatar::FigureParts parts);
  int IndexWorn() const;

  Routine Save();
  Routine Revert();
  Routine Leave();

  FIELDS(Ref<Object>, ObjectBackground_, ButtonClothesEffect_);
  FIELDS(std::vector<Ref<TabButton>>, Modes_);  // by Mode
  FIELDS(Ref<DressingShelf>, ClothesShelf_);
  FIELDS(Ref<FaceEditor>, Face_);
  FIELDS(Ref<GameButton>, ButtonRevert_, ButtonSave_);

  // Holds the unsaved edits of both modes. The face editor keeps a pointer to it, so it must stay
  // in place as long as that view is in use.
  state::AvatarDraft draft_;
  Mode mode_ = Mode::ModifyClothes;
  // The shelf's item numbers are positions in this list, so the list and the shelf's count have to
  // change together.
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> clothes_;  // that the player owns
  Ref<PlacedFigure> avatar_;                                       // in clothes mode
  RoutineHandle dressing_, pause_;
};
COMPONENT(DressingRoomScene)

void DressingRoomScene::Show(ShowDressingRoom) {
  SideBands::Create();
  // The shelf checks for did_long_press while it creates an item, so these must be set before
  // ShowMode fills the first page.
  ClothesShelf_->did_select = Bind(this, &DressingRoomScene::OnSelectClothes);
  ClothesShelf_->did_long_press = Guard(this, [this](int index, Object&) {
    const auto& owned = clothes_[static_cast<size_t>(index)];
    if (const auto* costume = state::master::Find<wire::AvatarCostume>(owned->_avatar_costume_id)) {
      game::Open(ShowCostume{*costume});
    }
  });
  Face_->did_change = Bind(this, &DressingRoomScene::ShowButtons);
  // Called directly, because ChangeMode would return at once: mode_ already is ModifyClothes.
  ShowMode();
}

// --- clothes or face ---

void DressingRoomScene::ChangeMode(Mode mode) {
  if (mode == mode_ || dressing_.IsRunning() || pause_.IsRunning()) return;
  // This outlasts the face editor's fade of 0.5 seconds, so one fade is over before the next
  // change of mode can start another.
  pause_ = Start([]() -> Routine { co_await Seconds(0.8f); });
  mode_ = mode;
  ShowMode();
}

void DressingRoomScene::ShowMode() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  ClothesShelf_->object().SetActive(is_clothes);
  // The figure goes in both cases: face mode has none, and clothes mode builds a new one from the
  // draft, so that edits made to the face in the meantime show on it.
  if (avatar_) avatar_->object().Destroy();
  if (is_clothes) {
    avatar_ = PlacedFigure::Create(*ObjectBackground_, CharacterLook::Avatar(draft_.GetParts()));
    avatar_->object().SetPosition({0, 20, 0});
    avatar_->object().SetScale({1.5f, 1.5f, 1});
    Face_->Hide();
    ShowClothes();
  } else {
    Face_->Show(draft_);
  }
  ShowButtons();
}

void DressingRoomScene::ShowButtons() {
  const bool is_clothes = mode_ == Mode::ModifyClothes;
  TabButton::Open(Modes_, mode_);
  ButtonClothesEffect_->SetActive(
      is_clothes &&
      state::master::Find(&wire::AvatarCostumeEffect::_avatar_costume_id, draft_.WornIn(kClothes)));
  // The first tutorial requires a save, even without changes.
  ButtonSave_->SetEnabled(draft_.IsModified() || state::Tutorials::Running<state::CreateUserAvatarStep>());
  ButtonRevert_->SetEnabled(draft_.IsModified());
}

// --- clothes ---

void DressingRoomScene::ShowClothes() {
  // Must be read before clothes_ is replaced. An empty list means that the shelf hasn't been given
  // its fill function yet, or had nothing to show; then Show runs. Otherwise Refresh keeps the
  // open page and uses the earlier function, which reads the new clothes_ through `this`.
  const bool is_open = !clothes_.empty();
  clothes_ = state::ThePlayer().avatar->OwnedFor(kClothes);
  const int count = static_cast<int>(clothes_.size());
  if (is_open) return ClothesShelf_->Refresh(count, IndexWorn());
  ClothesShelf_->Show(count, kRowsOfClothes, IndexWorn(), [this](int index, Object& item) {
    const auto& owned = *clothes_[static_cast<size_t>(index)];
    PartOf<CostumeCell>(item).Show(owned._avatar_costume_id, draft_.IsNew(owned));
  });
}

// Gives -1 if the worn clothes aren't among those owned; the shelf then marks nothing and Show
// opens the first page.
int DressingRoomScene::IndexWorn() const {
  const auto worn = std::ranges::find(clothes_, draft_.WornIn(kClothes),
                                      [](const auto& owned) { return uint64_t{owned->_avatar_costume_id}; });
  return worn == clothes_.end() ? -1 : static_cast<int>(worn - clothes_.begin());
}

void DressingRoomScene::OnSelectClothes(int index, Object& item) {
  const auto& owned = *clothes_[static_cast<size_t>(index)];
  const auto* costume = state::master::Find<wire::AvatarCostume>(owned._avatar_costume_id);
  // A tap on the clothes already worn counts for nothing while the draft is unmodified. Clothes
  // without a row in the master table can't be put on.
  if (dressing_.IsRunning() || !costume || (!draft_.IsModified() && index == IndexWorn())) return;
  draft_.SelectClothes(owned);
  // SetSelected only moves the mark and doesn't fill the cells again, so this cell has to be
  // updated by hand.
  PartOf<CostumeCell>(item).HideMarkNew();
  draft_.Wear(*costume);
  ClothesShelf_->SetSelected(index);
  Dress(state::Avatar::ClothesOnly(costume->_id));
  ShowButtons();
}

void DressingRoomScene::Dress(state::Avatar::FigureParts parts) {
  dressing_ = Start([this, parts = std::move(parts)]() -> Routine { co_await avatar_->SetParts(parts); });
}

void DressingRoomScene::OnCostumeEffects() {
  if (const auto* costume = state::master::Find<wire::AvatarCostume>(draft_.WornIn(kClothes))) {
    game::Open(ShowCostume{*costume});
  }
}

// --- save, revert, leave ---

void DressingRoomScene::OnSave() {
  StartAlone(Save());
}

Routine DressingRoomScene::Save() {
  constexpr std::string_view kQuestion = "編集中のアバターを保存します。\nよろしいですか？";
  auto* step = state::Tutorials::Running<state::CreateUserAvatarStep>();
  const bool yes =
      step ? co_await SaysYes(YesNoWindow::OpenAboveTutorial(kQuestion))
           : co_await AskUnlessTurnedOff(state::SkippableQuestion::SaveAvatar, kQuestion, Tick::Off);
  if (!yes) co_return;

  const auto changed = draft_.ChangedParts();
  bool is_saved = true;
  // The tutorial sends all parts, since it also accepts an avatar without changes. Otherwise only
  // the changed parts go out, with the new items that were seen; if no part has changed, nothing
  // is sent and is_saved stays true.
  if (step) {
    is_saved = co_await TutorialApi::NextAvatar(draft_.AllParts());
  } else if (!changed.empty()) {
    is_saved = co_await AvatarApi::Set(changed, draft_.SeenNew());
  }
  if (!is_saved) co_return;
  // Comes before the views are updated, as they read the draft. After a failed request the draft
  // is left as it was, so the player can try again.
  draft_.Saved();
  if (mode_ == Mode::ModifyClothes) ShowClothes();
  ShowButtons();
  if (step) step->is_saved = true;
}

void DressingRoomScene::OnRevert() {
  StartAlone(Revert());
}

Routine DressingRoomScene::Revert() {
  constexpr std::string_view kQuestion = "編集中のアバターを元の状態に戻します、\nよろしいですか？";
  if (!co_await SaysYes(YesNoWindow::Open(kQuestion))) co_return;
  draft_.Revert();
  // All parts are put on, not only the clothes, because edits made in face mode are undone too. In
  // face mode the shelf can wait: ShowClothes finds the worn item anew when the mode changes back.
  if (mode_ == Mode::ModifyClothes) {
    ClothesShelf_->SetSelected(IndexWorn());
    Dress(draft_.GetParts());
  } else {
    Face_->Refresh();
  }
  ShowButtons();
}

void DressingRoomScene::OnBack() {
  StartAlone(Leave());
}

Routine DressingRoomScene::Leave() {
  constexpr std::string_view kQuestion =
      "アバターの変更を終了します。\n編集中のアバターは保存されませんが、\nよろしいですか？";
  if (draft_.IsModified() && !co_await SaysYes(YesNoWindow::Open(kQuestion))) co_return;
  // Items seen as new are reported even if the edits are dropped, with an empty list of parts so
  // that no edit is saved along with them.
  if (!draft_.SeenNew().empty()) co_await AvatarApi::Set({}, draft_.SeenNew());
  GoHome();
}

}  // namespace game
