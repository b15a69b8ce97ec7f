/*
 * Fills the partner's panel with texts, bars and one of two pictures, and fades the picture as the
 * panel moves sideways. SetCard clears the old rarity and foods first, then either blanks the
 * panel for null or fills it from the card. SetCharacter decides which of the two pictures is
 * shown and loads it. OnAfterFrame works from the position that OnLayout remembered, so the layout
 * has to run first.
 */
#include "game/puzzle/puzzle_clerk_status_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_names.h"
#include "state/cards/card_data.h"

namespace game {

namespace {

// The picture is passed by value so that the coroutine has its own reference while it waits. It is
// tested after the load, because it may be gone by then.
Outcome ShowStanding(Ref<UITextureAssetBundle> picture, uint64_t character_id) {
  const bool is_there = co_await picture->LoadCharacterStand(character_id);
  if (picture) picture->UseNaturalSize();
  co_return is_there;
}

}  // namespace

COMPONENT(PuzzleClerkStatusView)

void PuzzleClerkStatusView::SetText(std::string_view label, std::string_view text) {
  // The label is looked up by name among the parts of this object, so the names used below must
  // match the layout letter by letter, odd spellings included.
  PartOf<Label>(object(), label).SetText(text);
}

void PuzzleClerkStatusView::SetCard(const state::CardData* card) {
  ClearRarity();
  ClearSpecialtyFood();
  // Both pictures go on or off with the card; for a card, SetCharacter then switches one of them
  // off again.
  CharacterAsset_->object().SetActive(card);
  CharacterAsset2_->object().SetActive(card);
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
  SetRarity(card->rarity);
  SetSpecialtyFood(card->rarity, card->specialty_foods_id);
  SetText("Label_Name", card->name);
  SetText("Label_BaseScore", fmt::to_string(card->PuzzleBaseScore()));
  SetText("Label_SkillName", card->puzzle.skill_name);
  SetText("Label_SkilDesctiption", card->puzzle.skill_info);
  // Level and maximum are separate labels, and the slash belongs to the first: "12/" beside "50".
  SetText("Label_Level", fmt::format("{}/", card->level));
  SetText("Label_LevelMax", fmt::to_string(card->CurrentMaxLevel()));
  SetText("Label_Exp", card->LevelExpText());
  SetText("Label_LevelFriend", fmt::format("{}/", card->friendship));
  SetText("Label_LevelFriendMax", fmt::to_string(card->friendship_max_current));
  SetText("Label_FriendExp", card->FriendshipExpText());
  BarLevel_->SetValue(card->GetLevelProgress());
  BarLevelFriend_->SetValue(card->GetFriendshipProgress());
}

void PuzzleClerkStatusView::SetCharacter(const state::CardData& card) {
  const std::string own = CharacterStandAssetInfo::GetStillPuzzleTextureName(card.character_asset_id);
  // The card's own picture is used only if it is already downloaded; otherwise the standing one is
  // loaded.
  const bool has_own =
      AssetBundleManager::Inst()->IsDownloaded(own, AssetBundleDefine::AssetType::CharacterStand);
  CharacterAsset_->object().SetActive(!has_own);
  CharacterAsset2_->object().SetActive(has_own);
  if (has_own) {
    CharacterAsset2_->LoadCharacterStandStillPuzzle(card.character_asset_id);
  } else {
    // Not awaited, so the texts and bars are filled in without waiting for the picture.
    ShowStanding(CharacterAsset_, card.character_asset_id);
  }
}

void PuzzleClerkStatusView::OnAfterFrame(float) {
  constexpr float kVisibleLimitX = 200;
  // The distance counts the same in both directions and is capped, so alpha never falls below 0:
  // 50 away gives 0.75, 200 or more gives 0.
  const float way = std::min(std::abs(object().position().x - pos_x_start_), kVisibleLimitX);
  CharacterAsset_->object().SetAlpha(1 - way / kVisibleLimitX);
  CharacterAsset2_->object().SetAlpha(1 - way / kVisibleLimitX);
}

}  // namespace game
