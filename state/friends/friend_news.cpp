/*
 * Compares each reply with the ids remembered from earlier ones and adds a notice for what is new.
 * Visits and requests for help each have their own set and their own flag, so the first reply of
 * one kind doesn't affect the other.
 */
#include "state/friends/friend_news.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/player/notice_queue.h"
#include "wire/api/customer.h"
#include "wire/api/footprint.h"
#include "wire/symbols.h"

namespace state {
namespace {

// The pointer belongs to the reply's list and is valid only as long as that holds the player.
const wire::Other* FindPlayer(const wire::List<wire::Other>& players, wire::Id<wire::User> id) {
  const auto found = std::ranges::find_if(players, [id](const auto& player) { return player->_id == id; });
  return found == players.end() ? nullptr : found->get();
}

}  // namespace

void FriendNews::UpdateFootprint(const wire::ResponseFootprintGetList& reply) {
  for (const auto& visit : reply._user_footprint_list) {
    const wire::Other* visitor = FindPlayer(reply._other_list, visit->_target_user_id);
    // The insertion stands first so that each visit is remembered, even in the first reply or
    // without a known visitor. If the first reply has visits 1 and 2 and the next 1, 2 and 3, only
    // 3 gives a notice.
    if (!visits_.insert(visit->_id).second || !knows_visits_ || !visitor) continue;
    AddNotice(fmt::format("【お手伝い】\n{}さんが\nお手伝いに来ました", visitor->_user_name));
  }
  // Set after the loop, and by an empty reply too; any visit after that is news.
  knows_visits_ = true;
}

void FriendNews::UpdateCustomerHelp(const wire::ResponseCustomerGetReceivedHelpList& reply) {
  using wire::CustomerStatus;
  for (const auto& request : reply._user_arrival_special_customer_help_list) {
    const auto id = request->_user_arrival_special_customer_id;
    const bool is_over =
        std::ranges::any_of(reply._other_arrival_special_customer_list, [id](const auto& customer) {
          return customer->_id == id && CustomerStatus{customer->_customer_status} == CustomerStatus::Clear;
        });
    const wire::Other* friend_of = FindPlayer(reply._other_list, request->_target_user_id);
    // Here the insertion comes after the first two tests: a request whose player is missing isn't
    // remembered, and can still give a notice once a later reply names the player. It must stay
    // before the flag's test, or the first reply's requests would be announced by the second.
    if (is_over || !friend_of || !requests_.insert(id).second || !knows_requests_) continue;
    AddNotice(fmt::format("【応援要請】\n{}さんから\n応援要請が届きました", friend_of->_user_name));
  }
  knows_requests_ = true;
}

}  // namespace state
