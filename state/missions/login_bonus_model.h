#pragma once
// What today's stamp brings, and tomorrow's.

#include <string>

#include "wire/structures/master_rewards.h"
#include "wire/structures/user_progress.h"

namespace wire {
struct Event;
}

namespace state {

// One day of a login sheet. A day that the tables don't know has neither a sheet nor a reward.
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
struct LoginBonusModel {
  explicit LoginBonusModel(const wire::UserLoginBonus& stamp);

  LoginBonusDay today, next;       // the last day of all names itself as the next
  wire::Id<wire::Event> event_id;  // 0: the one of every day

  bool IsEventLoginBonus() const { return event_id != 0; }
  // How many days today's sheet has.
  int DayCount() const;

  // What is said of today and of tomorrow: the reward, and below it the words of who presents it. An event
  // has nobody; its own name and the day stand above the reward.
  std::string TodayText() const;
  std::string NextText() const;
};

// "港のパン3個", "500リル"; empty for what nobody knows.
std::string GetRewardText(const wire::Reward& reward);

}  // namespace state
