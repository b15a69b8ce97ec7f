#pragma once
// The frame around the main scenes.

#include "engine/draw/panel.h"
#include "game/menu/ui_main_menu_footer_view.h"
#include "game/menu/ui_main_menu_header_view.h"
#include "game/menu/ui_main_menu_stamina_view.h"

namespace game {

// Stands on the part "cafe_menu", which every main scene holds: the header, the six buttons that lead to the
// other scenes, and the hearts. When the café has reached a new level, it waits for a quiet moment and
// celebrates that.
class UIMainMenuController : public Component {
 public:
  // Sets it up for the scene that belongs to a button. It stays out of sight until PlayInitialAnimation.
  void Init(MenuButton current);
  void PlayInitialAnimation();

  // Awaited before the player leaves for another scene; false if he has to stay. A scene that must save first
  // sets it; without one he goes at once:  menu->may_leave = [this] { return SaveTeam(); };
  std::function<RoutineOf<bool>()> may_leave;

  // Hides all of it but the wallpaper beside the screen, or brings it back.
  void Active(bool on);
  // In front of all panels that stand now.
  void SetHighPriority();

  // The way back in place of the friend points. Unless the scene says otherwise, it leads home.
  void SetBackButton(bool on) { HeaderView_->SetBackButton(on); }
  void SetBackCallback(std::function<void()> did_back) { HeaderView_->SetBackCallback(std::move(did_back)); }
  // The badge on the friends' button: there is something new.
  void SetFriendButtonNoticeIcon(bool on) { FooterView_->SetFriendButtonNoticeIcon(on); }
  // The way home, for the back key.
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
