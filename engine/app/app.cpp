/*
 * Opens the window and drives the engine, one frame for each Step. A frame advances the clock,
 * turns SDL's events into input, runs the phases of the world in a fixed order, draws and
 * presents. Offscreen, the clock moves by exactly a sixtieth of a second and nothing waits for
 * real time; otherwise it follows the real clock. The world, the device, the screen and the input
 * are global and shared with the rest of the engine, so the order in which App opens and closes
 * them matters.
 */
#include "engine/app/app.h"

#include <SDL.h>
#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <stdexcept>
#include <string_view>

#include "base/files.h"
#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/draw/device.h"
#include "engine/draw/renderer.h"
#include "engine/draw/sheet.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/phone/manner.h"
#include "engine/physics/body.h"
#include "engine/routine/worker.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

constexpr double kFrame = 1 / 60.0;
constexpr double kUnseenFrame = 0.1;  // the longest step of the clock, so that game time keeps pace

// Null until the constructor has succeeded, and again as soon as the destructor begins.
App* inst = nullptr;

// With Ctrl held, only the three clipboard keys count, so Ctrl+Left isn't Left. Letters give None
// because typed text arrives as a separate event.
Key KeyOf(const SDL_Keysym& key) {
  if (key.mod & KMOD_CTRL) {
    switch (key.sym) {
      case SDLK_x:
        return Key::Cut;
      case SDLK_c:
        return Key::Copy;
      case SDLK_v:
        return Key::Paste;
      default:
        return Key::None;
    }
  }
  switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
      return Key::Back;
    case SDLK_MENU:
    case SDLK_APPLICATION:
      return Key::Menu;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      return Key::Enter;
    case SDLK_BACKSPACE:
      return Key::Erase;
    case SDLK_DELETE:
      return Key::Delete;
    case SDLK_LEFT:
      return Key::Left;
    case SDLK_RIGHT:
      return Key::Right;
    case SDLK_UP:
      return Key::Up;
    case SDLK_DOWN:
      return Key::Down;
    case SDLK_HOME:
      return Key::Begin;
    case SDLK_END:
      return Key::End;
    case SDLK_TAB:
      return Key::Tab;
    default:
      return Key::None;
  }
}

// Shrinks the window to fit the screen with its title bar, or enlarges it to the largest size if it `grows`.
// Never makes it too small to be readable.
void FitToScreen(int& width, int& height, bool grows) {
  constexpr int kTitleBar = 40, kLeastHeight = 480;
  SDL_Rect usable;
  // Without known bounds the wanted size stays.
  if (SDL_GetDisplayUsableBounds(0, &usable) != 0) return;
  // For a window of 640 by 1136 on a usable area of 1920 by 1040, the height allows 1000 and the
  // width 3408, so the largest height is 1000 and the width becomes 563.
  const int largest = std::max(std::min(usable.h - kTitleBar, usable.w * height / width), kLeastHeight);
  const int fitting = grows ? largest : std::min(largest, height);
  // Needs the old height for the proportions, so the height is replaced only afterwards.
  width = std::max(width * fitting / height, 1);
  height = fitting;
}

}  // namespace

App* TheApp() {
  return inst;
}

App::App(const Options& options) : options_(options) {
  if (options.offscreen) {
    // SDL reads the choice of drivers when a subsystem starts, so these hints must come before
    // SDL_InitSubSystem.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    SetManner(Service::Notifications, Manner::Silent);
  }
  // Otherwise SDL would report a touch a second time as a mouse event, and ReadEvents would feed
  // both.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
    throw std::runtime_error(fmt::format("there is no display: {}", SDL_GetError()));
  }
  // Without a display, SDL draws into memory by itself.
  is_seen_ = SDL_GetCurrentVideoDriver() != std::string_view("offscreen");
  if (!is_seen_ && !options.offscreen && !options.unlimited) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw std::runtime_error("there is no display to open a window on; --offscreen plays without one");
  }
  SDL_StopTextInput();
  if (!options.offscreen && !options.unlimited) FitToScreen(options_.width, options_.height, options.grows);
  window_ =
      SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options_.width,
                       options_.height, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window_) throw std::runtime_error(fmt::format("no window can be opened: {}", SDL_GetError()));
  TheDevice().Open(window_, !options.offscreen && !options.unlimited, options.offscreen);
  // Asks the renderer for its size, so the device has to be open.
  MeasureWindow();
  // Comes last, so that TheApp doesn't return an app whose constructor has thrown.
  inst = this;
}

// Ends the objects while the device still exists, and closes the device before its window is
// destroyed.
App::~App() {
  inst = nullptr;
  TheWorld().EndAll();
  TheDevice().Close();
  SDL_DestroyWindow(window_);
  FinishWork();  // workers use objects that are destroyed when the program ends
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// Takes the size in pixels, which on dense displays is larger than the window's own size.
void App::MeasureWindow() {
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(TheDevice().renderer, &width, &height);
  TheScreen().Resize(width, height);
}

void App::Run() {
  while (Step()) {
  }
}

// Runs one frame and returns false once the program should end. Events come before input and
// touches, so that what happened since the last frame takes effect in this one.
bool App::Step() {
  if (quit_) return false;
  if (options_.offscreen) {
    // Results of workers are then ready at the same frame in each run, however fast the machine
    // is.
    FinishWork();
    TheClock().StepBy(kFrame);
  } else {
    if (!options_.unlimited) WaitForNextFrame();
    TheClock().Step();
  }
  ReadEvents();
  TheInput().Step();
  TheTouches().Step();

  const float delta = TheClock().Delta();
  World& world = TheWorld();
  world.RunStarts();
  world.RunFrame(delta);
  StepPhysics(delta);
  world.RunRoutines();
  world.RunAfterFrame(delta);
  const bool is_new = TheRenderer().Draw();
  // Runs between drawing and presenting, so code that waits for the end of the frame finds it
  // drawn but not yet shown.
  world.RunEndOfFrame();
  if (is_new) SDL_RenderPresent(TheDevice().renderer);
  if (!is_seen_ && TheClock().Frame() % 4 == 0) {
    // Forces the graphics library to process its queue, which otherwise grows by some MB with each full
    // frame.
    constexpr SDL_Rect kPixel{0, 0, 1, 1};
    uint32_t pixel = 0;
    SDL_RenderReadPixels(TheDevice().renderer, &kPixel, SDL_PIXELFORMAT_RGBA32, &pixel, sizeof(pixel));
  }
  // An event or an object may have called Quit during this frame.
  return !quit_;
}

void App::WaitForNextFrame() {
  const double now = TheClock().RealTime();
  if (now < next_frame_) SDL_Delay(static_cast<Uint32>((next_frame_ - now) * 1000));
  next_frame_ = std::max(next_frame_ + (paused_ ? kUnseenFrame : kFrame), now);
}

void App::ReadEvents() {
  using enum Touch::Phase;
  Input& input = TheInput();
  const Screen& screen = TheScreen();
  // Converts from window units, counted from the top, to pixels of the screen, counted from the
  // bottom, and aims at the middle of the unit. With a window of 320 by 568 and a screen of 640 by
  // 1136, the top left corner becomes (1, 1135).
  const auto pixel = [&](int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(window_, &width, &height);
    return Vec2{
        (static_cast<float>(x) + 0.5f) * static_cast<float>(screen.width()) / static_cast<float>(width),
        (static_cast<float>(height - y) - 0.5f) * static_cast<float>(screen.height()) /
            static_cast<float>(height)};
  };
  // SDL gives fingers as fractions of the window from 0 to 1, so the size of the screen is enough
  // here; only y has to be turned over.
  const auto finger = [&](const SDL_TouchFingerEvent& event, Touch::Phase phase) {
    input.Feed(
        static_cast<int>(event.fingerId), phase,
        {event.x * static_cast<float>(screen.width()), (1 - event.y) * static_cast<float>(screen.height())});
  };
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    switch (event.type) {
      case SDL_QUIT:
        Quit();
        break;
      case SDL_APP_LOWMEMORY:
        TheWorld().TellLowMemory();
        Sheet::MakeRoom(0);
        break;
      case SDL_WINDOWEVENT:
        // The window's contents may be lost or covered after any such event, so the next frame is
        // drawn even if nothing in it has changed.
        TheRenderer().DrawAnew();
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) MeasureWindow();
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED ||
            event.window.event == SDL_WINDOWEVENT_RESTORED) {
          SetPaused(event.window.event == SDL_WINDOWEVENT_MINIMIZED);
          TheRenderer().is_watched = !paused_;
        }
        break;
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT) break;
        // The left button acts as finger 0, so the rest of the engine handles mouse and touch
        // alike.
        input.Feed(0, event.type == SDL_MOUSEBUTTONDOWN ? Began : Ended,
                   pixel(event.button.x, event.button.y));
        break;
      case SDL_MOUSEMOTION:
        input.FeedMouse(pixel(event.motion.x, event.motion.y));
        // Without the button, the mouse only hovers, which isn't a touch.
        if (event.motion.state & SDL_BUTTON_LMASK)
          input.Feed(0, Moved, pixel(event.motion.x, event.motion.y));
        break;
      case SDL_MOUSEWHEEL:
        input.FeedWheel(event.wheel.preciseY);
        break;
      case SDL_FINGERDOWN:
        finger(event.tfinger, Began);
        break;
      case SDL_FINGERMOTION:
        finger(event.tfinger, Moved);
        break;
      case SDL_FINGERUP:
        finger(event.tfinger, Ended);
        break;
      case SDL_KEYDOWN:
        if (const Key key = KeyOf(event.key.keysym); key != Key::None)
          input.Feed({{}, key, event.key.repeat != 0});
        break;
      case SDL_TEXTINPUT:
        input.Feed({event.text.text, Key::None});
        break;
      case SDL_TEXTEDITING:
        input.FeedComposition(event.edit.text, event.edit.start);
        break;
      default:
        break;
    }
  }
}

void App::SetPaused(bool paused) {
  // Objects are told only of real changes, even if the window reports the same state twice.
  if (paused == paused_) return;
  paused_ = paused;
  TheWorld().TellPause(paused);
}

bool App::HasFocus() const {
  // An offscreen window never gets the focus from a desktop, so it counts as focused.
  return options_.offscreen || (SDL_GetWindowFlags(window_) & SDL_WINDOW_INPUT_FOCUS);
}

void App::Quit() {
  if (quit_) return;
  // Set before the world is told, so that an object that calls Quit in response returns at once
  // instead of starting over.
  quit_ = true;
  TheWorld().TellQuit();
}

Pixels App::Photograph() {
  return TheRenderer().Photograph();
}

bool App::SavePicture(const std::filesystem::path& file) {
  return base::WriteFile(file, Photograph().ToPng());
}

}  // namespace engine
