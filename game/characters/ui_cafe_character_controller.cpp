#include "game/characters/ui_cafe_character_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cafe/cafe_map_info.h"
#include "game/cards/character_data.h"
#include "game/cards/deck_info.h"
#include "game/data/game_data_info.h"
#include "game/frame/random.h"

namespace game {

COMPONENT(UICafeCharacterController)

void UICafeCharacterController::DeployClerk() {
  const GameDataInfo& player = GameDataInfo::Inst();
  free_ = map_->CollectPosPlacableChara();
  if (CafeClerk* avatar = Add()) avatar->Looks().ShowAvatar(player.Avatar->GetParts());
  for (const auto& card : player.Deck->GetCafeDeckCharaDataArray()) {
    CafeClerk* clerk = card ? Add() : nullptr;
    if (!clerk) continue;
    clerk->Looks().ShowClerk(card->CharacterAssetId);
    clerk->DidTap().Add([this, id = card->CharacterId] { DidClerkTap(id); });
    clerks_[card->CharacterId] = clerk;
  }
}

CafeClerk* UICafeCharacterController::Add() {
  if (free_.empty()) return nullptr;
  const auto square = free_.begin() + static_cast<ptrdiff_t>(CRandom::Inst().Below(free_.size()));
  auto* clerk = InstantiateAs<CafeClerk>("Cafe/Object/Chara_{0}", &object());
  clerk->Place(*map_, *square);
  free_.erase(square);
  return clerk;
}

void UICafeCharacterController::PlayTouchReaction(uint64_t cardId, std::function<void()> didEnd) {
  const auto clerk = clerks_.find(cardId);
  if (clerk != clerks_.end() && clerk->second) clerk->second->PlayTouchReaction(cardId, std::move(didEnd));
}

}  // namespace game
