/*
 * Draws a login sheet and plays its steps. Init sets the days, title and background, then the
 * caller awaits the routines for stamp, reward and messages one after another. They share
 * is_tapped_, which Play and Tapped clear before they wait, so two of them must not run at the
 * same time.
 */
#include "game/login_bonus/login_bonus_view.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/login_bonus/login_bonus_reward_item.h"
#include "game/story/adv_message.h"
#include "state/common/server_time.h"
#include "state/missions/event_point_info.h"
#include "state/missions/login_bonus_model.h"
#include "state/player/game_data_info.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

constexpr int kWholeSheet = 15, kDaysInRow = 4, kSpecialDay = 5;

// On the sheet of 15 days, days 5, 10 and 15 are Special. On one of 7 days, 1 to 6 are Silver and
// 7 is Special. A single day is tested before that last rule, which would make it Special.
LoginBonusRewardItem::Frame FrameOf(int day, int dayCount) {
  using enum LoginBonusRewardItem::Frame;
  if (dayCount == kWholeSheet) return day % kSpecialDay == 0 ? Special : Normal;
  if (dayCount == 1) return Normal;
  return day == dayCount ? Special : Silver;
}

}  // namespace

void LoginBonusView::Describe(Description& d) {
  using View = LoginBonusView;
  d.Fields<&View::bgSrpite_, &View::itemsGridPanel_, &View::advScript_, &View::nextItem_,
           &View::nextItemSprite_, &View::titleLabel_, &View::itemWindow_>();
  // A layout may lack these, but not in every combination: one with oneRowGrid_ needs twoRowGrid1_
  // too, a daily one needs both character sprites, and Announce needs its label.
  d.Optionals<&View::characterSprite_, &View::faceSprite_, &View::charaWindow_, &View::announceLabel_,
              &View::oneRowGrid_, &View::twoRowGrid1_, &View::twoRowGrid2_>();
  d.Handlers<&View::OnTapAction>();
}
COMPONENT(LoginBonusView)

void LoginBonusView::Init(const LoginBonusModel& bonus) {
  advScript_->Init({}, {}, {});
  SetItems(bonus.Today, bonus.DayCount());
  Cover();
  if (!bonus.IsEventLoginBonus()) {
    titleLabel_->SetText(fmt::format("{}日目ログインボーナス", bonus.Today.Number));
    SetCharactor(bonus.Today.Sheet._character_asset_id);
    return;
  }
  // Cover runs again from the callback, as the new picture may have another size.
  bgSrpite_->SetEventLoginBonusBG(bonus.Today.Sheet._login_bonus_id, Guard(this, [this](bool) { Cover(); }));
  const base::DateTime end =
      GameDataInfo::Inst().ScheduleInfo->GetScheduleEndTime(bonus.EventId, Schedulable::Events);
  const base::Calendar date = end.Fields();
  titleLabel_->SetText(
      fmt::format("{}年{}月{}日{}時{}分まで", date.year, date.month, date.day, date.hour, date.minute));
  // The ribbon on which it stands goes too.
  titleLabel_->object().parent()->SetActive(wire::rules::IsEndTold(end, DateTimeNow()));
}

// Backgrounds are drawn for the usual phone; a higher window enlarges them.
void LoginBonusView::Cover() {
  const Vec2 own = bgSrpite_->NaturalSize(), screen = TheScreen().Area();
  // A picture without a size would lead to a division by zero below.
  if (own.x <= 0 || own.y <= 0) return;
  // The largest ratio fills both directions and keeps the proportions: 1000×1500 on a screen of
  // 1000×1800 grows by 1.2 to 1200×1800. The 1 prevents shrinking.
  bgSrpite_->SetSize(own * std::max({1.f, screen.x / own.x, screen.y / own.y}));
}

// --- the sheet ---

void LoginBonusView::SetItems(const LoginBonusDay& day, int dayCount) {
  // The old days must be gone before Reposition, or the grids would arrange them along with the
  // new ones.
  for (const Ref<LoginBonusRewardItem>& item : days_) item->object().DestroyNow();
  days_.clear();
  const bool is_one_row = dayCount <= kDaysInRow && oneRowGrid_;
  if (oneRowGrid_) {
    oneRowGrid_->object().parent()->SetActive(is_one_row);
    twoRowGrid1_->object().parent()->SetActive(!is_one_row);
  }
  Grid& first = is_one_row ? *oneRowGrid_ : *itemsGridPanel_;
  for (int number = 1; number <= dayCount; ++number) {
    // With a second row, 7 days are split into 1 to 4 and 5 to 7; without one, all go into the
    // first grid.
    Grid& row = twoRowGrid2_ && number > kDaysInRow ? *twoRowGrid2_ : first;
    auto& item = *InstantiateAs<LoginBonusRewardItem>("Prefabs/Title/LoginBonusRewardItem", &row.object());
    // Today itself is left unstamped for ShowStampToday: on day 3, only 1 and 2 carry a stamp.
    item.Init(LoginBonusDay(day.Sheet._id, number), FrameOf(number, dayCount), number < day.Number);
    days_.emplace_back(item);
  }
  first.Reposition();
  if (twoRowGrid2_) twoRowGrid2_->Reposition();
}

void LoginBonusView::SetCharactor(uint64_t characterId) {
  characterSprite_->LoadCharaStand(characterId, Guard(this, [this](bool isThere) {
                                     if (isThere) characterSprite_->UseNaturalSize();
                                   }));
  faceSprite_->SetAtlasCharaFace(
      characterId, Guard(this, [this, characterId](bool isThere) {
        constexpr int kSmile = 1;
        faceSprite_->object().SetActive(isThere);
        if (!isThere) return;
        // Character 12 gives "Tex_CharaFace00000012_01".
        faceSprite_->SetSpriteName(fmt::format("Tex_CharaFace{:08}_{:02}", characterId, kSmile));
      }));
}

// --- step by step ---

Routine LoginBonusView::Play(CAction::ActionPtr motion) {
  // Runs the motion frame by frame until Apply no longer returns a negative number or the player
  // taps. A tap leaves it halfway, so callers set the final state themselves.
  is_tapped_ = false;
  while (!is_tapped_ && motion->Apply(TheClock().Delta()) < 0) co_await NextFrame();
}

Routine LoginBonusView::ShowStampToday(int day) {
  // A day outside the sheet gets no stamp, and the routine ends at once.
  if (day < 1 || day > static_cast<int>(days_.size())) co_return;
  Object& stamp = days_[static_cast<size_t>(day - 1)]->stamp();
  const Ref<Object> shown = stamp;
  const Vec3 size = stamp.scale();
  const auto appear = [shown](float share) { shown->SetAlpha(share); };
  stamp.SetAlpha(0);
  stamp.SetActive(true);
  // After one second the stamp fades in while shrinking from double size for 0.3 s, then settles
  // from 1.05 in 0.2 s, which makes 1.5 s in all.
  co_await Play(
      CAction::Sequence::Create({CAction::Wait::Create(1),
                                 CAction::Spawn::Create({CAction::Scale::Create(&stamp, 0.3f, size * 2, size),
                                                         CAction::CustomInterpolate::Create(0.3f, appear)}),
                                 CAction::Scale::Create(&stamp, 0.2f, size * 1.05f, size)}));
  shown->SetAlpha(1);
  shown->SetScale(size);
}

Routine LoginBonusView::ShowItemPopup(wire::Reward reward) {
  ShowItem(reward);
  // Set before the window becomes active, or it would show at its old size during the half second
  // of waiting.
  itemWindow_->SetScale({0, 0, 1});
  itemWindow_->SetActive(true);
  co_await Play(CAction::Sequence::Create(
      {CAction::Wait::Create(0.5f), CAction::Scale::Create(itemWindow_.get(), 0.5f, {0, 0, 1}, {1, 1, 1})}));
  itemWindow_->SetScale({1, 1, 1});
}

void LoginBonusView::ShowItem(const wire::Reward& reward) {
  nextItem_->SetActive(true);
  nextItemSprite_->SetSpriteItem(wire::SymbolDefine::Wealth{reward._wealth_type}, reward._wealth_id);
}

void LoginBonusView::Announce(const std::string& text) {
  announceLabel_->SetText(text);
  announceLabel_->object().parent()->SetActive(true);
}

Routine LoginBonusView::ShowMessage(std::string text) {
  advScript_->ShowMessage(text);
  // At least one tap is needed, even if advScript_ is ready before it.
  do co_await Tapped();
  while (!advScript_->IsCoffee());
}

Routine LoginBonusView::Tapped() {
  // Forgets earlier taps, such as one that cut a motion short, so that only a new one counts.
  is_tapped_ = false;
  co_await Until([this] { return is_tapped_; });
}

}  // namespace game
