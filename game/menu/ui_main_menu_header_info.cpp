/*
 * Writes the player's level, experience, coins and gems into the header and keeps them up to date.
 * Init fills in the current values and then listens to the status events, which call the same
 * update methods. Pressing the level opens the balloon in LevelBar_, and letting go closes it.
 */
#include "game/menu/ui_main_menu_header_info.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/menu/ui_main_menu_header_next_level.h"
#include "game/purchase/screens.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

state::UserInfo::Status& UIMainMenuHeaderInfo::Status() const {
  return state::GameDataInfo::Inst().user->user_status;
}

void UIMainMenuHeaderInfo::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderInfo::SliderReviewsExp_, &UIMainMenuHeaderInfo::EffectCoin_,
           &UIMainMenuHeaderInfo::TweenPositionCoin_, &UIMainMenuHeaderInfo::TweenAlphaCoin_,
           &UIMainMenuHeaderInfo::LevelBar_>();
  d.Handlers<&UIMainMenuHeaderInfo::OnGemShopClick, &UIMainMenuHeaderInfo::OnNextLevelPress,
             &UIMainMenuHeaderInfo::OnNextLevelPressRelease>();
}
COMPONENT(UIMainMenuHeaderInfo)

void UIMainMenuHeaderInfo::Init() {
  EffectCoin_->SetActive(false);
  TweenAlphaCoin_->end.Add(Guard(this, [this] { EffectCoin_->SetActive(false); }));
  // A gain of 0 sets the label without playing the effect.
  OnUpdateCoin(Status().coin, 0);
  OnUpdateGem(Status().Gem());
  UpdateExpProgress();
  // Assigned as a whole, so another Init replaces the old handles instead of adding to them.
  hears_ = {Status().did_coin_update.Hear(Bind(this, &UIMainMenuHeaderInfo::OnUpdateCoin)),
            Status().did_gem_update.Hear(Bind(this, &UIMainMenuHeaderInfo::OnUpdateGem)),
            Status().event_update_exp.Hear(Bind(this, &UIMainMenuHeaderInfo::UpdateExpProgress))};
}

// The labels are looked up by name on each use, so a name changed in the layout must be changed
// here too.
Label& UIMainMenuHeaderInfo::LabelOf(std::string_view name) const {
  return PartOf<Label>(object(), name);
}

void UIMainMenuHeaderInfo::UpdateExpProgress() {
  LabelOf("Label_Level").SetText(std::to_string(Status().reviews_level_prev));
  SliderReviewsExp_->SetValue(Status().ReviewsExpProgress());
}

void UIMainMenuHeaderInfo::OnUpdateCoin(int64_t coin, int64_t add_coin) {
  LabelOf("Label_Coin").SetText(base::WithCommas(coin));
  // Only a gain flies up: a total of 1500 with a gain of 200 shows "1,500" and "+200", while a
  // loss changes just the total.
  if (add_coin <= 0) return;
  EffectCoin_->SetActive(true);
  LabelOf("Label_AddCoin").SetText("+" + base::WithCommas(add_coin));
  TweenPositionCoin_->Play();
  TweenAlphaCoin_->Play();
}

void UIMainMenuHeaderInfo::OnUpdateGem(int64_t gem) {
  LabelOf("Label_Gem").SetText(base::WithCommas(gem));
}

void UIMainMenuHeaderInfo::OnGemShopClick() {
  Open(ShowGemShop{.gems_rain = true});
}

void UIMainMenuHeaderInfo::OnNextLevelPress() {
  // At the highest level both numbers are passed as 0, which the balloon takes as a full bar
  // without a filling motion.
  const bool is_highest = Status().reviews_level == Status().reviews_level_max;
  LevelBar_->Open(is_highest ? 0 : Status().reviews_exp, is_highest ? 0 : Status().reviews_exp_next);
}

void UIMainMenuHeaderInfo::OnNextLevelPressRelease() {
  LevelBar_->Close();
}

}  // namespace game
