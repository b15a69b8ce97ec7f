/*
 * Gathers input between frames and hands it out at the start of the next. Touches, typed items and
 * wheel notches are queued as they are fed, and Step moves them into the state that the getters
 * read. The mouse position and the composition skip the queue and change at once. Touch events
 * that would give a finger two phases in one frame stay queued for a later Step.
 */
#include "engine/app/input.h"

#include <SDL.h>

#include <algorithm>

#include "engine/draw/camera.h"

namespace engine {

const Touch* Input::Find(int finger) const {
  const auto touch = std::ranges::find(touches_, finger, &Touch::finger);
  return touch == touches_.end() ? nullptr : &*touch;
}

bool Input::IsPressed(Key key) const {
  return std::ranges::any_of(typed_,
                             [&](const Typed& typed) { return typed.key == key && !typed.is_repeated; });
}

void Input::BeginTyping(const Rect& area) {
  // SDL counts from the top: in a window 1136 high, an area at y 100 with height 40 starts at 996.
  const float top = static_cast<float>(TheScreen().height()) - area.y - area.height;
  const SDL_Rect place{static_cast<int>(area.x), static_cast<int>(top), static_cast<int>(area.width),
                       static_cast<int>(area.height)};
  SDL_SetTextInputRect(&place);
  SDL_StartTextInput();
}

void Input::EndTyping() {
  SDL_StopTextInput();
  FeedComposition({}, 0);
}

void Input::Feed(int finger, Touch::Phase phase, Vec2 position) {
  next_touches_.push_back({finger, phase, position, {}});
}

void Input::FeedComposition(std::string text, int cursor) {
  composition_ = std::move(text);
  composition_cursor_ = cursor;
}

void Input::Step() {
  using enum Touch::Phase;
  std::erase_if(touches_, [](const Touch& t) { return t.phase == Ended || t.phase == Cancelled; });
  for (Touch& touch : touches_) {
    touch.phase = Stationary;
    touch.delta = {};
  }

  std::vector<Touch> later;
  for (const Touch& news : next_touches_) {
    // Once one event of a finger is held back, its later ones must wait too, or they would
    // overtake it.
    const bool waits = std::ranges::find(later, news.finger, &Touch::finger) != later.end();
    const auto touch = std::ranges::find(touches_, news.finger, &Touch::finger);
    if (waits) {
      later.push_back(news);
    } else if (touch == touches_.end()) {
      // Without a Began the finger is unknown, and its other events are dropped.
      if (news.phase == Began) touches_.push_back(news);
    } else if (touch->phase == Stationary || (touch->phase == Moved && news.phase == Moved)) {
      if (news.phase == Began) continue;
      touch->phase = news.phase;
      // Several moves in one frame add up: from x 0 to 3 to 7 gives a delta of 7.
      touch->delta += news.position - touch->position;
      touch->position = news.position;
    } else {
      later.push_back(news);
    }
  }
  next_touches_ = std::move(later);

  typed_ = std::exchange(next_typed_, {});
  wheel_ = std::exchange(next_wheel_, 0.f);
}

Input& TheInput() {
  static Input input;
  return input;
}

}  // namespace engine
