#pragma once
// The player's account on this machine, and the chosen server.

#include <cstdint>
#include <string>
#include <string_view>

namespace state {

// The settings that were loaded last. Each server has players and tables of its own, so the account and the
// revision are saved for each server.
struct SavedLogin {
  static inline std::string server;         // the name under which the account and the revision are saved
  static inline std::string account_id;     // in decimal; empty before the first login
  static inline std::string account_token;  // the secret for this player's login
  static inline std::string last_revision;  // of the last complete download of the master data
  static inline bool is_kept = true;        // false if the account couldn't be saved
  static inline int32_t server_index = 0;   // in the table of state/reply/server.h

  // Loads the settings for the server with this id. `number` counts the accounts that this machine has under
  // one id, from 0: copies of a server's database have its id, but may know other accounts. Older versions
  // stored one account for all servers: it is the last, and goes to the first server that knows it.
  static void Load(std::string_view server_id, int number = 0);
  // Whether the server's host has the loaded account's token already, or is this machine.
  static bool WasUsedHere();
  // Whether the player has a café, but under another account.
  static bool IsAtHomeElsewhere();
  // Saves the account of the logged-in player. If another running game has saved one meanwhile, this game
  // uses that one, too. An account that is replaced becomes the last one: the server may have to go back to a
  // copy of the cafés in which only that account leads to the player's.
  static void KeepAccount(uint64_t id, std::string token);
  static void SaveRevision();
  // Loads the first server instead of one for tests, unless the game runs with --debug.
  static void LoadServerIndex();
  static void SaveServerIndex();
  // Deletes all settings, the server's index included.
  static void ClearAll();
};

}  // namespace state
