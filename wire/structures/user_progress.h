#pragma once
// The player's presents, event points, tutorials, stories and login bonuses.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The player's points in one event.
RECORD(UserEventPoint) {
  WIRE(Id<struct UserEventPoint>, id);
  WIRE(Id<struct EventPoint>, event_point_id);
  WIRE(int32_t, point);
  WIRE(base::DateTime, event_point_up_end_datetime);  // end of the bonus that an item has started
};

// One present in the present box.
RECORD(UserPresentbox) {
  WIRE(Id<struct UserPresentbox>, id);
  WIRE(int32_t, present_rewardable_type);      // why it was given, PresentRewardable
  WIRE(uint64_t, present_rewardable_id);       // in the table of that kind
  WIRE(uint64_t, present_rewardable_user_id);  // the player named in its title
  WIRE(std::string, present_rewardable_text);  // for presents with a text of their own
  WIRE(int32_t, wealth_type);                  // what it holds, Wealth
  WIRE(uint64_t, wealth_id);                   // in the table of that kind
  WIRE(int32_t, wealth_count);
  WIRE(base::DateTime, present_reward_datetime);  // when it was given
  WIRE(base::DateTime, receive_limit_datetime);
};

// The step the first tutorial has reached.
RECORD(UserFirstTutorial) {
  WIRE(Id<struct UserFirstTutorial>, id);
  WIRE(int32_t, next_first_tutorial_step_type);  // FirstTutorialStep
};

// One small tutorial that the player has finished.
RECORD(UserAchievedTutorial) {
  WIRE(Id<struct UserAchievedTutorial>, id);
  WIRE(int32_t, achieved_tutorial_type);  // AchievedTutorial
};

// One story that the player has read.
RECORD(UserAdventure) {
  WIRE(Id<struct UserAdventure>, id);
  WIRE(Id<struct Adventure>, adventure_id);
};

// The player's progress in one login bonus.
RECORD(UserLoginBonus) {
  WIRE(Id<struct UserLoginBonus>, id);
  WIRE(Id<struct LoginBonus>, login_bonus_id);
  WIRE(Id<struct LoginBonusSheetDay>, login_bonus_sheet_day_id);  // today's
  WIRE(Id<struct LoginBonusSheetDay>, login_bonus_sheet_day_id_next);
  WIRE(base::DateTime, login_last_datetime);
};

RECORD(UserExtraReward) {
  WIRE(Id<struct UserExtraReward>, id);
  WIRE(uint64_t, extra_reward_id);
};

RECORD(UserEventPointBonus) {
  WIRE(Id<struct UserEventPointBonus>, id);
  WIRE(Id<struct EventPointBonus>, event_point_bonus_id);
};

RECORD(UserEventFlag) {
  WIRE(Id<struct UserEventFlag>, id);
  WIRE(int32_t, event_id);
  WIRE(bool, event_flag);
};

RECORD(UserCampaignAnniversary) {
  WIRE(Id<struct UserCampaignAnniversary>, id);
  WIRE_KEY(Id<struct CampaignAnniversary>, campaign_anniversary_id, "campaign_anniversarｙ_id");
};

}  // namespace wire
