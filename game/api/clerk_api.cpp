#include "game/api/clerk_api.h"

#include "game/net/analytics_controller.h"
#include "state/cafe/cafe_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/api/clerk.h"
#include "wire/json.h"

namespace game::ClerkApi {

using AnalyticsController::SpendCategory;

Outcome GetList() {
  return Send(wire::RequestClerkGetList{}, false);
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
  return Send(wire::RequestClerkGetCafeDeck{}, false);
}

Outcome SetCafeDeck(int index, std::string name, const CafeClerkSelectModel::Places& places) {
  const DeckInfo& decks = *GameDataInfo::Inst().deck;
  const auto deck = decks.GetCafeDeckByIndex(index);
  const uint64_t deck_id = deck ? uint64_t{deck->_id} : 0;
  const auto known = decks.GetDeckMemberByIndex(index);
  std::vector<wire::AnyRecord> members;
  for (size_t i = 0; i < places.user_card_ids.size(); ++i) {
    const uint64_t place_id = i < known.size() ? uint64_t{known[i]->_id} : 0;
    members.push_back(std::make_shared<wire::UserCafeDeckMember>(
        wire::UserCafeDeckMember{place_id, deck_id, places.user_card_ids[i], places.card_ids[i]}));
  }
  return Send(wire::RequestClerkSetCafeDeck{deck_id, std::move(name), wire::WriteJson(members)});
}

Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deck) {
  return Send(wire::RequestClerkSetMainDeck{deck});
}

Outcome Touch(wire::Id<wire::Card> master_card_id, std::function<void(bool, int)> did_end) {
  return Send<wire::ResponseClerkTouch>(
      wire::RequestClerkTouch{master_card_id}, true, [=](const auto& reply) {
        if (!reply || !reply->_user_card_data) return Tell(did_end, false, 0);
        const wire::UserCard& news = *reply->_user_card_data;
        CafeCardInfo& cards = *GameDataInfo::Inst().cafe_info->cards;
        const auto before = cards.GetCardByMasterId(news._card_id);
        const bool is_risen = before && news._friendship_lv > before->friendship;
        const bool is_grown = is_risen || (before && news._friendship_exp != before->friendship_exp);
        Tell(did_end, is_grown, is_risen ? news._friendship_lv : 0);

        AnalyticsController::SendSpend(SpendCategory::HelpMyClerk, "親密度タッチ");
        cards.UpdateData(news);
        GameDataInfo::Inst().user->UpdateTimeData(reply->_user_data.get());
        GameDataInfo::Inst().deck->UpdateDataLockTime(reply->_user_cafe_card_touch_lock_list);
      });
}

Outcome TouchOther(wire::Id<wire::User> user_id, wire::Id<wire::UserCard> card_id, Done did_ok,
                   Done did_not_enough) {
  return Send<wire::ResponseClerkTouchOther>(
      wire::RequestClerkTouchOther{user_id, card_id}, true, [=](const auto& reply) {
        if (reply.code != 0) return Tell(did_not_enough);
        AnalyticsController::SendSpend(SpendCategory::HelpOtherClerk, "親密度お手伝い");
        Tell(did_ok);
      });
}

Outcome TouchNpcClerk(Done did_ok, Done did_not_enough) {
  return Send<wire::ResponseClerkTouchNpcClerk>(wire::RequestClerkTouchNpcClerk{}, true,
                                                [=](const auto& reply) {
                                                  if (!reply) return Tell(did_not_enough);
                                                  Tell(did_ok);
                                                });
}

}  // namespace game::ClerkApi
