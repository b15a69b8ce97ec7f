#pragma once
// The options, as the option screens change them. Every change is kept at once, and the service that sends
// messages to players follows.

#include "base/ticks.h"

namespace game {

namespace OptionDefine {

enum class OptionsNotice { ManagementNotice, PuzzleStamina, Cooking, TrayService, Customer };

}  // namespace OptionDefine

namespace OptionLocalDataManager {

bool GetOptionNotice(OptionDefine::OptionsNotice type);
// Turns it over, and tells how it stands now.
bool SetOptionNotice(OptionDefine::OptionsNotice type);

// Per cent.
int GetBGMVolume();
int GetSeVolume();
int GetVoiceVolume();
void SetBGMVolume(int volume);
void SetSeVolume(int volume);
void SetVoiceVolume(int volume);

// --- quiet hours ---
bool GetTimeOnOff();
// Turns them over, and tells how they stand now.
bool SetTimeOnOff();
int GetStartHour();
int GetStartMinute();
int GetEndHour();
int GetEndMinute();
void SetTimes(int startHour, int startMinute, int endHour, int endMinute);
// Whether a time, of the place where the player is, lies in them. Without a length they are none.
bool IsQuiet(base::DateTime time);

}  // namespace OptionLocalDataManager

}  // namespace game
