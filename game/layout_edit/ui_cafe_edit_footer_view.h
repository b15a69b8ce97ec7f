#pragma once
// The list of furniture below the room.

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/scroll.h"
#include "game/uikit/lists/pager.h"
#include "game/uikit/lists/tab_button.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

// Shows what the model has to offer, eight kinds on a page.
class UICafeEditFooterView : public Component {
 public:
  void Init(state::UICafeEditFurnitureModel& model);
  // After every change of the room. The page on show stays.
  void UpdateList();
  // Ducks away while something is carried, and comes back.
  void SetDown(bool is_down);
  // Begins with floors, from the shop if the player has but the one on show; or shows everything again.
  void OfferForRoom(bool is_for_room);
  // Only the stock, and taps choose what is given away.
  void SetExchange(bool is_exchange);

  // A piece of that kind was dragged out of its place on the screen.
  Event<wire::Id<wire::Furniture>, Vec2> did_take;
  Event<wire::Id<wire::Furniture>> did_exchange, did_long_press;

  // For the tabs.
  HANDLER(OnSelectMainTab, state::CafeDefine::FurnitureMainTab tab);
  void SelectSubTab(bool is_new, state::CafeDefine::FurnitureCategory kind);
  // The strip of kinds, to its end or back.
  HANDLER(OnMoveStrip, bool is_to_end);

 private:
  Object& CreatePanelOnePage(int page);
  void ShowTabs();
  void ChooseKind(state::CafeDefine::FurnitureCategory kind);

  FIELDS(std::vector<Ref<TabButton>>, MainTabs_);  // by FurnitureMainTab
  FIELDS(Ref<Object>, SubTabRoot_, TouchBlock_, Empty_);
  FIELDS(Ref<Scroll>, SubPanel_);
  FIELDS(Ref<Object>, HowToPlace_, HowToExchange_, RoomInfo_);
  FIELDS(Ref<Label>, LabelLimitTime_);
  FIELDS(Ref<game::Pager>, Pager_);

  state::UICafeEditFurnitureModel* model_ = nullptr;
  std::vector<state::FurnitureOffer> list_;
  bool is_down_ = false, is_exchange_ = false;
};

}  // namespace game
