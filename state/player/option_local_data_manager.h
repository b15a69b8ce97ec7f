#pragma once
// The options, as the option screens change them. Every change is kept at once, and the service that sends
// messages to players follows.

#include "base/ticks.h"

namespace state {

namespace OptionDefine {

enum class OptionsNotice { ManagementNotice, PuzzleStamina, Cooking, TrayService, Customer };

}  // namespace OptionDefine

namespace OptionLocalDataManager {

bool IsNoticeOn(OptionDefine::OptionsNotice type);
// Turns it over, and tells how it stands now.
bool ToggleNotice(OptionDefine::OptionsNotice type);

// Per cent.
int GetBgmVolume();
int GetSeVolume();
int GetVoiceVolume();
void SetBgmVolume(int volume);
void SetSeVolume(int volume);
void SetVoiceVolume(int volume);

// --- quiet hours ---
bool HasQuietHours();
// Turns them over, and tells how they stand now. Without a length they become a night's.
bool ToggleQuietHours();
int GetStartHour();
int GetStartMinute();
int GetEndHour();
int GetEndMinute();
void SetQuietHours(int start_hour, int start_minute, int end_hour, int end_minute);
// Whether a time, of the place where the player is, lies in them. Without a length they are none.
bool IsQuiet(base::DateTime time);

}  // namespace OptionLocalDataManager

}  // namespace state
