#include "game/figures/portrait.h"

#include <algorithm>
#include <cmath>
#include <deque>
#include <functional>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/draw/renderer.h"
#include "engine/object/description.h"
#include "engine/object/global_data.h"
#include "engine/ui/layouts.h"
#include "game/figures/character_figure.h"

namespace game {

COMPONENT(Portrait)

namespace {

// Pixels for each unit of the figure. The figure's sheet has no more detail.
constexpr float kFinest = 4;
// Frames that a picture may wait until its sheet is on the graphics card.
constexpr int kPatience = 30;

struct Wish {
  Ref<Portrait> widget;
  Portrait::CaptureType type;
  CharacterLook look;
  std::function<void(PicturePtr)> when_done;
};

}  // namespace

// The stage: a character in front of a separate camera.
class PhotoStage : public Component {
 public:
  // False if the character's pictures aren't available.
  OutcomeOf<bool> Enter(const CharacterLook& look) {
    Looks_->Get<Figure>()->SetShadow(false);
    return Looks_->InitPortrait(look);
  }
  bool IsReady() const { return Looks_->Get<Figure>()->IsReady(); }

  // Points the camera at what fills the widget.
  void Frame(const Portrait& widget, Portrait::CaptureType type) {
    const Rect& box = type == Portrait::CaptureType::Face ? Face_ : Full_;
    const Vec2 size = widget.DrawnSize();
    const float stretch = std::min(size.x / box.width, size.y / box.height);
    const float shown = View::OfScreen().scale * std::abs(widget.object().scale().x);
    const float fineness = shown > 0 ? std::min(shown, kFinest / stretch) : kFinest / stretch;
    Camera_->object().SetPosition(box.Center());
    Camera_->SetHeight(size.y / stretch);
    Camera_->SetTarget(static_cast<int>(std::ceil(size.x * fineness)),
                       static_cast<int>(std::ceil(size.y * fineness)));
  }
  PicturePtr Photo() const { return Camera_->target(); }

 private:
  FIELDS(Ref<CharacterFigure>, Looks_);
  FIELDS(Ref<Camera>, Camera_);
  FIELDS(Rect, Full_, Face_);
};
COMPONENT(PhotoStage)

namespace {

// Draws the requested pictures one after the other. Outlives all scenes, and the widgets with the requests.
class Photographer : public Component {
 public:
  void Ask(Wish wish) {
    wishes_.push_back(std::move(wish));
    if (!work_.IsRunning()) work_ = Start(Work());
  }

 private:
  Routine Work() {
    while (!wishes_.empty()) {
      const Wish wish = std::move(wishes_.front());
      wishes_.pop_front();
      if (!wish.widget) continue;
      const Ref<PhotoStage> stage = InstantiateAs<PhotoStage>("figures/PhotoStage", &object());
      const bool is_there = co_await stage->Enter(wish.look);
      PicturePtr photo;
      if (is_there) co_await Until([&] { return !wish.widget || stage->IsReady(); });
      if (is_there && wish.widget) {
        stage->Frame(*wish.widget, wish.type);
        for (int frame = 0; frame == 0 || (frame < kPatience && !TheRenderer().IsComplete()); ++frame)
          co_await EndOfFrame();
        photo = stage->Photo();
      }
      stage->object().Destroy();
      wish.when_done(std::move(photo));
    }
  }

  std::deque<Wish> wishes_;
  RoutineHandle work_;
};

}  // namespace

WaitFor Portrait::Create(CaptureType type, const CharacterLook& look) {
  return Called([&](auto done) {
    const auto show = [this, request = ++requests_, done](PicturePtr picture) {
      if (request == requests_) SetPicture(std::move(picture));
      done();
    };
    GlobalData<Photographer>().Ask({this, type, look, Guard(this, show)});
  });
}

}  // namespace game
