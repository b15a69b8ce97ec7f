/*
 * Reveals one prize: Fill sets up the objects and starts the growth of the picture, PlaySounds
 * follows the motion, and Show waits until the player leaves. A press during the effect jumps to
 * its end, and a later one sets is_left_. The return value of Show tells the caller whether to go
 * on with the remaining prizes.
 */
#include "game/gacha/gacha_reveal.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/assets/bundle_texture.h"
#include "game/sound/cue_sounds.h"

namespace game {
namespace {

// The limit lies between 3 and 4 stars; it picks the ball and the sound.
bool IsRare(const state::GachaItem& item) {
  return item.rarity > 3;
}

// Sets the object to the state at the end of its motions.
void Finish(Object& object, float scale = 1) {
  for (const auto& component : object.components()) {
    // A tween left running would overwrite the final alpha and scale.
    if (auto* tween = dynamic_cast<Tween*>(component.get())) tween->Stop();
  }
  object.SetAlpha(1);
  object.SetScale({scale, scale, 1});
}

}  // namespace

COMPONENT(GachaReveal)

RoutineOf<bool> GachaReveal::Show(state::GachaPrize prize) {
  Fill(prize);
  // Started, not awaited: the player may leave before the last sound, and Show must not wait for
  // it.
  Start(PlaySounds(prize.item));
  co_await Until([this] { return is_left_; });
  co_return !is_skipped_;
}

void GachaReveal::Fill(const state::GachaPrize& prize) {
  const state::GachaItem& item = prize.item;
  if (item.IsClerk()) {
    scale_ = 12;
    PartOf<BundleTexture>(ItemSprite_->object()).LoadCharacterStand(item.character_asset);
  } else {
    scale_ = item.item_type == state::Wealth::AvatarCostumes ? 3.5f : 2.5f;
    ItemSprite_->SetSpriteItem(item.item_type, item.id);
  }
  auto& growth = PartOf<TweenScale>(ItemSprite_->object());
  growth.SetTo(Vec3(scale_, scale_, 1));
  growth.Play();
  Cloud_->SetActive(item.IsClerk());
  BallObject_[0]->SetActive(!IsRare(item));
  BallObject_[1]->SetActive(IsRare(item));
  for (size_t i = 0; i < ItemRarityStar_.size(); ++i)
    ItemRarityStar_[i]->SetActive(static_cast<int>(i) + 1 == item.rarity);
  ItemName_->SetText(item.name);
  // For other rarities the frame keeps the picture it has.
  if (item.rarity == 2 || item.rarity == 3)
    ItemNameFrame_->SetPicture(fmt::format("BG_NameStar{}", item.rarity));
  ItemNameFrame_->UseNaturalSize();
  NewMark_->SetActive(!prize.is_having);
}

Routine GachaReveal::PlaySounds(state::GachaItem item) {
  CueSounds& sounds = TheCueSounds();
  // The bool serves as index: false is the common ball at 0, true the rare one at 1. Fill has made
  // the same choice.
  const Object& ball = *BallObject_[IsRare(item)]->Find("Ball");
  const Object& prize = ItemSprite_->object();
  co_await Until([&] { return ball.scale().x > 2 || prize.scale().x > 1; });
  sounds.PlaySe(SeCafe::GachaOpenBubble);
  // After a skip this already holds, as scale_ is at least 2.5, so the burst and the reveal sound
  // follow closely.
  co_await Until([&] { return prize.scale().x > 1; });
  sounds.PlaySe(IsRare(item) ? SeCafe::GachaOpenHighRarity : SeCafe::GachaOpenNormalRarity);
  co_await Until([this] { return ItemNameFrame_->object().alpha() >= 1; });
  if (item.IsClerk()) CharacterVoices::PlayAppearGachaFromRare(item.id, item.rarity);
}

void GachaReveal::OnButtonPress() {
  if (ItemName_->object().alpha() < 1) {
    SkipEffect();
  } else {
    is_left_ = true;
    Hint_->SetActive(false);  // a window about the prize may follow, which needs an answer
  }
}

void GachaReveal::SkipEffect() {
  for (const auto& ball : BallObject_) ball->SetActive(false);
  Finish(ItemSprite_->object(), scale_);
  Finish(ItemNameFrame_->object());
  Finish(ItemName_->object());
  // Finish does not activate anything, so the mark stays hidden for a prize the player already
  // had.
  Finish(*NewMark_);
  for (const auto& group : ItemRarityStar_) {
    for (const auto& star : group->children()) {
      // Finish does not reach down to children, so each star is ended by itself; children with
      // other names keep their state.
      if (star->name().starts_with("Star")) Finish(*star);
    }
  }
}

}  // namespace game
