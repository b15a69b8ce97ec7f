#pragma once
// The options, for their screens. Changes are saved at once and reported to the service for push messages.

#include "base/ticks.h"

namespace state {

enum class NoticeKind { ManagementNotice, PuzzleStamina, Cooking, TrayService, Customer };

namespace Options {

bool IsNoticeOn(NoticeKind type);
// Toggles it and returns the new state.
bool ToggleNotice(NoticeKind type);

// Per cent.
int GetBgmVolume();
int GetSeVolume();
int GetVoiceVolume();
void SetBgmVolume(int volume);
void SetSeVolume(int volume);
void SetVoiceVolume(int volume);

// --- quiet hours ---
bool HasQuietHours();
// Toggles them and returns the new state. If start and end are equal, sets them to a night's hours.
bool ToggleQuietHours();
int GetStartHour();
int GetStartMinute();
int GetEndHour();
int GetEndMinute();
void SetQuietHours(int start_hour, int start_minute, int end_hour, int end_minute);
// Whether a local time is within them; never if start and end are equal.
bool IsQuiet(base::DateTime time);

}  // namespace Options

}  // namespace state
