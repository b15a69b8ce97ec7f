#pragma once
// The layout edit, in which the player arranges the café.

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/routine/called.h"
#include "game/frame/life_cycle.h"
#include "game/layout_edit/edit_header.h"
#include "game/layout_edit/furniture_list.h"
#include "game/layout_edit/furniture_menu.h"

namespace state {
struct ChangeCafeLayoutStep;
}
namespace game {

class CafeMap;

// Exists while the player edits the layout. Only one action runs at a time: the player either drags a piece
// or answers a question.
class LayoutEdit : public Component {
 public:
  // Starts the edit, with a piece selected unless `piece_id` is 0. It is destroyed when the player leaves;
  // the map then shows the saved layout.
  static Ref<Component> Enter(CafeMap& map, state::PieceId piece_id = {});

  // --- the header ---
  HANDLER(OnBack);
  HANDLER(OnHelp);
  HANDLER(OnGem);
  HANDLER(OnUndo) { StartAlone(Undo()); }
  HANDLER(OnSave) { StartAlone(Finish()); }
  HANDLER(OnSetting) { StartAlone(ChooseSetting()); }

  // --- the drawer ---
  HANDLER(OnDrawer) { Choose(0); }  // the buttons around a piece would cover it
  HANDLER(OnWallFloor);
  HANDLER(OnFloorWide) { StartAlone(WidenFloorFromDrawer()); }

  // --- the selected piece ---
  HANDLER(OnRotation);
  HANDLER(OnPutAway);
  HANDLER(OnPutBack);
  HANDLER(OnInformation);

  // --- the exchange's notice ---
  HANDLER(OnEndExchange);

  void OnPause(bool paused) override { has_left_game_ |= paused; }

 private:
  using Spot = state::LayoutDraft::Spot;
  // The piece that is being dragged: a new one from the list, or one that is already placed.
  struct Taken {
    state::FurnitureKind kind;
    state::PieceId piece_id;  // 0 for a new one
    state::Direction direction = state::Direction::Top;
    Vec2 place;  // on the screen
  };

  // Lets the tutorial's step mark the square for the chair.
  void PrepareTutorial(state::ChangeCafeLayoutStep& step);
  // In the first tutorial, only the new chair can be taken: a window that opens then could not be closed.
  static bool IsOnlyForChair();
  void Leave();
  // Updates the room, the list and the price. Call it after every change.
  void Refresh();

  // --- edit_pieces.cpp: single pieces ---
  void Choose(state::PieceId piece_id);
  void OnSelect(state::PieceId piece_id);
  void OnDragPiece(state::PieceId piece_id);
  void OnTakeNew(wire::Id<wire::Furniture> furniture_id, Vec2 place);
  Routine Carry(Taken taken);
  void PutDown(const Taken& taken, const Spot& spot);
  Routine PutAway(state::PieceId piece_id);
  void ShowError(state::PlaceError error);
  void ShowInformation(wire::Id<wire::Furniture> furniture_id);

  // --- saving and undoing ---
  Routine Undo();
  Routine Finish();
  Outcome AskToSave();
  RoutineOf<bool> Save();
  RoutineOf<bool> MayPay();
  RoutineOf<bool> HasCoins(int64_t coins);

  // --- edit_room.cpp: the café as a whole ---
  Routine ChooseSetting();
  // Switches between furniture and the items for floor and walls. Ends an exchange.
  void ChangeWallFloor();
  RoutineOf<bool> WidenFloor();
  Routine WidenFloorFromDrawer();
  // `question` is formatted with the price and how often the floor can still grow; `poor` is said to players
  // with too few coins. Returns whether the floor has grown.
  RoutineOf<bool> OfferWiderFloor(fmt::format_string<std::string, int> question, std::string_view poor);
  Routine ShowWiderFloor();
  Routine BeginExchange();
  // Begins or ends the exchange. Only furniture can be exchanged: it ends the change of floor and walls.
  void SetExchange(bool is_exchange);
  void OnExchange(wire::Id<wire::Furniture> furniture_id);
  Routine Exchange(wire::Id<wire::Furniture> furniture_id);

  FIELDS(Ref<EditCosts>, Header_);
  FIELDS(Ref<FurnitureList>, Footer_);
  FIELDS(Ref<FurnitureMenu>, Menu_);
  FIELDS(Ref<Sprite>, ButtonRoom_);   // lit while floor and walls are edited
  FIELDS(Ref<Object>, Screen_);       // all but the café
  FIELDS(Ref<Object>, Carried_);      // the parent of the piece that is being dragged
  FIELDS(Ref<Object>, ExchangeBar_);  // visible during an exchange

  Ref<CafeMap> map_;
  std::unique_ptr<state::LayoutDraft> draft_;
  std::vector<std::shared_ptr<void>> hears_;
  state::PieceId chosen_;
  Spot before_;  // of the selected piece, when it was taken or selected
  bool is_floor_wall_mode_ = false, has_left_game_ = false;
  const Undisturbed undisturbed_;  // a new day would lead to the title, without the new layout
};

}  // namespace game
