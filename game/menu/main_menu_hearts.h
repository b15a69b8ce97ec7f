#pragma once
// The hearts that a puzzle costs.

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "game/uikit/game_button.h"

namespace game {

class MenuHeart;

// Shows the player's hearts, and the time until all are back. Hearts that come back fade in by themselves;
// used ones stay until UseHeart burns them.
class MainMenuHearts : public Component {
 public:
  void Init();
  // Shows the current hearts, without an animation.
  void Refresh();

  // Burns the hearts that were used since the last call, extra ones first. Takes two seconds, in which
  // touches are blocked; extra hearts take no time.
  Routine UseHeart();

  // The player has too few hearts: offers to refill them for gems.
  void TellOfLack();
  // The hearts, or the plus beside them, were tapped: offers the same if any is missing.
  HANDLER(OnHearts);

  void OnFrame(float delta) override;

 private:
  void ShowCounts();
  void ComeBack();
  Routine ExplainLack();
  Routine OfferRefill();

  FIELDS(Ref<GameButton>, Button_);
  FIELDS(std::vector<Ref<MenuHeart>>, HeartObjects_);
  FIELDS(Ref<Object>, TimeLabelObject_);
  FIELDS(Ref<Label>, OverNumLabel_);
  int shown_ = 0;         // hearts, extra ones included
  int64_t seconds_ = -1;  // on the label
  std::shared_ptr<void> hears_;
};

}  // namespace game
