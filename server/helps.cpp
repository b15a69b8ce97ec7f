/*
 * Keeps count of the helps that a player has left today. HelpSomebody renews them first, so
 * yesterday's empty count can't refuse today's first help.
 */
#include "server/helps.h"

#include "wire/rules/game_day.h"
#include "wire/values.h"

namespace server {

void RefillHelps(Player& player) {
  wire::UserAssist& assist = player.assist.Change();
  assist._user_id = player.id;
  assist._daily_assist_count = wire::ValueDefine::Help::MaxHelpPoint;
}

void RenewHelps(Player& player) {
  if (!wire::rules::IsNewDay(player.assist->_last_assist_datetime, player.now)) return;
  RefillHelps(player);
  // Marks the day as begun, so that a second call on the same day doesn't refill again.
  player.assist.Change()._last_assist_datetime = player.now;
  for (const auto* today : player.assisted_today.Everything()) {
    player.assisted_today.Change(*today)._daily_assistable_id_list.clear();
  }
}

void HelpSomebody(Player& player) {
  RenewHelps(player);
  RefuseIf(player.assist->_daily_assist_count <= 0, ResponseCode::BaseNotHelpPoint);
  wire::UserAssist& assist = player.assist.Change();
  --assist._daily_assist_count;
  // Keeps the later time if the clock was set back.
  assist._last_assist_datetime = std::max(assist._last_assist_datetime, player.now);
  player.user.Change()._friend_point += player.tables.help_friend_points;
}

}  // namespace server
