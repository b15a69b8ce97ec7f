/*
 * Types a message into a label letter by letter and dresses it in one of five bubbles. ShowMessage
 * resets the text, the clock and the letter count; OnFrame then advances them until the time is up
 * and FinishMessage shows the rest, which a caller may also do earlier. IsRead builds on the same
 * clock, which runs on after the last letter. SetMessageWindow is independent of the typing,
 * except that it hides the cup, and ends with SetTargetPos, which turns and places the parts.
 */
#include "game/story/adventure_message.h"

#include <optional>
#include <string>
#include <utility>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/screen_place.h"

namespace game {
namespace {

constexpr float kSecondsPerLetter = 0.05f, kSecondsToRead = 2;

// Without an x the object keeps its old one; z is kept in both cases.
void PlaceAt(Object& object, std::optional<float> x, float y) {
  const Vec3 old = object.position();
  object.SetPosition({x.value_or(old.x), y, old.z});
}

}  // namespace

COMPONENT(AdventureMessage)

void AdventureMessage::ShowMessage(std::string_view message) {
  object().SetActive(true);
  // The replacement comes before the text is wrapped, so that the letter count and the label work
  // with real line breaks.
  text_ = state::BBText(base::Replace(std::string(message), "\\n", "\n"));
  Label_->SetText(text_.SubString(0));
  ObjectCoffee_->SetActive(false);
  is_whole_ = false;
  shown_ = 0;
  seconds_ = 0;
}

void AdventureMessage::FinishMessage() {
  Label_->SetText(text_.Text());
  ObjectCoffee_->SetActive(true);
  is_whole_ = true;
}

float AdventureMessage::SecondsToType() const {
  return static_cast<float>(text_.Length()) * kSecondsPerLetter;
}

bool AdventureMessage::IsRead() const {
  // Measured from the start of the message, not from the moment it became whole: 40 letters take 2
  // s to type and count as read after 4 s, even if a tap completed them after half a second.
  return is_whole_ && seconds_ > SecondsToType() + kSecondsToRead;
}

void AdventureMessage::OnFrame(float delta) {
  // Counts before the return below, because IsRead needs the time that passes once the message is
  // whole.
  seconds_ += delta;
  if (is_whole_) return;
  // An empty message takes 0 s, so its first frame finishes it.
  if (seconds_ >= SecondsToType()) return FinishMessage();
  // Rounds down: after 0.12 s, two letters are visible.
  const auto letters = static_cast<size_t>(seconds_ / kSecondsPerLetter);
  // Stores the new count and compares the old one, so the label is only set anew in frames that
  // add a letter.
  if (std::exchange(shown_, letters) != letters) Label_->SetText(text_.SubString(letters));
}

// --- the bubble ---

void AdventureMessage::SetMessageWindow(state::Symbol::MessageWindow type, state::Symbol::Pos3 pos) {
  using enum state::Symbol::MessageWindow;
  const bool is_middle = pos == state::Symbol::Pos3::Center || pos == state::Symbol::Pos3::DownCenter;
  // The order matters: high tension wins over any position, a Mind bubble has its own form for the
  // middle, and every other type in the middle shares the one of Think.
  const Sprite* shown = type == HighTension          ? SpriteSpeechHighTension_.get()
                        : type == Mind && is_middle  ? SpriteSpeechMyselfMind_.get()
                        : type == Mind               ? SpriteSpeechMind_.get()
                        : type == Think || is_middle ? SpriteSpeechMyself_.get()
                                                     : SpriteSpeech_.get();
  for (const Ref<Sprite>& bubble : {SpriteSpeech_, SpriteSpeechMyself_, SpriteSpeechHighTension_,
                                    SpriteSpeechMind_, SpriteSpeechMyselfMind_}) {
    bubble->object().SetActive(bubble == shown);
  }
  ObjectCoffee_->SetActive(false);
  SpriteBackground_->UseNaturalSize();
  // In higher windows, people and name plates stay at the bottom. So do thoughts, which belong to a plate.
  object().GetAbove<ScreenPlace>()->SetPlace(type == Think ? place::bottom : place::center);
  // Each height belongs to the place chosen just before: 228 to the bottom, 400 to the center.
  // Change them together.
  PlaceAt(object(), 0, type == Think ? 228 : 400);
  SetTargetPos(pos);
}

void AdventureMessage::SetTargetPos(state::Symbol::Pos3 pos) {
  using enum state::Symbol::Pos3;
  const bool is_above = pos == Left || pos == Right || pos == Center;
  const bool is_right = pos == Right || pos == DownRight;
  // Turns all five bubbles, not just the visible one, so this doesn't depend on which was chosen.
  for (const Ref<Sprite>& bubble : {SpriteSpeech_, SpriteSpeechMyself_, SpriteSpeechHighTension_,
                                    SpriteSpeechMind_, SpriteSpeechMyselfMind_}) {
    bubble->SetFlip(is_right, !is_above);
  }
  // The empty braces are an absent x: only the height changes here, while the voice object below
  // also moves sideways.
  PlaceAt(*ObjectSpriteBackground_, {}, is_above ? 0 : -620);
  PlaceAt(Label_->object(), {}, is_above ? 50 : 14);
  PlaceAt(*ObjectCapIcon_, {}, is_above ? -40 : -65);
  PlaceAt(*ObjectVoice_, is_above ? 246 : 263, is_above ? 52 : 14);
}

}  // namespace game
