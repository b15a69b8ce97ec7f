#include "game/api/clerk_api.h"

#include "game/net/analytics_controller.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/deck_info.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/api/clerk.h"
#include "wire/json.h"

namespace game::ClerkApi {

using AnalyticsController::SpendCategory;

Outcome GetList(Done didEnd) {
  return Send(wire::RequestClerkGetList{}, false, didEnd);
}

Outcome SetFavorite(wire::Id<wire::Card> cardId, bool isFavorite, Done didEnd) {
  return Send(wire::RequestClerkSetFavorite{cardId, isFavorite}, true, didEnd);
}

Outcome AlreadyRead(wire::Id<wire::Card> cardId, Done didEnd) {
  return Send(wire::RequestClerkAlreadyRead{cardId}, true, didEnd);
}

Outcome UpLimit(wire::Id<wire::Card> cardId, DidSucceed didEnd) {
  return Send(wire::RequestClerkUpLimit{cardId}, true, didEnd);
}

Outcome GetCafeDeck(Done didEnd) {
  return Send(wire::RequestClerkGetCafeDeck{}, false, didEnd);
}

Outcome SetCafeDeck(int index, std::string name, const std::vector<wire::Id<wire::UserCard>>& userCardIds,
                    const std::vector<wire::Id<wire::Card>>& masterCardIds, Done didEnd) {
  const DeckInfo& decks = *GameDataInfo::Inst().Deck;
  const auto deck = decks.GetCafeDeckByIndex(index);
  const uint64_t deck_id = deck ? uint64_t{deck->_id} : 0;
  const auto places = decks.GetDeckMemberByIndex(index);
  std::vector<wire::AnyRecord> members;
  for (size_t i = 0; i < userCardIds.size(); ++i) {
    const uint64_t place_id = i < places.size() ? uint64_t{places[i]->_id} : 0;
    members.push_back(std::make_shared<wire::UserCafeDeckMember>(
        wire::UserCafeDeckMember{place_id, deck_id, userCardIds[i], masterCardIds[i]}));
  }
  return Send(wire::RequestClerkSetCafeDeck{deck_id, std::move(name), wire::WriteJson(members)}, true,
              didEnd);
}

Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deckId, Done didEnd) {
  return Send(wire::RequestClerkSetMainDeck{deckId}, true, didEnd);
}

Outcome Touch(wire::Id<wire::Card> masterCardId, std::function<void(bool, int)> didEnd) {
  return Send<wire::ResponseClerkTouch>(wire::RequestClerkTouch{masterCardId}, true, [=](const auto& reply) {
    if (!reply || !reply->_user_card_data) return Tell(didEnd, false, 0);
    const wire::UserCard& news = *reply->_user_card_data;
    GameDataCafeCharacterInfo& cards = *GameDataInfo::Inst().CafeInfo->CharaData;
    const auto before = cards.GetMasterData(news._card_id);
    const bool is_risen = before && news._friendship_lv > before->Intimacy;
    const bool is_grown = is_risen || (before && news._friendship_exp != before->IntimacyExp);
    Tell(didEnd, is_grown, is_risen ? news._friendship_lv : 0);

    AnalyticsController::SendSpend(SpendCategory::HelpMyClerk, "親密度タッチ");
    cards.UpdateData(news);
    GameDataInfo::Inst().User->UpdateTimeData(reply->_user_data.get());
    GameDataInfo::Inst().Deck->UpdateDataLockTime(reply->_user_cafe_card_touch_lock_list);
  });
}

Outcome TouchOther(wire::Id<wire::User> userId, wire::Id<wire::UserCard> cardId, Done didOk,
                   Done didNotEnough) {
  return Send<wire::ResponseClerkTouchOther>(
      wire::RequestClerkTouchOther{userId, cardId}, true, [=](const auto& reply) {
        if (reply.code != 0) return Tell(didNotEnough);
        AnalyticsController::SendSpend(SpendCategory::HelpOtherClerk, "親密度お手伝い");
        Tell(didOk);
      });
}

Outcome TouchNpcClerk(Done didOk, Done didNotEnough) {
  return Send<wire::ResponseClerkTouchNpcClerk>(wire::RequestClerkTouchNpcClerk{}, true,
                                                [=](const auto& reply) {
                                                  if (!reply) return Tell(didNotEnough);
                                                  Tell(didOk);
                                                });
}

}  // namespace game::ClerkApi
