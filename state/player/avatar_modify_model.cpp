/*
 * Lets the player try on costumes without touching the avatar in GameDataInfo. The draft lives in
 * worn_, one costume per slot: Revert loads it, Wear overwrites single slots, and the request is
 * built from it with AllParts or ChangedParts. A list of clothes already looked at runs alongside
 * and is emptied by Saved, while Revert leaves it as it is.
 */
#include "state/player/avatar_modify_model.h"

#include <algorithm>

#include "state/player/game_data_info.h"
#include "state/tables/master.h"

namespace state {
namespace {

// Fetched anew on each call, so comparisons use the avatar as it is now and not as it was when the
// draft began.
const AvatarInfo& Avatar() {
  return *GameDataInfo::Inst().avatar;
}

}  // namespace

uint64_t AvatarModifyModel::WornIn(int slot) const {
  // Looks up with find, since operator[] would add an entry for an empty slot and isn't allowed on
  // a const map.
  const auto worn = worn_.find(slot);
  return worn == worn_.end() ? 0 : worn->second;
}

AvatarInfo::FigureParts AvatarModifyModel::GetParts() const {
  // Goes through the same conversion as the saved avatar, so slot numbers become figure parts in
  // the same way.
  return AvatarInfo::ConvertToParts(AllParts());
}

void AvatarModifyModel::Wear(const wire::AvatarCostume& costume) {
  // The costume's type is the key, so it takes the place of whatever that slot held.
  worn_[costume._equipable_type] = costume._id;
  is_modified_ = true;
}

bool AvatarModifyModel::IsNew(const wire::UserAvatarCostume& owned) const {
  return owned._new_flag && std::ranges::find(seen_new_, owned._avatar_costume_id) == seen_new_.end();
}

void AvatarModifyModel::SelectClothes(const wire::UserAvatarCostume& owned) {
  // Selecting the same clothes twice adds them once, because IsNew is false the second time.
  if (IsNew(owned)) seen_new_.push_back(owned._avatar_costume_id);
}

void AvatarModifyModel::Revert() {
  worn_.clear();
  // Writes to worn_ directly and not through Wear, as loading the saved looks is no modification.
  for (const auto& part : Avatar().parts) worn_[part->_equipable_type] = part->_avatar_costume_id;
  is_modified_ = false;
}

void AvatarModifyModel::Saved() {
  // The draft itself stays, so editing can go on from the looks just sent.
  is_modified_ = false;
  seen_new_.clear();
}

AvatarModifyModel::Worn AvatarModifyModel::AllParts() const {
  Worn parts;
  // The map is sorted, so parts come out by ascending slot. Fields other than the slot and the
  // costume keep their defaults.
  for (const auto& [slot, costume] : worn_) {
    parts.push_back(std::make_shared<wire::UserEquipAvatarCostume>(
        wire::UserEquipAvatarCostume{._equipable_type = slot, ._avatar_costume_id = costume}));
  }
  return parts;
}

AvatarModifyModel::Worn AvatarModifyModel::ChangedParts() const {
  Worn parts = AllParts();
  // Parts equal to the saved ones are removed; a slot that the saved avatar lacks has nothing to
  // match and stays.
  std::erase_if(parts, [](const auto& part) {
    return std::ranges::any_of(Avatar().parts, [&](const auto& saved) {
      return saved->_equipable_type == part->_equipable_type &&
             saved->_avatar_costume_id == part->_avatar_costume_id;
    });
  });
  return parts;
}

// --- the parts of a face ---

bool AvatarModifyModel::IsSameShape(const wire::AvatarCostume& a, const wire::AvatarCostume& b) {
  // The ids aren't compared, since colours of one shape differ in them.
  return a._equipable_type == b._equipable_type && a._equipable_sort_priority == b._equipable_sort_priority;
}

AvatarModifyModel::Costumes AvatarModifyModel::ShapesOf(int slot) {
  Costumes shapes;
  for (const auto& owned : Avatar().OwnedFor(slot)) {
    const auto* costume = master::Get<wire::AvatarCostume>(owned->_avatar_costume_id);
    // Owned colours of a shape already listed are skipped, so the first one owned represents it.
    const bool is_there =
        std::ranges::any_of(shapes, [&](const auto* shape) { return IsSameShape(*shape, *costume); });
    if (!is_there) shapes.push_back(costume);
  }
  return shapes;
}

AvatarModifyModel::Costumes AvatarModifyModel::ColoursOf(const wire::AvatarCostume& shape) {
  return AvatarInfo::ColoursOf(shape._equipable_type, shape._equipable_sort_priority);
}

size_t AvatarModifyModel::ColourIndex(const wire::AvatarCostume& costume) {
  const Costumes colours = ColoursOf(costume);
  return static_cast<size_t>(std::ranges::find(colours, costume._id, &wire::AvatarCostume::_id) -
                             colours.begin());
}

void AvatarModifyModel::WearShape(const wire::AvatarCostume& shape) {
  const auto* present = master::Get<wire::AvatarCostume>(WornIn(shape._equipable_type));
  // Nothing worn in the slot means index 0. The index is taken in the old shape's colours and then
  // applied to the new shape's.
  const size_t place = present ? ColourIndex(*present) : 0;
  const Costumes colours = ColoursOf(shape);
  // With index 2, a shape of three colours gives its third, and a shape of two falls back to its
  // first.
  Wear(*colours[place < colours.size() ? place : 0]);
}

}  // namespace state
