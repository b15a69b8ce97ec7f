#include "game/characters/cafe_clerk.h"

#include <algorithm>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/characters/friendship_effect_item.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cards/deck_info.h"
#include "state/common/random.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

using enum PartAnimDefine::EActionName;

bool IsHome() {
  return GameDataInfo::Inst().VisittingCafe->IsHome();
}

}  // namespace

// --- work ---

COMPONENT(CafeClerkBase)

void CafeClerkBase::Init(const CafeMapInfo& map, std::shared_ptr<UICafeCharacterModel> model) {
  map_ = &map;
  model_ = std::move(model);
}

void CafeClerkBase::PutBack() {
  if (guest_) guest_->IsAttended = false;
  guest_ = nullptr;
}

Routine CafeClerkBase::Think() {
  co_await body().Wait(1);
  for (;;) {
    if (model_->IsThereCuisine()) guest_ = model_->GetOrderData();
    if (guest_) co_await Serve();
    CafeCharacterEmotion& emotion = body().Emotion();
    const bool is_trouble = model_->IsTrouble();
    if (is_trouble) {
      if (!emotion.IsTrouble() && !body().IsHeld()) emotion.SetTrouble(true);
    } else if (emotion.IsTrouble()) {
      emotion.DisableIcon();
    }
    co_await LookRound(is_trouble ? 2 : 3);
    if (CRandom::Inst().Below(2) == 0 || !co_await Stroll()) co_await LookRound(is_trouble ? 1 : 2);
  }
}

Routine CafeClerkBase::LookRound(float longest) {
  using enum PartAnimDefine::ECharaAngle;
  co_await Until([this] { return !body().IsHeld(); });
  body().Looks().SetAngle(CRandom::Inst().Below(2) ? Down : Right);
  body().Looks().PlayAction(Stand);
  co_await body().Wait(longest * static_cast<float>(CRandom::Inst().Fraction()));
}

RoutineOf<bool> CafeClerkBase::Stroll() {
  std::vector<Point> free = map_->ForceCollectNeiborMovableList(body().PointCurrent());
  std::erase_if(free, [this](Point square) { return map_->IsInTheWay(square) || !body().IsFree(square); });
  if (free.empty()) co_return false;
  co_await body().Walk({free[CRandom::Inst().Below(free.size())]});
  co_return true;
}

Routine CafeClerkBase::Serve() {
  const auto is_wanted = [this] { return guest_->IsWaiting; };
  // With more guests everybody is busier.
  co_await body().Wait(static_cast<float>(7 * std::min(model_->GetSittingCount(), 2) + 1));
  const auto place = is_wanted() ? model_->GetOrderArrivePoint(*guest_) : std::nullopt;
  const Point before = body().PointCurrent();
  if (place) co_await body().WalkTo(*place);
  if (is_wanted()) {
    const auto chair = map_->GetFurnitureLayout(guest_->Order->ChairId);
    if (chair) body().Face(chair->PlacePoint - body().PointCurrent());
    body().Looks().PlayAction(Waiting);
    co_await body().Wait(1);
    model_->PlaceCuisine(*guest_);
  }
  PutBack();
  if (body().PointCurrent() != before) co_await body().WalkTo(before);
}

// --- being touched ---

COMPONENT(CafeClerk)

void CafeClerk::Employ(uint64_t id, uint64_t cardId) {
  id_ = id;
  card_id_ = cardId;
  body().EnableTouch(true);
  body().DidTap.Add(Bind(this, &CafeClerk::OnTouch));
  Start(ShowWhenUp());
}

bool CafeClerk::IsUp() const {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (IsHome()) return player.Deck->GetLockTime(card_id_);
  using wire::SymbolDefine::Assistable;
  return !is_helped_ &&
         !player.User->UserStatus.IsExistAndAssitedTodayInId(id_, Assistable::UserCardsClerkTouch);
}

Routine CafeClerk::ShowWhenUp() {
  for (;;) {
    CafeCharacterEmotion& emotion = body().Emotion();
    if (!body().IsHeld() && !emotion.IsTrouble() && IsUp()) emotion.SetIsUp(true);
    co_await Seconds(5);
  }
}

void CafeClerk::OnTouch() {
  constexpr double kPause = 1;  // seconds in which another touch is the same one
  const double now = TheClock().Time();
  if (body().IsHeld() || (!IsHome() && !IsUp()) || now < asked_ + kPause) return;
  asked_ = now;
  if (!IsHome()) is_helped_ = GameDataInfo::Inst().User->UserStatus.IsHelpable();
  DidTap(id_);
}

void CafeClerk::PlayTouchReaction(bool isUpIntimacy, int intimacyLv, std::function<void()> didEnd) {
  if (body().IsHeld()) return;
  body().Hold();
  CharaVoiceManager::PlayCafeTouchVoice(card_id_);
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::TapStaff);
  if (!isUpIntimacy) {
    body().Emotion().SetRejoice(true);
  } else {
    body().Emotion().SetFlutter(true);
    if (IsHome()) {
      FriendShipEffectItem::Play(object(), intimacyLv, std::move(didEnd));
    } else {
      FriendShipEffectItem::PlayFriend(object());
    }
  }
  body().Looks().PlayAction(Happy, Guard(this, [this] {
                              body().Emotion().DisableIcon();
                              body().Release();
                            }));
}

}  // namespace game
