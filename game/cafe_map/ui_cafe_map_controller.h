#pragma once
// The café's map on the screen: the town, the room, and the furniture.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/cafe_map/cafe_piece_view.h"
#include "state/cafe/cafe_define.h"

namespace state {
class CafeMapInfo;
}
namespace game {

class CafeCameraController;
class CafeFairyController;
class UICafeFurnitureView;

// Belongs to the layout "cafe_map/Map", which is part of the café's scene. Furniture updates itself: it shows
// its dishes, handles taps and follows the player's records.
class UICafeMapController : public Component {
 public:
  UICafeMapController();
  ~UICafeMapController() override;
  // Shows the café that VisitingCafeInfo::cafe_type names, the player's own or the visited one: loads the
  // town, then creates the room with its furniture. Only IsHome may be called before this has ended.
  Routine Show();

  bool IsHome() const;
  // The floor, its squares and the furniture of this café. Make changes here.
  state::CafeMapInfo& MapInfo() const { return *map_; }
  CafeCameraController& CameraController() const { return *CameraController_; }

  // A piece of the player's own café was tapped. In the layout edit, 0 stands for a tap beside all pieces.
  Event<state::PieceId> did_tap_piece;
  // A piece was held for a while. Pieces can be held only while this event has a listener.
  Event<state::PieceId> did_long_press;
  // The player wants to help in a visited café and has no help points left.
  Event<> did_lack_help_points;

  // Show a dish on a piece, such as a table, or on the table of a chair; 0 removes it. Stoves and counters
  // follow CafeInfo: after changing it, call its did_change_dishes.
  void SetFurnitureDish(state::PieceId piece_id, wire::Id<wire::Dish> dish_id);
  void SetFurnitureDishByChair(state::PieceId chair_id, wire::Id<wire::Dish> dish_id);

  // The icons over stoves and counters, which are hidden in pictures to share.
  void ShowSigns(bool is_shown);

  // --- while the player edits the layout ---
  // Sets CafeMapInfo::is_edit_mode. Moves the view so that the room is above the list of furniture, and back
  // afterwards. While it is on, call Refresh after changing the map's records.
  void SetEditMode(bool is_edit);
  void Refresh();
  // Set the piece that shows its footprint, and the one that the player is dragging; 0 for none.
  void SetSelectFurniture(state::PieceId piece_id);
  void SetCarriedFurniture(state::PieceId piece_id);
  // Only carpets and wall items can be touched; the others are faint.
  void SetEditFloorWallMode(bool is_floor_wall);
  // Marks the place for a piece with green squares, until the caller destroys the returned object.
  Object& MarkPlace(wire::Id<wire::Furniture> furniture_id, state::Point square);
  // Plays the cloud that hides the floor while it grows, with the whole café in view. Can be awaited until
  // the new floor can appear behind it.
  WaitFor PlayFloorWide();
  // A finger that began on a piece has moved. Fires for each movement.
  Event<state::PieceId> did_drag;

  // --- for its pieces ---
  CafePieceView::EditLook EditLookOf(const state::FurniturePiece& item) const;
  // For the layout: a tap beside all pieces.
  HANDLER(OnTapBeside) { did_tap_piece(0); }

 private:
  FIELDS(Ref<Object>, PanelMain_, Elsewhere_);
  FIELDS(Ref<CafeCameraController>, CameraController_);
  FIELDS(Ref<UICafeFurnitureView>, FurnitureView_);
  FIELDS(Ref<CafeFairyController>, Fairies_);
  std::unique_ptr<state::CafeMapInfo> map_;
  state::PieceId selected_, carried_;
  bool is_floor_wall_mode_ = false;
};

}  // namespace game
