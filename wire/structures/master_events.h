#pragma once
// Master tables: events and what belongs to them.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One event.
TABLE(Event) {
  WIRE(Id<struct Event>, id);
  WIRE(std::string, name);
};

// The points of one event.
TABLE(EventPoint) {
  WIRE(Id<struct EventPoint>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(std::string, name);
};

// One bonus reached at a number of event points.
TABLE(EventPointBonus) {
  WIRE(Id<struct EventPointBonus>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct EventPoint>, event_point_id);
  WIRE(int32_t, point);  // from which it is reached
};

// A stage of an event.
TABLE(EventStage) {
  WIRE(Id<struct EventStage>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct Stage>, stage_id);
};

// A gacha of an event.
TABLE(EventGacha) {
  WIRE(Id<struct EventGacha>, id);
  WIRE(Id<struct Gacha>, gacha_id);
  WIRE(Id<struct Event>, event_id);
};

// A login bonus of an event.
TABLE(EventLoginBonus) {
  WIRE(Id<struct EventLoginBonus>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct LoginBonus>, login_bonus_id);
};

// A furniture kind of an event.
TABLE(EventFurniture) {
  WIRE(Id<struct EventFurniture>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct Furniture>, furniture_id);
};

// A furniture effect that works only during its event.
TABLE(EventFurnitureEffect) {
  WIRE(Id<struct EventFurnitureEffect>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct FurnitureEffect>, furniture_effect_id);
};

// A costume effect that works only during its event.
TABLE(EventAvatarCostumeEffect) {
  WIRE(Id<struct EventAvatarCostumeEffect>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct AvatarCostumeEffect>, avatar_costume_effect_id);
};

// A gem product sold during an event.
TABLE(EventPurchaseProduct) {
  WIRE(Id<struct EventPurchaseProduct>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct PurchaseProduct>, purchase_product_id);
  WIRE(int32_t, bonus_gem);
  WIRE(int32_t, max_purchase_count);  // by one player, 0 for no limit
};

TABLE(EventCustomerConfig) {
  WIRE(Id<struct EventCustomerConfig>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(int32_t, takeout_customer_rate);
  WIRE(int32_t, special_customer_rate);
  WIRE(int32_t, special_customer_coin_to_point_rate);  // event points for a coin
};

TABLE(EventUptension) {
  WIRE(Id<struct EventUptension>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(float, incidence_ratio);  // how often it happens during the event
  WIRE(float, period_ratio);     // how long it lasts
};

TABLE(EventSpecialCustomer) {
  WIRE(Id<struct EventSpecialCustomer>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
};

TABLE(EventVipCustomer) {
  WIRE(Id<struct EventVipCustomer>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
};

TABLE(EventItemDrop) {
  WIRE(Id<struct EventItemDrop>, id);
  WIRE(Id<struct Event>, event_id);
};

TABLE(EventRaid) {
  WIRE(Id<struct EventRaid>, id);
  WIRE(Id<struct Event>, event_id);
};

RECORD(EventCustomerRate) {
  WIRE(Id<struct EventCustomerRate>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(int32_t, takeout_customer_rate);
  WIRE(int32_t, special_customer_rate);
  WIRE(int32_t, vip_customer_rate);
};

}  // namespace wire
