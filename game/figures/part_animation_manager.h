#pragma once
// The people of the game, drawn from downloaded pictures.

#include <functional>

#include "engine/figure/figure.h"
#include "engine/routine/called.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/figures/character_look.h"

namespace game {

// Stands beside a Figure and gives it its looks and its manners. Layouts write
// <figure name="Figure"><PartAnimAnimMng/></figure>, and the code:
//
//   Figure_->Init(CharacterLook::Clerk(card->character_asset_id));
//   Figure_->PlayAction(ActionName::Happy);
class PartAnimationManager : public Component {
 public:
  using Parts = CharacterLook::Parts;
  using CharacterAngle = PartAnimationDefine::CharacterAngle;
  using ActionName = PartAnimationDefine::ActionName;

  // Becomes somebody, who isn't seen until all his pictures are there; then he stands. When they can't be
  // had, somebody who comes with the game appears instead. Who awaits it goes on when he is there, at once if
  // the pictures are in memory, and ends if the figure is asked for somebody else meanwhile.
  WaitFor Init(const CharacterLook& look);
  // The same for the front alone, which is enough for a portrait. Nobody appears instead: it tells whether
  // the pictures could be had.
  OutcomeOf<bool> InitPortrait(const CharacterLook& look);
  // Dresses an avatar: what `parts` doesn't name stays on. All of it changes at once, when the pictures are
  // there; then who awaits it goes on, also if some can't be had. The last choice for a part wins, however
  // long its picture takes.
  WaitFor SetParts(const Parts& parts);

  // Does something. Stand, Walk, Sit, Eat, Difficulty and Waiting go on until something else is done, and
  // asking for them again changes nothing. The others are done once, and the last pose stays. Who is happy or
  // looks about turns to the player.
  void PlayAction(ActionName action) { Do(action, {}); }
  // The same for what is done once. Who awaits it goes on at its end, and ends if something else comes
  // before.
  WaitFor Perform(ActionName action);
  ActionName NowAction() const { return now_action_; }

  void SetAngle(CharacterAngle angle);
  CharacterAngle Angle() const { return angle_; }

  void OnFrame(float delta) override;

 private:
  using View = Figure::View;

  Figure& figure() const { return *Get<Figure>(); }
  void Do(ActionName action, std::function<void()> when_done);
  void Take(const CharacterLook& look, bool front_only, std::function<void(bool)> when_done);
  void Dress(const Parts& parts, bool front_only, std::function<void(bool)> when_done);

  int request_ = 0;
  AssetRef sheets_[2];  // of who is no avatar
  Parts worn_;          // or on its way

  CharacterAngle angle_ = CharacterAngle::Down;
  ActionName now_action_ = ActionName::None;
  float eye_timer_ = 3.5f;  // seconds until the eyes close or open
  bool are_eyes_closed_ = false;
};

}  // namespace game
