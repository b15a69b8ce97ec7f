#pragma once
// The player's looks while he changes them.

#include <map>
#include <vector>

#include "state/player/avatar_info.h"

namespace state {

// A draft: it begins as the server has it, and whoever shows it sends it there. Slots are those of
// wire::SymbolDefine::AvatorCostume: 0 for the clothes, 1 to 5 for the face.
class AvatarModifyModel {
 public:
  using Worn = std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>;
  using Costumes = std::vector<const wire::AvatarCostume*>;

  AvatarModifyModel() { Revert(); }

  uint64_t WornIn(int slot) const;
  AvatarInfo::FigureParts GetParts() const;
  void Wear(const wire::AvatarCostume& costume);

  // Whether the player has yet to look at his clothes; and he does so now.
  bool IsNew(const wire::UserAvatarCostume& owned) const;
  void SelectClothes(const wire::UserAvatarCostume& owned);

  // Something was put on since the last save, were it the same again.
  bool IsModified() const { return is_modified_; }
  // As the server has it.
  void Revert();

  // --- what the server is told ---
  Worn AllParts() const;
  Worn ChangedParts() const;
  const std::vector<wire::Id<wire::AvatarCostume>>& SeenNew() const { return seen_new_; }
  void Saved();

  // --- the parts of a face ---
  // One costume for each shape that the player owns.
  static Costumes ShapesOf(int slot);
  static bool IsSameShape(const wire::AvatarCostume& a, const wire::AvatarCostume& b);
  // All colours of a shape, owned or not; and where a costume stands among them.
  static Costumes ColoursOf(const wire::AvatarCostume& shape);
  static size_t ColourIndex(const wire::AvatarCostume& costume);
  // A shape in the colour at the present one's place of the palette, or in the first if it has fewer.
  void WearShape(const wire::AvatarCostume& shape);

 private:
  std::map<int, uint64_t> worn_;
  std::vector<wire::Id<wire::AvatarCostume>> seen_new_;
  bool is_modified_ = false;
};

}  // namespace state
