#include "game/login_bonus/login_bonus_reward_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/missions/login_bonus_model.h"

namespace game {

void LoginBonusRewardItem::Describe(Description& d) {
  using Item = LoginBonusRewardItem;
  d.Fields<&Item::dayLabel_, &Item::bgSprite_, &Item::bgDecoSprite_, &Item::StampObj_, &Item::ItemSprite_,
           &Item::itemNumLabel_>();
}
COMPONENT(LoginBonusRewardItem)

void LoginBonusRewardItem::Init(const LoginBonusDay& day, Frame frame, bool isStamped) {
  const std::string_view kind = frame == Frame::Normal ? "" : frame == Frame::Silver ? "Silver" : "Gold";
  bgSprite_->SetPicture(fmt::format("Frame_{}LoginBonus", kind));
  bgDecoSprite_->SetPicture(fmt::format("Frame_Decoration{}LoginBonus", kind));
  dayLabel_->SetText(std::to_string(day.Number));
  itemNumLabel_->SetText(fmt::format("×{}", day.Reward._wealth_count));
  ItemSprite_->SetSpriteItem(wire::SymbolDefine::Wealth{day.Reward._wealth_type}, day.Reward._wealth_id);
  StampObj_->SetActive(isStamped);
}

}  // namespace game
