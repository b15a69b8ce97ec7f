#include "game/story/adventure_view.h"

#include "engine/object/description.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adventure_audio_manager.h"
#include "game/story/adventure_background_controller.h"
#include "game/story/adventure_buttons.h"
#include "game/story/adventure_character_manager.h"
#include "game/story/adventure_controller.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_name_controller.h"
#include "state/story/tutorial_manager.h"

namespace game {

COMPONENT(AdventureView)

void AdventureView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Fields<&AdventureView::BackgroundController_, &AdventureView::MessageView_,
           &AdventureView::CharacterManager_, &AdventureView::NameController_,
           &AdventureView::AdventureButtons_, &AdventureView::ButtonVoicePlay_,
           &AdventureView::ObjectSkipButton_, &AdventureView::ObjectTouchBlock_, &AdventureView::TouchPanel_,
           &AdventureView::BackBlackBoard_, &AdventureView::SideBands_, &AdventureView::HideTargets_,
           &AdventureView::HideTargetsDescription_>();
  d.Handlers<&AdventureView::OnClickTouch, &AdventureView::OnClickFrameHide, &AdventureView::OnClickFrameShow,
             &AdventureView::OnClickSkip, &AdventureView::OnClickLog, &AdventureView::OnClickVoice>();
}

void AdventureView::Init(AdventureController& controller, state::AdventureModel& model,
                         Ref<SceneFadeManager> curtain) {
  controller_ = controller;
  model_ = &model;
  curtain_ = curtain;
  SetHighPriority();
  // In front of the picture and of wipes, but behind all that opens later.
  SideBands_->SetOrder(PanelMain()->order());
  SideBands_->SetDepth(PanelMain()->depth() + 2);
  BackBlackBoard_->SetActive(!state::TutorialManager::Util::IsExecuting());
  BackgroundController_->ActiveBackground(model.type == state::AdventureModel::Type::Normal);
  AdventureButtons_->Init(*this);
  NameController_->Hide();
  MessageView_->Init(Guard(this, [this] { SetVoiceButton(VoiceButton::Disable); }),
                     Guard(this,
                           [this] {
                             if (voice_button_ == VoiceButton::IsWaitingAppear)
                               SetVoiceButton(VoiceButton::Appearing);
                           }),
                     Guard(this, [this] {
                       if (is_auto_ && !controller_->IsShowLogView()) OnClickTouch();
                     }));
  Start(Play());
}

Routine AdventureView::Play() {
  for (;;) {
    co_await Until([] { return !AndroidInputManager::Inst().IsQuitDialog(); });
    const std::optional<state::StoryCommand> command = model_->Next();
    const auto found = command ? Commands().find(command->name) : Commands().end();
    if (found == Commands().end()) {
      co_await NextFrame();
    } else {
      co_await (this->*found->second)(*command);
    }
  }
}

void AdventureView::OnAfterFrame(float) {
  // Another window may need the taps. After everything else, or the first tap after it would go through.
  const bool is_covered =
      AndroidInputManager::Inst().IsQuitDialog() || state::TutorialManager::Util::IsMaskCancel();
  TouchPanel_->SetActive(!is_covered);
}

void AdventureView::OnDestroy() {
  if (effect_) effect_->object().Destroy();
}

void AdventureView::SetTouchBlock() {
  is_auto_ = false;
  ObjectTouchBlock_->SetActive(true);
}

// --- buttons ---

void AdventureView::OnClickTouch() {
  if (is_no_frame_) return ToggleModeNoFrame(false);
  if (!is_reading_) return;
  if (!MessageView_->IsCoffee()) return MessageView_->FinishMessage();
  MessageView_->CoffeeClick();
  is_reading_ = false;
}

void AdventureView::OnClickPlayAuto() {
  if (IsAllowed()) is_auto_ = true;
  if (MessageView_->IsCoffee()) OnClickTouch();
}

void AdventureView::OnClickPlayManual() {
  if (IsAllowed()) is_auto_ = false;
}

void AdventureView::OnClickFrameHide() {
  if (IsAllowed()) ToggleModeNoFrame(true);
}

void AdventureView::OnClickFrameShow() {
  if (IsAllowed()) ToggleModeNoFrame(false);
}

void AdventureView::OnClickSkip() {
  if (!is_busy_ && !selection_) controller_->OpenSkipWindow();
}

void AdventureView::OnClickLog() {
  if (IsAllowed()) controller_->OpenLogWindow();
}

void AdventureView::OnClickVoice() {
  if (model_->Log().empty()) return;
  const state::AdventureLogElement& last = model_->Log().back();
  controller_->Audio().VoicePlay(last.voice_cue, last.voice_file);
}

void AdventureView::SetVoiceButton(VoiceButton state) {
  voice_button_ = state;
  if (state != VoiceButton::IsWaitingAppear) ButtonVoicePlay_->SetActive(state == VoiceButton::Appearing);
}

void AdventureView::ToggleModeNoFrame(bool on) {
  if (std::exchange(is_no_frame_, on) == on) return;
  if (selection_) selection_->object().SetActive(!on);
  if (on) {
    CharacterManager_->FocusForce();
  } else {
    CharacterManager_->FocusRevert();
  }
  for (const Ref<Object>& target : HideTargets_) target->SetActive(!on);
}

}  // namespace game
