#pragma once
// The window and the frames in it.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/draw/pixels.h"

struct SDL_Window;

namespace engine {

// The program's window and its frame loop. Make one at the start of the program; while it lives there is a
// screen to draw on. One frame:
//
//   pointers, keys → UI events → OnStart → OnFrame → physics → routines → OnAfterFrame
//   → drawing → end-of-frame waits → destroyed objects go → the picture is shown
class App {
 public:
  struct Options {
    std::string title = "ブラメルデン";
    int width = 640, height = 1136;
    // The window becomes as large as the screen lets it, in the same shape.
    bool grows = false;
    // No window and no waiting: the same drawing into memory, and every frame is 1/60 s long whatever it
    // took.
    bool offscreen = false;
    // Frames as fast as they come, for measurements.
    bool unlimited = false;
  };

  // Throws std::runtime_error, in words for the player, if there is nothing to draw on.
  explicit App(const Options& options);
  // Ends all objects.
  ~App();
  App(const App&) = delete;
  App& operator=(const App&) = delete;
  // The program's, or null in tests without one.
  static App* Inst();

  bool offscreen() const { return options_.offscreen; }

  // Frames until Quit.
  void Run();
  // One frame. False once the program shall end.
  bool Step();
  // The frame that runs is the last; components hear OnQuit.
  void Quit();
  // The player turns to something else, or comes back: components hear OnPause. The window does it when it is
  // minimised.
  void SetPaused(bool paused);

  // What the window shows: inside a frame after drawing (EndOfFrame), or between frames.
  Pixels Photograph();
  // The same into a PNG file; false if it can't be written.
  bool SavePicture(const std::filesystem::path& file);

 private:
  void MeasureWindow();
  void ReadEvents();
  void WaitForNextFrame();

  Options options_;
  SDL_Window* window_ = nullptr;
  double next_frame_ = 0;
  bool is_seen_ = true;  // somebody looks at the window
  bool quit_ = false;
  bool paused_ = false;
};

}  // namespace engine
