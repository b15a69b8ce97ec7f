/*
 * Reads and changes the player's options through one stored record, and passes some of them on to
 * the push service as tags. A setter copies the record, changes its fields and hands the whole
 * back. Quiet hours are compared as minutes since midnight, and their times are sent as tags only
 * while they are on.
 */
#include "state/player/option_local_data_manager.h"

#include <fmt/format.h>

#include "state/player/local_data.h"
#include "state/player/push_registration.h"

namespace state::OptionLocalDataManager {
namespace {

using OptionDefine::OptionsNotice;

const LocalOption& Option() {
  return LocalData::GetData<LocalOption>();
}

// Field and value must have the same type, so an int can't slip into a bool option.
template <typename Value>
void Set(Value LocalOption::*field, Value value) {
  LocalOption option = Option();
  option.*field = value;
  LocalData::UpdateData(option);
}

bool LocalOption::*FieldOf(OptionsNotice type) {
  switch (type) {
    case OptionsNotice::ManagementNotice:
      return &LocalOption::management_notice;
    case OptionsNotice::PuzzleStamina:
      return &LocalOption::puzzle_stamina_notice;
    case OptionsNotice::Cooking:
      return &LocalOption::cooking_notice;
    case OptionsNotice::TrayService:
      return &LocalOption::tray_service_notice;
    case OptionsNotice::Customer:
      return &LocalOption::customer_notice;
  }
  // Only a value outside the enum gets here.
  return &LocalOption::management_notice;
}

int StartOfQuiet() {
  return Option().start_time_hour * 60 + Option().start_time_minute;
}
int EndOfQuiet() {
  return Option().end_time_hour * 60 + Option().end_time_minute;
}

void TellQuietHours() {
  if (!HasQuietHours()) return;
  const LocalOption& option = Option();
  PushRegistration::SetTag("IsDayAfter", StartOfQuiet() >= EndOfQuiet());
  // Hours and minutes are joined as digits, without leading zeros: 23:00 becomes "2300" and 7:00
  // becomes "700".
  PushRegistration::SetTag("NotPushStartTimeHour",
                           fmt::to_string(option.start_time_hour * 100 + option.start_time_minute));
  PushRegistration::SetTag("NotPushEndTimeHour",
                           fmt::to_string(option.end_time_hour * 100 + option.end_time_minute));
}

}  // namespace

bool IsNoticeOn(OptionsNotice type) {
  return Option().*FieldOf(type);
}

bool ToggleNotice(OptionsNotice type) {
  const bool on = !IsNoticeOn(type);
  // Of the notices, only this one is passed on as a tag; the others are just stored.
  if (type == OptionsNotice::ManagementNotice) PushRegistration::SetTag("IsOfficialNotification", on);
  Set(FieldOf(type), on);
  return on;
}

int GetBgmVolume() {
  return Option().bgm_volume;
}
int GetSeVolume() {
  return Option().se_volume;
}
int GetVoiceVolume() {
  return Option().voice_volume;
}
void SetBgmVolume(int volume) {
  Set(&LocalOption::bgm_volume, volume);
}
void SetSeVolume(int volume) {
  Set(&LocalOption::se_volume, volume);
}
void SetVoiceVolume(int volume) {
  Set(&LocalOption::voice_volume, volume);
}

bool HasQuietHours() {
  return Option().is_on_disable_notice_time;
}

bool ToggleQuietHours() {
  // With equal times the hours would have no length, so turning them on first sets 23:00 to 7:00.
  // They are still off at that point, so this call sends no tags; TellQuietHours below does it.
  if (!HasQuietHours() && StartOfQuiet() == EndOfQuiet()) SetQuietHours(23, 0, 7, 0);
  Set(&LocalOption::is_on_disable_notice_time, !HasQuietHours());
  TellQuietHours();
  return HasQuietHours();
}

int GetStartHour() {
  return Option().start_time_hour;
}
int GetStartMinute() {
  return Option().start_time_minute;
}
int GetEndHour() {
  return Option().end_time_hour;
}
int GetEndMinute() {
  return Option().end_time_minute;
}

void SetQuietHours(int start_hour, int start_minute, int end_hour, int end_minute) {
  LocalOption option = Option();
  option.start_time_hour = start_hour;
  option.start_time_minute = start_minute;
  option.end_time_hour = end_hour;
  option.end_time_minute = end_minute;
  LocalData::UpdateData(option);
  TellQuietHours();
}

bool IsQuiet(base::DateTime time) {
  const int start = StartOfQuiet(), end = EndOfQuiet();
  if (!HasQuietHours() || start == end) return false;
  const base::Calendar clock = time.Fields();
  const int minute = clock.hour * 60 + clock.minute;
  // If the start is later than the end, the range wraps past midnight: with 23:00 to 7:00, or 1380
  // to 420, 6:30 is minute 390 and quiet, while 12:00 is 720 and not.
  return start < end ? start <= minute && minute <= end : minute >= start || minute <= end;
}

}  // namespace state::OptionLocalDataManager
