/*
 * Copies the player's account, the revision and the server index between the stored settings and
 * static fields. The account's keys depend on server_index, so LoadServerIndex has to come before
 * Load, and a change of server needs another Load. Each save ends with Flush.
 */
#include "state/player/player_profile.h"

#include <fmt/format.h>

#include "engine/files/settings.h"
#include "state/common/debug_info.h"

namespace game {

static constexpr std::string_view kAccountId = "AccountID", kAccountToken = "AccountToken",
                                  kLastRevision = "LastRevision", kServerIndex = "Index";

namespace {

constexpr int32_t kFirstForTests = 2;  // of the servers

// Each server for tests knows its own players, so the game keeps an account for each.
std::string AtServer(std::string_view key) {
  const int32_t server = PlayerProfile::server_index;
  // Index 1 leaves "AccountID" as it is, while index 3 makes it "AccountID3".
  return server < kFirstForTests ? std::string(key) : fmt::format("{}{}", key, server);
}

}  // namespace

void PlayerProfile::Load() {
  const engine::Settings& settings = engine::TheSettings();
  account_id = settings.GetText(AtServer(kAccountId));
  account_token = settings.GetText(AtServer(kAccountToken));
  last_revision = settings.GetText(kLastRevision);
}

void PlayerProfile::KeepAccount(uint64_t id, std::string token) {
  // With no account in memory, the settings are read again before anything is written. If they
  // hold an account by now, Load has filled the fields with it, and the new id and token are
  // dropped.
  if (account_id.empty()) {
    engine::TheSettings().Reload();
    Load();
    if (!account_id.empty()) return;
  }
  account_id = std::to_string(id);
  account_token = std::move(token);
  engine::Settings& settings = engine::TheSettings();
  settings.SetText(AtServer(kAccountId), account_id);
  settings.SetText(AtServer(kAccountToken), account_token);
  settings.SetText(kLastRevision, last_revision);
  settings.Flush();
}

void PlayerProfile::SaveRevision() {
  engine::TheSettings().SetText(kLastRevision, last_revision);
  engine::TheSettings().Flush();
}

void PlayerProfile::LoadServerIndex() {
  const int32_t stored = engine::TheSettings().GetInt(kServerIndex);
  // Without debug mode, a stored 1 stays 1, but a stored 2 becomes 0.
  server_index = stored < kFirstForTests || Debug::Global::is_on ? stored : 0;
}

void PlayerProfile::SaveServerIndex() {
  engine::TheSettings().SetInt(kServerIndex, server_index);
  engine::TheSettings().Flush();
}

void PlayerProfile::ClearAll() {
  engine::TheSettings().Clear();
  engine::TheSettings().Flush();
  account_id.clear();
  account_token.clear();
  last_revision.clear();
}

}  // namespace game
