#pragma once
// The player's account on this machine, and the chosen server.

#include <cstdint>
#include <string>
#include <string_view>

namespace state {

// The settings that were loaded last. Each server has players and tables of its own, so the accounts and the
// revision are saved for each server. A copy of a server's database has its id, but may know other accounts:
// then it counts as a further server.
struct SavedLogin {
  static inline std::string server;         // the name under which the accounts and the revision are saved
  static inline std::string account_id;     // in decimal; empty before the first login
  static inline std::string account_token;  // the secret for this player's login
  static inline std::string last_revision;  // of the last complete download of the master data
  static inline int32_t server_index = 0;   // in the table of state/reply/server.h

  // Loads one of the accounts that this machine has under a server's id. `number` counts them from 0, until
  // there is none. The first one that the server knows leads to the player's café: newer accounts come before
  // those that they have replaced. These are kept, because the server may have to go back to an older copy of
  // the cafés. Older versions stored one account for all servers: it comes last.
  static void Load(std::string_view server_id, int number = 0);
  // Whether the server's host has the loaded account's token already, or is this machine.
  static bool WasUsedHere();
  // Whether the player has a café, but under another account.
  static bool IsAtHomeElsewhere();
  // Saves the account of the logged-in player, unless it is the loaded one. If another running game has saved
  // one since Load, this game uses that one, too.
  static void KeepAccount(uint64_t id, std::string token);
  // False if the account couldn't be saved.
  static bool IsKept();
  static void SaveRevision();
  // Loads the first server instead of one for tests, unless the game runs with --debug.
  static void LoadServerIndex();
  static void SaveServerIndex();
  // Deletes all settings, the server's index included.
  static void ClearAll();
};

}  // namespace state
