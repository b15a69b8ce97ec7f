/*
 * Shows the player's hearts, the number of extra ones and the time to wait. Init draws everything
 * once; OnFrame then goes on until the hearts are full.
 */
#include "game/menu/ui_main_menu_stamina_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

UserInfo::Stamina& Stamina() {
  return GameDataInfo::Inst().User->PuzzleStamina;
}

}  // namespace

void UIMainMenuStaminaView::Describe(Description& d) {
  d.Fields<&UIMainMenuStaminaView::HeartObjs_, &UIMainMenuStaminaView::TimeLabelObj_,
           &UIMainMenuStaminaView::OverNumLbl_>();
}
COMPONENT(UIMainMenuStaminaView)

void UIMainMenuStaminaView::Init() {
  SetViewHeartNum();
  SetStaminaTimeLabel(Stamina().NextSecond());
}

void UIMainMenuStaminaView::OnFrame(float) {
  if (Stamina().IsMax()) return;
  if (Stamina().Update()) SetViewHeartNum();
  SetStaminaTimeLabel(Stamina().NextSecond());
}

void UIMainMenuStaminaView::SetViewHeartNum() {
  const int count = Stamina().Value, more = Stamina().ValuePlus;
  // With a count of 3, the first three objects are on and the rest off.
  for (int i = 0; i < static_cast<int>(HeartObjs_.size()); ++i) HeartObjs_[i]->SetActive(i < count);
  OverNumLbl_->object().SetActive(more > 0);
  // The time and the number of extra hearts are never on together.
  TimeLabelObj_->SetActive(more == 0);
  if (more > 0) OverNumLbl_->SetText(std::to_string(more));
}

void UIMainMenuStaminaView::SetStaminaTimeLabel(int64_t seconds) {
  // Called on each frame, but the text is built only when the second changes: 125 becomes "02:05".
  if (std::exchange(seconds_, seconds) == seconds) return;
  TimeLabelObj_->GetBelow<Label>()->SetText(fmt::format("{:02}:{:02}", seconds / 60, seconds % 60));
}

}  // namespace game
