/*
 * Starts stories by id, has them marked as read and holds the café's events back. CreateCard finds
 * the id for a card's level and passes it to Create; Offer asks the player first and calls Create
 * only on a yes. Create takes the café's lock, and the controller's Uncover releases it after the
 * curtain has lifted.
 */
#include "game/story/adventure_creator.h"

#include <fmt/format.h>

#include "base/log.h"
#include "game/api/adventure_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/story/adventure_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_stories.h"

namespace game {

void AdventureCreator::Create(uint64_t adventure_id, std::function<void()> did_end) {
  const wire::AdventureScript* script = state::master::GetAdventureScript(adventure_id);
  // Tested before the lock is taken, so a story that cannot play leaves no lock behind.
  if (!script || !state::AdventureModel::Exists(script->_script_name)) {
    base::LogWarning("There is no story {}", adventure_id);
    return api::Tell(did_end);
  }
  CafeEventController::Inst().Lock();
  // Name and callback are copied, since play may run only after Read has its answer.
  const auto play = [name = script->_script_name, did_end] { AdventureController::Create(name, did_end); };
  if (state::TutorialManager::Util::IsExecuting() ||
      state::GameDataInfo::Inst().adventure->IsRead(adventure_id))
    return play();
  AdventureApi::Read(adventure_id, play);
}

void AdventureCreator::CreateCard(uint64_t card_id, uint64_t level, std::function<void()> did_end) {
  using wire::CardAdventure;
  const auto* story =
      state::master::First(&CardAdventure::_card_id, card_id, &CardAdventure::_card_level, level);
  // An id of 0 counts as no story, just like a missing row.
  if (story && story->_adventure_id != 0) return Create(story->_adventure_id, std::move(did_end));
  api::Tell(did_end);
}

Routine AdventureCreator::Offer(uint64_t id) {
  // Held in a local until the routine ends, thus through the question and the whole story.
  const auto turn = co_await CafeEventController::Inst().Turn();
  UIDialogYesNo& question = UIDialogYesNo::Open(
      fmt::format("「{}」を読みますか？\n[F02E00]※シナリオ再生中もカフェの時間は\n経過していきます。\n"
                  "スキップしたストーリーは\nあとで読むことが出来ます。",
                  state::master::NameOf<wire::Adventure>(id, &wire::Adventure::_title_name)),
      false);
  question.SetTitle("確認").SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await Answer(question);
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  if (yes) co_await Called([id](auto ended) { Create(id, ended); });
}

}  // namespace game
