// The map of the puzzle, where the player chooses a stage, a partner and items.

#include <utility>
#include <vector>

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/api/puzzle_api.h"
#include "game/cards/clerk_screens.h"
#include "game/frame/back_key.h"
#include "game/frame/web_window.h"
#include "game/menu/main_menu.h"
#include "game/net/analytics.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_map.h"
#include "game/puzzle/puzzle_result.h"
#include "game/puzzle/puzzle_screens.h"
#include "game/puzzle/screens.h"
#include "game/puzzle/stage_window.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/scene_sounds.h"
#include "game/tutorial/tutorial_runner.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/side_bands.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"
#include "state/tables/master_lookups.h"
#include "wire/api/pages.h"

namespace game {

// Leads from the map to a running game. A tapped sign opens the stage window, its start button
// runs Begin, and Begin hands over to ShowGame once the request has succeeded. The back button of
// the shared menu has to follow each step: hidden on the world map and under the stage window,
// shown in a field.
class PuzzleMapScene : public SceneFor<ShowPuzzleMap> {
 public:
  void Show(ShowPuzzleMap what) override;
  void FadeEndComplete() override;

  HANDLER(OnField, int field_no);
  HANDLER(OnCloseStage);
  HANDLER(OnGameStart);
  HANDLER(OnCharacterChange);
  HANDLER(OnInfo);

  void OnStart() override;

 private:
  void SetUp();
  void OnBack();
  void OpenPopup(const state::PuzzleStage& stage);
  // Takes copies, because the routine runs on over many frames while the window's own choice may
  // change.
  Routine Begin(state::PuzzleStage stage, state::StageItems items);
  void ShowGame(const state::PuzzleStage& stage, const state::StageItems& items);

  FIELDS(Ref<PuzzleMap>, View_);
  FIELDS(Ref<StageWindow>, Popup_);
  Ref<MainMenu> menu_;  // null until all is set up
};
namespace {

using Analytics::SpendCategory;

// Sends one entry for each chosen item, but the friend points as a single sum, and none at all
// when it is zero.
void ReportSpending(const state::StageItems& items, int friend_points) {
  for (const auto item : items.Chosen())
    Analytics::SendSpend(SpendCategory::PuzzleItem, state::master::NameOf(item));
  if (friend_points > 0)
    Analytics::SendSpend(SpendCategory::FriendPoint, "フレンドポイント消費", friend_points);
}

}  // namespace

COMPONENT(PuzzleMapScene)

void PuzzleMapScene::OnStart() {
  SetUp();
}

void PuzzleMapScene::SetUp() {
  // Both OnStart and Show call this, in whichever order they come; the menu pointer marks that the
  // work is done.
  if (menu_) return;
  object().GetAbove<PuzzleSounds>()->PlayBgm(PuzzleSounds::Track::StageSelect);
  // ShowGame creates the bands for the game, so they are removed on the way back to the map.
  SideBands::Dispose();
  menu_ = TheWorld().FindComponent<MainMenu>();
  menu_->Active(true);
  menu_->Init(MenuButton::Food);
  menu_->SetBackCallback(Bind(this, &PuzzleMapScene::OnBack));
  menu_->SetBackButton(false);
  TheBackKey().SetReservedButton(&menu_->GetCafeButton());
  View_->Init(Bind(this, &PuzzleMapScene::OpenPopup));
}

void PuzzleMapScene::Show(ShowPuzzleMap what) {
  SetUp();
  // The first game is explained by a tutorial, which begins on the map, whatever has led here.
  const bool is_explained = state::ThePlayer().tutorial->IsAchieved(wire::AchievedTutorial::FoodAndPuzzle);
  // Until that tutorial is achieved, a given stage is ignored.
  if (!is_explained || !what.stage) return TheTutorialRunner().TryStartFromScene(state::Scene::Puzzle);
  View_->MoveWorldMapToFieldSkip(what.stage->stage_pos.field_no);
  menu_->SetBackButton(true);
  if (what.is_field_enough) return;
  // The stage is copied, since the argument is gone by the time the routine goes on after a frame.
  Start([this, stage = *what.stage]() -> Routine {
    co_await NextFrame();
    OpenPopup(stage);
  });
}

void PuzzleMapScene::FadeEndComplete() {
  // Needs the menu, so SetUp must have run before the fade ends.
  menu_->PlayInitialAnimation();
}

// --- on the map ---

void PuzzleMapScene::OnField(int field_no) {
  menu_->SetBackButton(true);
  state::Tutorials::EndWait();
  Start(View_->MoveWorldMapToField(field_no));
}

void PuzzleMapScene::OnBack() {
  // With the stage window open, going back closes only that window; the next time it leaves the
  // field.
  if (Popup_->IsOpen()) return OnCloseStage();
  menu_->SetBackButton(false);
  Start(View_->MoveFieldToWorldMap());
}

// --- a stage ---

void PuzzleMapScene::OpenPopup(const state::PuzzleStage& stage) {
  menu_->SetBackButton(false);
  state::Tutorials::EndWait();
  Popup_->Open(stage);
}

void PuzzleMapScene::OnCloseStage() {
  menu_->SetBackButton(true);
  Popup_->Close();
}

void PuzzleMapScene::OnInfo() {
  WebWindow::OpenStagePage(wire::RequestWebViewPuzzleViewStage{Popup_->SelectStage().stage_id});
}

void PuzzleMapScene::OnCharacterChange() {
  // The partner screens borrow the back button: it is shown and steps back within them until they
  // finish. Then the handler of the map must be put back, because the old one points to an object
  // that is being destroyed.
  ClerkScreens& partners = ClerkScreens::Create(ClerkScreen::Partner, PartOf<Panel>(menu_->object()));
  menu_->SetBackButton(true);
  menu_->SetBackCallback(Bind(&partners, &ClerkScreens::GoBack));
  partners.on_finish = Guard(this, [this, &partners] {
    partners.object().Destroy();
    // The stage window is still open underneath, and it goes without the back button.
    menu_->SetBackButton(false);
    menu_->SetBackCallback(Bind(this, &PuzzleMapScene::OnBack));
    // Another partner may have been chosen, so the window is brought up to date.
    Popup_->ShowPartner();
  });
}

// --- the game ---

void PuzzleMapScene::OnGameStart() {
  Start(Begin(Popup_->SelectStage(), Popup_->Items()));
}

Routine PuzzleMapScene::Begin(state::PuzzleStage stage, state::StageItems items) {
  const state::Player& player = state::ThePlayer();
  // Both checks come before the request, so a player without a clerk or with too few hearts sends
  // nothing.
  if (!player.stages->ActiveCard()) {
    OkWindow::Open("所属している店員が一人もいません。");
    co_return;
  }
  // Having exactly enough is enough: 3 hearts pay for a stage that costs 3.
  if (player.user->puzzle_stamina.value < stage.use_heart_point) {
    menu_->Hearts().TellOfLack();
    co_return;
  }
  // Lasts until the routine ends, so a second tap can't start the game again while the request is
  // under way.
  const ButtonsHeld held;
  const int friend_points = items.FriendPoints();
  // After a failure, any window is waited for first, and then the hearts are shown anew. The stage
  // window stays open for another try.
  if (!co_await PuzzleApi::Start(stage.stage_id, items.Text())) {
    co_await WindowWait();
    menu_->RefreshHearts();
    co_return;
  }
  // Reported only now, since a failed start spends nothing.
  ReportSpending(items, friend_points);
  state::Tutorials::EndWait();
  TheCueSounds().Stop();
  TheCueSounds().PlaySe(SePuzzle::EntryStage);
  Popup_->ShowItems();
  // Waited for, because ShowGame hides the menu in which the heart is spent.
  co_await menu_->UseHeart();
  ShowGame(stage, items);
}

void PuzzleMapScene::ShowGame(const state::PuzzleStage& stage, const state::StageItems& items) {
  menu_->Active(false);
  SideBands::Create();
  // Copied into a list of its own, which the callback below keeps along with the stage, as both
  // arguments are only references.
  const std::vector<wire::Id<wire::ItemPuzzle>> taken(items.Chosen().begin(), items.Chosen().end());
  const Ref<PuzzleScreens> host = PuzzleScreens::Of(*this);
  host->ShowScreen("puzzle/PuzzleGame", [host, stage, taken](Object& screen) {
    auto& game = PartOf<PuzzleGame>(screen);
    // Both callbacks are set before Init, so the game can't end without anyone to tell.
    game.did_give_up = [host] {
      TheTutorialRunner().Break();  // it would wait for a result
      host->ShowMap();
    };
    // The result opens on the game's own screen and takes over the finished puzzle without copying
    // it.
    game.did_finish = [&screen](state::FinishedPuzzle played) {
      PuzzleResult::Open(screen, std::move(played));
    };
    game.Init(stage, taken);
  });
}

}  // namespace game
