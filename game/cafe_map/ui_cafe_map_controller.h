#pragma once
// The café's map on the screen: the town, the room in it, and all that stands there.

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

// Stands on the layout "cafe_map/Map", which the café's scene holds. Furniture looks after itself: it shows
// its dishes, hears taps and follows the player's records.
class UICafeMapController : public Component {
 public:
  UICafeMapController();
  ~UICafeMapController() override;
  // Shows the café that VisitingCafeInfo::cafe_type names, the player's own or the visited one: first it
  // fetches the town, then it puts up the room with all its furniture. Until this is over only IsHome may be
  // called.
  Routine Show();

  bool IsHome() const;
  // The floor, its squares and what stands on them: this very café's, so changes belong here.
  state::CafeMapInfo& MapInfo() const { return *map_; }
  CafeCameraController& CameraController() const { return *CameraController_; }

  // A piece of the player's own café was tapped. While the layout is edited, 0 stands for a tap beside all of
  // them.
  Event<state::PieceId> did_tap_piece;
  // One was held for a while. Pieces can be held only while somebody listens to this.
  Event<state::PieceId> did_long_press;
  // The player wants to help in a visited café and has no help points left.
  Event<> did_lack_help_points;

  // Puts a dish on a piece, such as a guest's table, or on the table of a chair; 0 takes it away. Stoves and
  // counters show by themselves what CafeInfo knows; who changes that calls its did_change_dishes.
  void SetFurnitureDish(state::PieceId piece_id, wire::Id<wire::Dish> dish_id);
  void SetFurnitureDishByChair(state::PieceId chair_id, wire::Id<wire::Dish> dish_id);

  // The icons over stoves and counters, which no picture for friends needs.
  void ShowSigns(bool is_shown);

  // --- while the player edits the layout ---
  // Sets CafeMapInfo::is_edit_mode. The view glides so that the room lies above the list of furniture, and
  // back again. Everybody who changes the map's records then calls Refresh.
  void SetEditMode(bool is_edit);
  void Refresh();
  // The piece that shows its footprint, and the one that the player carries; 0 for none.
  void SetSelectFurniture(state::PieceId piece_id);
  void SetCarriedFurniture(state::PieceId piece_id);
  // Only carpets and what hangs on the walls can be touched; the rest is faint.
  void SetEditFloorWallMode(bool is_floor_wall);
  // Green squares where a piece of this kind shall go, until the caller destroys them.
  Object& MarkPlace(wire::Id<wire::Furniture> furniture_id, state::Point square);
  // The cloud in which the floor grows, with the whole café in view. Who awaits it goes on when the new floor
  // may appear behind it.
  WaitFor PlayFloorWide();
  // A finger that began on a piece moves. Comes again with each movement.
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
