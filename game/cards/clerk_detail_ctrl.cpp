/*
 * Runs the detail screen of one clerk. Init finds the record, gives it to the two views and loads
 * the pictures; the buttons then switch to the picture alone or start a request to the server.
 * After a successful request UpdateCard fetches the record again before anything is shown from it.
 * The favourite and talent buttons share deed_, so only one of their routines runs at a time.
 */
#include "game/cards/clerk_detail_ctrl.h"

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/assets/asset_names.h"
#include "game/cards/clerk_detail_chara_view.h"
#include "game/cards/clerk_detail_info_view.h"
#include "game/cards/clerk_detail_talent.h"
#include "game/frame/android_input_manager.h"
#include "game/story/story_lists.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"

namespace game {

void ClerkDetailCtrl::Describe(Description& d) {
  d.Fields<&ClerkDetailCtrl::CharaView_, &ClerkDetailCtrl::InfoView_, &ClerkDetailCtrl::TextureCharacter_,
           &ClerkDetailCtrl::TextureStilCharacter_, &ClerkDetailCtrl::TextureStilFull_,
           &ClerkDetailCtrl::ABTextureBg_, &ClerkDetailCtrl::Collider_,
           &ClerkDetailCtrl::ObjInfoBlockView_>();
  d.Handlers<&ClerkDetailCtrl::OnClickExpand, &ClerkDetailCtrl::OnClickFavorite,
             &ClerkDetailCtrl::OnClickTalent, &ClerkDetailCtrl::OnClickEpisode>();
}
COMPONENT(ClerkDetailCtrl)

Routine ClerkDetailCtrl::Init(uint64_t cardId) {
  card_ = GameDataInfo::Inst().CafeInfo->CharaData->GetMasterData(cardId);
  if (!card_) {
    // Init can finish first: the way back is taken a frame later, by a routine of its own.
    Start([this]() -> Routine {
      co_await NextFrame();
      Manager().OnBackView();
    });
    co_return;
  }
  CharaView_->Init(card_);
  InfoView_->Init(*card_);
  co_await ShowPictures();
}

Routine ClerkDetailCtrl::ShowPictures() {
  const uint64_t who = card_->CharacterAssetId;
  // Checks for the bundle of the detail picture. The answer is kept, because ShowExpanded needs it
  // too.
  has_still_ = AssetBundleManager::Inst()->CheckAssetBundleName(
      CharaStandAssetInfo::CreateTexureCharaStandStilDetail(who), AssetBundleDefine::AssetType::charastand);
  TextureCharacter_->object().SetActive(!has_still_);
  TextureStilCharacter_->object().SetActive(has_still_);
  if (has_still_) {
    // Not waited for, as this picture is hidden until the player expands the screen.
    TextureStilFull_->LoadCharaStandStilFull(who);
    // Called turns the loader's callback into something to wait for; `end` resumes the routine
    // with the result.
    co_await Called<bool>([&](auto end) { TextureStilCharacter_->LoadCharaStandStilDetail(who, end); });
  } else if (co_await Called<bool>([&](auto end) { TextureCharacter_->LoadCharaStand(who, end); })) {
    // Reached only after a successful load, when the texture's own size is known.
    TextureCharacter_->UseNaturalSize();
  }
  co_await Called<bool>([&](auto end) { ABTextureBg_->SetBgCard(card_->BackgroundAssetId, end); });
}

// --- the picture alone ---

void ClerkDetailCtrl::OnClickExpand() {
  // The same method leads in and out, so it can also serve as the action of the back key.
  is_expanded_ = !is_expanded_;
  ShowExpanded();
  // With the menu gone, the back key ends this and not the game.
  AndroidInputManager::Inst().actionEntry(
      is_expanded_ ? std::function<void()>(Bind(this, &ClerkDetailCtrl::OnClickExpand)) : nullptr);
}

void ClerkDetailCtrl::ShowExpanded() {
  CharaView_->object().SetActive(!is_expanded_);
  InfoView_->object().SetActive(!is_expanded_);
  ObjInfoBlockView_->SetActive(!is_expanded_);
  Collider_->SetEnabled(is_expanded_);
  // Without a still picture, the ordinary one below is moved and made smaller instead.
  TextureStilFull_->object().SetActive(is_expanded_ && has_still_);
  // Scales the full picture to the height of the screen: an area 1.25 times as high as the design
  // gives 1.25 in both directions, which keeps the proportions.
  const float height = TheScreen().Area().y, cover = height / Screen::kDesign.y;
  TextureStilFull_->object().SetScale({cover, cover, 1});

  TextureCharacter_->SetPivot(is_expanded_ ? place::bottom : place::top);
  Object& picture = TextureCharacter_->object();
  // Expanded, y places the lower edge, as the pivot is at the bottom: for a height of 1136 it is
  // 38 - 568 = -530.
  picture.SetPosition({0, is_expanded_ ? 38 - height / 2 : 380.f, 0});
  const float scale = is_expanded_ ? 0.7f : 1;
  picture.SetScale({scale, scale, 1});
  if (Manager().DidShowMenu) Manager().DidShowMenu(!is_expanded_);
}

void ClerkDetailCtrl::OnDestroy() {
  // The back key's action is bound to this object, so it must be removed before the object goes.
  // When the screen isn't expanded, there is none of its own to remove.
  if (is_expanded_) AndroidInputManager::Inst().actionEntry(nullptr);
}

// --- what can be changed ---

void ClerkDetailCtrl::OnClickFavorite() {
  // A tap is ignored while either routine is still running, including the time its dialog is open.
  if (!deed_.IsRunning()) deed_ = Start(ChangeFavorite());
}

Routine ClerkDetailCtrl::ChangeFavorite() {
  if (!co_await ClerkApi::SetFavorite(card_->CharacterId, !card_->IsFavorite)) co_return;
  // The message below reads the mark from the new record, so the update has to come first.
  UpdateCard();
  co_await Closed(UIDialog_Yes::Open(card_->IsFavorite ? "このスタッフをお気に入り登録しました。"
                                                       : "このスタッフのお気に入り登録を解除しました。"));
}

void ClerkDetailCtrl::OnClickEpisode() {
  if (card_) EpisodeListController::Create(*card_);
}

void ClerkDetailCtrl::OnClickTalent() {
  if (!deed_.IsRunning()) deed_ = Start(RaiseMaxLevel());
}

Routine ClerkDetailCtrl::RaiseMaxLevel() {
  // Keeps the old record alive: UpdateCard replaces card_, and the celebration works out the old
  // and new cap from the earlier one.
  const std::shared_ptr<const CharacterData> before = card_;
  // Each step needs the one before: consent, then the server's success, then the new record and
  // the celebration.
  if (!co_await AskForTalent(before)) co_return;
  if (!co_await ClerkApi::UpLimit(before->CharacterId)) co_return;
  UpdateCard();
  CelebrateTalent(*before);
}

void ClerkDetailCtrl::UpdateCard() {
  // InfoView_ isn't told, so it keeps showing what Init gave it.
  card_ = GameDataInfo::Inst().CafeInfo->CharaData->GetMasterData(card_->CharacterId);
  CharaView_->UpdateCharaData(card_);
}

}  // namespace game
