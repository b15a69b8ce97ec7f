#include "game/characters/cafe_clerk.h"

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/characters/friendship_effect_item.h"
#include "game/startup/cue_sound_manager.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cards/deck_info.h"
#include "state/common/random.h"
#include "state/player/game_data_info.h"

namespace game {

void CafeClerk::Describe(Description& d) {
  d.Fields<&CafeClerk::Looks_, &CafeClerk::Emotion_>();
  d.Handlers<&CafeClerk::OnTouchCharacter>();
}
COMPONENT(CafeClerk)

void CafeClerk::Place(const CafeMapInfo& map, Point square) {
  object().SetPosition(map.GetSquarePosition(square));
  const int depth = map.GetCharacterDepth(square);
  Looks_->Get<Widget>()->SetDepth(depth);
  Get<TouchArea>()->SetDepth(depth);
  Looks_->PlayAction(PartAnimDefine::EActionName::Stand);
  Start(LookRound());
}

Routine CafeClerk::LookRound() {
  using enum PartAnimDefine::ECharaAngle;
  for (;;) {
    co_await Until([this] { return !is_happy_; });
    Looks_->SetAngle(CRandom::Inst().Below(2) ? Down : Right);
    if (card_id_ != 0 && GameDataInfo::Inst().Deck->GetLockTime(card_id_)) Emotion_->SetIsUp();
    co_await Seconds(static_cast<float>(1 + 3 * CRandom::Inst().Fraction()));
  }
}

void CafeClerk::Employ(uint64_t cardId) {
  card_id_ = cardId;
  Get<TouchArea>()->SetEnabled(true);
}

void CafeClerk::PlayTouchReaction(bool isUpIntimacy, int intimacyLv, std::function<void()> didEnd) {
  if (std::exchange(is_happy_, true)) return;
  CharaVoiceManager::PlayCafeTouchVoice(card_id_);
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::TapStaff);
  if (isUpIntimacy) {
    Emotion_->SetFlutter();
    FriendShipEffectItem::Play(object(), intimacyLv, std::move(didEnd));
  } else {
    Emotion_->SetRejoice();
  }
  Looks_->PlayAction(PartAnimDefine::EActionName::Happy, Guard(this, [this] {
                       is_happy_ = false;
                       Emotion_->DisableIcon();
                       Looks_->PlayAction(PartAnimDefine::EActionName::Stand);
                     }));
}

}  // namespace game
