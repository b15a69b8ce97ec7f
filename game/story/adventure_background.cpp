/*
 * Shows the picture behind a story, which Load fetches in a routine of its own.
 */
#include "game/story/adventure_background.h"

#include <utility>

#include "engine/object/description.h"

namespace game {

COMPONENT(AdventureBackground)

void AdventureBackground::Create(const std::string& path) {
  Activate(true);
  is_loading_ = true;
  Start(Load(path));
}

Routine AdventureBackground::Load(std::string path) {
  co_await TextureBackground_->LoadBackground(path);
  is_loading_ = false;
  Place();
}

void AdventureBackground::Place() {
  if (move_to_) TextureBackground_->object().SetPosition(*std::exchange(move_to_, std::nullopt));
}

void AdventureBackground::Activate(bool on) {
  TextureBackground_->object().SetActive(on);
}

void AdventureBackground::ActivatePaper(bool on) {
  SpriteBackgroundBehind_->SetActive(on);
}

void AdventureBackground::Move(float x, float y) {
  // Kept until the new picture is loaded, so that the old one doesn't jump to a place meant for
  // its successor. Without a load under way it applies at once.
  move_to_ = {x, y, 0};
  if (!is_loading_) Place();
}

}  // namespace game
