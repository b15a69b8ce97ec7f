// The detail screen of one of the player's cards.

#include <memory>
#include <optional>

#include "engine/draw/camera.h"
#include "engine/ui/touch_area.h"
#include "game/api/clerk_api.h"
#include "game/assets/bundle_texture.h"
#include "game/cards/break_limit.h"
#include "game/cards/clerk_facts.h"
#include "game/cards/clerk_screens.h"
#include "game/cards/clerk_summary.h"
#include "game/frame/back_key.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "wire/rules/pictures.h"

namespace game {

// A large picture with all information. Here the player can raise the highest level and mark favourites.
class CardScreen : public ClerkScreenBase {
 public:
  Routine Show() override;

  // Shows the picture alone, without the menu, or the whole screen again.
  HANDLER(OnExpand);
  HANDLER(OnFavorite);
  HANDLER(OnBreakLimit);
  HANDLER(OnEpisode);

 private:
  // Decides has_still_ and loads the pictures for it. Needs card_.
  Routine ShowPictures();
  void ShowExpanded();
  Routine ChangeFavorite();
  Routine ReadEpisode();
  Routine RaiseMaxLevel();
  // Shows the card's new record, after a reply.
  void UpdateCard();

  FIELDS(Ref<ClerkSummary>, Summary_);
  FIELDS(Ref<ClerkFacts>, Facts_);
  FIELDS(Ref<BundleTexture>, TextureCharacter_, TextureStillCharacter_, TextureStillFull_,
         TextureBackground_);
  FIELDS(Ref<TouchArea>, Collider_);  // over the picture alone
  FIELDS(Ref<Object>, ObjectInfoBlockView_);

  // Null until Show has found the card. UpdateCard puts the newer record in its place.
  std::shared_ptr<state::Card> card_;
  bool is_expanded_ = false, has_still_ = false;
  // Filled only while the picture stands alone.
  std::optional<BackKeyAction> back_key_;
};
COMPONENT(CardScreen)

Routine CardScreen::Show() {
  card_ = state::ThePlayer().cafe->cards->FindCardByMasterId(card_id());
  if (!card_) {
    // Going back waits a frame in a routine of its own, so Show has already ended when the screen
    // is left.
    Start([this]() -> Routine {
      co_await NextFrame();
      Screens().GoBack();
    });
    co_return;
  }
  Summary_->Show(card_);
  Facts_->Show(*card_);
  co_await ShowPictures();
}

Routine CardScreen::ShowPictures() {
  const auto who = card_->character_asset_id;
  // The bundle of the detail picture decides for both still pictures. ShowExpanded reads the
  // result later, to know whether there is a full picture to show.
  has_still_ = TheAssetBundles().IsDownloaded(wire::rules::CardDetail(who).bundle,
                                              ArtKinds::AssetType::CharacterStand);
  TextureCharacter_->object().SetActive(!has_still_);
  TextureStillCharacter_->object().SetActive(has_still_);
  if (has_still_) {
    // The full picture appears only when expanded, so the routine waits for the detail picture
    // alone.
    TextureStillFull_->LoadCharacterStandStillFull(who);
    co_await TextureStillCharacter_->LoadCharacterStandStillDetail(who);
  } else if (co_await TextureCharacter_->LoadCharacterStand(who)) {
    // The natural size is known only after loading, so a failed load leaves the size as it was.
    TextureCharacter_->UseNaturalSize();
  }
  co_await TextureBackground_->SetBackgroundCard(card_->background_asset_id);
}

// --- the picture alone ---

void CardScreen::OnExpand() {
  is_expanded_ = !is_expanded_;
  ShowExpanded();
  // Without the menu, the back key leads back to the whole screen, instead of quitting the game.
  back_key_.reset();
  if (is_expanded_) back_key_.emplace(Bind(this, &CardScreen::OnExpand));
}

// Sets everything from is_expanded_ and has_still_ alone, without relying on the state before, so
// it can be repeated without harm.
void CardScreen::ShowExpanded() {
  Summary_->object().SetActive(!is_expanded_);
  Facts_->object().SetActive(!is_expanded_);
  ObjectInfoBlockView_->SetActive(!is_expanded_);
  Collider_->SetEnabled(is_expanded_);
  TextureStillFull_->object().SetActive(is_expanded_ && has_still_);

  TextureCharacter_->SetPivot(is_expanded_ ? place::bottom : place::top);
  Object& picture = TextureCharacter_->object();
  // Expanded, the pivot is at the bottom, so y places the lower edge: with an area 1136 high it is
  // 38 - 568 = -530. Otherwise the pivot is at the top and y is 380.
  picture.SetPosition({0, is_expanded_ ? 38 - TheScreen().Area().y / 2 : 380.f, 0});
  const float scale = is_expanded_ ? 0.7f : 1;
  picture.SetScale({scale, scale, 1});
  if (Screens().show_menu) Screens().show_menu(!is_expanded_);
}

// --- what can be changed ---

void CardScreen::OnFavorite() {
  StartAlone(ChangeFavorite());
}

Routine CardScreen::ChangeFavorite() {
  // Asks for the opposite of the present mark. If the request fails, the screen stays as it is.
  if (!co_await ClerkApi::SetFavorite(card_->card_id, !card_->is_favorite)) co_return;
  // Must come before the message, which is chosen by the mark in the new record.
  UpdateCard();
  co_await Closed(OkWindow::Open(card_->is_favorite ? "このスタッフをお気に入り登録しました。"
                                                    : "このスタッフのお気に入り登録を解除しました。"));
}

void CardScreen::OnEpisode() {
  if (card_) StartAlone(ReadEpisode());
}

Routine CardScreen::ReadEpisode() {
  // Without a chosen episode the routine simply ends.
  if (const auto episode = co_await Ask(ChooseEpisode{card_})) PlayAdventure(*episode);
}

void CardScreen::OnBreakLimit() {
  StartAlone(RaiseMaxLevel());
}

Routine CardScreen::RaiseMaxLevel() {
  // UpdateCard replaces card_, but the celebration needs the record from before the request, so it
  // is held here.
  const std::shared_ptr<const state::Card> before = card_;
  // The order matters: the player agrees first, then the server raises the level, and only after
  // its success do the screen and the celebration follow. A no at either step ends it with nothing
  // changed here.
  if (!co_await AskForBreakLimit(before)) co_return;
  if (!co_await ClerkApi::UpLimit(before->card_id)) co_return;
  UpdateCard();
  CelebrateBreakLimit(*before);
}

void CardScreen::UpdateCard() {
  // Looks the record up again by its id. Only the summary is refreshed; the facts keep what Show
  // gave them.
  card_ = state::ThePlayer().cafe->cards->FindCardByMasterId(card_->card_id);
  Summary_->UpdateCard(card_);
}

}  // namespace game
