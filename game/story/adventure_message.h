#pragma once
// The bubble in which somebody speaks.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/bb_text.h"
#include "state/story/symbol.h"

namespace game {

// Types a message, twenty letters a second, then shows a cup: the player may go on. What a tap does is
// decided by whoever shows it. It works without a story around it:
//
//   message->ShowMessage("おはようございます、店長！");
//   co_await Until([this] { return message->IsWhole(); });
class AdventureMessage : public Component {
 public:
  // Shows the window and begins to type; "\n" breaks the line, also when it is written as two letters.
  void ShowMessage(std::string_view message);
  void Hide() { object().SetActive(false); }

  // The whole message at once.
  void FinishMessage();
  // It stands there whole.
  bool IsWhole() const { return is_whole_; }
  // Who reads without touching anything has had the time for it: two seconds more than typing it takes.
  bool IsRead() const;

  // Which bubble, and whom it points to. Stories only: it moves the window to its place on their screen.
  void SetMessageWindow(state::Symbol::MessageWindow type, state::Symbol::Pos3 pos);

  void OnFrame(float delta) override;

 private:
  void SetTargetPos(state::Symbol::Pos3 pos);
  float SecondsToType() const;

  FIELDS(Ref<Object>, ObjectCoffee_, ObjectSpriteBackground_, ObjectVoice_, ObjectCapIcon_);
  FIELDS(Ref<Label>, Label_);
  FIELDS(Ref<Sprite>, SpriteBackground_, SpriteSpeech_, SpriteSpeechMyself_, SpriteSpeechHighTension_,
         SpriteSpeechMind_, SpriteSpeechMyselfMind_);

  bool is_whole_ = false;
  state::BBText text_{""};
  size_t shown_ = 0;   // letters
  float seconds_ = 0;  // since the message began
};

}  // namespace game
