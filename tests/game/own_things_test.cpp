// What the player owns and changes: decks, staff cards, clothes and items.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "game/api/item_api.h"
#include "game/avatar/screens.h"
#include "game/cards/clerk_card.h"
#include "game/menu/leaving.h"
#include "game/uikit/windows/window_panel.h"
#include "server/rules/wealth.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "tests/game/cafe_scene_test.h"

namespace game {
namespace {

constexpr uint64_t kMina = 100;  // at her highest level, with just enough crystals to raise it

class OwnThingsTest : public CafeSceneTest {
 protected:
  // Searches at each call, so a test that compares before and after reads the current card.
  static std::shared_ptr<state::Card> Mina() {
    return state::ThePlayer().cafe->cards->FindCardByMasterId(kMina);
  }
  // Calls the button's click directly, so the card need not be scrolled into view. No frame runs
  // here; the caller must let the game step before it expects a reaction.
  static void TapOnMina() {
    for (const ClerkCard* view : TheWorld().FindComponents<ClerkCard>()) {
      if (view->Card().card_id == kMina) return view->Button().click();
    }
    ADD_FAILURE() << "the list doesn't show the card of Mina";
  }
  static bool DoesMinaWork() {
    const auto team = state::ThePlayer().decks->GetCafeDeckCards();
    // A team can have empty places, which are null here, so each card is checked before its id is
    // read.
    return std::ranges::any_of(team, [](const auto& card) { return card && card->card_id == kMina; });
  }
  void WaitFor(state::Scene scene) {
    // Waits for the curtain too, since the scene may already be the new one while the change is
    // still being shown.
    Wait([=] { return TheGame::CurrentScene() == scene && !Curtain::IsChanging(); });
  }
  // What the avatar wears, as the server knows it.
  std::vector<wire::Id<wire::AvatarCostume>> Worn() {
    // Asks the server first. Otherwise the list could contain clothes that were chosen but never
    // saved.
    Run([] { return AvatarApi::Get(); });
    std::vector<wire::Id<wire::AvatarCostume>> costumes;
    for (const auto& part : state::ThePlayer().avatar->parts) costumes.push_back(part->_avatar_costume_id);
    return costumes;
  }
};

TEST_F(OwnThingsTest, ATeamIsSavedOnLeaving) {
  Play("tap Button_Clerk\ntap Button_Cafe\nuntil DeckScreen(Clone)\nwait 3");
  TapOnMina();
  // Choosing her doesn't change the saved team yet, so what is found after leaving must come from
  // the saving.
  EXPECT_FALSE(DoesMinaWork());
  Play("wait 1\npress back");
  WaitFor(state::Scene::Cafe);
  EXPECT_TRUE(DoesMinaWork());
}

TEST_F(OwnThingsTest, ATeamIsSavedBeforeTheNextOneIsShown) {
  Play("tap Button_Clerk\ntap Button_Cafe\nuntil DeckScreen(Clone)\nwait 3");
  TapOnMina();
  // Turning to the next team must save this one, even though the screen isn't left.
  Play("wait 1\ntap Deck_Right\nwait 2");
  EXPECT_TRUE(DoesMinaWork());
}

TEST_F(OwnThingsTest, TheLastCrystalsRaiseTheHighestLevel) {
  // The game must know of the crystals, or it couldn't offer to use them.
  Run(ItemApi::GetList);
  const int before = Mina()->CurrentMaxLevel();
  Play("tap Button_Clerk\ntap Button_List\nuntil BookScreen(Clone)\nwait 3");
  TapOnMina();
  Play("tap Button_BreakLimit\ntap Button_Ok\ntap Button_Yes\nwait 6\ntap Button_Close\nwait 1");
  EXPECT_GT(Mina()->CurrentMaxLevel(), before);
}

TEST_F(OwnThingsTest, SavedClothesAreKept) {
  // With three more costumes the list needs a second page, which the test turns to below.
  OnServer([](server::Player& player) {
    for (const uint64_t more : {60000001, 60000003, 60000004})
      Give(player, wire::Wealth::AvatarCostumes, more, 1);
  });
  Run([] { return AvatarApi::GetAvatarCostume(); });
  const auto before = Worn();
  LeaveFor(ShowDressingRoom{});
  WaitFor(state::Scene::DressingRoom);
  // Goes to the second page, away to the parts and back to the clothes.
  Play("tap Clothes_Right\nwait 1\ntap Button_Parts\nwait 1\ntap Button_Clothes\nwait 1");
  EXPECT_EQ(TextOf("Label_ClothesPage"), "2/2") << "the list stays on its page";
  const auto choose_others = [this] {
    Play("wait 1");
    // Takes the last entry of the page by calling its click. The waits around it let the grid be
    // filled before and the choice be shown after.
    TheWorld().Find("Grid_Clothes")->children().back()->Get<Button>()->click();
    Play("wait 1");
  };
  choose_others();
  // Going back with unsaved clothes asks a question, and Button_No stays in the room. After
  // reverting, saving has nothing to do and must not open a window.
  Play(
      "tap ButtonBack\ntap Button_No\nwait 1\ntap Button_Revert\ntap Button_Yes\nwait 1\n"
      "tap ButtonSave\nwait 1");
  EXPECT_EQ(WindowPanel::OpenCount(), 0) << "without changes, there is no question whether to save";
  choose_others();
  // Once saved, the way back must lead to the café without another question.
  Play("tap ButtonSave\ntap Button_Yes\nwait 1\ntap ButtonBack");
  WaitFor(state::Scene::Cafe);
  EXPECT_NE(Worn(), before);
}

TEST_F(OwnThingsTest, ANewNameAndANewColourOfHairAreKept) {
  Run([] { return AvatarApi::GetAvatarCostume(); });
  const auto before = Worn();
  // The avatar's button is tapped while the name is still being edited, so leaving in this way
  // must keep the typed sign as well.
  Play("tap CafeName\nuntil Input_Cafe\nwait 1\ntap Input_Cafe\ntype ！\ntap Button_Avatar");
  WaitFor(state::Scene::DressingRoom);
  EXPECT_EQ(state::ThePlayer().user->status.cafe_name, "ブラメルデン！");
  Play(
      "wait 1\ntap Button_Parts\nwait 1\ntap Tab_Hair\nwait 1\ntap Colour1\nwait 1\n"
      "tap ButtonSave\ntap Button_Yes\nwait 1");
  EXPECT_NE(Worn(), before);
}

TEST_F(OwnThingsTest, AnItemIsUsedAfterAQuestion) {
  constexpr uint64_t kCrackers = 102;
  // All other items are set to 0, so that Button_Use belongs to this one.
  OnServer([](server::Player& player) {
    for (const auto* item : player.items.Everything())
      player.items.Change(*item)._num = item->_useable_id == kCrackers ? 2 : 0;
  });
  Run(ItemApi::GetList);
  const auto count = [] {
    return state::ThePlayer().inventory->GetCount(state::Wealth::ItemCafes, kCrackers);
  };
  Open(ShowItems{});
  // Declining must leave both. Only the second attempt uses one, and its second Button_Yes answers
  // the window that follows.
  Play("tap Button_Use\ntap Button_No\nwait 1");
  EXPECT_EQ(count(), 2);
  Play("tap Button_Use\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  EXPECT_EQ(count(), 1);
}

TEST_F(OwnThingsTest, AGreetedClerkCannotBeGreetedAgainAtOnce) {
  const Ref<CafeClerk> clerk = TheWorld().FindComponent<CafeClerk>();
  const auto friendship = [=] {
    const auto now = state::ThePlayer().cafe->cards->FindCardByMasterId(clerk->Card());
    // Pairs compare the level first and the points second. A clerk who rises from level 1 with 90
    // points to level 2 with 5 thus counts as more friendly.
    return std::pair(now->friendship, now->friendship_exp);
  };
  const auto before = friendship();
  // Calls the handler of the tap directly, so it doesn't matter where the clerk is walking.
  view->People().did_clerk_tap(clerk);
  WaitSeconds(2);
  const auto greeted = friendship();
  EXPECT_GT(greeted, before);
  view->People().did_clerk_tap(clerk);
  WaitSeconds(2);
  EXPECT_EQ(friendship(), greeted);
  EXPECT_EQ(WindowPanel::OpenCount(), 0) << "a tap that comes too early causes no message";
}

}  // namespace
}  // namespace game
