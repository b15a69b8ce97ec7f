#pragma once
// Furniture: its kinds, the pieces that the player owns, and those that stand in a café.

#include <algorithm>
#include <memory>
#include <string>
#include <vector>

#include "state/cafe/cafe_define.h"
#include "state/cafe/point.h"
#include "state/cards/special_efficacy.h"

namespace wire {
struct Furniture;
struct FurnitureEffect;
struct OtherCafeFurniture;
struct UserCafeFurniture;
struct UserFurniture;
}  // namespace wire

namespace game {

using wire::SymbolDefine::Direction;

// One kind of furniture.
class FurnitureBaseData {
 public:
  FurnitureBaseData() = default;
  // From the master data; a kind that it lacks has only its id.
  explicit FurnitureBaseData(uint64_t furnitureId);

  uint64_t FurnitureId = 0;
  std::string Name;
  std::string FlavorText;
  int Rarity = 1;
  int BaseWidthX = 0;  // squares that it covers when it faces Top or Bottom
  int BaseWidthY = 0;
  int Height = 0;
  int PriceCoin = 0;
  int PriceGem = 0;
  CafeDefine::FurnitureCategory Category = CafeDefine::FurnitureCategory::None;
  int MaxReserv = 0;       // cookings that a stove takes beside the one on the fire
  bool IsStack = false;    // may stand on other furniture
  bool IsPassing = false;  // people walk over it

  // What it does for the café now.
  SpecialEfficacy Efficacy() const;
  // The effect of a kind that works now, or null; some work only while their event runs.
  static const wire::FurnitureEffect* GetEventEffect(uint64_t furnitureId);

  std::string AssetName() const { return GetAssetName(FurnitureId); }
  static std::string GetAssetName(uint64_t furnitureId);

  // The exchange doesn't take it.
  bool IsNoExchange() const { return PriceCoin > 0 || PriceGem > 0 || Rarity < 2 || is_no_exchange_; }

 private:
  bool is_no_exchange_ = false;
};

// One piece that stands in a café, or is about to. The map, the figures and the screens share it.
class FurnitureLayoutData : public FurnitureBaseData {
 public:
  FurnitureLayoutData() = default;
  // A piece that is placed here and isn't saved yet.
  FurnitureLayoutData(uint32_t clientUId, uint64_t furnitureId, Point square, CafeDefine::Location location,
                      game::Direction direction = game::Direction::Top);
  FurnitureLayoutData(uint32_t clientUId, const wire::UserCafeFurniture& saved);
  FurnitureLayoutData(uint32_t clientUId, const wire::OtherCafeFurniture& saved);

  uint32_t ClientUniqueId = 0;  // names it in its layout
  uint64_t ServerUniqueId = 0;  // 0 until it is saved
  Point PlacePoint;             // the covered square with the smallest x and y
  CafeDefine::Location Location = CafeDefine::Location::None;
  game::Direction Direction = game::Direction::Top;
  uint32_t PairUniqueIndex = 0;  // a chair's table or one of a table's chairs; 0 without
  bool IsAvailable = false;      // it has a partner
  bool IsInUse = false;          // somebody sits on it

  // The squares that it covers as it faces now.
  wire::rules::Footprint Squares() const { return {PlacePoint, Direction, BaseWidthX, BaseWidthY}; }
  Point PlaceMaxPoint() const { return Squares().last; }
  int WidthX() const { return PlaceMaxPoint().x - PlacePoint.x + 1; }
  int WidthY() const { return PlaceMaxPoint().y - PlacePoint.y + 1; }
  // The squares around it, corners included unless only four directions are asked for.
  std::vector<Point> GetAroundPlacePoint(bool isFourDirection) const;

  void SetPairUniqueIndex(uint32_t pairUniqueIndex);
  // Takes over what the server says of this very piece.
  void UpdateData(const wire::UserCafeFurniture& saved);

  // A piece of its own for a copy of the layout: it still counts as available, but knows no partner.
  std::shared_ptr<FurnitureLayoutData> Clone() const;
  // Whether saving one instead of the other would make no difference.
  bool Conpare(const FurnitureLayoutData& data) const;
};

using FurnitureLayoutList = std::vector<std::shared_ptr<FurnitureLayoutData>>;

// How many pieces of one kind the player owns and has placed.
struct FurnitureData {
  uint64_t FurnitureId = 0;
  int Count = 0;        // owned
  int LayoutCount = 0;  // standing in the café
  int SaleCount = 0;    // of these, placed while editing and bought when the layout is saved
  bool IsNew = false;

  FurnitureData() = default;
  explicit FurnitureData(const wire::UserFurniture& furniture);
  // Pieces that stand there without being owned count as bought.
  FurnitureData(uint64_t furnitureId, int count, int layoutCount, bool isNew);

  int LeastCount() const { return std::max(Count - LayoutCount, 0); }
  // Nothing is left of it.
  bool IsDelete() const { return Count <= 0 && SaleCount < 1; }
  // One more stands there, or one less; `isSale` for a piece that is still to be bought.
  void IncreaseLayoutCount(bool isSale);
  void DecreaseLayoutCount(bool isSale);
};

// One line of the list from which furniture is placed or bought.
struct FurnitureShopData {
  CafeDefine::FurnitureCategory Category = CafeDefine::FurnitureCategory::None;
  int PriceCoin = 0;
  int PriceGem = 0;
  FurnitureData Owned;
  bool IsStockNew = false;
  bool IsShopNew = false;

  FurnitureShopData() = default;
  // `owned` is null for a kind that the player doesn't have.
  FurnitureShopData(const wire::Furniture& furniture, const FurnitureData* owned, bool stockNew,
                    bool shopNew);

  // Pieces that can still be placed; floors and walls are never used up.
  int LeastCount() const;
};

}  // namespace game
