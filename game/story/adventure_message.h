#pragma once
// The speech bubble.

#include <string_view>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/bb_text.h"
#include "state/story/symbol.h"

namespace game {

// Types a message, twenty letters a second, then shows a cup as a sign that the player can continue. The
// caller handles taps. It also works outside a story:
//
//   message->ShowMessage("おはようございます、店長！");
//   co_await Until([this] { return message->IsWhole(); });
class AdventureMessage : public Component {
 public:
  // Shows the window and starts to type. "\n" breaks the line, also if it is written as two characters.
  void ShowMessage(std::string_view message);
  void Hide() { object().SetActive(false); }

  // Shows the whole message at once.
  void FinishMessage();
  // Whether the whole message is visible.
  bool IsWhole() const { return is_whole_; }
  // The player has had time to read it: two seconds after the last letter.
  bool IsRead() const;

  // Sets the bubble, and the speaker's position. For stories only: also moves the window to its place there.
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
