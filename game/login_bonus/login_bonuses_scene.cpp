// The first scene of a day.

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/cafe/screens.h"
#include "game/login_bonus/login_sheet_look.h"
#include "game/login_bonus/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/side_bands.h"
#include "state/cafe/cafe_kinds.h"
#include "state/missions/login_bonus.h"
#include "state/tables/master.h"
#include "wire/api/login_bonus.h"
#include "wire/structures/master_events.h"

namespace game {
namespace {

constexpr float kFadeTime = 0.7f;

bool IsOfEvent(const std::shared_ptr<wire::UserLoginBonus>& stamp) {
  return state::master::Find(&wire::EventLoginBonus::_login_bonus_id, stamp->_login_bonus_id) != nullptr;
}

}  // namespace

// One login sheet, from the stamp to the last tap.
class LoginSheet : public Component {
 public:
  // Shows the panel: first the stamp, once no curtain hides it, then the reward and, on the daily sheet, the
  // one of tomorrow. Ends when the player has seen everything.
  Routine Show(std::shared_ptr<wire::UserLoginBonus> stamp);

 private:
  FIELDS(Ref<LoginSheetLook>, View_);
};
COMPONENT(LoginSheet)

Routine LoginSheet::Show(std::shared_ptr<wire::UserLoginBonus> stamp) {
  const state::LoginBonus bonus(*stamp);
  const state::LoginBonusDay &today = bonus.today, &next = bonus.next;
  object().SetActive(true);
  View_->Init(bonus);
  co_await Until([] { return !Curtain::IsCovering(); });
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
class LoginBonusesScene : public SceneFor<ShowLoginBonuses> {
 public:
  void Show(ShowLoginBonuses what) override {
    TheCueSounds().PlayBgm(Bgm::Cafe);
    SideBands::Create();
    Start(ShowAll(what.reply ? what.reply->_user_login_bonus_list.Elements() : Stamps()));
  }

 private:
  using Stamps = std::vector<std::shared_ptr<wire::UserLoginBonus>>;

  Routine ShowAll(Stamps stamps);

  FIELDS(Ref<Object>, Sheets_);
  FIELDS(Ref<LoginSheet>, Sheet_);  // the daily sheet
};
COMPONENT(LoginBonusesScene)

Routine LoginBonusesScene::ShowAll(Stamps stamps) {
  const auto daily = std::ranges::stable_partition(stamps, IsOfEvent);
  if (daily.size() > 1) stamps.erase(daily.begin() + 1, daily.end());  // the daily sheet has only one panel
  Ref<Curtain> curtain;
  Ref<Object> shown;
  for (const auto& stamp : stamps) {
    if (shown) {
      curtain = Curtain::Create();
      co_await curtain->Darken(kFadeTime);
      shown->SetActive(false);
      curtain->Lift(kFadeTime);
    }
    LoginSheet& panel =
        IsOfEvent(stamp) ? *InstantiateAs<LoginSheet>("login_bonus/EventLoginSheet", Sheets_.get()) : *Sheet_;
    shown = panel.object();
    co_await panel.Show(stamp);
  }
  Open(ShowCafe{.has_news = true});
}

}  // namespace game
