#pragma once
// Persistent settings: small texts and numbers.

#include <cstdint>
#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <variant>

namespace engine {

// A file of keys and values, readable only by its owner. Flush writes the changes, and only those: values
// that another program has written meanwhile are kept. Main thread only.
class Settings {
 public:
  // Reads the file. If it is missing, damaged or closed to this user, there are no keys. A file that can't be
  // read is put aside, because it may hold the only key to the player's café.
  explicit Settings(std::filesystem::path path) : path_(std::move(path)) { Reload(); }
  // Reads the file again, because another program may have changed it. Drops changes that weren't flushed.
  void Reload();
  // The file that was put aside; empty if there was none.
  const std::filesystem::path& Damaged() const { return damaged_; }

  // Return an empty text or 0 if the key is missing or has the other type.
  std::string GetText(std::string_view key) const;
  int32_t GetInt(std::string_view key) const;
  void SetText(std::string_view key, std::string value) { Set(key, std::move(value)); }
  void SetInt(std::string_view key, int32_t value) { Set(key, value); }
  // Sets a text that isn't there yet. If another game has added it first, that game's text stays.
  void AddText(std::string_view key, std::string value);
  // False for an added text that couldn't be written yet.
  bool IsSaved(std::string_view key) const { return !added_.contains(key); }
  void Clear();
  // Writes the file atomically. On failure logs an error, returns false and leaves the old file as it was.
  // The next call tries again.
  bool Flush();

 private:
  using Value = std::variant<std::string, int32_t>;
  using Values = std::map<std::string, Value, std::less<>>;

  void Set(std::string_view key, Value value);
  // Returns nothing if the file was put aside.
  std::optional<Values> Read();

  std::filesystem::path path_, damaged_;
  Values values_;
  std::set<std::string, std::less<>> changed_, added_;  // since the last read or write
  bool is_cleared_ = false;                             // since the last read or write
};

// The player's settings on this machine.
Settings& TheSettings();

}  // namespace engine
