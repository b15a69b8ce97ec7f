#include "game/puzzle/ui_stage_popup.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/cards/character_data.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UIStagePopup::Describe(Description& d) {
  d.Fields<&UIStagePopup::Window_, &UIStagePopup::LblStageName_, &UIStagePopup::LblStageHighScore_,
           &UIStagePopup::LblStageUseHeart_, &UIStagePopup::CountsChains_, &UIStagePopup::Foods_,
           &UIStagePopup::ItemCells_, &UIStagePopup::SpCharaIcon_, &UIStagePopup::Stars_, &UIStagePopup::Exp_,
           &UIStagePopup::LblStaffLv_>();
  d.Handlers<&UIStagePopup::OnClickItemPanel>();
}
COMPONENT(UIStagePopup)

void UIStagePopup::Open(const PuzzleStageMasterData& stage) {
  stage_ = stage;
  items_ = {};
  object().SetActive(true);

  LblStageName_->SetText(stage.StageName);
  LblStageHighScore_->SetText(
      base::WithCommas(GameDataInfo::Inst().StageInfo->GetStageHiScore(stage.StageId)));
  LblStageUseHeart_->SetText(fmt::to_string(stage.UseHeartPoint));
  CountsChains_->SetActive(stage.GameMode == PuzzleDefine::EPuzzleGameMode::CountDown);
  for (size_t i = 0; i < Foods_.size(); ++i) {
    const auto* piece = i < stage.FoodId.size() ? master::Get<wire::Vege>(stage.FoodId[i]) : nullptr;
    Foods_[i]->SetEnabled(piece);
    if (piece) Foods_[i]->SetSpriteCafeFood(piece->_food_id);
  }
  ShowPartner();
  ShowItems();
  Window_->PlayWindow(true, {});
}

void UIStagePopup::Close() {
  stage_.reset();
  Window_->PlayWindow(false, Guard(this, [this] { object().SetActive(false); }));
}

void UIStagePopup::ShowPartner() {
  const auto partner = GameDataInfo::Inst().StageInfo->IdActiveCharacterData();
  SpCharaIcon_->SetEnabled(partner != nullptr);
  for (size_t i = 0; i < Stars_.size(); ++i)
    Stars_[i]->SetActive(partner && i < static_cast<size_t>(partner->Rarity));
  Exp_->SetValue(partner ? partner->GetLvProgress() : 0);
  LblStaffLv_->SetText(partner ? fmt::to_string(partner->Lv) : "");
  if (partner) SpCharaIcon_->SetSpriteStageCharaIcon(partner->CharacterAssetId);
}

void UIStagePopup::ShowItems() {
  for (const auto& cell : ItemCells_) cell->Show(items_);
}

void UIStagePopup::OnClickItemPanel(int itemId) {
  if (!items_.Toggle(static_cast<uint64_t>(itemId))) {
    UIDialog_Yes::Open("フレンドポイントが不足しているため、\n使用できません");
  }
  ShowItems();
}

}  // namespace game
