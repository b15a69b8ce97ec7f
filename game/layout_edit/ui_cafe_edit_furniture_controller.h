#pragma once
// The layout edit: the player arranges his café.

#include <memory>

#include "engine/draw/sprite.h"
#include "engine/routine/called.h"
#include "game/layout_edit/ui_cafe_edit_footer_view.h"
#include "game/layout_edit/ui_cafe_edit_header_view.h"
#include "game/layout_edit/ui_cafe_furniture_menu_view.h"

namespace state {
struct ChangeCafeLayoutStep;
}
namespace game {

class UICafeMapController;

// Stands over the café as long as the player furnishes it. Whatever he does is one flow after the other: he
// carries a piece, or he answers a question, never both.
class UICafeEditFurnitureController : public Component {
 public:
  // Begins, with a piece chosen if one is named. It goes when the player leaves; the map then shows what is
  // saved.
  static Ref<Component> Enter(UICafeMapController& map, state::PieceId piece_id = {});

  // --- the header ---
  HANDLER(OnBack);
  HANDLER(OnHelp);
  HANDLER(OnGem);
  HANDLER(OnUndo) { Begin(Undo()); }
  HANDLER(OnSave) { Begin(Finish()); }
  HANDLER(OnSetting) { Begin(ChooseSetting()); }

  // --- the drawer ---
  HANDLER(OnWallFloor);
  HANDLER(OnFloorWide) { Begin(WidenFloorFromDrawer()); }

  // --- the chosen piece ---
  HANDLER(OnRotation);
  HANDLER(OnReceipt);
  HANDLER(OnReinstate);
  HANDLER(OnInformation);

  // --- the exchange's notice ---
  HANDLER(OnCloseExchange);

  void OnPause(bool paused) override { has_left_game_ |= paused; }

 private:
  using Spot = state::UICafeEditFurnitureModel::Spot;
  // What the finger has taken: a new piece from the list, or one that stands there.
  struct Taken {
    state::FurnitureKind kind;
    state::PieceId piece_id;  // 0 for a new one
    state::Direction direction = state::Direction::Top;
    Vec2 place;  // on the screen
  };

  // The step asks it to show where the chair goes.
  void PrepareTutorial(state::ChangeCafeLayoutStep& step);
  // In the first steps the new chair is all that can be taken: a window that opens now could not be closed.
  static bool IsOnlyForChair();
  // Only if nothing else goes on.
  void Begin(Routine flow);
  void Leave();
  // After every change: the room, the list, the price.
  void Refresh();

  // --- edit_pieces.cpp: single pieces ---
  void Choose(state::PieceId piece_id);
  void OnSelect(state::PieceId piece_id);
  void OnDragPiece(state::PieceId piece_id);
  void OnTakeNew(wire::Id<wire::Furniture> furniture_id, Vec2 place);
  Routine Carry(Taken taken);
  void PutDown(const Taken& taken, const Spot& spot);
  Routine PutAway(state::PieceId piece_id);
  void ShowError(state::CafeDefine::FurnitureErrorType error);
  void ShowInformation(wire::Id<wire::Furniture> furniture_id);

  // --- keeping it, or not ---
  Routine Undo();
  Routine Finish();
  Outcome AskToSave();
  RoutineOf<bool> Save();
  RoutineOf<bool> MayPay();
  RoutineOf<bool> HasCoins(int64_t coins);

  // --- edit_room.cpp: the café as a whole ---
  Routine ChooseSetting();
  // From furniture to what lies on the floor and hangs on the walls, or back.
  void ChangeWallFloor();
  Routine WidenFloor();
  Routine WidenFloorFromDrawer();
  Routine ShowWiderFloor();
  Routine BeginExchange();
  void OnExchange(wire::Id<wire::Furniture> furniture_id);
  Routine Exchange(wire::Id<wire::Furniture> furniture_id);

  FIELDS(Ref<UICafeEditHeaderView>, HeaderView_);
  FIELDS(Ref<UICafeEditFooterView>, FooterView_);
  FIELDS(Ref<UICafeFurnitureMenuView>, MenuView_);
  FIELDS(Ref<Sprite>, ButtonRoom_);    // lit while floor and walls are changed
  FIELDS(Ref<Object>, Screen_);        // all but the café
  FIELDS(Ref<Object>, Carried_);       // what the finger has taken hangs below it
  FIELDS(Ref<Object>, ExchangeInfo_);  // there while furniture is traded in

  Ref<UICafeMapController> map_;
  std::unique_ptr<state::UICafeEditFurnitureModel> model_;
  std::vector<std::shared_ptr<void>> hears_;
  RoutineHandle flow_;
  state::PieceId chosen_;
  Spot before_;  // how the chosen piece stood when it was taken or chosen
  bool is_floor_wall_mode_ = false, has_left_game_ = false;
};

}  // namespace game
