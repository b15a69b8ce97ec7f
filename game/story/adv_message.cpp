/*
 * Types a story message out letter by letter, and chooses its speech bubble and the places of the
 * parts around it. ShowMessage starts the typing, and OnFrame goes on with it until FinishMessage
 * shows the whole text; CoffeeClick then hides the message. The callbacks given to Init report the
 * hiding, the full text and the end of the reading time.
 */
#include "game/story/adv_message.h"

#include <algorithm>

#include "base/text.h"
#include "engine/object/description.h"

namespace game {
namespace {

constexpr float kSecondsPerLetter = 0.05f, kSecondsToRead = 2;

// Without an x the object keeps its own; z stays as it was.
void PlaceAt(Object& object, std::optional<float> x, float y) {
  const Vec3 old = object.position();
  object.SetPosition({x.value_or(old.x), y, old.z});
}

}  // namespace

COMPONENT(AdvMessage)

void AdvMessage::Describe(Description& d) {
  d.Fields<&AdvMessage::GoCofee_, &AdvMessage::ObjSpriteBg_, &AdvMessage::ObjVoice_, &AdvMessage::ObjCapIcon_,
           &AdvMessage::Label_, &AdvMessage::SpriteBg_, &AdvMessage::SpriteSerif_,
           &AdvMessage::SpriteSerifMyself_, &AdvMessage::SpriteSerifHighTension_,
           &AdvMessage::SpriteSerifMind_, &AdvMessage::SpriteSerifMyselfMind_>();
  d.Handlers<&AdvMessage::CoffeeClick>();
}

void AdvMessage::Init(std::function<void()> didHideVoice, std::function<void()> didFinishMessage,
                      std::function<void()> didFinishWaitNextMessage) {
  did_hide_ = std::move(didHideVoice);
  did_finish_ = std::move(didFinishMessage);
  did_wait_ = std::move(didFinishWaitNextMessage);
  mode_ = Mode::Idle;
  // The callbacks are already stored, so this calls did_hide_ once during Init.
  Active(false);
}

void AdvMessage::Active(bool on) {
  object().SetActive(on);
  if (!on && did_hide_) did_hide_();
}

void AdvMessage::ShowMessage(std::string_view message) {
  Active(true);
  // Messages carry a line break as a backslash and an n; it must become a real one before the text
  // is parsed and its letters are counted.
  text_ = BBText(base::Replace(std::string(message), "\\n", "\n"));
  Label_->SetText(text_.SubString(0));
  GoCofee_->SetActive(false);
  is_coffee_ = false;
  shown_ = 0;
  seconds_ = 0;
  mode_ = Mode::Message;
}

// Runs when the typing ends, or earlier when a tap cuts it short. It leaves seconds_ alone, so the
// reading time still counts from the start: 40 letters take 2 s, and did_wait_ follows after 4 s,
// even if a tap showed the text after 1 s.
void AdvMessage::FinishMessage() {
  mode_ = Mode::Wait;
  Label_->SetText(text_.Text());
  GoCofee_->SetActive(true);
  is_coffee_ = true;
  if (did_finish_) did_finish_();
}

void AdvMessage::CoffeeClick() {
  is_coffee_ = false;
  Active(false);
}

void AdvMessage::OnFrame(float delta) {
  seconds_ += delta;
  const float typing = static_cast<float>(text_.Length()) * kSecondsPerLetter;
  // An empty message has a typing time of 0 and is finished in its first frame.
  if (mode_ == Mode::Message && seconds_ >= typing) {
    FinishMessage();
  } else if (mode_ == Mode::Message) {
    const auto letters = static_cast<size_t>(seconds_ / kSecondsPerLetter);
    // Sets the label only when another letter is due: 0.12 s and 0.14 s both give 2 letters, so
    // the second frame changes nothing.
    if (std::exchange(shown_, letters) != letters) Label_->SetText(text_.SubString(letters));
  } else if (mode_ == Mode::Wait && seconds_ > typing + kSecondsToRead) {
    // Set before the call, so that it comes once for a message, and a callback that shows the next
    // message keeps its new mode.
    mode_ = Mode::Idle;
    if (did_wait_) did_wait_();
  }
}

// --- the bubble ---

void AdvMessage::SetMessageWindow(Symbol::MessageWindow type, Symbol::Pos3 pos) {
  using enum Symbol::MessageWindow;
  const bool is_middle = pos == Symbol::Pos3::Center || pos == Symbol::Pos3::DownCenter;
  // The first match wins: HighTension ignores the position, Mind has a separate bubble for the
  // middle, and Think looks like a plain message in the middle.
  const Sprite* shown = type == HighTension          ? SpriteSerifHighTension_.get()
                        : type == Mind && is_middle  ? SpriteSerifMyselfMind_.get()
                        : type == Mind               ? SpriteSerifMind_.get()
                        : type == Think || is_middle ? SpriteSerifMyself_.get()
                                                     : SpriteSerif_.get();
  for (const Ref<Sprite>& bubble : {SpriteSerif_, SpriteSerifMyself_, SpriteSerifHighTension_,
                                    SpriteSerifMind_, SpriteSerifMyselfMind_}) {
    bubble->object().SetActive(bubble == shown);
  }
  GoCofee_->SetActive(false);
  SpriteBg_->UseNaturalSize();
  PlaceAt(object(), 0, type == Think ? -340 : 400);
  SetTargetPos(pos);
}

void AdvMessage::SetTargetPos(Symbol::Pos3 pos) {
  using enum Symbol::Pos3;
  const bool is_above = pos == Left || pos == Right || pos == Center;
  const bool is_right = pos == Right || pos == DownRight;
  for (const Ref<Sprite>& bubble : {SpriteSerif_, SpriteSerifMyself_, SpriteSerifHighTension_,
                                    SpriteSerifMind_, SpriteSerifMyselfMind_}) {
    // The hidden bubbles are flipped too, so the result doesn't depend on which one is shown.
    bubble->SetFlip(is_right, !is_above);
  }
  PlaceAt(*ObjSpriteBg_, {}, is_above ? 0 : -620);
  PlaceAt(Label_->object(), {}, is_above ? 50 : 14);
  PlaceAt(*ObjCapIcon_, {}, is_above ? -40 : -65);
  PlaceAt(*ObjVoice_, is_above ? 246 : 263, is_above ? 52 : 14);
}

}  // namespace game
