/*
 * Plays the game by feeding random touches and keys into its input. The constructor starts three
 * endless routines: Play acts with finger 0, another presses with finger 1, and the third presses
 * the back key. Step advances them all and returns false once `is_stuck_` is set, which happens
 * when buttons stay locked, the screen stays the same or no way leads home. Before each action,
 * Play has Watch and the eye judge what the earlier ones left behind. Most touches get their place
 * from Choose, which prefers what has been touched least.
 */
#include "restless/hand.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/physics/body.h"
#include "engine/routine/worker.h"
#include "engine/ui/text_input.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/touches.h"
#include "game/cafe_map/cafe_map.h"
#include "game/frame/the_game.h"
#include "game/puzzle/puzzle_game.h"
#include "game/uikit/all_buttons.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"

namespace restless {

using namespace engine;

namespace {

constexpr double kPatience = 30;  // seconds without any change
constexpr int kTries = 20;        // actions in that time
constexpr double kLongestHold = 60;
constexpr double kLongestWayHome = 180;
constexpr std::string_view kWaysOut[] = {"Close", "Back", "No", "End", "Skip", "Cafe", "Finish", "Dark"};

constexpr std::string_view kWords[] = {"みな",        "ブラメルデン",
                                       "a",           "0",
                                       "12345678",    " ",
                                       "🍰",          "とてもとてもとてもとてもとてもとても長い名前",
                                       "<b>[ff0000]", "'\"%\\"};

// The name of its layout and its own: "Dialog_News/Button_Close".
std::string NameOf(const Object& object) {
  // Climbs to the nearest parent whose name ends with "(Clone)" and cuts off those 7 letters.
  // Without one, the topmost parent gives the first half, and an object without a parent has only
  // its own name.
  for (const Object* above = object.parent(); above; above = above->parent()) {
    const std::string_view name = above->name();
    if (name.ends_with("(Clone)"))
      return fmt::format("{}/{}", name.substr(0, name.size() - 7), object.name());
    if (!above->parent()) return fmt::format("{}/{}", name, object.name());
  }
  return object.name();
}

// True for people and furniture on the café's map, which changes all the time.
bool IsOnMap(const Component& component) {
  return component.object().GetAbove<game::CafeMap>() != nullptr;
}

bool IsWayOut(std::string_view name) {
  // Looks only at the part after the slash. Without a slash, `find` returns npos, and npos + 1
  // wraps round to 0, so nothing is removed.
  name.remove_prefix(name.find('/') + 1);
  return std::ranges::any_of(kWaysOut, [&](std::string_view way) { return name.ends_with(way); });
}

// A summary of what the screen shows, without numbers, because these change by themselves.
std::string Sight() {
  std::string sight;
  for (const Touchable& touchable : AllTouchable()) {
    if (!IsOnMap(*touchable.area)) sight += NameOf(touchable.area->object()) + "\n";
  }
  for (const Label* label : TheWorld().FindComponents<Label>()) {
    if (!label->object().IsActive() || IsOnMap(*label)) continue;
    for (const char letter : label->text()) {
      // A countdown from 59 to 58 thus leaves the summary unchanged and can't hide a frozen
      // screen.
      if (letter < '0' || letter > '9') sight += letter;
    }
  }
  for (const Sprite* sprite : TheWorld().FindComponents<Sprite>()) {  // detects other tabs and faces
    if (sprite->object().IsActive() && !IsOnMap(*sprite))
      sight += sprite->name() + (sprite->is_lit() ? "!" : "");
  }
  for (const Body* body : TheWorld().FindComponents<Body>()) {  // detects moved food
    const Vec3 place = body->object().position();
    // Places are rounded to tens, so a body that sways from 42 to 44 stays at "4" and doesn't
    // count as a change.
    sight += fmt::format("{:.0f},{:.0f} ", place.x / 10, place.y / 10);
  }
  return sight;
}

// True in the player's own café if no window is open.
bool IsHome() {
  Vec2 pixel;
  return game::TheGame::CurrentScene() == state::Scene::Cafe && state::ThePlayer().visit->IsHome() &&
         CanBeTouched("Button_Info", pixel);
}

}  // namespace

Hand::Hand(uint32_t seed, App& app, Town& town, Journal& journal)
    : chance_(seed), app_(app), town_(town), journal_(journal), eye_(town, journal) {
  routines_.Start(Play());
  routines_.Start(PlayWithOtherFinger());
  routines_.Start(PressBackAtAnyMoment());
}

bool Hand::Step() {
  routines_.Step(false);
  const double now = TheClock().RealTime();
  // Moves along with the clock while no lock exists, so the difference below is the length of one
  // unbroken lock.
  if (!game::ButtonsHeld::Exists()) held_since_ = now;
  if (now - held_since_ > kLongestHold) {
    journal_.Fault("no button has worked for a minute");
    is_stuck_ = true;
  }
  return !is_stuck_;
}

Routine Hand::Play() {
  struct Action {
    uint32_t weight;
    Routine (Hand::*Do)();
  };
  static constexpr Action kActions[] = {
      {700, &Hand::Tap},     {40, &Hand::TapTwice},  {30, &Hand::TapAnywhere}, {30, &Hand::Hold},
      {100, &Hand::Drag},    {30, &Hand::Carry},     {20, &Hand::PressKey},    {20, &Hand::Rest},
      {12, &Hand::LookAway}, {3, &Hand::LoseServer}, {6, &Hand::GoHome}};
  uint32_t all = 0;
  for (const Action& action : kActions) all += action.weight;
  while (true) {
    co_await Wait(Between(0.1, 0.9));
    if (on_action) on_action();
    // Runs after the pause, so that the previous action has had time to show an effect.
    Watch();
    eye_.Look();
    // Only half of the turns type; the others go on to the usual actions, which can leave the text
    // field.
    if (TextInput::Selected() && Below(2)) {
      co_await Type();
      continue;
    }
    const bool is_board = !Touches::AreaAt(View::OfScreen().ToPixel({}));  // it reads fingers itself
    if (is_board && Below(2)) {
      co_await Drag();
      continue;
    }
    // The weights add up to 991, and each action takes its share of that range. A draw of 750
    // loses 700 for Tap and 40 for TapTwice; the remaining 10 is less than 30, so TapAnywhere is
    // chosen.
    uint32_t left = Below(all);
    const Action* action = kActions;
    while (left >= action->weight) left -= (action++)->weight;
    co_await (this->*action->Do)();
  }
}

Routine Hand::PlayWithOtherFinger() {
  while (true) {
    co_await Wait(Between(0, 20));
    if (!IsAnswered()) continue;
    Vec2 pixel = Choose("press with the other finger");
    TheInput().Feed(1, Touch::Phase::Began, pixel);
    // One press in three wanders by up to 20 pixels each way at every step; the others keep still
    // until the finger lets go.
    const bool drags = Below(3) == 0;
    for (double left = Between(0, 4); left > 0; left -= 0.1) {
      co_await Wait(0.1);
      if (!drags) continue;
      pixel = pixel + Vec2{static_cast<float>(Between(-20, 20)), static_cast<float>(Between(-20, 20))};
      TheInput().Feed(1, Touch::Phase::Moved, pixel);
    }
    journal_.Write("the other finger lets go");
    TheInput().Feed(1, Touch::Phase::Ended, pixel);
  }
}

Routine Hand::PressBackAtAnyMoment() {
  while (true) {
    // One wait in three lasts at most half a second, so that the key also comes shortly after the
    // last press, when a window may still be moving.
    co_await Wait(Below(3) ? Between(0, 40) : Between(0, 0.5));
    if (!IsAnswered() || PlaysOn()) continue;
    journal_.Write("press back");
    TheInput().Feed({{}, Key::Back});
  }
}

// --- actions ---

Routine Hand::Tap() {
  co_await Touch(0, Choose("tap"), Between(0, 0.15));
}

Routine Hand::TapTwice() {
  const Vec2 pixel = Choose("tap twice");
  co_await Touch(0, pixel, 0);
  co_await Touch(0, pixel, 0);
}

Routine Hand::TapAnywhere() {
  const Vec2 pixel = Anywhere();
  journal_.Write(fmt::format("tap at {:.0f}, {:.0f}", pixel.x, pixel.y));
  co_await Touch(0, pixel, 0.05);
}

Routine Hand::Hold() {
  co_await Touch(0, Choose("hold"), Between(0.6, 3));
}

Routine Hand::Drag() {
  Vec2 pixel = Below(2) ? Anywhere() : Choose("drag");
  journal_.Write(fmt::format("drag from {:.0f}, {:.0f}", pixel.x, pixel.y));
  TheInput().Feed(0, Touch::Phase::Began, pixel);
  // Each turn goes up to 12% or 50% of the screen's width along both axes. At a width of 1000,
  // that is at most 120 or 500 pixels, in six steps of up to 20 or 83, one per frame.
  const float reach = static_cast<float>(TheScreen().width()) * (Below(2) ? 0.12f : 0.5f);
  for (uint32_t turns = 1 + Below(6); turns > 0; --turns) {
    const Vec2 way{static_cast<float>(Between(-1, 1)) * reach, static_cast<float>(Between(-1, 1)) * reach};
    for (int step = 0; step < 6; ++step) {
      pixel = pixel + way * (1 / 6.f);
      TheInput().Feed(0, Touch::Phase::Moved, pixel);
      co_await NextFrame();
    }
  }
  TheInput().Feed(0, Touch::Phase::Ended, pixel);
}

// As furniture is brought from its list to the floor.
Routine Hand::Carry() {
  Vec2 pixel = Choose("carry");
  // Twelve equal steps cover the whole way, so the finger lets go at the point that the view's
  // origin maps to.
  const Vec2 way = View::OfScreen().ToPixel({}) - pixel;
  TheInput().Feed(0, Touch::Phase::Began, pixel);
  for (int step = 0; step < 12; ++step) {
    pixel = pixel + way * (1 / 12.f);
    TheInput().Feed(0, Touch::Phase::Moved, pixel);
    co_await NextFrame();
  }
  TheInput().Feed(0, Touch::Phase::Ended, pixel);
}

Routine Hand::PressKey() {
  const Key key = Below(2) ? Key::Enter : Key::Tab;
  journal_.Write(key == Key::Enter ? "press enter" : "press tab");
  TheInput().Feed({{}, key});
  co_await NextFrame();
}

Routine Hand::Type() {
  const std::string_view word = kWords[Below(std::size(kWords))];
  journal_.Write(fmt::format("type {}", word));
  TheInput().Feed({std::string(word), Key::None});
  co_await NextFrame();
  if (Below(2)) TheInput().Feed({{}, Key::Enter});
}

Routine Hand::Rest() {
  const double seconds = Between(2, 12);
  journal_.Write(fmt::format("rest for {:.0f} s", seconds));
  co_await Wait(seconds);
}

Routine Hand::LookAway() {
  // Three absences in four last up to 20 minutes, the fourth up to 15 hours.
  const double minutes = Below(4) ? Between(0, 20) : Between(20, 900);
  journal_.Write(fmt::format("look away for {:.0f} min", minutes));
  FinishWork();
  app_.SetPaused(true);
  TheClock().StepBy(60 * minutes);
  app_.SetPaused(false);
  // Without this, the leap would count as time in which nothing happened: a lock that exists now
  // would seem held for all those minutes and be reported as a fault in the next Step.
  held_since_ = seen_since_ = TheClock().RealTime();
  co_await NextFrame();
}

Routine Hand::LoseServer() {
  journal_.Write("the server is gone");
  town_.Close();
  const double end = TheClock().RealTime() + Between(1, 15);
  // The end is checked only between taps, so the server may stay away a little longer than drawn.
  while (TheClock().RealTime() < end) {
    co_await Wait(0.5);
    co_await Tap();
  }
  FinishWork();
  town_.Open();
  journal_.Write("the server is back");
}

Routine Hand::GoHome() {
  // The title and tutorials take longer to leave, and a puzzle may have to be finished.
  const auto is_long = [this] {
    return state::ThePlayer().tutorial->AreFirstStepsLeft() || state::Tutorials::IsRunning() ||
           game::TheGame::CurrentScene() == state::Scene::Title || PlaysOn();
  };
  // Asked here and again in every round, because a tap on the way may start a tutorial or a
  // puzzle. The routine then gives up without a fault.
  if (is_long()) co_return;
  journal_.Write("wants to go home");
  const double end = TheClock().RealTime() + kLongestWayHome;
  while (!IsHome()) {
    if (is_long()) co_return;
    if (TheClock().RealTime() > end) {
      journal_.Fault("there is no way back to the café");
      is_stuck_ = true;
      co_return;
    }
    // Three taps in four look for a way out. The fourth takes any place, in case the ways out
    // alone lead nowhere.
    co_await Touch(0, Choose("tap", Below(4) != 0), 0.05);
    co_await Wait(Between(0.5, 1));
  }
  journal_.Write("is home");
}

// --- helpers ---

Routine Hand::Wait(double seconds) {
  const double end = TheClock().RealTime() + seconds;
  // Waits for at least one frame, even with 0 seconds. TapTwice relies on this: its finger goes
  // down and up in different frames.
  do co_await NextFrame();
  while (TheClock().RealTime() < end);
}

Routine Hand::Touch(int finger, Vec2 pixel, double seconds) {
  TheInput().Feed(finger, Touch::Phase::Began, pixel);
  co_await Wait(seconds);
  TheInput().Feed(finger, Touch::Phase::Ended, pixel);
  co_await NextFrame();
}

Vec2 Hand::Anywhere() {
  return {static_cast<float>(Below(static_cast<uint32_t>(TheScreen().width()))),
          static_cast<float>(Below(static_cast<uint32_t>(TheScreen().height())))};
}

// Draws a name first and then one of its places, so ten buttons of the same name are together as
// likely as a single one. The weight falls with each touch: a new name has 10,001 and one touched
// four times 2,001, which makes the new one about five times as likely.
Vec2 Hand::Choose(std::string_view action, bool looks_for_way_out) {
  std::map<std::string, std::vector<Vec2>> places;
  const auto& may_reach = TheTouches().MayReach;  // the first steps allow only some touches
  for (const Touchable& touchable : AllTouchable()) {
    if (!may_reach || may_reach(Touches::Deed::Press, touchable.pixel))
      places[NameOf(touchable.area->object())].push_back(touchable.pixel);
  }
  // Without the pause button, a puzzle that is to be finished can't be interrupted from here.
  if (PlaysOn()) places.erase("PuzzleGame/Button_Pause");
  const auto leads_out = [](const auto& place) { return IsWayOut(place.first); };
  // The list is narrowed only if something remains; otherwise all places stay in the draw.
  if (looks_for_way_out && std::ranges::any_of(places, leads_out))
    std::erase_if(places, [&](const auto& place) { return !leads_out(place); });
  constexpr uint32_t kNew = 10'000;
  uint32_t all = 0;
  // The added 1 keeps a name possible even when the division gives 0, after 10,000 touches.
  for (const auto& [name, pixels] : places) all += kNew / (1 + touched_[name]) + 1;
  uint32_t left = all ? Below(all) : 0;
  for (const auto& [name, pixels] : places) {
    // Must be the same formula as in the sum above, or the draw would no longer match the shares
    // and could run past the last name.
    const uint32_t weight = kNew / (1 + touched_[name]) + 1;
    if (left >= weight) {
      left -= weight;
      continue;
    }
    ++touched_[name];
    journal_.Write(fmt::format("{} {}", action, name));
    return pixels[Below(static_cast<uint32_t>(pixels.size()))];
  }
  // Reached only if no place is left to touch. Nothing is written to the journal in this case.
  return Anywhere();
}

bool Hand::PlaysOn() const {
  return finishes_puzzles_ && TheWorld().FindComponent<game::PuzzleGame>();
}

void Hand::Watch() {
  std::string sight = Sight();
  const double now = TheClock().RealTime();
  if (sight != sight_) {
    sight_ = std::move(sight);
    seen_since_ = now;
    vain_actions_ = 0;
  } else if (++vain_actions_ > kTries && now - seen_since_ > kPatience) {
    std::string there;
    for (const auto& root : TheWorld().roots())
      if (root->IsActive()) there += " " + root->name();
    journal_.Write("on the screen:" + there);
    journal_.Fault("the screen doesn't react any more");
    is_stuck_ = true;
  }
}

}  // namespace restless
