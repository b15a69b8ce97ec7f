#pragma once
// The frame around the main scenes.

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/panel.h"
#include "game/menu/main_menu_footer.h"
#include "game/menu/main_menu_header.h"
#include "game/menu/main_menu_hearts.h"

namespace game {

// Belongs to the part "cafe_menu" in every main scene: the header, the six buttons that lead to the other
// scenes, and the hearts. When the café has reached a new level, it queues a café event that celebrates this.
class MainMenu : public Component {
 public:
  // Prepares it for the scene that belongs to a button; the puzzle's map does so again after each game. It is
  // invisible until PlayInitialAnimation.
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
  void SetBackButton(bool on) { Header_->SetBackButton(on); }
  void SetBackCallback(std::function<void()> did_back) { Header_->SetBackCallback(std::move(did_back)); }
  // The badge on the friends' button, which tells that there is something new.
  void SetFriendButtonNoticeIcon(bool on) { Footer_->SetFriendButtonNoticeIcon(on); }
  // The button that leads to the café, for the back key.
  GameButton& GetCafeButton() const { return Footer_->GetCafeButton(); }

  // The hearts: see MainMenuHearts.
  void RefreshHearts() { Hearts_->Refresh(); }
  Routine UseHeart() { return Hearts_->UseHeart(); }

  MainMenuHeader& Header() const { return *Header_; }
  MainMenuFooter& Footer() const { return *Footer_; }
  MainMenuHearts& Hearts() const { return *Hearts_; }

 private:
  void OnSelectButton(MenuButton button);
  void OnExpUpdate();
  Routine CelebrateLevels();

  FIELDS(Ref<MainMenuHeader>, Header_);
  FIELDS(Ref<MainMenuFooter>, Footer_);
  FIELDS(Ref<MainMenuHearts>, Hearts_);
  FIELDS(std::vector<Ref<Object>>, HideTargets_);
  FIELDS(Ref<Panel>, Panel_);
  MenuButton current_ = MenuButton::Cafe;
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
