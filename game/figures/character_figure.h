#pragma once
// Characters made of downloaded pictures.

#include <functional>

#include "engine/figure/figure.h"
#include "engine/routine/called.h"
#include "game/assets/asset_bundles.h"
#include "game/figures/character_look.h"

namespace game {

// Controls the look and the actions of the Figure on the same object. Layouts write <figure
// name="Figure"><CharacterFigure/></figure>, and the code:
//
//   Figure_->Init(CharacterLook::Clerk(card->character_asset_id));
//   Figure_->PlayAction(ActionName::Happy);
class CharacterFigure : public Component {
 public:
  using Parts = CharacterLook::Parts;
  using CharacterAngle = CharacterActions::CharacterAngle;
  using ActionName = CharacterActions::ActionName;

  // Sets the character. It is invisible until all of its pictures are loaded, then it stands. If they aren't
  // available, a character that comes with the game appears instead. Can be awaited until the character
  // appears; a routine that awaits it ends if Init is called again before.
  WaitFor Init(const CharacterLook& look);
  // The same for the front alone, which is enough for a portrait. If the pictures aren't available, returns
  // false and shows nothing.
  OutcomeOf<bool> InitPortrait(const CharacterLook& look);
  // Changes the costumes of an avatar; parts that aren't in `parts` stay. All of them change together once
  // the pictures are loaded, or are found to be unavailable. Can be awaited until then. For each part the
  // last call wins, whatever the loading times.
  WaitFor SetParts(const Parts& parts);

  // Plays an action. Stand, Walk, Sit, Eat, Difficulty and Waiting continue until the next action, and
  // calling them again changes nothing. The others play once and keep their last pose. For Happy and Waiting,
  // the character turns to the player.
  void PlayAction(ActionName action) { Do(action, {}); }
  // The same for actions that play once. Can be awaited until the action ends; a routine that awaits it ends
  // if another action comes first.
  WaitFor Perform(ActionName action);
  ActionName NowAction() const { return now_action_; }

  // Keeps its eyes open, as in a picture.
  void StopBlinking() { can_blink_ = false; }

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
  AssetRef sheets_[2];  // not for avatars
  Parts worn_;          // or still loading

  CharacterAngle angle_ = CharacterAngle::Down;
  ActionName now_action_ = ActionName::None;
  float eye_timer_ = 3.5f;  // seconds until the eyes close or open
  bool are_eyes_closed_ = false, can_blink_ = true;
};

}  // namespace game
