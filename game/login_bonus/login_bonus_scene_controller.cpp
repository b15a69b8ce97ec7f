// The first scene of a day.

#include <algorithm>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/cafe/screens.h"
#include "game/login_bonus/login_bonus_view.h"
#include "game/login_bonus/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/cafe/cafe_define.h"
#include "state/missions/login_bonus_model.h"
#include "state/tables/master.h"
#include "wire/api/login_bonus.h"
#include "wire/structures/master_events.h"

namespace game {
namespace {

constexpr float kFadeTime = 0.7f;

bool IsOfEvent(const std::shared_ptr<wire::UserLoginBonus>& stamp) {
  return state::master::First(&wire::EventLoginBonus::_login_bonus_id, stamp->_login_bonus_id) != nullptr;
}

}  // namespace

// One login sheet, from the stamp to the last tap.
class LoginBonusController : public Component {
 public:
  // Shows the panel: first the stamp, once no curtain hides it, then the reward and, on the daily sheet, the
  // one of tomorrow. Ends when the player has seen everything.
  Routine Show(std::shared_ptr<wire::UserLoginBonus> stamp);

 private:
  FIELDS(Ref<LoginBonusView>, View_);
};
COMPONENT(LoginBonusController)

Routine LoginBonusController::Show(std::shared_ptr<wire::UserLoginBonus> stamp) {
  const state::LoginBonusModel bonus(*stamp);
  const state::LoginBonusDay &today = bonus.today, &next = bonus.next;
  object().SetActive(true);
  View_->Init(bonus);
  co_await Until([] { return !SceneFadeManager::IsCovering(); });
  co_await View_->ShowStampToday(today.number);
  if (bonus.IsEventLoginBonus()) {
    View_->Announce(bonus.TodayText());
    co_await View_->ShowItemPopup(today.reward);
    co_return co_await View_->Tapped();
  }

  co_await View_->ShowItemPopup(today.reward);
  co_await View_->ShowMessage(bonus.TodayText());
  if (next.sheet._id != today.sheet._id) View_->SetItems(next, bonus.DayCount());
  if (next.sheet._character_asset_id != today.sheet._character_asset_id)
    View_->SetCharacter(next.sheet._character_asset_id);
  View_->ShowItem(next.reward);
  co_await View_->ShowMessage(bonus.NextText());
}

// Shows today's stamps, those of events first, then opens the café.
class LoginBonusSceneController : public SceneFor<ShowLoginBonuses> {
 public:
  void Show(ShowLoginBonuses what) override {
    CueSoundManager::Inst().PlayBgm(Bgm::Cafe);
    UISideBandController::Create();
    Start(ShowAll(what.reply ? what.reply->_user_login_bonus_list.Elements() : Stamps()));
  }

 private:
  using Stamps = std::vector<std::shared_ptr<wire::UserLoginBonus>>;

  Routine ShowAll(Stamps stamps);

  FIELDS(Ref<Object>, AddPanelView_);
  FIELDS(Ref<LoginBonusController>, LoginBonusControlScript_);  // the daily sheet
};
COMPONENT(LoginBonusSceneController)

Routine LoginBonusSceneController::ShowAll(Stamps stamps) {
  const auto daily = std::ranges::stable_partition(stamps, IsOfEvent);
  if (daily.size() > 1) stamps.erase(daily.begin() + 1, daily.end());  // the daily sheet has only one panel
  Ref<SceneFadeManager> curtain;
  Ref<Object> shown;
  for (const auto& stamp : stamps) {
    if (shown) {
      curtain = SceneFadeManager::Create();
      co_await curtain->FadeOut(kFadeTime);
      shown->SetActive(false);
      curtain->Lift(kFadeTime);
    }
    LoginBonusController& panel = IsOfEvent(stamp) ? *InstantiateAs<LoginBonusController>(
                                                         "login_bonus/EventLoginBonus", AddPanelView_.get())
                                                   : *LoginBonusControlScript_;
    shown = panel.object();
    co_await panel.Show(stamp);
  }
  Open(ShowCafe{.has_news = true});
}

}  // namespace game
