// Visits to other players' cafés.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/helps.h"
#include "server/rules/missions.h"
#include "server/rules/neighbours.h"
#include "server/rules/others.h"
#include "server/rules/trays.h"
#include "wire/api/avatar.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/footprint.h"
#include "wire/api/tray_service.h"

namespace server {
namespace {

using wire::Assistable;

wire::ResponseAvatarGetOther GetAvatar(Player& player, const wire::RequestAvatarGetOther& request) {
  // The list has to exist before AddCostumes appends to it.
  wire::ResponseAvatarGetOther reply{EmptyList<wire::OtherEquipAvatarCostume>()};
  AddCostumes(OpenOther(player, request._target_user_id), reply._other_equip_avatar_costume_list);
  return reply;
}

// Copies the staff of another café into two lists that belong together: the cards and their places
// in the deck. Only the fields named here reach the visitor.
wire::ResponseClerkGetOtherCafeDeck GetStaff(Player& player,
                                             const wire::RequestClerkGetOtherCafeDeck& request) {
  const Player& owner = OpenOther(player, request._target_user_id);
  wire::ResponseClerkGetOtherCafeDeck reply{EmptyList<wire::OtherCard>(),
                                            EmptyList<wire::OtherCafeDeckMember>()};
  for (const wire::UserCafeDeckMember* member : Staff(owner)) {
    const wire::UserCard* card = owner.cards.Find(member->_user_card_id);
    // Leaves the member out of both lists, so that each member in the reply has its card there
    // too.
    if (!card) continue;
    reply._other_card_list.push_back(
        std::make_shared<wire::OtherCard>(wire::OtherCard{._id = card->_id,
                                                          ._user_id = owner.id,
                                                          ._card_id = card->_card_id,
                                                          ._lv = card->_lv,
                                                          ._break_limit_count = card->_break_limit_count,
                                                          ._exp = card->_exp,
                                                          ._friendship_lv = card->_friendship_lv,
                                                          ._friendship_exp = card->_friendship_exp}));
    reply._other_cafe_deck_member_list.push_back(std::make_shared<wire::OtherCafeDeckMember>(
        wire::OtherCafeDeckMember{._id = member->_id,
                                  ._user_id = owner.id,
                                  ._user_cafe_deck_id = member->_user_cafe_deck_id,
                                  ._user_card_id = card->_id}));
  }
  return reply;
}

wire::ResponseTrayServiceGetOtherList GetTrays(Player& player,
                                               const wire::RequestTrayServiceGetOtherList& request) {
  // Not const as in GetStaff, because SetKitchen changes the owner's state before the trays are
  // read.
  Player& owner = OpenOther(player, request._target_user_id);
  SetKitchen(owner);
  wire::ResponseTrayServiceGetOtherList reply{EmptyList<wire::OtherTrayService>()};
  // The number of dishes is worked out for this moment by DishesLeft, while the other fields are
  // copied from the tray's record.
  for (const wire::UserTrayService* tray : owner.trays.Everything()) {
    reply._other_tray_service_list.push_back(std::make_shared<wire::OtherTrayService>(
        wire::OtherTrayService{._id = tray->_id,
                               ._user_cafe_furniture_id = tray->_user_cafe_furniture_id,
                               ._dish_id = tray->_dish_id,
                               ._tray_services_start_time = tray->_tray_services_start_time,
                               ._tray_services_end_time = tray->_tray_services_end_time,
                               ._num = DishesLeft(owner, *tray)}));
  }
  return reply;
}

wire::ResponseCafeOtherLoad LoadCafe(Player& player, const wire::RequestCafeOtherLoad& request) {
  Player& owner = OpenOther(player, request._target_user_id);
  // Called before the owner's furniture and cookings are copied, so the reply shows the state it
  // leaves.
  SetKitchen(owner);
  wire::ResponseCafeOtherLoad reply{._other_cafe_data = std::make_shared<wire::OtherCafe>(wire::OtherCafe{
                                        ._id = owner.cafe->_id,
                                        ._user_id = owner.id,
                                        ._floor_furniture_id = owner.cafe->_floor_furniture_id,
                                        ._wall_furniture_id = owner.cafe->_wall_furniture_id}),
                                    ._other_cafe_furniture_list = EmptyList<wire::OtherCafeFurniture>(),
                                    ._other_cooking_list = EmptyList<wire::OtherCooking>()};
  // The owner's records are copied into types meant for visitors. A field added to the player's
  // own record therefore stays hidden until it is named here.
  for (const wire::UserCafeFurniture* piece : owner.placed.Everything()) {
    reply._other_cafe_furniture_list.push_back(std::make_shared<wire::OtherCafeFurniture>(
        wire::OtherCafeFurniture{._id = piece->_id,
                                 ._user_id = owner.id,
                                 ._furniture_id = piece->_furniture_id,
                                 ._position_x = piece->_position_x,
                                 ._position_y = piece->_position_y,
                                 ._direction = piece->_direction,
                                 ._enabled_flag = piece->_enabled_flag}));
  }
  for (const wire::UserCooking* cooking : owner.cookings.Everything()) {
    // The number shown is the one SetFromCooking treats as the amount made.
    reply._other_cooking_list.push_back(std::make_shared<wire::OtherCooking>(
        wire::OtherCooking{._id = cooking->_id,
                           ._user_id = owner.id,
                           ._user_cafe_furniture_id = cooking->_user_cafe_furniture_id,
                           ._dish_id = cooking->_dish_id,
                           ._cooking_start_time = cooking->_cooking_start_time,
                           ._cooking_end_time = cooking->_cooking_end_time,
                           ._cooking_num = cooking->_cooking_add_num}));
  }
  // Players can load their own café this way, but that doesn't count as a visit for the missions.
  if (owner.id != player.id) Did(player, Deed::Visit, owner.id);
  return reply;
}

// Opens another player's café for helping.
Player& OpenNeedy(Player& player, wire::Id<wire::User> id) {
  // Unlike LoadCafe, the helping requests refuse the player's own café.
  RefuseIf(id == player.id, ResponseCode::BaseInvalidRequestParam);
  return OpenOther(player, id);
}

// The result of Find is dereferenced, so today's record for this kind must exist. Both callers
// come here only after NoteHelped has succeeded.
std::shared_ptr<wire::UserAssistableDetail> Today(Player& player, Assistable kind) {
  return player.assisted_today.Share(
      *player.assisted_today.Find(&wire::UserAssistableDetail::_assistable_type, static_cast<int32_t>(kind)));
}

// Speeds up one cooking in another café. The helper's side is noted in the player's records and
// the cooking is changed in the owner's, so two players are involved in one request.
wire::ResponseCookingHelp HelpCook(Player& player, const wire::RequestCookingHelp& request) {
  Player& owner = OpenNeedy(player, request._target_user_id);
  const auto queue =
      owner.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, request._other_cafe_furniture_id);
  // Takes the first cooking at this stove that is still going on. With ends at 10:00, 10:20 and
  // 10:40 in that order, a helper at 10:05 speeds up the second. One that ends exactly now counts
  // as done.
  const auto cooking = std::ranges::find_if(
      queue, [&](const wire::UserCooking* each) { return each->_cooking_end_time > player.now; });
  RefuseIf(cooking == queue.end(), ResponseCode::CookingNotHelpTime);
  // The id and the dish are copied because SpeedUp works on the owner's cookings, and the pointer
  // shouldn't be relied on after that.
  const wire::Id<wire::UserCooking> id = (*cooking)->_id;
  const auto dish = (*cooking)->_dish_id;
  HelpSomebody(player);
  // The order matters: the owner's cooking is touched only if NoteHelped has accepted the help. If
  // either says no, the refusal also takes back what HelpSomebody did.
  RefuseIf(!NoteHelped(player, Assistable::UserCookingsCookingHelp, id) ||
               !SpeedUp(owner, id, player.id, player.now),
           ResponseCode::CookingNotHelpTime);
  Did(player, Deed::HelpCook, dish);
  return {player.assist.Share(), Today(player, Assistable::UserCookingsCookingHelp), player.user.Share()};
}

wire::ResponseClerkTouchOther TouchOther(Player& player, const wire::RequestClerkTouchOther& request) {
  Player& owner = OpenNeedy(player, request._target_user_id);
  HelpSomebody(player);
  // The same pattern as in HelpCook: first the helper's note, then the change on the owner's side,
  // and a refusal if either fails.
  RefuseIf(!NoteHelped(player, Assistable::UserCardsClerkTouch, request._card_id) ||
               !GreetAsVisitor(owner, request._card_id, player.id, player.now),
           ResponseCode::BaseNotClerkTouchTime);
  // Two different ids: the request's _card_id finds the owner's card record, while the mission is
  // told the _card_id stored in that record, which names the kind of card.
  Did(player, Deed::HelpStaff, owner.cards.Get(request._card_id)._card_id);
  return {player.assist.Share(), player.user.Share(), Today(player, Assistable::UserCardsClerkTouch)};
}

wire::ResponseFootprintGetList GetFootprints(Player& player, const wire::RequestFootprintGetList&) {
  // Has to come before the footprints are read, so that the reply includes anything it adds.
  HearFromNeighbours(player);
  // AddNews sees this flag and appends the player's cookings to the reply.
  player.tells_cookings = true;  // the player reads here who has helped
  wire::ResponseFootprintGetList reply{player.footprints.All(), EmptyList<wire::Other>(),
                                       EmptyList<wire::OtherEquipAvatarCostume>()};
  std::vector<const Player*> visitors;
  for (const wire::UserFootprint* footprint : player.footprints.Everything()) {
    // A visitor who can't be found is left out of the two lists about visitors, but the footprint
    // itself stays in the reply. Comparing pointers is enough to drop duplicates as long as
    // FindOther gives the same object for the same player: footprints of A, B and A yield A and B.
    const Player* visitor = FindOther(player, footprint->_target_user_id);
    if (visitor && !std::ranges::count(visitors, visitor)) visitors.push_back(visitor);
  }
  for (const Player* visitor : visitors) {
    reply._other_list.push_back(AsOther(*visitor));
    // The costumes of all visitors go into one shared list.
    AddCostumes(*visitor, reply._other_equip_avatar_costume_list);
  }
  return reply;
}

}  // namespace

void AddVisits(Requests& requests) {
  requests.Add(GetAvatar);
  requests.Add(GetStaff);
  requests.Add(GetTrays);
  requests.Add(LoadCafe);
  requests.Add(HelpCook);
  requests.Add(TouchOther);
  requests.Add(GetFootprints);
}

}  // namespace server
