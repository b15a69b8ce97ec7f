#pragma once
// What the two loading screens have in common: the bar and the road.

#include <functional>
#include <memory>

#include "engine/draw/panel.h"
#include "engine/ui/slider.h"
#include "game/frame/ui_semi_loading.h"
#include "game/startup/login_manager.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

// A bar with the percentage in it.
class UILoadingProgressView : public Component {
 public:
  static void Describe(Description& d);

  // `rest` stands behind the percentage: "42.50%(1/2)".
  void UpdateConnectingProgress(const DownloadingProgressData& data, const std::string& rest);

 private:
  Ref<Progress> DownloadSlider_;
  Ref<Label> DownloadLabel_;
};

// A screen over everything, until the next scene comes.
class UILoadingController : public Component {
 public:
  using DidLoad = std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>& bonuses)>;

  static void Describe(Description& d);

  // Runs on the title before the player is loaded: the tools of game/debug/ ask something there.
  static inline Routine (*ask_first)() = nullptr;
  // Downloads what is new and loads the player. `bonuses` is null on days without any.
  void StartDownloadConnecting(DidLoad did_end);
  // On the way back into the café: only what may have changed.
  void StartGetDataConnecting(std::function<void()> did_end);
  // The same in the first tutorial, in which the server has nothing to say.
  void StartTutorialConnecting(std::function<void()> did_end);

 protected:
  // `login` has the list of the downloads; null where there are none.
  void Init(LoginManager* login);

  Ref<Panel> Panel_;

 private:
  enum class LoadType { Connect, Load };
  void SetLoadingText(LoadType type);
  Routine LoadAll(DidLoad did_end);

  Ref<UISemiLoadingView> LoadingTextView_;
  Ref<UILoadingProgressView> ProgressView_;
  Ref<LoginManager> login_;
};

}  // namespace game
