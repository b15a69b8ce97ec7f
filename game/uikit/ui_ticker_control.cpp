/*
 * Moves lines of text across the screen in two ways. UITickerControl goes through four modes:
 * OnFrame ends the waiting and the rest by a countdown and moves the leaving text step by step,
 * while the entry is a tween that ends when OnTickerFinish is called as a handler. Ticker has no
 * modes: one routine repeats its list of texts.
 */
#include "game/uikit/ui_ticker_control.h"

#include "base/text.h"
#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(UITickerControl)

void UITickerControl::Describe(Description& d) {
  d.Fields<&UITickerControl::LabelTickMessage_, &UITickerControl::TweenPosition_,
           &UITickerControl::DTickerStartTimer_, &UITickerControl::DTickerScrollPoint_,
           &UITickerControl::DTickerScrollWait_, &UITickerControl::IsModeSelfStart_,
           &UITickerControl::ModeSelfStartLabel_>();
  d.Handlers<&UITickerControl::OnTickerFinish>();
}

void UITickerControl::OnStart() {
  Init(2,
       "この画面では、レア食材を得るために必要な素材を獲得出来る場所へ出発することが出来ます。いきたい場所を"
       "タップしてください。",
       -300, IsModeSelfStart_ ? 0 : 250);
  // Shows entry 0, where index_ starts; NextText goes on with entry 1.
  if (IsModeSelfStart_ && !ModeSelfStartLabel_.empty())
    LabelTickMessage_->SetText(ModeSelfStartLabel_.front());
}

void UITickerControl::Init(int depth, std::string_view message, int left_max_pos, int y) {
  LabelTickMessage_->SetDepth(depth);
  LabelTickMessage_->SetText(message);
  LabelTickMessage_->object().SetPosition({0, static_cast<float>(y)});
  left_max_pos_ = left_max_pos;
  // Takes each letter to be as wide as the font value: 20 letters at 24 give 480.
  width_ = LabelTickMessage_->font() * static_cast<float>(base::Letters(message).size());
  BeginAgain();
}

void UITickerControl::BeginAgain() {
  Object& label = LabelTickMessage_->object();
  label.SetPosition({TheScreen().Area().x, label.position().y});
  mode_ = Mode::Waiting;
  left_ = DTickerStartTimer_;
}

void UITickerControl::OnFrame(float delta) {
  constexpr float kStep = 2;  // units a frame
  Object& label = LabelTickMessage_->object();
  // Runs on in all modes, but only Waiting and Resting read it, and both set it when they begin.
  left_ -= delta;
  if (mode_ == Mode::Waiting && left_ <= 0) {
    // Set before Play: OnTickerFinish checks the mode, and would ignore a tween that finished at
    // once.
    mode_ = Mode::Entering;
    TweenPosition_->SetFrom(label.position().xy());
    TweenPosition_->SetTo(Vec2(static_cast<float>(left_max_pos_), label.position().y));
    TweenPosition_->SetTime(DTickerScrollPoint_);
    TweenPosition_->Play();
  } else if (mode_ == Mode::Resting && left_ <= 0) {
    mode_ = Mode::Leaving;
  } else if (mode_ == Mode::Leaving) {
    label.SetPosition(label.position() - Vec3(kStep, 0));
    // The text leaves until it is more than its own width past the resting place: with -300 and a
    // width of 480, until x is below -780.
    if (label.position().x < static_cast<float>(left_max_pos_) - width_) OnTickerFinish();
  }
}

void UITickerControl::OnTickerFinish() {
  // In Waiting and Resting the call does nothing, so a stray finish can't cut them short.
  if (mode_ == Mode::Entering) {
    mode_ = Mode::Resting;
    left_ = DTickerScrollWait_;
  } else if (mode_ == Mode::Leaving) {
    BeginAgain();
    if (IsModeSelfStart_) NextText();
  }
}

void UITickerControl::NextText() {
  if (ModeSelfStartLabel_.empty()) return;
  // Wraps round: of three texts, index 2 is followed by 0.
  index_ = (index_ + 1) % ModeSelfStartLabel_.size();
  LabelTickMessage_->SetText(ModeSelfStartLabel_[index_]);
}

COMPONENT(Ticker)

void Ticker::Describe(Description& d) {
  d.Fields<&Ticker::Label_, &Ticker::ListText_, &Ticker::From_, &Ticker::To_, &Ticker::Second_>();
}

void Ticker::OnStart() {
  // Taken before the first pass moves the label, since From_ and To_ are offsets from it: with x
  // 100 here, a pass runs from 460 to -560 by default.
  home_ = Label_->object().position();
  Start(MoveText());
}

Routine Ticker::MoveText() {
  // An empty list ends the routine at once; otherwise it starts again after the last text.
  for (size_t i = 0; !ListText_.empty(); i = (i + 1) % ListText_.size()) {
    Label_->SetText(ListText_[i]);
    Label_->object().SetPosition(home_ + From_);
    co_await Motion(Second_, MoveTo(Label_->object(), home_ + To_));
    // Each text takes at least this frame, however short Second_ is.
    co_await NextFrame();
  }
}

}  // namespace game
