/*
 * Describes a draw by GachaDetail id, whose reply holds the results, the user and the items.
 */
#pragma once
// Gacha.

#include <memory>

#include "wire/record.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace wire {

REQUEST(RequestGachaDraw, 1501, "api/gacha/draw") {
  WIRE(Id<struct GachaDetail>, gacha_detail_id);
};
REPLY(ResponseGachaDraw, 1501) {
  WIRE(List<GachaSecondLottery>, gacha_second_lottery_list);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserItem>, user_item_list);
};

// Never sent.
REQUEST(RequestGachaGetGachaList, 1501, "api/gacha/get_gacha_list"){};
// Shares 1501 with ResponseGachaDraw, the mapped one of the two.
UNMAPPED_REPLY(ResponseGachaGetGachaList, 1501) {
  WIRE(List<GachaDetail>, gacha_detail_list);
};

// Has no request beside it here.
UNMAPPED_REPLY(ResponseGachaAddGachaDrawList, 1503) {
  WIRE(List<GachaSecondLottery>, lottery_result_list);
};

}  // namespace wire
