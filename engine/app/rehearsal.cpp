#include "engine/app/rehearsal.h"

#include <fmt/format.h>

#include <stdexcept>

#include "base/text.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/enum_names.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

constexpr double kPatience = 60;  // seconds
constexpr float kReaction = 0.5f;

Vec2 ReadPixel(std::string_view text) {
  const std::vector<std::string_view> numbers = base::Split(text, ',');
  const auto x = base::ReadNumber<float>(numbers[0]);
  const auto y = numbers.size() == 2 ? base::ReadNumber<float>(numbers[1]) : std::nullopt;
  if (!x || !y) throw std::runtime_error(fmt::format("\"{}\" is no place", text));
  return View::OfScreen().ToPixel({*x, *y});
}

template <typename Enum>
Enum ReadMember(std::string_view text) {
  Enum value;
  if (!FindMember(text, value)) throw std::runtime_error(fmt::format("\"{}\" says nothing to me", text));
  return value;
}

// Waits until the answer is yes, but not for ever.
Routine Await(std::string what, std::function<bool()> is_there) {
  const double end = TheClock().Time() + kPatience;
  co_await Until([&] { return is_there() || TheClock().Time() > end; });
  if (!is_there()) throw std::runtime_error(fmt::format("{} doesn't come", what));
}

}  // namespace

void Rehearsal::Begin(App& app, std::string text, std::filesystem::path shots, DidEnd did_end) {
  Object& object = Object::Make("Rehearsal");
  object.KeepAcrossScenes();
  auto& rehearsal = object.Add<Rehearsal>();
  rehearsal.shots_ = std::move(shots);
  rehearsal.Start(rehearsal.Play(app, std::move(text), std::move(did_end)));
}

Routine Rehearsal::Play(App& app, std::string text, DidEnd did_end) {
  std::string fault;
  int number = 0;
  for (const std::string_view line : base::Split(text, '\n')) {
    ++number;
    try {
      co_await Do(app, std::string(base::Trim(line.substr(0, line.find('#')))));
    } catch (const std::runtime_error& error) {
      fault = fmt::format("line {}: {}", number, error.what());
      break;
    }
  }
  object().Destroy();
  did_end(fault);
}

Routine Rehearsal::Do(App& app, std::string line) {
  const size_t blank = line.find(' ');
  const std::string deed = line.substr(0, blank);
  const std::string what(blank == std::string::npos ? "" : base::Trim(std::string_view(line).substr(blank)));
  if (deed.empty()) {
    co_return;
  } else if (deed == "tap") {
    co_await Tap(what);
  } else if (deed == "perhaps") {
    Vec2 pixel;
    const double end = TheClock().Time() + 1;
    co_await Until([&] { return CanBeTouched(what, pixel) || TheClock().Time() > end; });
    if (CanBeTouched(what, pixel)) co_await Tap(what);
  } else if (deed == "until") {
    const size_t past = what.find(" past ");
    const std::string wanted = what.substr(0, past);
    const std::string in_the_way = past == std::string::npos ? "" : what.substr(past + 6);
    Vec2 pixel;
    while (!in_the_way.empty() && !CanBeSeen(wanted)) {
      co_await Await(wanted, [&] { return CanBeSeen(wanted) || CanBeTouched(in_the_way, pixel); });
      if (!CanBeSeen(wanted)) co_await Tap(in_the_way);
    }
    co_await Await(wanted, [&] { return CanBeSeen(wanted); });
  } else if (deed == "wait") {
    co_await Seconds(base::ReadNumber<float>(what).value_or(1));
  } else if (deed == "touch") {
    const std::vector<std::string_view> words = base::Split(what, ' ');
    if (words.size() != 3) throw std::runtime_error("touch needs a finger, a phase and a place");
    TheInput().Feed(base::ReadNumber<int>(words[0]).value_or(0), ReadMember<Touch::Phase>(words[1]),
                    ReadPixel(words[2]));
    co_await NextFrame();
  } else if (deed == "type") {
    TheInput().Feed({what, Key::None});
    co_await NextFrame();
  } else if (deed == "press") {
    TheInput().Feed({{}, ReadMember<Key>(what)});
    co_await NextFrame();
  } else if (deed == "shot") {
    co_await EndOfFrame();
    const std::filesystem::path file = shots_ / (what + ".png");
    if (!app.SavePicture(file)) throw std::runtime_error(fmt::format("{} can't be written", file.string()));
  } else {
    throw std::runtime_error(fmt::format("\"{}\" says nothing to me", deed));
  }
}

Routine Rehearsal::Tap(std::string target) {
  Vec2 pixel;
  if (target.find(',') != std::string::npos) {
    pixel = ReadPixel(target);
  } else {
    co_await Await(target, [&] { return CanBeTouched(target, pixel); });
    co_await Seconds(kReaction);
    CanBeTouched(target, pixel);  // it may have moved
  }
  TheInput().Feed(0, Touch::Phase::Began, pixel);
  co_await Seconds(0.1f);
  TheInput().Feed(0, Touch::Phase::Ended, pixel);
  co_await NextFrame();
}

}  // namespace engine
