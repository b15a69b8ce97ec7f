/*
 * Presents a stage before it is played, with its foods, the partner and the items to take along.
 * Open copies the stage, builds a new item selection from it and fills everything before the
 * window pops in. Presses on items change that selection, and the cells are then drawn from it
 * again.
 */
#include "game/puzzle/ui_stage_popup.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/cards/card_data.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

COMPONENT(UIStagePopup)

void UIStagePopup::Open(const state::PuzzleStageMasterData& stage) {
  stage_ = stage;
  // Made anew each time, so choices from an earlier opening aren't carried over.
  items_ = state::StageItems(stage);
  object().SetActive(true);

  LabelStageName_->SetText(stage.stage_name);
  LabelStageHighScore_->SetText(
      base::WithCommas(state::GameDataInfo::Inst().stage_info->GetStageHighScore(stage.stage_id)));
  LabelStageUseHeart_->SetText(fmt::to_string(stage.use_heart_point));
  CountsChains_->SetActive(stage.game_mode == state::PuzzleDefine::PuzzleGameMode::CountDown);
  for (size_t i = 0; i < Foods_.size(); ++i) {
    // Places beyond the stage's list, and ids without a master entry, give null and are switched
    // off. With five places and three foods the last two stay empty.
    const auto* piece = i < stage.food_id.size() ? state::master::Get<wire::Vege>(stage.food_id[i]) : nullptr;
    Foods_[i]->SetEnabled(piece);
    if (piece) Foods_[i]->SetSpriteCafeFood(piece->_food_id);
  }
  ShowPartner();
  ShowItems();
  Window_->PopIn();
}

void UIStagePopup::Close() {
  // The stage is dropped at once, but the object stays active until the window has popped out, or
  // the motion would not be seen.
  stage_.reset();
  Start([this]() -> Routine {
    co_await Window_->PopOut();
    object().SetActive(false);
  });
}

void UIStagePopup::ShowPartner() {
  const auto partner = state::GameDataInfo::Inst().stage_info->ActiveCard();
  SpriteCharacterIcon_->SetEnabled(partner != nullptr);
  for (size_t i = 0; i < Stars_.size(); ++i)
    Stars_[i]->SetActive(partner && i < static_cast<size_t>(partner->rarity));
  Exp_->SetValue(partner ? partner->GetLevelProgress() : 0);
  LabelClerkLevel_->SetText(partner ? fmt::to_string(partner->level) : "");
  if (partner) SpriteCharacterIcon_->SetSpriteStageCharacterIcon(partner->character_asset_id);
}

void UIStagePopup::ShowItems() {
  for (const auto& cell : ItemCells_) cell->Show(items_);
}

void UIStagePopup::OnClickItemPanel(int item_id) {
  // A refused choice only brings up the notice about missing friend points. The cells are redrawn
  // either way, all of them, because they share one selection.
  if (!items_.Toggle(static_cast<uint64_t>(item_id))) {
    UIDialogYes::Open("フレンドポイントが不足しているため、\n使用できません");
  }
  ShowItems();
}

}  // namespace game
