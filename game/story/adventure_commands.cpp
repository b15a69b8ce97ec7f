// The commands of a script. If one starts a motion it waits for its end, otherwise it returns at once.

#include <array>
#include <cmath>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adventure_audio_manager.h"
#include "game/story/adventure_background_controller.h"
#include "game/story/adventure_character_manager.h"
#include "game/story/adventure_controller.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_name_controller.h"
#include "game/story/adventure_view.h"

namespace game {

const std::map<std::string_view, AdventureView::Command>& AdventureView::Commands() {
  static const std::map<std::string_view, Command> commands{
      {"mode", &AdventureView::Mode},
      {"bg.create", &AdventureView::BackgroundCreate},
      {"bg.move", &AdventureView::BackgroundMove},
      {"bg.disable", &AdventureView::BackgroundDisable},
      {"chara.create", &AdventureView::CharacterCreate},
      {"chara.createup", &AdventureView::CharacterCreate},
      {"chara.flip", &AdventureView::CharacterFlip},
      {"chara.move", &AdventureView::CharacterMove},
      {"chara.scale", &AdventureView::CharacterScale},
      {"chara.delete", &AdventureView::CharacterDelete},
      {"chara.foward", &AdventureView::CharacterForward},
      {"face", &AdventureView::Face},
      {"namewin", &AdventureView::NameWin},
      {"mswin", &AdventureView::MsWin},
      {"text", &AdventureView::Text},
      {"select", &AdventureView::Select},
      {"wipe.open", &AdventureView::Wipe},
      {"wipe.close", &AdventureView::Wipe},
      {"wipecomb.open", &AdventureView::Wipe},
      {"wipecomb.close", &AdventureView::Wipe},
      {"wipecheck.open", &AdventureView::Wipe},
      {"wipecheck.close", &AdventureView::Wipe},
      {"quake", &AdventureView::Quake},
      {"wait", &AdventureView::Pause},
      {"bgm", &AdventureView::Bgm},
      {"bgm.play", &AdventureView::Bgm},
      {"bgm.stop", &AdventureView::BgmStop},
      {"sound.voice.play", &AdventureView::Voice},
      {"se", &AdventureView::Se},
      {"exit", &AdventureView::Exit},
  };
  return commands;
}

// --- backgrounds ---

Routine AdventureView::Mode(const state::StoryCommand& command) {
  const std::string mode = base::LowerCase(command.Word(0));
  if (mode == "noframe" || mode == "2") Buttons_->SetActive(false);
  co_return;
}

Routine AdventureView::BackgroundCreate(const state::StoryCommand& command) {
  BackgroundController_->Create(std::string(command.Word(0)));
  co_return;
}

Routine AdventureView::BackgroundMove(const state::StoryCommand& command) {
  BackgroundController_->Move(command.Number(0), command.Number(1));
  co_return;
}

Routine AdventureView::BackgroundDisable(const state::StoryCommand&) {
  BackgroundController_->Activate(false);
  co_return;
}

// --- characters ---

// (position, character, name, face, slide). The character is an asset id or a known name; after a known name,
// the name for the script may be missing.
Routine AdventureView::CharacterCreate(const state::StoryCommand& command) {
  using state::Symbol::Face;
  MessageView_->Hide();
  NameController_->Hide();
  AdventureCharacterManager::Entrance who;
  who.pos = state::Symbol::ReadPosCharacter(command.Word(0));
  const std::optional<uint64_t> number = base::ReadNumber<uint64_t>(command.Word(1));
  who.id = number.value_or(state::Expression::CharacterNameToId(command.Word(1)));
  who.face = state::Symbol::ReadFace(command.Word(2));
  const bool is_nameless = !number && who.face != Face::Error;
  who.name =
      is_nameless ? state::Expression::CharacterNameOf(who.id - who.id % 100) : std::string(command.Word(2));
  if (!is_nameless) who.face = state::Symbol::ReadFace(command.Word(3));
  who.slides_in = command.arguments.size() > (is_nameless ? 3u : 4u);
  who.is_near = command.name == "chara.createup";
  who.is_mirrored = std::exchange(mirrors_next_, false);
  is_busy_ = true;
  co_await CharacterManager_->CreateCharacter(std::move(who));
  is_busy_ = false;
}

Routine AdventureView::CharacterFlip(const state::StoryCommand&) {
  mirrors_next_ = true;
  co_return;
}

Routine AdventureView::CharacterMove(const state::StoryCommand& command) {
  CharacterManager_->Move(std::string(command.Word(0)), command.Number(1), command.Number(2));
  co_return;
}

Routine AdventureView::CharacterScale(const state::StoryCommand& command) {
  CharacterManager_->Scale(std::string(command.Word(0)), command.Number(1));
  co_return;
}

Routine AdventureView::CharacterDelete(const state::StoryCommand& command) {
  CharacterManager_->Delete(command.Word(0));
  co_return;
}

Routine AdventureView::CharacterForward(const state::StoryCommand& command) {
  CharacterManager_->MoveForward(command.Word(0));
  co_return;
}

Routine AdventureView::Face(const state::StoryCommand& command) {
  CharacterManager_->ChangeFace(command.Word(0), state::Symbol::ReadFace(command.Word(1)));
  co_await NextFrame();
}

// --- texts ---

Routine AdventureView::NameWin(const state::StoryCommand& command) {
  const std::string_view name = command.Word(1);
  NameController_->Show(name, state::Symbol::ReadPos3(command.Word(2)), command.Number(0) == 0);
  CharacterManager_->MoveForward(name);
  co_return;
}

Routine AdventureView::MsWin(const state::StoryCommand& command) {
  const auto type = static_cast<state::Symbol::MessageWindow>(command.Number(0));
  if (type == state::Symbol::MessageWindow::Think) NameController_->SetThinkHeight();
  MessageView_->SetMessageWindow(type, state::Symbol::ReadPos3(command.Word(1)));
  co_await NextFrame();
}

Routine AdventureView::Text(const state::StoryCommand& command) {
  ButtonVoicePlay_->SetActive(false);
  MessageView_->ShowMessage(command.text);
  is_reading_ = true;
  co_await Until([this] { return MessageView_->IsWhole(); });
  ButtonVoicePlay_->SetActive(std::exchange(has_voice_next_, false));
  co_await Until([this] {
    const bool reads_on =
        is_auto_ && MessageView_->IsRead() && !is_frame_hidden_ && !controller_->IsCovered();
    return !is_reading_ || reads_on;
  });
  is_reading_ = false;
  MessageView_->Hide();
}

// (caption, label, caption, label …)
Routine AdventureView::Select(const state::StoryCommand& command) {
  std::vector<std::string> captions;
  for (size_t i = 0; i + 1 < command.arguments.size(); i += 2) captions.push_back(command.arguments[i]);
  is_busy_ = true;
  ObjectSkipButton_->SetActive(false);
  selection_ = *InstantiateAs<AdventureSelectionController>("story/AdventureSelection");
  const int choice = co_await selection_->Choose(captions);
  selection_ = nullptr;
  model_->JumpTo(command.Word(2 * static_cast<size_t>(choice) + 1));
  ObjectSkipButton_->SetActive(true);
  is_busy_ = false;
}

// --- effects ---

// (seconds, direction)
Routine AdventureView::Wipe(const state::StoryCommand& command) {
  using ScreenEffect::Direction;
  static const std::map<std::string_view, Direction> kDirections{
      {"LR", Direction::LeftToRight},   {"左右", Direction::LeftToRight}, {"RL", Direction::RightToLeft},
      {"右左", Direction::RightToLeft}, {"TB", Direction::TopToBottom},   {"上下", Direction::TopToBottom},
      {"BT", Direction::BottomToTop},   {"下上", Direction::BottomToTop}, {"水平", Direction::Horizontal},
      {"垂直", Direction::Vertical}};
  is_busy_ = true;
  const bool is_open = command.name.ends_with(".open");
  if (is_open) co_await Until([this] { return !BackgroundController_->IsLoading(); });
  const auto named = kDirections.find(command.Word(1));
  const Direction direction = named == kDirections.end() ? Direction::LeftToRight : named->second;
  const float seconds = command.Number(0);
  const int depth = PanelMain()->depth() + 1;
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
  if (is_open && effect_) effect_->object().Destroy();
  is_busy_ = false;
}

// (ignored, horizontal, vertical, seconds)
Routine AdventureView::Quake(const state::StoryCommand& command) {
  const auto units = [](std::string_view strength) {
    return strength == "WEAK" ? 14.f : strength == "NORMAL" ? 28.f : strength == "STRONG" ? 43.f : 0.f;
  };
  constexpr float kSwings = 9;  // a second
  const Vec2 strength{units(command.Word(1)), units(command.Word(2))};
  const float length = command.Number(3);
  is_busy_ = true;
  for (float seconds = 0; seconds < length; seconds += TheClock().Delta()) {
    const float turn = seconds * kSwings * 2 * std::numbers::pi_v<float>;
    object().SetPosition(strength * Vec2{std::cos(turn), std::sin(turn * 1.3f)} * (1 - seconds / length));
    co_await NextFrame();
  }
  object().SetPosition({});
  is_busy_ = false;
}

Routine AdventureView::Pause(const state::StoryCommand& command) {
  is_busy_ = true;
  co_await Seconds(command.Number(0));
  is_busy_ = false;
}

// --- sounds ---

Routine AdventureView::Bgm(const state::StoryCommand& command) {
  const std::string_view loop = command.Word(1);
  controller_->Audio().BgmPlay(std::string(command.Word(0)), loop.empty() || loop == "true" || loop == "t");
  co_await NextFrame();
}

Routine AdventureView::BgmStop(const state::StoryCommand&) {
  controller_->Audio().BgmStop();
  co_await NextFrame();
}

Routine AdventureView::Voice(const state::StoryCommand& command) {
  controller_->Audio().VoicePlay(std::string(command.Word(0)), std::string(command.Word(1)));
  has_voice_next_ = true;
  co_await NextFrame();
}

// (sheet, cue, seconds until it plays)
Routine AdventureView::Se(const state::StoryCommand& command) {
  const auto play = [this, sheet = std::string(command.Word(0)), cue = std::string(command.Word(1))] {
    controller_->Audio().SePlay(sheet, cue);
  };
  if (command.arguments.size() > 2) {
    Start([play, seconds = command.Number(2)]() -> Routine {
      co_await Seconds(seconds);
      play();
    });
  } else {
    play();
  }
  co_await NextFrame();
}

Routine AdventureView::Exit(const state::StoryCommand&) {
  controller_->ExitAdventure();
  co_await NextFrame();
}

}  // namespace game
