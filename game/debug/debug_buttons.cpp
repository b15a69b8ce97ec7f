#include "game/debug/debug_buttons.h"

#include <fmt/format.h>

#include "game/debug/debug_windows.h"
#include "game/debug/tutorial_select.h"
#include "game/frame/app_mng.h"
#include "game/frame/scene_fade_manager.h"
#include "game/orders/screens.h"
#include "game/startup/ui_loading_ctrl.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/debug_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/reply/server.h"
#include "state/story/adventure_model.h"

namespace game {

// --- the buttons ---

void DebugButtons::Describe(Description& d) {
  d.Fields<&DebugButtons::Switches_, &DebugButtons::Tools_>();
  d.Handlers<&DebugButtons::OnClickButton, &DebugButtons::JumpScene, &DebugButtons::OnMenu,
             &DebugButtons::OnTakeout>();
}
COMPONENT(DebugButtons)

void DebugButtons::OnStart() {
  Switches_->SetActive(false);
  Tools_->SetActive(false);
}

void DebugButtons::OnClickButton() {
  is_open_ = !is_open_;
  Switches_->SetActive(is_open_);
  Tools_->SetActive(is_open_ && AppMng::CurrentScene() == Scene::Cafe);
}

void DebugButtons::JumpScene(Scene scene) {
  SceneFadeManager::LoadScene(scene, SceneArguments{});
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
  switch (co_await Ask<UIDebugMenuCtrl>()) {
    case DebugTool::ServerSelect:
      if (const int row = co_await Ask<UIDebugServerSelectCtrl>(); row >= 0) {
        Server::SetUrl(row);
        AppMng::Reboot();
      }
      break;
    case DebugTool::PuzzleTest:
      GameDataModeInfo::isDebug = true;
      JumpScene(Scene::Puzzle);
      break;
    case DebugTool::CharaTest:
      JumpScene(Scene::DebugScene);
      break;
    case DebugTool::None:
      break;
  }
}

// --- the switches ---

namespace {

using ESwitch = DebugToggleButton::ESwitch;

bool IsOn(ESwitch which) {
  switch (which) {
    case ESwitch::Tutorials:
      return UILoadingCtrl::AskFirst != nullptr;
    case ESwitch::Scripts:
      return !Debug::Global::IsSkipScript;
    case ESwitch::LoginBonus:
      return Debug::Global::IsLoginBonusPlay;
    case ESwitch::LocalScripts:
      return AdventureModel::ReadMode == AdventureModel::EReadMode::Local;
    case ESwitch::ShortPuzzles:
      return Debug::Global::IsPuzzle_TimeShort;
  }
}

void Turn(ESwitch which, bool on) {
  switch (which) {
    case ESwitch::Tutorials:
      UILoadingCtrl::AskFirst = on ? ChooseTutorials : nullptr;
      break;
    case ESwitch::Scripts:
      Debug::Global::IsSkipScript = !on;
      break;
    case ESwitch::LoginBonus:
      Debug::Global::IsLoginBonusPlay = on;
      break;
    case ESwitch::LocalScripts:
      AdventureModel::ReadMode = on ? AdventureModel::EReadMode::Local : AdventureModel::EReadMode::LoadedDat;
      break;
    case ESwitch::ShortPuzzles:
      Debug::Global::IsPuzzle_TimeShort = on;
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
  const auto& orders = *GameDataInfo::Inst().CafeInfo->Order;
  for (const auto& condition : orders.GetCondition(CafeDefine::CustomerType::Special)) {
    text += fmt::format("\n{}Order{} : {}[-]", condition->IsArrival() ? kRed : kDark, ++number,
                        condition->ArrivalPoint);
  }
  if (text != SpecialPoint_->text()) SpecialPoint_->SetText(text);
}

}  // namespace game
