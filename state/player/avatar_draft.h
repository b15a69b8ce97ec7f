#pragma once
// Editing the avatar's looks.

#include <map>
#include <memory>
#include <vector>

#include "state/player/avatar.h"

namespace wire {
struct AvatarCostume;
}  // namespace wire

namespace state {

// A draft, which begins with the server's version. The screen sends it to the server. Slots are those of
// wire::AvatarSlot: 0 for the clothes, 1 to 5 for the face.
class AvatarDraft {
 public:
  using Worn = std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>;
  using Costumes = std::vector<const wire::AvatarCostume*>;

  AvatarDraft() { Revert(); }

  wire::Id<wire::AvatarCostume> WornIn(int slot) const;
  Avatar::FigureParts GetParts() const;
  void Wear(const wire::AvatarCostume& costume);

  // Whether the player hasn't looked at these clothes yet. SelectClothes marks them as seen.
  bool IsNew(const wire::UserAvatarCostume& owned) const;
  void SelectClothes(const wire::UserAvatarCostume& owned);

  // Whether anything was put on since the last save, even the same costume again.
  bool IsModified() const { return is_modified_; }
  // Returns to the server's version.
  void Revert();

  // --- for the request ---
  Worn AllParts() const;
  Worn ChangedParts() const;
  const std::vector<wire::Id<wire::AvatarCostume>>& SeenNew() const { return seen_new_; }
  void Saved();

  // --- the parts of a face ---
  // One costume for each shape that the player owns.
  static Costumes ShapesOf(int slot);
  static bool IsSameShape(const wire::AvatarCostume& a, const wire::AvatarCostume& b);
  // All colours of a shape, owned or not; and the index of a costume among them.
  static Costumes ColoursOf(const wire::AvatarCostume& shape);
  static size_t ColourIndex(const wire::AvatarCostume& costume);
  // Puts on a shape in the colour with the same index as the current one, or in the first if there are fewer.
  void WearShape(const wire::AvatarCostume& shape);

 private:
  std::map<int, wire::Id<wire::AvatarCostume>> worn_;
  std::vector<wire::Id<wire::AvatarCostume>> seen_new_;
  bool is_modified_ = false;
};

}  // namespace state
