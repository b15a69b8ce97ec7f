#pragma once
// The folder with the cafés of the players on this machine. Only its owner can read it, and only one server
// can use it at a time. All functions throw errors with a text for the person who runs the server: which file
// is wrong, and what to do.

#include <chrono>
#include <filesystem>
#include <mutex>
#include <thread>

namespace server {

class Database;

// brammelden/server in $XDG_DATA_HOME.
std::filesystem::path UsualDataFolder();

// Creates the folder if it is missing. Throws if it isn't writable.
void OpenDataFolder(const std::filesystem::path& folder);

// Takes a lock that is released when the program ends. Returns false if another program holds it; throws if
// the file can't be written.
bool Lock(const std::filesystem::path& file);

// The path of the database with all cafés. If it exists, checks that it is whole. Throws if it is damaged, so
// that the person who runs the server can choose between its last copy and a new start. If it is missing, its
// last copy gets another name, and is never replaced.
std::filesystem::path CafesIn(const std::filesystem::path& folder);

// While it exists, renews the copy of the cafés beside their database once a day. A copy that is damaged or
// unfinished never replaces the last one.
class DailyCopy {
 public:
  // `file` is the path of `cafes`; empty if they are in memory, which aren't copied. Uses them only with
  // `of_cafes` locked, for a moment at a time.
  DailyCopy(const std::filesystem::path& file, Database& cafes, std::mutex& of_cafes,
            std::chrono::milliseconds between_looks = std::chrono::hours(1));

 private:
  std::jthread thread_;
};

}  // namespace server
