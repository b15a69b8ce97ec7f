#include "state/player/option_local_data_manager.h"

#include <fmt/format.h>

#include "state/player/local_data.h"
#include "state/player/push_registration.h"

namespace game::OptionLocalDataManager {
namespace {

using OptionDefine::OptionsNotice;

const Local_Option& Option() {
  return LocalData::GetData<Local_Option>();
}

template <typename Value>
void Set(Value Local_Option::*field, Value value) {
  Local_Option option = Option();
  option.*field = value;
  LocalData::UpdateData(option);
}

bool Local_Option::*FieldOf(OptionsNotice type) {
  switch (type) {
    case OptionsNotice::ManagementNotice:
      return &Local_Option::Management_Notice;
    case OptionsNotice::PuzzleStamina:
      return &Local_Option::PuzzleStamina_Notice;
    case OptionsNotice::Cooking:
      return &Local_Option::Cooking_Notice;
    case OptionsNotice::TrayService:
      return &Local_Option::TrayService_Notice;
    case OptionsNotice::Customer:
      return &Local_Option::Customer_Notice;
  }
  return &Local_Option::Management_Notice;
}

int StartOfQuiet() {
  return Option().StartTime_Hour * 60 + Option().StartTime_Minute;
}
int EndOfQuiet() {
  return Option().EndTime_Hour * 60 + Option().EndTime_Minute;
}

void TellQuietHours() {
  if (!GetTimeOnOff()) return;
  const Local_Option& option = Option();
  PushRegistration::SetTag("IsDayAfter", StartOfQuiet() >= EndOfQuiet());
  PushRegistration::SetTag("NotPushStartTimeHour",
                           fmt::to_string(option.StartTime_Hour * 100 + option.StartTime_Minute));
  PushRegistration::SetTag("NotPushEndTimeHour",
                           fmt::to_string(option.EndTime_Hour * 100 + option.EndTime_Minute));
}

}  // namespace

bool GetOptionNotice(OptionsNotice type) {
  return Option().*FieldOf(type);
}

bool SetOptionNotice(OptionsNotice type) {
  const bool on = !GetOptionNotice(type);
  if (type == OptionsNotice::ManagementNotice) PushRegistration::SetTag("IsOfficialNotification", on);
  Set(FieldOf(type), on);
  return on;
}

int GetBGMVolume() {
  return Option().BGM_Volume;
}
int GetSeVolume() {
  return Option().SE_Volume;
}
int GetVoiceVolume() {
  return Option().Voice_Volume;
}
void SetBGMVolume(int volume) {
  Set(&Local_Option::BGM_Volume, volume);
}
void SetSeVolume(int volume) {
  Set(&Local_Option::SE_Volume, volume);
}
void SetVoiceVolume(int volume) {
  Set(&Local_Option::Voice_Volume, volume);
}

bool GetTimeOnOff() {
  return Option().IsOnDisableNoticeTime;
}

bool SetTimeOnOff() {
  Set(&Local_Option::IsOnDisableNoticeTime, !GetTimeOnOff());
  TellQuietHours();
  return GetTimeOnOff();
}

int GetStartHour() {
  return Option().StartTime_Hour;
}
int GetStartMinute() {
  return Option().StartTime_Minute;
}
int GetEndHour() {
  return Option().EndTime_Hour;
}
int GetEndMinute() {
  return Option().EndTime_Minute;
}

void SetTimes(int startHour, int startMinute, int endHour, int endMinute) {
  Local_Option option = Option();
  option.StartTime_Hour = startHour;
  option.StartTime_Minute = startMinute;
  option.EndTime_Hour = endHour;
  option.EndTime_Minute = endMinute;
  LocalData::UpdateData(option);
  TellQuietHours();
}

bool IsQuiet(base::DateTime time) {
  const int start = StartOfQuiet(), end = EndOfQuiet();
  if (!GetTimeOnOff() || start == end) return false;
  const base::Calendar clock = time.Fields();
  const int minute = clock.hour * 60 + clock.minute;
  return start < end ? start <= minute && minute <= end : minute >= start || minute <= end;
}

}  // namespace game::OptionLocalDataManager
