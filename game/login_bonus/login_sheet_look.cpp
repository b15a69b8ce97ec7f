/*
 * Fills a login sheet and plays its steps as routines, which the scene awaits one after another:
 * the stamp, the reward's window, then the words. Init has to come first, because SetItems builds
 * the days in which ShowStampToday looks for its stamp. The waiting steps share is_tapped_: they
 * clear it, then wait for the tap handler to set it. So a tap from before a step doesn't count,
 * and two steps must not wait at once.
 */
#include "game/login_bonus/login_sheet_look.h"

#include <fmt/format.h>

#include <string_view>
#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/story/adventure_message.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/missions/login_bonus.h"
#include "state/player/player.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

constexpr int kWholeSheet = 15, kDaysInRow = 4, kSpecialDay = 5;

// The colour of a day's frame, as in the names of its pictures.
std::string_view FrameOf(int day, int day_count) {
  // On a sheet of 15, days 5, 10 and 15 are gold.
  if (day_count == kWholeSheet) return day % kSpecialDay == 0 ? "Gold" : "";
  if (day_count == 1) return "";
  // Of 7 days, 1 to 6 are silver and the 7th is gold. A single day is answered above, as it is
  // also the last one and would turn gold here.
  return day == day_count ? "Gold" : "Silver";
}

}  // namespace

// One day on the sheet.
class LoginDay : public Component {
 public:
  void Init(const state::LoginBonusDay& day, std::string_view frame, bool is_stamped) {
    BackgroundSprite_->SetPicture(fmt::format("Frame_{}LoginBonus", frame));
    BackgroundDecoSprite_->SetPicture(fmt::format("Frame_Decoration{}LoginBonus", frame));
    DayLabel_->SetText(std::to_string(day.number));
    ItemNumLabel_->SetText(fmt::format("×{}", day.reward._wealth_count));
    ItemSprite_->SetSpriteItem(wire::Wealth{day.reward._wealth_type}, day.reward._wealth_id);
    StampObject_->SetActive(is_stamped);
  }
  Object& stamp() const { return *StampObject_; }

 private:
  FIELDS(Ref<Label>, DayLabel_, ItemNumLabel_);
  FIELDS(Ref<Sprite>, BackgroundSprite_, BackgroundDecoSprite_);
  FIELDS(Ref<Object>, StampObject_);
  FIELDS(Ref<BundleSprite>, ItemSprite_);
};
COMPONENT(LoginDay)

void LoginSheetLook::Describe(Description& d) {
  using View = LoginSheetLook;
  // A layout may lack these. SetItems asks for OneRowGrid_ and TwoRowGrid2_ before it uses them,
  // and takes TwoRowGrid1_ to be there whenever OneRowGrid_ is.
  d.Optionals<&View::CharacterSprite_, &View::FaceSprite_, &View::AnnounceLabel_, &View::OneRowGrid_,
              &View::TwoRowGrid1_, &View::TwoRowGrid2_>();
}
COMPONENT(LoginSheetLook)

void LoginSheetLook::Init(const state::LoginBonus& bonus) {
  Message_->Hide();
  SetItems(bonus.today, bonus.DayCount());
  SetCharacter(bonus.today.sheet._character_asset_id);
  // The daily sheet is done here; the background and the closing date belong to events.
  if (!bonus.IsEventLoginBonus()) {
    TitleLabel_->SetText(fmt::format("{}日目ログインボーナス", bonus.today.number));
    return;
  }
  BackgroundSprite_->SetEventLoginBonusBackground(bonus.today.sheet._login_bonus_id);
  const base::DateTime end = state::ThePlayer().schedule->EndOf(bonus.event_id, state::Schedulable::Events);
  const base::Calendar date = end.Fields();
  TitleLabel_->SetText(
      fmt::format("{}年{}月{}日{}時{}分まで", date.year, date.month, date.day, date.hour, date.minute));
  // Hide the ribbon behind the text, too.
  TitleLabel_->object().parent()->SetActive(wire::rules::IsEndTold(end, state::DateTimeNow()));
}

// --- the sheet ---

void LoginSheetLook::SetItems(const state::LoginBonusDay& day, int day_count) {
  // The scene calls this again when tomorrow lies on another sheet, so the days of the old one go
  // first.
  for (const Ref<LoginDay>& item : days_) item->object().DestroyNow();
  days_.clear();
  const bool is_one_row = day_count <= kDaysInRow && OneRowGrid_;
  if (OneRowGrid_) {
    OneRowGrid_->object().parent()->SetActive(is_one_row);
    TwoRowGrid1_->object().parent()->SetActive(!is_one_row);
  }
  Grid& first = is_one_row ? *OneRowGrid_ : *ItemsGridPanel_;
  for (int number = 1; number <= day_count; ++number) {
    // With 7 days and a second grid, 1 to 4 go into ItemsGridPanel_ and 5 to 7 into TwoRowGrid2_.
    // Without a second grid all days share the first.
    Grid& row = TwoRowGrid2_ && number > kDaysInRow ? *TwoRowGrid2_ : first;
    auto& item = *InstantiateAs<LoginDay>("login_bonus/LoginDay", &row.object());
    // Today itself gets no stamp yet, as ShowStampToday presses it: on day 3 only 1 and 2 are
    // stamped.
    item.Init(state::LoginBonusDay(day.sheet._id, number), FrameOf(number, day_count), number < day.number);
    days_.emplace_back(item);
  }
  first.Reposition();
  if (TwoRowGrid2_) TwoRowGrid2_->Reposition();
}

Routine LoginSheetLook::ShowCharacter(wire::Id<wire::CharacterAsset> character_id) {
  constexpr int kSmile = 1;
  // Both pictures are requested before either is awaited. If the face fails to load it is hidden,
  // and the body stays.
  Outcome body = CharacterSprite_->LoadCharacterStand(character_id);
  Outcome face = FaceSprite_->SetAtlasCharacterFace(character_id);
  if (co_await body) CharacterSprite_->UseNaturalSize();
  const bool has_face = co_await face;
  FaceSprite_->object().SetActive(has_face);
  // Character 12 gives "Tex_CharaFace00000012_01".
  if (has_face) FaceSprite_->SetSpriteName(fmt::format("Tex_CharaFace{:08}_{:02}", character_id, kSmile));
}

// --- step by step ---

Routine LoginSheetLook::UntilTap(Routine motion) {
  is_tapped_ = false;
  RoutineHandle playing = Start(std::move(motion));
  co_await Until([&] { return is_tapped_ || !playing.IsRunning(); });
  // A tap can stop the motion halfway, so the callers set the final size and alpha themselves.
  playing.Stop();
}

Routine LoginSheetLook::Press(Object& stamp) {
  const Vec3 size = stamp.scale();
  // A second's pause, 0.3 seconds of shrinking from double size while fading in, and a bounce of
  // 0.2: 1.5 seconds in all.
  co_await Seconds(1);
  stamp.SetScale(size * 2);
  co_await Motion(0.3f, ScaleTo(stamp, size), FadeTo(stamp, 1));
  stamp.SetScale(size * 1.05f);
  co_await Motion(0.2f, ScaleTo(stamp, size));
}

Routine LoginSheetLook::ShowStampToday(int day) {
  // Days count from 1, days_ from 0. A day that isn't on the sheet ends the step at once.
  if (day < 1 || day > static_cast<int>(days_.size())) co_return;
  Object& stamp = days_[static_cast<size_t>(day - 1)]->stamp();
  const Ref<Object> shown = stamp;
  const Vec3 size = stamp.scale();
  // Made clear before it is switched on, or it would be seen during the pause in Press.
  stamp.SetAlpha(0);
  stamp.SetActive(true);
  co_await UntilTap(Press(stamp));
  shown->SetAlpha(1);
  shown->SetScale(size);
}

Routine LoginSheetLook::ShowItemPopup(wire::Reward reward) {
  ShowItem(reward);
  ItemWindow_->SetScale({0, 0, 1});
  ItemWindow_->SetActive(true);
  // The window is a parameter and not a capture, so the routine doesn't depend on the life of the
  // lambda.
  co_await UntilTap([](Object& window) -> Routine {
    co_await Seconds(0.5f);
    co_await Motion(0.5f, ScaleTo(window, {1, 1, 1}));
  }(*ItemWindow_));
  ItemWindow_->SetScale({1, 1, 1});
}

void LoginSheetLook::ShowItem(const wire::Reward& reward) {
  NextItem_->SetActive(true);
  NextItemSprite_->SetSpriteItem(wire::Wealth{reward._wealth_type}, reward._wealth_id);
}

void LoginSheetLook::Announce(const std::string& text) {
  AnnounceLabel_->SetText(text);
  AnnounceLabel_->object().parent()->SetActive(true);
}

Routine LoginSheetLook::ShowMessage(std::string text) {
  Message_->ShowMessage(text);
  // The tap comes before the test, so even a message that is whole at once waits for one.
  do co_await Tapped();
  while (!Message_->IsWhole());
}

Routine LoginSheetLook::Tapped() {
  is_tapped_ = false;
  co_await Until([this] { return is_tapped_; });
}

}  // namespace game
