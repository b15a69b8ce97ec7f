// The main menu: the targets of its buttons, and the way back.

#include <cstdint>
#include <string>
#include <utility>

#include "game/api/puzzle_api.h"
#include "game/cooking/screens.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "game/menu/main_menu.h"
#include "game/menu/menu_base.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/screens.h"
#include "state/friends/visited_cafe.h"
#include "state/player/notice_queue.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorial_steps.h"
#include "state/story/tutorials.h"
#include "tests/game/cafe_scene_test.h"
#include "wire/structures/user.h"
#include "wire/values.h"

namespace game {
namespace {

class MenuTest : public CafeSceneTest {
 protected:
  // Looks the menu up on every call, as a change of scene may bring another one.
  static MainMenu& Menu() { return *TheWorld().FindComponent<MainMenu>(); }

  // The initials of the buttons that are lit, or of those that can be tapped: "C", "FCSFI".
  static std::string Footer(bool can_be_tapped) {
    std::string found;
    for (const char* name :
         {"Button_Cafe", "Button_Food", "Button_Clerk", "Button_Shop", "Button_Friend", "Button_Info"}) {
      Object& button = *Menu().Footer().object().Find(name);
      const bool is_listed =
          can_be_tapped ? button.Get<TouchArea>()->enabled() : PartOf<Sprite>(button, "Background").is_lit();
      // The first letter after "Button_", which has seven characters. Café and Clerk both give C,
      // so their place in the list tells them apart.
      if (is_listed) found += name[7];
    }
    return found;
  }
  // The state each way home must end in: the café button is lit but can't be tapped, so the C in
  // "FCSFI" is Clerk, and nothing holds the buttons any longer.
  void ExpectAtHome() {
    WaitSeconds(1);
    EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Cafe);
    EXPECT_EQ(Footer(false), "C");
    EXPECT_EQ(Footer(true), "FCSFI");
    EXPECT_FALSE(ButtonsHeld::Exists());
  }
};

TEST_F(MenuTest, EveryButtonLeadsAwayAndBack) {
  // Ways there and back as scripts. The first "tap " is added in the loop, so each way there
  // begins with the bare name of a button.
  const std::pair<const char*, const char*> ways[] = {
      {"Button_Food", "tap Button_Cafe"},
      {"Button_Shop", "tap Button_Cafe"},
      {"Button_Clerk\ntap Button_List", "wait 1\npress back"},
      {"Button_Friend\ntap Button_List", "tap Button_Friend\nwait 1\ntap Button_Close\ntap Button_Back"},
  };
  for (const auto& [there, back] : ways) {
    SCOPED_TRACE(there);
    Play(std::string("tap ") + there);
    // The scene changes while the curtain is still moving, so both are awaited before the next
    // tap.
    Wait([] { return TheGame::CurrentScene() != state::Scene::Cafe && !Curtain::IsChanging(); });
    Play(back);
    Wait([] { return TheGame::CurrentScene() == state::Scene::Cafe && !Curtain::IsChanging(); });
    ExpectAtHome();
  }
}

TEST_F(MenuTest, ASubMenuKeepsItsButtonLitAsLongAsItsWindowsAreOpen) {
  Play("tap Button_Info\nwait 0.5\nshot menu_info");
  EXPECT_EQ(Footer(false), "CI");
  Play("press back\nwait 0.5");
  ExpectAtHome();

  // The recipes are opened from the menu, so going back leads to the menu first, and its button
  // stays lit throughout.
  Play("tap Button_Info\ntap Button_Recipe\nuntil RecipesPage(Clone)\nwait 0.5");
  EXPECT_EQ(Footer(false), "CI");
  Play("press back\nuntil InfoMenu(Clone)\nwait 0.5");  // back to the menu
  EXPECT_EQ(Footer(false), "CI");
  // From here a single press leads home, unlike from the recipes.
  Play("tap Button_Warehouse\nwait 1\nshot menu_stock\npress back");
  ExpectAtHome();
}

TEST_F(MenuTest, TwoFingersOpenOneWindowAndMakeOneChange) {
  // Both fingers are down before the first one lifts, so both buttons have been touched when the
  // first menu opens. The second must not open another.
  Play(R"(
wait 2
touch 0 began Button_Clerk
touch 1 began Button_Friend
touch 0 ended Button_Clerk
touch 1 ended Button_Friend
wait 0.5)");
  EXPECT_EQ(TheWorld().FindComponents<MenuBase>().size(), 1u);
  Play("press back");
  ExpectAtHome();
}

TEST_F(MenuTest, TwoTapsOnAButtonOpenItsMenuOnce) {
  // The second tap comes 0.12 seconds after the first, while the menu is still opening. It must
  // neither open another menu nor close this one.
  Play(R"(
wait 2
touch 0 began Button_Clerk
touch 0 ended Button_Clerk
wait 0.12
touch 0 began Button_Clerk
touch 0 ended Button_Clerk
wait 0.7)");
  EXPECT_EQ(TheWorld().FindComponents<MenuBase>().size(), 1u);
  Play("touch 0 began Button_Clerk\ntouch 0 ended Button_Clerk\nwait 0.5");  // closed by a later tap
  ExpectAtHome();
}

TEST_F(MenuTest, AfterAPuzzleThatWasGivenUpAButtonOpensItsMenuOnce) {
  state::ThePlayer().stages->Load();
  LeaveFor(ShowPuzzleMap{*state::ThePlayer().stages->Find(1)});
  // Starts a puzzle, gives it up from the pause window and taps a button back in the café. A
  // second menu would mean that something from before the puzzle still answers the tap.
  Play(R"(
until Button_Start
wait 1
tap Button_Start
until Button_Pause
wait 6
tap Button_Pause
until Button_End
wait 1
tap Button_End
until Button_Clerk
wait 2
tap Button_Clerk
wait 1)");
  EXPECT_EQ(TheWorld().FindComponents<MenuBase>().size(), 1u);
}

TEST_F(MenuTest, ANewRecordWaitsUntilTheShopIsClosed) {
  state::ThePlayer().stages->Load();
  LeaveFor(ShowPuzzleMap{*state::ThePlayer().stages->Find(1)});
  Play("until Button_Start\nwait 1\ntap Button_Start\nuntil Button_Pause\nwait 6");
  auto& game = *TheWorld().FindComponent<PuzzleGame>();
  // Sets a score worth a record and then takes away the remaining time, so the game ends without
  // being played.
  game.puzzle().score = 10'000;
  game.board().AddTime(-999);
  // The gem button and the yes lead from the result to the shop. The long wait gives the record
  // window ample time to appear if it didn't hold back.
  Play(
      "until PuzzleResult(Clone)\nwait 1\ntap Button_Gem\nuntil Button_Yes\nwait 1\ntap Button_Yes\nwait 20");
  EXPECT_FALSE(TheWorld().Find("HighScoreWindow(Clone)"));
  Play("tap Button_Close\nuntil HighScoreWindow(Clone)");
}

TEST_F(MenuTest, ASceneMaySaveBeforeThePlayerGoes) {
  bool may_go = false;
  int asked = 0;
  // The menu asks this routine before it leaves the scene and waits for the answer, which takes
  // half a second here. The variables are captured by reference, so may_go can be changed later
  // without setting the routine again.
  Menu().may_leave = [&]() -> RoutineOf<bool> {
    ++asked;
    co_await Seconds(0.5f);
    co_return may_go;
  };
  Play("tap Button_Shop\nwait 1");
  ExpectAtHome();
  VisitStranger();
  ExpectAtHome();
  // The shop and the visit have each asked once, and both refusals kept the player at home.
  EXPECT_EQ(asked, 2);
  EXPECT_TRUE(state::ThePlayer().visit->IsHome());
  may_go = true;
  Play("tap Button_Shop\nuntil Button_Back");
  // The question is now put in the shop, where a refusal has to keep the player from going home.
  Menu().may_leave = []() -> RoutineOf<bool> { co_return false; };
  Play("tap Button_Cafe\nwait 1");
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Gachas);
}

TEST_F(MenuTest, HeartsBurnDownToWhatThePlayerHas) {
  state::User::Stamina& stamina = state::ThePlayer().user->puzzle_stamina;
  MainMenuHearts& view = Menu().Hearts();
  // Sets the hearts as a reply would. The last recovery is now, so no heart comes back by itself
  // during a case.
  const auto own = [&](int hearts) {
    stamina.Follow(
        {._puzzle_stamina = hearts, ._puzzle_stamina_last_recover_datetime = state::DateTimeNow()});
  };
  // The hearts and the number of extra ones.
  const auto shown = [] {
    std::string text;
    for (int i = 1; i <= 5; ++i) {
      if (TheWorld().Find("Heart" + std::to_string(i))->Find("Heart")->IsActive()) text += "*";
    }
    Object* more = TheWorld().Find("Label_Over");
    return more->IsActive() ? text + "+" + more->Get<Label>()->text() : text;
  };
  struct Case {
    int before, now;
    const char* shown;
    double seconds;
  };
  // The burning takes 1.95 seconds if one of the five hearts goes out, and no time if extra ones
  // are enough, as from 7 to 5. From 3 to 1 takes no longer than from 5 to 4, so two hearts burn
  // together. From 6 to 4 uses one extra heart and one of the five.
  for (const Case& it : {Case{5, 4, "****", 1.95}, Case{3, 1, "*", 1.95}, Case{7, 6, "*****+1", 0},
                         Case{7, 5, "*****", 0}, Case{6, 4, "****", 1.95}, Case{1, 0, "", 1.95}}) {
    // Names the case by its two numbers: 54 is the one from 5 to 4.
    SCOPED_TRACE(it.before * 10 + it.now);
    own(it.before);
    view.Refresh();
    own(it.now);
    WaitSeconds(0.5);
    EXPECT_NE(shown(), it.shown) << "the hearts burn only when the game begins";
    const double begin = TheClock().Time();
    const RoutineHandle use = view.Start(Menu().UseHeart());
    Wait([&] { return !use.IsRunning(); });
    EXPECT_NEAR(TheClock().Time() - begin, it.seconds, 0.05);
    WaitSeconds(0.2);
    EXPECT_EQ(shown(), it.shown);
  }
  // Hearts recover one by one, and only the last one causes a notice.
  own(3);
  view.Refresh();
  // Takes out the notices that earlier cases may have left, so that the checks below see new ones
  // alone.
  while (state::TakeNotice()) {
  }
  for (const char* hearts : {"****", "*****"}) {
    // Checked before each heart recovers, so the second round shows that the fourth heart caused
    // no notice.
    EXPECT_FALSE(state::TakeNotice());
    Pass(wire::values::Puzzle::RecoverTimePerStamina);
    WaitSeconds(1);
    EXPECT_EQ(shown(), hearts);
  }
  Wait([] {  // the café shows it immediately
    const Object* notice = TheWorld().Find("Label_Notification");
    return notice && notice->Get<Label>()->text().find("スタミナが回復しました") != std::string::npos;
  });
}

TEST_F(MenuTest, AllHeartsCanBeRefilledForAHundredGems) {
  state::User& player = *state::ThePlayer().user;
  const int64_t gems = player.status.Gem();
  // Starting a puzzle costs a heart, which leaves 4 and so something to refill.
  Run(PuzzleApi::Start, 1, "[]");
  ASSERT_EQ(player.puzzle_stamina.value, 4);
  Menu().RefreshHearts();
  // One gem too few, then exactly enough. The numbers are changed on this side alone; the server
  // keeps its own count.
  for (const int64_t owned : {99, 100}) {
    player.status.purchased_gem = 0;
    player.status.free_gem = owned;
    Play(
        fmt::format("wait 1\ntap Button_Heart\nwait 1\nshot menu_hearts_{0}\ntap Button_Yes\nwait 1\nshot "
                    "menu_hearts_{0}_yes",
                    owned));
    if (owned == 99) {
      // The yes was tapped, but without enough gems no heart is added. The window that came
      // instead is closed before the next round.
      EXPECT_EQ(player.puzzle_stamina.value, 4);
      Play("press back\nwait 1");
    }
  }
  Wait([&] { return player.puzzle_stamina.IsMax(); });
  // The number is taken from what the server had, not from the 100 set above, which would leave 0.
  EXPECT_EQ(player.status.Gem(), gems - 100) << "the reply brings the new number of gems";
}

TEST_F(MenuTest, HelpPointsWithoutGemsLeadToTheShop) {
  state::User::Status& player = state::ThePlayer().user->status;
  player.purchased_gem = 0;
  player.free_gem = 49;
  player.help_count = 0;
  // Writing the fields tells nobody, so the signal is given by hand for the menu to show the new
  // number.
  player.did_help_count_update();
  // The first yes agrees to buy help points; as 49 gems aren't enough, the second one leads on to
  // the shop.
  Play("tap Button_Help\nwait 1\ntap Button_Yes\nwait 1\nshot menu_help\ntap Button_Yes\nuntil Packs");
}

// Leaving for home and changing a name must survive a server failure.
TEST_F(MenuTest, NothingIsLostWhileTheServerIsAway) {
  // Points the game at an address where no server answers, plays the actions and waits for the
  // question whether to retry. The real address must be back before the yes is tapped, or the
  // retry would fail as well.
  const auto away_during = [&](const std::string& actions) {
    state::Server::SetLocalUrl("http://127.0.0.1:1/");
    Play(actions + "\nuntil Button_Yes\nwait 1\nshot menu_no_server");
    state::Server::SetLocalUrl(server.Url());
    Play("tap Button_Yes");
  };
  // The server goes away 0.3 seconds after the tap, when the player is already on the way home.
  Play("tap Button_Shop\nwait 4\ntap Button_Cafe\nwait 0.3");
  away_during("wait 1");
  Wait([] { return TheGame::CurrentScene() == state::Scene::Cafe && !Curtain::IsChanging(); });
  ExpectAtHome();

  Play("tap CafeName\nuntil Input_Name\nwait 1\ntap Input_Cafe\ntype ！");
  away_during("tap Button_Close");
  Wait([] { return !TheWorld().Find("Input_Cafe"); });
  // The typed mark is added to the end of the old name.
  EXPECT_EQ(TextOf("Label_CafeName"), "ブラメルデン！");
  // Another request is made so that the name is compared after a reply of the server, and not just
  // as the label shows it.
  Run(UserApi::HelpCount);
  EXPECT_EQ(state::ThePlayer().user->status.cafe_name, "ブラメルデン！");
  ExpectAtHome();
}

TEST_F(MenuTest, ANoteLeadsToWhereItIsDone) {
  Play("tap Button_Mission\nuntil NotebookNote(Clone)\nwait 1\ntap NotebookNote(Clone)\ntap Button_Go");
  Play("until RecipesPage(Clone)");
}

TEST_F(MenuTest, ADishLeadsToThePlacesOfItsFoods) {
  // The places of the foods are stages, so these are loaded before the window opens.
  state::ThePlayer().stages->Load();
  const auto dish = state::ThePlayer().cafe->dishes->GetOrBeginners(1005);
  Open(ShowFoodPlaces{dish});
  Play("wait 1\nshot cafe_places");
  Play("tap FoodPlace(Clone)");
  Wait([] { return TheGame::CurrentScene() == state::Scene::Puzzle && !Curtain::IsChanging(); });
  Play("until Button_Start");

  // The first game starts its tutorial, however it was opened.
  wire::List<wire::UserAchievedTutorial> nothing;
  nothing.clear();
  // Without achieved tutorials the player counts as new, so the next puzzle has to begin with its
  // tutorial.
  state::ThePlayer().tutorial->ReplaceAchieved(nothing);
  LeaveFor(ShowPuzzleMap{*state::ThePlayer().stages->Find(1)});
  WaitSeconds(5);
  EXPECT_TRUE(state::Tutorials::Running<state::FoodAndPuzzleStep>());
  // The running step is shared state and would otherwise last beyond this test.
  state::Tutorials::SetStep(nullptr);
}

}  // namespace
}  // namespace game
