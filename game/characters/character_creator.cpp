/*
 * Builds each character from a bare body, to which it adds a look, a behaviour and sometimes a
 * name plate. The public methods all begin with the private Add, which makes the body a child of
 * `people_` and puts it on its square. For customers the type of the order chooses the behaviour,
 * and the class of the order chooses the plate. Those who need the café's visits get the one
 * shared object.
 */
#include "game/characters/character_creator.h"

#include <cstdint>

#include "engine/ui/layouts.h"
#include "game/characters/cafe_avatar.h"
#include "game/characters/cafe_passer.h"
#include "game/characters/cafe_vip_customer.h"
#include "game/sound/character_voices.h"
#include "state/friends/other_player.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/step_order.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/others.h"

namespace game {
namespace {

using state::CustomerType;
using Whose = CafeNamePlate::Whose;

constexpr uint64_t kNeighbour = 1;

// A guest who stands for another player wears that player's figure. If no parts are known, he
// looks like a normal customer with the order's character_id, whatever the order's own type is.
CharacterLook LookOf(const state::OrderBase& order) {
  const auto* other = dynamic_cast<const state::OtherOrder*>(&order);
  if (other && !other->player->figure_parts.empty())
    return CharacterLook::Avatar(other->player->figure_parts);
  return CharacterLook::Customer(other ? CustomerType::Normal : order.type, order.character_id);
}

CafeCustomer& AddManners(Object& body, CustomerType type) {
  if (type == CustomerType::Takeout) return body.Add<CafeTakeoutCustomer>();
  if (type == CustomerType::Special) return body.Add<CafeSpecialCustomer>();
  if (type == CustomerType::Vip) return body.Add<CafeVipCustomer>();
  // Every type not named above ends up here, so a new type behaves as a normal customer until it
  // gets its own line.
  return body.Add<CafeNormalCustomer>();
}

}  // namespace

CafeCharacter& CharacterCreator::Add(state::Point square) {
  auto& body = *InstantiateAs<CafeCharacter>("characters/CafeCharacter", &people_);
  body.Init(map_, square);
  return body;
}

CafeNamePlate* CharacterCreator::AddPlate(CafeCharacter& body, CafeNamePlate::Whose whose,
                                          const std::string& name, const std::string& greeting) {
  // Callers must be ready for null: in a café without plates everything else still works.
  if (!name_plate_) return nullptr;
  // The copy gets the template's parent, not the character's, because a plate belongs to the
  // screen. It is switched on explicitly, as the template may be inactive.
  auto* plate = InstantiateAs<CafeNamePlate>(*name_plate_, name_plate_->parent());
  plate->object().SetActive(true);
  plate->Init(body, whose, name, greeting);
  return plate;
}

CafeCharacter& CharacterCreator::AddCustomer(const state::CafeVisitPtr& visit) {
  const state::OrderBase& order = *visit->order;
  CafeCharacter& body = Add(order.start_point);
  CafeCustomer& customer = AddManners(body.object(), order.type);
  customer.Init(map_, visits_, visit);
  if (const auto* step = dynamic_cast<const state::StepOrder*>(&order)) {
    // The cast relies on AddManners: a StepOrder must have the type Special or Vip, for which it
    // adds this class or one derived from it. The plate is only stored here, and Visit shows it
    // after the announcement.
    static_cast<CafeSpecialCustomer&>(customer).plate = AddPlate(
        body, step->IsVip() ? Whose::Vip : Whose::SpecialCustomer, step->customer_name, step->order_message);
  } else if (const auto* other = dynamic_cast<const state::OtherOrder*>(&order)) {
    const state::OtherPlayer& player = *other->player;
    // Shown at once, unlike the plate of a special customer. It still can't be seen before the
    // figure, since the plate checks its owner's visibility in each frame.
    if (auto* plate = AddPlate(body, Whose::Player, player.player_name, player.message)) plate->Show();
    body.EnableTouch(true);
  }
  // Has to come last: it starts the visit, which uses the plate and what Init stored.
  customer.SetOut(LookOf(order));
  return body;
}

void CharacterCreator::AddPasser(state::Passer passer) {
  // The way must have at least one step, because its first square is where the body is placed.
  CafeCharacter& body = Add(passer.way.front().square);
  auto& walker = body.object().Add<CafePasser>();
  walker.Go(std::move(passer));
}

CafeClerk& CharacterCreator::AddClerk(state::Point square, wire::Id<wire::Card> card,
                                      wire::Id<wire::UserCard> owners_card) {
  const auto* row = state::master::Find(card);
  CafeCharacter& body = Add(square);
  auto& clerk = body.object().Add<CafeClerk>();
  if (row) body.Looks().Init(CharacterLook::Clerk(row->_character_asset_id));
  clerk.Init(map_, visits_);
  clerk.Employ(card, owners_card);
  clerk.Work();
  return clerk;
}

void CharacterCreator::AddAvatar(state::Point square) {
  CafeCharacter& body = Add(square);
  body.Looks().Init(CharacterLook::Avatar(state::ThePlayer().avatar->GetParts()));
  // In another player's café the avatar gets no CafeAvatar component, so it neither works nor
  // listens to touch.
  if (!state::ThePlayer().visit->IsHome()) return body.FaceFront();
  auto& avatar = body.object().Add<CafeAvatar>();
  avatar.Init(map_, visits_);
  avatar.ListenToTouch();
  avatar.Work();
}

CafeCharacter& CharacterCreator::AddOwner(state::Point square) {
  const state::VisitedCafe& cafe = *state::ThePlayer().visit;
  const bool is_neighbour = cafe.cafe_type == state::CafeType::NpcFriend;
  CafeCharacter& body = Add(square);
  body.EnableTouch(true);
  if (cafe.owner) {
    // The plate needs the owner's record, so without one the figure appears with no name.
    auto* plate = AddPlate(body, is_neighbour ? Whose::Neighbour : Whose::Player, cafe.owner->_user_name,
                           cafe.owner->_one_word_message);
    if (plate) plate->Show();
  }
  if (is_neighbour) {
    body.Looks().Init(CharacterLook::Npc(kNeighbour));
    body.FaceFront();
    // The neighbour's answer to a tap is complete here. For other owners CafePeople adds a handler
    // to the same event.
    body.did_tap.Add([] { CharacterVoices::PlayCafeTouchVoice(kNeighbour); });
  } else {
    body.Looks().Init(CharacterLook::Avatar(cafe.avatar.GetParts()));
    auto& owner = body.object().Add<CafeWorker>();
    owner.Init(map_, visits_);
    owner.Work();
  }
  return body;
}

}  // namespace game
