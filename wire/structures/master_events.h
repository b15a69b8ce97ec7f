#pragma once
// Master tables: events and what belongs to them.

#include "wire/record.h"

namespace wire {

// One event.
TABLE(Event) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);
};

// The points of one event.
TABLE(EventPoint) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(std::string, name);
};

// One bonus reached at a number of event points.
TABLE(EventPointBonus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, event_point_id);
  WIRE(int32_t, point);  // from which it is reached
};

// A stage of an event.
TABLE(EventStage) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, stage_id);
};

// A gacha of an event.
TABLE(EventGacha) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, gacha_id);
  WIRE(uint64_t, event_id);
};

// A login bonus of an event.
TABLE(EventLoginBonus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, login_bonus_id);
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
  WIRE(uint64_t, furniture_effect_id);
};

// A costume effect that works only during its event.
TABLE(EventAvatarCostumeEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, avatar_costume_effect_id);
};

// A gem product sold during an event.
TABLE(EventPurchaseProduct) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, purchase_product_id);
  WIRE(int32_t, bonus_gem);
  WIRE(int32_t, max_purchase_count);  // by one player, 0 for no limit
};

TABLE(EventCustomerConfig) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(int32_t, takeout_customer_rate);
  WIRE(int32_t, special_customer_rate);
  WIRE(int32_t, special_customer_coin_to_point_rate);  // event points for a coin
};

TABLE(EventUptension) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
  WIRE(float, incidence_ratio);  // how often it happens during the event
  WIRE(float, period_ratio);     // how long it lasts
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
