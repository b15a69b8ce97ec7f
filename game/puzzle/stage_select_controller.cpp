// The map of the puzzle, where the player chooses a stage, a partner and items.

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/api/puzzle_api.h"
#include "game/cards/clerk_screens.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/net/analytics_controller.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_result_controller.h"
#include "game/puzzle/puzzle_scene_controller.h"
#include "game/puzzle/screens.h"
#include "game/puzzle/stage_select_view.h"
#include "game/puzzle/ui_stage_popup.h"
#include "game/sound/cue_sound_manager.h"
#include "game/sound/scene_audio.h"
#include "game/tutorial/tutorial_runner.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/api/pages.h"

namespace game {

class UIMainMenuController;

// Leads from the world map through a field and a stage's popup into the game. OnStart and Show
// both make sure that the menu is set up; OnGameStart then runs Begin, which checks the player's
// means, asks the server and hands over to ShowGame. The map, the popup and the partner screen
// share the menu's one back button, so each change between them has to set its state, and the
// partner screen its callback too.
class StageSelectController : public SceneFor<ShowPuzzleMap> {
 public:
  void Show(ShowPuzzleMap what) override;
  void FadeEndComplete() override;

  HANDLER(OnField, int field_no);
  HANDLER(OnStageSelectPopupClose);
  HANDLER(OnGameStart);
  HANDLER(OnCharacterChange);
  HANDLER(OnInfoClick);

  void OnStart() override;

 private:
  void SetUp();
  void OnBack();
  void OpenPopup(const state::PuzzleStageMasterData& stage);
  Routine Begin(state::PuzzleStageMasterData stage, state::StageItems items);
  void ShowGame(const state::PuzzleStageMasterData& stage, const state::StageItems& items);

  FIELDS(Ref<StageSelectView>, View_);
  FIELDS(Ref<UIStagePopup>, Popup_);
  Ref<UIMainMenuController> menu_;  // null until all is set up
};
namespace {

using AnalyticsController::SpendCategory;

// Sends one report for each chosen item, and one for the friend points unless they are 0.
void ReportSpending(const state::StageItems& items, int friend_points) {
  for (const uint64_t item : items.Chosen())
    AnalyticsController::SendSpend(SpendCategory::PuzzleItem, state::master::NameOf<wire::ItemPuzzle>(item));
  if (friend_points > 0)
    AnalyticsController::SendSpend(SpendCategory::FriendPoint, "フレンドポイント消費", friend_points);
}

}  // namespace

COMPONENT(StageSelectController)

void StageSelectController::OnStart() {
  SetUp();
}

void StageSelectController::SetUp() {
  // menu_ doubles as the mark that this has run. Without the return, the second caller would start
  // the music again and have the view create its signs twice.
  if (menu_) return;
  object().GetAbove<PuzzleAudioController>()->PlayBgm(PuzzleAudioController::Track::StageSelect);
  UISideBandController::Dispose();
  menu_ = World::Inst().FindComponent<UIMainMenuController>();
  menu_->Active(true);
  menu_->Init(MenuButton::Food);
  menu_->SetBackCallback(Bind(this, &StageSelectController::OnBack));
  // The world map comes first, and there is nothing to go back to from it.
  menu_->SetBackButton(false);
  AndroidInputManager::Inst().SetReservedButton(&menu_->GetCafeButton());
  View_->Init(Bind(this, &StageSelectController::OpenPopup));
}

void StageSelectController::Show(ShowPuzzleMap what) {
  SetUp();
  // The first game is explained by a tutorial, which begins on the map, whatever has led here.
  const bool is_explained =
      state::GameDataInfo::Inst().tutorial->IsAchieved(wire::SymbolDefine::AchievedTutorial::FoodAndPuzzle);
  // Without a stage, the world map stays as SetUp left it. Before the tutorial is achieved, a
  // requested stage is ignored.
  if (!is_explained || !what.stage) return TutorialRunner::Inst().TryStartFromScene(state::Scene::Puzzle);
  View_->MoveWorldMapToFieldSkip(what.stage->stage_pos.field_no);
  menu_->SetBackButton(true);
  if (what.is_field_enough) return;
  // The stage is copied, because `what` ends with this call while the routine goes on a frame
  // later.
  Start([this, stage = *what.stage]() -> Routine {
    co_await NextFrame();
    OpenPopup(stage);
  });
}

void StageSelectController::FadeEndComplete() {
  menu_->PlayInitialAnimation();
}

// --- on the map ---

void StageSelectController::OnField(int field_no) {
  menu_->SetBackButton(true);
  state::TutorialManager::EndWait();
  Start(View_->MoveWorldMapToField(field_no));
}

void StageSelectController::OnBack() {
  // Goes back one level at a time: from the popup to the field, and from the field to the world.
  if (Popup_->IsOpen()) return OnStageSelectPopupClose();
  menu_->SetBackButton(false);
  Start(View_->MoveFieldToWorldMap());
}

// --- a stage ---

void StageSelectController::OpenPopup(const state::PuzzleStageMasterData& stage) {
  // Off while the popup is open; OnStageSelectPopupClose turns it on again for the field.
  menu_->SetBackButton(false);
  state::TutorialManager::EndWait();
  Popup_->Open(stage);
}

void StageSelectController::OnStageSelectPopupClose() {
  menu_->SetBackButton(true);
  Popup_->Close();
}

void StageSelectController::OnInfoClick() {
  UIDialogWebView::OpenStageHelpWebView(wire::RequestWebViewPuzzleViewStage{Popup_->SelectStage().stage_id});
}

void StageSelectController::OnCharacterChange() {
  ClerkScreens& partners = ClerkScreens::Create(ClerkScreen::PuzzlePartner, PartOf<Panel>(menu_->object()));
  menu_->SetBackButton(true);
  // The back button is lent to the partner screen, so on_finish has to bind it to OnBack again;
  // otherwise it would still lead to the destroyed screen.
  menu_->SetBackCallback(Bind(&partners, &ClerkScreens::GoBack));
  partners.on_finish = Guard(this, [this, &partners] {
    partners.object().Destroy();
    // The popup is still open underneath, so the button goes off as in OpenPopup. ShowPartner then
    // draws the partner anew, who may be another one now.
    menu_->SetBackButton(false);
    menu_->SetBackCallback(Bind(this, &StageSelectController::OnBack));
    Popup_->ShowPartner();
  });
}

// --- the game ---

void StageSelectController::OnGameStart() {
  Start(Begin(Popup_->SelectStage(), Popup_->Items()));
}

// Takes copies, since the popup's stage and items can change or be reset while this routine waits.
Routine StageSelectController::Begin(state::PuzzleStageMasterData stage, state::StageItems items) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  if (!player.stage_info->ActiveCard()) {
    UIDialogYes::Open("所属している店員が一人もいません。");
    co_return;
  }
  // Having exactly the price is enough: with 3 points a stage for 3 starts, with 2 it doesn't.
  // Both checks come before the request, so a refusal here costs nothing.
  if (player.user->puzzle_stamina.value < stage.use_heart_point) {
    menu_->StaminaView().TellOfLack();
    co_return;
  }
  // Lives until the routine returns, on whichever path, and so spans the request as well as the
  // animation of the hearts.
  const ButtonsHeld held;
  // Read before the request, so that the report tells the points as they stood before the start.
  const int friend_points = items.FriendPoints();
  // When the start fails, nothing is reported and the map stays. The hearts are refreshed once the
  // dialog is done.
  if (!co_await PuzzleApi::Start(stage.stage_id, items.Text())) {
    co_await DialogWait();
    menu_->RefreshHearts();
    co_return;
  }
  ReportSpending(items, friend_points);
  state::TutorialManager::EndWait();
  CueSoundManager::Inst().Stop();
  CueSoundManager::Inst().PlaySe(SePuzzle::EntryStage);
  // The start may have used up items, so the cells show their numbers anew.
  Popup_->ShowItems();
  // Awaited, so that the menu isn't switched off in ShowGame before this has ended.
  co_await menu_->UseHeart();
  ShowGame(stage, items);
}

void StageSelectController::ShowGame(const state::PuzzleStageMasterData& stage,
                                     const state::StageItems& items) {
  menu_->Active(false);
  UISideBandController::Create();
  // A copy for the callback below, which can't rely on `items` still being there when the screen
  // is made.
  const std::vector<wire::Id<wire::ItemPuzzle>> taken(items.Chosen().begin(), items.Chosen().end());
  const Ref<PuzzleSceneController> host = PuzzleSceneController::Of(*this);
  // Captures the host but not `this`, so the handlers don't depend on this controller after the
  // change of scene.
  host->ChangePuzzleScene("puzzle/Puzzle", [host, stage, taken](Object& screen) {
    auto& game = PartOf<PuzzleController>(screen);
    game.did_give_up = [host] {
      TutorialRunner::Inst().Break();  // it would wait for a result
      host->ShowStageSelect();
    };
    game.did_finish = [&screen](state::PuzzleResultModel played) {
      PuzzleResultController::Open(screen, std::move(played));
    };
    // Comes last, so that both handlers are in place before the game begins.
    game.Init(stage, taken);
  });
}

}  // namespace game
