/*
 * Describes the exchanges for staff cards, the café decks made of them, and touches on one's own
 * clerks, another user's or an NPC's. A deck is split into a UserCafeDeck and its
 * UserCafeDeckMember records, so both come back when decks are read or one is set. An action on
 * one of the user's cards returns that single UserCard, and the client has to fit it into the list
 * it got from GetList.
 */
#pragma once
// Staff cards and decks.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_cards.h"

namespace wire {

REQUEST(RequestClerkTouch, 1201, "api/clerk/touch") {
  WIRE(Id<struct Card>, card_id);
};
REPLY(ResponseClerkTouch, 1201) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserCard>, user_card_data);
  WIRE(List<UserCafeCardTouchLock>, user_cafe_card_touch_lock_list);
};

REQUEST(RequestClerkGetList, 1202, "api/clerk/get_list"){};
REPLY(ResponseClerkGetList, 1202) {
  WIRE(List<UserCard>, user_card_list);
};

REQUEST(RequestClerkSetFavorite, 1203, "api/clerk/set_favorite") {
  WIRE(Id<struct Card>, card_id);
  // The wanted value is sent, not a bare toggle, so repeating the request asks for the same state.
  WIRE(bool, favorite_flag);
};
REPLY(ResponseClerkSetFavorite, 1203) {
  WIRE(std::shared_ptr<UserCard>, user_card_data);
};

REQUEST(RequestClerkGetCafeDeck, 1204, "api/clerk/get_cafe_deck"){};
REPLY(ResponseClerkGetCafeDeck, 1204) {
  WIRE(List<UserCafeDeck>, user_cafe_deck_list);
  WIRE(List<UserCafeDeckMember>, user_cafe_deck_member_list);
  WIRE(List<UserCafeCardTouchLock>, user_cafe_card_touch_lock_list);
};

REQUEST(RequestClerkSetCafeDeck, 1205, "api/clerk/set_cafe_deck") {
  WIRE(Id<struct UserCafeDeck>, user_cafe_deck_id);
  WIRE(std::string, user_cafe_deck_name);
  // The members go out as JSON in a string but come back as a List, so the two directions need
  // different handling.
  WIRE(std::string, user_cafe_deck_member_data);  // JSON of its UserCafeDeckMember
};
REPLY(ResponseClerkSetCafeDeck, 1205) {
  WIRE(std::shared_ptr<UserCafeDeck>, user_cafe_deck_data);
  WIRE(List<UserCafeDeckMember>, user_cafe_deck_member_list);
};

REQUEST(RequestClerkUpLimit, 1206, "api/clerk/up_limit") {
  WIRE(Id<struct Card>, card_id);
};
REPLY(ResponseClerkUpLimit, 1206) {
  WIRE(std::shared_ptr<UserCard>, user_card_data);
  // Items come back beside the card, so both need refreshing after this call.
  WIRE(List<UserItem>, user_item_list);
};

REQUEST(RequestClerkGetOtherCafeDeck, 1207, "api/clerk/get_other_cafe_deck") {
  WIRE(Id<struct User>, target_user_id);
};
// Has cards and members but no deck record, whereas ResponseClerkGetCafeDeck has deck records and
// no cards.
REPLY(ResponseClerkGetOtherCafeDeck, 1207) {
  WIRE(List<OtherCard>, other_card_list);
  WIRE(List<OtherCafeDeckMember>, other_cafe_deck_member_list);
};

REQUEST(RequestClerkSetMainDeck, 1208, "api/clerk/set_main_deck") {
  WIRE(Id<struct UserCafeDeck>, user_cafe_deck_id);
};
// Answers with the User, not a UserCafeDeck, so deck records held by the client are not refreshed
// here.
REPLY(ResponseClerkSetMainDeck, 1208) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestClerkTouchOther, 1209, "api/clerk/touch_other") {
  WIRE(Id<struct User>, target_user_id);
  // The tag is UserCard, where RequestClerkTouch has Card for a member of the same name.
  WIRE(Id<struct UserCard>, card_id);
};
REPLY(ResponseClerkTouchOther, 1209) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserAssistableDetail>, user_assistable_detail_data);
};

REQUEST(RequestClerkAlreadyRead, 1210, "api/clerk/already_read") {
  WIRE(Id<struct Card>, card_id);
};
REPLY(ResponseClerkAlreadyRead, 1210) {
  WIRE(std::shared_ptr<UserCard>, user_card_data);
};

REQUEST(RequestClerkTouchNpcClerk, 1211, "api/clerk/touch_npc_clerk"){};
// Matches ResponseClerkTouchOther without the assistable detail; the request names no target
// either.
REPLY(ResponseClerkTouchNpcClerk, 1211) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(std::shared_ptr<User>, user_data);
};

}  // namespace wire
