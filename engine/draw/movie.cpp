/*
 * Decodes an animated picture file on a worker and plays its frames on a single sheet, timed by
 * the clock. Play first stops what ran before, then starts the routine Run, which moves status_
 * from Preparing to Playing and Finished, or to Error if decoding gives no frames. Run repaints
 * the sheet of one picture, so the picture set at the start stays in place while its pixels
 * change.
 */
#include "engine/draw/movie.h"

#include <SDL_image.h>

#include <cstring>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "base/log.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/worker.h"

namespace engine {

COMPONENT(Movie)

namespace {

struct Frame {
  Pixels pixels;
  double end = 0;  // seconds from the beginning
};

std::vector<Frame> Decode(const std::filesystem::path& file) {
  std::vector<Frame> frames;
  const std::string bytes = base::ReadFile(file).value_or("");
  IMG_Animation* film =
      IMG_LoadAnimation_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1);
  if (!film) {
    base::LogWarning("can't play {}: {}", file.string(), IMG_GetError());
    return frames;
  }
  double time = 0;
  for (int i = 0; i < film->count; ++i) {
    SDL_Surface* surface = SDL_ConvertSurfaceFormat(film->frames[i], SDL_PIXELFORMAT_RGBA32, 0);
    // Delays are in milliseconds and add up: delays of 100 and 50 give ends of 0.1 and 0.15.
    Frame& frame = frames.emplace_back(Frame{{film->w, film->h}, time += film->delays[i] / 1000.0});
    // Copied row by row, because a surface's pitch may be larger than four bytes per pixel.
    for (int y = 0; y < film->h; ++y) {
      std::memcpy(frame.pixels.Row(y), static_cast<const char*>(surface->pixels) + y * surface->pitch,
                  static_cast<size_t>(film->w) * 4);
    }
    SDL_FreeSurface(surface);
  }
  IMG_FreeAnimation(film);
  return frames;
}

}  // namespace

void Movie::Play(std::filesystem::path file) {
  Stop();
  status_ = Status::Preparing;
  Start(Run(std::move(file)));
}

Routine Movie::Run(std::filesystem::path file) {
  const std::vector<Frame> frames = co_await OnWorker([file] { return Decode(file); });
  if (frames.empty()) {
    status_ = Status::Error;
    co_return;
  }
  status_ = Status::Playing;
  // Taken after decoding, so that the time spent on it skips no frames.
  const double begin = TheClock().Time();
  const PicturePtr picture = Picture::Make(frames[0].pixels);
  SetPicture(picture);
  for (const Frame& frame : frames) {
    // Skips frames whose time is over, so a slow moment doesn't delay the rest: at 0.25 s, frames
    // ending at 0.1 and 0.2 are passed over and one ending at 0.3 is painted.
    if (TheClock().Time() - begin >= frame.end) continue;
    picture->parts[0].sheet->Paint(frame.pixels, 0, 0);
    co_await Until([begin, end = frame.end] { return TheClock().Time() - begin >= end; });
  }
  status_ = Status::Finished;
}

void Movie::Stop() {
  StopRoutines();
  status_ = Status::Stopped;
  SetPicture("");
}

}  // namespace engine
