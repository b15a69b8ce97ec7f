#pragma once
// The loading screen of the first start, on which the people of the café introduce themselves.

#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/startup/ui_loading_controller.h"

namespace game {

// Another person comes every ten seconds, or at a tap on an arrow.
class UIFirstLoadingController : public UILoadingController {
 public:
  static void Describe(Description& d);

  // `did_init_end` runs once the first person has stood there for a moment.
  static UIFirstLoadingController& Create(LoginManager* login, std::function<void()> did_init_end);

  void OnClickLeft() { Turn(-1); }
  void OnClickRight() { Turn(1); }
  // The person says something.
  void OnClickVoice();

 private:
  struct Character {
    static void Describe(Description& d);
    uint64_t Group_ = 0;  // whose voice it is
    std::string Name_, Picture_, Words_, Detail_;
  };

  void SetCharacter();
  // Goes on with the person so many places further, and from there by itself.
  void Turn(int steps);
  Routine Change(int steps);
  Routine ChangeByItself();
  // Everything of the person leaves the screen, or comes in.
  void MoveOut();
  void MoveIn();
  void SetButtons(bool on);

  std::vector<Character> Characters_;
  int character_index_ = 0;  // who is on show
  RoutineHandle turning_;

  Ref<Label> LabelName_, LabelProfile_;
  Ref<Sprite> SpriteCharacter_, SpriteSpeech_;
  Ref<TweenPosition> TweenPositionNameAnimation_, TweenPositionCharacterAnimation_,
      TweenPositionSpeechAnimation_, TweenPositionProfileAnimation_;
  Ref<TweenAlpha> TweenAlphaSpeechAnimation_;
  std::vector<Ref<TweenAlpha>> TweenAlphaAnimation_;
  std::vector<Ref<TouchArea>> ArrowColliders_;
};

}  // namespace game
