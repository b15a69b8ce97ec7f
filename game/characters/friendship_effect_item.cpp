#include "game/characters/friendship_effect_item.h"

#include <fmt/format.h>

#include "engine/draw/particles.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/touch_blocker.h"

namespace game {
namespace {

constexpr Vec3 kOverHead{0, 120};

}  // namespace

void FriendShipEffectItem::Describe(Description& d) {
  d.Fields<&FriendShipEffectItem::LvupLabel_, &FriendShipEffectItem::LvupSprite_>();
  d.Handlers<&FriendShipEffectItem::OnFinishedTween>();
}
COMPONENT(FriendShipEffectItem)

void FriendShipEffectItem::Play(Object& clerk, int level, std::function<void()> didEnd) {
  auto& effect = *InstantiateAs<FriendShipEffectItem>("Cafe/Effect/Eff_favorable", &clerk);
  effect.object().SetPosition(kOverHead);
  effect.did_end_ = std::move(didEnd);
  effect.LvupSprite_->SetActive(level > 0);
  effect.LvupLabel_->object().SetActive(level > 0);
  if (level == 0) return;
  effect.LvupLabel_->SetText(fmt::format("Lv.{}", level));
  effect.blocker_ = TouchBlocker::Create();
}

void FriendShipEffectItem::PlayFriend(Object& clerk) {
  auto* hearts = InstantiateAs<Particles>("Cafe/Effect/Eff_Favorable_friend", &clerk);
  hearts->object().SetPosition(kOverHead);
  hearts->Start([hearts]() -> Routine {
    co_await Seconds(hearts->Duration() + 1);
    hearts->object().Destroy();
  });
}

void FriendShipEffectItem::OnFinishedTween() {
  if (blocker_) blocker_->Destroy();
  object().Destroy();
  did_end_();
}

}  // namespace game
