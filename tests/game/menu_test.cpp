// The main menu: the targets of its buttons, and the way back.

#include "game/api/puzzle_api.h"
#include "game/cooking/screens.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/menu/ui_sub_menu_base.h"
#include "game/puzzle/screens.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/notice_queue.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "state/story/tutorial_steps.h"
#include "tests/game/cafe_scene_test.h"
#include "wire/structures/user.h"
#include "wire/values.h"

namespace game {
namespace {

class MenuTest : public CafeSceneTest {
 protected:
  static UIMainMenuController& Menu() { return *World::Inst().FindComponent<UIMainMenuController>(); }

  // The initials of the buttons that are lit, or of those that can be tapped: "C", "FCSFI".
  static std::string Footer(bool hears) {
    std::string found;
    for (const char* name :
         {"Button_Cafe", "Button_Food", "Button_Clerk", "Button_Shop", "Button_Friend", "Button_Info"}) {
      Object& button = *Menu().FooterView().object().Find(name);
      const bool is_so =
          hears ? button.Get<TouchArea>()->enabled() : PartOf<Sprite>(button, "Background").is_lit();
      if (is_so) found += name[7];
    }
    return found;
  }
  void ExpectAtHome() {
    WaitSeconds(1);
    EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Cafe);
    EXPECT_EQ(Footer(false), "C");
    EXPECT_EQ(Footer(true), "FCSFI");
    EXPECT_FALSE(InputManager::Inst().AreButtonsHeld());
  }
};

TEST_F(MenuTest, EveryButtonLeadsAwayAndBack) {
  const std::pair<const char*, const char*> ways[] = {
      {"Button_Food", "tap Button_Cafe"},
      {"Button_Shop", "tap Button_Cafe"},
      {"Button_Clerk\ntap Button_List", "wait 1\npress back"},
      {"Button_Friend\ntap Button_List", "tap Button_Friend\nwait 1\ntap Button_Close\ntap Button_Back"},
  };
  for (const auto& [there, back] : ways) {
    SCOPED_TRACE(there);
    Play(std::string("tap ") + there + "\nwait 4");
    EXPECT_NE(AppManager::CurrentScene(), state::Scene::Cafe);
    Play(back);
    Wait([] { return AppManager::CurrentScene() == state::Scene::Cafe && !SceneFadeManager::IsChanging(); });
    ExpectAtHome();
  }
}

TEST_F(MenuTest, ASubMenuKeepsItsButtonLitAsLongAsItsWindowsAreOpen) {
  Play("tap Button_Info\nwait 0.5\nshot menu_info");
  EXPECT_EQ(Footer(false), "CI");
  Play("press back\nwait 0.5");
  ExpectAtHome();

  Play("tap Button_Info\ntap Button_Recipe\nuntil RecipeList(Clone)\nwait 0.5");
  EXPECT_EQ(Footer(false), "CI");
  Play("press back\nuntil SubMenuInfo(Clone)\nwait 0.5");  // back to the menu
  EXPECT_EQ(Footer(false), "CI");
  Play("tap Button_Warehouse\nwait 1\nshot menu_stock\npress back");
  ExpectAtHome();
}

TEST_F(MenuTest, TwoFingersOpenOneWindowAndMakeOneChange) {
  Play(R"(
wait 2
touch 0 began -54,-504
touch 1 began 162,-504
touch 0 ended -54,-504
touch 1 ended 162,-504
wait 0.5)");
  EXPECT_EQ(World::Inst().FindComponents<UISubMenuBase>().size(), 1u);
  Play("press back");
  ExpectAtHome();
}

TEST_F(MenuTest, TwoTapsOnAButtonOpenItsMenuOnce) {
  Play(R"(
wait 2
touch 0 began -54,-504
touch 0 ended -54,-504
wait 0.12
touch 0 began -54,-504
touch 0 ended -54,-504
wait 0.7)");
  EXPECT_EQ(World::Inst().FindComponents<UISubMenuBase>().size(), 1u);
  Play("tap -54,-504\nwait 0.5");  // closed by a later tap
  ExpectAtHome();
}

TEST_F(MenuTest, ASceneMaySaveBeforeThePlayerGoes) {
  bool may_go = false;
  int asked = 0;
  Menu().may_leave = [&]() -> RoutineOf<bool> {
    ++asked;
    co_await Seconds(0.5f);
    co_return may_go;
  };
  Play("tap Button_Shop\nwait 1");
  ExpectAtHome();
  VisitStranger();
  ExpectAtHome();
  EXPECT_EQ(asked, 2);
  EXPECT_TRUE(state::GameDataInfo::Inst().visiting_cafe->IsHome());
  may_go = true;
  Play("tap Button_Shop\nuntil Button_Back");
  Menu().may_leave = []() -> RoutineOf<bool> { co_return false; };
  Play("tap Button_Cafe\nwait 1");
  EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Gacha);
}

TEST_F(MenuTest, HeartsBurnDownToWhatThePlayerHas) {
  state::UserInfo::Stamina& stamina = state::GameDataInfo::Inst().user->puzzle_stamina;
  UIMainMenuStaminaView& view = Menu().StaminaView();
  const auto own = [&](int hearts) {
    stamina.UpdateData(
        {._puzzle_stamina = hearts, ._puzzle_stamina_last_recover_datetime = state::DateTimeNow()});
  };
  // The hearts and the number of extra ones.
  const auto shown = [] {
    std::string text;
    for (int i = 1; i <= 5; ++i) {
      if (World::Inst().Find("Heart" + std::to_string(i))->Find("Heart")->IsActive()) text += "*";
    }
    Object* more = World::Inst().Find("Label_Over");
    return more->IsActive() ? text + "+" + more->Get<Label>()->text() : text;
  };
  struct Case {
    int before, now;
    const char* shown;
    double seconds;
  };
  for (const Case& it : {Case{5, 4, "****", 1.95}, Case{3, 1, "*", 1.95}, Case{7, 6, "*****+1", 0},
                         Case{7, 5, "*****", 0}, Case{6, 4, "****", 1.95}, Case{1, 0, "", 1.95}}) {
    SCOPED_TRACE(it.before * 10 + it.now);
    own(it.before);
    view.Refresh();
    own(it.now);
    WaitSeconds(0.5);
    EXPECT_NE(shown(), it.shown) << "not before the game begins";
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
  while (state::TakeNotice()) {
  }
  for (const char* hearts : {"****", "*****"}) {
    EXPECT_FALSE(state::TakeNotice());
    Pass(wire::ValueDefine::Puzzle::RecoverTimePerStamina);
    WaitSeconds(1);
    EXPECT_EQ(shown(), hearts);
  }
  Wait([] {  // the café shows it immediately
    const Object* notice = World::Inst().Find("Label_Notification");
    return notice && notice->Get<Label>()->text().find("スタミナが回復しました") != std::string::npos;
  });
}

TEST_F(MenuTest, AllHeartsComeBackForAHundredJewels) {
  state::UserInfo& player = *state::GameDataInfo::Inst().user;
  const int64_t gems = player.user_status.Gem();
  Run(PuzzleApi::Start, 1, "[]");
  ASSERT_EQ(player.puzzle_stamina.value, 4);
  Menu().RefreshHearts();
  for (const int64_t owned : {99, 100}) {
    player.user_status.purchased_gem = 0;
    player.user_status.free_gem = owned;
    Play(
        fmt::format("wait 1\ntap Button_Heart\nwait 1\nshot menu_hearts_{0}\ntap Button_Yes\nwait 1\nshot "
                    "menu_hearts_{0}_yes",
                    owned));
    if (owned == 99) {
      EXPECT_EQ(player.puzzle_stamina.value, 4);
      Play("press back\nwait 1");
    }
  }
  Wait([&] { return player.puzzle_stamina.IsMax(); });
  EXPECT_EQ(player.user_status.Gem(), gems - 100) << "as the server has them";
}

TEST_F(MenuTest, WhoLacksJewelsForHelpPointsIsLedToTheShop) {
  state::UserInfo::Status& player = state::GameDataInfo::Inst().user->user_status;
  player.purchased_gem = 0;
  player.free_gem = 49;
  player.help_count = 0;
  player.did_help_count_update();
  Play("tap Button_Help\nwait 1\ntap Button_Yes\nwait 1\nshot menu_help\ntap Button_Yes\nuntil Packs");
}

// Leaving for home and changing a name must survive a server failure.
TEST_F(MenuTest, NothingIsLostWhileTheServerIsAway) {
  const auto away_during = [&](const std::string& deed) {
    state::Server::SetLocalUrl("http://127.0.0.1:1/");
    Play(deed + "\nuntil Button_Yes\nwait 1\nshot menu_no_server");
    state::Server::SetLocalUrl(server.Url());
    Play("tap Button_Yes");
  };
  Play("tap Button_Shop\nwait 4\ntap Button_Cafe\nwait 0.3");
  away_during("wait 1");
  Wait([] { return AppManager::CurrentScene() == state::Scene::Cafe && !SceneFadeManager::IsChanging(); });
  ExpectAtHome();

  Play("tap CafeName\nuntil Input_Name\nwait 1\ntap Input_Cafe\ntype ！");
  away_during("tap Button_Close");
  Wait([] { return !World::Inst().Find("Input_Cafe"); });
  EXPECT_EQ(TextOf("Label_CafeName"), "ブラメルデン！");
  Run(UserApi::HelpCount);
  EXPECT_EQ(state::GameDataInfo::Inst().user->user_status.cafe_name, "ブラメルデン！");
  ExpectAtHome();
}

TEST_F(MenuTest, ADishLeadsToThePlacesOfItsFoods) {
  state::GameDataInfo::Inst().stage_info->SetStageDataListFromMaster();
  const auto dish = state::GameDataInfo::Inst().cafe_info->dishes->GetOrBeginners(1005);
  Open(ShowFoodPlaces{dish});
  Play("wait 1\nshot cafe_places");
  Play("tap CafeStageSelectStageItem(Clone)");
  Wait([] { return AppManager::CurrentScene() == state::Scene::Puzzle && !SceneFadeManager::IsChanging(); });
  Play("until Button_Start");

  // The first game starts its tutorial, however it was opened.
  wire::List<wire::UserAchievedTutorial> nothing;
  nothing.clear();
  state::GameDataInfo::Inst().tutorial->ReplaceAchieved(nothing);
  LeaveFor(ShowPuzzleMap{*state::GameDataInfo::Inst().stage_info->GetStageData(1)});
  WaitSeconds(5);
  EXPECT_TRUE(state::TutorialManager::Running<state::FoodAndPuzzleStep>());
  state::TutorialManager::SetStep(nullptr);
}

}  // namespace
}  // namespace game
