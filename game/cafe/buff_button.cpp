// The button for running bonuses, and the list that it opens.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/motion.h"
#include "state/cafe/running_bonuses.h"
#include "state/common/countdown.h"
#include "state/common/random.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_items.h"

namespace game {

// --- one bonus ---

// Shows what a bonus does and how long it lasts. Shrinks and disappears at its end.
class BuffListElementController : public Component {
 public:
  void Show(const state::RunningBonus& bonus);

 private:
  Routine CountDown(state::RunningBonus bonus);

  FIELDS(Ref<UISpriteAssetBundle>, Icon_);
  FIELDS(Ref<Label>, LabelName_, LabelDetail_, LabelDuration_);
};
COMPONENT(BuffListElementController)

void BuffListElementController::Show(const state::RunningBonus& bonus) {
  const auto type = static_cast<int32_t>(bonus.type);
  if (const auto* words = state::master::First(&wire::CafeEffectableDetail::_cafe_effectable_type, type)) {
    LabelName_->SetText(words->_name);
    LabelDetail_->SetText(words->_detail);
  }
  // Use the icon of the item with the same effect.
  if (const auto* item = state::master::First(&wire::ItemCafe::_cafe_effectable_type, type))
    Icon_->SetSpriteCafeItem(item->_item_asset_id);
  Start(CountDown(bonus));
}

Routine BuffListElementController::CountDown(state::RunningBonus bonus) {
  while (true) {
    const int64_t seconds = bonus.RestTime().ticks / base::Span::kPerSecond;
    LabelDuration_->SetText("残り時間 " + state::Countdown(seconds));
    if (bonus.RestTime() == base::Span{}) break;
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

class BuffListController : public WindowFor<ShowBonuses> {
 public:
  void Show(ShowBonuses what) override {
    for (const state::RunningBonus& bonus : what.bonuses)
      InstantiateAs<BuffListElementController>("cafe/BuffListElement", &Grid_->object())->Show(bonus);
    Grid_->Reposition();
  }
  HANDLER(OnClickClose) { Close(); }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(BuffListController)

// --- the button ---

// Flashes when it appears, and bounces now and then, so that the player notices it.
class ButtonBuff : public Component {
 public:
  void OnEnable() override { Start(Bounce()); }
  HANDLER(OnClickBuff);

 private:
  Routine Bounce();
};
COMPONENT(ButtonBuff)

Routine ButtonBuff::Bounce() {
  constexpr float kStillAfterFlash = 20;       // seconds
  constexpr float kRest = 5, kMoreAtMost = 5;  // between two bounces
  const Vec3 round{1, 1, 1}, flat{1.05f, 0.8f, 1};
  object().SetScale(round);
  co_await Seconds(kStillAfterFlash);
  while (true) {
    co_await Motion(0.5f, ScaleTo(object(), flat, ease::SineInOut));
    co_await Motion(1, ScaleTo(object(), round, ease::ElasticOut));
    co_await Seconds(kRest + kMoreAtMost * static_cast<float>(state::Random::Inst().Fraction()));
  }
}

void ButtonBuff::OnClickBuff() {
  auto bonuses = state::GetRunningBonuses();
  const WindowLayout layout{bonuses.size() > 1 ? "cafe/BuffList" : "cafe/BuffListOne"};
  Open(ShowBonuses{layout, std::move(bonuses)});
}

}  // namespace game
