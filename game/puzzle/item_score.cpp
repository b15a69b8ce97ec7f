/*
 * Runs the number through its whole life in one routine: it flips open, counts up, stays, grows,
 * shrinks into the score and is destroyed. The two effects are started on the side and hang on the
 * parent, so neither holds up the number.
 */
#include "game/puzzle/item_score.h"

#include <cmath>
#include <string>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/assets/asset_template.h"
#include "game/uikit/motion.h"

namespace game {
namespace {

constexpr float kCountUp = 1, kStay = 0.5f;

// The effect outlives the number.
Outcome ShowEffect(Ref<Object> panel, std::string bundle, Vec2 place) {
  const AssetRef asset =
      co_await TheAssetBundles().GetDownloadedAssetBundle(bundle, ArtKinds::AssetType::Puzzle);
  // The panel may have gone during the load; then there is simply no effect.
  if (!asset || !panel) co_return false;
  Object& effect = InstantiateAsset(asset, bundle, panel.get());
  effect.SetPosition(place);
  effect.SetScale({0.5f, 0.5f, 1});
  co_return true;
}

}  // namespace

COMPONENT(ItemScore)

Routine ItemScore::Run(int64_t add_score) {
  Object& label = LabelScore_->object();
  // Turned by 90 degrees it stands edge-on and cannot be seen until it flips open.
  label.SetTurn({90, 0, 0});
  // Started, not awaited, so the flip runs during the first quarter of the count.
  Start(Motion(0.25f, TurnTo(label, {})));
  ShowEffect(object().parent(), "skill/skill00001000/skill00001000_range", label.position().xy());
  co_await Motion(kCountUp, [this, add_score](float share) {
    // At a share of 0.25, 1500 points read 375.
    LabelScore_->SetText(base::WithCommas(std::llround(static_cast<double>(add_score) * share)));
  });
  co_await Seconds(kStay);

  constexpr Vec3 kLarge{2, 2, 1}, kAbove{0, 304, 1}, kScore{111, 388, 1};
  co_await Motion(0.3f, ScaleTo(label, kLarge, ease::BackOut), MoveTo(label, kAbove));
  co_await Motion(0.25f, ScaleTo(label, {0, 0, 1}), MoveTo(label, kScore));
  ShowEffect(object().parent(), "skill/skill00001000/skill00001000_rangenext", kScore.xy());
  object().Destroy();
}

}  // namespace game
