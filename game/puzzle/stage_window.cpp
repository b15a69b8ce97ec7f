/*
 * Fills the window of a stage from the player's data and holds the choice of items. Open stores
 * the stage and a fresh choice before it draws the partner and the cells; OnItem changes that
 * choice and draws the cells again. stage_ also tells whether the window is open.
 */
#include "game/puzzle/stage_window.h"

#include <fmt/format.h>

#include <cstdint>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/uikit/windows/ok_window.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

COMPONENT(StageWindow)

void StageWindow::Open(const state::PuzzleStage& stage) {
  stage_ = stage;
  items_ = state::StageItems(stage);
  object().SetActive(true);

  LabelStageName_->SetText(stage.stage_name);
  LabelStageHighScore_->SetText(
      base::WithCommas(state::ThePlayer().stages->GetStageHighScore(stage.stage_id)));
  LabelStageUseHeart_->SetText(fmt::to_string(stage.use_heart_point));
  CountsChains_->SetActive(stage.game_mode == state::PuzzleRules::PuzzleGameMode::CountDown);
  for (size_t i = 0; i < Foods_.size(); ++i) {
    // Slots beyond the stage's foods, and foods that the tables don't know, give null and are
    // switched off.
    const auto* piece =
        i < stage.food_id.size() ? state::master::Find<wire::Vege>(stage.food_id[i]) : nullptr;
    Foods_[i]->SetEnabled(piece);
    if (piece) Foods_[i]->SetSpriteCafeFood(piece->_food_id);
  }
  ShowPartner();
  ShowItems();
  Window_->PopIn();
}

void StageWindow::Close() {
  // IsOpen turns false at once, though the window is seen until it has popped out. SelectStage
  // mustn't be called from here on.
  stage_.reset();
  Start([this]() -> Routine {
    co_await Window_->PopOut();
    object().SetActive(false);
  });
}

void StageWindow::ShowPartner() {
  const auto partner = state::ThePlayer().stages->ActiveCard();
  SpriteCharacterIcon_->SetEnabled(partner != nullptr);
  // A rarity of 3 lights the stars 0 to 2; without a partner all are off.
  for (size_t i = 0; i < Stars_.size(); ++i)
    Stars_[i]->SetActive(partner && i < static_cast<size_t>(partner->rarity));
  Exp_->SetValue(partner ? partner->GetLevelProgress() : 0);
  LabelClerkLevel_->SetText(partner ? fmt::to_string(partner->level) : "");
  if (partner) SpriteCharacterIcon_->SetSpriteStageCharacterIcon(partner->character_asset_id);
}

void StageWindow::ShowItems() {
  for (const auto& cell : ItemCells_) cell->Show(items_);
}

void StageWindow::OnItem(int item_id) {
  // False means that the choice was refused for want of friend points. The cells are drawn again
  // either way.
  if (!items_.Toggle(static_cast<uint64_t>(item_id))) {
    OkWindow::Open("フレンドポイントが不足しているため、\n使用できません");
  }
  ShowItems();
}

}  // namespace game
