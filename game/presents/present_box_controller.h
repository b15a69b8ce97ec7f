#pragma once
// The window with all presents that wait for the player.

#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/received_presents.h"
#include "wire/list.h"

namespace game {

// Twenty to a page. They are received one by one or all at once; then up to four sheets tell what has become
// of them (present_receive.h). Fetch the box before you open it.
class PresentBoxController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Open();

  void OnPageBack() { TurnTo(page_ - 1); }
  void OnPageForward() { TurnTo(page_ + 1); }
  void OnReceiveAll();
  void OnClose();

 private:
  // Beyond the last page comes the first, and the other way round.
  void TurnTo(int page);
  void ShowPage();
  Routine Fill(Presents presents);
  void Receive(Routine receiving);
  Routine ReceiveOne(wire::UserPresentbox present);
  Routine ReceiveAll();
  Routine TellWhatBecameOf(Presents asked, wire::List<wire::UserPresentbox> received, OwnedOnce owned);

  Ref<Scroll> ScrollView_;
  Ref<Object> ObjectScrollBar_, ObjectAllButtonOn_, ObjectAllButtonOff_, ObjectAllReceived_,
      ObjectBackButton_, ObjectNextButton_;
  Ref<Grid> GridRoot_;
  Ref<Label> LabelPage_;
  int page_ = 0;
  RoutineHandle receiving_, filling_;
  std::shared_ptr<void> hears_;
};

}  // namespace game
