#pragma once
// Furniture: its kinds, the pieces that the player owns, and those that stand in a café.

#include <algorithm>
#include <memory>
#include <string>
#include <vector>

#include "state/cafe/cafe_kinds.h"
#include "state/cafe/point.h"
#include "state/cards/special_efficacy.h"

namespace wire {
struct Furniture;
struct FurnitureEffect;
struct OtherCafeFurniture;
struct UserCafeFurniture;
struct UserFurniture;
}  // namespace wire

namespace state {

using wire::Direction;

// One kind of furniture.
class FurnitureKind {
 public:
  FurnitureKind() = default;
  // Read from the master data; an unknown kind has only its id.
  explicit FurnitureKind(wire::Id<wire::Furniture> furniture_id);

  wire::Id<wire::Furniture> furniture_id;
  std::string name;
  std::string flavor_text;
  int rarity = 1;
  int base_width_x = 0;  // squares that it covers when it faces Top or Bottom
  int base_width_y = 0;
  int height = 0;
  int price_coin = 0;
  int price_gem = 0;
  FurnitureCategory category = FurnitureCategory::None;
  int max_reservation = 0;  // cookings that can wait on a stove
  bool is_stack = false;    // may stand on other furniture
  bool is_passing = false;  // characters walk over it

  // Its current effect on the café.
  SpecialEfficacy Efficacy() const;
  // The effect that the running event gives to a kind, or null.
  static const wire::FurnitureEffect* FindEventEffect(wire::Id<wire::Furniture> furniture_id);

  std::string AssetName() const { return GetAssetName(furniture_id); }
  static std::string GetAssetName(wire::Id<wire::Furniture> furniture_id);

  // Whether the furniture exchange doesn't accept it.
  bool IsNoExchange() const { return price_coin > 0 || price_gem > 0 || rarity < 2 || is_no_exchange_; }

 private:
  bool is_no_exchange_ = false;
};

// One piece that is placed in a café, or about to be. The map, the characters and the screens share it.
class FurniturePiece : public FurnitureKind {
 public:
  FurniturePiece() = default;
  // A new piece that isn't saved yet.
  FurniturePiece(PieceId piece_id, wire::Id<wire::Furniture> furniture_id, Point square,
                 FurnitureSource source, state::Direction direction = state::Direction::Top);
  FurniturePiece(PieceId piece_id, const wire::UserCafeFurniture& saved);
  FurniturePiece(PieceId piece_id, const wire::OtherCafeFurniture& saved);

  PieceId piece_id;
  wire::Id<wire::UserCafeFurniture> saved_id;  // names it in requests; 0 until it is saved
  Point place_point;                           // the covered square with the smallest x and y
  FurnitureSource source = FurnitureSource::None;
  state::Direction direction = state::Direction::Top;
  PieceId partner_id;         // a chair's table, or one of a table's chairs
  bool is_available = false;  // it has a partner
  bool is_in_use = false;     // a chair that a character has taken

  // The squares that it covers in its current direction.
  wire::rules::Footprint Squares() const { return {place_point, direction, base_width_x, base_width_y}; }
  Point PlaceMaxPoint() const { return Squares().last; }
  int WidthX() const { return PlaceMaxPoint().x - place_point.x + 1; }
  int WidthY() const { return PlaceMaxPoint().y - place_point.y + 1; }
  // The squares around it, corners included. Some may lie outside the floor.
  std::vector<Point> SquaresAround() const;

  // 0 for none.
  void SetPartner(PieceId partner);
  // Applies the server's record of this piece.
  void Update(const wire::UserCafeFurniture& saved);

  // A copy for a cloned layout. Keeps is_available, but has no partner.
  std::shared_ptr<FurniturePiece> Clone() const;
  // Whether both would be saved in the same way.
  bool IsSameAs(const FurniturePiece& other) const;
};

using FurniturePieces = std::vector<std::shared_ptr<FurniturePiece>>;

// How many pieces of one kind the player owns, and how many of them stand in the café.
struct OwnedFurniture {
  wire::Id<wire::Furniture> furniture_id;
  int count = 0;         // owned
  int layout_count = 0;  // standing in the café
  int sale_count = 0;    // of these, placed while editing and bought when the layout is saved
  bool is_new = false;

  OwnedFurniture() = default;
  explicit OwnedFurniture(const wire::UserFurniture& furniture);
  // Placed pieces count as bought if fewer are owned.
  OwnedFurniture(wire::Id<wire::Furniture> furniture_id, int count, int layout_count, bool is_new);

  int FreeCount() const { return std::max(count - layout_count, 0); }
  // The player neither owns one nor is about to buy one.
  bool IsGone() const { return count <= 0 && sale_count < 1; }
  // Count one more placed piece, or one less; `is_to_buy` means that it isn't paid yet.
  void CountPlaced(bool is_to_buy);
  void CountPutAway(bool is_to_buy);
};

// One line of the list from which furniture is placed or bought.
struct FurnitureOffer {
  FurnitureCategory category = FurnitureCategory::None;
  int price_coin = 0;
  int price_gem = 0;
  OwnedFurniture owned;
  bool is_stock_new = false;
  bool is_shop_new = false;

  FurnitureOffer() = default;
  // `owned` is null for a kind that the player doesn't have.
  FurnitureOffer(const wire::Furniture& furniture, const OwnedFurniture* owned, bool stock_new,
                 bool shop_new);

  // Pieces that can still be placed; floors and walls are never used up.
  int FreeCount() const;
};

}  // namespace state
