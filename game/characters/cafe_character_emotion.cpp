/*
 * Shows one feeling in a bubble by switching its child objects on and off by name.
 */
#include "game/characters/cafe_character_emotion.h"

#include <array>
#include <string_view>

#include "engine/object/description.h"

namespace game {
namespace {

// By Feeling.
constexpr std::array<std::string_view, 4> kPictures = {"Heart", "Note", "Finger", "Sweat"};

}  // namespace

COMPONENT(CafeCharacterEmotion)

void CafeCharacterEmotion::Show(Feeling feeling) {
  // Keep comes first: it stops the routines, so after Start it would stop the new timer too.
  Keep(feeling);
  Start([this]() -> Routine {
    co_await Seconds(3);
    Hide();
  });
}

void CafeCharacterEmotion::Keep(Feeling feeling) {
  StopRoutines();  // the timer of an earlier one must not hide this one
  for (const auto& child : object().children()) {
    // Troubled, index 3, turns on "Sweat", which IsTroubled looks for.
    child->SetActive(child->name() == kPictures[static_cast<size_t>(feeling)] || child->name() == "BG");
  }
  object().SetActive(true);
}

bool CafeCharacterEmotion::IsTroubled() const {
  const Object* sweat = object().Find("Sweat");
  return sweat && sweat->IsActive();
}

}  // namespace game
