// What the player owns and changes: his teams, the talents of his staff, his clothes, his items.

#include "game/api/item_api.h"
#include "game/avatar/screens.h"
#include "game/cards/clerk_card_view.h"
#include "game/menu/leaving.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_info.h"
#include "state/player/avatar_info.h"
#include "state/player/inventory_info.h"
#include "tests/game/cafe_scene_test.h"

namespace game {
namespace {

constexpr uint64_t kMina = 100;  // as good as she can get, with just the crystals for more

class OwnThingsTest : public CafeSceneTest {
 protected:
  static std::shared_ptr<state::CardData> Mina() {
    return state::GameDataInfo::Inst().cafe_info->cards->GetCardByMasterId(kMina);
  }
  static void TapOnMina() {
    for (const ClerkCardView* view : World::Inst().FindComponents<ClerkCardView>()) {
      if (view->Card().card_id == kMina) return view->Button().click();
    }
    ADD_FAILURE() << "she isn't there";
  }
  void WaitFor(state::Scene scene) {
    Wait([=] { return AppManager::CurrentScene() == scene && !SceneFadeManager::IsChanging(); });
  }
};

TEST_F(OwnThingsTest, ATeamIsSavedWhenThePlayerLeavesIt) {
  const auto works = [] {
    const auto team = state::GameDataInfo::Inst().deck->GetCafeDeckCards();
    return std::ranges::any_of(team, [](const auto& card) { return card && card->card_id == kMina; });
  };
  Play("tap Button_Clerk\ntap Button_Cafe\nuntil CafeClerkSelect(Clone)\nwait 3");
  TapOnMina();
  EXPECT_FALSE(works());
  Play("wait 1\npress back");
  WaitFor(state::Scene::Cafe);
  EXPECT_TRUE(works());
}

TEST_F(OwnThingsTest, ATalentBloomsForTheLastCrystals) {
  Run(ItemApi::GetList);
  const int before = Mina()->CurrentMaxLevel();
  Play("tap Button_Clerk\ntap Button_List\nuntil ClerkList(Clone)\nwait 3");
  TapOnMina();
  Play("tap Button_BreakLimit\ntap Button_Ok\ntap Button_Yes\nwait 6\ntap Button_Close\nwait 1");
  EXPECT_GT(Mina()->CurrentMaxLevel(), before);
}

TEST_F(OwnThingsTest, ClothesAreKeptOnceTheyAreSaved) {
  const auto worn = [this] {
    Run([] { return AvatarApi::Get(); });
    std::vector<uint64_t> costumes;
    for (const auto& part : state::GameDataInfo::Inst().avatar->parts)
      costumes.push_back(part->_avatar_costume_id);
    return costumes;
  };
  Run([] { return AvatarApi::GetAvatarCostume(); });
  const auto before = worn();
  LeaveFor(ShowDressingRoom{});
  WaitFor(state::Scene::AvatarModify);
  constexpr std::string_view kChoose = "wait 1\ntap 219,-268\nwait 1\n";
  Play(std::string(kChoose) +
       "tap ButtonBack\ntap Button_No\nwait 1\ntap Button_Revert\ntap Button_Yes\nwait 1\n"
       "tap ButtonSave\nwait 1");
  EXPECT_EQ(UIDialogViewBase::OpenCount(), 0) << "there is nothing to save any more";
  Play(std::string(kChoose) + "tap ButtonSave\ntap Button_Yes\nwait 1\ntap ButtonBack");
  WaitFor(state::Scene::Cafe);
  EXPECT_NE(worn(), before);
}

TEST_F(OwnThingsTest, AnItemIsUsedAfterAQuestion) {
  constexpr uint64_t kCrackers = 102;
  OnServer([](server::Player& player) {
    for (const auto* item : player.items.Everything())
      player.items.Change(*item)._num = item->_useable_id == kCrackers ? 2 : 0;
  });
  Run(ItemApi::GetList);
  const auto count = [] {
    return state::GameDataInfo::Inst().inventory->GetCount(state::Wealth::ItemCafes, kCrackers);
  };
  Open(ShowItems{});
  Play("tap Button_Use\ntap Button_No\nwait 1");
  EXPECT_EQ(count(), 2);
  Play("tap Button_Use\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  EXPECT_EQ(count(), 1);
}

TEST_F(OwnThingsTest, StaffWhoWasGreetedIsntAskedAgainAtOnce) {
  const auto team = state::GameDataInfo::Inst().deck->GetCafeDeckCards();
  const uint64_t card =
      (*std::ranges::find_if(team, [](const auto& each) { return each != nullptr; }))->card_id;
  const auto friendship = [=] {
    const auto now = state::GameDataInfo::Inst().cafe_info->cards->GetCardByMasterId(card);
    return std::pair(now->friendship, now->friendship_exp);
  };
  const auto before = friendship();
  view->Characters().did_clerk_tap(card);
  WaitSeconds(2);
  const auto greeted = friendship();
  EXPECT_GT(greeted, before);
  view->Characters().did_clerk_tap(card);
  WaitSeconds(2);
  EXPECT_EQ(friendship(), greeted);
  EXPECT_EQ(UIDialogViewBase::OpenCount(), 0) << "nobody reads a refusal";
}

}  // namespace
}  // namespace game
