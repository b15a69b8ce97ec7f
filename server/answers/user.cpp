// The player's status, profile and terms of use.

#include "wire/api/user.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "base/text.h"
#include "server/answers/requests.h"
#include "server/rules/helps.h"
#include "server/rules/missions.h"
#include "server/rules/names.h"
#include "server/rules/wealth.h"
#include "wire/values.h"

namespace server {
namespace {

namespace values = wire::values;
using wire::CafeEffectable;
using wire::Wealth;

wire::ResponseUserGetAssist GetAssist(Player& player, const wire::RequestUserGetAssist&) {
  RenewHelps(player);
  // Makes sure that today's list holds a record for both kinds of help, even if nobody has been
  // helped yet. Existing records are kept with the ids they have collected.
  for (const auto each : {wire::Assistable::UserCardsClerkTouch, wire::Assistable::UserCookingsCookingHelp}) {
    const int32_t kind = static_cast<int32_t>(each);
    if (player.assisted_today.Find(&wire::UserAssistableDetail::_assistable_type, kind)) continue;
    wire::UserAssistableDetail today{._user_id = player.id, ._assistable_type = kind};
    today._daily_assistable_id_list.clear();
    player.assisted_today.Add(std::move(today));
  }
  return {player.assist.Share(), player.assisted_today.All()};
}

wire::ResponseUserRecoveryAssist RecoveryAssist(Player& player,
                                                const wire::RequestUserRecoveryAssist& request) {
  RenewHelps(player);
  // Don't charge for helps that a new day has restored.
  if (player.assist->_daily_assist_count >= values::Help::MaxHelpPoint)
    return {player.assist.Share(), player.user.Share(), player.items.Changed()};
  // Without an item, the player pays with gems. Otherwise the item has to be one that restores
  // helps, so that no other kind is used up.
  if (request._item_cafe_id == 0) {
    PayGems(player, values::Help::RecoverHelpPointCostGem);
  } else {
    const wire::ItemCafe* item = player.tables.cafe_items.Find(request._item_cafe_id);
    RefuseIf(!item || item->_cafe_effectable_type != CafeEffectable::RecoverHelpCount,
             ResponseCode::BaseInvalidRequestParam);
    PayItem(player, Wealth::ItemCafes, item->_id, 1);
  }
  // Reached only once the payment has gone through.
  RefillHelps(player);
  return {player.assist.Share(), player.user.Share(), player.items.Changed()};
}

wire::ResponseUserAddDishStock AddDishStock(Player& player, const wire::RequestUserAddDishStock&) {
  using values::Dish;
  // Tests the size after the purchase, so the maximum itself can still be reached. If the default
  // were 50, the step 10 and the maximum 100, a player with 40 added could buy no more than once:
  // 50 + 40 + 10 is allowed, 50 + 50 + 10 is refused.
  RefuseIf(Dish::DefaultStockNum + player.user->_add_dish_stock_num + Dish::AddStockNum > Dish::MaxStockNum,
           ResponseCode::BaseNotAddDishStock);
  PayGems(player, Dish::AddStockNeedGem);
  player.user.Change()._add_dish_stock_num += Dish::AddStockNum;
  return {player.user.Share()};
}

wire::ResponseUserSync Sync(Player& player, const wire::RequestUserSync&) {
  return {player.user.Share()};
}

bool IsEmoji(char32_t letter) {
  constexpr std::u32string_view kOlderSigns = U"★☆♀♂♪♭♯";  // in use in Japanese texts long before emoji
  const auto between = [letter](char32_t first, char32_t last) { return letter >= first && letter <= last; };
  // The ranges cover the emoji planes, the arrows and stars from U+2B00, and the symbols and
  // dingbats from U+2600. U+FE0F asks for a sign to be shown as emoji and U+200D joins several
  // into one, so both count too. ★ (U+2605) lies in the last range but is let through as an older
  // sign, while ✂ (U+2702) is not.
  return between(0x1F000, 0x1FFFF) || between(0x2B00, 0x2BFF) || letter == 0xFE0F || letter == 0x200D ||
         (between(0x2600, 0x27BF) && kOlderSigns.find(letter) == kOlderSigns.npos);
}

// Sets a text typed by the player; keeps the old one if it is empty.
void Retype(Player& player, std::string wire::User::*field, const std::string& text, int32_t longest) {
  if (text.empty()) return;
  // Counted in UTF-16 units, so a letter beyond U+FFFF, such as a rare kanji, counts as two.
  RefuseIf(base::Utf16Length(text) > static_cast<size_t>(longest), ResponseCode::BaseInvalidRequestParam);
  RefuseUnreadable(text);
  for (const auto& forbidden : player.tables.forbidden_words) {
    // Matches anywhere in the text, also inside a longer word, and compares exact bytes. The table
    // must hold no empty word, because that would be found in every text.
    RefuseIf(text.find(forbidden->_ng_word) != std::string::npos, ResponseCode::BaseNgWordWordError);
  }
  RefuseIf(std::ranges::any_of(base::Letters(text), IsEmoji), ResponseCode::BaseNgWordEmoticonError);
  // The caller chooses the field through the member pointer. It is written only after all checks
  // have passed.
  player.user.Change().*field = text;
}

wire::ResponseUserProfileUpdate UpdateProfile(Player& player, const wire::RequestUserProfileUpdate& request) {
  using values::UserProfile;
  // All three texts are passed on, and the empty ones change nothing. If a later one is refused,
  // Run also undoes those set before it.
  Retype(player, &wire::User::_user_name, request._user_name, UserProfile::UserNameMaxSize);
  Retype(player, &wire::User::_cafe_name, request._cafe_name, UserProfile::CafeNameMaxSize);
  Retype(player, &wire::User::_one_word_message, request._one_word_message,
         UserProfile::OneWordMessageMaxSize);
  // Counts whenever a café name is sent, even if it equals the old one.
  if (!request._cafe_name.empty()) Did(player, Deed::NameCafe);
  return {player.user.Share()};
}

wire::ResponseUserPolicyRead ReadPolicy(Player& player, const wire::RequestUserPolicyRead&) {
  // Notes the server's current version; the request isn't asked which one was read.
  player.policy.Change()._read_user_policy_version = values::UserPolicy::Version;
  return {player.policy.Share()};
}

}  // namespace

void AddUser(Requests& requests) {
  requests.Add(GetAssist);
  requests.Add(RecoveryAssist);
  requests.Add(AddDishStock);
  requests.Add(Sync);
  requests.Add(UpdateProfile);
  requests.Add(ReadPolicy);
}

}  // namespace server
