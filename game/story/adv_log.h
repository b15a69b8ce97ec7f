#pragma once
// What has been said in a story so far.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/story/adventure_model.h"

namespace game {

// One message, with a button for its voice.
class AdvLogViewElement : public Component {
 public:
  static void Describe(Description& d);
  void Init(const AdvLogElement& element);
  void OnClickPlayVoice();

 private:
  Ref<Object> ButtonVoice_;
  Ref<Label> Label_;
  AdvLogElement element_;
};

class AdvLogView : public UIDialogViewBase {
 public:
  static void Describe(Description& d);
  void Fill(const std::vector<AdvLogElement>& log);

 private:
  Ref<Grid> Grid_;
  Template PrefElement_;
};

class AdvLogController : public UIDialogBase<AdvLogView> {
 public:
  static void Describe(Description& d);
  // The oldest message first. `didEnd` is told when the window has gone.
  static AdvLogController& Create(const std::vector<AdvLogElement>& log, std::function<void()> didEnd);
  void OnClickCloseButton();

 private:
  std::function<void()> didEnd_;
};

}  // namespace game
