/*
 * Takes a story from the darkening of the scene to the moment when the caller goes on. Play and
 * PlayTutorial check that the script exists and then wait in Open, which builds the screen, gives
 * it its model and keeps the callback that ends the wait. ExitAdventure closes the story, and
 * Leave destroys the screen before it calls back. The windows for skipping and for the log share
 * one handle, so that neither opens while the other runs.
 */
#include "game/story/adventure_controller.h"

#include "base/log.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/story/adventure_audio_manager.h"
#include "game/story/adventure_view.h"
#include "game/story/screens.h"
#include "game/uikit/dialogs/answers.h"

namespace game {
namespace {

using Type = state::AdventureModel::Type;

constexpr float kSecondsToDarken = 0.5f, kSecondsToLeave = 2;

// Café events continue once the player sees the café again.
Outcome Uncover(Ref<SceneFadeManager> curtain) {
  co_await curtain->Lift(kSecondsToLeave);
  CafeEventController::Inst().Unlock();
  co_return true;
}

}  // namespace

COMPONENT(AdventureController)

AdventureController::AdventureController() = default;
AdventureController::~AdventureController() = default;

// --- the beginning ---

Outcome AdventureController::Play(std::string script) {
  if (!state::AdventureModel::Exists(script)) {
    base::LogWarning("There is no story {}", script);
    co_return false;
  }
  // Nothing on the scene is touched before the script is known to exist, so a wrong name leaves
  // everything as it was.
  WebViewBannerController::CloseBannerStatic();
  const Ref<SceneFadeManager> curtain = SceneFadeManager::Create();
  co_await curtain->FadeOut(kSecondsToDarken);
  co_return co_await Open(Type::Normal, script, curtain);
}

Outcome AdventureController::PlayTutorial(std::string script) {
  const std::string whole = "Tutorial/" + script;
  if (!state::AdventureModel::Exists(whole)) {
    base::LogWarning("There is no script {}", whole);
    co_return false;
  }
  co_return co_await Open(Type::Tutorial, whole, {});
}

Outcome AdventureController::Open(Type type, const std::string& script, Ref<SceneFadeManager> curtain) {
  return Called<bool>([&](auto tell) {
    auto& story = *InstantiateAs<AdventureController>("story/Adventure");
    inst_ = story;
    story.model_ = std::make_unique<state::AdventureModel>(type, script);
    story.tell_end_ = tell;
    // The handle is kept in the story, so that the log can open on this signal while the story
    // lives.
    story.hears_leaving_ =
        LifeCycleManager::Inst().did_leave.Hear(Bind(&story, &AdventureController::OpenLogWindow));
    CafeEventController::Inst().SetActiveAdventure(true);
    story.View_->Init(story, *story.model_, curtain);
  });
}

// --- windows ---

void AdventureController::OpenSkipWindow() {
  if (!IsCovered()) window_ = Start(AskToSkip());
}

Routine AdventureController::AskToSkip() {
  const bool yes = co_await SaysYes(UIDialogYesNo::Open("物語を\nスキップしてよろしいですか？"));
  if (yes) ExitAdventure();
}

void AdventureController::OpenLogWindow() {
  if (!IsCovered()) window_ = Start(ShowLog());
}

Routine AdventureController::ShowLog() {
  co_await Closed(game::Open(ShowAdventureLog{model_->Log()}));
}

// --- the end ---

void AdventureController::ExitAdventure() {
  // The skip window and the script's own exit both lead here; a second call must not end the model
  // or call back again.
  if (std::exchange(has_ended_, true)) return;
  model_->End();
  View_->SetTouchBlock();
  if (model_->type == Type::Tutorial) return Leave();
  Start([this]() -> Routine {
    SceneFadeManager& curtain = SceneFadeManager::Create();
    co_await curtain.FadeOut(kSecondsToLeave);
    Audio_->Revert();
    // Not awaited: the curtain lifts while Leave destroys this object. Uncover is a free function
    // that holds only the curtain, so it needs nothing from the story.
    Uncover(curtain);
    Leave();
  });
}

void AdventureController::Leave() {
  // The callback is moved to a local because DestroyNow takes the members with it. After that line
  // nothing of this object may be used.
  const std::function<void(bool)> tell_end = std::exchange(tell_end_, nullptr);
  object().DestroyNow();
  tell_end(true);
}

void AdventureController::OnDestroy() {
  CafeEventController::Inst().SetActiveAdventure(false);
}

}  // namespace game
