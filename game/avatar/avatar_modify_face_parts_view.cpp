/*
 * Lets the player choose shapes and colours for the parts of the face and writes each choice into
 * a draft that the caller owns. A choice goes to the model first, then the palette and the face
 * are redrawn from it, and last the caller is told. While a face is being drawn, `is_changing_`
 * makes the view ignore new choices. Show must come before the other calls, as it supplies the
 * model and the callback.
 */
#include "game/avatar/avatar_modify_face_parts_view.h"

#include <algorithm>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/tables/master.h"

namespace game {

constexpr int kShapesOnPage = 8;
constexpr float kFade = 0.5f;  // seconds

void AvatarModifyFacePartsView::Describe(Description& d) {
  using View = AvatarModifyFacePartsView;
  d.Fields<&View::ViewSelectFace_, &View::PartAnimTexture_, &View::ArrButtonTabOff_, &View::ArrButtonTabOn_,
           &View::ArrButtonColors_>();
  d.Handlers<&View::SelectTab, &View::SelectColor>();
}
COMPONENT(AvatarModifyFacePartsView)

void AvatarModifyFacePartsView::Show(AvatarModifyModel& model, std::function<void()> didChange) {
  // Only the address is kept, so the draft has to outlive its use here.
  model_ = &model;
  did_change_ = std::move(didChange);
  object().SetActive(true);
  // Stops a fade-out that may still be running; otherwise its last step would switch the view off
  // again after it was reopened.
  fade_.Stop();
  fade_ = Start(Fade(0, 1));
  ViewSelectFace_->DidSelect = Guard(this, [this](int index, Object&) { OnSelectShape(index); });
  // Opening a tab doesn't draw the face, because the draft stays the same; hence the separate
  // ShowFace below.
  SelectTab(1);
  ShowFace();
}

void AvatarModifyFacePartsView::Hide() {
  // The owner may call this when the view isn't open; then there is nothing to fade.
  if (!object().IsActiveItself()) return;
  fade_.Stop();
  fade_ = Start([this]() -> Routine {
    co_await Fade(1, 0);
    // Comes after the fade, as the view has to stay active to be seen fading.
    object().SetActive(false);
  });
}

// Moves the opacity in a straight line over kFade. From 0 to 1 it is at 0.5 after 0.25 seconds.
Routine AvatarModifyFacePartsView::Fade(float from, float to) {
  for (float time = 0; time < kFade; time += TheClock().Delta()) {
    object().SetAlpha(from + (to - from) * time / kFade);
    co_await NextFrame();
  }
  // The loop ends without having drawn the final value, so it is set here exactly.
  object().SetAlpha(to);
}

// Keeps the open tab and its list of shapes; selection, palette and face are read anew from the
// draft.
void AvatarModifyFacePartsView::Refresh() {
  ViewSelectFace_->SetSelected(IndexSelected());
  ShowColors();
  ShowFace();
}

const wire::AvatarCostume* AvatarModifyFacePartsView::Worn() const {
  return master::Get<wire::AvatarCostume>(model_->WornIn(slot_));
}

// --- shapes ---

int AvatarModifyFacePartsView::IndexSelected() const {
  const auto* worn = Worn();
  // Compares shapes rather than ids, so a worn part is found in the list even in another colour.
  // The result is -1 if nothing is worn in the slot or its shape isn't listed.
  const auto found = std::ranges::find_if(
      shapes_, [worn](const auto* shape) { return worn && AvatarModifyModel::IsSameShape(*shape, *worn); });
  return found == shapes_.end() ? -1 : static_cast<int>(found - shapes_.begin());
}

void AvatarModifyFacePartsView::SelectTab(int slot) {
  slot_ = slot;
  for (size_t i = 0; i < ArrButtonTabOn_.size(); ++i) {
    // Slots count from 1 and buttons from 0: slot 3 opens the button at index 2.
    const bool is_open = static_cast<int>(i) + 1 == slot;
    ArrButtonTabOn_[i]->SetActive(is_open);
    ArrButtonTabOff_[i]->SetActive(!is_open);
  }
  // Must be set before the list is shown, since IndexSelected and the item callback both read it.
  shapes_ = AvatarModifyModel::ShapesOf(slot);
  ViewSelectFace_->Show(static_cast<int>(shapes_.size()), kShapesOnPage, IndexSelected(),
                        [this](int index, Object& item) {
                          auto& icon = PartOf<UISpriteAssetBundle>(item, "Sprite_Part");
                          icon.SetSpriteUiFacePart(slot_, shapes_[static_cast<size_t>(index)]->_id);
                        });
  ShowColors();
}

void AvatarModifyFacePartsView::OnSelectShape(int index) {
  if (is_changing_) return;
  model_->WearShape(*shapes_[static_cast<size_t>(index)]);
  Refresh();
  did_change_();
}

// --- colours ---

void AvatarModifyFacePartsView::ShowColors() {
  const auto* worn = Worn();
  // With nothing worn the list is empty, and the loop below hides the whole palette.
  const auto colors = worn ? AvatarModifyModel::ColorsOf(*worn) : AvatarModifyModel::Costumes();
  for (size_t i = 0; i < ArrButtonColors_.size(); ++i) {
    Object& spot = *ArrButtonColors_[i];
    // With five colours, buttons 0 to 4 are shown and the rest hidden. Colours beyond the number
    // of buttons don't appear.
    spot.SetActive(i < colors.size());
    if (i >= colors.size()) continue;
    const auto* row =
        master::Get<wire::AvatarCostumeColor>(static_cast<uint64_t>(colors[i]->_avatar_costume_color_id));
    Colour colour;
    // Without a row or a readable colour code the spot keeps the colour it had.
    if (row && FindColour(row->_color_code, colour)) PartOf<Sprite>(spot, "Spot").SetColour(colour);
    PartOf<Sprite>(spot, "Chosen").object().SetActive(colors[i] == worn);
  }
}

void AvatarModifyFacePartsView::SelectColor(int index) {
  const auto* worn = Worn();
  if (is_changing_ || !worn) return;
  // The index isn't checked here. It fits because ShowColors hides the buttons past the end of
  // this same list.
  model_->Wear(*AvatarModifyModel::ColorsOf(*worn)[static_cast<size_t>(index)]);
  ShowColors();
  ShowFace();
  did_change_();
}

void AvatarModifyFacePartsView::ShowFace() {
  // Set before drawing starts, so that a callback which comes at once isn't overwritten.
  is_changing_ = true;
  PartAnimTexture_->CreateFaceTexture(CharacterLook::Avatar(model_->GetParts()),
                                      Guard(this, [this] { is_changing_ = false; }));
}

}  // namespace game
