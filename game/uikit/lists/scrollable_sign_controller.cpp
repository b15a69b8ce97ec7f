#include "game/uikit/lists/scrollable_sign_controller.h"

#include "engine/object/description.h"

namespace game {

constexpr float kMoveY = 30, kBobSeconds = 0.8f, kFadeSeconds = 0.5f, kShowFraction = 0.01f;

COMPONENT(ScrollableSignController)

void ScrollableSignController::Describe(Description& d) {
  d.Fields<&ScrollableSignController::Scrollbar_, &ScrollableSignController::Top_,
           &ScrollableSignController::Bottom_>();
}

void ScrollableSignController::Init(int item_count) {
  if (item_count_ > 0) {  // a mark may be away from home
    Top_->SetPosition(top_.home);
    Bottom_->SetPosition(bottom_.home);
  }
  item_count_ = item_count;
  top_ = {Top_->position(), nullptr, nullptr};
  bottom_ = {Bottom_->position(), nullptr, nullptr};
  Top_->SetActive(false);
  Bottom_->SetActive(item_count >= 2 && Scrollbar_->value() == 0);
}

void ScrollableSignController::OnFrame(float delta) {
  if (item_count_ < 2) return;
  const float edge = kShowFraction / static_cast<float>(item_count_);
  Show(bottom_, *Bottom_, Scrollbar_->value() < edge, kMoveY, Easing::CubicInOut);
  Show(top_, *Top_, Scrollbar_->value() > 1 - edge, -kMoveY, Easing::SineInOut);
  for (Mark* mark : {&top_, &bottom_}) {
    if (mark->bob) mark->bob->Apply(delta);
    if (mark->fade && mark->fade->Apply(delta) >= 0) mark->fade = nullptr;
  }
}

void ScrollableSignController::Show(Mark& mark, Object& object, bool on, float way, Ease ease) {
  if (on == (mark.bob != nullptr)) return;
  object.SetActive(on);
  mark.bob = nullptr;
  if (!on) return;
  const auto bob =
      Actions::MoveLocal::Create(&object, kBobSeconds, mark.home + Vec3(0, way), mark.home, ease);
  mark.bob = std::make_shared<Actions::PingPong>(bob);
  mark.fade = Actions::WidgetAlphaTo::Create(&object, kFadeSeconds, 1);
}

void ScrollableSignController::Fade(float alpha) {
  top_.fade = Actions::WidgetAlphaTo::Create(Top_.get(), kFadeSeconds, alpha);
  bottom_.fade = Actions::WidgetAlphaTo::Create(Bottom_.get(), kFadeSeconds, alpha);
}

}  // namespace game
