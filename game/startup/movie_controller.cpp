/*
 * Checks a film's status on every frame and shows or hides the panel to match. StopMovie is the
 * one way back to hidden, whether the film ended, a touch was lifted or the component has just
 * started.
 */
#include "game/startup/movie_controller.h"

#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/sound/audio_manager.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

COMPONENT(MovieController)

void MovieController::Describe(Description& d) {
  d.Optionals<&MovieController::MovieScript_>();
  d.Fields<&MovieController::BlackBox_>();
  d.Handlers<&MovieController::OnClickMoviePanel>();
}

void MovieController::OnFrame(float delta) {
  const Movie::Status status = MovieScript_ ? MovieScript_->status() : Movie::Status::Stopped;
  if (status == Movie::Status::Preparing) return;
  if (status != Movie::Status::Playing) {
    // shown_ lets this run once after a film, not on every idle frame.
    if (shown_) StopMovie();
    return;
  }
  for (const Touch& touch : TheInput().touches()) {
    if (touch.phase == Touch::Phase::Ended) return StopMovie();
  }
  time_left_ -= delta;
  // The first playing frame passes at once because shown_ is still false; later ones pass only
  // about every 2 seconds.
  if (shown_ && time_left_ > 0) return;
  time_left_ = 2;
  shown_ = true;
  CheckAndSetMovieAngle();
}

void MovieController::CheckAndSetMovieAngle() {
  const bool lying = TheScreen().width() >= TheScreen().height();
  const float size = lying ? 16 / 9.f : 1;
  object().SetScale({size, size, 1});
  object().SetTurn({0, 0, lying ? 90.f : 0.f});
  if (BlackBox_) BlackBox_->SetScale({1, 1, 1});
}

void MovieController::StopMovie() {
  shown_ = false;
  if (MovieScript_) MovieScript_->Stop();
  object().SetScale({0, 0, 0});
  if (BlackBox_) BlackBox_->SetScale({0, 0, 0});
  // The option is a percentage: 80 gives 0.8.
  CueSoundManager::Inst().SetBgmVolume(static_cast<float>(AudioManager::Inst().BgmVolume()) / 100);
}

}  // namespace game
