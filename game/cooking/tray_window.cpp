// Shows what is on a tray, and for how long.

#include <fmt/format.h>

#include <memory>
#include <utility>

#include "engine/draw/label.h"
#include "game/cooking/screens.h"
#include "game/names.h"
#include "state/cafe/cafe_trays.h"
#include "state/common/countdown.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

// Updates itself while customers eat from the tray, and closes with the last dish.
class TrayWindow : public WindowFor<AskAboutTray> {
 public:
  void Show(AskAboutTray what) override {
    tray_ = std::move(what.tray);
    hears_ = tray_->did_eat.Hear(Bind(this, &TrayWindow::ShowRest));
    LabelName_->SetText(state::master::NameOf<wire::Dish>(tray_->dish_id));
    ShowRest();
    if (what.is_addable) return;
    ButtonAdd_->SetActive(false);
    ButtonDelete_->SetPosition({0, ButtonDelete_->position().y, ButtonDelete_->position().z});
  }

  HANDLER(OnAdd) { Answer(TrayChoice::Add); }
  HANDLER(OnDonate) { Answer(TrayChoice::Donate); }
  void OnClose() override { Answer(TrayChoice::Nothing); }

 private:
  void ShowRest() {
    if (tray_->Count() == 0) return Answer(TrayChoice::Nothing);
    LabelNum_->SetText(fmt::format("残り{}", tray_->Count()));
    // Rounded up, so that it reaches 0 when the tray is empty.
    LabelTime_->SetText("あと" + state::Countdown(tray_->RestTime().ticks / base::Duration::kPerSecond + 1));
  }

  FIELDS(Ref<Label>, LabelName_, LabelNum_, LabelTime_);
  FIELDS(Ref<Object>, ButtonAdd_, ButtonDelete_);
  std::shared_ptr<state::Tray> tray_;
  std::shared_ptr<void> hears_;
};
COMPONENT(TrayWindow)

}  // namespace game
