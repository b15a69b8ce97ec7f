#pragma once
// The state of the player, as the server's replies have left it.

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

// The root of the player's state. No member is ever null. Replies update them and screens read them; screens
// must not keep copies. Main thread only.
struct GameDataInfo {
  static GameDataInfo& Inst();
  // Resets everything before another player logs in. Members that were copied before keep the old state.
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
