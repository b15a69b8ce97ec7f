// Rules for every request that changes something: it is done exactly once, for the player who sent it and
// with that player's things and money, or not at all.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <cstdint>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "base/receipt.h"
#include "base/text.h"
#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::FurnitureCategory;

// Everything that a player has, as text.
std::string Belongings(Phone& phone) {
  // One line is written for each request below, in this order.
  // FromAFriendChangesOnlyTheHelpedThing refers to lines by their index (0 is the café, 3 the
  // clerks), so inserting or moving a request means correcting the numbers there.
  std::string all;
  const auto note = [&](const auto& request) {
    EXPECT_EQ(phone.Try(request), ResponseCode::BaseSuccess) << phone.path;
    // Without this, the comparison would also cover the time and tokens at the head of each reply,
    // which aren't belongings.
    phone.records.erase(phone.records.begin(), phone.records.begin() + 2);  // time and tokens
    all += wire::WriteReply(phone.records) + "\n";
  };
  note(wire::RequestCafeLoad{});
  note(wire::RequestTrayServiceGetList{});
  note(wire::RequestItemGetList{});
  note(wire::RequestClerkGetList{});
  note(wire::RequestClerkGetCafeDeck{});
  note(wire::RequestAvatarGet{});
  note(wire::RequestAvatarGetAvatarCostume{});
  note(wire::RequestPuzzleGet{});
  note(wire::RequestRewardGetList{});
  note(wire::RequestUserGetAssist{});
  note(wire::RequestTutorialGetList{});
  note(wire::RequestAdventureGetList{});
  note(wire::RequestPurchaseGet{});
  return all;
}

// Ids of one player's things, for use in requests.
struct Things {
  wire::Id<wire::UserCafeFurniture> stove, free_stove, counter, chair;
  wire::Id<wire::UserCooking> cooking;
  wire::Id<wire::UserCard> card;
  wire::Id<wire::UserCafeDeck> deck;
  wire::Id<wire::UserPresentbox> present;

  // Asks the server for the ids, so the player must already have a stove, a dish cooking, a card,
  // two teams and a present. Town sends the present; the rest comes with a new player.
  explicit Things(Phone& phone) {
    const auto cafe = phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
    for (const auto& piece : cafe->_user_cafe_furniture_list) {
      const int32_t category = TestTables().furniture.Get(piece->_furniture_id)._category;
      // The first stove found becomes stove, and a later one free_stove. With three stoves,
      // free_stove would be the last of them. For the counter and the chair, too, the last one
      // found is kept.
      if (FurnitureCategory::Stove == category) (stove ? free_stove : stove) = piece->_id;
      if (FurnitureCategory::CateringTable == category) counter = piece->_id;
      if (FurnitureCategory::Chair == category) chair = piece->_id;
    }
    cooking = cafe->_user_cooking_list[0]->_id;
    card = phone.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list[0]->_id;
    // The second team is taken, so a player with only one would make this read past the end of the
    // list.
    deck = phone.Ask<wire::ResponseClerkGetCafeDeck>(wire::RequestClerkGetCafeDeck{})
               ->_user_cafe_deck_list[1]
               ->_id;
    present =
        phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{})->_user_presentbox_list[0]->_id;
  }
};

// Writes a JSON list with a single piece; doubled braces stand for plain ones in the format.
// Piece(0, 201, 0, 0) gives
// [{"id":0,"furniture_id":201,"position_x":0,"position_y":0,"direction":1}]. A piece to buy has id
// 0 and a furniture number, while a piece already owned has its own id and furniture 0.
std::string Piece(wire::Id<wire::UserCafeFurniture> id, int furniture, int x, int y) {
  return fmt::format(R"([{{"id":{},"furniture_id":{},"position_x":{},"position_y":{},"direction":1}}])", id,
                     furniture, x, y);
}

// One request that the tests below try in several situations. It must succeed for a player of a
// new Town, because each test that uses the table builds a Town for every case and starts from
// there.
struct Case {
  const char* name;
  // Sends the request from the given phone. The things may belong to another player, which is how
  // ChangesOnlyTheSendersThings tries to use them from outside.
  std::function<ResponseCode(Phone&, const Things&)> ask;
  bool names_things = false;                           // uses ids of things that belong to a player
  // The exact code expected once the player has been stripped of money and goods. A case left at
  // success is skipped by ChangesNothingIfThePlayerCannotPay, so a request that costs something
  // has to name its code here.
  ResponseCode when_poor = ResponseCode::BaseSuccess;  // success: it is free
};

const ResponseCode kNoCoins = ResponseCode::BaseNotEnoughCoin, kNoGems = ResponseCode::BaseNotEnoughGem;
const Case kCases[] = {
    {"buy a chair",
     [](auto& p, auto&) {
       // Of the three lists, the first moves pieces, the second buys them and the third removes
       // them, as the cases up to "remove a chair" show.
       return p.Try(wire::RequestCafeSave{4000001, 5000000, "[]", Piece(0, 201, 0, 0), "[]"});
     },
     false, kNoCoins},
    {"buy a chair for gems",
     [](auto& p, auto&) {
       return p.Try(wire::RequestCafeSave{4000001, 5000000, "[]", Piece(0, 205, 0, 0), "[]"});
     },
     false, kNoGems},
    {"move a chair",
     [](auto& p, auto& t) {
       return p.Try(wire::RequestCafeSave{4000001, 5000000, Piece(t.chair, 0, 0, 0), "[]", "[]"});
     },
     true},
    {"remove a chair",
     [](auto& p, auto& t) {
       return p.Try(wire::RequestCafeSave{4000001, 5000000, "[]", "[]", Piece(t.chair, 0, 0, 0)});
     },
     true},
    {"a larger café", [](auto& p, auto&) { return p.Try(wire::RequestCafeAddCafeSpace{}); }, false, kNoCoins},
    {"cook",
     [](auto& p, auto& t) {
       // The poor player keeps one of each food, so this also shows that having some of it isn't
       // enough.
       return p.Try(wire::RequestCookingSet{t.free_stove, 1002});
     },
     true, ResponseCode::BaseNotEnoughFood},
    {"take it off", [](auto& p, auto& t) { return p.Try(wire::RequestCookingGet{t.cooking}); }, true},
    {"give it away", [](auto& p, auto& t) { return p.Try(wire::RequestCookingDiscard{t.cooking}); }, true},
    {"serve it",
     [](auto& p, auto& t) {
       return p.Try(wire::RequestTrayServiceSetFromCooking{t.counter, t.cooking, 2});
     },
     true},
    {"serve from stock",
     [](auto& p, auto& t) {
       // Four dishes are asked for on purpose: the poor player has three left, one too few.
       return p.Try(wire::RequestTrayServiceSetFromStock{t.counter, 1002, 4});
     },
     true, ResponseCode::BaseNotEnoughDish},
    {"clear a counter", [](auto& p, auto& t) { return p.Try(wire::RequestTrayServiceDiscard{t.counter}); },
     true},
    {"empty the stock", [](auto& p, auto&) { return p.Try(wire::RequestCookingStockDiscard{1002}); }},
    {"more room in stock", [](auto& p, auto&) { return p.Try(wire::RequestUserAddDishStock{}); }, false,
     kNoGems},
    {"draw", [](auto& p, auto&) { return p.Try(wire::RequestGachaDraw{2}); }, false, kNoGems},
    {"buy gems",
     [](auto& p, auto&) {
       const std::string pack(wire::values::ProductIdPrefix::Googleplay);
       return p.Try(wire::RequestPurchasePurchaseAndroid{base::WriteReceipt({pack + "3", "a1"}), 0});
     }},
    {"more helps", [](auto& p, auto&) { return p.Try(wire::RequestUserRecoveryAssist{0}); }, false, kNoGems},
    {"up-tension", [](auto& p, auto&) { return p.Try(wire::RequestUptensionStartByItem{102}); }, false,
     ResponseCode::BaseNotEnoughItem},
    {"play",
     [](auto& p, auto&) {
       return p.Try(wire::RequestPuzzleStart{1, "[2]"});
     },
     false, ResponseCode::BaseNotEnoughFriendPoint},
    {"choose a partner", [](auto& p, auto& t) { return p.Try(wire::RequestPuzzleSetPuzzleCard{t.card}); },
     true},
    {"touch", [](auto& p, auto&) { return p.Try(wire::RequestClerkTouch{200}); }},
    {"choose a team", [](auto& p, auto& t) { return p.Try(wire::RequestClerkSetMainDeck{t.deck}); }, true},
    {"fill a team",
     [](auto& p, auto& t) {
       return p.Try(wire::RequestClerkSetCafeDeck{t.deck, "よる",
                                                  fmt::format(R"([{{"id":0,"user_card_id":{}}}])", t.card)});
     },
     true},
    {"help", [](auto& p, auto&) { return p.Try(wire::RequestCookingTouchNpcCooking{}); }},
    {"take a present", [](auto& p, auto& t) { return p.Try(wire::RequestRewardReceive{t.present}); }, true},
    {"take all presents", [](auto& p, auto&) { return p.Try(wire::RequestRewardReceiveAll{}); }},
    {"exchange furniture",
     [](auto& p, auto&) {
       // Town gives each player one spare piece of furniture 508 for this. The poor player has no
       // piece that isn't placed, and the refusal is then about the request, not about a lack of
       // money.
       return p.Try(wire::RequestFurnitureExchange{508, 1});
     },
     false, ResponseCode::BaseInvalidRequestParam},
    {"another name",
     [](auto& p, auto&) {
       return p.Try(wire::RequestUserProfileUpdate{"ゆの", "", ""});
     }},
};

// Two players who can afford everything, with one present each.
struct Town {
  // The world and both phones exist before this body runs, as members are initialised first.
  Town() {
    for (Phone* phone : {&mina, &yuno}) {
      world.Change(*phone, [](Player& player) {
        wire::User& user = player.user.Change();
        user._coin = user._free_gem = 10'000;
        // One item, for "up-tension"; the poor player has it taken away again.
        Give(player, wire::Wealth::ItemCafes, 102, 1);
        Give(player, wire::Wealth::Furnitures, 508, 1);
        // Things reads the first present in the list, so without this one it couldn't be built.
        SendPresent(player, wire::PresentRewardable::ManagementPresent, 0, wire::Wealth::Coins, 0, 100);
      });
    }
  }

  // The world must stay above the phones: members are initialised in the order of declaration, and
  // both players are created in it.
  World world;
  Phone mina = world.NewPlayer(), yuno = world.NewPlayer();
};

TEST(EveryRequest, IsExecutedOnceEvenIfRepeated) {
  for (const Case& c : kCases) {
    std::string once, twice;
    // The request runs in two separate towns, and only in the second is it sent again. If the
    // repetition did anything, such as taking the price twice, the belongings of the two would
    // differ at the end.
    for (std::string* outcome : {&once, &twice}) {
      Town town;
      const Things things(town.mina);
      EXPECT_EQ(c.ask(town.mina, things), ResponseCode::BaseSuccess) << c.name;
      // The first two records are left out, as in Belongings, so only the answer proper is
      // compared. It is kept as text because Repeat replaces the records.
      const std::string answer = wire::WriteReply({town.mina.records.begin() + 2, town.mina.records.end()});
      if (outcome == &twice) {
        EXPECT_EQ(town.mina.Repeat(), ResponseCode::BaseSuccess) << c.name;
        EXPECT_EQ(wire::WriteReply({town.mina.records.begin() + 2, town.mina.records.end()}), answer)
            << c.name;
      }
      // The token belongs to one player of one town, so it would differ between the two runs. It
      // is cut out of the text before they are compared.
      const std::string token =
          town.mina.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data->_user_token;
      *outcome = base::Replace(Belongings(town.mina), token, "");
    }
    EXPECT_EQ(once, twice) << c.name;
  }
}

TEST(EveryRequest, ChangesOnlyTheSendersThings) {
  for (const Case& c : kCases) {
    Town town;
    const Things things(town.mina);
    const std::string yunos = Belongings(town.yuno), minas = Belongings(town.mina);
    // Here yuno sends mina's ids with her own session. She must be refused, and neither of them
    // may lose or gain anything.
    if (c.names_things) {
      EXPECT_NE(c.ask(town.yuno, things), ResponseCode::BaseSuccess) << c.name;
      EXPECT_EQ(Belongings(town.yuno), yunos) << c.name;
      EXPECT_EQ(Belongings(town.mina), minas) << c.name;
    }
    // Now mina's request claims to come from yuno. It must still succeed for mina, whose session
    // it uses, and leave yuno's things alone. Mina's own belongings aren't compared after this,
    // since the request does change them.
    town.mina.common._user_id = town.yuno.account._user_id;
    EXPECT_EQ(c.ask(town.mina, things), ResponseCode::BaseSuccess) << c.name;
    EXPECT_EQ(Belongings(town.yuno), yunos) << c.name;
  }
}

TEST(EveryRequest, FromAFriendChangesOnlyTheHelpedThing) {
  Town town;
  const Things things(town.mina);
  const auto minas_id = town.mina.account._user_id;
  // Gives yuno something to help with, as a stove that isn't cooking can't be helped.
  EXPECT_EQ(town.mina.Try(wire::RequestCookingSet{things.free_stove, 1002}), ResponseCode::BaseSuccess);
  const auto staff =
      town.yuno.Ask<wire::ResponseClerkGetOtherCafeDeck>(wire::RequestClerkGetOtherCafeDeck{minas_id});
  const auto ask = [&](const auto& request) {
    // The request is copied into the returned function, because the original is a temporary that
    // is gone by the time the loop below calls it.
    return [&phone = town.yuno, request] { return phone.Try(request); };
  };
  const struct {
    const char* name;
    std::function<ResponseCode()> ask;
    std::vector<size_t> changes;  // lines that change for the other player
  } actions[] = {
      {"visit", ask(wire::RequestCafeOtherLoad{minas_id}), {}},
      {"ask to be friends", ask(wire::RequestOtherFriendRequest{minas_id}), {}},
      {"help at a stove", ask(wire::RequestCookingHelp{things.free_stove, minas_id}), {0}},
      {"greet the staff", ask(wire::RequestClerkTouchOther{minas_id, staff->_other_card_list[0]->_id}), {3}},
      {"be friends no more", ask(wire::RequestOtherFriendRemove{minas_id}), {}},
  };
  // The actions share one town and build on each other, so "be friends no more" comes after the
  // request for friendship. Friend lists aren't part of Belongings, which is why these two change
  // no line.
  for (const auto& action : actions) {
    const std::string before = Belongings(town.mina);
    EXPECT_EQ(action.ask(), ResponseCode::BaseSuccess) << action.name;
    const std::string after = Belongings(town.mina);
    const auto old_lines = base::Split(before, '\n'), new_lines = base::Split(after, '\n');
    std::vector<size_t> changed;
    for (size_t i = 0; i < old_lines.size(); ++i) {
      // The lines are compared by position. If the new text had fewer of them, at would throw
      // instead of reading past the end.
      if (old_lines[i] != new_lines.at(i)) changed.push_back(i);
    }
    EXPECT_EQ(changed, action.changes) << action.name;
  }
}

TEST(EveryRequest, ChangesNothingIfThePlayerCannotPay) {
  for (const Case& c : kCases) {
    // Free requests have nothing to refuse.
    if (c.when_poor == ResponseCode::BaseSuccess) continue;
    Town town;
    town.world.Change(town.mina, [](Player& player) {
      wire::User& user = player.user.Change();
      user._coin = user._free_gem = user._friend_point = 0;
      for (const auto* item : player.items.Everything()) player.items.Change(*item)._num = 0;
      // Food and dishes are cut to a little, not to nothing: "cook" needs more than one of some
      // food, and "serve from stock" needs four dishes.
      for (const auto* food : player.foods.Everything()) player.foods.Change(*food)._num = 1;
      for (const auto* dish : player.dishes.Everything()) player.dishes.Change(*dish)._num = 3;
      // Makes the number owned equal to the number placed. With 5 owned and 3 placed, 3 remain and
      // none is spare, while the café itself stays as it was.
      for (const auto* piece : player.furniture.Everything())
        player.furniture.Change(*piece)._get_sum = piece->_set_sum;
      player.assist.Change()._daily_assist_count = 0;
      player.assist.Change()._last_assist_datetime = player.now;
    });
    // The ids are read after the player has become poor; that changes only numbers, so everything
    // Things looks for is still there.
    const Things things(town.mina);
    const std::string before = Belongings(town.mina);
    // The exact code matters: a refusal for some other reason would also leave the belongings
    // alone, but would say nothing about the price.
    EXPECT_EQ(c.ask(town.mina, things), c.when_poor) << c.name;
    EXPECT_EQ(Belongings(town.mina), before) << c.name;
  }
}

TEST(EveryRequest, NeedsTheTokensOfItsSession) {
  World world;
  Phone phone = world.NewPlayer();
  // A copy of the valid tokens, to return to after each attempt with wrong ones.
  const wire::RequestBase good = phone.common;
  const std::pair<const char*, const char*> cases[] = {{"", ""}, {"", "x"}, {"x", ""}, {"0123", "0123"}};
  for (const auto& [session, api] : cases) {
    phone.common._session_token = session;
    phone.common._api_token = api;
    EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseInvalidSessionToken)
        << session << "," << api;
  }
  phone.common = good;
  // The session token is valid here, so this shows that the other one is checked by itself.
  phone.common._api_token = "";
  EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseInvalidSessionToken);
  phone.common = good;
  // The refused requests before this haven't ended the session.
  EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseSuccess);
}

}  // namespace
}  // namespace server
