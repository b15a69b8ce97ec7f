#include "game/story/adventure_creator.h"

#include "base/log.h"
#include "game/api/adventure_api.h"
#include "game/cafe/cafe_event_controller.h"
#include "game/story/adv_controller.h"
#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_stories.h"

namespace game {

void AdventureCreator::Create(uint64_t adventureId, std::function<void()> didEnd) {
  const wire::AdventureScript* script = master::GetAdventureScript(adventureId);
  if (!script || !AdventureModel::Exists(script->_script_name)) {
    base::LogWarning("There is no story {}", adventureId);
    return api::Tell(didEnd);
  }
  CafeEventController::Inst().TryLock();
  const auto play = [name = script->_script_name, didEnd] { AdvController::Create(name, didEnd); };
  if (TutorialManager::Util::IsExecuting() || GameDataInfo::Inst().Adventrue->IsRead(adventureId))
    return play();
  AdventureApi::Read(adventureId, play);
}

void AdventureCreator::CreateCard(uint64_t cardId, uint64_t level, std::function<void()> didEnd) {
  using wire::CardAdventure;
  const auto* story = master::First(&CardAdventure::_card_id, cardId, &CardAdventure::_card_level, level);
  if (story && story->_adventure_id != 0) return Create(story->_adventure_id, std::move(didEnd));
  api::Tell(didEnd);
}

}  // namespace game
