/*
 * Writes a clerk's record into the labels, bars and marks of the detail screen. Init sets what
 * stays the same and passes the record on to UpdateCharaData, which can be called again with newer
 * records. The mark for unread episodes is refreshed both there and whenever the list of read
 * episodes reports a change.
 */
#include "game/cards/clerk_detail_chara_view.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/figures/ui_avatar.h"
#include "game/sound/chara_voice_manager.h"
#include "state/cards/character_data.h"
#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

// The friendship has opened an episode that the player hasn't read.
bool HasNewEpisode(const CharacterData& card) {
  // An episode counts once the friendship has reached its level and it is unread: at friendship 3,
  // one for level 3 counts and one for level 4 doesn't. The cast needs a friendship of 0 or more,
  // since a negative number would become huge and open everything.
  return std::ranges::any_of(master::All(&wire::CardAdventure::_card_id, card.CharacterId),
                             [&](const auto* episode) {
                               return episode->_card_level <= static_cast<uint64_t>(card.Intimacy) &&
                                      !GameDataInfo::Inst().Adventrue->IsRead(episode->_adventure_id);
                             });
}

}  // namespace

// Listens from construction on, so news can arrive before Init has set a card. hears_read_ keeps
// the subscription as long as the view exists.
ClerkDetailCharaView::ClerkDetailCharaView()
    : hears_read_(GameDataInfo::Inst().Adventrue->EventUpdateReadList.Hear(
          Bind(this, &ClerkDetailCharaView::UpdateAdventureReadMark))) {}

void ClerkDetailCharaView::Describe(Description& d) {
  ClerkUIBase::Describe(d);
  d.Fields<&ClerkDetailCharaView::ProgressLevel_, &ClerkDetailCharaView::ProgressLevelIntimacy_,
           &ClerkDetailCharaView::CharaSD_>();
  d.Handlers<&ClerkDetailCharaView::OnClickCharacter>();
}
COMPONENT(ClerkDetailCharaView)

void ClerkDetailCharaView::Init(std::shared_ptr<CharacterData> card) {
  // The figure and the stars are set only here; UpdateCharaData leaves them alone, so a later
  // record must be of the same clerk.
  CharaSD_->Init(CharacterLook::Clerk(card->CharacterAssetId));
  SetRarity(card->Rarity);
  UpdateCharaData(std::move(card));
}

void ClerkDetailCharaView::UpdateCharaData(std::shared_ptr<CharacterData> card) {
  // Stored first, because the rest of the method, and UpdateAdventureReadMark at its end, read
  // card_.
  card_ = std::move(card);
  const auto write = [this](std::string_view label, const std::string& text) {
    PartOf<Label>(object(), label).SetText(text);
  };
  write("Label_CharaName", card_->CharacterName);

  write("Label_Level", fmt::to_string(card_->Lv));
  write("Label_LevelMax", fmt::format("/{}", card_->LvMaxCurrent()));
  write("Label_LevelExp", fmt::format("{}/{}", card_->LvExp, card_->GetNextLevelExp()));
  ProgressLevel_->SetValue(card_->GetLvProgress());

  write("Label_Intimacy", fmt::to_string(card_->Intimacy));
  write("Label_IntimacyMax", fmt::format("/{}", card_->IntimacyMaxCurrent));
  write("Label_IntimacyExp", fmt::format("{}/{}", card_->IntimacyExp, card_->GetNextLevelExpIntimacy()));
  ProgressLevelIntimacy_->SetValue(card_->GetIntimacyProgress());

  // The button has no state of its own: its picture alone tells whether the clerk is a favourite.
  PartOf<Sprite>(object(), "Button_Favorite")
      .SetPicture(card_->IsFavorite ? "Button_Favorite" : "Button_FavoriteOff");
  // A new record can bring a higher friendship, which may open an episode.
  UpdateAdventureReadMark();
}

void ClerkDetailCharaView::UpdateAdventureReadMark() {
  // Does nothing until there is a card, as the news of read episodes may come earlier.
  if (card_) PartOf<Sprite>(object(), "Sprite_AdvReadMark").object().SetActive(HasNewEpisode(*card_));
}

// Needs the card, so Init must have run.
void ClerkDetailCharaView::OnClickCharacter() {
  CharaVoiceManager::PlayProfileVoice(card_->CharacterId);
  Cheer(*CharaSD_);
}

}  // namespace game
