#pragma once
// The login bonuses of today and tomorrow.

#include <string>

#include "wire/structures/master_rewards.h"
#include "wire/structures/user_progress.h"

namespace wire {
struct Event;
}

namespace state {

// One day of a login sheet. An unknown day has neither a sheet nor a reward.
struct LoginBonusDay {
  explicit LoginBonusDay(wire::Id<wire::LoginBonusSheetDay> id);
  LoginBonusDay(wire::Id<wire::LoginBonusSheet> sheet, int number);

  int number = 0;  // on its sheet, from 1
  wire::LoginBonusSheet sheet;
  wire::Reward reward;

 private:
  explicit LoginBonusDay(const wire::LoginBonusSheetDay* row);
};

// One stamp that the server has given today.
struct LoginBonus {
  explicit LoginBonus(const wire::UserLoginBonus& stamp);

  LoginBonusDay today, next;       // after the very last day, `next` is that day again
  wire::Id<wire::Event> event_id;  // 0 for the daily login bonus

  bool IsEventLoginBonus() const { return event_id != 0; }
  // How many days today's sheet has.
  int DayCount() const;

  // The texts for today and for tomorrow: the reward, and below it the presenter's words. An event's
  // presenter says nothing; instead, the event's name and the day are above the reward.
  std::string TodayText() const;
  std::string NextText() const;
};

// "港のパン3個", "500リル"; empty for an unknown reward.
std::string GetRewardText(const wire::Reward& reward);

}  // namespace state
