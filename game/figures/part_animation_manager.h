#pragma once
// The people of the game, drawn from downloaded pictures.

#include <functional>

#include "engine/figure/figure.h"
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

  // Becomes somebody, who isn't seen until all his pictures are there. Then he stands, and `when_there`
  // runs: within this call if they are in memory. It also runs when they can't be had; somebody who comes
  // with the game appears instead. Asked for somebody else meanwhile, it forgets the first one and his
  // `when_there`.
  void Init(const CharacterLook& look, std::function<void()> when_there = {});
  // The same for the front alone, which is enough for a portrait. Nobody appears instead: `when_there`
  // hears whether the pictures could be had.
  void InitPortrait(const CharacterLook& look, std::function<void(bool)> when_there);
  // Dresses an avatar: what `parts` doesn't name stays on. All of it changes at once, when the pictures are
  // there, and then `when_done` runs, also if some can't be had. The last choice for a part wins, however
  // long its picture takes.
  void SetParts(const Parts& parts, std::function<void()> when_done = {});

  // Does something. Stand, Walk, Sit, Eat, Difficulty and Waiting go on until something else is done, and
  // asking for them again changes nothing. The others are done once; the last pose stays, and
  // `when_done` runs, but not if something else came before. Who is happy or looks about turns to the
  // player.
  void PlayAction(ActionName action, std::function<void()> when_done = {});
  ActionName NowAction() const { return now_action_; }

  void SetAngle(CharacterAngle angle);
  CharacterAngle Angle() const { return angle_; }

  void OnFrame(float delta) override;

 private:
  using View = Figure::View;

  Figure& figure() const { return *Get<Figure>(); }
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
