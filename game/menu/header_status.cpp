/*
 * Keeps the header's level, coins and gems in step with the player's status, and shows a balloon
 * with the missing experience while the level is pressed. Init fills the labels through the same
 * methods that later updates call, then registers those methods with the status. Press and release
 * drive the balloon, whose Open and Close both stop the motions still running before they start
 * their own.
 */
#include "game/menu/header_status.h"

#include <fmt/format.h>

#include <string>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/purchase/screens.h"
#include "game/uikit/motion.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {

// --- the exp needed for the next level ---

// A balloon that is visible while the player presses the level.
class NextLevelBalloon : public Component {
 public:
  // Shows the experience within the level and what the next one takes; 0 and 0 at the highest level.
  void Open(int now_exp, int max_exp);
  void Close();

 private:
  FIELDS(Ref<Progress>, SliderLevelBar_);
  FIELDS(Ref<Label>, LabelNext_);
};
COMPONENT(NextLevelBalloon)

void NextLevelBalloon::Open(int now_exp, int max_exp) {
  object().SetActive(true);
  // A fade-out from Close may still be running; left alone, it would deactivate the balloon that
  // has just been opened again.
  StopRoutines();
  LabelNext_->SetText(fmt::format("次のレベルまであと {}", max_exp - now_exp));
  // At the highest level there is nothing to fill.
  const float share = max_exp > 0 ? static_cast<float>(now_exp) / static_cast<float>(max_exp) : 1;
  object().SetAlpha(0);
  // With 30 of 100 the share is 0.3 and the label says 70; when passed is 0.5 the bar stands at
  // 0.15. At the highest level the share is 1 and the motion takes no time.
  Start(Motion(max_exp > 0 ? 0.3f : 0,
               [this, share](float passed) { SliderLevelBar_->SetValue(share * passed); }));
  Start(Motion(0.2f, FadeTo(object(), 1)));
}

void NextLevelBalloon::Close() {
  if (!object().IsActive()) return;
  StopRoutines();
  Start([this]() -> Routine {
    co_await Motion(0.2f, FadeTo(object(), 0));
    object().SetActive(false);
  });
}

// --- level, coins and gems ---

COMPONENT(HeaderStatus)

void HeaderStatus::Init() {
  auto& status = state::ThePlayer().user->status;
  EffectCoin_->SetActive(false);
  TweenAlphaCoin_->end.Add(Guard(this, [this] { EffectCoin_->SetActive(false); }));
  // Passing 0 as the added coins writes the total without setting off the flying number.
  OnUpdateCoin(status.coin, 0);
  OnUpdateGem(status.Gem());
  UpdateExpProgress();
  hears_ = {status.did_coin_update.Hear(Bind(this, &HeaderStatus::OnUpdateCoin)),
            status.did_gem_update.Hear(Bind(this, &HeaderStatus::OnUpdateGem)),
            status.did_exp_update.Hear(Bind(this, &HeaderStatus::UpdateExpProgress))};
}

Label& HeaderStatus::LabelOf(std::string_view name) const {
  return PartOf<Label>(object(), name);
}

void HeaderStatus::UpdateExpProgress() {
  const auto& status = state::ThePlayer().user->status;
  LabelOf("Label_Level").SetText(std::to_string(status.shown_cafe_level));
  SliderReviewsExp_->SetValue(status.CafeExpShare());
}

void HeaderStatus::OnUpdateCoin(int64_t coin, int64_t add_coin) {
  LabelOf("Label_Coin").SetText(base::WithCommas(coin));
  // Without a gain only the total changes, as when coins are spent.
  if (add_coin <= 0) return;
  EffectCoin_->SetActive(true);
  LabelOf("Label_AddCoin").SetText("+" + base::WithCommas(add_coin));
  TweenPositionCoin_->Play();
  TweenAlphaCoin_->Play();
}

void HeaderStatus::OnUpdateGem(int64_t gem) {
  LabelOf("Label_Gem").SetText(base::WithCommas(gem));
}

void HeaderStatus::OnGemShop() {
  Open(ShowGemShop{.gems_rain = true});
}

void HeaderStatus::OnNextLevelPress() {
  const auto& status = state::ThePlayer().user->status;
  // Compares cafe_level, whereas the label in the header is written from shown_cafe_level.
  const bool is_highest = status.cafe_level == status.highest_cafe_level;
  LevelBar_->Open(is_highest ? 0 : status.cafe_exp, is_highest ? 0 : status.cafe_exp_next);
}

void HeaderStatus::OnNextLevelPressRelease() {
  LevelBar_->Close();
}

}  // namespace game
