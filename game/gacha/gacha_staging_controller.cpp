/*
 * Shows the prizes of a draw singly, each hidden until the player taps. Show walks through them
 * and hands each to ShowPrize, which gets its picture from Load and then animates it frame by
 * frame. Handlers and coroutines meet only in three flags: Hear clears the one it waits for, while
 * the skip flag stays set and lets the remaining waits pass. Loading and story playback work with
 * callbacks, which Called makes awaitable.
 */
#include "game/gacha/gacha_staging_controller.h"

#include <fmt/format.h>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/gacha/episode.h"
#include "game/story/adventure_creator.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/motions/caction.h"
#include "state/player/game_data_info.h"
#include "state/story/gacha.h"
#include "state/tables/master.h"

namespace game {
namespace {

// How large a prize is before it is touched, and how large it becomes.
std::pair<float, float> SizeOf(const GachaItem& item) {
  // The first number is the scale while hidden, the second the one after the tap. Clerks fall
  // under the default and grow from 0.4 to 0.7.
  switch (item.ItemType) {
    case Wealth::Furnitures:
      return {1, 3};
    case Wealth::AvatarCostumes:
      return {0.5f, 2};
    default:
      return {0.4f, 0.7f};
  }
}

}  // namespace

void GachaStagingController::Describe(Description& d) {
  using Staging = GachaStagingController;
  d.Fields<&Staging::AudioManager_, &Staging::SpriteChara_, &Staging::SpriteFrutine_,
           &Staging::TextureClothes_, &Staging::Button_, &Staging::NextItemButton_, &Staging::skipButton_,
           &Staging::NextLabel_>();
  d.Handlers<&Staging::OnClick, &Staging::OnClickNextGacha, &Staging::OnClickSkipGacha>();
}
COMPONENT(GachaStagingController)

WaitFor GachaStagingController::Hear(bool GachaStagingController::*flag) {
  // An old tap must not answer a new wait, so the flag is reset before waiting. A skip is left
  // alone and ends the wait immediately.
  this->*flag = false;
  return Until([this, flag] { return this->*flag || is_skipped_; });
}

Routine GachaStagingController::Show(std::vector<GachaPrize> prizes) {
  if (auto* step = TutorialManager::Util::Running<Gacha>()) step->IsNotWatchFirst = false;
  NextItemButton_->SetActive(false);
  skipButton_->SetActive(prizes.size() > 1);
  // A skip during a prize is noticed here or at the next wait; it doesn't cut short a growth that
  // has begun.
  for (size_t i = 0; i < prizes.size() && !is_skipped_; ++i) {
    if (i > 0) {
      NextLabel_->SetText(fmt::format("次のガチャを回す {}/{}", i, prizes.size()));
      NextItemButton_->SetActive(true);
      co_await Hear(&GachaStagingController::is_next_);
      NextItemButton_->SetActive(false);
    }
    // Checked again because the wait for the next button may have ended through a skip.
    if (!is_skipped_) co_await ShowPrize(prizes[i]);
  }
  Button_->SetActive(true);
  co_await Hear(&GachaStagingController::is_tapped_);
}

Routine GachaStagingController::ShowPrize(GachaPrize prize) {
  // Waits for the picture to be ready before the button is switched on, so the tap reveals a
  // finished picture.
  const Ref<Object> picture = co_await Load(prize.Item);
  const auto [small, large] = SizeOf(prize.Item);
  picture->SetScale({small, small, 1});
  Button_->SetActive(true);
  co_await Hear(&GachaStagingController::is_tapped_);
  Button_->SetActive(false);
  if (is_skipped_) co_return;

  AudioManager_->PlaySE(GachaAudioController::ESE::Open);
  // Scale and opacity follow the same share: for a clerk, share 0.5 gives size 0.55 and alpha 0.5.
  // The lambda refers to locals of this coroutine, which live on while it waits for frames.
  const auto grow = CAction::CustomInterpolate::Create(1, [&](float share) {
    const float size = small + (large - small) * share;
    picture->SetScale({size, size, 1});
    picture->SetAlpha(share);
  });
  while (grow->Apply(TheClock().Delta()) < 0) co_await NextFrame();

  if (TutorialManager::Util::IsExecuting()) {
    if (prize.Item.IsClerk() && co_await AskToReadEpisode())
      co_await Called(AdventureCreator::CreateCard, prize.Item.Id, uint64_t{1});
  } else if (prize.Item.IsClerk() && prize.IsHaving) {
    co_await Closed(UIDialog_Yes::Open("入手アイテムを既に所持していたため、\n虹のカケラに変換しました"));
  }
}

RoutineOf<Ref<Object>> GachaStagingController::Load(GachaItem item) {
  Object& costume = TextureClothes_->object();
  Object& other = item.IsClerk() ? SpriteChara_->object() : SpriteFrutine_->object();
  for (Object* picture : {&costume, &SpriteChara_->object(), &SpriteFrutine_->object()})
    picture->SetActive(false);
  Object& picture = item.ItemType == Wealth::AvatarCostumes ? costume : other;
  // Made transparent before it is activated, so that neither an unfinished nor a finished picture
  // shows before the tap.
  picture.SetAlpha(0);
  picture.SetActive(true);
  if (item.ItemType == Wealth::AvatarCostumes) {
    // The costume is put into a copy of the avatar's parts, so the preview doesn't change what the
    // player wears.
    auto parts = GameDataInfo::Inst().Avatar->GetParts();
    const auto* row = master::Get<wire::AvatarCostume>(item.Id);
    if (row) parts[GameDataAvatarInfo::ConvertServerSymbolToPartAnim(row->_equipable_type)] = item.Id;
    co_await Called([&](auto end) { TextureClothes_->CreateTexture(CharacterLook::Avatar(parts), end); });
  } else if (item.IsClerk()) {
    const auto asset = static_cast<uint32_t>(item.CharacterAsset);
    co_await Called([&](auto end) { SpriteChara_->SetSpriteCharaStand(asset, asset, end); });
  } else {
    co_await Called([&](auto end) { SpriteFrutine_->SetSpriteItem(item.ItemType, item.Id, end); });
  }
  co_return Ref<Object>(picture);
}

}  // namespace game
