/*
 * Runs a story from the call that starts it to the callback that ends it. Create darkens the
 * screen and opens the story behind the curtain, CreateTutorial opens it at once; both go through
 * Open, which builds the model that the view's Init needs. ExitAdventure serves the skip window
 * and the exit command alike, and Leave destroys the controller and calls did_end_. The skip and
 * log windows share is_show_log_, so only one is open at a time.
 */
#include "game/story/adv_controller.h"

#include "base/log.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/coroutine.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/webview_banner_controller.h"
#include "game/story/adv_log.h"
#include "game/story/adv_view.h"
#include "game/story/adventure_audio_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/adventure_model.h"

namespace game {
namespace {

using EType = AdventureModel::EType;

constexpr float kSecondsToDarken = 0.5f, kSecondsToLeave = 2;

}  // namespace

COMPONENT(AdvController)

AdvController::AdvController() = default;
// Defined here because destroying model_ needs the complete AdventureModel.
AdvController::~AdvController() = default;

void AdvController::Describe(Description& d) {
  d.Fields<&AdvController::View_, &AdvController::Audio_>();
}

// --- the beginning ---

void AdvController::Create(const std::string& script, std::function<void()> didEnd) {
  if (!AdventureModel::Exists(script)) {
    // A missing story counts as ended, so that the caller can go on.
    base::LogWarning("There is no story {}", script);
    if (didEnd) didEnd();
    return;
  }
  WebviewBannerController::CloseBannerStatic();
  SceneFadeManager& curtain = SceneFadeManager::Create();
  // There is no story yet, so the callback is guarded by the curtain.
  curtain.FadeOut(kSecondsToDarken, Guard(&curtain, [&curtain, script, didEnd] {
                    AdvController& story = Open(EType::Normal, script, didEnd);
                    story.View_->Init(story, *story.model_, curtain);
                  }));
}

void AdvController::CreateTutorial(const std::string& script, std::function<void()> didEnd) {
  const std::string whole = "Tutorial/" + script;
  if (!AdventureModel::Exists(whole)) {
    base::LogWarning("There is no script {}", whole);
    return didEnd();
  }
  AdvController& story = Open(EType::Tutorial, whole, std::move(didEnd));
  story.View_->Init(story, *story.model_, {});
}

AdvController& AdvController::Open(EType type, const std::string& script, std::function<void()> didEnd) {
  auto& story = *InstantiateAs<AdvController>("BRM/UI/Adventure/Adventure");
  inst_ = story;
  story.model_ = std::make_unique<AdventureModel>(type, script);
  story.did_end_ = std::move(didEnd);
  story.hears_leaving_ = LifeCycleManager::Inst().DidLeave.Hear(Bind(&story, &AdvController::OpenLogWindow));
  CafeEventController::Inst().SetActiveAdventure(true);
  return story;
}

// --- windows ---

void AdvController::OpenSkipWindow() {
  if (!is_show_log_) Start(AskToSkip());
}

Routine AdvController::AskToSkip() {
  is_show_log_ = true;
  const bool yes = co_await Answer(
      UIDialog_YesNo::Open("物語を\nスキップしてよろしいですか？", false).SetCheckBox(false, false));
  is_show_log_ = false;
  if (yes) ExitAdventure();
}

void AdvController::OpenLogWindow() {
  // Tests and sets the flag in one step, so DidLeave adds no second window while either one is
  // open.
  if (std::exchange(is_show_log_, true)) return;
  AdvLogController::Create(model_->LogStrage(), Guard(this, [this] { is_show_log_ = false; }));
}

// --- the end ---

void AdvController::ExitAdventure() {
  // A second call, such as another exit during the fade, must not start the end again.
  if (std::exchange(has_ended_, true)) return;
  model_->End();
  View_->SetTouchBlock();
  if (model_->Type == EType::Tutorial) return Leave();
  SceneFadeManager& curtain = SceneFadeManager::Create();
  curtain.FadeOut(kSecondsToLeave, Guard(this, [this, &curtain] {
                    Audio_->Revert();
                    // Guarded by the curtain because Leave, below, destroys the story long before
                    // the light is back. TryUnlock thus comes after both fades, 2 + 2 seconds.
                    curtain.FadeIn(kSecondsToLeave, Guard(&curtain, [&curtain] {
                                     curtain.object().Destroy();
                                     CafeEventController::Inst().TryUnlock();
                                   }));
                    Leave();
                  }));
}

void AdvController::Leave() {
  // Moved to a local first, because the members must not be touched after DestroyNow.
  const std::function<void()> did_end = std::exchange(did_end_, nullptr);
  object().DestroyNow();
  if (did_end) did_end();
}

void AdvController::OnDestroy() {
  // Undoes the mark set in Open, here rather than in Leave so that it doesn't depend on the way
  // the controller goes.
  CafeEventController::Inst().SetActiveAdventure(false);
}

}  // namespace game
