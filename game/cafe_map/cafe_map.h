#pragma once
// The café's map on the screen: the town, the room, and the furniture.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/assets/asset_bundles.h"
#include "game/cafe_map/cafe_furniture_look.h"
#include "state/cafe/cafe_kinds.h"

namespace state {
class FloorPlan;
}
namespace game {

class CafeCamera;
class CafeFairies;
class CafeRoom;

// Belongs to the layout "cafe_map/CafeMap", which is part of the café's scene. Furniture updates itself: it
// shows its dishes, handles taps and follows the player's records.
class CafeMap : public Component {
 public:
  CafeMap();
  ~CafeMap() override;
  // Shows the café that VisitedCafe::cafe_type names, the player's own or the visited one: loads the town,
  // then creates the room with its furniture. Only IsHome may be called before this has ended.
  Routine Show();

  // Whether nothing on the map reacts to taps: a window is open, or the buttons are disabled, for example
  // during a request or a change of scenes.
  static bool IsCovered();

  bool IsHome() const;
  // The floor, its squares and the furniture of this café. Make changes here.
  state::FloorPlan& Plan() const { return *map_; }
  CafeCamera& Camera() const { return *Camera_; }

  // A piece of the player's own café was tapped. In the layout edit, 0 stands for a tap beside all pieces.
  Event<state::PieceId> did_tap_piece;
  // A piece was held for a while. Pieces can be held only while this event has a listener.
  Event<state::PieceId> did_long_press;
  // The player wants to help in a visited café and has no help points left.
  Event<> did_lack_help_points;

  // Show a dish on a piece, such as a table, or on the table of a chair; 0 removes it. Stoves and trays
  // follow Cafe: after changing it, call its did_change_dishes.
  void SetFurnitureDish(state::PieceId piece_id, wire::Id<wire::Dish> dish_id);
  void SetFurnitureDishByChair(state::PieceId chair_id, wire::Id<wire::Dish> dish_id);

  // The icons over stoves and trays, which are hidden in pictures to share.
  void ShowSigns(bool is_shown);

  // --- while the player edits the layout ---
  // Sets FloorPlan::is_edit_mode. Moves the view so that the room is above the list of furniture, and back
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
  CafeFurnitureLook::EditLook EditLookOf(const state::FurniturePiece& item) const;
  // For the layout: a tap beside all pieces.
  HANDLER(OnTapBeside) { did_tap_piece(0); }

 private:
  FIELDS(Ref<Object>, PanelMain_, Elsewhere_);
  FIELDS(Ref<CafeCamera>, Camera_);
  FIELDS(Ref<CafeRoom>, Room_);
  FIELDS(Ref<CafeFairies>, Fairies_);
  std::unique_ptr<state::FloorPlan> map_;
  state::PieceId selected_, carried_;
  bool is_floor_wall_mode_ = false;
};

}  // namespace game
