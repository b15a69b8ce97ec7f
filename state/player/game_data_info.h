#pragma once
// The player, as the server's replies leave them.

#include <memory>

namespace state {

class AdventureInfo;
class DeckInfo;
class EventPointInfo;
class EventScheduleInfo;
class FriendInfo;
class AvatarInfo;
class CafeInfo;
class FoodInfo;
class InventoryInfo;
class PresentBoxInfo;
class PuzzleStageInfo;
class TutorialInfo;
class UserInfo;
class VisitingCafeInfo;

// The root of the player's state. All members are always there. Replies fill them, screens read them, and no
// screen keeps a copy of what stands here. Main thread only.
struct GameDataInfo {
  static GameDataInfo& Inst();
  // Forgets the player, before somebody else logs in. Whoever still holds a member holds the old one.
  void Reset();

  std::shared_ptr<UserInfo> user;
  std::shared_ptr<DeckInfo> deck;
  std::shared_ptr<AvatarInfo> avatar;
  std::shared_ptr<PresentBoxInfo> present_box;
  std::shared_ptr<InventoryInfo> inventory;
  std::shared_ptr<CafeInfo> cafe_info;
  std::shared_ptr<FoodInfo> food_info;
  std::shared_ptr<PuzzleStageInfo> stage_info;
  std::shared_ptr<AdventureInfo> adventure;
  std::shared_ptr<FriendInfo> friend_info;
  std::shared_ptr<VisitingCafeInfo> visiting_cafe;
  std::shared_ptr<TutorialInfo> tutorial;
  std::shared_ptr<EventScheduleInfo> schedule_info;
  std::shared_ptr<EventPointInfo> event_point;

 private:
  GameDataInfo();
};

}  // namespace state
