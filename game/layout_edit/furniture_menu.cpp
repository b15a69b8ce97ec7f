/*
 * Keeps the buttons for the selected piece next to it while the map's camera moves. ShowFor stores
 * the piece's place on the map once, and OnFrame converts it to the screen again for each frame. A
 * piece that moves to another square therefore needs a new call of ShowFor.
 */
#include "game/layout_edit/furniture_menu.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_map.h"
#include "state/cafe/floor_plan.h"

namespace game {
namespace {

// Limits for the menu's centre, so that its buttons don't leave the screen when the piece does.
constexpr float kMostAside = 175, kLowest = -90, kHighest = 250;  // on the screen

}  // namespace

COMPONENT(FurnitureMenu)

void FurnitureMenu::ShowFor(CafeMap& map, const state::FurniturePiece* item) {
  object().SetActive(item != nullptr);
  if (!item) return;
  map_ = map;
  place_ = map.Plan().GetSquarePosition(item->place_point).xy();
  // Wall items can't be turned. The button beside takes the free place.
  const bool can_turn = item->category != state::FurnitureCategory::WallPaper;
  const Vec3 left = ButtonRotation_->position();
  ButtonRotation_->SetActive(can_turn);
  // Mirrors the rotation button's place: if that is at x = -80, this one goes to 80, or to -80
  // when the other is hidden.
  ButtonInformation_->SetPosition({can_turn ? -left.x : left.x, left.y});
  // Places the menu at once instead of leaving it at the previous piece until the next frame.
  OnFrame(0);
}

void FurnitureMenu::OnFrame(float) {
  const View eye = map_->Camera().Get<Camera>()->view();
  const Vec2 place = View::OfScreen().ToWorld(eye.ToPixel(place_));
  object().SetPosition(
      Vec2{std::clamp(place.x, -kMostAside, kMostAside), std::clamp(place.y, kLowest, kHighest)});
}

}  // namespace game
