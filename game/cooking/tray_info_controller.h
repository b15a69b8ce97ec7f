#pragma once
// What is on a counter, and for how long.

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeTrayService;

// Follows the counter while guests eat from it, and closes with the last dish.
class TrayInfoController : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class Choice { Nothing, Add, Remove };

  static void Describe(Description& d);
  // `is_addable`: there is more of the dish, and room for it. `did_choose` runs once the window has gone.
  static void Create(std::shared_ptr<CafeTrayService> tray_service, bool is_addable,
                     std::function<void(Choice)> did_choose);

  void OnAdd() { Choose(Choice::Add); }
  void OnRemove() { Choose(Choice::Remove); }
  void OnCloseTrayInfoController() { Choose(Choice::Nothing); }

 private:
  void SyncText();
  void OnEventCountDown();
  void Choose(Choice choice);

  Ref<Label> LabelName_, LabelNum_, LabelTime_;
  Ref<Button> ButtonAdd_, ButtonDelete_;
  std::shared_ptr<CafeTrayService> tray_service_;
  std::shared_ptr<void> hears_;
  std::function<void(Choice)> did_choose_;
};

}  // namespace game
