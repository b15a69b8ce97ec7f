#pragma once
// Master tables: events and what belongs to them.

#include "wire/record.h"

namespace wire {

// One event.
TABLE(Event) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);  // event name
};

// The points of one event.
TABLE(EventPoint) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(std::string, name);  // name of the points
};

// One bonus reached at a number of event points.
TABLE(EventPointBonus) {
  WIRE(uint64_t, id);  // rewardable kind 19
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, event_point_id);
  WIRE(int32_t, point);  // points at which the bonus is reached
};

// A stage of an event.
TABLE(EventStage) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, stage_id);  // a Stage that belongs to the event
};

// A gacha of an event.
TABLE(EventGacha) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, gacha_id);  // a Gacha that belongs to the event
  WIRE(uint64_t, event_id);
};

// A login bonus of an event.
TABLE(EventLoginBonus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, login_bonus_id);  // a LoginBonus that belongs to the event (an event login bonus)
};

// A furniture kind of an event.
TABLE(EventFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, furniture_id);
};

// A furniture effect that works only during its event.
TABLE(EventFurnitureEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, furniture_effect_id);  // a FurnitureEffect that works only during the event
};

// A costume effect that works only during its event.
TABLE(EventAvatarCostumeEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, avatar_costume_effect_id);  // an AvatarCostumeEffect that works only during the event
};

// A gem product sold during an event.
TABLE(EventPurchaseProduct) {
  WIRE(uint64_t, id);  // rewardable kind 10
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, purchase_product_id);  // the PurchaseProduct sold in the event
  WIRE(int32_t, bonus_gem);             // free gems added to the product
  WIRE(int32_t, max_purchase_count);    // how many times a player may buy it
};

TABLE(EventCustomerConfig) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(int32_t, takeout_customer_rate);                // takeout customer rate of the event
  WIRE(int32_t, special_customer_rate);                // special customer rate of the event
  WIRE(int32_t, special_customer_coin_to_point_rate);  // from their coins to event points
};

TABLE(EventUptension) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(float, incidence_ratio);  // how often up-tension happens during the event
  WIRE(float, period_ratio);     // how long up-tension lasts during the event
};

TABLE(EventSpecialCustomer) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, special_customer_id);
};

TABLE(EventVipCustomer) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, vip_customer_id);
};

TABLE(EventItemDrop) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
};

TABLE(EventRaid) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
};

RECORD(EventCustomerRate) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(int32_t, takeout_customer_rate);
  WIRE(int32_t, special_customer_rate);
  WIRE(int32_t, vip_customer_rate);
};

}  // namespace wire
