// The button for running bonuses, and the list that it opens.

#include <cstdint>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/motion.h"
#include "game/uikit/windows/window_base.h"
#include "state/cafe/running_bonuses.h"
#include "state/common/countdown.h"
#include "state/common/random.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_items.h"

namespace game {

// --- one bonus ---

// Shows what a bonus does and how long it lasts. Shrinks and disappears at its end.
class BonusRow : public Component {
 public:
  void Show(const state::RunningBonus& bonus);

 private:
  Routine CountDown(state::RunningBonus bonus);

  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Ref<Label>, LabelName_, LabelDetail_, LabelDuration_);
};
COMPONENT(BonusRow)

void BonusRow::Show(const state::RunningBonus& bonus) {
  const auto type = static_cast<int32_t>(bonus.type);
  if (const auto* words = state::master::Find(&wire::CafeEffectableDetail::_cafe_effectable_type, type)) {
    LabelName_->SetText(words->_name);
    LabelDetail_->SetText(words->_detail);
  }
  // Use the icon of the item with the same effect.
  if (const auto* item = state::master::Find(&wire::ItemCafe::_cafe_effectable_type, type))
    Icon_->SetSpriteCafeItem(item->_item_asset_id);
  Start(CountDown(bonus));
}

Routine BonusRow::CountDown(state::RunningBonus bonus) {
  while (true) {
    const int64_t seconds = bonus.RestTime().ticks / base::Duration::kPerSecond;
    LabelDuration_->SetText("残り時間 " + state::Countdown(seconds));
    if (bonus.RestTime() == base::Duration{}) break;
    co_await Seconds(0.5f);
  }
  co_await Motion(0.5f, ScaleTo(object(), {}, ease::SineIn));
  Grid* list = object().GetAbove<Grid>();
  object().DestroyNow();
  list->Reposition();
}

// --- the list ---

// The bonuses that are running when it opens. A single one gets a smaller window.
struct ShowBonuses {
  WindowLayout kLayout;
  std::vector<state::RunningBonus> bonuses;
};

class BonusesWindow : public WindowFor<ShowBonuses> {
 public:
  void Show(ShowBonuses what) override {
    for (const state::RunningBonus& bonus : what.bonuses)
      InstantiateAs<BonusRow>("cafe/BonusRow", &Grid_->object())->Show(bonus);
    Grid_->Reposition();
  }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(BonusesWindow)

// --- the button ---

// Flashes when it appears, and bounces now and then, so that the player notices it.
class BonusesButton : public Component {
 public:
  void OnEnable() override { Start(Bounce()); }
  HANDLER(OnTap);

 private:
  Routine Bounce();
};
COMPONENT(BonusesButton)

Routine BonusesButton::Bounce() {
  constexpr float kStillAfterFlash = 20;       // seconds
  constexpr float kRest = 5, kMoreAtMost = 5;  // between two bounces
  const Vec3 round{1, 1, 1}, flat{1.05f, 0.8f, 1};
  object().SetScale(round);
  co_await Seconds(kStillAfterFlash);
  while (true) {
    co_await Motion(0.5f, ScaleTo(object(), flat, ease::SineInOut));
    co_await Motion(1, ScaleTo(object(), round, ease::ElasticOut));
    co_await Seconds(kRest + kMoreAtMost * static_cast<float>(state::TheRandom().Fraction()));
  }
}

void BonusesButton::OnTap() {
  auto bonuses = state::GetRunningBonuses();
  const WindowLayout layout{bonuses.size() > 1 ? "cafe/BonusesWindow" : "cafe/OneBonusWindow"};
  Open(ShowBonuses{layout, std::move(bonuses)});
}

}  // namespace game
