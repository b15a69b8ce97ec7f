#pragma once
// The two loading screens: a progress bar, and something to pass the time.

#include <memory>
#include <string>

#include "engine/draw/panel.h"
#include "engine/ui/slider.h"
#include "game/frame/cup_overlay.h"
#include "game/startup/game_login.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

// A bar with the percentage in it.
class LoadingBar : public Component {
 public:
  // `step` is shown after the percentage: "42.50%(1/2)". There is no text before anything is loaded.
  void Show(const LoadingProgress& progress, const std::string& step);

 private:
  FIELDS(Ref<Progress>, DownloadSlider_);
  FIELDS(Ref<Label>, DownloadLabel_);
};

// A screen over everything, until the next scene opens.
class LoadingScreen : public Component {
 public:
  using Bonuses = std::shared_ptr<wire::ResponseLoginBonusGetList>;

  static void Describe(Description& d);

  // For the long download of the first start: the café's characters introduce themselves.
  static LoadingScreen& CreateFirst(GameLogin* login);
  // For all other starts, and for returning to the café: small stories from the street. `login` has the list
  // of downloads; null if there are none.
  static LoadingScreen& CreateLarge(GameLogin* login);
  // Waits until the screen is visible.
  WaitFor Appeared();

  // Called on the title before the player is loaded: the tools of game/debug/ ask questions there.
  static inline Routine (*ask_first)() = nullptr;
  // Downloads what has changed, and loads the player. Returns today's login bonuses; null if there are none.
  RoutineOf<Bonuses> LoadAll();
  // For returning to the café: loads only what may have changed.
  Routine LoadNews();

 protected:
  void Init(GameLogin* login);
  void TellAppeared() { has_appeared_ = true; }

 private:
  enum class CupWords { Connect, Load };
  void SetLoadingText(CupWords type);

  Ref<Panel> Panel_;
  Ref<TurningCup> Cup_;
  Ref<LoadingBar> Bar_;
  Ref<GameLogin> login_;
  bool has_appeared_ = false;
};

}  // namespace game
