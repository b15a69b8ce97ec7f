// The commands of a script. If one starts a motion it waits for its end, otherwise it returns at once.

#include <cmath>
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/frame/scene_change.h"
#include "game/story/adventure_background.h"
#include "game/story/adventure_cast.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_name_plate.h"
#include "game/story/adventure_screen.h"
#include "game/story/adventure_sound.h"
#include "game/story/adventure_teller.h"

namespace game {

// Ties each script word to the member function that carries it out. The map is built on the first
// call and shared from then on; its keys are literals, so the views stay valid. Several words may
// lead to one function, which then reads command.name to tell them apart, as CharacterCreate does
// for "chara.createup" and Wipe for its six names. A new variant of such a word therefore needs a
// look at that function as well as a line here.
const std::map<std::string_view, AdventureTeller::Command>& AdventureTeller::Commands() {
  static const std::map<std::string_view, Command> commands{
      {"mode", &AdventureTeller::Mode},
      {"bg.create", &AdventureTeller::BackgroundCreate},
      {"bg.move", &AdventureTeller::BackgroundMove},
      {"bg.disable", &AdventureTeller::BackgroundDisable},
      {"chara.create", &AdventureTeller::CharacterCreate},
      {"chara.createup", &AdventureTeller::CharacterCreate},
      {"chara.flip", &AdventureTeller::CharacterFlip},
      {"chara.move", &AdventureTeller::CharacterMove},
      {"chara.scale", &AdventureTeller::CharacterScale},
      {"chara.delete", &AdventureTeller::CharacterDelete},
      {"chara.foward", &AdventureTeller::CharacterForward},
      {"face", &AdventureTeller::Face},
      {"namewin", &AdventureTeller::NameWin},
      {"mswin", &AdventureTeller::MsWin},
      {"text", &AdventureTeller::Text},
      {"select", &AdventureTeller::Select},
      {"wipe.open", &AdventureTeller::Wipe},
      {"wipe.close", &AdventureTeller::Wipe},
      {"wipecomb.open", &AdventureTeller::Wipe},
      {"wipecomb.close", &AdventureTeller::Wipe},
      {"wipecheck.open", &AdventureTeller::Wipe},
      {"wipecheck.close", &AdventureTeller::Wipe},
      {"quake", &AdventureTeller::Quake},
      {"wait", &AdventureTeller::Pause},
      {"bgm", &AdventureTeller::Bgm},
      {"bgm.play", &AdventureTeller::Bgm},
      {"bgm.stop", &AdventureTeller::BgmStop},
      {"sound.voice.play", &AdventureTeller::Voice},
      {"se", &AdventureTeller::Se},
      {"exit", &AdventureTeller::Exit},
  };
  return commands;
}

// --- backgrounds ---

Routine AdventureTeller::Mode(const state::StoryCommand& command) {
  // Lower case first, so that "NoFrame" counts too. Other words change nothing, and no mode
  // switches the buttons on again.
  const std::string mode = base::LowerCase(command.Word(0));
  if (mode == "noframe" || mode == "2") Buttons_->SetActive(false);
  co_return;
}

Routine AdventureTeller::BackgroundCreate(const state::StoryCommand& command) {
  Background_->Create(std::string(command.Word(0)));
  co_return;
}

Routine AdventureTeller::BackgroundMove(const state::StoryCommand& command) {
  Background_->Move(command.Number(0), command.Number(1));
  co_return;
}

Routine AdventureTeller::BackgroundDisable(const state::StoryCommand&) {
  Background_->Activate(false);
  co_return;
}

// --- characters ---

// (position, character, name, face, slide). The character is an asset id or a known name; after a known name,
// the name for the script may be missing.
Routine AdventureTeller::CharacterCreate(const state::StoryCommand& command) {
  using state::Symbol::Face;
  Message_->Hide();
  NamePlate_->Hide();
  AdventureCast::Entrance who;
  who.pos = state::Symbol::ReadPosCharacter(command.Word(0));
  // A second word that reads as a number is taken as the asset id itself; only otherwise is it
  // looked up as a known name.
  const std::optional<uint64_t> number = base::ReadNumber<uint64_t>(command.Word(1));
  who.id = number ? *number : state::Expression::CharacterNameToId(command.Word(1));
  who.face = state::Symbol::ReadFace(command.Word(2));
  // The short form is told by its third word: after a known name, a word that reads as a face
  // means that the script's name was left out. After a number the third word is the name, even if
  // it would read as a face.
  const bool is_nameless = !number && who.face != Face::Error;
  // The last two digits are cleared before the name is looked up, so all ids of one hundred share
  // a name: 10203 gives 10203 - 3 = 10200.
  const uint64_t costume{who.id};
  who.name = is_nameless ? state::Expression::CharacterNameOf(costume - costume % 100)
                         : std::string(command.Word(2));
  // With a name in third place, the face moves on to the fourth.
  if (!is_nameless) who.face = state::Symbol::ReadFace(command.Word(3));
  // Only the number of arguments counts, not what the last one says: a fourth slides the person in
  // for the short form, a fifth for the full one.
  who.slides_in = command.arguments.size() > (is_nameless ? 3u : 4u);
  who.is_near = command.name == "chara.createup";
  // Taking the flag also clears it, so one flip mirrors one entrance and the person after that
  // comes unmirrored.
  who.is_mirrored = std::exchange(mirrors_next_, false);
  is_busy_ = true;
  co_await Cast_->CreateCharacter(std::move(who));
  is_busy_ = false;
}

// Turns nobody who already stands there; it only leaves a mark for the next CharacterCreate.
Routine AdventureTeller::CharacterFlip(const state::StoryCommand&) {
  mirrors_next_ = true;
  co_return;
}

// (name, x, y)
Routine AdventureTeller::CharacterMove(const state::StoryCommand& command) {
  Cast_->Move(std::string(command.Word(0)), command.Number(1), command.Number(2));
  co_return;
}

// (name, scale)
Routine AdventureTeller::CharacterScale(const state::StoryCommand& command) {
  Cast_->Scale(std::string(command.Word(0)), command.Number(1));
  co_return;
}

Routine AdventureTeller::CharacterDelete(const state::StoryCommand& command) {
  Cast_->Delete(command.Word(0));
  co_return;
}

Routine AdventureTeller::CharacterForward(const state::StoryCommand& command) {
  Cast_->MoveForward(command.Word(0));
  co_return;
}

Routine AdventureTeller::Face(const state::StoryCommand& command) {
  Cast_->ChangeFace(command.Word(0), state::Symbol::ReadFace(command.Word(1)));
  co_await NextFrame();
}

// --- texts ---

Routine AdventureTeller::NameWin(const state::StoryCommand& command) {
  const std::string_view name = command.Word(1);
  // The plate's last argument is true only for the number 0. The same name then goes to the cast,
  // so plate and speaker change together.
  NamePlate_->Show(name, state::Symbol::ReadPos3(command.Word(2)), command.Number(0) == 0);
  Cast_->MoveForward(name);
  co_return;
}

Routine AdventureTeller::MsWin(const state::StoryCommand& command) {
  // Scripts give the window as the bare number of the enum's value, so renumbering MessageWindow
  // would change what existing scripts show.
  const auto type = static_cast<state::Symbol::MessageWindow>(command.Number(0));
  if (type == state::Symbol::MessageWindow::Think) NamePlate_->SetThinkHeight();
  Message_->SetMessageWindow(type, state::Symbol::ReadPos3(command.Word(1)));
  co_await NextFrame();
}

Routine AdventureTeller::Text(const state::StoryCommand& command) {
  // The voice button stays away while the text is still being written. It comes back once the
  // message is whole, and only if a Voice command ran since the last text, as the exchange below
  // uses that mark up.
  ButtonVoicePlay_->SetActive(false);
  Message_->ShowMessage(command.text);
  NamePlate_->ShowOwn(true);
  is_reading_ = true;
  co_await Until([this] { return Message_->IsWhole(); });
  ButtonVoicePlay_->SetActive(std::exchange(has_voice_next_, false));
  // If its time runs out behind a window, it waits for a tap: the player may not have read it.
  co_await Until([this, was_covered = false]() mutable {
    // Checked first, so clearing is_reading_ from outside ends the wait with or without automatic
    // reading.
    if (!is_reading_) return true;
    // The closure keeps this flag from one check to the next, and once set it stays. A window that
    // opens and closes before the message counts as read does not set it.
    was_covered |= Message_->IsRead() && screen_->IsCovered();
    return is_auto_ && Message_->IsRead() && !was_covered && !is_frame_hidden_;
  });
  // Still true if automatic reading ended the wait, so it is lowered here for both ways out.
  is_reading_ = false;
  Message_->Hide();
  NamePlate_->ShowOwn(false);
}

// (caption, label, caption, label …)
Routine AdventureTeller::Select(const state::StoryCommand& command) {
  std::vector<std::string> captions;
  // A last caption without a label is dropped: five arguments give two captions. Adding to i,
  // rather than subtracting from the size, keeps an empty list from wrapping around.
  for (size_t i = 0; i + 1 < command.arguments.size(); i += 2) captions.push_back(command.arguments[i]);
  is_busy_ = true;
  ObjectSkipButton_->SetActive(false);
  selection_ = *InstantiateAs<AdventureAnswers>("story/AdventureAnswers");
  const int choice = co_await selection_->Choose(captions);
  selection_ = nullptr;
  // Labels stand at the odd places: choice 0 jumps to word 1, choice 1 to word 2 * 1 + 1 = 3.
  reader_->JumpTo(command.Word(2 * static_cast<size_t>(choice) + 1));
  ObjectSkipButton_->SetActive(true);
  is_busy_ = false;
}

// --- effects ---

// (seconds, direction)
Routine AdventureTeller::Wipe(const state::StoryCommand& command) {
  using ScreenEffect::Direction;
  static const std::map<std::string_view, Direction> kDirections{
      {"LR", Direction::LeftToRight},   {"左右", Direction::LeftToRight}, {"RL", Direction::RightToLeft},
      {"右左", Direction::RightToLeft}, {"TB", Direction::TopToBottom},   {"上下", Direction::TopToBottom},
      {"BT", Direction::BottomToTop},   {"下上", Direction::BottomToTop}, {"水平", Direction::Horizontal},
      {"垂直", Direction::Vertical}};
  is_busy_ = true;
  const bool is_open = command.name.ends_with(".open");
  // Opening would show a background that is still loading, so it waits for that; closing need not.
  if (is_open) co_await Until([this] { return !Background_->IsLoading(); });
  const auto named = kDirections.find(command.Word(1));
  // A direction that the table lacks wipes from left to right.
  const Direction direction = named == kDirections.end() ? Direction::LeftToRight : named->second;
  const float seconds = command.Number(0);
  const int depth = PanelMain()->depth() + 1;
  // A closing wipe is left standing when its time is up, so whatever still covers the screen goes
  // here, just before its successor is made. No wait lies between the two.
  if (curtain_) curtain_->object().Destroy();
  if (effect_) effect_->object().Destroy();
  if (command.name.starts_with("wipecomb")) {
    effect_ = ScreenEffect::FadeComb::Create(seconds, depth, is_open, direction);
  } else if (command.name.starts_with("wipecheck")) {
    effect_ = ScreenEffect::FadeCheck::Create(seconds, depth, is_open, direction);
  } else {
    effect_ = ScreenEffect::FadeSlide::Create(seconds, depth, is_open, direction);
  }
  PartOf<Panel>(effect_->object()).SetOrder(PanelMain()->order());
  co_await Seconds(seconds);
  // Only an opened wipe is removed; a closed one has to go on covering the screen until the next
  // Wipe. The reference is tested because the effect may have gone during the wait.
  if (is_open && effect_) effect_->object().Destroy();
  is_busy_ = false;
}

// (ignored, horizontal, vertical, seconds)
Routine AdventureTeller::Quake(const state::StoryCommand& command) {
  const auto units = [](std::string_view strength) {
    // Any other word gives 0, which keeps that axis still.
    return strength == "WEAK" ? 14.f : strength == "NORMAL" ? 28.f : strength == "STRONG" ? 43.f : 0.f;
  };
  constexpr float kSwings = 9;  // a second
  const Vec2 strength{units(command.Word(1)), units(command.Word(2))};
  const float length = command.Number(3);
  is_busy_ = true;
  // With a length of 0 the body never runs, so the division by length below is never reached with
  // it.
  for (float seconds = 0; seconds < length; seconds += TheClock().Delta()) {
    const float turn = seconds * kSwings * 2 * std::numbers::pi_v<float>;
    // The swing fades evenly to nothing: "STRONG" reaches 43 units at first and 43 * (1 - 1 / 2) =
    // 21.5 after one second of two. The vertical swing runs 1.3 times as fast, 11.7 a second
    // against 9, so that the two axes do not keep step.
    object().SetPosition(strength * Vec2{std::cos(turn), std::sin(turn * 1.3f)} * (1 - seconds / length));
    co_await NextFrame();
  }
  // The last frame drawn may still be a little off, so the object is put back at the origin, which
  // has to be its place of rest.
  object().SetPosition({});
  is_busy_ = false;
}

Routine AdventureTeller::Pause(const state::StoryCommand& command) {
  is_busy_ = true;
  co_await Seconds(command.Number(0));
  is_busy_ = false;
}

// --- sounds ---

Routine AdventureTeller::Bgm(const state::StoryCommand& command) {
  const std::string_view loop = command.Word(1);
  // Music loops unless told otherwise: a missing word, "true" or "t" loops, and anything else,
  // "True" included, does not.
  screen_->Audio().BgmPlay(std::string(command.Word(0)), loop.empty() || loop == "true" || loop == "t");
  co_await NextFrame();
}

Routine AdventureTeller::BgmStop(const state::StoryCommand&) {
  screen_->Audio().BgmStop();
  co_await NextFrame();
}

Routine AdventureTeller::Voice(const state::StoryCommand& command) {
  screen_->Audio().VoicePlay(std::string(command.Word(0)), std::string(command.Word(1)));
  // Remembered for the next Text, which shows the voice button for it. The voice therefore has to
  // come before its text in the script.
  has_voice_next_ = true;
  co_await NextFrame();
}

// (sheet, cue, seconds until it plays)
Routine AdventureTeller::Se(const state::StoryCommand& command) {
  // The words are copied because a delayed sound plays after this command has returned.
  const auto play = [this, sheet = std::string(command.Word(0)), cue = std::string(command.Word(1))] {
    screen_->Audio().SePlay(sheet, cue);
  };
  if (command.arguments.size() > 2) {
    // Started but not awaited, so the script reads on while the delay runs.
    Start([play, seconds = command.Number(2)]() -> Routine {
      co_await Seconds(seconds);
      play();
    });
  } else {
    play();
  }
  co_await NextFrame();
}

Routine AdventureTeller::Exit(const state::StoryCommand&) {
  screen_->ExitAdventure();
  co_await NextFrame();
}

}  // namespace game
