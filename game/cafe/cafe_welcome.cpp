/*
 * Greets the player in the café with stories and news, unless a tutorial is running. The question
 * about the first story is awaited, so the rest begins only after it is settled; event stories are
 * then started without waiting, and the news page comes last. Later event updates lead back to
 * OfferPointStories.
 */
#include "game/cafe/cafe_welcome.h"

#include <cstdint>

#include "engine/object/description.h"
#include "game/api/adventure_api.h"
#include "game/frame/back_key.h"
#include "game/frame/cafe_events.h"
#include "game/frame/news_tab.h"
#include "game/frame/web_window.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/touch_blocker.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/story/adventures.h"
#include "state/story/tutorials.h"
#include "state/tables/master.h"
#include "wire/api/pages.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

bool IsRead(wire::Id<wire::Adventure> adventure_id) {
  return state::ThePlayer().adventures->IsRead(adventure_id);
}

// The opening story of the running event; 0 if there is none to read.
wire::Id<wire::Adventure> FindOpeningStory() {
  using wire::EventAdventure;
  using wire::EventAdventureFireable;
  const auto event = state::ThePlayer().events->Running();
  const auto* story = event ? state::master::Find(&EventAdventure::_event_id, event->event_id,
                                                  &EventAdventure::_event_adventure_fireable_type,
                                                  static_cast<int32_t>(EventAdventureFireable::Opening))
                            : nullptr;
  // 0 stands for no event, no opening story and one already read, so the caller needs just one
  // test.
  return story && !IsRead(story->_adventure_id) ? story->_adventure_id : 0;
}

}  // namespace

COMPONENT(CafeWelcome)

Routine CafeWelcome::Greet(bool has_news) {
  if (state::Tutorials::IsRunning()) co_return;
  co_await OpenFirstAdventure();
  // Started, not awaited, so an open offer does not hold up the steps below.
  if (const auto id = FindOpeningStory()) Start(OfferAdventure(id));
  OfferPointStories();
  // Stories that are unlocked while the player stays in the café are offered through this.
  hears_ = state::ThePlayer().events->did_update.Hear(Bind(this, &CafeWelcome::OfferPointStories));
  if (has_news) {
    co_await ShowNews();
  } else {
    // With no news page to come, the back key's action is cleared here.
    TheBackKey().SetAction(nullptr);
  }
}

void CafeWelcome::OfferPointStories() {
  const auto festival = state::ThePlayer().events->Running();
  if (!festival) return;
  for (const auto id : festival->GetUnlockedAdventures()) {
    // Marked before the offer starts, so the mark is set even while the player has yet to answer.
    festival->SetOffered(id);
    Start(OfferAdventure(id));
  }
}

Routine CafeWelcome::OpenFirstAdventure() {
  const auto* first_level = state::master::Find<wire::Level>(1);
  const wire::Id<wire::Adventure> id = first_level ? first_level->_adventure_id : 0;
  // Covers a missing level row and a level without a story, both of which give 0.
  if (id == 0 || IsRead(id)) co_return;
  YesNoWindow& question = YesNoWindow::Open("メインストーリー第1話を読みますか？");
  question.SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await SaysYes(question);
  // Sent for both answers and before the story plays, so leaving the story halfway does not bring
  // the question back.
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  if (yes) co_await PlayAdventure(id);
}

Routine CafeWelcome::ShowNews() {
  // Held until the routine ends, so it also covers the pause, the page and the news tab.
  const auto turn = co_await TheCafeEvents().Turn();
  {
    // Lasts for the pause only; the block ends it before the page opens, which needs touches
    // itself.
    const TouchBlocker nothing_else;  // the page would cover whatever the player has begun
    co_await Seconds(2.5f);
  }
  co_await WebWindow::OpenPage(wire::RequestWebViewTopIndex{});
  NewsTab::BringBack();
}

}  // namespace game
