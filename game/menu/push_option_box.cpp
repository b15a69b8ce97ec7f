#include "game/menu/push_option_box.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

namespace Options = OptionLocalDataManager;

// --- one kind of notice ---

void PushOptionBox::Describe(Description& d) {
  d.Fields<&PushOptionBox::noticeType_, &PushOptionBox::buttonSprite_>();
  d.Handlers<&PushOptionBox::OnClickButtonOnOff>();
}
COMPONENT(PushOptionBox)

void PushOptionBox::OnStart() {
  buttonSprite_->SetLit(Options::GetOptionNotice(noticeType_));
}

void PushOptionBox::OnClickButtonOnOff() {
  buttonSprite_->SetLit(Options::SetOptionNotice(noticeType_));
}

// --- quiet hours ---

void PushTimeBox::Describe(Description& d) {
  d.Fields<&PushTimeBox::timeLabels_, &PushTimeBox::litSprites_, &PushTimeBox::arrows_>();
  d.Handlers<&PushTimeBox::OnClickButtonOnOff, &PushTimeBox::OnClickArrow>();
}
COMPONENT(PushTimeBox)

void PushTimeBox::OnStart() {
  times_ = {Options::GetStartHour(), Options::GetStartMinute(), Options::GetEndHour(),
            Options::GetEndMinute()};
  ShowTimes();
  Show(Options::GetTimeOnOff());
}

void PushTimeBox::ShowTimes() {
  for (size_t i = 0; i < times_.size(); ++i) timeLabels_[i]->SetText(fmt::format("{:02}", times_[i]));
}

void PushTimeBox::Show(bool isOn) {
  for (const Ref<Sprite>& sprite : litSprites_) sprite->SetLit(isOn);
  for (const Ref<TouchArea>& arrow : arrows_) arrow->SetEnabled(isOn);
}

void PushTimeBox::OnClickButtonOnOff() {
  Show(Options::SetTimeOnOff());
}

void PushTimeBox::OnClickArrow(int number, int step) {
  const bool is_minute = number % 2 == 1;
  const int full = is_minute ? 60 : 24;
  int& time = times_[static_cast<size_t>(number)];
  time = (time + (is_minute ? 5 * step : step) + full) % full;
  ShowTimes();
  Options::SetTimes(times_[0], times_[1], times_[2], times_[3]);
}

}  // namespace game
