#include "state/player/game_data_info.h"

#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/deck_info.h"
#include "state/cooking/game_data_food_info.h"
#include "state/friends/friend_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/game_data_present_box_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_info.h"

namespace game {

GameDataInfo::GameDataInfo()
    : User(std::make_shared<UserInfo>()),
      Deck(std::make_shared<DeckInfo>()),
      Avatar(std::make_shared<GameDataAvatarInfo>()),
      PresentBox(std::make_shared<GameDataPresentBoxInfo>()),
      Inventory(std::make_shared<GameDataInventoryInfo>()),
      CafeInfo(std::make_shared<GameDataCafeInfo>()),
      FoodInfo(std::make_shared<GameDataFoodInfo>()),
      StageInfo(std::make_shared<GameDataPuzzleStageInfo>()),
      Adventrue(std::make_shared<AdventureInfo>()),
      FriendInfo(std::make_shared<FriendDataInfo>()),
      VisittingCafe(std::make_shared<VisittingCafeInfo>()),
      Tutorial(std::make_shared<TutorialInfo>()),
      ScheduleInfo(std::make_shared<EventScheduleInfo>()),
      EventPoint(std::make_shared<EventPointInfo>()) {}

GameDataInfo& GameDataInfo::Inst() {
  static GameDataInfo data;
  return data;
}

void GameDataInfo::Reset() {
  *this = GameDataInfo();
}

}  // namespace game
