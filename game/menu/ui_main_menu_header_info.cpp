#include "game/menu/ui_main_menu_header_info.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/menu/ui_main_menu_header_next_level.h"
#include "game/purchase/purchase_base.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

UserInfo::Status& UIMainMenuHeaderInfo::Status() const {
  return GameDataInfo::Inst().User->UserStatus;
}

void UIMainMenuHeaderInfo::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderInfo::SldReviewsExp_, &UIMainMenuHeaderInfo::EffectCoin_,
           &UIMainMenuHeaderInfo::TpCoin_, &UIMainMenuHeaderInfo::TaCoin_, &UIMainMenuHeaderInfo::LvBar_>();
  d.Handlers<&UIMainMenuHeaderInfo::OnGemShopClick, &UIMainMenuHeaderInfo::OnNextLevelPress,
             &UIMainMenuHeaderInfo::OnNextLevelPressRelease>();
}
COMPONENT(UIMainMenuHeaderInfo)

void UIMainMenuHeaderInfo::Init() {
  EffectCoin_->SetActive(false);
  TaCoin_->end.Add(Guard(this, [this] { EffectCoin_->SetActive(false); }));
  OnUpdateCoin(Status().Coin, 0);
  OnUpdateGem(Status().Gem());
  UpdateExpProgress();
  hears_ = {Status().DidCoinUpdate.Hear(Bind(this, &UIMainMenuHeaderInfo::OnUpdateCoin)),
            Status().DidGemUpdate.Hear(Bind(this, &UIMainMenuHeaderInfo::OnUpdateGem)),
            Status().EventUpdateExp.Hear(Bind(this, &UIMainMenuHeaderInfo::UpdateExpProgress))};
}

Label& UIMainMenuHeaderInfo::LabelOf(std::string_view name) const {
  return PartOf<Label>(object(), name);
}

void UIMainMenuHeaderInfo::UpdateExpProgress() {
  LabelOf("Label_Level").SetText(std::to_string(Status().ReviewsLevelPrev));
  SldReviewsExp_->SetValue(Status().ReviewsExpProgress());
}

void UIMainMenuHeaderInfo::OnUpdateCoin(int64_t coin, int64_t addCoin) {
  LabelOf("Label_Coin").SetText(base::WithCommas(coin));
  if (addCoin <= 0) return;
  EffectCoin_->SetActive(true);
  LabelOf("Label_AddCoin").SetText("+" + base::WithCommas(addCoin));
  TpCoin_->Play();
  TaCoin_->Play();
}

void UIMainMenuHeaderInfo::OnUpdateGem(int64_t gem) {
  LabelOf("Label_Gem").SetText(base::WithCommas(gem));
}

void UIMainMenuHeaderInfo::OnGemShopClick() {
  PurchaseBase::CreateAsync(true);
}

void UIMainMenuHeaderInfo::OnNextLevelPress() {
  const bool is_highest = Status().ReviewsLevel == Status().ReviewsLevelMax;
  LvBar_->Open(is_highest ? 0 : Status().ReviewsExp, is_highest ? 0 : Status().ReviewsExpNext);
}

void UIMainMenuHeaderInfo::OnNextLevelPressRelease() {
  LvBar_->Close();
}

}  // namespace game
