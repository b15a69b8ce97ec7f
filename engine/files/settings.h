#pragma once
// Small texts and numbers that outlive the program.

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

// A file of keys and values, readable by its owner only. Changes reach it with Flush. Main thread only.
class Settings {
 public:
  // Reads the file. A missing one has no keys; a damaged one neither, and it is put aside.
  explicit Settings(std::filesystem::path path);

  // Empty, and 0, for a missing key or one of the other kind.
  std::string GetText(std::string_view key) const;
  int32_t GetInt(std::string_view key) const;
  void SetText(std::string_view key, std::string value) { values_[std::string(key)] = std::move(value); }
  void SetInt(std::string_view key, int32_t value) { values_[std::string(key)] = value; }
  void Clear() { values_.clear(); }
  // Writes the file whole. False, with a line in the log, if that fails; the old file stands then.
  bool Flush() const;

 private:
  std::filesystem::path path_;
  std::map<std::string, std::variant<std::string, int32_t>, std::less<>> values_;
};

// The player's settings on this machine.
Settings& TheSettings();

}  // namespace engine
