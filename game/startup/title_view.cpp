/*
 * Plays the opening of the title in a fixed order: black, notice, black, logo, and only then the
 * buttons. SkipNotice changes the end time and the fade time that the running ShowOpening reads,
 * so a tap acts on it without stopping it. SetShowUserId fills in the two labels, which the
 * opening hides first, so it has to be called after that.
 */
#include "game/startup/title_view.h"

#include <fmt/format.h>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/app_manager.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/reply/server.h"

namespace game {

COMPONENT(TitleView)

void TitleView::Describe(Description& d) {
  d.Fields<&TitleView::LogoObject_, &TitleView::HeadsUpObject_, &TitleView::ObjectButtonGameStart_,
           &TitleView::TapPanel_, &TitleView::Buttons_, &TitleView::LabelVersion_, &TitleView::LabelId_>();
}

Routine TitleView::ShowOpening() {
  constexpr double kNotice = 5;  // seconds
  fade_manager_ = SceneFadeManager::Create();
  fade_manager_->FadeOut(0);
  if (AppManager::NeedsSideBands()) UISideBandController::Create();
  LabelVersion_->SetEnabled(false);
  LabelId_->SetEnabled(false);
  SetEnableButtons(false);
  LogoObject_->SetActive(false);
  HeadsUpObject_->SetActive(true);
  TapPanel_->SetEnabled(true);
  // Called hands the fade a callback and resumes the routine when the fade calls it, so the notice
  // is timed from full visibility.
  co_await Called([this](auto end) { fade_manager_->FadeIn(fade_time_, end); });

  notice_end_ = TheClock().Time() + kNotice;
  co_await Until([this] { return TheClock().Time() > notice_end_; });
  co_await Called([this](auto end) { fade_manager_->FadeOut(fade_time_, end); });
  TapPanel_->SetEnabled(false);
  HeadsUpObject_->SetActive(false);
  LogoObject_->SetActive(true);
  co_await Seconds(0.5f);

  co_await Called([this](auto end) { fade_manager_->FadeIn(fade_time_, end); });
  TapPanel_->SetEnabled(true);
  SetEnableButtons(true);
  ObjectButtonGameStart_->SetActive(true);
  // Set only when panel and buttons are on again.
  is_open_ = true;
}

void TitleView::SkipNotice() {
  notice_end_ = 0;
  fade_time_ = 0.2f;
}

void TitleView::SetShowUserId(std::string_view token) {
  LabelId_->SetText(fmt::format("ID:{}", token));
  LabelId_->SetEnabled(true);
  LabelVersion_->SetText(fmt::format("Version {}", Server::kAppVersionName));
  LabelVersion_->SetEnabled(true);
}

void TitleView::SetEnableButtons(bool on) {
  for (const auto& button : Buttons_) button->SetEnabled(on);
}

}  // namespace game
