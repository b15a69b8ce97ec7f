#include "game/characters/cafe_character_emotion.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(CafeCharacterEmotion)

void CafeCharacterEmotion::Show(std::string_view picture) {
  for (const auto& child : object().children()) {
    child->SetActive(child->name() == picture || child->name() == "BG");
  }
  object().SetActive(true);
}

void CafeCharacterEmotion::DisableIcon() {
  object().SetActive(false);
}

}  // namespace game
