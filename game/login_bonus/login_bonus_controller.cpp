/*
 * Plays one login sheet as a single routine that awaits the steps of LoginBonusView in turn. An
 * event's sheet ends with a tap after its reward, while the daily one goes on to the next day's.
 */
#include "game/login_bonus/login_bonus_controller.h"

#include "engine/object/description.h"
#include "game/frame/scene_fade_manager.h"
#include "game/login_bonus/login_bonus_view.h"
#include "state/missions/login_bonus_model.h"

namespace game {

void LoginBonusController::Describe(Description& d) {
  d.Fields<&LoginBonusController::View_>();
}
COMPONENT(LoginBonusController)

Routine LoginBonusController::Show(std::shared_ptr<wire::UserLoginBonus> stamp) {
  const LoginBonusModel bonus(*stamp);
  const LoginBonusDay &today = bonus.today, &next = bonus.next;
  object().SetActive(true);
  View_->Init(bonus);
  // The view is filled before this wait, while the curtain still hides it.
  co_await Until([] { return !SceneFadeManager::IsCovering(); });
  co_await View_->ShowStampToday(today.number);
  if (bonus.IsEventLoginBonus()) {
    View_->Announce(bonus.TodayText());
    co_await View_->ShowItemPopup(today.reward);
    co_return co_await View_->Tapped();
  }

  co_await View_->ShowItemPopup(today.reward);
  co_await View_->ShowMessage(bonus.TodayText());
  // Rebuilt only if the next day is on another sheet; otherwise the days with today's stamp stay.
  if (next.sheet._id != today.sheet._id) View_->SetItems(next, bonus.DayCount());
  if (next.sheet._character_asset_id != today.sheet._character_asset_id)
    View_->SetCharacter(next.sheet._character_asset_id);
  View_->ShowItem(next.reward);
  co_await View_->ShowMessage(bonus.NextText());
}

}  // namespace game
