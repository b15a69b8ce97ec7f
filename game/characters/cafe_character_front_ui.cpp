/*
 * Keeps a name plate over a target on the map. Init fills in the texts and leaves the plate at
 * zero scale until ActionDisplayMessage, which also starts the loop that shows and hides the
 * message. OnAfterFrame brings position, scale and depth up to date from the target and the camera
 * above it, and destroys the plate when either is gone.
 */
#include "game/characters/cafe_character_front_ui.h"

#include <cmath>

#include "engine/object/description.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/characters/cafe_character_base.h"
#include "state/common/random.h"

namespace game {
namespace {

constexpr Colour kWhite{1, 1, 1};
const Colour kGreen = Colour::FromRgba(0xA2E636FF), kPink = Colour::FromRgba(0xFF928FFF),
             kYellow = Colour::FromRgba(0xFFCE26FF);

}  // namespace

void CafeCharacterFrontUI::Describe(Description& d) {
  d.Fields<&CafeCharacterFrontUI::NameRoot_, &CafeCharacterFrontUI::MessageRoot_,
           &CafeCharacterFrontUI::NameLabel_, &CafeCharacterFrontUI::MessageLabel_,
           &CafeCharacterFrontUI::SpriteIconFriend_>();
}
COMPONENT(CafeCharacterFrontUI)

void CafeCharacterFrontUI::Init(CafeCharacterBase& target, TypeCharacter type, const std::string& name,
                                const std::string& message) {
  using enum TypeCharacter;
  target_ = target;
  const bool is_order = type == CustomerOrder || type == CustomerVip;
  SpriteIconFriend_->SetActive(!is_order);
  NameLabel_->SetColour(type == OwnerNpc        ? kWhite
                        : type == CustomerOrder ? kYellow
                        : type == CustomerVip   ? kPink
                                                : kGreen);
  // Tags in a name or message appear as plain text.
  for (Label* label : {NameLabel_.get(), MessageLabel_.get()}) label->SetMarkup(false);
  NameLabel_->SetText(name);
  MessageLabel_->SetText(message);
  ActiveMessage(false);
  OnAfterFrame(0);
}

void CafeCharacterFrontUI::ActionDisplayMessage() {
  is_shown_ = true;
  // Without this, a second call would leave two loops switching the same message.
  talk_.Stop();
  talk_ = Start([this]() -> Routine {
    for (;;) {
      MessageRoot_->SetActive(true);
      co_await Seconds(static_cast<float>(3 + Random::Inst().Fraction()));
      MessageRoot_->SetActive(false);
      co_await Seconds(static_cast<float>(5 + 5 * Random::Inst().Fraction()));
    }
  });
}

void CafeCharacterFrontUI::ActiveMessage(bool on) {
  talk_.Stop();
  MessageRoot_->SetActive(on);
}

void CafeCharacterFrontUI::OnAfterFrame(float) {
  const auto* camera = target_ ? target_->object().GetAbove<CafeCameraController>() : nullptr;
  if (!camera) return object().Destroy();
  const float size = camera->CameraOrthographicSize();
  const Vec2 way = (target_->object().position() - camera->object().position()).xy() + Vec2{0, 60};
  object().SetPosition(way * (1 / size));
  object().SetScale(is_shown_ && target_->IsVisible() ? Vec3{1, 1, 1} : Vec3{});
  // The closer the zoom, the higher the labels: at size 2 this is 240 and the name is at 40, at
  // size 0.8 it is 120 and the name is at 160. Below 0.4, max keeps the root from a negative
  // number.
  const float near = 240 * std::sqrt(std::max(size - 0.4f, 0.f) / 1.6f);
  NameRoot_->SetPosition(Vec2{0, 280 - near});
  MessageRoot_->SetPosition(Vec2{0, 320 - near});
  // Who stands before somebody else has his plate before the other's.
  const int higher = target_->RendererDepth() - std::exchange(depth_, target_->RendererDepth());
  if (higher == 0) return;
  // Adding the difference keeps the widgets' order among themselves. depth_ starts at 0, so the
  // first call adds the whole depth.
  for (Widget* widget : object().GetAllBelow<Widget>()) widget->SetDepth(widget->depth() + higher);
}

}  // namespace game
