#include "game/cafe/cafe_welcome.h"

#include "engine/object/description.h"
#include "game/api/adventure_api.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/story/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/dialogs/touch_blocker.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master.h"
#include "wire/api/pages.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

bool IsRead(uint64_t adventure_id) {
  return state::GameDataInfo::Inst().adventure->IsRead(adventure_id);
}

// The opening story of the running event; 0 if there is none to read.
uint64_t GetFirstEventAdventure() {
  using wire::EventAdventure;
  using wire::SymbolDefine::EventAdventureFireable;
  const auto event = state::GameDataInfo::Inst().event_point->GetInSessionData();
  const auto* story = event ? state::master::First(&EventAdventure::_event_id, event->event_id,
                                                   &EventAdventure::_event_adventure_fireable_type,
                                                   static_cast<int32_t>(EventAdventureFireable::Opening))
                            : nullptr;
  return story && !IsRead(story->_adventure_id) ? uint64_t{story->_adventure_id} : 0;
}

}  // namespace

COMPONENT(CafeWelcome)

Routine CafeWelcome::Greet(bool has_news) {
  if (state::TutorialManager::IsRunning()) co_return;
  co_await OpenFirstAdventure();
  if (const uint64_t id = GetFirstEventAdventure()) Start(OfferAdventure(id));
  OfferPointStories();
  hears_ =
      state::GameDataInfo::Inst().event_point->did_update.Hear(Bind(this, &CafeWelcome::OfferPointStories));
  if (has_news) {
    co_await ShowNews();
  } else {
    AndroidInputManager::Inst().SetAction(nullptr);
  }
}

void CafeWelcome::OfferPointStories() {
  const auto festival = state::GameDataInfo::Inst().event_point->GetInSessionData();
  if (!festival) return;
  for (const uint64_t id : festival->GetUnlockedAdventures()) {
    festival->SetOffered(id);
    Start(OfferAdventure(id));
  }
}

Routine CafeWelcome::OpenFirstAdventure() {
  const auto* first_level = state::master::Get<wire::Level>(1);
  const uint64_t id = first_level ? uint64_t{first_level->_adventure_id} : 0;
  if (id == 0 || IsRead(id)) co_return;
  UIDialogYesNo& question = UIDialogYesNo::Open("メインストーリー第1話を読みますか？");
  question.SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await SaysYes(question);
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  if (yes) co_await PlayAdventure(id);
}

Routine CafeWelcome::ShowNews() {
  const auto turn = co_await CafeEventController::Inst().Turn();
  {
    const TouchBlocker nothing_else;  // the page would cover whatever the player has begun
    co_await Seconds(2.5f);
  }
  co_await UIDialogWebView::OpenWebView(wire::RequestWebViewTopIndex{});
  WebViewBannerController::OpenBannerStatic();
}

}  // namespace game
