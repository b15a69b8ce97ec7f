/*
 * Builds the player's state with a default-made object behind each pointer and hands out the one
 * shared instance. Resetting swaps the objects themselves rather than clearing them, so code that
 * goes through Inst() each time sees the fresh state.
 */
#include "state/player/game_data_info.h"

#include "state/cafe/cafe_info.h"
#include "state/cards/deck_info.h"
#include "state/cooking/food_info.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/avatar_info.h"
#include "state/player/inventory_info.h"
#include "state/player/present_box_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_info.h"

namespace state {

GameDataInfo::GameDataInfo()
    : user(std::make_shared<UserInfo>()),
      deck(std::make_shared<DeckInfo>()),
      avatar(std::make_shared<AvatarInfo>()),
      present_box(std::make_shared<PresentBoxInfo>()),
      inventory(std::make_shared<InventoryInfo>()),
      cafe_info(std::make_shared<CafeInfo>()),
      food_info(std::make_shared<FoodInfo>()),
      stage_info(std::make_shared<PuzzleStageInfo>()),
      adventure(std::make_shared<AdventureInfo>()),
      friend_info(std::make_shared<FriendInfo>()),
      visiting_cafe(std::make_shared<VisitingCafeInfo>()),
      tutorial(std::make_shared<TutorialInfo>()),
      schedule_info(std::make_shared<EventScheduleInfo>()),
      event_point(std::make_shared<EventPointInfo>()) {}

GameDataInfo& GameDataInfo::Inst() {
  // Built on the first call. Its address never changes, so a reference from Inst() stays valid
  // across Reset().
  static GameDataInfo data;
  return data;
}

// The temporary's pointers are moved in; an old object lives on only while someone else still
// holds it.
void GameDataInfo::Reset() {
  *this = GameDataInfo();
}

}  // namespace state
