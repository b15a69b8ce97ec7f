#pragma once
// The list of furniture below the room.

#include "engine/object/event.h"
#include "engine/ui/scroll.h"
#include "game/uikit/lists/ui_scroll_pager.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

// One of the three tabs above the list.
class UICafeEditFooterMainTab : public Component {
 public:
  static void Describe(Description& d);

  void SetTab(bool is_on, bool is_enabled);

 private:
  Ref<Object> TabOn_, TabOff_, Disable_;
};

// A tab of the strip below it: a kind of furniture, or what is new.
class UICafeEditFooterSubTab : public Component {
 public:
  static void Describe(Description& d);

  // For the layout.
  CafeDefine::FurnitureCategory Kind_ = CafeDefine::FurnitureCategory::None;
  bool IsNew_ = false;

  void SetTab(bool is_on);
  void OnSelectTab();

 private:
  Ref<Object> BaseOn_, BaseOff_;
};

// Shows what the model has to offer, eight kinds on a page.
class UICafeEditFooterView : public Component {
 public:
  static void Describe(Description& d);

  void Init(UICafeEditFurnitureModel& model);
  // After every change of the room. The page on show stays.
  void UpdateList();
  // Ducks away while something is carried, and comes back.
  void SetViewFooter(bool is_down);
  // Begins with floors, from the shop if the player has but the one on show; or shows everything again.
  void OfferForRoom(bool is_for_room);
  // Only the stock, and taps choose what is given away.
  void SetChangeItemMode(bool is_exchange);

  // A piece of that kind was dragged out of its place on the screen.
  Event<uint64_t, Vec2> did_take;
  Event<uint64_t> did_exchange, did_long_press;

  void OnSelectMainTab(CafeDefine::FurnitureMainTab tab);
  void OnSelectSubTab(bool is_new, CafeDefine::FurnitureCategory kind);
  // To the last kinds, or back to the first.
  void OnMoveStrip(bool is_to_end);

  void OnFrame(float delta) override;

 private:
  Object& CreatePanelOnePage(int page);
  void ShowTabs();
  void ChooseKind(CafeDefine::FurnitureCategory kind);

  std::vector<Ref<UICafeEditFooterMainTab>> MainTabs_;  // by FurnitureMainTab
  Ref<Object> SubTabRoot_, SubIconNext_, SubIconBack_, TouchBlock_, Empty_;
  Ref<Scroll> SubPanel_;
  Ref<Object> HowToPlace_, HowToExchange_, RoomInfo_;
  Ref<Label> LabelLimitTime_;
  Ref<UIScrollSplitPager> Pager_;

  UICafeEditFurnitureModel* model_ = nullptr;
  std::vector<FurnitureShopData> list_;
  bool is_down_ = false, is_exchange_ = false;
};

}  // namespace game
