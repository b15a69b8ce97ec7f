#include "game/story/adventure_controller.h"

#include "base/log.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/story/adventure_audio_manager.h"
#include "game/story/adventure_log_controller.h"
#include "game/story/adventure_view.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/adventure_model.h"

namespace game {
namespace {

using Type = state::AdventureModel::Type;

constexpr float kSecondsToDarken = 0.5f, kSecondsToLeave = 2;

// What waits in the café begins once the player sees it again.
Outcome Uncover(Ref<SceneFadeManager> curtain) {
  co_await curtain->Lift(kSecondsToLeave);
  CafeEventController::Inst().Unlock();
  co_return true;
}

}  // namespace

COMPONENT(AdventureController)

AdventureController::AdventureController() = default;
AdventureController::~AdventureController() = default;

void AdventureController::Describe(Description& d) {
  d.Fields<&AdventureController::View_, &AdventureController::Audio_>();
}

// --- the beginning ---

void AdventureController::Create(const std::string& script, std::function<void()> did_end) {
  if (!state::AdventureModel::Exists(script)) {
    base::LogWarning("There is no story {}", script);
    if (did_end) did_end();
    return;
  }
  WebViewBannerController::CloseBannerStatic();
  SceneFadeManager& curtain = SceneFadeManager::Create();
  curtain.Start([&curtain, script, did_end]() -> Routine {
    co_await curtain.FadeOut(kSecondsToDarken);
    AdventureController& story = Open(Type::Normal, script, did_end);
    story.View_->Init(story, *story.model_, curtain);
  });
}

void AdventureController::CreateTutorial(const std::string& script, std::function<void()> did_end) {
  const std::string whole = "Tutorial/" + script;
  if (!state::AdventureModel::Exists(whole)) {
    base::LogWarning("There is no script {}", whole);
    return did_end();
  }
  AdventureController& story = Open(Type::Tutorial, whole, std::move(did_end));
  story.View_->Init(story, *story.model_, {});
}

AdventureController& AdventureController::Open(Type type, const std::string& script,
                                               std::function<void()> did_end) {
  auto& story = *InstantiateAs<AdventureController>("story/Adventure");
  inst_ = story;
  story.model_ = std::make_unique<state::AdventureModel>(type, script);
  story.did_end_ = std::move(did_end);
  story.hears_leaving_ =
      LifeCycleManager::Inst().did_leave.Hear(Bind(&story, &AdventureController::OpenLogWindow));
  CafeEventController::Inst().SetActiveAdventure(true);
  return story;
}

// --- windows ---

void AdventureController::OpenSkipWindow() {
  if (!is_show_log_) Start(AskToSkip());
}

Routine AdventureController::AskToSkip() {
  is_show_log_ = true;
  const bool yes = co_await Answer(
      UIDialogYesNo::Open("物語を\nスキップしてよろしいですか？", false).SetCheckBox(false, false));
  is_show_log_ = false;
  if (yes) ExitAdventure();
}

void AdventureController::OpenLogWindow() {
  if (std::exchange(is_show_log_, true)) return;
  AdventureLogController::Create(model_->Log(), Guard(this, [this] { is_show_log_ = false; }));
}

// --- the end ---

void AdventureController::ExitAdventure() {
  if (std::exchange(has_ended_, true)) return;
  model_->End();
  View_->SetTouchBlock();
  if (model_->type == Type::Tutorial) return Leave();
  Start([this]() -> Routine {
    SceneFadeManager& curtain = SceneFadeManager::Create();
    co_await curtain.FadeOut(kSecondsToLeave);
    Audio_->Revert();
    Uncover(curtain);
    Leave();
  });
}

void AdventureController::Leave() {
  const std::function<void()> did_end = std::exchange(did_end_, nullptr);
  object().DestroyNow();
  if (did_end) did_end();
}

void AdventureController::OnDestroy() {
  CafeEventController::Inst().SetActiveAdventure(false);
}

}  // namespace game
