/*
 * Shows and changes the switch for one kind of notice, and the quiet hours with their four
 * numbers. The state comes from the stored options: what a toggle call returns is what gets drawn.
 * An arrow works the other way round, changing times_ first and then storing all four numbers
 * together.
 */
#include "game/menu/push_option_box.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

namespace Options = state::OptionLocalDataManager;

// --- one kind of notice ---

void PushOptionBox::Describe(Description& d) {
  d.Fields<&PushOptionBox::NoticeType_, &PushOptionBox::ButtonSprite_>();
  d.Handlers<&PushOptionBox::OnClickButtonOnOff>();
}
COMPONENT(PushOptionBox)

void PushOptionBox::OnStart() {
  ButtonSprite_->SetLit(Options::IsNoticeOn(NoticeType_));
}

void PushOptionBox::OnClickButtonOnOff() {
  ButtonSprite_->SetLit(Options::ToggleNotice(NoticeType_));
}

// --- quiet hours ---

void PushTimeBox::Describe(Description& d) {
  d.Fields<&PushTimeBox::TimeLabels_, &PushTimeBox::LitSprites_, &PushTimeBox::Arrows_>();
  d.Handlers<&PushTimeBox::OnClickButtonOnOff, &PushTimeBox::OnClickArrow>();
}
COMPONENT(PushTimeBox)

void PushTimeBox::OnStart() {
  Show(Options::HasQuietHours());
}

void PushTimeBox::ShowTimes() {
  for (size_t i = 0; i < times_.size(); ++i) TimeLabels_[i]->SetText(fmt::format("{:02}", times_[i]));
}

void PushTimeBox::Show(bool is_on) {
  times_ = {Options::GetStartHour(), Options::GetStartMinute(), Options::GetEndHour(),
            Options::GetEndMinute()};
  ShowTimes();
  for (const Ref<Sprite>& sprite : LitSprites_) sprite->SetLit(is_on);
  for (const Ref<TouchArea>& arrow : Arrows_) arrow->SetEnabled(is_on);
}

void PushTimeBox::OnClickButtonOnOff() {
  Show(Options::ToggleQuietHours());
}

void PushTimeBox::OnClickArrow(int number, int step) {
  // Even positions are hours and odd ones minutes, as times_ holds start hour, start minute, end
  // hour, end minute.
  const bool is_minute = number % 2 == 1;
  const int full = is_minute ? 60 : 24;
  int& time = times_[static_cast<size_t>(number)];
  // Adding full keeps a step back from going below zero: minute 0 with step -1 gives (0 - 5 + 60)
  // % 60 = 55. Hour 23 with step 1 gives 48 % 24 = 0. Minutes that wrap don't change the hour.
  time = (time + (is_minute ? 5 * step : step) + full) % full;
  ShowTimes();
  Options::SetQuietHours(times_[0], times_[1], times_[2], times_[3]);
}

}  // namespace game
