#include "game/uikit/ui_ticker_control.h"

#include "base/text.h"
#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"

namespace game {

COMPONENT(UITickerControl)

void UITickerControl::Describe(Description& d) {
  d.Fields<&UITickerControl::LblTickMessage_, &UITickerControl::TwnPosition_,
           &UITickerControl::DTickerStartTimer_, &UITickerControl::DTickerScrollPoint_,
           &UITickerControl::DTickerScrollWait_, &UITickerControl::IsModeSelfStart_,
           &UITickerControl::ModeSelfStart_Label_>();
  d.Handlers<&UITickerControl::OnTickerFinish>();
}

void UITickerControl::OnStart() {
  Init(2,
       "この画面では、レア食材を得るために必要な素材を獲得出来る場所へ出発することが出来ます。いきたい場所を"
       "タップしてください。",
       -300, IsModeSelfStart_ ? 0 : 250);
  if (IsModeSelfStart_ && !ModeSelfStart_Label_.empty())
    LblTickMessage_->SetText(ModeSelfStart_Label_.front());
}

void UITickerControl::Init(int depth, std::string_view message, int leftMaxPos, int y) {
  LblTickMessage_->SetDepth(depth);
  LblTickMessage_->SetText(message);
  LblTickMessage_->object().SetPosition({0, static_cast<float>(y)});
  leftMaxPos_ = leftMaxPos;
  width_ = LblTickMessage_->font() * static_cast<float>(base::Letters(message).size());
  BeginAgain();
}

void UITickerControl::BeginAgain() {
  Object& label = LblTickMessage_->object();
  label.SetPosition({TheScreen().Area().x, label.position().y});
  mode_ = Mode::Waiting;
  left_ = DTickerStartTimer_;
}

void UITickerControl::OnFrame(float delta) {
  constexpr float kStep = 2;  // units a frame
  Object& label = LblTickMessage_->object();
  left_ -= delta;
  if (mode_ == Mode::Waiting && left_ <= 0) {
    mode_ = Mode::Entering;
    TwnPosition_->SetFrom(label.position().xy());
    TwnPosition_->SetTo(Vec2(static_cast<float>(leftMaxPos_), label.position().y));
    TwnPosition_->SetTime(DTickerScrollPoint_);
    TwnPosition_->Play();
  } else if (mode_ == Mode::Resting && left_ <= 0) {
    mode_ = Mode::Leaving;
  } else if (mode_ == Mode::Leaving) {
    label.SetPosition(label.position() - Vec3(kStep, 0));
    if (label.position().x < static_cast<float>(leftMaxPos_) - width_) OnTickerFinish();
  }
}

void UITickerControl::OnTickerFinish() {
  if (mode_ == Mode::Entering) {
    mode_ = Mode::Resting;
    left_ = DTickerScrollWait_;
  } else if (mode_ == Mode::Leaving) {
    BeginAgain();
    if (IsModeSelfStart_) NextText();
  }
}

void UITickerControl::NextText() {
  if (ModeSelfStart_Label_.empty()) return;
  index_ = (index_ + 1) % ModeSelfStart_Label_.size();
  LblTickMessage_->SetText(ModeSelfStart_Label_[index_]);
}

COMPONENT(Ticker)

void Ticker::Describe(Description& d) {
  d.Fields<&Ticker::Label_, &Ticker::ListText_, &Ticker::From_, &Ticker::To_, &Ticker::Second_>();
}

void Ticker::OnStart() {
  home_ = Label_->object().position();
  Start(MoveText());
}

Routine Ticker::MoveText() {
  for (size_t i = 0; !ListText_.empty(); i = (i + 1) % ListText_.size()) {
    Label_->SetText(ListText_[i]);
    const auto pass = CAction::MoveLocal::Create(&Label_->object(), Second_, home_ + From_, home_ + To_);
    while (pass->Apply(TheClock().Delta()) < 0) co_await NextFrame();
    co_await NextFrame();
  }
}

}  // namespace game
