#include "restless/town.h"

#include "engine/object/clock.h"
#include "engine/routine/worker.h"
#include "server/api.h"
#include "server/early.h"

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
    // A dish that was done before the player agreed to pay for it.
    "api/cooking/promptly_complete: CookingAlreadyComplete",
    "Couldn't connect to server",  // logged only after the server is back
};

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

void Town::Open() {
  server_ = std::make_unique<server::Server>(
      server::Settings{.data = folder_,
                       .port = port_,
                       .adjust =
                           [this](server::Api& api) {
                             if (seed_ % 2 == 0) server::StartEarly(api);
                             api.chance().Set(seed_ + ++opened_);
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
