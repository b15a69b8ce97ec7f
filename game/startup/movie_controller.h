#pragma once
// The panel on which a film fills the screen.

#include "engine/draw/movie.h"
#include "engine/object/object.h"
#include "game/names.h"

namespace game {

// Hides the panel while no film runs; a tap ends one. In a window that is wider than tall the film lies down.
class MovieController : public Component {
 public:
  static void Describe(Description& d);
  void OnStart() override { StopMovie(); }
  void OnFrame(float delta) override;
  void OnClickMoviePanel() { StopMovie(); }
  // Also gives the music back the volume of the options.
  void StopMovie();

 private:
  void CheckAndSetMovieAngle();

  Ref<Movie> MovieScript_;
  Ref<Object> BlackBox_;
  bool shown_ = false;
  float time_left_ = 2;  // seconds until it looks again how the window stands
};

}  // namespace game
