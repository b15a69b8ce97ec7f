#pragma once
// The cup that turns while the game waits for its server or changes the scene.

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/routine/routine.h"
#include "game/uikit/input_manager.h"

namespace game {

// The cup, and a text with moving dots behind it.
class UISemiLoadingView : public Component {
 public:
  static void Describe(Description& d);

  // Shows the text and starts the dots.
  void Init(std::string text);
  void SetLoadingText(std::string text);
  void SetIconPos(Vec3 position) { IconObject_->SetPosition(position); }
  void SetLabelPos(Vec3 position) { LoadingText_->object().SetPosition(position); }
  void StartAnimation();

 private:
  Ref<Object> IconObject_;
  Ref<Label> LoadingText_;
  std::string text_;
  int period_count_ = 0;
};

// The overlay. It disables the game's buttons at once; the cup appears only after a while.
class UISemiLoadingController : public Component {
 public:
  enum class LoadType { Connect, Load };

  static void Describe(Description& d);
  static UISemiLoadingController& Create(LoadType type);

  // Removes it and enables the buttons again.
  void Dispose();

 private:
  Routine Show(LoadType type);

  Ref<UISemiLoadingView> View_;
  Ref<Panel> Panel_;
  ButtonsHeld held_;
};

}  // namespace game
