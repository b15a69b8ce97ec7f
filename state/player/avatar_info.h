#pragma once
// What an avatar wears, and which costumes its player owns.

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

#include "state/cards/special_efficacy.h"
#include "wire/list.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/user_avatar.h"

namespace wire {
struct OtherEquipAvatarCostume;
}

namespace state {

// GameDataInfo::avatar is the player's; VisitingCafeInfo::avatar is that of whom he visits.
class AvatarInfo {
 public:
  // Costumes by the part of the figure that wears them: 1 to 5 for the face, 6 for the clothes.
  using FigureParts = std::map<int, uint64_t>;

  // Worn: one for each slot, wire::SymbolDefine::AvatorCostume. Owned: in the order in which they came.
  std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> parts;
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> owned_parts;

  // --- for the figure ---
  FigureParts GetParts() const { return ConvertToParts(parts); }
  static FigureParts ConvertToParts(const std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>& parts);
  static FigureParts ConvertToParts(const std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>& parts);
  // Clothes alone.
  static FigureParts ClothesOnly(uint64_t avatar_costume_id);
  static int FigurePartOf(int slot);

  // --- the wardrobe ---
  // The colours in which an item exists.
  static std::vector<const wire::AvatarCostume*> ColoursOf(int type, int sort_id);
  // What the player owns for a slot.
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> OwnedFor(int type) const;

  // Null for an avatar without clothes.
  std::shared_ptr<wire::UserEquipAvatarCostume> Clothes() const;

  // --- effects of the clothes on the café ---
  std::vector<const wire::AvatarCostumeEffect*> ClothesEffects() const;
  SpecialEfficacy Efficacy() const;
  // The effect that the running event gives to a costume, or null.
  static const wire::AvatarCostumeEffect* GetEventEffect(uint64_t costume_id);

  // --- replies ---
  // The first one says what there is; later ones change the slots that they name.
  void UpdateParts(const wire::List<wire::UserEquipAvatarCostume>& parts);
  // News of some costumes; others stay.
  void UpdateHasParts(const wire::List<wire::UserAvatarCostume>& parts);
  // What the first tutorial offers.
  static std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> TutorialCreateParts();
  void TutorialUpdateParts() { parts = TutorialCreateParts(); }
  void TutorialUpdateHasParts();
};

}  // namespace state
