/*
 * Creates and fills one staff card, in a look that depends on the mode. Create picks the layout
 * and calls Init, which clears the marks, sets ground and picture, and for a found clerk goes on
 * to level progress, foods and deck icons. Marks are sprites looked up by name. The select mark
 * and the veil are left to the caller, who switches them later.
 */
#include "game/cards/clerk_select_card_item.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/ui_button_ex.h"
#include "state/cards/character_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"

namespace game {

void ClerkSelectCardItem::Describe(Description& d) {
  ClerkUIBase::Describe(d);
  d.Fields<&ClerkSelectCardItem::Button_, &ClerkSelectCardItem::CharaIcon_,
           &ClerkSelectCardItem::CharaSDIcon_, &ClerkSelectCardItem::ProgressExp_,
           &ClerkSelectCardItem::SameCharackterMask_>();
}
COMPONENT(ClerkSelectCardItem)

ClerkSelectCardItem& ClerkSelectCardItem::Create(Mode mode, std::shared_ptr<CharacterData> card,
                                                 Object& parent) {
  // Init makes the same test of the mode to decide which of the two picture fields to load, so the
  // two places must change together.
  auto& cell =
      *InstantiateAs<ClerkSelectCardItem>(mode == Mode::CafeClerkSelect ? "ClerkSelect/ClerkCards/ClerkCardSd"
                                                                        : "ClerkSelect/ClerkCards/ClerkCard",
                                          &parent);
  cell.Init(mode, std::move(card));
  return cell;
}

Sprite& ClerkSelectCardItem::Mark(std::string_view name) const {
  return PartOf<Sprite>(object(), name);
}

void ClerkSelectCardItem::Init(Mode mode, std::shared_ptr<CharacterData> card) {
  card_ = std::move(card);
  // Cleared before anything else, so that a mark shows only if a later step turns it on. A shadow
  // card leaves Init early and keeps them all off.
  for (const std::string_view mark :
       {"Sprite_Selected", "Sprite_Favorite", "Sprite_DeckIcon0", "Sprite_DeckIcon1"}) {
    Mark(mark).SetEnabled(false);
  }
  ShowRarity();
  const bool is_found = mode != Mode::ClerkListBlack;
  if (mode == Mode::CafeClerkSelect) {
    CharaSDIcon_->LoadMiniChara(card_->CharacterAssetId);
  } else {
    // Black as the colour leaves just the outline of somebody who is not found yet.
    CharaIcon_->SetColour(is_found ? Colour() : Colour{0, 0, 0});
    CharaIcon_->SetSpriteCharaHalfStand(card_->CharacterAssetId);
  }
  PartOf<Label>(object(), "Label_Name").SetText(is_found ? card_->CharacterName : "");
  PartOf<Label>(object(), "Label_Level").SetText(is_found ? fmt::format("Lv{}", card_->Lv) : "???");
  ProgressExp_->object().SetActive(is_found);
  // Ends here for a shadow: it can't be tapped, and progress, foods and favourite mark are not
  // filled in.
  if (!is_found) return Button_->SetEnabled(false);

  ProgressExp_->SetValue(card_->GetLvProgress());
  SetForteFood(card_->Rarity, card_->ForteFoodsId);
  Mark("Sprite_Favorite").SetEnabled(card_->IsFavorite);
  // Changes the picture of the select mark but leaves it hidden until SetActiveSelectMark.
  if (mode == Mode::PazzleClerkSelect) Mark("Sprite_Selected").SetPicture("CharaChoice");
  if (mode == Mode::ClerkList) ShowDecks();
}

void ClerkSelectCardItem::ShowRarity() {
  SetRarity(card_->Rarity);
  const bool is_high = card_->Rarity > 3;
  // The band's picture is the ground's name with a 0 added: rarity 3 gives CardRBG and CardRBG0,
  // rarity 5 gives CardSRBG and CardSRBG0.
  const std::string ground = is_high ? "CardSRBG" : card_->Rarity == 3 ? "CardRBG" : "CardBG";
  PartOf<Sprite>(object()).SetPicture(ground);
  Sprite& band = Mark("Sprite_Decoration");
  band.SetPicture(ground + "0");
  band.UseNaturalSize();
  // Just the high grounds move their band to a fixed height; its x stays as the layout has it.
  if (is_high) band.object().SetPosition({band.object().position().x, 166, 0});
}

void ClerkSelectCardItem::ShowDecks() {
  const DeckInfo& decks = *GameDataInfo::Inst().Deck;
  const auto team = decks.GetCafeDeckServerIdList();
  // Collected first so that the icons fill the places without a gap: a card that is only the
  // puzzle partner gets Icon_Puzzle in place 0, one in both roles has it in place 1. Two icons at
  // most match the two sprites.
  std::vector<std::string_view> icons;
  if (std::ranges::find(team, card_->ServerUniqueId) != team.end()) icons.push_back("Icon_Cafe");
  if (decks.SelectedPuzzleCharaId == card_->ServerUniqueId) icons.push_back("Icon_Puzzle");
  for (size_t i = 0; i < icons.size(); ++i) {
    Sprite& mark = Mark(fmt::format("Sprite_DeckIcon{}", i));
    mark.SetPicture(icons[i]);
    mark.UseNaturalSize();
    mark.SetEnabled(true);
  }
}

void ClerkSelectCardItem::SetActiveSelectMark(bool isSelected) {
  Mark("Sprite_Selected").SetEnabled(isSelected);
}

// Veil and button change together: false lifts the veil and enables the button again.
void ClerkSelectCardItem::SetSameCharaMask(bool isSame) {
  SameCharackterMask_->SetActive(isSame);
  Button_->SetEnabled(!isSame);
}

}  // namespace game
