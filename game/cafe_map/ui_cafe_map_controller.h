#pragma once
// The café's map on the screen: the town, the room in it, and all that stands there.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/cafe_map/cafe_furniture_sensor_view.h"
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
  // Shows the café that VisitingCafeInfo::cafe_type names: the player's own, from
  // CafeInfo::Furniture, or the visited one. It fetches the town first, then puts up the room with
  // all its furniture and calls `when_there`. Nothing else may be called before that.
  void Init(std::function<void()> when_there);

  bool IsHome() const;
  // The floor, its squares and what stands on them: this very café's, so changes belong here.
  state::CafeMapInfo& MapInfo() const { return *map_; }
  CafeCameraController& CameraController() const { return *CameraController_; }

  // A piece of the player's own café was tapped; it comes with its client_unique_id. While the layout is
  // edited, 0 stands for a tap beside all of them.
  Event<uint32_t> did_select_other;
  // One was held for a while. Pieces can be held only while somebody listens to this.
  Event<uint32_t> did_long_press;
  // The player wants to help in a visited café and has no help points left.
  Event<> did_lack_help_points;

  // Puts a dish on a piece, such as a guest's table, or on the table of a chair; 0 takes it away. Stoves and
  // counters show by themselves what CafeInfo knows; who changes that calls its did_change_dishes.
  void SetFurnitureDish(uint32_t unique_index, uint64_t dish_id);
  void SetFurnitureDishByChair(uint32_t chair_id, uint64_t dish_id);

  // The icons over stoves and counters, which no picture for friends needs.
  void ShowSigns(bool is_shown);

  // --- while the player edits the layout ---
  // Sets CafeMapInfo::is_edit_mode. The view glides so that the room lies above the list of furniture, and
  // back again. Everybody who changes the map's records then calls Refresh.
  void SetEditMode(bool is_edit);
  void Refresh();
  // The piece that shows its footprint, and the one that the player carries; 0 for none.
  void SetSelectFurniture(uint32_t unique_index);
  void SetCarriedFurniture(uint32_t unique_index);
  // Only carpets and what hangs on the walls can be touched; the rest is faint.
  void SetEditFloorWallMode(bool is_floor_wall);
  // Green squares where a piece of this kind shall go, until the caller destroys them.
  Object& MarkPlace(uint64_t furniture_id, state::Point square);
  // The cloud in which the floor grows, with the whole café in view. Who awaits it goes on when the new floor
  // may appear behind it.
  WaitFor PlayFloorWide();
  // A finger that began on a piece moves. Comes again with each movement.
  Event<uint32_t> did_drag;

  // --- for its pieces ---
  CafeFurnitureSensorView::EditLook EditLookOf(const state::FurnitureLayoutData& item) const;
  // For the layout: a tap beside all pieces.
  HANDLER(OnTouchAnotherArea) { did_select_other(0); }

 private:
  void ShowCafe(const AssetRef& town);

  FIELDS(Ref<Object>, PanelMain_, Elsewhere_);
  FIELDS(Ref<CafeCameraController>, CameraController_);
  FIELDS(Ref<UICafeFurnitureView>, FurnitureView_);
  FIELDS(Ref<CafeFairyController>, Fairies_);
  std::unique_ptr<state::CafeMapInfo> map_;
  uint32_t selected_ = 0, carried_ = 0;
  bool is_floor_wall_mode_ = false;
};

}  // namespace game
