#include "game/debug/debug_buttons.h"

#include <fmt/format.h>

#include "game/debug/debug_windows.h"
#include "game/debug/tutorial_select_controller.h"
#include "game/frame/app_manager.h"
#include "game/orders/screens.h"
#include "game/puzzle/screens.h"
#include "game/startup/ui_loading_controller.h"
#include "state/cafe/cafe_info.h"
#include "state/common/debug_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/reply/server.h"
#include "state/story/adventure_model.h"

namespace game {

// --- the buttons ---

void DebugButtons::Describe(Description& d) {
  d.Fields<&DebugButtons::Switches_, &DebugButtons::Tools_>();
  d.Handlers<&DebugButtons::OnClickButton, &DebugButtons::OnSounds, &DebugButtons::OnStory,
             &DebugButtons::OnPurchase, &DebugButtons::OnMenu, &DebugButtons::OnTakeout>();
}
COMPONENT(DebugButtons)

void DebugButtons::OnStart() {
  Switches_->SetActive(false);
  Tools_->SetActive(false);
}

void DebugButtons::OnClickButton() {
  is_open_ = !is_open_;
  Switches_->SetActive(is_open_);
  Tools_->SetActive(is_open_ && AppManager::CurrentScene() == state::Scene::Cafe);
}

void DebugButtons::OnTakeout() {
  OnClickButton();
  Open(ShowTakeoutOrders{});
}

void DebugButtons::OnMenu() {
  OnClickButton();
  Start(OpenMenu());
}

Routine DebugButtons::OpenMenu() {
  switch (co_await Ask(AskDebugTool{})) {
    case DebugTool::ServerSelect:
      if (const int row = co_await Ask(AskServer{}); row >= 0) {
        state::Server::SetUrl(row);
        AppManager::Reboot();
      }
      break;
    case DebugTool::PuzzleTest:
      state::ModeInfo::is_debug = true;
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

using Switch = DebugToggleButton::Switch;

bool IsOn(Switch which) {
  switch (which) {
    case Switch::Tutorials:
      return UILoadingController::ask_first != nullptr;
    case Switch::Scripts:
      return !state::Debug::Global::is_skip_script;
    case Switch::LoginBonus:
      return state::Debug::Global::is_login_bonus_play;
    case Switch::LocalScripts:
      return state::AdventureModel::script_source == state::AdventureModel::ScriptSource::Files;
    case Switch::ShortPuzzles:
      return state::Debug::Global::is_puzzle_time_short;
  }
}

void Turn(Switch which, bool on) {
  switch (which) {
    case Switch::Tutorials:
      UILoadingController::ask_first = on ? ChooseTutorials : nullptr;
      break;
    case Switch::Scripts:
      state::Debug::Global::is_skip_script = !on;
      break;
    case Switch::LoginBonus:
      state::Debug::Global::is_login_bonus_play = on;
      break;
    case Switch::LocalScripts:
      state::AdventureModel::script_source =
          on ? state::AdventureModel::ScriptSource::Files : state::AdventureModel::ScriptSource::Tables;
      break;
    case Switch::ShortPuzzles:
      state::Debug::Global::is_puzzle_time_short = on;
      break;
  }
}

}  // namespace

void DebugToggleButton::Describe(Description& d) {
  d.Fields<&DebugToggleButton::Switch_, &DebugToggleButton::On_, &DebugToggleButton::Off_,
           &DebugToggleButton::Label_>();
  d.Handlers<&DebugToggleButton::OnClick>();
}
COMPONENT(DebugToggleButton)

void DebugToggleButton::OnClick() {
  Turn(Switch_, !IsOn(Switch_));
  Show();
}

void DebugToggleButton::Show() {
  Label_->SetText(IsOn(Switch_) ? On_ : Off_);
}

// --- the points ---

void DebugSpecialPointView::Describe(Description& d) {
  d.Fields<&DebugSpecialPointView::SpecialPoint_>();
}
COMPONENT(DebugSpecialPointView)

void DebugSpecialPointView::OnFrame(float) {
  constexpr std::string_view kDark = "[2C0F00]", kRed = "[F02E00]";
  std::string text = fmt::format("{}[b]SpecialOrderPoint[/b][-]", kDark);
  int number = 0;
  const auto& orders = *state::GameDataInfo::Inst().cafe_info->order;
  for (const auto& condition : orders.GetCondition(state::CafeDefine::CustomerType::Special)) {
    text += fmt::format("\n{}Order{} : {}[-]", condition->IsArrival() ? kRed : kDark, ++number,
                        condition->arrival_point);
  }
  if (text != SpecialPoint_->text()) SpecialPoint_->SetText(text);
}

}  // namespace game
