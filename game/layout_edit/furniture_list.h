#pragma once
// The list of furniture below the room.

#include <vector>

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/scroll.h"
#include "game/uikit/lists/pager.h"
#include "game/uikit/lists/tab_button.h"
#include "state/cafe/layout_draft.h"

namespace game {

// Shows the list of the draft, eight kinds on a page.
class FurnitureList : public Component {
 public:
  void Init(state::LayoutDraft& draft);
  // Call it after every change of the room. The current page stays.
  void UpdateList();
  // Moves the list down while a piece is dragged, and up again.
  void SetDown(bool is_down);
  // True: begins with the floors, from the shop if the player owns only the current one. False: shows
  // everything again.
  void OfferForRoom(bool is_for_room);
  // Shows only the stock; a tap selects what to exchange.
  void SetExchange(bool is_exchange);

  // A piece of this kind was dragged out of the list, at this position on the screen.
  Event<wire::Id<wire::Furniture>, Vec2> did_take;
  Event<wire::Id<wire::Furniture>> did_exchange, did_long_press;

  // For the tabs.
  HANDLER(OnSelectMainTab, state::FurnitureMainTab tab);
  void SelectSubTab(bool is_new, state::FurnitureCategory kind);
  // Moves the strip of kinds to its end, or back.
  HANDLER(OnMoveStrip, bool is_to_end);

 private:
  Object& CreatePage(int page);
  void ShowTabs();
  void ChooseKind(state::FurnitureCategory kind);

  FIELDS(std::vector<Ref<TabButton>>, MainTabs_);  // by FurnitureMainTab
  FIELDS(Ref<Object>, SubTabRoot_, TouchBlock_, Empty_);
  FIELDS(Ref<Scroll>, SubPanel_);
  FIELDS(Ref<Object>, HowToPlace_, HowToExchange_, RoomNote_);
  FIELDS(Ref<Label>, LabelLimitTime_);
  FIELDS(Ref<game::Pager>, Pager_);

  state::LayoutDraft* draft_ = nullptr;
  std::vector<state::FurnitureOffer> list_;
  bool is_down_ = false, is_exchange_ = false;
};

}  // namespace game
