#include "game/story/adventure_creator.h"

#include <fmt/format.h>

#include "base/log.h"
#include "game/api/adventure_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/story/adv_controller.h"
#include "game/uikit/dialogs/answers.h"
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

namespace {

Routine AskWhetherToRead(uint64_t id, std::function<void()> didEnd) {
  UIDialog_YesNo& question = UIDialog_YesNo::Open(
      fmt::format("{}を読みますか？\n[F02E00]※シナリオ再生中もカフェの時間は\n経過していきます。\n"
                  "スキップしたストーリーは\nあとで読むことが出来ます。",
                  master::NameOf<wire::Adventure>(id, &wire::Adventure::_title_name)),
      false);
  question.SetTitle("確認").SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await Answer(question);
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  if (yes) co_await Called([id](auto ended) { AdventureCreator::Create(id, ended); });
  didEnd();
}

}  // namespace

void AdventureCreator::Offer(uint64_t adventureId) {
  CafeEventController& events = CafeEventController::Inst();
  events.SetEvent(
      [&events, adventureId](auto didEnd) { events.Start(AskWhetherToRead(adventureId, didEnd)); }, true);
}

}  // namespace game
