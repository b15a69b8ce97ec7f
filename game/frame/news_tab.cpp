/*
 * Keeps the news tab in step with windows, taps and its own slide. PutAway moves the tab but
 * leaves is_open_ alone, which is how BringBack knows what to restore. While a slide runs or the
 * first tutorial is unfinished, taps and BringBack do nothing.
 */
#include "game/frame/news_tab.h"

#include <string>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/frame/web_window.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "wire/api/pages.h"

namespace game {
namespace {

bool IsHome() {
  return state::ThePlayer().visit->IsHome();
}

}  // namespace

COMPONENT(NewsTab)

void NewsTab::OnLayout() {
  inst_ = this;
  // A tab that the player has closed already rests where PutAway left it, so only an open one is
  // brought back.
  hears_windows_ = {WindowPanel::did_open.Hear(PutAway), WindowPanel::did_close_all.Hear([] {
                      if (IsOpen()) BringBack();
                    })};
  Page_->message.Add([](const std::string&) { OpenAllNews(); });
}

bool NewsTab::IsHeld() const {
  return is_tweening_ || !state::ThePlayer().tutorial->is_first_tutorial_finished;
}

void NewsTab::PlayTweenTab(bool out) {
  is_tweening_ = true;
  out ? TweenPos_->Play() : TweenPos_->PlayBack();
}

void NewsTab::OnEndTween() {
  is_tweening_ = false;
}

void NewsTab::BringBack() {
  if (!inst_ || !inst_->object().IsActive() || inst_->IsHeld()) return;
  // An empty address means that no page was requested yet, so is_open_ is decided here. Later the
  // tab jumps into place without a slide.
  if (inst_->Page_->address().empty()) {
    inst_->is_open_ = IsHome() && is_open_at_home_;
    if (inst_->is_open_) inst_->PlayTweenTab(true);
  } else if (inst_->is_open_) {
    inst_->object().SetPosition(inst_->RightPos_);
  }
  if (inst_->is_open_) inst_->UpdatePage();
}

void NewsTab::UpdatePage() {
  constexpr base::Duration kFresh = base::Duration::WholeSeconds(60);
  const base::DateTime now = TheClock().Utc();
  // A page loaded at 12:00:00 is kept until 12:00:59 and loaded again from 12:01:00.
  if (Page_->IsThere() && now < loaded_at_ + kFresh) return;
  loaded_at_ = now;
  Page_->Load(TheServerLine().PageUrl(std::make_shared<wire::RequestWebViewNotificationListViewBanner>()));
}

void NewsTab::PutAway() {
  if (!inst_) return;
  inst_->TweenPos_->Stop();
  // Reset here, or IsHeld would go on blocking taps if the stopped tween doesn't report its end.
  inst_->is_tweening_ = false;
  inst_->object().SetPosition(inst_->LeftPos_);
}

void NewsTab::OnTap() {
  if (IsHeld()) return;
  // Resting at its left position means closed, so this tap opens it.
  is_open_ = object().position().x <= LeftPos_.x;
  if (IsHome()) is_open_at_home_ = is_open_;
  if (is_open_) UpdatePage();
  PlayTweenTab(is_open_);
}

Outcome NewsTab::OpenAllNews() {
  PutAway();
  co_await WebWindow::OpenWebViewBanner(wire::RequestWebViewTopIndex());
  BringBack();
  co_return true;
}

}  // namespace game
