/*
 * Looks up what a login stamp stands for and words it for the player. A stamp names two days; each
 * LoginBonusDay loads its sheet and reward from the master tables and copies them, and the texts
 * are built from these copies.
 */
#include "state/missions/login_bonus.h"

#include <fmt/format.h>

#include <cstdint>

#include "base/text.h"
#include "state/missions/reward.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_events.h"

namespace state {

using wire::Rewardable;

LoginBonusDay::LoginBonusDay(wire::Id<wire::LoginBonusSheetDay> id)
    : LoginBonusDay(master::Find<wire::LoginBonusSheetDay>(id)) {}

LoginBonusDay::LoginBonusDay(wire::Id<wire::LoginBonusSheet> sheet, int number)
    : LoginBonusDay(master::Find(&wire::LoginBonusSheetDay::_login_bonus_sheet_id, sheet,
                                 &wire::LoginBonusSheetDay::_login_daily_count,
                                 static_cast<uint32_t>(number))) {}

LoginBonusDay::LoginBonusDay(const wire::LoginBonusSheetDay* row) {
  // Both public constructors pass on their lookup result, which may be null; the day then keeps
  // number 0 and an empty sheet and reward.
  if (!row) return;
  number = static_cast<int>(row->_login_daily_count);
  if (const auto* sheet = master::Find<wire::LoginBonusSheet>(row->_login_bonus_sheet_id))
    this->sheet = *sheet;
  // Rewards of many kinds share one table, so the type is needed beside the id.
  const auto* reward =
      master::Find(&wire::Reward::_rewardable_id, uint64_t{row->_id}, &wire::Reward::_rewardable_type,
                   static_cast<int32_t>(Rewardable::LoginBonusSheetDays));
  if (reward) this->reward = *reward;
}

LoginBonus::LoginBonus(const wire::UserLoginBonus& stamp)
    : today(stamp._login_bonus_sheet_day_id), next(stamp._login_bonus_sheet_day_id_next) {
  const auto* event = master::Find(&wire::EventLoginBonus::_login_bonus_id, stamp._login_bonus_id);
  // Only a bonus that is tied to an event has such a row. Without it event_id stays 0, which makes
  // IsEventLoginBonus() false.
  if (event) event_id = event->_event_id;
}

int LoginBonus::DayCount() const {
  return master::GetLoginBonusMaxDay(today.sheet._id);
}

std::string LoginBonus::TodayText() const {
  const std::string reward = GetRewardText(today.reward);
  if (IsEventLoginBonus()) {
    return fmt::format("{}{}日目\n[FF5900]{}[-]を\nGET！",
                       master::NameOf<wire::LoginBonus>(today.sheet._login_bonus_id), today.number, reward);
  }
  const std::string got = reward + "を\nGET！";
  // The words depend on the presenter and on the kind of reward, not on the single item. Without a
  // match the reward stands alone.
  const auto* words =
      master::Find(&wire::LoginBonusRewardText::_character_asset_id, today.sheet._character_asset_id,
                   &wire::LoginBonusRewardText::_wealth_type, today.reward._wealth_type);
  return words ? got + "\n" + words->_reward_text : got;
}

std::string LoginBonus::NextText() const {
  const auto* words =
      master::Find(&wire::LoginBonusRewardNextText::_character_asset_id, next.sheet._character_asset_id);
  // The words come above the reward here, the reverse of TodayText, and depend on the presenter
  // only.
  return (words ? words->_next_reward_text + "\n" : "") + GetRewardText(next.reward);
}

std::string GetRewardText(const wire::Reward& reward) {
  const std::string name = GetItemName(Wealth{reward._wealth_type}, reward._wealth_id);
  // Cards and costumes show no count, even if it is above 1. Gems and coins put the number first:
  // 1500 becomes "1,500" and the name.
  switch (Wealth{reward._wealth_type}) {
    case Wealth::Cards:
    case Wealth::AvatarCostumes:
      return name;
    case Wealth::Gems:
    case Wealth::Coins:
      return base::WithCommas(reward._wealth_count) + name;
    case Wealth::Exps:
      return fmt::format("{}exp", reward._wealth_count);
    case Wealth::EventPoints:
      return fmt::format("{}イベントポイント", reward._wealth_count);
    default:
      // Without this check an unknown reward would read as a bare count, such as "3個".
      return name.empty() ? "" : fmt::format("{}{}個", name, reward._wealth_count);
  }
}

}  // namespace state
