#include "game/characters/character_creator.h"

#include "engine/ui/layouts.h"
#include "game/characters/cafe_avatar.h"
#include "game/characters/cafe_passer.h"
#include "game/characters/cafe_vip_customer.h"
#include "game/sound/chara_voice_manager.h"
#include "state/friends/player_data.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/step_order_data.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"

namespace game {
namespace {

using CafeDefine::CustomerType;

constexpr uint64_t kNeighbour = 1;

CharacterLook LookOf(const OrderDataBase& order) {
  const auto* other = dynamic_cast<const OtherOrderData*>(&order);
  if (other && !other->PlayerData->AvatarData.empty())
    return CharacterLook::Avatar(other->PlayerData->AvatarData);
  return CharacterLook::Customer(other ? CustomerType::Normal : order.Type, order.CharacterId);
}

CafeCustomerBase& AddManners(Object& body, CustomerType type) {
  if (type == CustomerType::Takeout) return body.Add<CafeTakeoutCustomer>();
  if (type == CustomerType::Special) return body.Add<CafeSpecialCustomer>();
  if (type == CustomerType::VIP) return body.Add<CafeVIPCustomer>();
  return body.Add<CafeNormalCustomer>();
}

}  // namespace

CafeCharacterBase& CharacterCreator::Add(Point square) {
  auto& body = *InstantiateAs<CafeCharacterBase>("Cafe/Object/Chara_{0}", &people_);
  body.Init(map_, square);
  return body;
}

CafeCharacterFrontUi* CharacterCreator::CreateFrontUi(CafeCharacterBase& body, TypeCharacter type,
                                                      const std::string& name, const std::string& message) {
  if (!name_plate_) return nullptr;
  auto* plate = InstantiateAs<CafeCharacterFrontUi>(*name_plate_, name_plate_->parent());
  plate->object().SetActive(true);
  plate->Init(body, type, name, message);
  return plate;
}

CafeCharacterBase& CharacterCreator::AddCustomer(const CafeVisitPtr& visit) {
  const OrderDataBase& order = *visit->Order;
  CafeCharacterBase& body = Add(order.StartPoint);
  CafeCustomerBase& guest = AddManners(body.object(), order.Type);
  guest.Init(map_, model_, visit);
  if (const auto* step = dynamic_cast<const MultiStepOrderDataBase*>(&order)) {
    static_cast<CafeSpecialCustomer&>(guest).FrontUi = CreateFrontUi(
        body, order.Type == CustomerType::VIP ? TypeCharacter::CustomerVip : TypeCharacter::CustomerOrder,
        step->CustomerName, step->OrderMessage);
  } else if (const auto* other = dynamic_cast<const OtherOrderData*>(&order)) {
    const PlayerData& player = *other->PlayerData;
    if (auto* plate = CreateFrontUi(body, TypeCharacter::CustomerFriend, player.PlayerName, player.Message))
      plate->ActionDisplayMessage();
    body.EnableTouch(true);
  }
  body.Looks().Init(LookOf(order), Bind(&guest, &CafeCustomerBase::SetOut));
  return body;
}

void CharacterCreator::AddPasser(PasserData passer) {
  CafeCharacterBase& body = Add(passer.Way.front().square);
  auto& walker = body.object().Add<CafePasser>();
  body.Looks().Init(CharacterLook::Customer(CustomerType::Passer, passer.CharaterAssetId),
                    Guard(&walker, [&walker, passer] { walker.Go(passer); }));
}

CafeClerk& CharacterCreator::AddClerk(Point square, uint64_t id, uint64_t cardId) {
  CafeCharacterBase& body = Add(square);
  auto& clerk = body.object().Add<CafeClerk>();
  body.Looks().Init(CharacterLook::Clerk(cardId));
  clerk.Init(map_, model_);
  clerk.Employ(id, cardId);
  clerk.Work();
  return clerk;
}

void CharacterCreator::AddAvatar(Point square) {
  CafeCharacterBase& body = Add(square);
  body.Looks().Init(CharacterLook::Avatar(GameDataInfo::Inst().Avatar->GetParts()));
  if (!GameDataInfo::Inst().VisittingCafe->IsHome()) return;
  auto& avatar = body.object().Add<CafeAvatar>();
  avatar.Init(map_, model_);
  avatar.ListenToTouch();
  avatar.Work();
}

CafeCharacterBase& CharacterCreator::AddOwner(Point square) {
  const VisittingCafeInfo& cafe = *GameDataInfo::Inst().VisittingCafe;
  const bool is_neighbour = cafe.CafeType == CafeDefine::CafeType::NpcFriend;
  CafeCharacterBase& body = Add(square);
  body.EnableTouch(true);
  if (cafe.OwnerCurrent) {
    auto* plate =
        CreateFrontUi(body, is_neighbour ? TypeCharacter::OwnerNpc : TypeCharacter::OwnerOtherAndFriend,
                      cafe.OwnerCurrent->_user_name, cafe.OwnerCurrent->_one_word_message);
    if (plate) plate->ActionDisplayMessage();
  }
  if (is_neighbour) {
    body.Looks().Init(CharacterLook::Npc(kNeighbour));
    body.DidTap.Add([] { CharaVoiceManager::PlayCafeTouchVoice(kNeighbour); });
  } else {
    body.Looks().Init(CharacterLook::Avatar(cafe.Avatar.GetParts()));
    auto& owner = body.object().Add<CafeClerkBase>();
    owner.Init(map_, model_);
    owner.Work();
  }
  return body;
}

}  // namespace game
