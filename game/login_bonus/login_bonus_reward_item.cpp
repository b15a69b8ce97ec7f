/*
 * Fills one day of a login sheet with its number, reward, frame and stamp.
 */
#include "game/login_bonus/login_bonus_reward_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/missions/login_bonus_model.h"

namespace game {

void LoginBonusRewardItem::Describe(Description& d) {
  using Item = LoginBonusRewardItem;
  d.Fields<&Item::DayLabel_, &Item::BackgroundSprite_, &Item::BackgroundDecoSprite_, &Item::StampObject_,
           &Item::ItemSprite_, &Item::ItemNumLabel_>();
}
COMPONENT(LoginBonusRewardItem)

void LoginBonusRewardItem::Init(const LoginBonusDay& day, Frame frame, bool is_stamped) {
  // The word goes into the picture names: Normal gives "Frame_LoginBonus", Silver
  // "Frame_SilverLoginBonus" and Special "Frame_GoldLoginBonus".
  const std::string_view kind = frame == Frame::Normal ? "" : frame == Frame::Silver ? "Silver" : "Gold";
  BackgroundSprite_->SetPicture(fmt::format("Frame_{}LoginBonus", kind));
  BackgroundDecoSprite_->SetPicture(fmt::format("Frame_Decoration{}LoginBonus", kind));
  DayLabel_->SetText(std::to_string(day.number));
  ItemNumLabel_->SetText(fmt::format("×{}", day.reward._wealth_count));
  ItemSprite_->SetSpriteItem(wire::SymbolDefine::Wealth{day.reward._wealth_type}, day.reward._wealth_id);
  // Today's stamp starts inactive and is switched on later through stamp(), when LoginBonusView
  // plays its motion.
  StampObject_->SetActive(is_stamped);
}

}  // namespace game
