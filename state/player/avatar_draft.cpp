/*
 * Holds the looks that the player is trying out, apart from the saved avatar. Revert copies the
 * saved costumes into worn_, Wear and WearShape change that copy, and AllParts or ChangedParts
 * turn it into wire objects for the request. The saved avatar is only read here, so after a save
 * it has to be updated elsewhere before ChangedParts comes out empty.
 */
#include "state/player/avatar_draft.h"

#include <algorithm>

#include "state/player/player.h"
#include "state/tables/master.h"

namespace state {

// An empty slot gives 0, not an error.
wire::Id<wire::AvatarCostume> AvatarDraft::WornIn(int slot) const {
  const auto worn = worn_.find(slot);
  return worn == worn_.end() ? 0 : worn->second;
}

Avatar::FigureParts AvatarDraft::GetParts() const {
  return Avatar::ConvertToParts(AllParts());
}

void AvatarDraft::Wear(const wire::AvatarCostume& costume) {
  worn_[costume._equipable_type] = costume._id;
  is_modified_ = true;
}

bool AvatarDraft::IsNew(const wire::UserAvatarCostume& owned) const {
  // The owned costume keeps its flag, so seen_new_ overrides it until the save.
  return owned._new_flag && std::ranges::find(seen_new_, owned._avatar_costume_id) == seen_new_.end();
}

void AvatarDraft::SelectClothes(const wire::UserAvatarCostume& owned) {
  // The check keeps duplicates, and costumes that weren't new, out of the list for the request.
  if (IsNew(owned)) seen_new_.push_back(owned._avatar_costume_id);
}

void AvatarDraft::Revert() {
  // Clearing first also removes slots that the saved avatar doesn't have. The list of seen clothes
  // survives a revert.
  worn_.clear();
  for (const auto& part : ThePlayer().avatar->parts) worn_[part->_equipable_type] = part->_avatar_costume_id;
  is_modified_ = false;
}

void AvatarDraft::Saved() {
  is_modified_ = false;
  // SeenNew must be read before this call, which empties it.
  seen_new_.clear();
}

AvatarDraft::Worn AvatarDraft::AllParts() const {
  Worn parts;
  for (const auto& [slot, costume] : worn_) {
    parts.push_back(std::make_shared<wire::UserEquipAvatarCostume>(
        wire::UserEquipAvatarCostume{._equipable_type = slot, ._avatar_costume_id = costume}));
  }
  return parts;
}

AvatarDraft::Worn AvatarDraft::ChangedParts() const {
  Worn parts = AllParts();
  // A part goes only if slot and costume both match. With 10 saved in slot 1 and 12 in the draft,
  // slot 1 stays in the request.
  std::erase_if(parts, [](const auto& part) {
    return std::ranges::any_of(ThePlayer().avatar->parts, [&](const auto& saved) {
      return saved->_equipable_type == part->_equipable_type &&
             saved->_avatar_costume_id == part->_avatar_costume_id;
    });
  });
  return parts;
}

// --- the parts of a face ---

bool AvatarDraft::IsSameShape(const wire::AvatarCostume& a, const wire::AvatarCostume& b) {
  return a._equipable_type == b._equipable_type && a._equipable_sort_priority == b._equipable_sort_priority;
}

AvatarDraft::Costumes AvatarDraft::ShapesOf(int slot) {
  Costumes shapes;
  for (const auto& owned : ThePlayer().avatar->OwnedFor(slot)) {
    // OwnedFor has already dropped costumes without a master row, so this one exists. The first
    // owned colour stands for its shape.
    const auto* costume = master::Find<wire::AvatarCostume>(owned->_avatar_costume_id);
    const bool is_there =
        std::ranges::any_of(shapes, [&](const auto* shape) { return IsSameShape(*shape, *costume); });
    if (!is_there) shapes.push_back(costume);
  }
  return shapes;
}

AvatarDraft::Costumes AvatarDraft::ColoursOf(const wire::AvatarCostume& shape) {
  return Avatar::ColoursOf(shape._equipable_type, shape._equipable_sort_priority);
}

size_t AvatarDraft::ColourIndex(const wire::AvatarCostume& costume) {
  const Costumes colours = ColoursOf(costume);
  // A costume that isn't in the list gives the list's size, which WearShape treats as out of
  // range.
  return static_cast<size_t>(std::ranges::find(colours, costume._id, &wire::AvatarCostume::_id) -
                             colours.begin());
}

void AvatarDraft::WearShape(const wire::AvatarCostume& shape) {
  const auto* present = master::Find<wire::AvatarCostume>(WornIn(shape._equipable_type));
  const size_t place = present ? ColourIndex(*present) : 0;
  const Costumes colours = ColoursOf(shape);
  // From index 3, a shape with five colours is worn in its fourth, and one with two colours in its
  // first.
  Wear(*colours[place < colours.size() ? place : 0]);
}

}  // namespace state
