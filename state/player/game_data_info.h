#pragma once
// The player, as the server's replies leave them.

#include <memory>

namespace game {

class AdventureInfo;
class DeckInfo;
class EventPointInfo;
class EventScheduleInfo;
class FriendDataInfo;
class GameDataAvatarInfo;
class GameDataCafeInfo;
class GameDataFoodInfo;
class GameDataInventoryInfo;
class GameDataPresentBoxInfo;
class GameDataPuzzleStageInfo;
class TutorialInfo;
class UserInfo;
class VisittingCafeInfo;

// The root of the player's state. All members are always there. Replies fill them, screens read them, and no
// screen keeps a copy of what stands here. Main thread only.
struct GameDataInfo {
  static GameDataInfo& Inst();
  // Forgets the player, before somebody else logs in. Whoever still holds a member holds the old one.
  void Reset();

  std::shared_ptr<UserInfo> User;
  std::shared_ptr<DeckInfo> Deck;
  std::shared_ptr<GameDataAvatarInfo> Avatar;
  std::shared_ptr<GameDataPresentBoxInfo> PresentBox;
  std::shared_ptr<GameDataInventoryInfo> Inventory;
  std::shared_ptr<GameDataCafeInfo> CafeInfo;
  std::shared_ptr<GameDataFoodInfo> FoodInfo;
  std::shared_ptr<GameDataPuzzleStageInfo> StageInfo;
  std::shared_ptr<AdventureInfo> Adventrue;
  std::shared_ptr<FriendDataInfo> FriendInfo;
  std::shared_ptr<VisittingCafeInfo> VisittingCafe;
  std::shared_ptr<TutorialInfo> Tutorial;
  std::shared_ptr<EventScheduleInfo> ScheduleInfo;
  std::shared_ptr<EventPointInfo> EventPoint;

 private:
  GameDataInfo();
};

}  // namespace game
