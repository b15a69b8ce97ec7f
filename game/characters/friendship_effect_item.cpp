/*
 * Spawns short-lived heart effects under a clerk's object. A level-up effect also holds a touch
 * blocker, and both a tap on it and the end of the tween lead to OnFinishedTween, which releases
 * the blocker, destroys the object and then runs the caller's callback. The hearts for a friend's
 * clerk have no such handler and are timed by a routine instead.
 */
#include "game/characters/friendship_effect_item.h"

#include <fmt/format.h>

#include "engine/draw/particles.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {
namespace {

constexpr Vec3 kOverHead{0, 120};
constexpr double kLookFirst = 0.5;  // seconds in which no tap ends it: it was meant for the clerk

}  // namespace

void FriendshipEffectItem::Describe(Description& d) {
  d.Fields<&FriendshipEffectItem::LevelUpLabel_, &FriendshipEffectItem::LevelUpSprite_>();
  d.Handlers<&FriendshipEffectItem::OnFinishedTween>();
}
COMPONENT(FriendshipEffectItem)

void FriendshipEffectItem::Play(Object& clerk, int level, std::function<void()> did_end) {
  auto& effect = *InstantiateAs<FriendshipEffectItem>("characters/FriendshipEffect", &clerk);
  effect.object().SetPosition(kOverHead);
  effect.did_end_ = std::move(did_end);
  effect.LevelUpSprite_->SetActive(level > 0);
  effect.LevelUpLabel_->object().SetActive(level > 0);
  // Without a level no blocker is made, but did_end is already stored and still runs from
  // OnFinishedTween.
  if (level == 0) return;
  effect.LevelUpLabel_->SetText(fmt::format("Lv.{}", level));
  effect.began_ = TheClock().Time();
  // A tap 0.3 seconds after began_ is swallowed; one at 0.5 or later ends the effect.
  effect.blocker_.emplace([&effect] {
    if (TheClock().Time() >= effect.began_ + kLookFirst) effect.OnFinishedTween();
  });
}

void FriendshipEffectItem::PlayFriend(Object& clerk) {
  auto* hearts = InstantiateAs<Particles>("characters/FriendshipEffectOther", &clerk);
  hearts->object().SetPosition(kOverHead);
  hearts->Start([hearts]() -> Routine {
    co_await Seconds(hearts->Duration() + 1);
    hearts->object().Destroy();
  });
}

void FriendshipEffectItem::OnFinishedTween() {
  blocker_.reset();
  object().Destroy();
  // Taking the callback out leaves the member empty, so a tap and the tween's end can't both run
  // it.
  if (const auto did_end = std::exchange(did_end_, nullptr)) did_end();
}

}  // namespace game
