/*
 * Fills the panel of a partner from one card, or empties it if there is none. SetCard writes the
 * texts and bars and leaves the choice between two picture objects to SetCharacter. After each
 * frame both pictures get an opacity that follows the distance of the panel from its place at
 * layout.
 */
#include "game/puzzle/chosen_partner.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cards/card.h"
#include "wire/rules/pictures.h"

namespace game {

namespace {

Outcome ShowStanding(Ref<BundleTexture> picture, wire::Id<wire::CharacterAsset> character_id) {
  const bool is_there = co_await picture->LoadCharacterStand(character_id);
  // The picture may have been destroyed during the load, so it is checked again after the wait.
  if (picture) picture->UseNaturalSize();
  co_return is_there;
}

}  // namespace

COMPONENT(ChosenPartner)

void ChosenPartner::SetText(std::string_view label, std::string_view text) {
  PartOf<Label>(object(), label).SetText(text);
}

void ChosenPartner::SetCard(const state::Card* card) {
  ClearRarity();
  ClearSpecialtyFood();
  CharacterAsset_->object().SetActive(card);
  CharacterAsset2_->object().SetActive(card);
  // The panel is reused, so each text and bar is emptied here; otherwise the values of the card
  // before would stay.
  if (!card) {
    for (const auto* label :
         {"Label_Name", "Label_BaseScore", "Label_SkillName", "Label_SkillDescription", "Label_Level",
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
  SetText("Label_SkillName", card->skill.name);
  SetText("Label_SkillDescription", card->skill.text);
  // The slash belongs to the first of two labels: level 12 of 40 is "12/" and "40".
  SetText("Label_Level", fmt::format("{}/", card->level));
  SetText("Label_LevelMax", fmt::to_string(card->CurrentMaxLevel()));
  SetText("Label_Exp", card->LevelExpText());
  SetText("Label_LevelFriend", fmt::format("{}/", card->friendship));
  SetText("Label_LevelFriendMax", fmt::to_string(card->friendship_max_current));
  SetText("Label_FriendExp", card->FriendshipExpText());
  BarLevel_->SetValue(card->GetLevelProgress());
  BarLevelFriend_->SetValue(card->GetFriendshipProgress());
}

void ChosenPartner::SetCharacter(const state::Card& card) {
  const std::string own = wire::rules::PuzzlePartner(card.character_asset_id).bundle;
  // The card's own picture is taken only if its bundle is already downloaded; otherwise the
  // standing one takes its place.
  const bool has_own = TheAssetBundles().IsDownloaded(own, ArtKinds::AssetType::CharacterStand);
  CharacterAsset_->object().SetActive(!has_own);
  CharacterAsset2_->object().SetActive(has_own);
  if (has_own) {
    CharacterAsset2_->LoadCharacterStandStillPuzzle(card.character_asset_id);
  } else {
    // Not awaited, so the texts do not wait for the picture.
    ShowStanding(CharacterAsset_, card.character_asset_id);
  }
}

void ChosenPartner::OnAfterFrame(float) {
  constexpr float kVisibleLimitX = 200;
  // The direction does not matter: 50 to either side gives an opacity of 0.75, and from 200 on it
  // is 0.
  const float way = std::min(std::abs(object().position().x - pos_x_start_), kVisibleLimitX);
  CharacterAsset_->object().SetAlpha(1 - way / kVisibleLimitX);
  CharacterAsset2_->object().SetAlpha(1 - way / kVisibleLimitX);
}

}  // namespace game
