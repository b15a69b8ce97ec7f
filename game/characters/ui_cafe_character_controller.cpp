/*
 * Puts the player's avatar and the clerks of the deck on free squares of the café map. DeployClerk
 * collects the squares, and Add moves one from free_ to taken_ for each person, so that later
 * choices take account of earlier ones. Clerks are kept by card id, which PlayTouchReaction uses
 * to find the one who reacts.
 */
#include "game/characters/ui_cafe_character_controller.h"

#include <algorithm>
#include <array>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cards/character_data.h"
#include "state/cards/deck_info.h"
#include "state/common/random.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

// What stands there is covered by who stands before it.
constexpr std::array kBehind = {Point{1, 0}, Point{0, 1}, Point{1, 1}, Point{2, 2}};

}  // namespace

COMPONENT(UICafeCharacterController)

void UICafeCharacterController::DeployClerk() {
  const GameDataInfo& player = GameDataInfo::Inst();
  free_ = map_->CollectPosPlacableChara();
  // The avatar comes first and so gets a square even if there are too few: with three squares and
  // five clerks, two clerks appear.
  if (CafeClerk* avatar = Add()) avatar->Looks().Init(CharacterLook::Avatar(player.Avatar->GetParts()));
  for (const auto& card : player.Deck->GetCafeDeckCharaDataArray()) {
    // An empty place in the deck uses up no square.
    CafeClerk* clerk = card ? Add() : nullptr;
    if (!clerk) continue;
    clerk->Looks().Init(CharacterLook::Clerk(card->CharacterAssetId));
    clerk->Employ(card->CharacterId);
    clerk->DidTap.Add(Guard(this, [this](uint64_t id) { DidClerkTap(id); }));
    clerks_[card->CharacterId] = clerk;
  }
}

CafeClerk* UICafeCharacterController::Add() {
  if (free_.empty()) return nullptr;
  // Moves the good squares to the front. If 4 of 10 are in the way, the draw is among the first 6;
  // if all are, it is among all 10.
  const auto rest = std::ranges::partition(free_, [this](Point place) { return !IsInTheWay(place); });
  const size_t good = free_.size() - rest.size();
  const auto square =
      free_.begin() + static_cast<ptrdiff_t>(CRandom::Inst().Below(good ? good : free_.size()));
  auto* clerk = InstantiateAs<CafeClerk>("Cafe/Object/Chara_{0}", &object());
  clerk->Place(*map_, *square);
  // The square is copied and used before the erase, which makes the iterator invalid.
  taken_.push_back(*square);
  free_.erase(square);
  return clerk;
}

bool UICafeCharacterController::IsInTheWay(Point place) const {
  const auto is_busy = [this](Point other) {
    using enum CafeDefine::FurnitureCategory;
    const FurnitureLayoutData* item = map_->GetLayoutMapByPoint(other);
    return std::ranges::count(taken_, other) > 0 ||
           (item && (item->Category == Stove || item->Category == CateringTable));
  };
  // Looks both ways, so that a newcomer neither covers somebody nor is covered. For (5, 5) the
  // offset (2, 2) checks (7, 7) and (3, 3).
  return std::ranges::any_of(
      kBehind, [&](Point behind) { return is_busy(place + behind) || is_busy(place - behind); });
}

void UICafeCharacterController::PlayTouchReaction(uint64_t cardId, bool isUpIntimacy, int intimacyLv,
                                                  std::function<void()> didEnd) {
  const auto clerk = clerks_.find(cardId);
  // For a clerk who is unknown or has gone, didEnd isn't called.
  if (clerk == clerks_.end() || !clerk->second) return;
  clerk->second->PlayTouchReaction(isUpIntimacy, intimacyLv, std::move(didEnd));
}

}  // namespace game
