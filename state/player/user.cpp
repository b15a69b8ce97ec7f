/*
 * Keeps the player's hearts, café status, item effects and notebook in step with the server.
 * BeginWith takes over the user at login, and Update does so for later replies. In between,
 * methods such as AddCoin and AddExp change the values at once, until the next reply overwrites
 * them. The café's real level and the one shown are separate, so that a level-up can be celebrated
 * later, even in another run: LocalData remembers the level that was last seen. Screens learn of
 * changes through the did_… events.
 */
#include "state/player/user.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/common/server_time.h"
#include "state/player/local_data.h"
#include "state/player/player.h"
#include "state/player/push_registration.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master.h"
#include "wire/rules/game_day.h"
#include "wire/rules/hearts.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user.h"
#include "wire/structures/user_missions.h"

namespace state {

using wire::Assistable;

// --- hearts ---

int64_t User::Stamina::SecondsUntilFull() const {
  // Rounded down to whole seconds, and 0 once that time has passed.
  return std::max<int64_t>(0, (full_ - DateTimeNow()).ticks / base::Duration::kPerSecond);
}

bool User::Stamina::Update() {
  const int64_t rest = std::max<int64_t>(0, (full_ - DateTimeNow()).ticks);
  const int64_t per_heart = wire::values::Puzzle::RecoverTimePerStamina.ticks;
  // Rounds the missing hearts up, since a heart counts only when its time is over. If 2.5 recovery
  // times are left, 3 hearts are missing; if none is left, the value is kMax.
  const int now = kMax - static_cast<int>((rest + per_heart - 1) / per_heart);
  // Hearts only rise here. Only Follow can lower them, from a reply.
  if (now <= value) return false;
  value = now;
  return true;
}

void User::Stamina::Follow(const wire::User& user) {
  const base::DateTime last = user._puzzle_stamina_last_recover_datetime;
  value = std::min(kMax, wire::rules::HeartsNow(user._puzzle_stamina, last, DateTimeNow()));
  // Hearts above the limit are counted separately: kMax + 2 from the server gives 2 here.
  value_plus = std::max(0, user._puzzle_stamina - kMax);
  const int missing = std::max(0, kMax - user._puzzle_stamina);
  // Counted from the last recovery instead of from now, so the time already spent on the next
  // heart isn't lost. With 3 hearts missing, it is three recovery times after `last`.
  full_ = last + base::Duration{wire::values::Puzzle::RecoverTimePerStamina.ticks * missing};
}

// --- items that work in the café ---

void User::Buff::UpdateItemEffect(const wire::List<wire::UserCafeEffect>& effects) {
  for (const auto& effect : effects) {
    const auto held = std::ranges::find(item_cafe, effect->_id, &wire::UserCafeEffect::_id);
    if (held == item_cafe.end()) {
      item_cafe.push_back(*effect);
    } else {
      // For a known effect only the end changes. Effects that the reply doesn't mention stay in
      // the list, since nothing is removed here.
      held->_effect_end_time = effect->_effect_end_time;
    }
  }
}

// --- status ---

float User::Status::CafeExpShare() const {
  // The bar is full while a level-up waits to be shown, and also at the highest level, where there
  // is nothing left to reach.
  if (IsLevelUp() || shown_cafe_level == highest_cafe_level) return 1;
  // The table may have no row for the level; this also avoids a division by zero.
  if (cafe_exp_next <= 0) return 0;
  // 30 of 120 gives 0.25. AddExp can leave more than the level needs, and 150 of 120 is cut to 1.
  return std::clamp(static_cast<float>(cafe_exp) / static_cast<float>(cafe_exp_next), 0.f, 1.f);
}

bool User::Status::IsHelpedToday(wire::AnyId id, Assistable type) const {
  // The lists belong to the game day of the last help. After that day they are out of date, though
  // they are cleared only when the next help is reported.
  if (wire::rules::GameDay(last_assist_time_) != wire::rules::GameDay(DateTimeNow())) return false;
  const auto& helped = type == Assistable::UserCardsClerkTouch ? today_card_ids_ : today_cooking_ids_;
  return std::ranges::find(helped, uint64_t{id}) != helped.end();
}

void User::Status::AddCoin(int64_t amount) {
  coin += amount;
  // Listeners get the new total and the difference; Update passes 0 as the difference.
  did_coin_update(coin, amount);
}

void User::Status::AddFreeGem(int64_t amount) {
  free_gem += amount;
  did_gem_update(Gem());
}

namespace {

int HighestLevel() {
  int highest = 0;
  for (const wire::Level& level : master::Table<wire::Level>()) highest = std::max(highest, level._level);
  return highest;
}

}  // namespace

// Raises the level by one at most. The next reply sets the rest.
void User::Status::AddExp(int exp) {
  if (cafe_level >= highest_cafe_level) return;
  // Only the step across the limit raises the level, because cafe_exp_next keeps the old level's
  // value until the next reply. With 90 of 100, adding 20 gives 110 and a new level; 5 more give
  // 115 and no second one.
  const bool was_short = cafe_exp < cafe_exp_next;
  cafe_exp += exp;
  if (cafe_exp >= cafe_exp_next) {
    // A celebration that is already due or running is left alone.
    if (celebration == Celebration::None) celebration = Celebration::Due;
    if (was_short) ++cafe_level;
  }
  did_exp_update(true);
}

void User::Status::TutorialUpdateExpTable() {
  // Takes the level shown, which may be behind cafe_level.
  const auto* level = master::Find<wire::Level>(shown_cafe_level);
  cafe_exp_next = level ? level->_next_up_exp : 0;
  highest_cafe_level = HighestLevel();
}

// Fires no events; that is left to the caller, once all its values are set.
void User::Status::TakePossessions(const wire::User& user) {
  coin = user._coin;
  friend_point = user._friend_point;
  purchased_gem = user._android_gem;
  free_gem = user._free_gem;
  space_expansion_count = user._add_cafe_space_count;
  add_dish_stock_count = user._add_dish_stock_num;
}

namespace {

void KeepSeenLevel(wire::Id<wire::User> user, int level) {
  // A copy of the whole record, so that its other fields are saved again unchanged.
  SeenNews seen = LocalData::Get<SeenNews>();
  seen.user_id = uint64_t{user};
  seen.level = level;
  LocalData::Set(seen);
}

}  // namespace

void User::Status::BeginWith(const wire::User& user) {
  user_name = user._user_name;
  user_token = user._user_token;
  greeting = user._one_word_message;
  cafe_name = user._cafe_name;
  did_cafe_name_update();
  cafe_level = shown_cafe_level = user._lv;
  const SeenNews& seen = LocalData::Get<SeenNews>();
  // If the same player has risen since the level was last seen, the old one is shown first: with 4
  // saved and 6 from the server, shown_cafe_level is 4 and cafe_level 6. Otherwise, as with
  // another player, the present level is saved as seen.
  if (seen.user_id == user._id && seen.level < user._lv) {
    shown_cafe_level = seen.level;
  } else {
    KeepSeenLevel(user._id, user._lv);
  }
  TakePossessions(user);
  did_exp_update(true);
}

void User::Status::Update(const wire::User& user) {
  ++replies;
  highest_cafe_level = HighestLevel();
  const auto* level = master::Find<wire::Level>(user._lv);
  cafe_level = user._lv;
  // During the first steps of the tutorial the bar starts from 0, whatever the server has counted.
  cafe_exp = ThePlayer().tutorial->AreFirstStepsLeft() ? 0 : user._exp;
  cafe_exp_next = level ? level->_next_up_exp : 0;
  TakePossessions(user);

  // The events come after all assignments, so that a listener that reads other fields doesn't find
  // old values among them.
  did_coin_update(coin, 0);
  did_gem_update(Gem());
  did_friend_point_update(friend_point);
  if (celebration == Celebration::None && IsLevelUp()) celebration = Celebration::Due;
  did_exp_update(true);
}

void User::Status::UpdateHelpCount(int help_count) {
  this->help_count = help_count;
  did_help_count_update();
}

void User::Status::UpdateAssistTodayList(const wire::UserAssistableDetail& detail) {
  // Both lists begin anew each day, but the reply to a help has only one of them.
  if (wire::rules::GameDay(last_assist_time_) != wire::rules::GameDay(detail._last_assist_datetime)) {
    today_card_ids_.clear();
    today_cooking_ids_.clear();
  }
  // Replaces only the list that this reply is about; the other stays valid for the same day.
  if (detail._assistable_type == Assistable::UserCardsClerkTouch) {
    today_card_ids_ = detail._daily_assistable_id_list.Elements();
  } else if (detail._assistable_type == Assistable::UserCookingsCookingHelp) {
    today_cooking_ids_ = detail._daily_assistable_id_list.Elements();
  }
  // Must come last, because the comparison above needs the time of the previous help.
  last_assist_time_ = detail._last_assist_datetime;
}

// --- the player ---

void User::BeginWith(const wire::User* user) {
  if (!user) return;
  is_login = true;
  user_id = user->_id;
  // Sets the hearts from the user record before status fires its events.
  puzzle_stamina.Follow(*user);
  status.BeginWith(*user);
}

void User::SeeLevel() const {
  // Marks the shown level as seen, so that the next login doesn't go back to an earlier one.
  KeepSeenLevel(user_id, status.shown_cafe_level);
}

void User::Update(const wire::User* user) {
  if (!user) return;
  puzzle_stamina.Follow(*user);
  status.Update(*user);
  PushRegistration::SetTag("ReviewLevel", fmt::to_string(user->_lv));
  PushRegistration::SetTag("TutorialEnd", user->_first_tutorial_finished_flag);
}

void User::UpdateHelpCount(const wire::UserAssist* assist) {
  if (assist) status.UpdateHelpCount(assist->_daily_assist_count);
}

void User::UpdateUserPolicy(int version, const wire::UserPolicy* policy) {
  term_of_service_version = version;
  // Any other version counts as unread, not just an older one, and so does a missing record.
  must_read_terms = !policy || policy->_read_user_policy_version != version;
}

void User::UpdateNotebook(const wire::UserBeginnerMissionPageCondition& page) {
  // Page 0 means that no page is left to fill. The notebook is then Full, or Over once its display
  // has ended.
  const bool is_full = page._beginner_mission_page_id == 0;
  notebook = !is_full ? Notebook::Open : page._display_end ? Notebook::Over : Notebook::Full;
  did_notebook_update();
}

void User::FillNotebook() {
  // Set ahead of the server's reply; the next UpdateNotebook decides again.
  notebook = Notebook::Full;
  did_notebook_update();
}

void User::UpdateRevision(base::DateTime revision) {
  // The revision is in Japanese time, so the offset is taken off before the conversion: 09:00
  // there is 00:00 UTC.
  last_revision = (revision - base::kJapan).ToUnix();
}

}  // namespace state
