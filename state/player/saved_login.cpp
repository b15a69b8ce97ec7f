#include "state/player/saved_login.h"

#include <fmt/format.h>

#include <utility>

#include "base/digest.h"
#include "engine/files/settings.h"
#include "state/common/debug.h"
#include "state/reply/server.h"

namespace state {

static constexpr std::string_view kAccountId = "AccountID", kAccountToken = "AccountToken",
                                  kLastRevision = "LastRevision", kServerIndex = "Index",
                                  kLastServer = "LastServer";

namespace {

constexpr int32_t kFirstForTests = 2;  // the first server for tests

// The key that older versions used, before servers had ids. Each test server had a key of its own, all others
// shared one.
std::string OldKey(std::string_view key) {
  const int32_t server = SavedLogin::server_index;
  return server < kFirstForTests ? std::string(key) : fmt::format("{}{}", key, server);
}

std::string AtServer(std::string_view key) {
  return fmt::format("{}@{}", key, SavedLogin::server);
}

std::string HostKey() {
  return AtServer("Host " + Server::Host());
}

std::string loaded_id;  // the account's id when this game last read or saved it

}  // namespace

void SavedLogin::Load(std::string_view server_id, int number) {
  const engine::Settings& settings = engine::TheSettings();
  const std::string first = server = base::Digest(server_id).substr(0, 16);
  int saved = 0;
  while (saved < number && !settings.GetText(AtServer(kAccountId)).empty())
    server = fmt::format("{}-{}", first, ++saved);
  last_revision = settings.GetText(AtServer(kLastRevision));
  account_id = loaded_id = settings.GetText(AtServer(kAccountId));
  account_token = settings.GetText(AtServer(kAccountToken));
  if (!account_id.empty() || saved < number) return;
  account_id = settings.GetText(OldKey(kAccountId));
  account_token = settings.GetText(OldKey(kAccountToken));
}

bool SavedLogin::WasUsedHere() {
  return Server::IsOnThisMachine() || engine::TheSettings().GetInt(HostKey()) == 1;
}

bool SavedLogin::IsAtHomeElsewhere() {
  return account_id.empty() && !engine::TheSettings().GetText(kLastServer).empty();
}

void SavedLogin::KeepAccount(uint64_t id, std::string token) {
  engine::Settings& settings = engine::TheSettings();
  bool is_there = false;
  const bool is_saved = settings.Flush([&] {
    const std::string now = settings.GetText(AtServer(kAccountId));
    is_there = now == std::to_string(id);
    if (!now.empty() && now != loaded_id) {  // another running game has saved it
      account_id = now;
      account_token = settings.GetText(AtServer(kAccountToken));
      return;
    }
    account_id = std::to_string(id);
    account_token = std::move(token);
    if (settings.GetText(OldKey(kAccountToken)) == account_token) {
      for (const std::string_view key : {kAccountId, kAccountToken, kLastRevision})
        settings.SetText(OldKey(key), "");
    }
    settings.SetText(AtServer(kAccountId), account_id);
    settings.SetText(AtServer(kAccountToken), account_token);
    if (!Server::IsOnThisMachine()) settings.SetInt(HostKey(), 1);
    settings.SetText(kLastServer, server);
  });
  loaded_id = account_id;
  is_kept = is_saved || is_there;
}

void SavedLogin::SaveRevision() {
  engine::TheSettings().SetText(AtServer(kLastRevision), last_revision);
  engine::TheSettings().Flush();
}

void SavedLogin::LoadServerIndex() {
  const int32_t stored = engine::TheSettings().GetInt(kServerIndex);
  server_index = stored < kFirstForTests || Debug::is_on ? stored : 0;
}

void SavedLogin::SaveServerIndex() {
  engine::TheSettings().SetInt(kServerIndex, server_index);
  engine::TheSettings().Flush();
}

void SavedLogin::ClearAll() {
  engine::TheSettings().Clear();
  engine::TheSettings().Flush();
  server.clear();
  account_id.clear();
  account_token.clear();
  last_revision.clear();
  loaded_id.clear();
}

}  // namespace state
