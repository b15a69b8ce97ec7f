#include "game/characters/character_creator.h"

#include "engine/ui/layouts.h"
#include "game/characters/cafe_avatar.h"
#include "game/characters/cafe_passer.h"
#include "game/characters/cafe_vip_customer.h"
#include "game/sound/character_voice_manager.h"
#include "state/friends/player_data.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/orders/step_order_data.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"

namespace game {
namespace {

using state::CafeDefine::CustomerType;
using Whose = CafeNamePlate::Whose;

constexpr uint64_t kNeighbour = 1;

CharacterLook LookOf(const state::OrderBase& order) {
  const auto* other = dynamic_cast<const state::OtherOrderData*>(&order);
  if (other && !other->player_data->avatar_data.empty())
    return CharacterLook::Avatar(other->player_data->avatar_data);
  return CharacterLook::Customer(other ? CustomerType::Normal : order.type, order.character_id);
}

CafeCustomerBase& AddManners(Object& body, CustomerType type) {
  if (type == CustomerType::Takeout) return body.Add<CafeTakeoutCustomer>();
  if (type == CustomerType::Special) return body.Add<CafeSpecialCustomer>();
  if (type == CustomerType::Vip) return body.Add<CafeVipCustomer>();
  return body.Add<CafeNormalCustomer>();
}

}  // namespace

CafeCharacterBase& CharacterCreator::Add(state::Point square) {
  auto& body = *InstantiateAs<CafeCharacterBase>("characters/Character_{0}", &people_);
  body.Init(map_, square);
  return body;
}

CafeNamePlate* CharacterCreator::AddPlate(CafeCharacterBase& body, CafeNamePlate::Whose whose,
                                          const std::string& name, const std::string& greeting) {
  if (!name_plate_) return nullptr;
  auto* plate = InstantiateAs<CafeNamePlate>(*name_plate_, name_plate_->parent());
  plate->object().SetActive(true);
  plate->Init(body, whose, name, greeting);
  return plate;
}

CafeCharacterBase& CharacterCreator::AddCustomer(const state::CafeVisitPtr& visit) {
  const state::OrderBase& order = *visit->order;
  CafeCharacterBase& body = Add(order.start_point);
  CafeCustomerBase& customer = AddManners(body.object(), order.type);
  customer.Init(map_, model_, visit);
  if (const auto* step = dynamic_cast<const state::StepOrder*>(&order)) {
    static_cast<CafeSpecialCustomer&>(customer).plate = AddPlate(
        body, step->IsVip() ? Whose::Vip : Whose::SpecialCustomer, step->customer_name, step->order_message);
  } else if (const auto* other = dynamic_cast<const state::OtherOrderData*>(&order)) {
    const state::PlayerData& player = *other->player_data;
    if (auto* plate = AddPlate(body, Whose::Player, player.player_name, player.message)) plate->Show();
    body.EnableTouch(true);
  }
  customer.SetOut(LookOf(order));
  return body;
}

void CharacterCreator::AddPasser(state::PasserData passer) {
  CafeCharacterBase& body = Add(passer.way.front().square);
  auto& walker = body.object().Add<CafePasser>();
  walker.Go(std::move(passer));
}

CafeClerk& CharacterCreator::AddClerk(state::Point square, uint64_t id, wire::Id<wire::Card> card) {
  CafeCharacterBase& body = Add(square);
  auto& clerk = body.object().Add<CafeClerk>();
  body.Looks().Init(CharacterLook::Clerk(card));
  clerk.Init(map_, model_);
  clerk.Employ(id, card);
  clerk.Work();
  return clerk;
}

void CharacterCreator::AddAvatar(state::Point square) {
  CafeCharacterBase& body = Add(square);
  body.Looks().Init(CharacterLook::Avatar(state::GameDataInfo::Inst().avatar->GetParts()));
  if (!state::GameDataInfo::Inst().visiting_cafe->IsHome()) return;
  auto& avatar = body.object().Add<CafeAvatar>();
  avatar.Init(map_, model_);
  avatar.ListenToTouch();
  avatar.Work();
}

CafeCharacterBase& CharacterCreator::AddOwner(state::Point square) {
  const state::VisitingCafeInfo& cafe = *state::GameDataInfo::Inst().visiting_cafe;
  const bool is_neighbour = cafe.cafe_type == state::CafeDefine::CafeType::NpcFriend;
  CafeCharacterBase& body = Add(square);
  body.EnableTouch(true);
  if (cafe.owner) {
    auto* plate = AddPlate(body, is_neighbour ? Whose::Neighbour : Whose::Player, cafe.owner->_user_name,
                           cafe.owner->_one_word_message);
    if (plate) plate->Show();
  }
  if (is_neighbour) {
    body.Looks().Init(CharacterLook::Npc(kNeighbour));
    body.did_tap.Add([] { CharacterVoiceManager::PlayCafeTouchVoice(kNeighbour); });
  } else {
    body.Looks().Init(CharacterLook::Avatar(cafe.avatar.GetParts()));
    auto& owner = body.object().Add<CafeClerkBase>();
    owner.Init(map_, model_);
    owner.Work();
  }
  return body;
}

}  // namespace game
