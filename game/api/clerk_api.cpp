/*
 * Sends requests about staff cards, decks and friendship with clerks. Most pass their arguments
 * straight on. SetCafeDeck first combines the draft with the ids that the player's state already
 * holds, and Touch compares the clerk before and after the request.
 */
#include "game/api/clerk_api.h"

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "game/net/analytics.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "wire/api/clerk.h"
#include "wire/json.h"

namespace game::ClerkApi {

using Analytics::SpendCategory;

Outcome GetList() {
  return Send(wire::RequestClerkGetList{}, Cup::Hidden);
}

Outcome SetFavorite(wire::Id<wire::Card> card, bool is_favorite) {
  return Send(wire::RequestClerkSetFavorite{card, is_favorite});
}

Outcome AlreadyRead(wire::Id<wire::Card> card) {
  return Send(wire::RequestClerkAlreadyRead{card});
}

Outcome UpLimit(wire::Id<wire::Card> card) {
  return Send(wire::RequestClerkUpLimit{card});
}

Outcome GetCafeDeck() {
  return Send(wire::RequestClerkGetCafeDeck{}, Cup::Hidden);
}

Outcome SetCafeDeck(int index, std::string name, const state::DeckDraft::Places& places) {
  const state::Decks& decks = *state::ThePlayer().decks;
  const auto deck = decks.FindCafeDeckByIndex(index);
  // A deck that isn't in the player's state yet is sent with id 0.
  const uint64_t deck_id = deck ? uint64_t{deck->_id} : 0;
  const auto known = decks.GetDeckMemberByIndex(index);
  std::vector<wire::AnyRecord> members;
  for (size_t i = 0; i < places.user_card_ids.size(); ++i) {
    // Places keep the ids of the known members at the same index. With 3 known members and 5
    // places, the last two are sent with id 0.
    const uint64_t place_id = i < known.size() ? uint64_t{known[i]->_id} : 0;
    // Both id lists are read with one index, so card_ids must be at least as long as
    // user_card_ids.
    members.push_back(std::make_shared<wire::UserCafeDeckMember>(
        wire::UserCafeDeckMember{place_id, deck_id, places.user_card_ids[i], places.card_ids[i]}));
  }
  return Send(wire::RequestClerkSetCafeDeck{deck_id, std::move(name), wire::WriteJson(members)});
}

Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deck) {
  return Send(wire::RequestClerkSetMainDeck{deck});
}

OutcomeOf<Friendship> Touch(wire::Id<wire::Card> card) {
  const auto clerk = state::ThePlayer().cafe->cards->FindCardByMasterId(card);
  // Copied before the request, since the reply has reached the player's state by the time the
  // routine continues.
  const int level = clerk ? clerk->friendship : 0, exp = clerk ? clerk->friendship_exp : 0;
  const auto reply = co_await Ask<wire::ResponseClerkTouch>(wire::RequestClerkTouch{card});
  // Without a clerk to compare with, or a card in the reply, nothing counts as grown and no spend
  // is reported.
  if (!clerk || !reply || !reply->_user_card_data) co_return Friendship{};
  Analytics::SendSpend(SpendCategory::HelpMyClerk, "親密度タッチ");
  const wire::UserCard& news = *reply->_user_card_data;
  // A higher level counts as growth by itself, even if the experience happens to be the same
  // number: level 3 with 20 to level 4 with 20 gives a new level of 4.
  const bool is_risen = news._friendship_lv > level;
  co_return Friendship{is_risen || news._friendship_exp != exp, is_risen ? news._friendship_lv : 0};
}

Outcome TouchOther(wire::Id<wire::User> user, wire::Id<wire::UserCard> card) {
  const bool is_done = co_await Send(wire::RequestClerkTouchOther{user, card});
  if (is_done) Analytics::SendSpend(SpendCategory::HelpOtherClerk, "親密度お手伝い");
  co_return is_done;
}

Outcome TouchNpcClerk() {
  return Send(wire::RequestClerkTouchNpcClerk{});
}

}  // namespace game::ClerkApi
