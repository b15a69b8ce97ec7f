#pragma once
// Master tables: rewards, presents and the login bonus.

#include "wire/record.h"

namespace wire {

// One thing that a rewardable thing gives.
TABLE(Reward) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rewardable_type);  // what it is for, SymbolDefine::Rewardable
  WIRE(uint64_t, rewardable_id);   // in the table of that kind
  WIRE(int32_t, wealth_type);      // what is given, SymbolDefine::Wealth
  WIRE(uint64_t, wealth_id);       // in the table of that kind
  WIRE(int32_t, wealth_count);
};

// The title and text formats of one present kind.
TABLE(PresentRewardableReward) {
  WIRE(uint64_t, id);
  WIRE(int32_t, present_rewardable_type);    // SymbolDefine::PresentRewardable
  WIRE(bool, present_rewardable_user_flag);  // for presents that name another player
  WIRE(std::string, reward_title);           // "{0}" is filled in
  WIRE(std::string, reward_detail);          // the same
};

// One anniversary campaign.
TABLE(CampaignAnniversary) {
  WIRE(uint64_t, id);
  WIRE(std::string, title);
};

// One login bonus.
TABLE(LoginBonus) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);
  WIRE(bool, loop_reward_flag);  // begins anew after the last sheet
};

// One sheet of a login bonus.
TABLE(LoginBonusSheet) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, login_bonus_id);
  WIRE(uint32_t, sheet_count);         // the sheet's number
  WIRE(uint64_t, character_asset_id);  // who presents it
};

// One day of a sheet.
TABLE(LoginBonusSheetDay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, login_bonus_sheet_id);
  WIRE(uint32_t, login_daily_count);  // the day's number on the sheet
};

// The character's line for a kind of reward received today.
TABLE(LoginBonusRewardText) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);  // who speaks
  WIRE(int32_t, wealth_type);          // of the reward, SymbolDefine::Wealth
  WIRE(std::string, reward_text);
};

// The character's line about the next day's reward.
TABLE(LoginBonusRewardNextText) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);  // who speaks
  WIRE(std::string, next_reward_text);
};

}  // namespace wire
