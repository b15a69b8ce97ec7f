// The switches of the options.

#include <fmt/format.h>

#include <array>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/uikit/game_button.h"
#include "state/player/options.h"

namespace game {

namespace Options = state::Options;

// --- one kind of notice ---

// Whether the player wants it.
class NoticeSwitch : public Component {
 public:
  HANDLER(OnSwitch) { ButtonSprite_->SetLit(Options::ToggleNotice(NoticeType_)); }
  void OnStart() override { ButtonSprite_->SetLit(Options::IsNoticeOn(NoticeType_)); }

 private:
  FIELDS(state::NoticeKind, NoticeType_) = {};
  FIELDS(Ref<Sprite>, ButtonSprite_);
};
COMPONENT(NoticeSwitch)

// --- quiet hours ---

// The hours in which no notice comes, with arrows to set them.
class QuietHours : public Component {
 public:
  HANDLER(OnSwitch) { Show(Options::ToggleQuietHours()); }
  // Changes one of the four numbers by a step. After the last value comes the first.
  HANDLER(OnArrow, int number, int step);
  void OnStart() override { Show(Options::HasQuietHours()); }

 private:
  void Show(bool is_on);
  void ShowTimes();

  std::array<int, 4> times_{};                    // hour and minute of the start, and of the end
  FIELDS(std::vector<Ref<Label>>, TimeLabels_);   // of the same
  FIELDS(std::vector<Ref<Sprite>>, LitSprites_);  // while there are quiet hours
  FIELDS(std::vector<Ref<TouchArea>>, Arrows_);
};
COMPONENT(QuietHours)

void QuietHours::ShowTimes() {
  for (size_t i = 0; i < times_.size(); ++i) TimeLabels_[i]->SetText(fmt::format("{:02}", times_[i]));
}

void QuietHours::Show(bool is_on) {
  times_ = {Options::GetStartHour(), Options::GetStartMinute(), Options::GetEndHour(),
            Options::GetEndMinute()};
  ShowTimes();
  for (const Ref<Sprite>& sprite : LitSprites_) sprite->SetLit(is_on);
  for (const Ref<TouchArea>& arrow : Arrows_) arrow->SetEnabled(is_on);
}

void QuietHours::OnArrow(int number, int step) {
  const bool is_minute = number % 2 == 1;
  const int full = is_minute ? 60 : 24;
  int& time = times_[static_cast<size_t>(number)];
  time = (time + (is_minute ? 5 * step : step) + full) % full;
  ShowTimes();
  Options::SetQuietHours(times_[0], times_[1], times_[2], times_[3]);
}

}  // namespace game
