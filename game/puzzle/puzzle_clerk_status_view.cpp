#include "game/puzzle/puzzle_clerk_status_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_names.h"
#include "state/cards/character_data.h"

namespace game {

void PuzzleClerkStatusView::Describe(Description& d) {
  ClerkUIBase::Describe(d);
  d.Fields<&PuzzleClerkStatusView::CharaAsset_, &PuzzleClerkStatusView::CharaAsset2_,
           &PuzzleClerkStatusView::BarLevel_, &PuzzleClerkStatusView::BarLevelFriend_>();
}
COMPONENT(PuzzleClerkStatusView)

void PuzzleClerkStatusView::SetText(std::string_view label, std::string_view text) {
  PartOf<Label>(object(), label).SetText(text);
}

void PuzzleClerkStatusView::SetCharaData(const CharacterData* card) {
  ClearRarity();
  ClearForteFood();
  CharaAsset_->object().SetActive(card);
  CharaAsset2_->object().SetActive(card);
  if (!card) {
    for (const auto* label :
         {"Label_Name", "Label_BaseScore", "Label_SkillName", "Label_SkilDesctiption", "Label_Level",
          "Label_LevelMax", "Label_Exp", "Label_LevelFriend", "Label_LevelFriendMax", "Label_FriendExp"})
      SetText(label, "");
    BarLevel_->SetValue(0);
    BarLevelFriend_->SetValue(0);
    return;
  }
  SetCharacter(*card);
  SetRarity(card->Rarity);
  SetForteFood(card->Rarity, card->ForteFoodsId);
  SetText("Label_Name", card->CharacterName);
  SetText("Label_BaseScore", fmt::to_string(card->PuzzleBaseScore()));
  SetText("Label_SkillName", card->Puzzle.SkillName);
  SetText("Label_SkilDesctiption", card->Puzzle.SkillInfo);
  SetText("Label_Level", fmt::format("{}/", card->Lv));
  SetText("Label_LevelMax", fmt::to_string(card->LvMaxCurrent()));
  SetText("Label_Exp", fmt::format("{}/{}", card->LvExp, card->GetNextLevelExp()));
  SetText("Label_LevelFriend", fmt::format("{}/", card->Intimacy));
  SetText("Label_LevelFriendMax", fmt::to_string(card->IntimacyMaxCurrent));
  SetText("Label_FriendExp", fmt::format("{}/{}", card->IntimacyExp, card->GetNextLevelExpIntimacy()));
  BarLevel_->SetValue(card->GetLvProgress());
  BarLevelFriend_->SetValue(card->GetIntimacyProgress());
}

void PuzzleClerkStatusView::SetCharacter(const CharacterData& card) {
  const std::string own = CharaStandAssetInfo::CreateTexureCharaStandStilPuzzle(card.CharacterAssetId);
  const bool has_own =
      AssetBundleManager::Inst()->CheckAssetBundleName(own, AssetBundleDefine::AssetType::charastand);
  CharaAsset_->object().SetActive(!has_own);
  CharaAsset2_->object().SetActive(has_own);
  if (has_own) return CharaAsset2_->LoadCharaStandStilPuzzle(card.CharacterAssetId);
  CharaAsset_->LoadCharaStand(card.CharacterAssetId,
                              Guard(this, [this](bool) { CharaAsset_->UseNaturalSize(); }));
}

void PuzzleClerkStatusView::OnAfterFrame(float) {
  constexpr float kVisibleLimiteX = 200;
  const float way = std::min(std::abs(object().position().x - pos_x_start_), kVisibleLimiteX);
  CharaAsset_->object().SetAlpha(1 - way / kVisibleLimiteX);
  CharaAsset2_->object().SetAlpha(1 - way / kVisibleLimiteX);
}

}  // namespace game
