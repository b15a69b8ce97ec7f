/*
 * Draws an item from the player's inventory and the given choice, and keeps neither, so Show has
 * to be called again after either has changed.
 */
#include "game/puzzle/stage_item_cell.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/puzzle/stage_items.h"
#include "state/tables/master_lookups.h"

namespace game {

COMPONENT(StageItemCell)

void StageItemCell::Show(const state::StageItems& items) {
  const int count = state::ThePlayer().inventory->GetCount(state::Wealth::ItemPuzzles, ItemId());
  Icon_->SetSpriteItem(state::Wealth::ItemPuzzles, ItemId());
  LabelName_->SetText(state::master::NameOf<wire::ItemPuzzle>(ItemId()));
  // Three in stock read "×3"; with none left, the bare price appears together with FriendPoint_.
  LabelCount_->SetText(count > 0 ? fmt::format("×{}", count)
                                 : fmt::to_string(state::StageItems::PriceOf(ItemId())));
  FriendPoint_->SetActive(count == 0);
  Tick_->SetActive(items.IsChosen(ItemId()));
  const bool is_of_use = items.IsOfUse(ItemId());
  Get<Button>()->SetEnabled(is_of_use);
  object().SetAlpha(is_of_use ? 1 : 0.45f);
}

}  // namespace game
