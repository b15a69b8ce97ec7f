#pragma once
// Master tables: rewards, presents and the login bonus.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One reward of something that gives rewards.
TABLE(Reward) {
  WIRE(Id<struct Reward>, id);
  WIRE(int32_t, rewardable_type);  // what the reward is for, Rewardable
  WIRE(uint64_t, rewardable_id);   // in the table of that kind
  WIRE(int32_t, wealth_type);      // what is given, Wealth
  WIRE(uint64_t, wealth_id);       // in the table of that kind
  WIRE(int32_t, wealth_count);
};

// The title and text formats of one present kind.
TABLE(PresentRewardableReward) {
  WIRE(Id<struct PresentRewardableReward>, id);
  WIRE(int32_t, present_rewardable_type);    // PresentRewardable
  WIRE(bool, present_rewardable_user_flag);  // for presents that name another player
  WIRE(std::string, reward_title);           // "{0}" is filled in
  WIRE(std::string, reward_detail);          // the same
};

// One anniversary campaign.
TABLE(CampaignAnniversary) {
  WIRE(Id<struct CampaignAnniversary>, id);
  WIRE(std::string, title);
};

// One login bonus.
TABLE(LoginBonus) {
  WIRE(Id<struct LoginBonus>, id);
  WIRE(std::string, name);
  WIRE(bool, loop_reward_flag);  // starts again after the last sheet
};

// One sheet of a login bonus.
TABLE(LoginBonusSheet) {
  WIRE(Id<struct LoginBonusSheet>, id);
  WIRE(Id<struct LoginBonus>, login_bonus_id);
  WIRE(uint32_t, sheet_count);                          // the sheet's number
  WIRE(Id<struct CharacterAsset>, character_asset_id);  // the presenter
};

// One day of a sheet.
TABLE(LoginBonusSheetDay) {
  WIRE(Id<struct LoginBonusSheetDay>, id);
  WIRE(Id<struct LoginBonusSheet>, login_bonus_sheet_id);
  WIRE(uint32_t, login_daily_count);  // the day's number on the sheet
};

// The character's line for a kind of reward received today.
TABLE(LoginBonusRewardText) {
  WIRE(Id<struct LoginBonusRewardText>, id);
  WIRE(Id<struct CharacterAsset>, character_asset_id);  // the speaker
  WIRE(int32_t, wealth_type);                           // of the reward, Wealth
  WIRE(std::string, reward_text);
};

// The character's line about the next day's reward.
TABLE(LoginBonusRewardNextText) {
  WIRE(Id<struct LoginBonusRewardNextText>, id);
  WIRE(Id<struct CharacterAsset>, character_asset_id);  // the speaker
  WIRE(std::string, next_reward_text);
};

}  // namespace wire
