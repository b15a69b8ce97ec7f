// Plays the stories of the master data, and marks them as read.

#include <fmt/format.h>

#include <cstdint>
#include <string>

#include "base/log.h"
#include "game/api/adventure_api.h"
#include "game/frame/cafe_events.h"
#include "game/story/adventure_screen.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/story/adventures.h"
#include "state/story/tutorials.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_stories.h"

namespace game {

Outcome PlayAdventure(wire::Id<wire::Adventure> adventure) {
  const wire::AdventureScript* row = state::master::FindAdventureScript(adventure);
  // An unknown id leaves the name empty, so the one test below handles a missing row and a missing
  // script alike.
  const std::string script = row ? row->_script_name : "";
  if (!state::AdventureReader::Exists(script)) {
    base::LogWarning("There is no story {}", adventure);
    co_return false;
  }
  // Created only after the early return, and kept until the coroutine ends, so it spans the call
  // to the server as well as the whole story.
  const CafeEventsHeld story;
  // A story that is already read, or one inside a tutorial, is played without another call.
  const bool is_news = !state::Tutorials::IsRunning() && !state::ThePlayer().adventures->IsRead(adventure);
  // This is finished before the first scene, so a story that is broken off halfway still counts as
  // read.
  if (is_news) co_await AdventureApi::Read(adventure);
  co_return co_await AdventureScreen::Play(script);
}

Outcome PlayEpisode(wire::Id<wire::Card> card, int friendship) {
  using wire::CardAdventure;
  const auto* episode = state::master::Find(&CardAdventure::_card_id, card, &CardAdventure::_card_level,
                                            static_cast<uint64_t>(friendship));
  // The tests run from left to right: without a row, or with an adventure id of 0, the result is
  // false and nothing is played.
  co_return episode && episode->_adventure_id != 0 && co_await PlayAdventure(episode->_adventure_id);
}

Routine OfferAdventure(wire::Id<wire::Adventure> adventure) {
  // `turn` lives until the routine ends, thus through the question and the story.
  const auto turn = co_await TheCafeEvents().Turn();
  YesNoWindow& question = YesNoWindow::Open(
      fmt::format("{}を読みますか？\n[F02E00]※シナリオ再生中もカフェの時間は\n経過していきます。\n"
                  "スキップしたストーリーは\nあとで読むことが出来ます。",
                  state::master::NameOf<wire::Adventure>(adventure, &wire::Adventure::_title_name)));
  question.SetTitle("確認").SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await SaysYes(question);
  // Comes before the answer is used, so that skipping marks the story too.
  co_await AdventureApi::Read(adventure);
  if (yes) co_await PlayAdventure(adventure);
}

}  // namespace game
