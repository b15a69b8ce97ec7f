#pragma once
// Small texts and numbers that outlive the program.

#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

// A file of keys and values, readable by its owner only. Changes reach it with Flush, and only they: what
// another program has written meanwhile stays. Main thread only.
class Settings {
 public:
  // Reads the file. A missing one has no keys; a damaged one neither, and it is put aside.
  explicit Settings(std::filesystem::path path) : path_(std::move(path)) { Reload(); }
  // Reads the file again: another program may have written it. What wasn't flushed is forgotten.
  void Reload();
  // Where the damaged file lies now; empty if there was none.
  const std::filesystem::path& Damaged() const { return damaged_; }

  // Empty, and 0, for a missing key or one of the other kind.
  std::string GetText(std::string_view key) const;
  int32_t GetInt(std::string_view key) const;
  void SetText(std::string_view key, std::string value) { Set(key, std::move(value)); }
  void SetInt(std::string_view key, int32_t value) { Set(key, value); }
  void Clear();
  // Writes the file whole. False, with a line in the log, if that fails; the old file stands then.
  // `decide` finds here what the file holds by now, and may change more: no other game writes it meanwhile.
  bool Flush(const std::function<void()>& decide = {});

 private:
  using Value = std::variant<std::string, int32_t>;
  using Values = std::map<std::string, Value, std::less<>>;

  void Set(std::string_view key, Value value);
  Values Read();

  std::filesystem::path path_, damaged_;
  Values values_;
  std::set<std::string, std::less<>> changed_;  // since they were read or written
  bool is_cleared_ = false;                     // since then
};

// The player's settings on this machine.
Settings& TheSettings();

}  // namespace engine
