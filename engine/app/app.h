#pragma once
// The window and the frame loop.

#include <filesystem>
#include <string>

#include "engine/draw/pixels.h"

struct SDL_Window;

namespace engine {

// The program's window and its frame loop. Create one at the start of the program; nothing can be drawn
// without it. One frame:
//
//   pointers, keys → UI events → OnStart → OnFrame → physics → routines → OnAfterFrame
//   → drawing → end-of-frame waits → destroyed objects are deleted → the picture is shown
class App {
 public:
  struct Options {
    std::string title = "ブラメルデン";
    int width = 640, height = 1136;
    // Makes the window as large as the screen allows, with the same proportions.
    bool grows = false;
    // No window and no waiting: draws into memory, and every frame is 1/60 s long, however long it took.
    bool offscreen = false;
    // Doesn't limit the frame rate. For measurements.
    bool unlimited = false;
  };

  // Throws std::runtime_error, with a message for the player, if there is nothing to draw on.
  explicit App(const Options& options);
  // Destroys all objects.
  ~App();
  App(const App&) = delete;
  App& operator=(const App&) = delete;
  bool offscreen() const { return options_.offscreen; }

  // Runs frames until Quit.
  void Run();
  // Runs one frame. Returns false once the program should end.
  bool Step();
  // Ends the program after the current frame. Components get OnQuit.
  void Quit();
  // Call it when the player leaves the program or comes back: components get OnPause. The window does so when
  // it is minimised.
  void SetPaused(bool paused);
  // Whether the player's keys go to this window. Without a window, they always do.
  bool HasFocus() const;

  // What the window shows. Call it after drawing (EndOfFrame) or between frames.
  Pixels Photograph();
  // Saves that as a PNG file. Returns false if it can't be written.
  bool SavePicture(const std::filesystem::path& file);

 private:
  void MeasureWindow();
  void ReadEvents();
  void WaitForNextFrame();

  Options options_;
  SDL_Window* window_ = nullptr;
  double next_frame_ = 0;
  bool is_seen_ = true;  // false if SDL draws into memory without a display
  bool quit_ = false;
  bool paused_ = false;
};

// The program's App, or null in tests without one.
App* TheApp();

}  // namespace engine
