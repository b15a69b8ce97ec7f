#pragma once
// The room and the furniture in it, as objects on the map.

#include <memory>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/furniture.h"

namespace game {

class CafeFurniture;
class CafeFurniturePicture;
class CafeMap;

// Keeps the room and the furniture in line with the map's records. Call Refresh after changing these.
class CafeRoom : public Component {
 public:
  // Creates everything. Then follows changes of dishes and help points by itself.
  void Init(CafeMap& map);
  // Adds, moves and removes furniture, and updates the size and the look of the floor and the walls.
  void Refresh();

  // Null if there is no such piece.
  CafeFurniture* FindPiece(state::PieceId piece_id) const;

  void OnFrame(float delta) override;

 private:
  using Tiles = std::vector<Ref<CafeFurniturePicture>>;

  void ShowRoom();
  void ShowFurniture();
  void UpdateGuideIcons();
  void ShowDishes(state::PieceId piece_id);
  void ShowHelpIcon();

  FIELDS(Ref<Object>, FloorRoot_, ShopFront_);
  Ref<CafeMap> map_;
  Tiles floor_, left_wall_, right_wall_;
  std::vector<Ref<CafeFurniture>> furniture_;
  float swing_ = 0;  // seconds since the guide icons were at their lowest
  std::shared_ptr<void> hears_dishes_, hears_help_;
};

}  // namespace game
