/*
 * Offers the ChosenOptions record one value at a time. Reads go straight to the record held by
 * LocalData; changes go through LocalData::Set, which keeps the new record and has a worker write
 * it. The management notice and the quiet hours are also told to the push service as tags, the
 * latter only while they are on.
 */
#include "state/player/options.h"

#include <fmt/format.h>

#include "state/player/local_data.h"
#include "state/player/push_registration.h"

namespace state::Options {
namespace {

const ChosenOptions& Option() {
  return LocalData::Get<ChosenOptions>();
}

// LocalData::Set compares the new record with the held one and skips equal ones, so the change has
// to be made in a copy.
template <typename Value>
void Set(Value ChosenOptions::*field, Value value) {
  ChosenOptions option = Option();
  option.*field = value;
  LocalData::Set(option);
}

bool ChosenOptions::*FieldOf(NoticeKind type) {
  switch (type) {
    case NoticeKind::ManagementNotice:
      return &ChosenOptions::management_notice;
    case NoticeKind::PuzzleStamina:
      return &ChosenOptions::puzzle_stamina_notice;
    case NoticeKind::Cooking:
      return &ChosenOptions::cooking_notice;
    case NoticeKind::TrayService:
      return &ChosenOptions::tray_service_notice;
    case NoticeKind::Customer:
      return &ChosenOptions::customer_notice;
  }
  // Kinds without a case above share the management notice's field.
  return &ChosenOptions::management_notice;
}

int StartOfQuiet() {
  return Option().start_time_hour * 60 + Option().start_time_minute;
}
int EndOfQuiet() {
  return Option().end_time_hour * 60 + Option().end_time_minute;
}

void TellQuietHours() {
  if (!HasQuietHours()) return;
  const ChosenOptions& option = Option();
  // True if the end falls on the next day: 23:00 is 1380 and 7:00 is 420, and 1380 >= 420.
  PushRegistration::SetTag("IsDayAfter", StartOfQuiet() >= EndOfQuiet());
  PushRegistration::SetTag("NotPushStartTimeHour",
                           fmt::to_string(option.start_time_hour * 100 + option.start_time_minute));
  PushRegistration::SetTag("NotPushEndTimeHour",
                           fmt::to_string(option.end_time_hour * 100 + option.end_time_minute));
}

}  // namespace

bool IsNoticeOn(NoticeKind type) {
  return Option().*FieldOf(type);
}

bool ToggleNotice(NoticeKind type) {
  const bool on = !IsNoticeOn(type);
  if (type == NoticeKind::ManagementNotice) PushRegistration::SetTag("IsOfficialNotification", on);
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
  Set(&ChosenOptions::bgm_volume, volume);
}
void SetSeVolume(int volume) {
  Set(&ChosenOptions::se_volume, volume);
}
void SetVoiceVolume(int volume) {
  Set(&ChosenOptions::voice_volume, volume);
}

bool HasQuietHours() {
  return Option().is_on_disable_notice_time;
}

bool ToggleQuietHours() {
  if (!HasQuietHours() && StartOfQuiet() == EndOfQuiet()) SetQuietHours(23, 0, 7, 0);
  Set(&ChosenOptions::is_on_disable_notice_time, !HasQuietHours());
  // Comes after the flag is stored, since it sends nothing while the hours are off.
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

// One Set for all four numbers, so the record is never stored with a new start and an old end.
// This doesn't turn the hours on.
void SetQuietHours(int start_hour, int start_minute, int end_hour, int end_minute) {
  ChosenOptions option = Option();
  option.start_time_hour = start_hour;
  option.start_time_minute = start_minute;
  option.end_time_hour = end_hour;
  option.end_time_minute = end_minute;
  LocalData::Set(option);
  TellQuietHours();
}

bool IsQuiet(base::DateTime time) {
  const int start = StartOfQuiet(), end = EndOfQuiet();
  // Equal times must leave here: the wrapped test below would call every minute quiet.
  if (!HasQuietHours() || start == end) return false;
  const base::Calendar clock = time.Fields();
  const int minute = clock.hour * 60 + clock.minute;
  // Both ends count, by the minute: 13:00 to 14:00 is 780 to 840, so 14:00 is still quiet and
  // 14:01 isn't.
  return start < end ? start <= minute && minute <= end : minute >= start || minute <= end;
}

}  // namespace state::Options
