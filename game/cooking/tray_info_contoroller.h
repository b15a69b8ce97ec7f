#pragma once
// What is on a counter, and for how long.

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeTrayService;

// Follows the counter while guests eat from it, and closes with the last dish.
class TrayInfoContoroller : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class Choice { Nothing, Add, Remove };

  static void Describe(Description& d);
  // `isAddable`: there is more of the dish, and room for it. `didChoose` runs once the window has gone.
  static void Create(std::shared_ptr<CafeTrayService> trayService, bool isAddable,
                     std::function<void(Choice)> didChoose);

  void OnAdd() { Choose(Choice::Add); }
  void OnRemove() { Choose(Choice::Remove); }
  void OnCloseTrayInfoContoroller() { Choose(Choice::Nothing); }

 private:
  void SyncText();
  void OnEventCountDown();
  void Choose(Choice choice);

  Ref<Label> LabelName_, LabelNum_, LabelTime_;
  Ref<Button> ButtonAdd_, ButtonDelete_;
  std::shared_ptr<CafeTrayService> TrayService_;
  std::shared_ptr<void> hears_;
  std::function<void(Choice)> did_choose_;
};

}  // namespace game
