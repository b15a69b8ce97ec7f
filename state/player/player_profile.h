#pragma once
// What the game remembers of its player on this machine: who logs in, and where.

#include <cstdint>
#include <string>

namespace state {

// The stored settings, in memory between Load and Save. Each server has players and tables of its own, so an
// account and a revision are kept for each, and nothing that one has given is written over by another.
struct PlayerProfile {
  static inline std::string
      server;  // a plain word for the one that was loaded; empty if it didn't say who it is
  static inline std::string account_id;     // in decimal; empty before the first login
  static inline std::string account_token;  // the server's secret with this player
  static inline std::string last_revision;  // of the master data that was last downloaded whole
  static inline bool is_kept = true;        // the account: else the next start won't find the café
  static inline int32_t server_index = 0;   // in the table of state/reply/server.h

  // What is kept for the server with this id. An account from the time when there was one for all servers
  // belongs to the first of them that knows it.
  static void Load(std::string_view server_id);
  // The player has a café, but on another server.
  static bool IsAtHomeElsewhere();
  // The account by which the player is logged in; saves it. Another game on this machine may have been
  // faster: then that one's account stays, and belongs to this game too.
  static void KeepAccount(uint64_t id, std::string token);
  static void SaveRevision();
  // A server for tests counts as the first one, unless the game runs with --debug.
  static void LoadServerIndex();
  static void SaveServerIndex();
  // As if the game had never been played here, the server's index included.
  static void ClearAll();
};

}  // namespace state
