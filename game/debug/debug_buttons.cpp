/*
 * Runs the developer's buttons: a gear that opens the tools, switches that change settings of the
 * running game, and a display of special order points. The switches hold no state of their own;
 * they read and write the settings that the game itself uses. Tools that need an answer first ask
 * for it in a routine, then open a scene or restart the game.
 */
#include "game/debug/debug_buttons.h"

#include <fmt/format.h>

#include <string_view>

#include "game/debug/debug_windows.h"
#include "game/debug/tutorials_window.h"
#include "game/frame/the_game.h"
#include "game/orders/screens.h"
#include "game/puzzle/screens.h"
#include "game/startup/loading_screen.h"
#include "state/cafe/cafe.h"
#include "state/common/debug.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/reply/server.h"
#include "state/story/adventure_reader.h"

namespace game {

// --- the buttons ---

COMPONENT(DebugButtons)

void DebugButtons::OnStart() {
  Switches_->SetActive(false);
  Tools_->SetActive(false);
}

void DebugButtons::OnClickButton() {
  is_open_ = !is_open_;
  Switches_->SetActive(is_open_);
  // The tools appear in the café only, where a player is loaded; the switches open everywhere.
  Tools_->SetActive(is_open_ && TheGame::CurrentScene() == state::Scene::Cafe);
}

void DebugButtons::OnTakeout() {
  // The tools were open for this button to be pressed, so toggling here closes them.
  OnClickButton();
  Open(ShowTakeoutOrders{});
}

void DebugButtons::OnMenu() {
  OnClickButton();
  // A routine, because the choice comes only after the window has been answered.
  Start(OpenMenu());
}

Routine DebugButtons::OpenMenu() {
  switch (co_await Ask(AskDebugTool{})) {
    case DebugTool::ServerSelect:
      // A closed window answers -1, which leaves the server as it is and doesn't restart.
      if (const int row = co_await Ask(AskServer{}); row >= 0) {
        state::Server::Choose(row);
        // The choice is stored first, so that the restarted game begins with it.
        TheGame::Reboot();
      }
      break;
    case DebugTool::PuzzleTest:
      // Set before the map opens. DebugTools clears it again in any scene but the puzzle and the
      // blank one.
      state::Debug::is_test_game = true;
      Open(ShowPuzzleMap{});
      break;
    case DebugTool::CharacterTest:
      Open(TestFigures{});
      break;
    case DebugTool::None:
      break;
  }
}

// --- the switches ---

namespace {

using Switch = DebugSwitch::Switch;

// Answers from the live setting, so a switch shows the truth even if something else changed it. A
// new switch needs a case here and in Turn, and the two must agree.
bool IsOn(Switch which) {
  switch (which) {
    case Switch::Tutorials:
      // The function pointer itself is the setting: the tutorials are asked for while it is set.
      return LoadingScreen::ask_first != nullptr;
    case Switch::Scripts:
      // The setting says skip and the switch says play, so it is turned round here and in Turn.
      return !state::Debug::is_skip_script;
    case Switch::LoginBonus:
      return state::Debug::is_login_bonus_play;
    case Switch::LocalScripts:
      return state::AdventureReader::script_source == state::AdventureReader::ScriptSource::Files;
    case Switch::ShortPuzzles:
      return state::Debug::is_puzzle_time_short;
  }
}

void Turn(Switch which, bool on) {
  switch (which) {
    case Switch::Tutorials:
      LoadingScreen::ask_first = on ? ChooseTutorials : nullptr;
      break;
    case Switch::Scripts:
      state::Debug::is_skip_script = !on;
      break;
    case Switch::LoginBonus:
      state::Debug::is_login_bonus_play = on;
      break;
    case Switch::LocalScripts:
      state::AdventureReader::script_source =
          on ? state::AdventureReader::ScriptSource::Files : state::AdventureReader::ScriptSource::Tables;
      break;
    case Switch::ShortPuzzles:
      state::Debug::is_puzzle_time_short = on;
      break;
  }
}

}  // namespace

COMPONENT(DebugSwitch)

void DebugSwitch::OnClick() {
  Turn(Switch_, !IsOn(Switch_));
  Show();
}

void DebugSwitch::Show() {
  Label_->SetText(IsOn(Switch_) ? On_ : Off_);
}

// --- the points ---

COMPONENT(DebugSpecialPoints)

void DebugSpecialPoints::OnFrame(float) {
  // Colour marks within the label's text, closed by [-]. A first order with 12 points that are not
  // yet enough gives "[2C0F00]Order1 : 12[-]" on its own line.
  constexpr std::string_view kDark = "[2C0F00]", kRed = "[F02E00]";
  std::string text = fmt::format("{}[b]SpecialOrderPoint[/b][-]", kDark);
  int number = 0;
  const auto& orders = *state::ThePlayer().cafe->orders;
  for (const auto& condition : orders.GetCondition(state::CustomerType::Special)) {
    text += fmt::format("\n{}Order{} : {}[-]", condition->IsArrival() ? kRed : kDark, ++number,
                        condition->arrival_point);
  }
  // This runs each frame, so the label is touched only when the text differs.
  if (text != SpecialPoint_->text()) SpecialPoint_->SetText(text);
}

}  // namespace game
