#pragma once
// What the game remembers of its player on this machine: who logs in, and where.

#include <cstdint>
#include <string>

namespace game {

// The stored settings, in memory between Load and Save.
struct PlayerProfile {
  static inline std::string account_id;     // in decimal; empty before the first login
  static inline std::string account_token;  // the server's secret with this player
  static inline std::string last_revision;  // of the master data that was last downloaded whole
  static inline int32_t server_index = 0;   // in the table of state/reply/server.h

  static void Load();
  // The account by which the player is logged in; saves it. At the first start another game on this machine
  // may have been faster: then that one's account stays, and belongs to this game too.
  static void KeepAccount(uint64_t id, std::string token);
  static void SaveRevision();
  // A server for tests counts as the first one, unless the game runs with --debug.
  static void LoadServerIndex();
  static void SaveServerIndex();
  // As if the game had never been played here, the server's index included.
  static void ClearAll();
};

}  // namespace game
