#pragma once
// What the player has chosen on this machine, and the server never hears of.

#include "state/cafe/cafe_define.h"

namespace game {

struct Local_Option {
  // --- notices while the game isn't on the screen ---
  bool Management_Notice = true;     // from those who run the game
  bool PuzzleStamina_Notice = true;  // all hearts are back
  bool Cooking_Notice = true;        // everything is cooked
  bool TrayService_Notice = true;    // all trays are empty
  bool Customer_Notice = true;       // a guest will leave soon
  bool Friend_Notice = true;
  bool Event_Notice = true;

  int SE_Volume = 100;  // per cent
  int BGM_Volume = 100;
  int Voice_Volume = 100;

  // --- quiet hours: no notices from the start to the end, both included, also past midnight ---
  bool IsOnDisableNoticeTime = false;
  int StartTime_Hour = 0;
  int StartTime_Minute = 0;
  int EndTime_Hour = 0;
  int EndTime_Minute = 0;

  bool operator==(const Local_Option&) const = default;
};

// Questions that the player doesn't want to see again.
struct Local_DialogState {
  bool TrayServiceAccept = false;
  bool DishDonateWithFurnitureStoraging = false;
  bool CustomerOutWithModeChange = false;
  bool ReadStoryAccept = false;
  bool SaveFurnitureLayout = false;
  bool SaveAvatar = false;
  bool StockCooking = false;

  bool operator==(const Local_DialogState&) const = default;
};

// Each of the two is a file of its own; a missing or damaged one counts as new. Main thread only.
namespace LocalData {

template <typename Record>
const Record& GetData();
// Keeps a changed copy; the file follows beside the main thread.
template <typename Record>
void UpdateData(const Record& record);
// Before the program ends: returns once the files are written.
void Save();
// Reads the files again, as a new start does.
void Init();

}  // namespace LocalData

bool GetDialogState(CafeDefine::DialogSkipView question);
void SetDialogState(CafeDefine::DialogSkipView question);

}  // namespace game
