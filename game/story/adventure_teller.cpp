/*
 * Runs a story's script: Play takes one command at a time from the reader, finds its routine by
 * name and waits for it before taking the next. The handlers of taps and buttons run in between
 * and reach the script through shared flags. Clearing is_reading_ releases a message, while
 * is_busy_ and selection_ decide which buttons respond. Init must come first, as it sets the
 * screen and the reader that the rest uses.
 */
#include "game/story/adventure_teller.h"

#include <optional>
#include <utility>

#include "engine/object/description.h"
#include "game/frame/back_key.h"
#include "game/frame/scene_change.h"
#include "game/story/adventure_background.h"
#include "game/story/adventure_cast.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_name_plate.h"
#include "game/story/adventure_screen.h"
#include "game/story/adventure_sound.h"
#include "state/story/tutorials.h"

namespace game {

COMPONENT(AdventureTeller)

void AdventureTeller::Init(AdventureScreen& screen, state::AdventureReader& reader, Ref<Curtain> curtain) {
  screen_ = screen;
  reader_ = &reader;
  curtain_ = curtain;
  SetHighPriority();
  // In front of the picture and of wipes, but behind everything that opens later.
  SideBands_->SetOrder(PanelMain()->order());
  SideBands_->SetDepth(PanelMain()->depth() + 2);
  BackBlackBoard_->SetActive(!state::Tutorials::IsRunning());
  Background_->ActivatePaper(reader.type == state::AdventureReader::Type::Normal);
  SetAuto(false);
  NamePlate_->Hide();
  Message_->Hide();
  // Last, so that the commands find everything above already set up.
  Start(Play());
}

Routine AdventureTeller::Play() {
  for (;;) {
    // Asked between commands only: one that is already running isn't held up by the question.
    co_await Until([] { return !TheBackKey().IsAskingToQuit(); });
    const std::optional<state::StoryCommand> command = reader_->Next();
    // The end of the script and an unknown name both give end(), so one branch handles both.
    const auto found = command ? Commands().find(command->name) : Commands().end();
    if (found == Commands().end()) {
      // Gives the frame away; without it, the loop would spin forever at the end of the script.
      // There it idles until the screen is destroyed.
      co_await NextFrame();
    } else {
      co_await (this->*found->second)(*command);
    }
  }
}

void AdventureTeller::OnAfterFrame(float) {
  // Another window may need the taps. Do this after the frame, or the first tap after it would go through.
  const bool is_covered = TheBackKey().IsAskingToQuit() || state::Tutorials::IsCovered();
  TouchPanel_->SetActive(!is_covered);
}

void AdventureTeller::OnDestroy() {
  // An effect that is still present has its own object, which must go with the screen.
  if (effect_) effect_->object().Destroy();
}

void AdventureTeller::SetTouchBlock() {
  // Set directly instead of through SetAuto, so the two buttons keep their look.
  is_auto_ = false;
  ObjectTouchBlock_->SetActive(true);
}

// --- buttons ---

void AdventureTeller::OnTap() {
  // Each tap does one thing. With the frame hidden during a typing message, the first brings the
  // frame back, the second completes the text and the third continues.
  if (is_frame_hidden_) return ShowFrame(true);
  if (!is_reading_) return;
  if (!Message_->IsWhole()) return Message_->FinishMessage();
  is_reading_ = false;
}

void AdventureTeller::OnAuto() {
  if (!IsAllowed()) return;
  SetAuto(!is_auto_);
  // A message that is already whole is released at once, without waiting until it counts as read.
  if (is_auto_ && Message_->IsWhole()) is_reading_ = false;
}

void AdventureTeller::SetAuto(bool on) {
  is_auto_ = on;
  ButtonAutoOn_->SetActive(!on);
  ButtonAutoOff_->SetActive(on);
}

void AdventureTeller::OnHideFrame() {
  if (IsAllowed()) ShowFrame(false);
}

void AdventureTeller::OnShowFrame() {
  if (IsAllowed()) ShowFrame(true);
}

void AdventureTeller::OnSkip() {
  // Stricter than IsAllowed, which lets the other buttons work while answers are shown.
  if (!is_busy_ && !selection_) screen_->OpenSkipWindow();
}

void AdventureTeller::OnLog() {
  if (IsAllowed()) screen_->OpenLogWindow();
}

void AdventureTeller::OnVoice() {
  // Needed before back(), which is undefined for an empty log.
  if (reader_->Log().empty()) return;
  const state::AdventureLogElement& last = reader_->Log().back();
  screen_->Audio().VoicePlay(last.voice_cue, last.voice_file);
}

void AdventureTeller::ShowFrame(bool on) {
  // The exchange stores the new state and returns the old: showing a visible frame compares false
  // with false and stops here.
  if (std::exchange(is_frame_hidden_, !on) == !on) return;
  // The answers are switched apart from the frame, and only if there are any.
  if (selection_) selection_->object().SetActive(on);
  if (on) {
    Cast_->LightAsBefore();
  } else {
    Cast_->LightFully();
  }
  Frame_->SetActive(on);
}

}  // namespace game
