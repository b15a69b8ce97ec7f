// What the game knows of the player, apart from the café.

#include <fmt/format.h>

#include <atomic>
#include <cstdint>
#include <functional>
#include <iterator>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <utility>
#include <vector>

#include "base/receipt.h"
#include "engine/net/http.h"
#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/event_api.h"
#include "game/api/furniture_api.h"
#include "game/api/gacha_api.h"
#include "game/api/mission_api.h"
#include "game/api/other_api.h"
#include "game/api/purchaser_api.h"
#include "game/api/puzzle_api.h"
#include "game/api/reward_api.h"
#include "game/api/share_api.h"
#include "game/api/tutorial_api.h"
#include "game/api/uptension_api.h"
#include "game/api/user_api.h"
#include "server/answers/friends.h"
#include "server/rules/others.h"
#include "server/rules/wealth.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/deck_draft.h"
#include "state/cards/decks.h"
#include "state/common/random.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/friends/friends.h"
#include "state/gacha/gacha.h"
#include "state/missions/events.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "state/player/present_box.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/adventures.h"
#include "tests/game/new_start_test.h"
#include "tests/scripted_server.h"
#include "wire/json.h"
#include "wire/records.h"

namespace game {
namespace {

using state::ThePlayer;
using wire::Wealth;

// New players have presents of every kind, for some of which there is too little room.
void StartWithPresents(server::Api& api) {
  server::StartWithFullPantry(api);
  api.chance().Set(1);
  api.OnNewPlayer([](server::Player& player) {
    // Each row holds the kind, the id and the count of one present, and the loop below sends the
    // eleven rows one by one. Kinds that need no id, such as coins and gems, have 0 in its place.
    const std::tuple<Wealth, uint64_t, int32_t> kPresents[] = {
        {Wealth::Cards, 600, 2},        {Wealth::AvatarCostumes, 60000003, 1},
        {Wealth::Furnitures, 511, 3},   {Wealth::Foods, 1001, 9999},
        {Wealth::Dishes, 1005, 30},     {Wealth::Exps, 0, 200},
        {Wealth::EventPoints, 1, 1000}, {Wealth::ItemPuzzles, 1, 99},
        {Wealth::Coins, 0, 5000},       {Wealth::ItemCafes, 106, 2},
        {Wealth::Gems, 0, 5000}};
    for (const auto& [kind, what, count] : kPresents)
      server::SendPresent(player, wire::PresentRewardable::ManagementPresent, 0, kind, what, count);
    // These two requests are what the deeds "accepting a friend" (201) and "rejecting a friend"
    // (202) answer later.
    for (const uint64_t neighbour : {201, 202})
      server::AskToBeFriends(server::OpenOther(player, neighbour), player);
  });
}

// Puts line_ between the game and the server: the game sends its requests to line_, which passes
// them on and either returns the reply or drops it. Know() turns what the game holds afterwards
// into text.
class KnownPlayerTest : public NewStartTest {
 protected:
  // Members are built before this body runs, so line_ already has an address to hand out. The
  // address and the time are set before Start().
  KnownPlayerTest() : NewStartTest(StartWithPresents) {
    state::Server::SetLocalUrl(line_.Url());
    SetNow(*base::DateTime::Parse("2026-10-01 12:00"));  // during a festival
    Start();
  }

  Facts Know() const override;

  // Returns a copy, so the result stays valid when the list was a temporary or is changed by the
  // request that follows. The list must not be empty, because there would be no index to choose.
  template <typename List>
  static auto AnyOf(const List& list) {
    return std::begin(list)[static_cast<ptrdiff_t>(state::TheRandom().Below(std::size(list)))];
  }

  // One setting loses one reply at most, since the exchange in line_ reads and clears the flag in
  // a single step. It is declared before line_ and so outlives it, which the handler relies on.
  std::atomic<bool> loses_next_reply = false;  // the game then repeats its request

 private:
  // The request is posted before the flag is looked at. A lost reply therefore belongs to a
  // request that the server has already carried out, and the repetition shows whether it is
  // counted twice. The first character of the path is dropped, so "/a/b" is appended to the
  // server's address as "a/b".
  ScriptedServer line_{[this](const ScriptedServer::Request& request) {
    const auto reply = engine::HttpConnection().Post(ServerUrl() + request.path.substr(1), request.body);
    return loses_next_reply.exchange(false) ? ScriptedServer::Answer{.hang_up = true}
                                            : ScriptedServer::Ok(reply.bytes);
  }};
};

// Writes the state as separate lines of text, so that a difference between two moments can be read
// as single facts. State that isn't added here isn't covered by such a comparison.
KnownPlayerTest::Facts KnownPlayerTest::Know() const {
  Facts facts;
  // Joins the name and the values with spaces, in the order given: add("deck", 0, "あさ") gives
  // "deck 0 あさ". The leading name keeps equal numbers of different kinds apart, such as a puzzle
  // item 1 and a ticket 1.
  const auto add = [&](std::string_view name, const auto&... values) {
    std::string line(name);
    ((line += fmt::format(" {}", values)), ...);
    facts.insert(std::move(line));
  };
  // Wraps every record in a list of its own, so that each becomes one fact and a change in one
  // record leaves the lines of the others as they were.
  const auto add_records = [&](const auto& records) {
    for (const auto& record : records) facts.insert(wire::WriteJson({record}));
  };
  const state::Player& player = ThePlayer();
  const state::User::Status& status = player.user->status;
  add("profile", status.user_name, status.cafe_name, status.greeting);
  add("purse", status.coin, status.purchased_gem, status.free_gem, status.friend_point);
  add("level", status.cafe_level, status.cafe_exp, status.cafe_exp_next);
  add("bought", status.space_expansion_count, status.add_dish_stock_count);
  add("hearts", player.user->puzzle_stamina.value, player.user->puzzle_stamina.value_plus);
  add("helps", status.help_count);
  add("notebook", static_cast<int>(player.user->notebook));

  for (const auto& card : player.cafe->cards->Cards()) {
    add("card", card->card_id, card->user_card_id, card->level, card->level_exp, card->break_limit_count,
        card->friendship, card->friendship_exp, card->is_favorite, player.decks->IsTouchable(card->card_id));
  }
  // Every index below MaxCafeDeck() must have a team, because its name is read without asking
  // whether one was found.
  for (int i = 0; i < player.decks->MaxCafeDeck(); ++i) {
    add("deck", i, player.decks->FindCafeDeckByIndex(i)->_name);
    add_records(player.decks->GetDeckMemberByIndex(i));
  }
  add("at work", player.decks->GetCafeMainDeckIndex(), player.stages->puzzle_character_id);
  add_records(player.avatar->parts);
  add_records(player.avatar->owned_parts);

  const auto add_items = [&](std::string_view kind, const auto& items) {
    for (const auto& owned : items) add(kind, owned.item._id, owned.count);
  };
  add_items("puzzle item", player.inventory->puzzle_items);
  add_items("ticket", player.inventory->gacha_tickets);
  add_items("crystal", player.inventory->break_limit_items);
  add_items("café item", player.inventory->cafe_items);
  for (const auto& food : player.foods->All()) add("food", food->cafe_food_id, food->count);
  for (const auto& dish : player.cafe->dishes->GetStockItems())
    add("dish", dish->DishId(), dish->StockCount());
  for (const auto& owned : player.cafe->furniture->stock)
    add("furniture", owned.furniture_id, owned.count, owned.layout_count, owned.is_new);

  // A stage with a score of 0 gives no line, so it counts the same as a stage that isn't listed.
  for (const auto& [stage, score] : player.stages->HighScore())
    if (score > 0) add("score", stage, score);
  // Asks about every story in the master table, because the state is queried by id here; unread
  // ones leave no line.
  for (const auto& story : state::master::Table<wire::Adventure>())
    if (player.adventures->IsRead(story._id)) add("read", story._id);
  if (const auto festival = player.events->Running())
    add("festival", festival->event_id, festival->event_point);
  // WriteJson gets shared records here, so a shared copy is made of each present.
  for (const auto& present : player.present_box->Presents())
    add_records(std::vector{std::make_shared<wire::UserPresentbox>(present)});
  for (const auto& other : player.friends->GetPlayers())
    add("friend", other->account_id, other->player_name, static_cast<int>(other->friendship));
  return facts;
}

// Goes through the deeds in a fixed order, four times over, and expects no errors after each.
// Later rounds meet what earlier ones left behind, such as an emptied present box or a friendship
// that has ended, so a deed has to cope with a refusal.
TEST_F(KnownPlayerTest, ANewStartBringsNothingNew) {
  const state::Player& player = ThePlayer();
  const auto is_heads = [] { return state::TheRandom().Below(2) == 0; };
  int purchases = 0;
  // The server refuses some of them at times.
  const std::pair<std::string_view, std::function<void()>> deeds[] = {
      {"playing a puzzle",
       [&] {
         // Without a puzzle that has started there is nothing to continue or to finish, so a
         // refused start ends the deed.
         if (!Await(PuzzleApi::Start(1, "[1]"))) return;
         Await(PuzzleApi::Continue());
         const auto score = static_cast<int32_t>(state::TheRandom().Below(50'000));
         const auto result = Await(PuzzleApi::Result({._stage_id = 1, ._score = score}));
         // Only a better score is noted: after 30,000 a score of 20,000 or another 30,000 changes
         // nothing, while 45,000 replaces it.
         if (result->_before_high_score < score)
           player.stages->SetStageHighScore(1, score);  // as the ending does
       }},
      {"giving up a puzzle", [] { Await(PuzzleApi::Start(2, "[]")); }},
      {"buying hearts",
       [&] {
         if (!player.user->puzzle_stamina.IsMax()) Await(PuzzleApi::RecoverPuzzleStamina());
       }},
      {"choosing a partner",
       [&] { Await(PuzzleApi::SetPuzzleCard(AnyOf(player.cafe->cards->Cards())->user_card_id)); }},
      {"marking a card", [&] { Await(ClerkApi::SetFavorite(300, is_heads())); }},
      {"a limit break", [] { Await(ClerkApi::UpLimit(100)); }},
      {"greeting a clerk", [] { Await(ClerkApi::Touch(200)); }},
      {"changing a team",
       [&] {
         // The coin picks one of two teams, then the card to toggle, then the name. The draft is
         // sent as a whole, with its places.
         state::DeckDraft team;
         team.Select(is_heads());
         team.Toggle(is_heads() ? 300 : 500);
         team.SetName(is_heads() ? "あさ" : "よる");
         Await(ClerkApi::SetCafeDeck(team.Index(), team.Name(), team.AllPlaces()));
       }},
      {"choosing a team",
       [&] { Await(ClerkApi::SetMainDeck(player.decks->FindCafeDeckByIndex(is_heads())->_id)); }},
      {"dressing",
       [&] {
         const auto costume =
             AnyOf(player.avatar->OwnedFor(static_cast<int>(wire::AvatarSlot::Cloth)))->_avatar_costume_id;
         const auto worn = std::make_shared<wire::UserEquipAvatarCostume>();
         worn->_avatar_costume_id = costume;
         Await(AvatarApi::Set({worn}, {costume}));
       }},
      {"a draw",
       [&] {
         // The gachas come as lists within a list, so one choice picks the inner list and a second
         // one the draw in it.
         const auto gachas = state::GachasOf(is_heads() ? state::GachaTab::Rare : state::GachaTab::Ticket);
         Await(GachaApi::Draw(AnyOf(AnyOf(gachas)).id));
       }},
      {"exchanging furniture",
       [&] {
         // Furniture 511 is among the presents, so there may be none yet. Pieces that stand in the
         // café aren't free and can't be exchanged.
         const auto* owned = player.cafe->furniture->FindOwned(511);
         if (owned && owned->FreeCount() > 0) Await(FurnitureApi::Exchange(511, 1));
       }},
      {"buying gems",
       [&] {
         // Each purchase gets a new number, t1 to t4 over the four rounds. It is fixed before the
         // request is sent, so a repetition after a lost reply carries the same receipt.
         const std::string pack = std::string(wire::values::ProductIdPrefix::Googleplay) + "1";
         Await(PurchaserApi::Purchase(base::WriteReceipt({pack, fmt::format("t{}", ++purchases)}), 0));
       }},
      {"a present",
       [&] {
         // The box can be empty here, since a later deed of the previous round asks for everything
         // in it.
         const auto& presents = player.present_box->Presents();
         if (!presents.empty()) Await(RewardApi::ReceiveFromPresentBox(AnyOf(presents)._id));
       }},
      {"all presents", [] { Await(RewardApi::ReceiveAllFromPresentBox()); }},
      {"using items",
       [] {
         Await(EventApi::StartByItem(103));
         Await(UptensionApi::StartByItem(102));
         Await(UserApi::RecoverHelpCount(106));
       }},
      {"enlarging the stock", [] { Await(UserApi::AddDishStock()); }},
      {"looking at the missions", [] { Await(MissionApi::GetMissionList(Cup::Hidden)); }},
      {"reading", [&] { Await(AdventureApi::Read(1 + state::TheRandom().Below(10))); }},
      {"a tutorial", [] { Await(TutorialApi::Achieve(wire::AchievedTutorial::Help)); }},
      {"asking to be friends", [] { Await(OtherApi::FriendRequest(204)); }},
      {"withdrawing that", [] { Await(OtherApi::FriendRequestRemove(204)); }},
      {"accepting a friend", [] { Await(OtherApi::FriendRequestAccept(201)); }},
      {"rejecting a friend", [] { Await(OtherApi::FriendRequestReject(202)); }},
      {"ending a friendship", [] { Await(OtherApi::FriendRemove(201)); }},
      {"reporting a share", [] { EXPECT_TRUE(Await(ShareApi::Add())); }},
      {"helping next door", [] { Await(ClerkApi::TouchNpcClerk()); }},
      {"a new name", [&] { Await(UserApi::ProfileUpdate(is_heads() ? "ことり" : "こねこ", "みなと", "")); }},
  };

  // The fixed seed makes each run choose the same cards, scores and names, so a failure can be
  // repeated.
  state::TheRandom().Seed(1);
  for (int round = 0; round < 4; ++round) {
    for (const auto& [name, act] : deeds) {
      // Rounds 1 and 3 lose a reply, rounds 0 and 2 don't. In a deed with several requests, such
      // as "using items", just the first reply is lost.
      loses_next_reply = round % 2 == 1;
      act();
      // Some deeds send nothing, for instance when the hearts are full. The flag would then still
      // be set and would hit a request outside the deed.
      loses_next_reply = false;
      EXPECT_EQ(Errors(), "") << "after " << name;
    }
  }
}

}  // namespace
}  // namespace game
