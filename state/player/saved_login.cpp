#include "state/player/saved_login.h"

#include <fmt/format.h>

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

std::string loaded_id;  // the account's id when this game last read or saved it

// What is saved for the host of Server::Url: whether it knows the server's account, or has given another one.
constexpr int32_t kKnowsAccount = 1, kHasAnotherAccount = 2;
std::string HostKey() {
  return AtServer("Host " + Server::Host());
}

void LoadAccountAt(std::string_view server_id) {
  const engine::Settings& settings = engine::TheSettings();
  SavedLogin::server = base::Digest(server_id).substr(0, 16);
  SavedLogin::last_revision = settings.GetText(AtServer(kLastRevision));
  SavedLogin::account_id = loaded_id = settings.GetText(AtServer(kAccountId));
  SavedLogin::account_token = settings.GetText(AtServer(kAccountToken));
}

}  // namespace

void SavedLogin::Load(std::string_view server_id) {
  const engine::Settings& settings = engine::TheSettings();
  LoadAccountAt(server_id);
  if (settings.GetInt(HostKey()) == kHasAnotherAccount) return LoadAnotherAccount();
  if (!account_id.empty()) return;
  account_id = settings.GetText(OldKey(kAccountId));
  account_token = settings.GetText(OldKey(kAccountToken));
}

bool SavedLogin::IsAtNewHost() {
  return !account_id.empty() && !Server::IsOnThisMachine() && !engine::TheSettings().GetInt(HostKey());
}

void SavedLogin::LoadAnotherAccount() {
  LoadAccountAt(server + Server::Host());
}

bool SavedLogin::IsAtHomeElsewhere() {
  return account_id.empty() && !engine::TheSettings().GetText(kLastServer).empty();
}

void SavedLogin::KeepAccount(uint64_t id, std::string token) {
  engine::Settings& settings = engine::TheSettings();
  if (IsAtNewHost() && token != account_token) {  // the player's café isn't here after all
    settings.SetInt(HostKey(), kHasAnotherAccount);
    LoadAnotherAccount();
    loaded_id.clear();
  }
  bool is_there = false;
  const bool is_saved = settings.Flush([&] {
    const std::string now = settings.GetText(AtServer(kAccountId));
    is_there = now == std::to_string(id);
    if (!now.empty() && now != loaded_id) {  // saved by another running game, or at an earlier visit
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
    if (!Server::IsOnThisMachine()) settings.SetInt(HostKey(), kKnowsAccount);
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
