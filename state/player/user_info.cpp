/*
 * Applies server replies to the player's account and bridges the time between them with local
 * changes. UpdateData takes the login's record and UpdateTimeData the later ones; both overwrite
 * coins and gems, so what AddCoin and AddFreeGem have added lasts only until the next reply.
 * Hearts are counted from one stored moment, full_, without asking the server. A ReviewsLevel
 * above ReviewsLevelPrev is what calls for a celebration.
 */
#include "state/player/user_info.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/common/server_time.h"
#include "state/player/game_data_info.h"
#include "state/player/push_registration.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master.h"
#include "wire/rules/game_day.h"
#include "wire/rules/hearts.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user.h"

namespace game {

using wire::SymbolDefine::Assistable;

// --- hearts ---

int64_t UserInfo::Stamina::NextSecond() const {
  return std::max<int64_t>(0, (full_ - DateTimeNow()).ticks / base::Span::kPerSecond);
}

bool UserInfo::Stamina::Update() {
  const int64_t rest = std::max<int64_t>(0, (full_ - DateTimeNow()).ticks);
  const int64_t per_heart = wire::ValueDefine::Puzzle::RecoverTimePerStamina.ticks;
  // Rounds the missing hearts up, since a heart counts only when its whole time is over. With five
  // hearts and fifteen minutes each, 31 minutes left mean three missing and two there; nothing
  // left gives Max.
  const int now = Max - static_cast<int>((rest + per_heart - 1) / per_heart);
  if (now <= Value) return false;
  Value = now;
  return true;
}

void UserInfo::Stamina::UpdateData(const wire::User& user) {
  const base::DateTime last = user._puzzle_stamina_last_recover_datetime;
  Value = std::min(Max, wire::rules::HeartsNow(user._puzzle_stamina, last, DateTimeNow()));
  ValuePlus = std::max(0, user._puzzle_stamina - Max);
  const int missing = std::max(0, Max - user._puzzle_stamina);
  // Counts from the last recovery and not from now, so a heart that is under way keeps its
  // progress: two of five at 12:00 are full at 12:45. With Max or more none is missing, and full_
  // is last itself.
  full_ = last + base::Span{wire::ValueDefine::Puzzle::RecoverTimePerStamina.ticks * missing};
}

// --- items that work in the café ---

void UserInfo::Buff::UpdateItemEffect(const wire::List<wire::UserCafeEffect>& effects) {
  for (const auto& effect : effects) {
    const auto held = std::ranges::find(ItemCafe, effect->_id, &wire::UserCafeEffect::_id);
    if (held == ItemCafe.end()) {
      ItemCafe.push_back(*effect);
    } else {
      // An effect that is already held keeps its entry; only its end moves.
      held->_effect_end_time = effect->_effect_end_time;
    }
  }
}

// --- status ---

float UserInfo::Status::ReviewsExpProgress() const {
  // The bar stays full while a new level waits to be shown, and at the highest level.
  if (IsLevelUp() || ReviewsLevelPrev == ReviewsLevelMax) return 1;
  if (ReviewsExpNext <= 0) return 0;
  return std::clamp(static_cast<float>(ReviewsExp) / static_cast<float>(ReviewsExpNext), 0.f, 1.f);
}

bool UserInfo::Status::IsExistAndAssitedTodayInId(uint64_t id, Assistable type) const {
  // The lists aren't cleared when the day changes, so ids from an earlier game day are disregarded
  // here.
  if (wire::rules::GameDay(last_assist_time_) != wire::rules::GameDay(DateTimeNow())) return false;
  const auto& helped = type == Assistable::UserCardsClerkTouch ? today_staff_ids_ : today_furniture_ids_;
  return std::ranges::find(helped, id) != helped.end();
}

void UserInfo::Status::AddCoin(int64_t amount) {
  Coin += amount;
  // Listeners get the amount here but 0 from UpdateTimeData, which tells a local gain from a
  // server total.
  DidCoinUpdate(Coin, amount);
}

void UserInfo::Status::AddFreeGem(int64_t amount) {
  FreeGem += amount;
  DidGemUpdate(Gem());
}

namespace {

int HighestLevel() {
  int highest = 0;
  for (const wire::Level& level : master::Table<wire::Level>()) highest = std::max(highest, level._level);
  return highest;
}

}  // namespace

// One level at most; what is left of the experience waits for the server's word.
void UserInfo::Status::AddExp(int exp) {
  if (ReviewsLevel >= ReviewsLevelMax) return;
  // The level rises only when the limit is crossed, because ReviewsExpNext still belongs to the
  // old level afterwards. At 90 of 100, adding 30 gives 120 and one level; adding 10 more gives
  // 130 and no further level.
  const bool was_short = ReviewsExp < ReviewsExpNext;
  ReviewsExp += exp;
  if (ReviewsExp >= ReviewsExpNext) {
    if (StateLvup == EStateLvup::NotYet) StateLvup = EStateLvup::WaitingAddQueue;
    if (was_short) ++ReviewsLevel;
  }
  EventUpdateExp(true);
}

void UserInfo::Status::TutorialUpdateExpTable() {
  const auto* level = master::Get<wire::Level>(ReviewsLevelPrev);
  ReviewsExpNext = level ? level->_next_up_exp : 0;
  ReviewsLevelMax = HighestLevel();
}

void UserInfo::Status::UpdateData(const wire::User& user) {
  UserName = user._user_name;
  UserToken = user._user_token;
  Greeting = user._one_word_message;
  CafeName = user._cafe_name;
  EventChangeCafeName();
  // Equal levels make IsLevelUp false, so the login itself calls for no celebration.
  ReviewsLevel = ReviewsLevelPrev = user._lv;
  Coin = user._coin;
  FriendPoint = user._friend_point;
  PurchasedGem = user._android_gem;
  FreeGem = user._free_gem;
  SpaceExpansionCount = user._add_cafe_space_count;
  AddCuisineStockCount = user._add_dish_stock_num;
  EventUpdateExp(true);
}

void UserInfo::Status::UpdateTimeData(const wire::User& user) {
  ReviewsLevelMax = HighestLevel();
  const auto* level = master::Get<wire::Level>(user._lv);
  ReviewsLevel = user._lv;
  ReviewsExp = GameDataInfo::Inst().Tutorial->IsStepFirstExist() ? 0 : user._exp;
  ReviewsExpNext = level ? level->_next_up_exp : 0;
  Coin = user._coin;
  FriendPoint = user._friend_point;
  PurchasedGem = user._android_gem;
  FreeGem = user._free_gem;
  SpaceExpansionCount = user._add_cafe_space_count;
  AddCuisineStockCount = user._add_dish_stock_num;

  DidCoinUpdate(Coin, 0);
  DidGemUpdate(Gem());
  DidFriendPointUpdate(FriendPoint);
  // Only NotYet moves on, so a reply can't restart a celebration that is already waiting. This
  // comes before EventUpdateExp so that its listeners see the new state.
  if (StateLvup == EStateLvup::NotYet && IsLevelUp()) StateLvup = EStateLvup::WaitingAddQueue;
  EventUpdateExp(true);
}

void UserInfo::Status::UpdateHelpCount(int helpCount) {
  HelpCount = helpCount;
  EventUpdateHelpCount();
}

void UserInfo::Status::UpdateAssistTodayList(const wire::UserAssistableDetail& detail) {
  if (detail._assistable_type == Assistable::UserCardsClerkTouch) {
    // Replaces the whole list of this type; the other list stays.
    today_staff_ids_ = detail._daily_assistable_id_list.Elements();
  } else if (detail._assistable_type == Assistable::UserCookingsCookingHelp) {
    today_furniture_ids_ = detail._daily_assistable_id_list.Elements();
  }
  last_assist_time_ = detail._last_assist_datetime;
}

// --- the player ---

void UserInfo::UpdateData(const wire::User* user) {
  if (!user) return;
  IsLogin = true;
  UserID = user->_id;
  PuzzleStamina.UpdateData(*user);
  UserStatus.UpdateData(*user);
}

void UserInfo::UpdateTimeData(const wire::User* user) {
  if (!user) return;
  PuzzleStamina.UpdateData(*user);
  UserStatus.UpdateTimeData(*user);
  PushRegistration::SetTag("ReviewLevel", fmt::to_string(user->_lv));
  PushRegistration::SetTag("TutorialEnd", user->_first_tutorial_finished_flag);
}

void UserInfo::UpdateHelpCount(const wire::UserAssist* assist) {
  if (assist) UserStatus.UpdateHelpCount(assist->_daily_assist_count);
}

void UserInfo::UpdateUserPolicy(int version, const wire::UserPolicy* policy) {
  TermOfServiceVersion = version;
  // No record counts as unread, and so does any other version: with version 3, a player who has
  // read 2 must read again.
  IsNeedReadTermOfService = !policy || policy->_read_user_policy_version != version;
}

void UserInfo::UpdateBeginnerMission(bool isFinished) {
  IsFinishedBeginnerMission = isFinished;
  DidMissionUpdate(isFinished);
}

void UserInfo::FinishBeginnerMission() {
  IsBeginnerMissionJustFinished = true;
  DidMissionUpdate(false);
}

void UserInfo::UpdateRevision(base::DateTime revision) {
  // Takes off nine hours, 32400 seconds, so 09:00 on the first of January 1970 becomes 0.
  LastRevision = revision.ToUnix() - 9 * 3600;
}

}  // namespace game
