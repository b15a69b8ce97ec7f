/*
 * Plays the effect for one prize of a draw and waits for the player. Show fills in the picture,
 * name and stars, starts the sounds beside it, and ends once a handler sets is_left_. The sounds
 * have no clock of their own: they follow the scale and alpha of the animated objects, so ending
 * the effect early moves them on as well.
 */
#include "game/gacha/gacha_result_effect_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/sound/cue_sound_manager.h"

namespace game {
namespace {

bool IsRare(const GachaItem& item) {
  return item.Rarity > 3;
}

// As its motions would leave it.
void Finish(Object& object, float scale = 1) {
  // The tweens must stop first, or they would go on changing the alpha and scale set below. This
  // reaches the object's own components, not those of its children.
  for (const auto& component : object.components()) {
    if (auto* tween = dynamic_cast<Tween*>(component.get())) tween->Stop();
  }
  object.SetAlpha(1);
  object.SetScale({scale, scale, 1});
}

}  // namespace

void GachaResultEffectView::Describe(Description& d) {
  using View = GachaResultEffectView;
  d.Fields<&View::ItemSprite_, &View::BollObj_, &View::ItemName_, &View::ItemNameFrame_,
           &View::ItemRealityStar_, &View::NewMark_>();
  d.Handlers<&View::OnBtn_Prs, &View::OnBtn_Skip>();
}
COMPONENT(GachaResultEffectView)

RoutineOf<bool> GachaResultEffectView::Show(GachaPrize prize) {
  Fill(prize);
  Start(PlaySounds(prize.Item));
  // Nothing here resets is_left_, so a second call on the same view would end at once.
  co_await Until([this] { return is_left_; });
  co_return !is_skipped_;
}

void GachaResultEffectView::Fill(const GachaPrize& prize) {
  const GachaItem& item = prize.Item;
  if (item.IsClerk()) {
    scale_ = 12;
    PartOf<UITextureAssetBundle>(ItemSprite_->object()).LoadCharaStand(item.CharacterAsset);
  } else {
    scale_ = item.ItemType == Wealth::AvatarCostumes ? 3.5f : 2.5f;
    ItemSprite_->SetSpriteItem(item.ItemType, item.Id);
  }
  auto& growth = PartOf<TweenScale>(ItemSprite_->object());
  growth.SetTo(Vec3(scale_, scale_, 1));
  growth.Play();
  BollObj_[0]->SetActive(!IsRare(item));
  BollObj_[1]->SetActive(IsRare(item));
  // Group i belongs to rarity i + 1: a rarity of 4 shows the group at index 3 and hides the
  // others.
  for (size_t i = 0; i < ItemRealityStar_.size(); ++i)
    ItemRealityStar_[i]->SetActive(static_cast<int>(i) + 1 == item.Rarity);
  ItemName_->SetText(item.Name);
  if (item.Rarity == 2 || item.Rarity == 3)
    ItemNameFrame_->SetPicture(fmt::format("BG_NameStar{}", item.Rarity));
  ItemNameFrame_->UseNaturalSize();
  NewMark_->SetActive(!prize.IsHaving);
}

// Takes the item by value because the routine runs beside Show and may outlast its prize.
Routine GachaResultEffectView::PlaySounds(GachaItem item) {
  CueSoundManager& sounds = CueSoundManager::Instance();
  const Object& ball = *BollObj_[IsRare(item)]->Find("Boll");
  const Object& prize = ItemSprite_->object();
  // The second condition is for a skipped effect: the ball is then hidden and may never reach 2,
  // but the prize jumps to 2.5 or more.
  co_await Until([&] { return ball.scale().x > 2 || prize.scale().x > 1; });
  sounds.PlaySE(E_SE_Cafe::GachaOpen_Bubble);
  co_await Until([&] { return prize.scale().x > 1; });
  sounds.PlaySE(IsRare(item) ? E_SE_Cafe::GachaOpen_HighReality : E_SE_Cafe::GachaOpen_NormalRealiry);
  co_await Until([this] { return ItemNameFrame_->object().alpha() >= 1; });
  if (item.IsClerk()) CharaVoiceManager::PlayAppearGachaFromRare(item.Id, item.Rarity);
}

void GachaResultEffectView::OnBtn_Prs() {
  // The name's alpha tells whether the effect is still running. SkipEffect sets it to 1, so the
  // next tap leaves.
  if (ItemName_->object().alpha() < 1) {
    SkipEffect();
  } else {
    is_left_ = true;
  }
}

void GachaResultEffectView::OnBtn_Skip() {
  is_left_ = is_skipped_ = true;
}

void GachaResultEffectView::SkipEffect() {
  for (const auto& ball : BollObj_) ball->SetActive(false);
  Finish(ItemSprite_->object(), scale_);
  Finish(ItemNameFrame_->object());
  Finish(ItemName_->object());
  Finish(*NewMark_);
  for (const auto& group : ItemRealityStar_) {
    for (const auto& star : group->children()) {
      if (star->name().starts_with("Star")) Finish(*star);
    }
  }
}

}  // namespace game
