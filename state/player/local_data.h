#pragma once
// Settings that are stored on this machine only, not on the server.

#include <cstdint>

#include "state/cafe/cafe_kinds.h"

namespace state {

struct ChosenOptions {
  // --- notices while the game isn't on the screen ---
  bool management_notice = true;      // from the publisher
  bool puzzle_stamina_notice = true;  // all hearts are back
  bool cooking_notice = true;         // everything is cooked
  bool tray_service_notice = true;    // all trays are empty
  bool customer_notice = true;        // a customer will leave soon
  bool friend_notice = true;
  bool event_notice = true;

  int se_volume = 100;  // per cent
  int bgm_volume = 100;
  int voice_volume = 100;

  // --- quiet hours: no notices from the start to the end, both included, also past midnight ---
  bool is_on_disable_notice_time = false;
  int start_time_hour = 0;
  int start_time_minute = 0;
  int end_time_hour = 0;
  int end_time_minute = 0;

  bool operator==(const ChosenOptions&) const = default;
};

// Questions that the player has turned off.
struct SkippedQuestions {
  bool tray_service_accept = false;
  bool dish_donate_with_furniture_storing = false;
  bool customer_out_with_mode_change = false;
  bool read_story_accept = false;
  bool save_furniture_layout = false;
  bool save_avatar = false;
  bool stock_cooking = false;
  bool cooking_help = false;

  bool operator==(const SkippedQuestions&) const = default;
};

// News that the player has looked at.
struct SeenNews {
  int64_t footprint = 0;  // DateTime::ticks of the newest one
  uint64_t user_id = 0;   // whose café has that level
  int level = 0;          // the last one that was celebrated

  bool operator==(const SeenNews&) const = default;
};

// Each record has a file of its own. If it is missing or damaged, the defaults apply. Main thread only.
namespace LocalData {

template <typename Record>
const Record& Get();
// Replaces what Get gives; a worker writes the file.
template <typename Record>
void Set(const Record& record);
// Writes all files, and returns once that is done. Call it before the program ends.
void Save();
// Reads the files again, as a new start does.
void ReadAgain();

}  // namespace LocalData

bool IsQuestionSkipped(SkippableQuestion question);
void SkipQuestion(SkippableQuestion question);

}  // namespace state
