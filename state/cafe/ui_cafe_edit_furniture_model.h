#pragma once
// Rearranging the café: what may stand where, what it costs, and the way back.

#include <optional>
#include <vector>

#include "base/ticks.h"
#include "state/cafe/cafe_map_info.h"

namespace state {

// One edit of the player's own café, from entering to leaving. Every change is made on the map at once;
// nothing is bought, and nothing lost, before the layout is saved.
class UICafeEditFurnitureModel {
 public:
  // `map` is the one on the screen, and stays longer.
  explicit UICafeEditFurnitureModel(CafeMapInfo& map) : map_(map), saved_(map.Clone()) {}

  // --- the list of furniture ---
  CafeDefine::FurnitureMainTab main_tab = CafeDefine::FurnitureMainTab::Stock;
  // Of it, only one kind, or only what is new.
  CafeDefine::FurnitureCategory sub_tab = CafeDefine::FurnitureCategory::None;
  bool is_new = false;
  // A tap on a kind, or on "new"; a second one takes it back.
  void SelectSubTab(bool is_new, CafeDefine::FurnitureCategory kind);
  std::vector<FurnitureOffer> GetFurnitureList() const;
  // When the festival ends whose furniture is for sale; nothing if there is none.
  std::optional<base::DateTime> GetLimitEnd() const;

  // --- changes ---
  // Where a piece comes to stand that hangs over a place of the map, and how it turns by itself: chairs to a
  // table beside them, pictures to their wall.
  struct Spot {
    Point square;
    state::Direction direction = state::Direction::Top;
    // Why it can't stand there, or None.
    CafeDefine::FurnitureErrorType error = CafeDefine::FurnitureErrorType::None;
  };
  // `piece_id`: the piece that looks for another place, 0 for one more of its kind. `direction`: as it
  // looks now.
  Spot FindSpot(const FurnitureKind& kind, PieceId piece_id, engine::Vec2 place, Direction direction) const;
  // Puts one more there, from the stock as long as there is some. Floors and walls take the place of the old
  // ones.
  void Place(const FurnitureKind& kind, const Spot& spot);
  // Whether something cooks or lies on a piece that would be lost if it were put away.
  bool HoldsDishes(const FurniturePiece& item) const;
  // The floor has grown, and everything on it has moved.
  void Grow();

  // --- what is still to be paid ---
  struct Purchase {
    FurnitureKind furniture;
    int count;
  };
  // Furniture in the order in which it stands there, then the wall, then the floor.
  std::vector<Purchase> GetPurchaseList() const;
  struct Cost {
    int64_t coin = 0, gem = 0;
  };
  Cost TotalCost() const;

  // --- the next size of the floor ---
  // How many more the café's level allows.
  static int CafeExtensionCount();
  static int CafeExtensionCoin();

  // The café level that allows one more table, stove or counter, or with PutUnableBySpace one more floor;
  // nothing if none does.
  static std::optional<int> LevelFor(CafeDefine::FurnitureErrorType error);

  // --- keeping it, or not ---
  bool IsChanged() const { return saved_.DiffersFrom(map_); }
  // For the request: what has moved, what is new, what is gone.
  FurniturePieces Moved() const { return saved_.ChangedIn(map_); }
  FurniturePieces Added() const { return saved_.AddedIn(map_); }
  FurniturePieces Deleted() const { return saved_.MissingIn(map_); }
  // The player's records are the server's again, after a save or an exchange: from now on one comes back to
  // them.
  void Accept();
  // Everything is again as it was when it was last accepted.
  void ResetFurniture();

 private:
  bool IsOffered(const wire::Furniture& kind, const OwnedFurniture* owned) const;
  CafeDefine::FurnitureErrorType CheckLimits(CafeDefine::FurnitureCategory category) const;

  CafeMapInfo& map_;
  CafeMapInfo saved_;
};

}  // namespace state
