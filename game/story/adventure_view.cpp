/*
 * Drives a story from its model's commands: Play fetches one, looks up its routine by name and
 * finishes it before fetching another. The click handlers share flags with that loop: is_reading_
 * stays set while a message waits, and is_busy_ blocks most clicks unless a selection is open.
 * Requests for the skip and log windows go on to the controller. Init hands over the controller
 * and the model, so nothing else may run before it.
 */
#include "game/story/adventure_view.h"

#include "engine/object/description.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adventure_audio_manager.h"
#include "game/story/adventure_background_controller.h"
#include "game/story/adventure_character_manager.h"
#include "game/story/adventure_controller.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_name_controller.h"
#include "state/story/tutorial_manager.h"

namespace game {

COMPONENT(AdventureView)

void AdventureView::Init(AdventureController& controller, state::AdventureModel& model,
                         Ref<SceneFadeManager> curtain) {
  controller_ = controller;
  // Only a pointer: the model belongs to the controller and has to outlive this view.
  model_ = &model;
  curtain_ = curtain;
  SetHighPriority();
  // In front of the picture and of wipes, but behind everything that opens later.
  SideBands_->SetOrder(PanelMain()->order());
  SideBands_->SetDepth(PanelMain()->depth() + 2);
  BackBlackBoard_->SetActive(!state::TutorialManager::IsRunning());
  BackgroundController_->ActivatePaper(model.type == state::AdventureModel::Type::Normal);
  // Sets the flag and both buttons together, so that they agree from the start.
  SetAuto(false);
  NameController_->Hide();
  MessageView_->Hide();
  // Starts the loop once the panels, the name and the message are in their first state.
  Start(Play());
}

Routine AdventureView::Play() {
  for (;;) {
    // Holds back the next command while the quit dialog is open; the current one has already
    // finished.
    co_await Until([] { return !AndroidInputManager::Inst().IsQuitDialog(); });
    const std::optional<state::StoryCommand> command = model_->Next();
    // An absent command is mapped to end(), the same result as a name that isn't in the table.
    const auto found = command ? Commands().find(command->name) : Commands().end();
    if (found == Commands().end()) {
      // Skips an unknown command at the cost of one frame, and keeps the loop from blocking the
      // program once the model has no more.
      co_await NextFrame();
    } else {
      co_await (this->*found->second)(*command);
    }
  }
}

void AdventureView::OnAfterFrame(float) {
  // Another window may need the taps. Do this after the frame, or the first tap after it would go through.
  const bool is_covered = AndroidInputManager::Inst().IsQuitDialog() || state::TutorialManager::IsCovered();
  TouchPanel_->SetActive(!is_covered);
}

void AdventureView::OnDestroy() {
  // The reference may be empty, as not every moment of a story has an effect.
  if (effect_) effect_->object().Destroy();
}

void AdventureView::SetTouchBlock() {
  // Stops automatic reading but leaves the buttons alone, as SetAuto isn't called.
  is_auto_ = false;
  ObjectTouchBlock_->SetActive(true);
}

// --- buttons ---

void AdventureView::OnClickTouch() {
  // The order decides what a click means: a hidden frame returns first, without touching the
  // message; then unfinished text is completed; only a whole message is released.
  if (is_frame_hidden_) return ShowFrame(true);
  if (!is_reading_) return;
  if (!MessageView_->IsWhole()) return MessageView_->FinishMessage();
  is_reading_ = false;
}

void AdventureView::OnClickAuto() {
  if (!IsAllowed()) return;
  SetAuto(!is_auto_);
  // Without this, a finished message would not go on at the very click that starts automatic mode.
  // One that is still being typed goes on typing.
  if (is_auto_ && MessageView_->IsWhole()) is_reading_ = false;
}

void AdventureView::SetAuto(bool on) {
  is_auto_ = on;
  // Just one of the two buttons is visible: the one that leads to the other mode.
  ButtonAutoOn_->SetActive(!on);
  ButtonAutoOff_->SetActive(on);
}

void AdventureView::OnClickFrameHide() {
  if (IsAllowed()) ShowFrame(false);
}

void AdventureView::OnClickFrameShow() {
  if (IsAllowed()) ShowFrame(true);
}

void AdventureView::OnClickSkip() {
  // An open selection blocks skipping, though it permits hiding the frame and opening the log.
  if (!is_busy_ && !selection_) controller_->OpenSkipWindow();
}

void AdventureView::OnClickLog() {
  if (IsAllowed()) controller_->OpenLogWindow();
}

void AdventureView::OnClickVoice() {
  // Before the first message there is nothing to repeat, and back() needs at least one element.
  if (model_->Log().empty()) return;
  const state::AdventureLogElement& last = model_->Log().back();
  controller_->Audio().VoicePlay(last.voice_cue, last.voice_file);
}

void AdventureView::ShowFrame(bool on) {
  // Returns if nothing changes, so the lights below are switched only on a real change. Hiding a
  // visible frame compares false with true and goes on.
  if (std::exchange(is_frame_hidden_, !on) == !on) return;
  if (selection_) selection_->object().SetActive(on);
  if (on) {
    CharacterManager_->LightAsBefore();
  } else {
    // While the frame is hidden, the characters are fully lit; LightAsBefore takes that back when
    // it returns.
    CharacterManager_->LightFully();
  }
  Frame_->SetActive(on);
}

}  // namespace game
