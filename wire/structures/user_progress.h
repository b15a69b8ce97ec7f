#pragma once
// The player's presents, event points, tutorials, stories and login bonuses.

#include "wire/record.h"

namespace wire {

// The player's points in one event.
RECORD(UserEventPoint) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_point_id);
  WIRE(int32_t, point);                               // event points held
  WIRE(base::DateTime, event_point_up_end_datetime);  // when the event-point raise started by an item ends
};

// One present in the present box.
RECORD(UserPresentbox) {
  WIRE(uint64_t, id);                          // the present's id
  WIRE(int32_t, present_rewardable_type);      // why the present was given, SymbolDefine::PresentRewardable
  WIRE(uint64_t, present_rewardable_id);       // the row of the giving table
  WIRE(uint64_t, present_rewardable_user_id);  // the other player whose name the present's title shows
  WIRE(std::string, present_rewardable_text);  // text of the present, for presents that bring their own
  WIRE(int32_t, wealth_type);                  // what the present holds, SymbolDefine::Wealth
  WIRE(uint64_t, wealth_id);                   // the row of the held thing in the master table of that kind
  WIRE(int32_t, wealth_count);                 // how many
  WIRE(base::DateTime, present_reward_datetime);  // when the present was given
  WIRE(base::DateTime, receive_limit_datetime);   // last time it can be received
};

// The step the first tutorial has reached.
RECORD(UserFirstTutorial) {
  WIRE(uint64_t, id);
  WIRE(int32_t, next_first_tutorial_step_type);  // SymbolDefine::FirstTutorialStep
};

// One small tutorial that the player has finished.
RECORD(UserAchievedTutorial) {
  WIRE(uint64_t, id);
  WIRE(int32_t, achieved_tutorial_type);  // SymbolDefine::AchievedTutorial
};

// One story that the player has read.
RECORD(UserAdventure) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, adventure_id);  // an Adventure (story) that the player has read
};

// The player's place in one login bonus.
RECORD(UserLoginBonus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, login_bonus_id);                 // the LoginBonus running for the player
  WIRE(uint64_t, login_bonus_sheet_day_id);       // the LoginBonusSheetDay of today's reward
  WIRE(uint64_t, login_bonus_sheet_day_id_next);  // the LoginBonusSheetDay of the next reward
  WIRE(base::DateTime, login_last_datetime);      // time of the last login that counted
};

RECORD(UserExtraReward) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, extra_reward_id);
};

RECORD(UserEventPointBonus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_point_bonus_id);
};

RECORD(UserEventFlag) {
  WIRE(uint64_t, id);
  WIRE(int32_t, event_id);
  WIRE(bool, event_flag);
};

RECORD(UserCampaignAnniversary) {
  WIRE(uint64_t, id);
  WIRE_KEY(uint64_t, campaign_anniversary_id, "campaign_anniversarｙ_id");  // a CampaignAnniversary
};

}  // namespace wire
