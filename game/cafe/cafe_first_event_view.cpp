/*
 * Decides what the player is offered on entering the café, and in which order. Offer first asks
 * about the story of the first level and waits until it is over, then offers the opening story of
 * the running event and those earned in it, and finally queues the web view with the news. The web
 * view goes through the café's event queue, so it waits for its turn there. Later changes to the
 * event's points bring further offers.
 */
#include "game/cafe/cafe_first_event_view.h"

#include "engine/object/description.h"
#include "game/api/adventure_api.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/coroutine.h"
#include "game/frame/dialog_web_view.h"
#include "game/frame/webview_banner_controller.h"
#include "game/story/adventure_creator.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"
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

bool IsRead(uint64_t adventureId) {
  return GameDataInfo::Inst().Adventrue->IsRead(adventureId);
}

// The story that opens with the running event; 0 if there is none to read.
uint64_t GetFirstEventAdventure() {
  using wire::EventAdventure;
  using wire::SymbolDefine::EventAdventureFireable;
  // Without a running event the search is skipped and the null story leads to 0, the same result
  // as for a story already read.
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  const auto* story = event ? master::First(&EventAdventure::_event_id, event->EventId,
                                            &EventAdventure::_event_adventure_fireable_type,
                                            static_cast<int32_t>(EventAdventureFireable::Opening))
                            : nullptr;
  return story && !IsRead(story->_adventure_id) ? uint64_t{story->_adventure_id} : 0;
}

}  // namespace

COMPONENT(CafeFirstEventView)

Routine CafeFirstEventView::Offer(bool isShowWebView) {
  // During a tutorial nothing is offered, and the later updates aren't listened to either.
  if (TutorialManager::Util::IsExecuting()) co_return;
  co_await OpenFirstAdventure();
  if (const uint64_t id = GetFirstEventAdventure()) AdventureCreator::Offer(id);
  // Called once directly for stories earned before now; the subscription below covers only the
  // updates that follow.
  OfferPointStories();
  hears_ =
      GameDataInfo::Inst().EventPoint->DidUpdate.Hear(Bind(this, &CafeFirstEventView::OfferPointStories));
  if (isShowWebView) {
    OpenCafeInfoWebview();
  } else {
    AndroidInputManager::Inst().actionEntry(nullptr);
  }
}

void CafeFirstEventView::OfferPointStories() {
  const auto festival = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (!festival) return;
  for (const uint64_t id : festival->GetCleardEventAdventure()) {
    // Registered before it is offered, because each update runs this method again.
    festival->SetRegisterdEventAdventure(id);
    AdventureCreator::Offer(id);
  }
}

Routine CafeFirstEventView::OpenFirstAdventure() {
  const auto* first_level = master::Get<wire::Level>(1);
  // A missing row gives 0, which the next line treats like a level without a story.
  const uint64_t id = first_level ? uint64_t{first_level->_adventure_id} : 0;
  if (id == 0 || IsRead(id)) co_return;
  UIDialog_YesNo& question = UIDialog_YesNo::Open("メインストーリー第1話を読みますか？", false);
  question.SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await Answer(question);
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  // After a skip there is nothing to play, so Offer goes on at once. Otherwise it waits until the
  // story has ended.
  if (!yes) co_return;
  co_await Called([id](auto ended) { AdventureCreator::Create(id, ended); });
}

void CafeFirstEventView::OpenCafeInfoWebview() {
  CafeEventController::Inst().SetEvent(Guard(this,
                                             [this](auto didEnd) {
                                               // Set before the delay, so that it already holds
                                               // during the 2.5 seconds in which no web view is
                                               // open yet.
                                               InputManager::Inst().SetButtonExInvalidByWebViewWait(true);
                                               WaitFunc(*this, 2.5f, [didEnd] {
                                                 Dialog_WebView::OpenWebView(
                                                     wire::RequestWebViewTopIndex{}, [didEnd] {
                                                       // Runs when the web view reports back. The banner
                                                       // returns first, and then didEnd frees the queue for
                                                       // the next event; without that call the event would
                                                       // go on counting as running while the callback is
                                                       // held.
                                                       WebviewBannerController::OpenBannerStatic();
                                                       didEnd();
                                                     });
                                               });
                                             }),
                                       true);
}

}  // namespace game
