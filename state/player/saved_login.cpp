#include "state/player/saved_login.h"

#include <fmt/format.h>

#include "base/digest.h"
#include "engine/files/settings.h"
#include "state/common/debug.h"
#include "state/reply/server.h"

namespace state {
namespace {

constexpr std::string_view kAccountId = "AccountID", kAccountToken = "AccountToken", kGiver = "Giver",
                           kLastRevision = "LastRevision", kServerIndex = "Index", kLastServer = "LastServer";
constexpr int32_t kFirstForTests = 2;  // the first server for tests

// The key that older versions used, before servers had ids. Each test server had a key of its own, all others
// shared one.
std::string OldKey(std::string_view key) {
  const int32_t server = SavedLogin::server_index;
  return server < kFirstForTests ? std::string(key) : fmt::format("{}{}", key, server);
}

std::string At(std::string_view place, std::string_view key) {
  return fmt::format("{}@{}", key, place);
}

constexpr std::string_view kNext = "-1";  // added to `server` for each further server with the same id

// Each account is saved in a place of its own, which is never changed or used again.
std::string place, free_place;  // the loaded account's, and the one for the server's next account

// A server's accounts are counted from 0, the oldest.
std::string PlaceOf(int account) {
  return account == 0 ? SavedLogin::server : fmt::format("{}+{}", SavedLogin::server, account);
}
int CountAccounts() {
  int count = 0;
  while (!engine::TheSettings().GetText(At(PlaceOf(count), kAccountId)).empty()) ++count;
  return count;
}

// Its value is 1 if the server's host has proved that it knows the loaded account, and so got its token.
std::string HostKey() {
  return At(place, "Host " + Server::Host());
}

}  // namespace

void SavedLogin::Load(std::string_view server_id, int number) {
  engine::Settings& settings = engine::TheSettings();
  if (number == 0) settings.Flush();  // this also reads what other running games have saved
  server = base::Digest(server_id).substr(0, 16);
  int accounts = CountAccounts();
  while (accounts > 0 && number >= accounts) {
    number -= accounts;
    server += kNext;
    accounts = CountAccounts();
  }
  free_place = PlaceOf(accounts);
  place = accounts > 0 ? PlaceOf(accounts - 1 - number) : free_place;
  last_revision = settings.GetText(At(server, kLastRevision));
  account_id = settings.GetText(At(place, kAccountId));
  account_token = settings.GetText(At(place, kAccountToken));
  if (accounts > 0 || number > 0) return;
  account_id = settings.GetText(OldKey(kAccountId));
  account_token = settings.GetText(OldKey(kAccountToken));
}

bool SavedLogin::WasUsedHere() {
  const engine::Settings& settings = engine::TheSettings();
  return Server::IsOnThisMachine() || settings.GetText(At(place, kGiver)) == Server::Host() ||
         settings.GetInt(HostKey()) == 1;
}

bool SavedLogin::IsAtHomeElsewhere() {
  return account_id.empty() && !engine::TheSettings().GetText(kLastServer).empty();
}

void SavedLogin::KeepAccount(uint64_t id, std::string token) {
  engine::Settings& settings = engine::TheSettings();
  if (settings.GetText(At(place, kAccountToken)) != token) {
    place = free_place;
    settings.AddText(At(place, kAccountId), std::to_string(id));
    settings.AddText(At(place, kAccountToken), token);
    settings.AddText(At(place, kGiver), Server::Host());
    settings.SetText(kLastServer, server);
    settings.Flush();  // if another running game has taken the place first, its account stays there
    account_id = settings.GetText(At(place, kAccountId));
    account_token = settings.GetText(At(place, kAccountToken));
  }
  if (!IsKept() || account_token != token) return;
  settings.SetInt(HostKey(), 1);
  // The account of an older version has found its server, so the others aren't asked for it any more.
  if (settings.GetText(OldKey(kAccountToken)) == token) settings.SetText(OldKey(kAccountId), "");
}

bool SavedLogin::IsKept() {
  return engine::TheSettings().IsSaved(At(place, kAccountId));
}

void SavedLogin::SaveRevision() {
  engine::TheSettings().SetText(At(server, kLastRevision), last_revision);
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
  place.clear();
  free_place.clear();
}

}  // namespace state
