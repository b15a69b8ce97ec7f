/*
 * Plays a draw's prizes one after another: each is loaded unseen, waits for a tap, then grows and
 * appears. Show runs the sequence, ShowPrize handles one prize and Load picks and fills its
 * picture. The button handlers only set flags, and the coroutines wait for these in Hear. The skip
 * flag ends each such wait and is not cleared here, so one skip carries through to the end of
 * Show.
 */
#include "game/gacha/gacha_staging.h"

#include <fmt/format.h>

#include <utility>

#include "engine/object/clock.h"
#include "game/gacha/episode.h"
#include "game/gacha/screens.h"
#include "game/story/screens.h"
#include "game/uikit/motion.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/story/tutorials.h"
#include "state/tables/master.h"

namespace game {
namespace {

// How large a prize is before it is touched, and how large it becomes.
std::pair<float, float> SizeOf(const state::GachaItem& item) {
  switch (item.item_type) {
    case state::Wealth::Furnitures:
      return {1, 3};
    case state::Wealth::AvatarCostumes:
      return {0.5f, 2};
    default:
      return {0.4f, 0.7f};
  }
}

}  // namespace

COMPONENT(GachaStaging)

WaitFor GachaStaging::Hear(bool GachaStaging::*flag) {
  // Clears the flag first, so that a tap made earlier, say while a picture was loading, doesn't
  // count.
  this->*flag = false;
  return Until([this, flag] { return this->*flag || is_skipped_; });
}

Routine GachaStaging::Show(std::vector<state::GachaPrize> prizes) {
  NextItemButton_->SetActive(false);
  SkipButton_->SetActive(prizes.size() > 1);
  for (size_t i = 0; i < prizes.size() && !is_skipped_; ++i) {
    if (i > 0) {
      // i is the number of prizes already passed: before the second of ten, the label ends in
      // 1/10.
      NextLabel_->SetText(fmt::format("次のガチャを回す {}/{}", i, prizes.size()));
      NextItemButton_->SetActive(true);
      co_await Hear(&GachaStaging::is_next_);
      NextItemButton_->SetActive(false);
    }
    if (!is_skipped_) co_await ShowPrize(prizes[i]);
  }
  Button_->SetActive(true);
  // Keeps the last prize on the screen until a tap. After a skip this wait ends at once.
  co_await Hear(&GachaStaging::is_tapped_);
}

Routine GachaStaging::ShowPrize(state::GachaPrize prize) {
  const Ref<Object> picture = co_await Load(prize.item);
  const auto [small, large] = SizeOf(prize.item);
  picture->SetScale({small, small, 1});
  Button_->SetActive(true);
  co_await Hear(&GachaStaging::is_tapped_);
  Button_->SetActive(false);
  // A skip leaves before the sound and the growth, so this prize stays invisible.
  if (is_skipped_) co_return;

  Sounds_->PlaySe(GachaSounds::Se::Open);
  picture->SetAlpha(0);
  co_await Motion(1, ScaleTo(*picture, {large, large, 1}), FadeTo(*picture, 1));

  // In a tutorial a crystal isn't announced; instead the player may read a new clerk's first
  // episode.
  if (state::Tutorials::IsRunning()) {
    if (prize.item.IsClerk() && co_await AskToReadEpisode()) co_await PlayEpisode(prize.item.id, 1);
  } else if (prize.IsCrystal()) {
    co_await Closed(Open(ShowCrystal{prize}));
  }
}

RoutineOf<Ref<Object>> GachaStaging::Load(state::GachaItem item) {
  Object& costume = TextureClothes_->object();
  Object& other = item.IsClerk() ? SpriteCharacter_->object() : SpriteFurniture_->object();
  // The three pictures are shared by all prizes, so the previous one has to go before the next is
  // chosen.
  for (Object* picture : {&costume, &SpriteCharacter_->object(), &SpriteFurniture_->object()})
    picture->SetActive(false);
  Object& picture = item.item_type == state::Wealth::AvatarCostumes ? costume : other;
  picture.SetAlpha(0);
  picture.SetActive(true);
  if (item.item_type == state::Wealth::AvatarCostumes) {
    auto parts = state::ThePlayer().avatar->GetParts();
    const auto* row = state::master::Find<wire::AvatarCostume>(item.id);
    // Changes a local copy of the avatar's parts: the prize is tried on, not worn. Without a
    // master row the avatar appears in its present clothes.
    if (row) parts[state::Avatar::FigurePartOf(row->_equipable_type)] = item.id;
    co_await TextureClothes_->ShowWhole(CharacterLook::Avatar(parts));
  } else if (item.IsClerk()) {
    co_await SpriteCharacter_->SetSpriteCharacterStand(item.character_asset);
  } else {
    co_await SpriteFurniture_->SetSpriteItem(item.item_type, item.id);
  }
  co_return Ref<Object>(picture);
}

}  // namespace game
