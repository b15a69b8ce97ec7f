#pragma once
// The cup that turns while the game waits for its server or changes the scene.

#include <string>

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/routine/routine.h"
#include "game/uikit/all_buttons.h"

namespace game {

// The cup, and a text with moving dots behind it.
class TurningCup : public Component {
 public:
  // Shows the text and starts the dots.
  void Init(std::string text);
  void SetLoadingText(std::string text);
  void SetIconPos(Vec3 position) { IconObject_->SetPosition(position); }
  void SetLabelPos(Vec3 position) { LoadingText_->object().SetPosition(position); }
  void StartAnimation();

 private:
  FIELDS(Ref<Object>, IconObject_);
  FIELDS(Ref<Label>, LoadingText_);
  std::string text_;
  int period_count_ = 0;
};

// The overlay. It disables the game's buttons at once; the cup appears only after a while.
class CupOverlay : public Component {
 public:
  enum class CupWords { Connect, Load };

  static CupOverlay& Create(CupWords type);

  // Removes it and enables the buttons again.
  void Dispose();

 private:
  Routine Show(CupWords type);

  FIELDS(Ref<TurningCup>, View_);
  FIELDS(Ref<Panel>, Panel_);
  ButtonsHeld held_;
};

}  // namespace game
