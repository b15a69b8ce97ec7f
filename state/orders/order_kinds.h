#pragma once
// Special customers and VIPs, for templates.

#include "state/cafe/cafe_kinds.h"
#include "wire/rules/guest_kinds.h"

namespace state {

struct SpecialKind : wire::rules::SpecialGuests {
  static constexpr CustomerType kType = CustomerType::Special;
};
struct VipKind : wire::rules::VipGuests {
  static constexpr CustomerType kType = CustomerType::Vip;
};

}  // namespace state
