#pragma once
// The bubble in which somebody speaks.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/bb_text.h"
#include "state/story/symbol.h"

namespace game {

// Types a message, twenty letters a second, then shows a cup: the player may go on. It works without a story
// around it:
//
//   message->Init({}, {}, Bind(this, &LoginBonusView::Next));
//   message->ShowMessage("おはようございます、店長！");
class AdventureMessage : public Component {
 public:
  static void Describe(Description& d);

  // Hides the window. `did_hide_voice` is told whenever it hides, `did_finish_message` when a message stands
  // there whole, `did_finish_wait_next_message` two seconds after the time that typing it takes: who reads
  // along by himself goes on then. All may be empty.
  void Init(std::function<void()> did_hide_voice, std::function<void()> did_finish_message,
            std::function<void()> did_finish_wait_next_message);
  void Active(bool on);

  // Shows the window and begins to type; "\n" breaks the line, also when it is written as two letters.
  void ShowMessage(std::string_view message);
  // The whole message at once.
  void FinishMessage();
  // Which bubble, and whom it points to. Stories only: it moves the window to its place on their screen.
  void SetMessageWindow(state::Symbol::MessageWindow type, state::Symbol::Pos3 pos);

  // A message stands there whole, and its cup waits for a tap.
  bool IsCoffee() const { return is_coffee_; }
  // The tap has come: the window hides.
  void CoffeeClick();

  void OnFrame(float delta) override;

 private:
  enum class Mode { Idle, Message, Wait };

  void SetTargetPos(state::Symbol::Pos3 pos);

  Ref<Object> ObjectCoffee_, ObjectSpriteBackground_, ObjectVoice_, ObjectCapIcon_;
  Ref<Label> Label_;
  Ref<Sprite> SpriteBackground_, SpriteSpeech_, SpriteSpeechMyself_, SpriteSpeechHighTension_,
      SpriteSpeechMind_, SpriteSpeechMyselfMind_;

  std::function<void()> did_hide_, did_finish_, did_wait_;
  Mode mode_ = Mode::Idle;
  bool is_coffee_ = false;
  state::BBText text_{""};
  size_t shown_ = 0;   // letters
  float seconds_ = 0;  // since the message began
};

}  // namespace game
