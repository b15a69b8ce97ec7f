#include "game/characters/cafe_character_emotion.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(CafeCharacterEmotion)

void CafeCharacterEmotion::SetIcon(std::string_view picture, bool stays) {
  StopRoutines();  // an earlier picture doesn't take this one away
  for (const auto& child : object().children()) {
    child->SetActive(child->name() == picture || child->name() == "BG");
  }
  object().SetActive(true);
  if (stays) return;
  Start([this]() -> Routine {
    co_await Seconds(3);
    DisableIcon();
  });
}

void CafeCharacterEmotion::DisableIcon() {
  object().SetActive(false);
}

bool CafeCharacterEmotion::IsTrouble() const {
  const Object* sprite = object().Find("Sprite");
  return sprite && sprite->IsActive();
}

}  // namespace game
