// What the commands of a script do. Those that begin something that moves wait for its end; the others go on
// at once, or with the next frame.

#include <array>
#include <cmath>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/frame/coroutine.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adv_back_ground_controller.h"
#include "game/story/adv_character_manager.h"
#include "game/story/adv_controller.h"
#include "game/story/adv_message.h"
#include "game/story/adv_name_controller.h"
#include "game/story/adv_view.h"
#include "game/story/adventure_audio_manager.h"

namespace game {

// Maps a command's name to its routine; built on the first call and shared afterwards. Wipe and
// CharaCreate read command.name to tell their variants apart, while bgm and bgm.play do the same
// thing.
const std::map<std::string_view, AdvView::Command>& AdvView::Commands() {
  static const std::map<std::string_view, Command> commands{
      {"mode", &AdvView::Mode},
      {"bg.create", &AdvView::BgCreate},
      {"bg.move", &AdvView::BgMove},
      {"bg.disable", &AdvView::BgDisable},
      {"chara.create", &AdvView::CharaCreate},
      {"chara.createup", &AdvView::CharaCreate},
      {"chara.flip", &AdvView::CharaFlip},
      {"chara.move", &AdvView::CharaMove},
      {"chara.scale", &AdvView::CharaScale},
      {"chara.delete", &AdvView::CharaDelete},
      {"chara.foward", &AdvView::CharaFoward},
      {"face", &AdvView::Face},
      {"namewin", &AdvView::NameWin},
      {"mswin", &AdvView::MsWin},
      {"text", &AdvView::Text},
      {"select", &AdvView::Select},
      {"wipe.open", &AdvView::Wipe},
      {"wipe.close", &AdvView::Wipe},
      {"wipecomb.open", &AdvView::Wipe},
      {"wipecomb.close", &AdvView::Wipe},
      {"wipecheck.open", &AdvView::Wipe},
      {"wipecheck.close", &AdvView::Wipe},
      {"quake", &AdvView::Quake},
      {"wait", &AdvView::Pause},
      {"bgm", &AdvView::Bgm},
      {"bgm.play", &AdvView::Bgm},
      {"bgm.stop", &AdvView::BgmStop},
      {"sound.voice.play", &AdvView::Voice},
      {"se", &AdvView::Se},
      {"exit", &AdvView::Exit},
  };
  return commands;
}

// --- places ---

Routine AdvView::Mode(const StoryCommand& command) {
  const std::string mode = base::LowerCase(command.Word(0));
  // Other modes change nothing. The check for empty protects front(), which needs at least one
  // element.
  if ((mode == "noframe" || mode == "2") && !HideTargetsDescription_.empty()) {
    HideTargetsDescription_.front()->SetActive(false);
  }
  co_return;
}

Routine AdvView::BgCreate(const StoryCommand& command) {
  // Only starts the load. The script goes on meanwhile, and an opening wipe waits for the picture.
  BgController_->Create(std::string(command.Word(0)));
  co_return;
}

Routine AdvView::BgMove(const StoryCommand& command) {
  // May come while the picture still loads; the controller then keeps the position.
  BgController_->Move(command.Number(0), command.Number(1));
  co_return;
}

Routine AdvView::BgDisable(const StoryCommand&) {
  BgController_->Activate(false);
  co_return;
}

// --- people ---

// (place, number, name, face, slide), or without the number, and then perhaps without the name: the one that
// the person is known by.
Routine AdvView::CharaCreate(const StoryCommand& command) {
  using Symbol::Face;
  MessageView_->Active(false);
  NameController_->Hide();
  AdvCharacterManager::Entrance who;
  who.pos = Symbol::ReadPosChara(command.Word(0));
  // A number such as 1203 is taken as it is; any other word is turned into an id by
  // CharacterNameToId.
  const std::optional<uint64_t> number = base::ReadNumber<uint64_t>(command.Word(1));
  who.id = number.value_or(Expression::CharacterNameToId(command.Word(1)));
  who.face = Symbol::ReadFace(command.Word(2));
  // With no number, a third word that reads as a face means that the name was left out. It then
  // comes from the id rounded down to its hundred, 1203 giving the name of 1200.
  const bool is_nameless = !number && who.face != Face::Error;
  who.name = is_nameless ? Expression::CharacterNameOf(who.id - who.id % 100) : std::string(command.Word(2));
  if (!is_nameless) who.face = Symbol::ReadFace(command.Word(3));
  // Only the count matters: a fifth word, or a fourth when the name is left out, makes the person
  // slide in, whatever it says.
  who.isSlide = command.arguments.size() > (is_nameless ? 3u : 4u);
  who.isUp = command.name == "chara.createup";
  // chara.flip turns only the next person, so the flag is spent here.
  who.isFlip = std::exchange(is_flip_, false);
  // Held through the load and the slide; a return added before the flag is cleared would leave it
  // set.
  is_busy_ = true;
  co_await CharaManager_->CreateChara(std::move(who));
  is_busy_ = false;
}

Routine AdvView::CharaFlip(const StoryCommand&) {
  is_flip_ = true;
  co_return;
}

Routine AdvView::CharaMove(const StoryCommand& command) {
  // Takes effect with the next chara.create, so in the script it has to stand before it.
  CharaManager_->Move(std::string(command.Word(0)), command.Number(1), command.Number(2));
  co_return;
}

Routine AdvView::CharaScale(const StoryCommand& command) {
  // Waits for the next chara.create too, where it replaces the scale of a close-up.
  CharaManager_->Scale(std::string(command.Word(0)), command.Number(1));
  co_return;
}

Routine AdvView::CharaDelete(const StoryCommand& command) {
  CharaManager_->Delete(command.Word(0));
  co_return;
}

Routine AdvView::CharaFoward(const StoryCommand& command) {
  CharaManager_->MoveFoward(command.Word(0));
  co_return;
}

Routine AdvView::Face(const StoryCommand& command) {
  CharaManager_->ChangeFace(command.Word(0), Symbol::ReadFace(command.Word(1)));
  co_await NextFrame();
}

// --- words ---

Routine AdvView::NameWin(const StoryCommand& command) {
  const std::string_view name = command.Word(1);
  NameController_->Show(name, Symbol::ReadPos3(command.Word(2)), command.Number(0) == 0);
  // A name that belongs to nobody on stage leaves everybody dimmed.
  CharaManager_->MoveFoward(name);
  co_return;
}

Routine AdvView::MsWin(const StoryCommand& command) {
  const auto type = static_cast<Symbol::MessageWindow>(command.Number(0));
  if (type == Symbol::MessageWindow::Think) NameController_->SetThinkHeight();
  MessageView_->SetMessageWindow(type, Symbol::ReadPos3(command.Word(1)));
  co_await NextFrame();
}

Routine AdvView::Text(const StoryCommand& command) {
  MessageView_->ShowMessage(command.text);
  is_reading_ = true;
  // Nothing in this routine clears is_reading_; the command lasts until other code does.
  co_await Until([this] { return !is_reading_; });
}

// (caption, label, caption, label …)
Routine AdvView::Select(const StoryCommand& command) {
  std::vector<std::string> captions;
  // Captions sit at even places and labels at odd ones, so choice 1 jumps to word 3. A last
  // caption without a label is left out.
  for (size_t i = 0; i + 1 < command.arguments.size(); i += 2) captions.push_back(command.arguments[i]);
  is_busy_ = true;
  // No skip button while the choice is open; it comes back after the jump.
  ObjectSkipButton_->SetActive(false);
  const int choice = co_await Called<int>(
      [&](auto chosen) { selection_ = AdvSelectionController::Create(captions, chosen); });
  selection_ = nullptr;
  model_->JumpTo(command.Word(2 * static_cast<size_t>(choice) + 1));
  ObjectSkipButton_->SetActive(true);
  is_busy_ = false;
}

// --- effects ---

// (seconds, direction)
Routine AdvView::Wipe(const StoryCommand& command) {
  using ScreenEffect::EDirection;
  static const std::map<std::string_view, EDirection> kDirections{
      {"LR", EDirection::LeftToRight},   {"左右", EDirection::LeftToRight}, {"RL", EDirection::RightToLeft},
      {"右左", EDirection::RightToLeft}, {"TB", EDirection::TopToBottom},   {"上下", EDirection::TopToBottom},
      {"BT", EDirection::BottomToTop},   {"下上", EDirection::BottomToTop}, {"水平", EDirection::Horizontal},
      {"垂直", EDirection::Virtical}};
  is_busy_ = true;
  const bool is_open = command.name.ends_with(".open");
  // The curtain must not open on a picture that is still loading.
  if (is_open) co_await Until([this] { return !BgController_->IsLoading(); });
  const auto named = kDirections.find(command.Word(1));
  // A missing or unknown direction wipes from left to right.
  const EDirection direction = named == kDirections.end() ? EDirection::LeftToRight : named->second;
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
  co_await Called([this](auto ended) { effect_->OnFinish = ended; });
  // A closed wipe is kept, since it is what covers the screen, until the next wipe destroys it
  // above.
  if (is_open) effect_->object().Destroy();
  is_busy_ = false;
}

// (anything, sideways, up and down, seconds)
Routine AdvView::Quake(const StoryCommand& command) {
  const auto units = [](std::string_view strength) {
    // An unknown strength is 0 and leaves that axis still.
    return strength == "WEAK" ? 14.f : strength == "NORMAL" ? 28.f : strength == "STRONG" ? 43.f : 0.f;
  };
  constexpr float kSwings = 9;  // a second
  const Vec2 strength{units(command.Word(1)), units(command.Word(2))};
  const float length = command.Number(3);
  is_busy_ = true;
  for (float seconds = 0; seconds < length; seconds += TheClock().Delta()) {
    const float turn = seconds * kSwings * 2 * std::numbers::pi_v<float>;
    // The swing shrinks evenly to nothing: STRONG sideways in a quake of 2 seconds starts at 43
    // and reaches at most 21.5 after 1 second. The factor 1.3 puts the two axes out of step, so
    // the path is no plain ellipse. A length of 0 skips the loop, and with it the division.
    object().SetPosition(strength * Vec2{std::cos(turn), std::sin(turn * 1.3f)} * (1 - seconds / length));
    co_await NextFrame();
  }
  // The last frame rarely lands on exactly zero, so the view is put back by hand.
  object().SetPosition({});
  is_busy_ = false;
}

Routine AdvView::Pause(const StoryCommand& command) {
  is_busy_ = true;
  co_await Seconds(command.Number(0));
  is_busy_ = false;
}

// --- sounds ---

Routine AdvView::Bgm(const StoryCommand& command) {
  const std::string_view loop = command.Word(1);
  // Without a second word the tune loops; of the words, only true and t in lower case make it do
  // so.
  controller_->Audio().BGMPlay(std::string(command.Word(0)), loop.empty() || loop == "true" || loop == "t");
  co_await NextFrame();
}

Routine AdvView::BgmStop(const StoryCommand&) {
  controller_->Audio().BGMStop();
  co_await NextFrame();
}

Routine AdvView::Voice(const StoryCommand& command) {
  controller_->Audio().VoicePlay(std::string(command.Word(0)), std::string(command.Word(1)));
  SetVoiceButton(VoiceButton::IsWaitingAppear);
  co_await NextFrame();
}

// (sheet, cue, seconds until it sounds)
Routine AdvView::Se(const StoryCommand& command) {
  // Copies both words, because a delayed sound plays after this command has ended: the delay
  // doesn't hold up the script.
  const auto play = [this, sheet = std::string(command.Word(0)), cue = std::string(command.Word(1))] {
    controller_->Audio().SEPlay(sheet, cue);
  };
  if (command.arguments.size() > 2) {
    WaitFunc(*this, command.Number(2), play);
  } else {
    play();
  }
  co_await NextFrame();
}

Routine AdvView::Exit(const StoryCommand&) {
  controller_->ExitAdventure();
  co_await NextFrame();
}

}  // namespace game
