/*
 * Declares the records for listing, requesting, accepting and removing friends and for finding
 * other players. There are two families, under api/friend and api/other, and their numbers
 * overlap: 1702, for example, is a removal in both. Requests with the same number still differ in
 * their address, but a reply is marked just by its number, as class_code. So no number here has
 * more than one REPLY, and the replies beside it are declared with UNMAPPED_REPLY; keep to this
 * when adding a type.
 */
#pragma once
// Friends and other players.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_friends.h"
#include "wire/structures/user_kitchen.h"

namespace wire {

// Never sent.
REQUEST(RequestFriendGetFriend, 1701, "api/friend/get_friend"){};
UNMAPPED_REPLY(ResponseFriendGetFriend, 1701) {
  WIRE(List<UserFriend>, friend_list);
};

// Never sent.
REQUEST(RequestFriendFriendRemove, 1702, "api/friend/friend_remove") {
  // The word struct in the argument of Id declares User on the spot if need be. Id stores just a
  // number, so the full type isn't needed here.
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendFriendRemove, 1702) {
  WIRE(List<UserFriend>, friend_list);
};

// Never sent.
REQUEST(RequestFriendFriendRequest, 1703, "api/friend/friend_request") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendFriendRequest, 1703) {
  // Holds friend requests, whereas the same name holds UserFriend records in the replies 1701,
  // 1702 and 1706. Code that handles one kind can't take the other.
  WIRE(List<UserFriendRequest>, friend_list);
};

// Never sent.
REQUEST(RequestFriendFriendRequestRemove, 1704, "api/friend/friend_request_remove") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendFriendRequestRemove, 1704) {
  WIRE(List<UserFriendRequest>, friend_list);
};

// Never sent.
REQUEST(RequestFriendFriendRequestReject, 1705, "api/friend/friend_request_reject") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendFriendRequestReject, 1705) {
  WIRE(List<UserFriendRequest>, friend_list);
};

// Never sent.
REQUEST(RequestFriendFriendRequestAccept, 1706, "api/friend/friend_request_accept") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendFriendRequestAccept, 1706) {
  WIRE(List<UserFriend>, friend_list);
};

// Never sent.
REQUEST(RequestFriendOuting, 1707, "api/friend/outing") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseFriendOuting, 1707) {
  WIRE(std::shared_ptr<UserCafe>, user_cafe_data);
  WIRE(List<UserCafeFurniture>, user_cafe_furniture_list);
  WIRE(List<UserCooking>, user_cooking_list);
};

// Has no reply type of its own: the one declared with 1701 belongs to api/friend and is unmapped.
// The lists of friends and requests are in ResponseOtherFriendList.
REQUEST(RequestOtherGetList, 1701, "api/other/get_list"){};

REQUEST(RequestOtherFriendRemove, 1702, "api/other/friend_remove") {
  // Named differently from target_user_id in the requests around it. The key is part of the
  // request body, so the two names can't be swapped.
  WIRE(Id<struct User>, friend_user_id);
};
UNMAPPED_REPLY(ResponseOtherFriendRemove, 1702) {
  WIRE(List<UserFriend>, friend_list);
};

REQUEST(RequestOtherFriendRequest, 1703, "api/other/friend_request") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseOtherFriendRequest, 1703) {
  WIRE(List<UserFriendRequest>, friend_list);
};

REQUEST(RequestOtherFriendRequestRemove, 1704, "api/other/friend_request_remove") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseOtherFriendRequestRemove, 1704) {
  WIRE(List<UserFriendRequest>, friend_list);
};

REQUEST(RequestOtherFriendRequestReject, 1705, "api/other/friend_request_reject") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseOtherFriendRequestReject, 1705) {
  WIRE(List<UserFriendRequest>, friend_list);
};

REQUEST(RequestOtherFriendRequestAccept, 1706, "api/other/friend_request_accept") {
  WIRE(Id<struct User>, target_user_id);
};
UNMAPPED_REPLY(ResponseOtherFriendRequestAccept, 1706) {
  WIRE(List<UserFriend>, friend_list);
};

REQUEST(RequestOtherGetNonFriend, 1707, "api/other/get_non_friend"){};
REPLY(ResponseOtherGetNonFriend, 1707) {
  WIRE(List<Other>, other_list);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

REQUEST(RequestOtherSearch, 1708, "api/other/search") {
  WIRE(std::string, user_token);
};
REPLY(ResponseOtherSearch, 1708) {
  // A single player, not a list. The pointer is null until a value is read into it, so check it
  // before use.
  WIRE(std::shared_ptr<Other>, other_data);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

// Sent along with other replies.
REPLY(ResponseOtherFriendList, 1709) {
  // Each of the five lists can be absent by itself. Test a list with its bool operator, not with
  // empty(), before replacing what is already held.
  WIRE(List<Other>, other_list);
  WIRE(List<UserFriend>, user_friend_list);
  WIRE(List<UserFriendRequest>, user_friend_request_list);
  WIRE(List<OtherFriendRequest>, other_friend_request_list);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

}  // namespace wire
