/*
 * Follows the state of a movie from frame to frame: playing brings the panel up, and an end or a
 * lifted finger goes through StopMovie, which hides the panel by scaling it to nothing.
 */
#include "game/startup/movie_panel.h"

#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/short_sounds.h"

namespace game {

COMPONENT(MoviePanel)

void MoviePanel::Describe(Description& d) {
  d.Optionals<&MoviePanel::Movie_>();
  d.Fields<&MoviePanel::BlackBox_>();
  d.Handlers<&MoviePanel::OnTap>();
}

void MoviePanel::OnFrame(float delta) {
  const Movie::Status status = Movie_ ? Movie_->status() : Movie::Status::Stopped;
  // While the movie prepares, nothing changes, so this state isn't mistaken for an end.
  if (status == Movie::Status::Preparing) return;
  if (status != Movie::Status::Playing) {
    if (shown_) StopMovie();
    return;
  }
  for (const Touch& touch : TheInput().touches()) {
    if (touch.phase == Touch::Phase::Ended) return StopMovie();
  }
  time_left_ -= delta;
  // shown_ is false on a movie's first playing frame, so the layout doesn't wait for the 2
  // seconds.
  if (shown_ && time_left_ > 0) return;
  time_left_ = 2;
  shown_ = true;
  TurnWithWindow();
}

void MoviePanel::TurnWithWindow() {
  const bool lying = TheScreen().width() >= TheScreen().height();
  const float size = lying ? 16 / 9.f : 1;
  object().SetScale({size, size, 1});
  object().SetTurn({0, 0, lying ? 90.f : 0.f});
  if (BlackBox_) BlackBox_->SetScale({1, 1, 1});
}

void MoviePanel::StopMovie() {
  shown_ = false;
  if (Movie_) Movie_->Stop();
  object().SetScale({0, 0, 0});
  if (BlackBox_) BlackBox_->SetScale({0, 0, 0});
  // 60 in the options gives 0.6.
  TheCueSounds().SetBgmVolume(static_cast<float>(TheShortSounds().BgmVolume()) / 100);
}

}  // namespace game
