/*
 * Plays a story on the screen. Init connects the parts and starts Play, which takes commands from
 * the model one after another and waits until the handler of each has ended. Meanwhile the button
 * handlers complete or dismiss the message, switch automatic reading, hide the frame, or ask the
 * controller for the log and the skip window. The flags is_reading_, is_auto_ and is_no_frame_
 * decide what a tap does.
 */
#include "game/story/adv_view.h"

#include "engine/object/description.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_mng.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adv_back_ground_controller.h"
#include "game/story/adv_buttons.h"
#include "game/story/adv_character_manager.h"
#include "game/story/adv_controller.h"
#include "game/story/adv_message.h"
#include "game/story/adv_name_controller.h"
#include "game/story/adventure_audio_manager.h"
#include "state/story/tutorial_manager.h"

namespace game {

COMPONENT(AdvView)

void AdvView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Fields<&AdvView::BgController_, &AdvView::MessageView_, &AdvView::CharaManager_,
           &AdvView::NameController_, &AdvView::ADVButtons_, &AdvView::ButtonVoicePlay_,
           &AdvView::ObjectSkipButton_, &AdvView::ObjTouchBlock_, &AdvView::touchPanel_,
           &AdvView::backBlackBoard_, &AdvView::SideBands_, &AdvView::HideTargets_,
           &AdvView::HideTargetsDescription_>();
  d.Handlers<&AdvView::OnClickTouch, &AdvView::OnClickFrameHide, &AdvView::OnClickFrameShow,
             &AdvView::OnClickSkip, &AdvView::OnClickLog, &AdvView::OnClickVoice>();
}

void AdvView::Init(AdvController& controller, AdventureModel& model, Ref<SceneFadeManager> curtain) {
  controller_ = controller;
  model_ = &model;
  curtain_ = curtain;
  SetHighPriority();
  // In front of the picture and of wipes, but behind all that opens later.
  SideBands_->SetOrder(PanelMain()->order());
  SideBands_->SetDepth(PanelMain()->depth() + 2);
  SideBands_->object().SetActive(AppMng::IsNeedSideBand());
  backBlackBoard_->SetActive(!TutorialManager::Util::IsExecuting());
  BgController_->ActiveBg(model.Type == AdventureModel::EType::Normal);
  ADVButtons_->Init(*this);
  NameController_->Hide();
  // The message view calls the first of these at once, so the voice button starts out disabled.
  // The second shows the button when the text is complete, but only if it was waiting for that.
  MessageView_->Init(Guard(this, [this] { SetVoiceButton(VoiceButton::Disable); }),
                     Guard(this,
                           [this] {
                             if (voice_button_ == VoiceButton::IsWaitingAppear)
                               SetVoiceButton(VoiceButton::Appearing);
                           }),
                     Guard(this, [this] {
                       // In automatic mode the end of the reading time counts as a tap, but not
                       // behind the open log.
                       if (is_auto_ && !controller_->IsShowLogView()) OnClickTouch();
                     }));
  // Last, because Play uses the model and its handlers the parts set up above.
  Start(Play());
}

Routine AdvView::Play() {
  for (;;) {
    // No further command is taken while the player is asked about quitting.
    co_await Until([] { return !AndroidInputManager::Inst().IsQuitDialog(); });
    const std::optional<StoryCommand> command = model_->Next();
    const auto found = command ? Commands().find(command->name) : Commands().end();
    if (found == Commands().end()) {
      // Reached when there is no command, and also when its name is unknown. Without this wait the
      // loop could spin within one frame and never give control back.
      co_await NextFrame();
    } else {
      co_await (this->*found->second)(*command);
    }
  }
}

void AdvView::OnAfterFrame(float) {
  // Another window may need the taps. After everything else, or the first tap after it would go through.
  const bool is_covered = AndroidInputManager::Inst().IsQuitDialog() || TutorialManager::Util::IsMaskCancel();
  touchPanel_->SetActive(!is_covered);
}

void AdvView::OnDestroy() {
  if (effect_) effect_->object().Destroy();
}

// Also ends automatic reading, so that messages don't go on by themselves while taps are blocked.
void AdvView::SetTouchBlock() {
  is_auto_ = false;
  ObjTouchBlock_->SetActive(true);
}

// --- buttons ---

void AdvView::OnClickTouch() {
  // A tap does one thing at a time. With the frame hidden, the first brings it back; the next
  // completes a message that is still being typed; the one after that hides the message and clears
  // is_reading_.
  if (is_no_frame_) return ToggleModeNoFrame(false);
  if (!is_reading_) return;
  if (!MessageView_->IsCoffee()) return MessageView_->FinishMessage();
  MessageView_->CoffeeClick();
  is_reading_ = false;
}

void AdvView::OnClickPlayAuto() {
  if (IsAllowed()) is_auto_ = true;
  // A message that is already complete may have used up its one call at the end of the reading
  // time, so it is dismissed here.
  if (MessageView_->IsCoffee()) OnClickTouch();
}

void AdvView::OnClickPlayManual() {
  if (IsAllowed()) is_auto_ = false;
}

void AdvView::OnClickFrameHide() {
  if (IsAllowed()) ToggleModeNoFrame(true);
}

void AdvView::OnClickFrameShow() {
  if (IsAllowed()) ToggleModeNoFrame(false);
}

void AdvView::OnClickSkip() {
  if (!is_busy_ && !selection_) controller_->OpenSkipWindow();
}

void AdvView::OnClickLog() {
  if (IsAllowed()) controller_->OpenLogWindow();
}

void AdvView::OnClickVoice() {
  // An empty log has no last element to read.
  if (model_->LogStrage().empty()) return;
  const AdvLogElement& last = model_->LogStrage().back();
  controller_->Audio().VoicePlay(last.VoiceQue, last.VoiceFile);
}

void AdvView::SetVoiceButton(VoiceButton state) {
  voice_button_ = state;
  // IsWaitingAppear leaves the button as it is; Appearing shows it, and another state hides it.
  if (state != VoiceButton::IsWaitingAppear) ButtonVoicePlay_->SetActive(state == VoiceButton::Appearing);
}

void AdvView::ToggleModeNoFrame(bool on) {
  // Does nothing if the mode is already set, so FocusForce isn't called twice without a
  // FocusRevert between.
  if (std::exchange(is_no_frame_, on) == on) return;
  if (selection_) selection_->object().SetActive(!on);
  if (on) {
    CharaManager_->FocusForce();
  } else {
    CharaManager_->FocusRevert();
  }
  for (const Ref<Object>& target : HideTargets_) target->SetActive(!on);
}

}  // namespace game
