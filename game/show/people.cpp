// Characters: one walks around a table, to show all four sides; the others do what they do in the café.

#include <vector>

#include "engine/figure/figure.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

class PeopleShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&PeopleShow::Walker_, &PeopleShow::Way_>();
    d.Handlers<&PeopleShow::OnGreet>();
  }

  void OnStart() override { Start(Walk()); }

  // After a touch, a character is happy for a moment, and then continues as before.
  void OnGreet(Ref<Figure> figure) {
    Figure::Mover& body = figure->body();
    if (body.animation() == "happy") return;
    body.Play("happy", 2, 1,
              [figure, before = body.animation()] { figure->Play(before, Figure::Mover::kForever); });
  }

 private:
  Routine Walk() {
    constexpr float kSpeed = 90;  // units a second
    for (size_t i = 0;; i = (i + 1) % Way_.size()) {
      const Vec3 from = Way_[i], to = Way_[(i + 1) % Way_.size()];
      Walker_->SetView(to.y < from.y ? Figure::Front : Figure::Rear);
      Walker_->SetMirrored(to.x > from.x);
      Walker_->object().SetPosition(from);
      co_await Motion((to - from).xy().Length() / kSpeed, MoveTo(Walker_->object(), to), [this](float) {
        Walker_->SetDepth(static_cast<int>(-Walker_->object().position().y));
      });
    }
  }

  Ref<Figure> Walker_;
  std::vector<Vec2> Way_;  // its corners
};
COMPONENT(PeopleShow)

}  // namespace game
