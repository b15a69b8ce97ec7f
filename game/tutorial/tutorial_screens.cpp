/*
 * Lays a tutorial's pictures and texts over the game: a dark screen with a hole, marks on a
 * target, and a text box. Every piece is instantiated from its layout by a static Create function,
 * which also calls Open, so it fades in while the caller already holds a reference to it. The
 * spotlight and the marks can be placed anew while they show, and the text box checks in each
 * frame whether it must hide. A piece ends with FadeClose, which destroys the object after the
 * fade, so the reference must not be used after that.
 */
#include "game/tutorial/tutorial_screens.h"

#include <algorithm>
#include <string>

#include "base/text.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/motion.h"
#include "game/uikit/windows/panel_priority.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

constexpr float kFadeIn = 0.5f, kFadeOut = 0.2f;

}  // namespace

// --- the common base ---

void TutorialPiece::Open() {
  PanelPriority::SetHighPriority(PartOf<Panel>(object()));
  // Transparent before the motion starts, or the piece could show at full strength before it fades
  // in.
  object().SetAlpha(0);
  Start(Motion(kFadeIn, FadeTo(object(), 1)));
}

void TutorialPiece::FadeClose() {
  // Ends a fade-in that may still run, as it would raise the alpha while the next motion lowers
  // it. A second call likewise replaces the first fade-out.
  StopRoutines();
  Start([this]() -> Routine {
    co_await Motion(kFadeOut, FadeTo(object(), 0));
    object().Destroy();
  });
}

// --- darkness ---

COMPONENT(Spotlight)

Spotlight& Spotlight::Create(std::optional<Rect> hole) {
  auto& shade = *InstantiateAs<Spotlight>("tutorial/Spotlight");
  shade.sheets_[0] = shade.Texture_;
  // The layout holds a single sheet. The other three are copies of it and must exist before
  // SetHole, which places all four.
  for (size_t i = 1; i < shade.sheets_.size(); ++i) {
    shade.sheets_[i] = InstantiateAs<Sprite>(shade.Texture_->object(), &shade.object());
  }
  shade.SetHole(hole);
  shade.Open();
  return shade;
}

void Spotlight::SetHole(std::optional<Rect> hole) {
  // The whole window, with the bands beside the game.
  const Screen& window = TheScreen();
  // Pixels become units through the scale. The 8 extra units let the sheets reach 4 beyond each
  // edge: 1280 x 720 pixels at scale 2 give 648 x 368, so right is 324 and top 184.
  const Vec2 screen =
      Vec2(static_cast<float>(window.width()), static_cast<float>(window.height())) * (1 / window.Scale()) +
      Vec2{8, 8};
  const float right = screen.x / 2, top = screen.y / 2;
  // No hole becomes an empty one in the lower left corner. The second sheet then covers the whole
  // screen and the other three have no area.
  const Rect gap = hole.value_or(Rect{-right, -top, 0, 0});
  // A hole that hangs over the edge is cut off there, and the far sides never come before the near
  // ones, so no sheet gets a negative size.
  const float x = std::clamp(gap.x, -right, right), y = std::clamp(gap.y, -top, top);
  const float far_x = std::clamp(gap.x + gap.width, x, right), far_y = std::clamp(gap.y + gap.height, y, top);
  // Below and above the hole over the whole width, then what is left at its sides.
  const Rect sheets[] = {{-right, -top, 2 * right, y + top},
                         {-right, far_y, 2 * right, top - far_y},
                         {-right, y, x + right, far_y - y},
                         {far_x, y, right - far_x, far_y - y}};
  // The sheets meet without overlapping, so no strip is darkened twice. With right 300, top 200
  // and a hole {-50, -20, 100, 40}, they are 600 x 180 below and above, and 250 x 40 at each side.
  for (size_t i = 0; i < sheets_.size(); ++i) {
    const Rect& box = sheets[i];
    sheets_[i]->object().SetActive(box.width > 0 && box.height > 0);
    sheets_[i]->SetSize({box.width, box.height});
    sheets_[i]->object().SetPosition(box.Center());
  }
  const Rect open{x, y, far_x - x, far_y - y};
  constexpr Vec2 kFrame{18, 18};  // by which it is larger, so that its line lies on the edge
  for (const Ref<Sprite>& edge : {Corners_, Frame_}) {
    edge->object().SetActive(hole.has_value());
    edge->object().SetPosition(open.Center());
    edge->SetSize(Vec2{open.width, open.height} + (edge == Frame_ ? kFrame : Vec2{}));
  }
}

// --- marks ---

COMPONENT(TargetMark)

TargetMark& TargetMark::Create() {
  auto& mark = *InstantiateAs<TargetMark>("tutorial/TargetMark");
  mark.Open();
  return mark;
}

TargetMark& TargetMark::CreateArrow(const Rect& box, Direction direction) {
  TargetMark& mark = Create();
  // Must be set before SetRect, which chooses the arrow's side by it.
  mark.direction_ = direction;
  mark.Arrow_->SetActive(true);
  // The picture points down when it isn't turned.
  if (direction == Direction::Up) mark.Arrow_->SetTurn({0, 0, 180});
  mark.SetRect(box);
  return mark;
}

TargetMark& TargetMark::CreateFrame(const Rect& box) {
  TargetMark& mark = Create();
  mark.Frame_->object().SetActive(true);
  mark.SetRect(box);
  return mark;
}

TargetMark& TargetMark::CreateLongSign(Vec2 place) {
  TargetMark& mark = Create();
  mark.LongSign_->SetActive(true);
  mark.LongSign_->SetPosition(place);
  return mark;
}

void TargetMark::SetRect(const Rect& box) {
  constexpr float kGap = 50;
  const Vec2 middle = box.Center();
  // For a box 80 high this is 90: an arrow that points down stands 90 above the middle, one that
  // points up 90 below. The frame is moved too, shown or not, but the long sign stays where it was
  // put.
  const float away = box.height / 2 + kGap;
  Arrow_->SetPosition(middle + Vec2{0, direction_ == Direction::Down ? away : -away});
  Frame_->object().SetPosition(middle);
  Frame_->SetSize({box.width, box.height});
}

// --- texts ---

COMPONENT(TutorialMessage)

TutorialMessage& TutorialMessage::Create(float y, std::string_view message) {
  auto& box = *InstantiateAs<TutorialMessage>("tutorial/TutorialMessage");
  const std::string text = base::Replace(std::string(message), "\r", "");
  // Two line breaks or more, that is three lines, need the large background.
  const bool is_large = std::ranges::count(text, '\n') > 1;
  box.BackgroundSmall_->SetActive(!is_large);
  box.BackgroundLarge_->SetActive(is_large);
  box.LabelText_->SetText(text);
  box.object().SetPosition({0, y});
  box.Open();
  // Applies the hiding at once, so that the text doesn't flash up if a system window is already
  // open.
  box.OnFrame(0);
  return box;
}

void TutorialMessage::OnFrame(float) {
  // Hides by scale because the alpha belongs to the fades.
  const float size = state::Tutorials::IsCovered() ? 0 : 1;
  if (object().scale().x != size) object().SetScale({size, size, size});
}

}  // namespace game
