// Single pieces of furniture: selecting, dragging and putting them away.

#include <fmt/format.h>

#include <string_view>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touches.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_map.h"
#include "game/layout_edit/carried_furniture.h"
#include "game/layout_edit/layout_edit.h"
#include "game/layout_edit/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

using state::FurnitureCategory;
using state::PlaceError;
using state::SkippableQuestion;

// Heights on the screen: a piece that is released there or below goes back into the list.
constexpr float kBackFromList = -175, kBackFromFloor = -210;

// Kinds that belong to the room itself; carrying one turns on the map's floor and wall mode.
bool IsOfRoom(FurnitureCategory category) {
  return category == FurnitureCategory::Floor || category == FurnitureCategory::Wall ||
         category == FurnitureCategory::Carpet || category == FurnitureCategory::WallPaper;
}

}  // namespace

// --- selecting ---

void LayoutEdit::Choose(state::PieceId piece_id) {
  const auto item = map_->Plan().FindPiece(piece_id);
  // The place to return to is noted only when another piece becomes the chosen one. Choosing the
  // same piece again after a move keeps the first place, which OnPutBack needs.
  if (item && std::exchange(chosen_, piece_id) != piece_id) before_ = {item->place_point, item->direction};
  // An unknown or empty id clears the selection.
  if (!item) chosen_ = {};
  map_->SetSelectFurniture(chosen_);
  Menu_->ShowFor(*map_, item.get());
}

void LayoutEdit::OnSelect(state::PieceId piece_id) {
  if (IsOnlyForChair() || IsOccupied() || ExchangeBar_->IsActiveItself()) return;
  // A second tap on the chosen piece deselects it.
  Choose(piece_id == chosen_ ? state::PieceId{} : piece_id);
}

void LayoutEdit::OnRotation() {
  if (IsOccupied()) return;
  // None means that the piece couldn't be turned.
  if (map_->Plan().TurnPiece(chosen_) == state::Direction::None) return ShowError(PlaceError::RotateUnable);
  Refresh();
}

void LayoutEdit::OnPutBack() {
  if (IsOccupied()) return;
  // Goes back to where the piece was when it was chosen, however often it has been moved or turned
  // since.
  map_->Plan().MovePiece(chosen_, before_.square, before_.direction);
  Refresh();
}

void LayoutEdit::OnInformation() {
  if (const auto item = map_->Plan().FindPiece(chosen_)) ShowInformation(item->furniture_id);
}

void LayoutEdit::ShowInformation(wire::Id<wire::Furniture> furniture_id) {
  if (IsOnlyForChair()) return;
  StartAlone([furniture_id]() -> Routine { co_await Closed(Open(ShowFurniture{furniture_id})); });
}

// --- dragging ---

void LayoutEdit::OnTakeNew(wire::Id<wire::Furniture> furniture_id, Vec2 place) {
  if (ExchangeBar_->IsActiveItself()) return;
  StartAlone(Carry({.kind = state::FurnitureKind(furniture_id), .place = place}));
}

void LayoutEdit::OnDragPiece(state::PieceId piece_id) {
  const auto item = map_->Plan().FindPiece(piece_id);
  if (IsOnlyForChair() || IsOccupied() || ExchangeBar_->IsActiveItself() || !item) return;
  // Converts the piece's square from the map through pixels to the screen, so that the drag starts
  // where the piece is seen.
  const Vec2 square = map_->Plan().GetSquarePosition(item->place_point).xy();
  const View eye = map_->Camera().Get<Camera>()->view();
  Choose(piece_id);
  StartAlone(Carry({*item, piece_id, item->direction, View::OfScreen().ToWorld(eye.ToPixel(square))}));
}

// From taking a piece until its release. The list moves down, unless the piece is dragged back to it.
Routine LayoutEdit::Carry(Taken taken) {
  // Follows this one finger until it is released; other touches don't steer the piece.
  const int finger = TheTouch().finger;
  const bool is_new = taken.piece_id == 0;
  // The limit differs by origin. Released at height -190, a new piece is dropped, since that is
  // below -175, but a placed one stays in the room, since that is above -210.
  const float back = is_new ? kBackFromList : kBackFromFloor;
  // Raise it by a square, so that the finger doesn't hide it.
  const Vec2 rise{0, state::CafeMapGeometry::kSquareHeight / map_->Camera().ViewSize()};
  // The constant distance from finger to piece. If the piece is at height 100, the rise is 20 and
  // the touch began at 90, hold is 30, and a finger at 150 puts the piece at 180.
  const Vec2 hold = taken.place + rise - View::OfScreen().ToWorld(TheTouch().began);

  state::Tutorials::EndWait();
  has_left_game_ = false;
  Menu_->object().SetActive(false);
  // Carried piece and mode are set on the map for the drag only; both are reset after the loop.
  map_->SetCarriedFurniture(taken.piece_id);
  map_->SetEditFloorWallMode(is_floor_wall_mode_ || IsOfRoom(taken.kind.category));
  auto& figure = *InstantiateAs<CarriedFurniture>("layout_edit/CarriedFurniture", Carried_.get());
  figure.Init(*map_, taken.kind);

  Spot spot{.direction = taken.direction};
  Vec2 place;
  bool was_over_the_room = false;
  while (true) {
    const Touch* touch = TheInput().Find(finger);
    if (touch) place = View::OfScreen().ToWorld(touch->position) + hold;
    // The direction found last is passed in again, so a turn made by FindSpot carries over to the
    // next frame.
    spot = draft_->FindSpot(taken.kind, taken.piece_id, figure.OnMap(place), spot.direction);
    // In the first tutorial, the finger itself may also be on the marked square.
    if (touch && IsOnlyForChair()) {
      const Vec2 pointed = figure.OnMap(View::OfScreen().ToWorld(touch->position));
      const Spot below = draft_->FindSpot(taken.kind, taken.piece_id, pointed, spot.direction);
      if (below.square == state::ChangeCafeLayoutStep::kSquare) spot = below;
    }
    figure.Show(place, spot);
    was_over_the_room |= place.y > back;
    // A new piece starts over the list, which must go down at once though the piece is still low.
    // After it has been over the room, going back below the limit brings the list up again.
    Footer_->SetDown(place.y > back || !was_over_the_room);
    const bool is_held =
        touch && touch->phase != Touch::Phase::Ended && touch->phase != Touch::Phase::Cancelled;
    // Leaving the game ends the drag like a release, at the last known place.
    if (!is_held || has_left_game_) break;
    co_await NextFrame();
  }

  figure.object().DestroyNow();
  map_->SetCarriedFurniture(0);
  map_->SetEditFloorWallMode(is_floor_wall_mode_);
  Footer_->SetDown(false);
  if (place.y > back) {
    // A new piece released over the list needs no branch: it was never placed, so there is nothing
    // to remove.
    PutDown(taken, spot);
  } else if (!is_new) {
    // Awaited because it may ask the player; the refresh below must see the outcome.
    co_await PutAway(taken.piece_id);
  }
  Refresh();
}

void LayoutEdit::PutDown(const Taken& taken, const Spot& spot) {
  // In the first tutorial, only the chair can be placed, and only on its square.
  if (auto* step = state::Tutorials::Running<state::ChangeCafeLayoutStep>()) {
    const bool is_right = taken.kind.furniture_id == state::ChangeCafeLayoutStep::ChairId() &&
                          spot.square == state::ChangeCafeLayoutStep::kSquare &&
                          spot.error == PlaceError::None;
    // A wrong attempt in the tutorial ends without sound or message, and the player can try again.
    if (!is_right) return;
    step->is_chair_placed = true;
  }
  TheCueSounds().PlaySe(SeCafe::PutFurniture);
  state::FloorPlan& map = map_->Plan();
  // A piece that was already in the room stays at its old place when the new one is refused.
  if (spot.error != PlaceError::None) return ShowError(spot.error);
  if (taken.piece_id != 0) return void(map.MovePiece(taken.piece_id, spot.square, spot.direction));
  // Read before Place, because placing the piece uses up this id. Afterwards it serves to select
  // the new piece.
  const state::PieceId placed = map.NextPieceId();
  draft_->Place(taken.kind, spot);
  Choose(placed);
}

void LayoutEdit::OnPutAway() {
  StartAlone([this]() -> Routine {
    co_await PutAway(chosen_);
    Refresh();
  });
}

Routine LayoutEdit::PutAway(state::PieceId piece_id) {
  const auto item = map_->Plan().FindPiece(piece_id);
  // Nothing happens if no piece is chosen or it no longer exists.
  if (!item) co_return;
  // Only a piece that holds dishes needs consent, as they are lost with it. Answering no leaves
  // the piece and its dishes in place.
  if (draft_->HoldsDishes(*item)) {
    const std::string_view question =
        item->category == FurnitureCategory::Stove
            ? "コンロを収納すると、調理中・予約中の料理がキャンセルされます。よろしいですか？"
            : "配膳台を収納すると、配膳中の料理が寄付されます。よろしいですか？";
    if (!co_await AskUnlessTurnedOff(SkippableQuestion::DishDonateWithFurnitureStoring, question, Tick::Off))
      co_return;
  }
  map_->Plan().RemovePiece(piece_id);
}

void LayoutEdit::ShowError(PlaceError error) {
  switch (error) {
    case PlaceError::RotateUnable:
      OkWindow::Open("ここでは家具の向きを変更できません。");
      break;
    case PlaceError::PutUnableBySpace:
      OkWindow::Open("現在の床面積ではこれ以上配置できません。");
      break;
    case PlaceError::TablePutUnableByLevel:
    case PlaceError::StovePutUnableByLevel:
    case PlaceError::CateringTablePutUnableByLevel: {
      // If a higher café level would allow more, that level is named; without one, the maximum has
      // been reached.
      const auto level = state::LayoutDraft::LevelFor(error);
      OkWindow::Open(
          level ? fmt::format("現在のカフェレベルでは\nこれ以上配置できません。\n\n必要カフェレベル：{}",
                              *level)
                : "最大まで配置されています。");
      break;
    }
    // Every other error gets the general window about missing room.
    default:
      Open(ShowNoRoom{});
  }
}

}  // namespace game
