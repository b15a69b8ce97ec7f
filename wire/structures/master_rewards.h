#pragma once
// Master tables: rewards, presents and the login bonus.

#include "wire/record.h"

namespace wire {

// One thing that a rewardable thing gives.
TABLE(Reward) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rewardable_type);  // what the reward is for, SymbolDefine::Rewardable
  WIRE(uint64_t, rewardable_id);   // the row of that table (a DailyMission, a SpecialCustomerStep, ...)
  WIRE(int32_t, wealth_type);      // what is given, SymbolDefine::Wealth
  WIRE(uint64_t, wealth_id);       // the row of the given thing in the master table of that kind
  WIRE(int32_t, wealth_count);     // how many
};

// The title and text formats of one present kind.
TABLE(PresentRewardableReward) {
  WIRE(uint64_t, id);
  WIRE(int32_t, present_rewardable_type);    // the present kind, SymbolDefine::PresentRewardable
  WIRE(bool, present_rewardable_user_flag);  // the row for presents that name another player
  WIRE(std::string, reward_title);           // format of the present's title
  WIRE(std::string, reward_detail);          // format of the present's text
};

// One anniversary campaign.
TABLE(CampaignAnniversary) {
  WIRE(uint64_t, id);        // rewardable kind 20
  WIRE(std::string, title);  // campaign title, shown as the present's text
};

// One login bonus.
TABLE(LoginBonus) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);       // login bonus name, shown for event login bonuses
  WIRE(bool, loop_reward_flag);  // the login bonus repeats after its last sheet
};

// One sheet of a login bonus.
TABLE(LoginBonusSheet) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, login_bonus_id);
  WIRE(uint32_t, sheet_count);         // the sheet's number within the login bonus
  WIRE(uint64_t, character_asset_id);  // the CharacterAsset of the character who presents the sheet
};

// One day of a sheet.
TABLE(LoginBonusSheetDay) {
  WIRE(uint64_t, id);  // rewardable kind 1
  WIRE(uint64_t, login_bonus_sheet_id);
  WIRE(uint32_t, login_daily_count);  // the day's number on the sheet
};

// The character's line for a kind of reward received today.
TABLE(LoginBonusRewardText) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);  // the presenting character
  WIRE(int32_t, wealth_type);      // the kind of today's reward that the line is for, SymbolDefine::Wealth
  WIRE(std::string, reward_text);  // the character's line for today's reward
};

// The character's line about the next day's reward.
TABLE(LoginBonusRewardNextText) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);   // the presenting character
  WIRE(std::string, next_reward_text);  // the character's line about the next reward
};

}  // namespace wire
