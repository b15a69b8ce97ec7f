#pragma once
// One of the six buttons at the bottom of the main scenes.

#include <functional>

#include "game/menu/ui_main_menu_model.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

class UIMainMenuFooterButton : public Component {
 public:
  // How it rests: the scene's own button is lit, and mostly has nothing more to open.
  enum class Rest { Normal, Lit, LitButListening };

  static void Describe(Description& d);

  void Init(Rest rest, std::function<void()> did_tap);
  // Puts it below the screen, where it stays until it rises.
  void Sink();
  // Comes up with a little overshoot.
  void Rise();

  FooterLight Light();
  void SetNoticeBadge(bool on) { IconNotice_->object().SetActive(on); }
  UIButtonEx& GetButton() const { return *Button_; }

  void OnTap();

  void OnDisable() override;

 private:
  void Show(bool is_lit, bool listens);
  void GoToRest();

  Ref<TouchArea> Collider_;
  Ref<Sprite> Background_, IconNotice_;
  Ref<UIButtonEx> Button_;
  Rest rest_ = Rest::Normal;
  Vec3 place_;  // at rest
  bool has_risen_ = false;
  std::function<void()> did_tap_;
};

}  // namespace game
