#include "game/characters/cafe_clerk.h"

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"
#include "game/cafe/cafe_map_info.h"
#include "game/frame/random.h"
#include "game/startup/cue_sound_manager.h"

namespace game {

void CafeClerk::Describe(Description& d) {
  d.Field("Looks", &CafeClerk::Looks_);
}
COMPONENT(CafeClerk)

void CafeClerk::Place(const CafeMapInfo& map, Point square) {
  object().SetPosition(map.GetSquarePosition(square));
  const int depth = map.GetCharacterDepth(square);
  for (Widget* widget : object().GetAllBelow<Widget>()) widget->SetDepth(depth);
  Get<TouchArea>()->SetDepth(depth);
  Looks_->Stand();
  Start(LookRound());
}

Routine CafeClerk::LookRound() {
  using enum PartAnimAnimMng::ECharaAngle;
  for (;;) {
    co_await Until([this] { return !is_happy_; });
    Looks_->SetAngle(CRandom::Inst().Below(2) ? Down : Right);
    co_await Seconds(static_cast<float>(1 + 3 * CRandom::Inst().Fraction()));
  }
}

Event<>& CafeClerk::DidTap() {
  auto* area = Get<TouchArea>();
  area->SetEnabled(true);
  return area->click;
}

void CafeClerk::PlayTouchReaction(uint64_t cardId, std::function<void()> didEnd) {
  if (std::exchange(is_happy_, true)) return;
  CharaVoiceManager::PlayCafeTouchVoice(cardId);
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::TapStaff);
  Looks_->PlayHappy(Guard(this, [this, didEnd] {
    is_happy_ = false;
    Looks_->Stand();
    didEnd();
  }));
}

}  // namespace game
