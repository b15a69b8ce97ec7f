#pragma once
// The loading screen of the first start, on which the people of the café introduce themselves.

#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/startup/ui_loading_ctrl.h"

namespace game {

// Another person comes every ten seconds, or at a tap on an arrow.
class UIFirstLoadingCtrl : public UILoadingCtrl {
 public:
  static void Describe(Description& d);

  // `didInitEnd` runs once the first person has stood there for a moment.
  static UIFirstLoadingCtrl& Create(LoginManager* login, std::function<void()> didInitEnd);

  void OnClickLeft() { Turn(-1); }
  void OnClickRight() { Turn(1); }
  // The person says something.
  void OnClickVoice();

 private:
  struct Character {
    static void Describe(Description& d);
    uint64_t Group = 0;  // whose voice it is
    std::string Name, Picture, Words, Detail;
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
  int charaIndex_ = 0;  // who is on show
  RoutineHandle turning_;

  Ref<Label> LabelName_, LabelProfile_;
  Ref<Sprite> SpriteChara_, SpriteSerif_;
  Ref<TweenPosition> TpNameAnim_, TpCharaAnim_, TpSerifAnim_, TpProfileAnim_;
  Ref<TweenAlpha> TaSerifAnim_;
  std::vector<Ref<TweenAlpha>> TaAnim_;
  std::vector<Ref<TouchArea>> ArrowColliders_;
};

}  // namespace game
