/*
 * Shows the background picture of a story and keeps it large enough for the window. A position
 * given while the picture loads is held in move_to_ and applied by WhenLoaded, so Move may follow
 * Create at once.
 */
#include "game/story/adv_back_ground_controller.h"

#include "engine/draw/camera.h"
#include "engine/object/description.h"

namespace game {

COMPONENT(AdvBackGroundController)

void AdvBackGroundController::Describe(Description& d) {
  d.Fields<&AdvBackGroundController::ABTextureBg_, &AdvBackGroundController::SpriteBgBg_>();
}

void AdvBackGroundController::Create(const std::string& path) {
  Activate(true);
  is_loading_ = true;
  ABTextureBg_->LoadBg(path, Bind(this, &AdvBackGroundController::WhenLoaded));
}

void AdvBackGroundController::WhenLoaded() {
  is_loading_ = false;
  if (move_to_) ABTextureBg_->object().SetPosition(*std::exchange(move_to_, std::nullopt));
}

void AdvBackGroundController::Activate(bool on) {
  ABTextureBg_->object().SetActive(on);
}

void AdvBackGroundController::ActiveBg(bool on) {
  SpriteBgBg_->SetActive(on);
}

void AdvBackGroundController::Move(float x, float y) {
  move_to_ = {x, y, 0};
  if (!is_loading_) WhenLoaded();
}

void AdvBackGroundController::OnFrame(float) {
  // In high windows the picture grows until it fills them.
  constexpr float kMargin = 1.06f;  // what an earthquake may uncover
  // A picture drawn 1000 high in an area 1500 high gets 1.06 * 1.5 = 1.59; where the area is lower
  // than the picture, max keeps the factor at 1.06.
  const float scale = kMargin * std::max(1.f, TheScreen().Area().y / ABTextureBg_->DrawnSize().y);
  if (object().scale().x != scale) object().SetScale({scale, scale, 1});
}

}  // namespace game
