/*
 * Plays a script as a chain of routines that feed TheInput, just as the window would. Begin
 * creates an object to carry the component and starts Play, which hands the lines one by one to
 * Do. Tapping and waiting go through Await, which polls the searches of reach.h once per frame or
 * clears obstacles. Errors travel up as std::runtime_error to Play, which ends the script and
 * returns them as text. Play and Photograph share the renderer's is_watched flag, which has to be
 * true again when the script is over.
 */
#include "engine/app/rehearsal.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <stdexcept>
#include <utility>
#include <vector>

#include "base/log.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "engine/draw/camera.h"
#include "engine/draw/renderer.h"
#include "engine/object/clock.h"
#include "engine/object/enum_names.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

constexpr double kPatience = 60, kLongPatience = 300;  // seconds
constexpr float kReaction = 0.5f;

Vec2 ReadPixel(std::string_view text) {
  const std::vector<std::string_view> numbers = base::Split(text, ',');
  const auto x = base::ReadNumber<float>(numbers[0]);
  const auto y = numbers.size() == 2 ? base::ReadNumber<float>(numbers[1]) : std::nullopt;
  if (!x || !y) throw std::runtime_error(fmt::format("\"{}\" is no position", text));
  // World (0, 0) is the middle of the screen: in a window of 640 x 1136, "120,-300" becomes pixel
  // (440, 268).
  return View::OfScreen().ToPixel({*x, *y});
}

// A position, or the place of the object with this name.
Vec2 PixelOf(std::string_view target) {
  if (target.find(',') != target.npos) return ReadPixel(target);
  const Object* object = TheWorld().Find(target);
  if (!object) throw std::runtime_error(fmt::format("there is no {}", target));
  return Camera::ViewOf(*object).ToPixel(object->WorldPosition().xy());
}

template <typename Enum>
Enum ReadMember(std::string_view text) {
  Enum value;
  if (!FindMember(text, value)) throw std::runtime_error(fmt::format("unknown name \"{}\"", text));
  return value;
}

bool IsInReach(std::string_view name) {
  Vec2 pixel;
  const auto& may_reach = TheTouches().MayReach;
  // MayReach is an optional further condition; while it is unset, being touchable is enough.
  return CanBeTouched(name, pixel) && (!may_reach || may_reach(Touches::Deed::Press, pixel));
}

Routine Press(Vec2 pixel) {
  TheInput().Feed(0, Touch::Phase::Began, pixel);
  // Holds the finger down for some frames. The wait after Ended lets Input::Step deliver it before
  // the caller goes on.
  co_await Seconds(0.1f);
  TheInput().Feed(0, Touch::Phase::Ended, pixel);
  co_await NextFrame();
}

}  // namespace

OutcomeOf<std::string> Rehearsal::Begin(App& app, std::string text, std::filesystem::path shots) {
  Object& object = Object::Make("Rehearsal");
  // Otherwise a change of scene would end the script along with its object.
  object.KeepAcrossScenes();
  auto& rehearsal = object.Add<Rehearsal>();
  rehearsal.shots_ = std::move(shots);
  return rehearsal.Start(rehearsal.Play(app, std::move(text)));
}

RoutineOf<std::string> Rehearsal::Play(App& app, std::string text) {
  TheRenderer().is_watched = !app.offscreen();  // only the frames of pictures are drawn
  std::string fault;
  int number = 0;
  // The lines are views into `text`, which is this routine's own copy and so outlives every
  // co_await.
  for (const std::string_view line : base::Split(text, '\n')) {
    ++number;
    const std::string deed(base::Trim(line.substr(0, line.find('#'))));
    // Handled here because Do can't end the script; for Do, a line with "only" is nothing to do.
    if (deed.starts_with("only ") && !CanBeSeen(deed.substr(5))) break;
    try {
      co_await Do(app, deed);
    } catch (const std::runtime_error& error) {
      // Only noted here, since co_await isn't allowed inside a catch block; the picture is taken
      // below.
      fault = fmt::format("line {}: {}", number, error.what());
      break;
    }
  }
  if (!fault.empty()) {
    try {
      co_await Photograph(app, "fault");
    } catch (const std::runtime_error& error) {
      // A failed picture is merely logged, so that the first error is still the one returned.
      base::LogWarning("{}", error.what());
    }
  }
  TheRenderer().is_watched = true;
  object().Destroy();
  co_return fault;
}

Routine Rehearsal::Do(App& app, std::string line) {
  const size_t blank = line.find(' ');
  const std::string deed = line.substr(0, blank);
  const std::string what(blank == std::string::npos ? "" : base::Trim(std::string_view(line).substr(blank)));
  if (deed.empty() || deed == "only") {
    co_return;
  } else if (deed == "tap") {
    co_await Tap(what);
  } else if (deed == "perhaps") {
    const double end = TheClock().Time() + 1;
    // The wait ends on either condition, so the next line has to ask again which one it was.
    co_await Until([&] { return IsInReach(what) || TheClock().Time() > end; });
    if (IsInReach(what)) co_await Tap(what);
  } else if (deed == "until") {
    co_await Await(what, CanBeSeen);
  } else if (deed == "wait") {
    // Without a readable number it waits one second.
    co_await Seconds(base::ReadNumber<float>(what).value_or(1));
  } else if (deed == "touch") {
    const std::vector<std::string_view> words = base::Split(what, ' ');
    if (words.size() != 3) throw std::runtime_error("touch needs a finger, a phase and a place");
    TheInput().Feed(base::ReadNumber<int>(words[0]).value_or(0), ReadMember<Touch::Phase>(words[1]),
                    PixelOf(words[2]));
    // Fed input shows up in the next frame, so the following line of the script must not run
    // before that.
    co_await NextFrame();
  } else if (deed == "type") {
    TheInput().Feed({what, Key::None});
    co_await NextFrame();
  } else if (deed == "press") {
    TheInput().Feed({{}, ReadMember<Key>(what)});
    co_await NextFrame();
  } else if (deed == "shot") {
    co_await Photograph(app, what);
  } else {
    throw std::runtime_error(fmt::format("unknown action \"{}\"; see rehearsal.h", deed));
  }
}

Routine Rehearsal::Await(std::string wanted, bool (*is_there)(std::string_view name)) {
  constexpr std::string_view kPast = " past ";
  // `in_the_way` points into this copy, so `wanted` can be cut. "Cafe past Item Page" leaves
  // "Cafe" wanted, with Item and Page in the way.
  const std::string line = wanted;
  std::vector<std::string_view> in_the_way;
  if (const size_t past = line.find(kPast); past != std::string::npos) {
    in_the_way = base::Split(std::string_view(line).substr(past + kPast.size()), ' ');
    wanted.resize(past);
  }
  const double end = TheClock().Time() + (in_the_way.empty() ? kPatience : kLongPatience);
  while (!is_there(wanted)) {
    if (TheClock().Time() > end) throw std::runtime_error(fmt::format("{} doesn't appear", wanted));
    // Takes the first name in the list that is in reach, so earlier names have priority over later
    // ones.
    const auto name = std::ranges::find_if(in_the_way, IsInReach);
    if (name == in_the_way.end()) {
      co_await NextFrame();
      continue;
    }
    co_await Seconds(kReaction);
    Vec2 pixel;
    // During the pause the wanted object may have come or the obstacle gone, so both are checked
    // again. If no press follows, the loop simply starts over.
    if (!is_there(wanted) && CanBeTouched(*name, pixel)) co_await Press(pixel);
  }
}

Routine Rehearsal::Photograph(App& app, std::string name) {
  TheRenderer().is_watched = true;
  TheRenderer().DrawAnew();
  // The picture exists only after drawing, so this waits for the end of the frame that DrawAnew
  // asked for.
  co_await EndOfFrame();
  // Reset before saving, so that an exception below doesn't leave every frame being drawn
  // offscreen.
  TheRenderer().is_watched = !app.offscreen();
  const std::filesystem::path file = shots_ / (name + ".png");
  if (!app.SavePicture(file)) throw std::runtime_error(fmt::format("{} can't be written", file.string()));
}

Routine Rehearsal::Tap(std::string target) {
  if (target.find(',') != std::string::npos) co_return co_await Press(ReadPixel(target));
  // Await gets the whole target, including any "past" part, and removes that from its own copy.
  co_await Await(target, IsInReach);
  co_await Seconds(kReaction);
  Vec2 pixel;
  // Cuts "Cafe past Item" down to "Cafe". The place is taken after the pause, as the object may
  // have moved meanwhile.
  CanBeTouched(target.substr(0, target.find(' ')), pixel);
  co_await Press(pixel);
}

}  // namespace engine
