#pragma once
// An avatar's costumes: those that it wears, and those that its player owns.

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

// Player::avatar belongs to the player, VisitedCafe::avatar to the owner of the visited café.
class Avatar {
 public:
  // Costumes by the part of the figure that wears them: 1 to 5 for the face, 6 for the clothes.
  using FigureParts = std::map<int, wire::Id<wire::AvatarCostume>>;

  // Worn: one for each slot, wire::AvatarSlot. Owned: in the order in which they came.
  std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> parts;
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> owned_parts;

  // --- for the figure ---
  FigureParts GetParts() const { return ConvertToParts(parts); }
  static FigureParts ConvertToParts(const std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>& parts);
  static FigureParts ConvertToParts(const std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>& parts);
  // Only the clothes.
  static FigureParts ClothesOnly(wire::Id<wire::AvatarCostume> avatar_costume_id);
  static int FigurePartOf(int slot);

  // --- the wardrobe ---
  // The colours in which an item exists.
  static std::vector<const wire::AvatarCostume*> ColoursOf(int type, int sort_id);
  // The player's costumes for a slot.
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> OwnedFor(int type) const;

  // Null for an avatar without clothes.
  std::shared_ptr<wire::UserEquipAvatarCostume> Clothes() const;

  // --- effects of the clothes on the café ---
  std::vector<const wire::AvatarCostumeEffect*> ClothesEffects() const;
  SpecialEfficacy Efficacy() const;
  // The effect that the running event gives to a costume, or null.
  static const wire::AvatarCostumeEffect* FindEventEffect(wire::Id<wire::AvatarCostume> costume_id);

  // --- replies ---
  // The first list sets all slots; later ones change only the slots that they contain.
  void UpdateParts(const wire::List<wire::UserEquipAvatarCostume>& parts);
  // Updates some of the owned costumes.
  void UpdateHasParts(const wire::List<wire::UserAvatarCostume>& parts);
  // The costumes of the first tutorial.
  static std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> TutorialCreateParts();
  void TutorialUpdateParts() { parts = TutorialCreateParts(); }
  void TutorialUpdateHasParts();
};

}  // namespace state
