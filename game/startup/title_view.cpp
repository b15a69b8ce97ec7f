#include "game/startup/title_view.h"

#include <fmt/format.h>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/app_mng.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/reply/server.h"

namespace game {

COMPONENT(TitleView)

void TitleView::Describe(Description& d) {
  d.Fields<&TitleView::LogoObject_, &TitleView::HeadsUpObject_, &TitleView::ObjBtnGameStart_,
           &TitleView::TapPanel_, &TitleView::Buttons_, &TitleView::LabelVersion_, &TitleView::LabelId_>();
}

Routine TitleView::ShowOpening() {
  constexpr double kNotice = 5;  // seconds
  fadeManager_ = SceneFadeManager::Create();
  fadeManager_->FadeOut(0);
  if (AppMng::IsNeedSideBand()) UISideBandController::Create();
  LabelVersion_->SetEnabled(false);
  LabelId_->SetEnabled(false);
  SetEnableButtons(false);
  LogoObject_->SetActive(false);
  HeadsUpObject_->SetActive(true);
  TapPanel_->SetEnabled(true);
  co_await Called([this](auto end) { fadeManager_->FadeIn(fadeTime_, end); });

  noticeEnd_ = TheClock().Time() + kNotice;
  co_await Until([this] { return TheClock().Time() > noticeEnd_; });
  co_await Called([this](auto end) { fadeManager_->FadeOut(fadeTime_, end); });
  TapPanel_->SetEnabled(false);
  HeadsUpObject_->SetActive(false);
  LogoObject_->SetActive(true);
  co_await Seconds(0.5f);

  co_await Called([this](auto end) { fadeManager_->FadeIn(fadeTime_, end); });
  TapPanel_->SetEnabled(true);
  SetEnableButtons(true);
  ObjBtnGameStart_->SetActive(true);
  isOpen_ = true;
}

void TitleView::SkipNotice() {
  noticeEnd_ = 0;
  fadeTime_ = 0.2f;
}

void TitleView::SetShowUserID(std::string_view token) {
  LabelId_->SetText(fmt::format("ID:{}", token));
  LabelId_->SetEnabled(true);
  LabelVersion_->SetText(fmt::format("Version {}", Server::AppVersionName));
  LabelVersion_->SetEnabled(true);
}

void TitleView::SetEnableButtons(bool on) {
  for (const auto& button : Buttons_) button->SetEnabled(on);
}

}  // namespace game
