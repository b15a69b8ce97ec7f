/*
 * Builds the small icons for prizes in lists, either with their odds or as the result of a draw.
 * Both Create methods instantiate the same layout, fill in what is particular to their case and
 * leave picture and stars to ShowItem. For a drawn prize the icon also keeps the id that ReadStory
 * uses after a tap.
 */
#include "game/gacha/prize_icon.h"

#include <cstdint>

#include "engine/ui/layouts.h"
#include "game/gacha/episode.h"
#include "game/story/screens.h"
#include "state/tables/master.h"
#include "wire/structures/master_items.h"

namespace game {

COMPONENT(PrizeIcon)

void PrizeIcon::Create(const state::GachaOdds& odds, Object& parent) {
  auto& icon = *InstantiateAs<PrizeIcon>("gacha/PrizeIcon", &parent);
  icon.ShowItem(odds.item);
  icon.Rate_->SetText(state::PercentText(odds.share));
}

void PrizeIcon::Create(const state::GachaPrize& prize, Object& parent) {
  auto& icon = *InstantiateAs<PrizeIcon>("gacha/PrizeIcon", &parent);
  icon.NewMark_->SetActive(!prize.is_having);
  icon.StoryMark_->SetActive(prize.IsNewClerk());
  icon.clerk_ = prize.item.id;
  // A prize that became a crystal is drawn as the crystal's item, while clerk_ keeps the original
  // prize's id.
  const auto* crystal = prize.IsCrystal() ? prize.Crystal() : nullptr;
  icon.ShowItem(
      crystal ? state::GachaItem(static_cast<int32_t>(state::Wealth::ItemBreakLimits), uint64_t{crystal->_id})
              : prize.item);
}

Routine PrizeIcon::ReadStory() {
  if (co_await AskToReadEpisode()) PlayEpisode(clerk_, 1);
}

// Switches on one of four pictures and doesn't switch off the others, so it is meant to run once
// per icon.
void PrizeIcon::ShowItem(const state::GachaItem& item) {
  BundleSprite& picture = item.item_type == state::Wealth::Cards            ? *Character_
                          : item.item_type == state::Wealth::Furnitures     ? *Furniture_
                          : item.item_type == state::Wealth::AvatarCostumes ? *Clothes_
                                                                            : *Item_;
  picture.object().SetActive(true);
  picture.SetSpriteItem(item.item_type, item.id);
  // With rarity 3, the stars 0, 1 and 2 are on and the rest off. The grid is then laid out again
  // for those that remain.
  for (size_t i = 0; i < Stars_.size(); ++i) Stars_[i]->SetActive(static_cast<int>(i) < item.rarity);
  StarGrid_->Reposition();
}

}  // namespace game
