/*
 * Creates a story's screen over the running scene, owns the script's reader and takes the screen
 * down again. Play and PlayTutorial check the script and meet in Open, whose outcome is settled
 * only when Leave calls the stored tell_end_. In between, window_ holds the skip question or the
 * log, one at a time. ExitAdventure starts the end: a normal story darkens, gives the music back
 * and leaves, while a tutorial leaves at once.
 */
#include "game/story/adventure_screen.h"

#include <utility>

#include "base/log.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_events.h"
#include "game/frame/life_cycle.h"
#include "game/frame/news_tab.h"
#include "game/frame/scene_change.h"
#include "game/story/adventure_sound.h"
#include "game/story/adventure_teller.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"

namespace game {
namespace {

using Type = state::AdventureReader::Type;

constexpr float kSecondsToDarken = 0.5f, kSecondsToLeave = 2;

// Café events continue once the player sees the café again.
Outcome Uncover(Ref<Curtain> curtain) {
  // Lives in the routine's own frame and so lasts until the curtain is up, although the screen and
  // its no_interruption_ are gone by then.
  const CafeEventsHeld covered;
  co_await curtain->Lift(kSecondsToLeave);
  co_return true;
}

}  // namespace

COMPONENT(AdventureScreen)

AdventureScreen::AdventureScreen() = default;
AdventureScreen::~AdventureScreen() = default;

// --- the beginning ---

Outcome AdventureScreen::Play(std::string script) {
  // Checked before anything is touched, so a missing script leaves the scene as it was.
  if (!state::AdventureReader::Exists(script)) {
    base::LogWarning("There is no story {}", script);
    co_return false;
  }
  NewsTab::PutAway();
  const Ref<Curtain> curtain = Curtain::Create();
  co_await curtain->Darken(kSecondsToDarken);
  co_return co_await Open(Type::Normal, script, curtain);
}

Outcome AdventureScreen::PlayTutorial(std::string script) {
  // For example, "Intro" becomes "Tutorial/Intro".
  const std::string whole = "Tutorial/" + script;
  if (!state::AdventureReader::Exists(whole)) {
    base::LogWarning("There is no script {}", whole);
    co_return false;
  }
  co_return co_await Open(Type::Tutorial, whole, {});
}

Outcome AdventureScreen::Open(Type type, const std::string& script, Ref<Curtain> curtain) {
  return Called<bool>([&](auto tell) {
    auto& story = *InstantiateAs<AdventureScreen>("story/AdventureScreen");
    inst_ = story;
    story.reader_ = std::make_unique<state::AdventureReader>(type, script);
    story.tell_end_ = tell;
    story.hears_leaving_ = TheLifeCycle().did_leave.Hear(Bind(&story, &AdventureScreen::OpenLogWindow));
    // Comes last, because Init starts the telling: ExitAdventure needs the reader, and Leave needs
    // tell_end_.
    story.View_->Init(story, *story.reader_, curtain);
  });
}

// --- windows ---

void AdventureScreen::OpenSkipWindow() {
  // Both windows share window_, so a request while either is open is dropped, not queued.
  if (!IsCovered()) window_ = Start(AskToSkip());
}

Routine AdventureScreen::AskToSkip() {
  const bool yes = co_await SaysYes(YesNoWindow::Open("物語を\nスキップしてよろしいですか？"));
  if (yes) ExitAdventure();
}

void AdventureScreen::OpenLogWindow() {
  if (!IsCovered()) window_ = Start(ShowLog());
}

Routine AdventureScreen::ShowLog() {
  // The qualifier is needed: inside the class, plain Open would find the static member.
  co_await Closed(game::Open(ShowAdventureLog{reader_->Log()}));
}

// --- the end ---

void AdventureScreen::ExitAdventure() {
  // The exchange sets the flag and returns its old value, so a second request during the two
  // seconds of darkening does nothing.
  if (std::exchange(has_ended_, true)) return;
  reader_->End();
  View_->SetTouchBlock();
  if (reader_->type == Type::Tutorial) return Leave();
  Start([this]() -> Routine {
    Curtain& curtain = Curtain::Create();
    co_await curtain.Darken(kSecondsToLeave);
    // Must happen before Leave, which destroys this object.
    Audio_->Revert();
    // Not awaited: the story's outcome comes while the curtain is still lifting.
    Uncover(curtain);
    Leave();
  });
}

void AdventureScreen::Leave() {
  // Moved to a local variable first, since DestroyNow takes the members with it. The call comes
  // last, so the caller goes on only after the screen has been destroyed.
  const std::function<void(bool)> tell_end = std::exchange(tell_end_, nullptr);
  object().DestroyNow();
  tell_end(true);
}

}  // namespace game
