#pragma once
// The room and the furniture in it, as objects on the map.

#include <memory>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace game {

class CafeFurniturePicture;
class CafePieceController;
class UICafeMapController;

// Makes what stands on the map look as the map's records say. Whoever changes those calls Refresh.
class UICafeFurnitureView : public Component {
 public:
  // Puts everything up. From then on it hears by itself of dishes and help points.
  void Init(UICafeMapController& map);
  // Puts up what is new, moves what has moved, and takes away what is gone: floor, walls and furniture. It
  // also follows a floor that has grown, and new looks of floor and walls.
  void Refresh();

  // Null if there is no such piece.
  CafePieceController* GetPiece(state::PieceId piece_id) const;

  void OnFrame(float delta) override;

 private:
  using Tiles = std::vector<Ref<CafeFurniturePicture>>;

  void ShowRoom();
  void ShowFurniture();
  void SetGuideIcon();
  void OnDishEvent(state::PieceId piece_id);
  void WhenUpdateHelpCount();

  FIELDS(Ref<Object>, FloorRoot_, ShopWindow_);
  Ref<UICafeMapController> map_;
  Tiles floor_, left_wall_, right_wall_;
  std::vector<Ref<CafePieceController>> furniture_;
  float swing_ = 0;  // seconds since the guide icons were at their lowest
  std::shared_ptr<void> hears_dishes_, hears_help_;
};

}  // namespace game
