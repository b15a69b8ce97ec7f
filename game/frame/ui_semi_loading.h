#pragma once
// The cup that turns while the game waits for its server or changes the scene.

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

// Cup and words, behind which dots come and go.
class UISemiLoadingView : public Component {
 public:
  static void Describe(Description& d);

  // Shows the text and starts the dots.
  void Init(std::string text);
  void SetLoadingText(std::string text);
  void SetIconPos(Vec3 position) { IconObject_->SetPosition(position); }
  void SetLabelPos(Vec3 position) { loadingText_->object().SetPosition(position); }
  void StartAnim();

 private:
  Ref<Object> IconObject_;
  Ref<Label> loadingText_;
  std::string text_;
  int periodCount_ = 0;
};

// The overlay. While it stands, no button of the game listens.
class UISemiLoadingCtrl : public Component {
 public:
  enum class LoadType { Connect, Load };

  static void Describe(Description& d);
  // `backTextureOn` hides the screen behind black.
  static UISemiLoadingCtrl& Create(LoadType type, bool viewOff, bool backTextureOn);

  void SetBackTextureOn() { BackTexture_->object().SetActive(true); }
  void SetViewOn();
  void SetBackAlpha(float alpha);
  // Takes it away and lets the buttons listen again.
  void Dispose();

 private:
  void Init(LoadType type, bool viewOff, bool backTextureOn);

  Ref<UISemiLoadingView> View_;
  Ref<Panel> Panel_;
  Ref<Texture> BackTexture_;
};

}  // namespace game
