#include "state/player/player_profile.h"

#include <fmt/format.h>

#include "engine/files/settings.h"
#include "state/common/debug_info.h"

namespace game {

static constexpr std::string_view ACCOUNT_ID = "AccountID", ACCOUNT_TOKEN = "AccountToken",
                                  LAST_REVISION = "LastRevision", SERVER_INDEX = "Index";

namespace {

constexpr int32_t kFirstForTests = 2;  // of the servers

// Each server for tests knows its own players, so the game keeps an account for each.
std::string AtServer(std::string_view key) {
  const int32_t server = PlayerProfile::ServerIndex;
  return server < kFirstForTests ? std::string(key) : fmt::format("{}{}", key, server);
}

}  // namespace

void PlayerProfile::Load() {
  const engine::Settings& settings = engine::TheSettings();
  AccountID = settings.GetText(AtServer(ACCOUNT_ID));
  AccountToken = settings.GetText(AtServer(ACCOUNT_TOKEN));
  LastRevision = settings.GetText(LAST_REVISION);
}

void PlayerProfile::KeepAccount(uint64_t id, std::string token) {
  if (AccountID.empty()) {
    engine::TheSettings().Reload();
    Load();
    if (!AccountID.empty()) return;
  }
  AccountID = std::to_string(id);
  AccountToken = std::move(token);
  engine::Settings& settings = engine::TheSettings();
  settings.SetText(AtServer(ACCOUNT_ID), AccountID);
  settings.SetText(AtServer(ACCOUNT_TOKEN), AccountToken);
  settings.SetText(LAST_REVISION, LastRevision);
  settings.Flush();
}

void PlayerProfile::SaveRivision() {
  engine::TheSettings().SetText(LAST_REVISION, LastRevision);
  engine::TheSettings().Flush();
}

void PlayerProfile::LoadServerIndex() {
  const int32_t stored = engine::TheSettings().GetInt(SERVER_INDEX);
  ServerIndex = stored < kFirstForTests || Debug::Global::IsOn ? stored : 0;
}

void PlayerProfile::SaveServerIndex() {
  engine::TheSettings().SetInt(SERVER_INDEX, ServerIndex);
  engine::TheSettings().Flush();
}

void PlayerProfile::ClearAll() {
  engine::TheSettings().Clear();
  engine::TheSettings().Flush();
  AccountID.clear();
  AccountToken.clear();
  LastRevision.clear();
}

}  // namespace game
