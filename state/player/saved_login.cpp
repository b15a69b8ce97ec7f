#include "state/player/saved_login.h"

#include <fmt/format.h>

#include <utility>

#include "base/digest.h"
#include "engine/files/settings.h"
#include "state/common/debug.h"
#include "state/reply/server.h"

namespace state {
namespace {

constexpr std::string_view kAccountId = "AccountID", kAccountToken = "AccountToken",
                           kLastRevision = "LastRevision", kServerIndex = "Index", kLastServer = "LastServer";
constexpr int32_t kFirstForTests = 2;  // the first server for tests

// The key that older versions used, before servers had ids. Each test server had a key of its own, all others
// shared one.
std::string OldKey(std::string_view key) {
  const int32_t server = SavedLogin::server_index;
  return server < kFirstForTests ? std::string(key) : fmt::format("{}{}", key, server);
}

std::string AtServer(std::string_view key, std::string_view server = SavedLogin::server) {
  return fmt::format("{}@{}", key, server);
}

// Its value is 1 if the server's host has the account's token. Older versions wrote 2 if the host had given
// another account instead.
std::string HostKey() {
  return AtServer("Host " + Server::Host());
}

constexpr std::string_view kNext = "-1";  // added to `server` for each further account under the same id

std::string loaded_token;  // the account's when this game last read or saved it

}  // namespace

void SavedLogin::Load(std::string_view server_id, int number) {
  const engine::Settings& settings = engine::TheSettings();
  server = base::Digest(server_id).substr(0, 16);
  for (; number > 0 && !settings.GetText(AtServer(kAccountId)).empty(); --number) server += kNext;
  last_revision = settings.GetText(AtServer(kLastRevision));
  account_id = settings.GetText(AtServer(kAccountId));
  account_token = loaded_token = settings.GetText(AtServer(kAccountToken));
  if (!account_id.empty() || number > 0) return;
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
    const std::string saved_id = settings.GetText(AtServer(kAccountId));
    const std::string saved_token = settings.GetText(AtServer(kAccountToken));
    is_there = saved_token == token;
    if (!saved_id.empty() && saved_token != loaded_token) {  // another running game has saved it
      account_id = saved_id;
      account_token = saved_token;
      return;
    }
    if (!saved_id.empty() && !is_there) {
      std::string last = server;
      while (!settings.GetText(AtServer(kAccountId, last)).empty()) last += kNext;
      settings.SetText(AtServer(kAccountId, last), saved_id);
      settings.SetText(AtServer(kAccountToken, last), saved_token);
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
  loaded_token = account_token;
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
  loaded_token.clear();
}

}  // namespace state
