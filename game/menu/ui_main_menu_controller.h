#pragma once
// The frame around the main scenes.

#include "engine/draw/panel.h"
#include "game/menu/ui_main_menu_footer_view.h"
#include "game/menu/ui_main_menu_header_view.h"
#include "game/menu/ui_main_menu_stamina_view.h"

namespace game {

// Belongs to the part "cafe_menu" in every main scene: the header, the six buttons that lead to the other
// scenes, and the hearts. When the café has reached a new level, it queues a café event that celebrates this.
class UIMainMenuController : public Component {
 public:
  // Prepares it for the scene that belongs to a button. It is invisible until PlayInitialAnimation.
  void Init(MenuButton current);
  void PlayInitialAnimation();

  // Awaited before the player leaves for another scene; if it returns false, the player stays. Only needed by
  // scenes that must save first:  menu->may_leave = [this] { return SaveTeam(); };
  std::function<RoutineOf<bool>()> may_leave;

  // Hides everything but the wallpaper beside the screen, or shows it again.
  void Active(bool on);
  // Puts it in front of all panels that exist now.
  void SetHighPriority();

  // Shows the back button instead of the friend points. By default, it leads to the café.
  void SetBackButton(bool on) { HeaderView_->SetBackButton(on); }
  void SetBackCallback(std::function<void()> did_back) { HeaderView_->SetBackCallback(std::move(did_back)); }
  // The badge on the friends' button, which tells that there is something new.
  void SetFriendButtonNoticeIcon(bool on) { FooterView_->SetFriendButtonNoticeIcon(on); }
  // The button that leads to the café, for the back key.
  UIButtonEx& GetCafeButton() const { return FooterView_->GetCafeButton(); }

  // The hearts: see UIMainMenuStaminaView.
  void RefreshHearts() { StaminaView_->Refresh(); }
  Routine UseHeart() { return StaminaView_->UseHeart(); }

  UIMainMenuHeaderView& HeaderView() const { return *HeaderView_; }
  UIMainMenuFooterView& FooterView() const { return *FooterView_; }
  UIMainMenuStaminaView& StaminaView() const { return *StaminaView_; }

 private:
  void OnSelectButton(MenuButton button);
  void OnExpUpdate();
  Routine CelebrateLevels();

  FIELDS(Ref<UIMainMenuHeaderView>, HeaderView_);
  FIELDS(Ref<UIMainMenuFooterView>, FooterView_);
  FIELDS(Ref<UIMainMenuStaminaView>, StaminaView_);
  FIELDS(std::vector<Ref<Object>>, HideTargets_);
  FIELDS(Ref<Panel>, Panel_);
  MenuButton current_ = MenuButton::Cafe;
  std::shared_ptr<void> hears_exp_;
};

}  // namespace game
