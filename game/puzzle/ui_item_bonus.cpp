/*
 * Shows the bonus of an item: the number counts up, rests, grows while rising, then shrinks into
 * the score. Run goes through these steps in order, waiting for each motion by means of Play, and
 * finally destroys its own object. The effects hang on the parent instead, so they can go on
 * without it.
 */
#include "game/puzzle/ui_item_bonus.h"

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/assets/asset_template.h"
#include "game/uikit/motions/caction.h"

namespace game {
namespace {

using namespace Actions;

constexpr float kCountUp = 1, kStay = 0.5f;

Routine Play(Ref<Component> on, ActionPtr action) {
  // The motion belongs to the given component; the handle is copied into the condition, which is
  // asked until the motion has ended.
  RoutineHandle motion = Util::RunAsCoroutine(on.get(), std::move(action));
  co_await Until([motion] { return !motion.IsRunning(); });
}

// It outlives the number.
void ShowEffect(Ref<Object> panel, std::string bundle, Vec2 place) {
  AssetBundleManager::Inst()->GetDownloadedAssetBundle(
      bundle, AssetBundleDefine::AssetType::Puzzle, [panel, bundle, place](const AssetRef& asset) {
        // The asset may arrive late or not at all, and the panel may be gone by then; in both
        // cases nothing is shown.
        if (!asset || !panel) return;
        Object& effect = InstantiateAsset(asset, bundle, panel.get());
        effect.SetPosition(place);
        effect.SetScale({0.5f, 0.5f, 1});
      });
}

}  // namespace

COMPONENT(UIItemBonus)
void UIItemBonus::Describe(Description& d) {
  d.Fields<&UIItemBonus::LabelScore_>();
}

Routine UIItemBonus::Run(int64_t add_score) {
  Object* label = &LabelScore_->object();
  // Not awaited: the number turns into view while it is already counting.
  Util::RunAsCoroutine(this, Rotate::Create(label, 0.25f, {90, 0, 0}, {}));
  ShowEffect(object().parent(), "skill/skill00001000/skill00001000_range", label->position().xy());
  for (float passed = 0; passed < kCountUp; passed += TheClock().Delta()) {
    // Follows the time passed, not the frames: 12,000 points read 3,000 after a quarter of a
    // second.
    LabelScore_->SetText(
        base::WithCommas(static_cast<int64_t>(static_cast<float>(add_score) * passed / kCountUp)));
    co_await NextFrame();
  }
  // The loop ends without showing the full sum, and float rounds large numbers, so the exact value
  // is set here.
  LabelScore_->SetText(base::WithCommas(add_score));
  co_await Seconds(kStay);

  constexpr Vec3 kLarge{2, 2, 1}, kAbove{0, 304, 1}, kScore{111, 388, 1};
  co_await Play(this, Spawn::Create({ScaleTo::Create(label, 0.3f, kLarge, Easing::BackOut),
                                     MoveLocalTo::Create(label, 0.3f, kAbove)}));
  co_await Play(this, Spawn::Create({ScaleTo::Create(label, 0.25f, {0, 0, 1}),
                                     MoveLocalTo::Create(label, 0.25f, kScore)}));
  ShowEffect(object().parent(), "skill/skill00001000/skill00001000_rangenext", kScore.xy());
  object().Destroy();
}

}  // namespace game
