#include "restless/town.h"

#include <algorithm>
#include <utility>

#include "engine/object/clock.h"
#include "engine/routine/worker.h"
#include "server/api.h"
#include "server/early.h"
#include "server/store/player.h"

namespace restless {
namespace {

// Warnings that aren't faults: each day begins with a new login, and random texts are often rejected.
constexpr std::string_view kExpected[] = {
    "BaseDayChange", "BaseNgWordWordError", "BaseNgWordEmoticonError", "BackupEmptyPassword",
    "BackupInvalidFormatPassword", "BackupNotFoundCode", "BackupInvalidPassword",
    // Items in the store room that can't be used now.
    "UptensionAlreadyUptensioned", "CustomerSpecialCanNotComing", "CustomerVipCanNotComing",
    // Clerks and stoves of other players that can't be helped now, which a visitor doesn't know.
    "api/clerk/touch_other: BaseNotClerkTouchTime", "api/cooking/help: CookingNotHelpTime",
    "CustomerStatusTimeuped",  // a guest whose time was over before the player's tap
    // A dish that was done before the player agreed to pay for it.
    "api/cooking/promptly_complete: CookingAlreadyComplete",
    // A purchase that is sent again, because the player left the shop before the reply came.
    "api/purchase/purchase_android: PurchaseDuplicateTransaction",
    "Couldn't connect to server",  // logged only after the server is back
};

Possessions OwnedBy(const server::Player& player) {
  Possessions owned{.coins = player.user->_coin};
  const auto add = [&](std::string_view kind, wire::AnyId id, int count) { owned.Add(kind, id, count); };
  for (const auto* row : player.furniture.Everything()) add("furniture", row->_furniture_id, row->_get_sum);
  for (const auto* row : player.cards.Everything()) add("card", row->_card_id, 1);
  for (const auto* row : player.costumes.Everything()) add("costume", row->_avatar_costume_id, 1);
  for (const auto* row : player.foods.Everything()) add("food", row->_food_id, row->_num);
  for (const auto* row : player.dishes.Everything()) add("dish", row->_dish_id, row->_num);
  for (const auto* row : player.cookings.Everything())
    add("dishes on stove", row->_user_cafe_furniture_id, row->_cooking_add_num);
  for (const auto* row : player.trays.Everything())
    add("dishes on counter", row->_user_cafe_furniture_id, row->_num);
  for (const auto* row : player.items.Everything()) add("item", row->_useable_id, row->_num);
  return owned;
}

}  // namespace

Town::Town(std::filesystem::path folder, uint64_t seed, Journal& journal)
    : folder_(std::move(folder)),
      seed_(seed),
      journal_(journal),
      listener_([this](base::LogLevel level, std::string_view line) { Hear(level, line); }) {
  std::filesystem::create_directories(folder_);
  Open();
}

std::string Town::Url() const {
  return server_->Url();
}

Possessions Town::Saved() const {
  const std::lock_guard lock(of_saved_);
  return saved_;
}

void Town::Open() {
  server_ = std::make_unique<server::Server>(
      server::Settings{.data = folder_,
                       .port = port_,
                       .adjust =
                           [this](server::Api& api) {
                             if (seed_ % 2 == 0) server::StartEarly(api);
                             api.chance().Set(seed_ + ++opened_);
                             api.OnAnswer([this](const server::Player& player) {
                               const std::lock_guard lock(of_saved_);
                               saved_ = OwnedBy(player);
                             });
                           },
                       .now = [] { return engine::TheClock().WallClock(); }});
  port_ = server_->Port();
  is_open_ = true;
}

void Town::Close() {
  engine::FinishWork();  // wait for the current request, so that the same seed always plays the same way
  is_open_ = false;
  server_ = nullptr;
}

void Town::Hear(base::LogLevel level, std::string_view line) {
  using enum base::LogLevel;
  const bool is_expected =
      !is_open_ || std::ranges::any_of(kExpected, [&](std::string_view end) { return line.ends_with(end); });
  if (level == Error || (level == Warning && !is_expected)) {
    journal_.Fault(line);
  } else if (level != Debug) {
    journal_.Write(line);
  }
}

}  // namespace restless
