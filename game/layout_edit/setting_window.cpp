// Asks what to do with the café as a whole.

#include "game/layout_edit/screens.h"
#include "game/names.h"

namespace game {

class SettingWindow : public WindowFor<AskSetting> {
 public:
  void Show(AskSetting) override {}

  HANDLER(OnChoose, CafeSetting setting) { Answer(setting); }
};
COMPONENT(SettingWindow)

}  // namespace game
