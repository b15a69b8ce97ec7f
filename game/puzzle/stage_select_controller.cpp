#include "game/puzzle/stage_select_controller.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/api/puzzle_api.h"
#include "game/cards/clerk_view_manager.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_mng.h"
#include "game/frame/coroutine.h"
#include "game/frame/dialog_web_view.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/net/analytics_controller.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_result_controller.h"
#include "game/puzzle/puzzle_scene_base.h"
#include "game/sound/cue_sound_manager.h"
#include "game/sound/scene_audio.h"
#include "game/tutorial/tutorial_runner.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/api/pages.h"

namespace game {
namespace {

using AnalyticsController::SpendCategory;

void ReportSpending(const StageItems& items, int friend_points) {
  for (const uint64_t item : items.Chosen())
    AnalyticsController::SendSpend(SpendCategory::PuzzleItem, master::NameOf<wire::ItemPuzzle>(item));
  if (friend_points > 0)
    AnalyticsController::SendSpend(SpendCategory::FriendPoint, "フレンドポイント消費", friend_points);
}

}  // namespace

void StageSelectController::Describe(Description& d) {
  d.Fields<&StageSelectController::View_, &StageSelectController::Popup_>();
  d.Handlers<&StageSelectController::OnField, &StageSelectController::OnStageSelectPopupClose,
             &StageSelectController::OnGameStart, &StageSelectController::OnCharaChange,
             &StageSelectController::OnInfoClick>();
}
COMPONENT(StageSelectController)

void StageSelectController::OnStart() {
  SetUp();
}

void StageSelectController::SetUp() {
  if (menu_) return;
  object().GetAbove<PuzzleAudioController>()->PlayBGM(PuzzleAudioController::EBGM::StageSelect);
  UISideBandController::Dispose();
  menu_ = World::Inst().FindComponent<UIMainMenuController>();
  menu_->Active(true);
  menu_->Init(UIMainMenuModel::Button::Food);
  menu_->EntryBackCallbacks(Bind(this, &StageSelectController::OnBack));
  menu_->SetBackButton(false);
  AndroidInputManager::Inst().buttonReservedEntry(&menu_->GetCafeButton());
  View_->Init(Bind(this, &StageSelectController::OpenPopup));
}

void StageSelectController::Init(const SceneArguments& param) {
  SetUp();
  const auto* stage = Argument<PuzzleStageMasterData>(param, 0);
  if (!stage) return TutorialRunner::Inst().TryStartFromScene(Scene::Puzzle);
  View_->MoveWorldMapToFieldSkip(stage->StagePos.FieldNo);
  menu_->SetBackButton(true);
  const auto* is_field_enough = Argument<bool>(param, 1);
  if (is_field_enough && *is_field_enough) return;
  WaitFunc(*this, 0, [this, stage = *stage] { OpenPopup(stage); });
}

void StageSelectController::FadeEndComplete() {
  menu_->PlayInitialAnimation();
}

// --- on the map ---

void StageSelectController::OnField(int fieldNo) {
  menu_->SetBackButton(true);
  TutorialManager::Util::SetStopper(false);
  Start(View_->MoveWorldMapToField(fieldNo));
}

void StageSelectController::OnBack() {
  if (Popup_->IsOpen()) return OnStageSelectPopupClose();
  menu_->SetBackButton(false);
  Start(View_->MoveFieldToWorldMap());
}

// --- a place ---

void StageSelectController::OpenPopup(const PuzzleStageMasterData& stage) {
  menu_->SetBackButton(false);
  TutorialManager::Util::SetStopper(false);
  Popup_->Open(stage);
}

void StageSelectController::OnStageSelectPopupClose() {
  menu_->SetBackButton(true);
  Popup_->Close();
}

void StageSelectController::OnInfoClick() {
  Dialog_WebView::OpenStageHelpWebView(wire::RequestWebViewPuzzleViewStage{Popup_->SelectStage().StageId});
}

void StageSelectController::OnCharaChange() {
  ClerkViewManager& partners =
      ClerkViewManager::Create(ClerkViewManager::EView::PazzleClerkSelect, PartOf<Panel>(menu_->object()));
  menu_->SetBackButton(true);
  menu_->EntryBackCallbacks(Bind(&partners, &ClerkViewManager::OnBackView));
  partners.OnFinish = Guard(this, [this, &partners] {
    partners.object().Destroy();
    menu_->SetBackButton(false);
    menu_->EntryBackCallbacks(Bind(this, &StageSelectController::OnBack));
    Popup_->ShowPartner();
  });
}

// --- the game ---

void StageSelectController::OnGameStart() {
  Start(Begin(Popup_->SelectStage(), Popup_->Items()));
}

Routine StageSelectController::Begin(PuzzleStageMasterData stage, StageItems items) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (!player.StageInfo->IdActiveCharacterData()) {
    UIDialog_Yes::Open("所属している店員が一人もいません。");
    co_return;
  }
  if (player.User->PuzzleStamina.Value < stage.UseHeartPoint) {
    menu_->StaminaView().OpenConfirmHeartDialogFirst();
    co_return;
  }
  const ButtonsHeld held;
  const int friend_points = items.FriendPoints();
  if (!co_await PuzzleApi::Start(stage.StageId, items.Text())) {
    co_await DialogWait();
    menu_->HeartRefresh();
    co_return;
  }
  ReportSpending(items, friend_points);
  TutorialManager::Util::SetStopper(false);
  CueSoundManager::Instance().Stop();
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::EntryStage);
  Popup_->ShowItems();
  co_await menu_->UseHeart();
  ShowGame(stage, items);
}

void StageSelectController::ShowGame(const PuzzleStageMasterData& stage, const StageItems& items) {
  menu_->Active(false);
  if (AppMng::IsNeedSideBand()) UISideBandController::Create();
  const std::vector<uint64_t> taken(items.Chosen().begin(), items.Chosen().end());
  const Ref<PuzzleSceneBase> host = PuzzleSceneBase::GetClass(*this);
  host->ChangePuzzleScene("Prefabs/Puzzle/PuzzleGameMain", [host, stage, taken](Object& screen) {
    auto& game = PartOf<PuzzleController>(screen);
    game.DidGiveUp = [host] {
      TutorialRunner::Inst().Break();  // it would wait for a result
      host->ShowStageSelect();
    };
    game.DidEnd = [&screen](PuzzleResultModel played) {
      PuzzleResultController::Open(screen, std::move(played));
    };
    game.Init(stage, taken);
  });
}

}  // namespace game
