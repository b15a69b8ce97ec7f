/*
 * Edits the face in a draft owned by the caller. The open tab's slot decides which shapes and
 * colours are listed; a choice is written to the draft, the views are read back from it, and
 * did_change tells the owner last.
 */
#include "game/avatar/face_editor.h"

#include <algorithm>
#include <cstdint>

#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/motion.h"
#include "state/tables/master.h"

namespace game {

constexpr int kRowsOfShapes = 2;
constexpr float kFade = 0.5f;  // seconds

COMPONENT(FaceEditor)

void FaceEditor::Show(state::AvatarDraft& draft) {
  draft_ = &draft;
  object().SetActive(true);
  // A fade-out still running from Hide would otherwise switch the view off again once it ended.
  fade_.Stop();
  object().SetAlpha(0);
  fade_ = Start(Motion(kFade, FadeTo(object(), 1)));
  ShapesShelf_->did_select = Guard(this, [this](int index, Object&) { OnSelectShape(index); });
  OnTab(1);
  ShowFace();
}

void FaceEditor::Hide() {
  if (!object().IsActiveItself()) return;
  fade_.Stop();
  fade_ = Start([this]() -> Routine {
    co_await Motion(kFade, FadeTo(object(), 0));
    object().SetActive(false);
  });
}

void FaceEditor::Refresh() {
  ShapesShelf_->SetSelected(IndexSelected());
  ShowColours();
  ShowFace();
}

const wire::AvatarCostume* FaceEditor::Worn() const {
  return state::master::Find<wire::AvatarCostume>(draft_->WornIn(slot_));
}

// --- shapes ---

int FaceEditor::IndexSelected() const {
  const auto* worn = Worn();
  // Compares shapes, not ids, because the worn part may be the same shape in another colour. Gives
  // -1 if nothing is worn or the shape isn't listed.
  const auto found = std::ranges::find_if(
      shapes_, [worn](const auto* shape) { return worn && state::AvatarDraft::IsSameShape(*shape, *worn); });
  return found == shapes_.end() ? -1 : static_cast<int>(found - shapes_.begin());
}

void FaceEditor::OnTab(int slot) {
  // slot_ and shapes_ must be set before the shelf is shown, as IndexSelected and the fill
  // function read them. Slots count from 1 and tabs from 0, so slot 3 opens tab 2.
  slot_ = slot;
  TabButton::Open(Tabs_, slot - 1);
  shapes_ = state::AvatarDraft::ShapesOf(slot);
  ShapesShelf_->Show(static_cast<int>(shapes_.size()), kRowsOfShapes, IndexSelected(),
                     [this](int index, Object& item) {
                       auto& icon = PartOf<BundleSprite>(item, "Sprite_Part");
                       icon.SetSpriteUIFacePart(slot_, shapes_[static_cast<size_t>(index)]->_id);
                     });
  ShowColours();
}

void FaceEditor::OnSelectShape(int index) {
  if (drawing_.IsRunning()) return;
  draft_->WearShape(*shapes_[static_cast<size_t>(index)]);
  Refresh();
  did_change();
}

// --- colours ---

void FaceEditor::ShowColours() {
  const auto* worn = Worn();
  const auto colours = worn ? state::AvatarDraft::ColoursOf(*worn) : state::AvatarDraft::Costumes();
  // Rounds up to full rows of three: 7 colours give (7 + 2) / 3 = 3 rows and a height of 42 + 66 *
  // 3 = 240.
  const size_t rows = (std::min(colours.size(), ButtonColours_.size()) + 2) / 3;
  Palette_->SetSize({Palette_->size().x, 42 + 66 * static_cast<float>(rows)});
  for (size_t i = 0; i < ButtonColours_.size(); ++i) {
    Object& spot = *ButtonColours_[i];
    spot.SetActive(i < colours.size());
    if (i >= colours.size()) continue;
    const auto* row = state::master::Find<wire::AvatarCostumeColor>(
        static_cast<uint64_t>(colours[i]->_avatar_costume_color_id));
    Colour colour;
    if (row && FindColour(row->_color_code, colour)) PartOf<Sprite>(spot, "Spot").SetColour(colour);
    // Compares addresses, so both pointers must lead to the same row of the table.
    PartOf<Sprite>(spot, "Chosen").object().SetActive(colours[i] == worn);
  }
}

void FaceEditor::OnColour(int index) {
  const auto* worn = Worn();
  if (drawing_.IsRunning() || !worn) return;
  // ShowColours hides the buttons that have no colour, which keeps the index of a tapped one
  // within this list.
  draft_->Wear(*state::AvatarDraft::ColoursOf(*worn)[static_cast<size_t>(index)]);
  ShowColours();
  ShowFace();
  did_change();
}

void FaceEditor::ShowFace() {
  drawing_ =
      Start([this]() -> Routine { co_await Portrait_->ShowFace(CharacterLook::Avatar(draft_->GetParts())); });
}

}  // namespace game
