#pragma once
// What has been said in a story so far.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/story/adventure_model.h"

namespace game {

// One message, with a button for its voice.
class AdventureLogViewElement : public Component {
 public:
  static void Describe(Description& d);
  void Init(const state::AdventureLogElement& element);
  void OnClickPlayVoice();

 private:
  Ref<Object> ButtonVoice_;
  Ref<Label> Label_;
  state::AdventureLogElement element_;
};

class AdventureLogView : public UIDialogViewBase {
 public:
  static void Describe(Description& d);
  void Fill(const std::vector<state::AdventureLogElement>& log);

 private:
  Ref<Grid> Grid_;
  Template LayoutElement_;
};

class AdventureLogController : public UIDialogBase<AdventureLogView> {
 public:
  static void Describe(Description& d);
  // The oldest message first. `did_end` is told when the window has gone.
  static AdventureLogController& Create(const std::vector<state::AdventureLogElement>& log,
                                        std::function<void()> did_end);
  void OnClickCloseButton();

 private:
  std::function<void()> did_end_;
};

}  // namespace game
