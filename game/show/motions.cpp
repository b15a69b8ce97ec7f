// The curves of motion, each with a ball that follows it.

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/line.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/layouts.h"
#include "game/names.h"

namespace game {

class MotionsShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&MotionsShow::Plot_, &MotionsShow::Grid_, &MotionsShow::Size_, &MotionsShow::Curves_>();
  }

  void OnLayout() override {
    // Steps, not points: the loop includes both ends and makes 41 points.
    constexpr int kPoints = 40;
    for (const std::string& name : Curves_) {
      Object& plot = Instantiate(*Plot_, &Grid_->object());
      plot.SetActive(true);
      plot.GetBelow<Label>()->SetText(name);
      // Comes before the points, which take their curve from balls_.back().
      balls_.push_back({FindEase(name), *plot.Find("Ball")});
      std::vector<Vec2> points;
      for (int i = 0; i <= kPoints; ++i)
        points.push_back(PointOf(balls_.back().ease, static_cast<float>(i) / kPoints));
      plot.GetBelow<Line>()->SetPoints(std::move(points));
    }
    // Once is enough, after all the plots are in the grid.
    Grid_->Reposition();
  }

  void OnFrame(float delta) override {
    constexpr float kSeconds = 1.6f, kRest = 0.6f;
    // A round lasts 2.2 seconds, 1.6 of motion and 0.6 of rest. At 1.9 the share would be about
    // 1.19, and min() holds the ball at the end of its curve.
    time_ = std::fmod(time_ + delta, kSeconds + kRest);
    for (const Ball& ball : balls_)
      ball.object->SetPosition(PointOf(ball.ease, std::min(time_ / kSeconds, 1.f)));
  }

 private:
  struct Ball {
    Ease ease;
    Ref<Object> object;
  };

  // Puts the middle of the curve at the origin: share 0 with ease 0 lands at minus half of Size_
  // on both axes. Line and ball both use this, so the ball stays on its line. A curve that
  // overshoots 1 simply leaves the plot.
  Vec2 PointOf(Ease ease, float share) const { return Size_ * Vec2(share - 0.5f, ease(share) - 0.5f); }

  Ref<Object> Plot_;  // the others are copies of it
  Ref<Grid> Grid_;
  Vec2 Size_;  // of a curve from (0, 0) to (1, 1)
  std::vector<std::string> Curves_;
  std::vector<Ball> balls_;
  float time_ = 0;
};
COMPONENT(MotionsShow)

}  // namespace game
