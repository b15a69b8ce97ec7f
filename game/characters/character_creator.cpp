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

constexpr uint64_t kNeighbour = 1;

CharacterLook LookOf(const state::OrderDataBase& order) {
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

CafeCharacterFrontUI* CharacterCreator::CreateFrontUI(CafeCharacterBase& body, TypeCharacter type,
                                                      const std::string& name, const std::string& message) {
  if (!name_plate_) return nullptr;
  auto* plate = InstantiateAs<CafeCharacterFrontUI>(*name_plate_, name_plate_->parent());
  plate->object().SetActive(true);
  plate->Init(body, type, name, message);
  return plate;
}

CafeCharacterBase& CharacterCreator::AddCustomer(const state::CafeVisitPtr& visit) {
  const state::OrderDataBase& order = *visit->order;
  CafeCharacterBase& body = Add(order.start_point);
  CafeCustomerBase& customer = AddManners(body.object(), order.type);
  customer.Init(map_, model_, visit);
  if (const auto* step = dynamic_cast<const state::MultiStepOrderDataBase*>(&order)) {
    static_cast<CafeSpecialCustomer&>(customer).front_ui = CreateFrontUI(
        body, order.type == CustomerType::Vip ? TypeCharacter::CustomerVip : TypeCharacter::CustomerOrder,
        step->customer_name, step->order_message);
  } else if (const auto* other = dynamic_cast<const state::OtherOrderData*>(&order)) {
    const state::PlayerData& player = *other->player_data;
    if (auto* plate = CreateFrontUI(body, TypeCharacter::CustomerFriend, player.player_name, player.message))
      plate->ActionDisplayMessage();
    body.EnableTouch(true);
  }
  body.Looks().Init(LookOf(order), Bind(&customer, &CafeCustomerBase::SetOut));
  return body;
}

void CharacterCreator::AddPasser(state::PasserData passer) {
  CafeCharacterBase& body = Add(passer.way.front().square);
  auto& walker = body.object().Add<CafePasser>();
  body.Looks().Init(CharacterLook::Customer(CustomerType::Passer, passer.character_asset_id),
                    Guard(&walker, [&walker, passer] { walker.Go(passer); }));
}

CafeClerk& CharacterCreator::AddClerk(state::Point square, uint64_t id, uint64_t card_id) {
  CafeCharacterBase& body = Add(square);
  auto& clerk = body.object().Add<CafeClerk>();
  body.Looks().Init(CharacterLook::Clerk(card_id));
  clerk.Init(map_, model_);
  clerk.Employ(id, card_id);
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
  if (cafe.owner_current) {
    auto* plate =
        CreateFrontUI(body, is_neighbour ? TypeCharacter::OwnerNpc : TypeCharacter::OwnerOtherAndFriend,
                      cafe.owner_current->_user_name, cafe.owner_current->_one_word_message);
    if (plate) plate->ActionDisplayMessage();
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
