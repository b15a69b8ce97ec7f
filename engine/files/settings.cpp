/*
 * Holds the settings in memory and merges them with a JSON file that other processes may write
 * too. Set and AddText change only the memory and note the key. Flush reads the file again, lays
 * the noted keys over it and writes the result; Reload takes the file's state and forgets the
 * notes. Both hold a lock on the folder meanwhile.
 */
#include "engine/files/settings.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include "base/files.h"
#include "base/log.h"
#include "base/rapid_json.h"
#include "engine/files/places.h"

namespace engine {
namespace {

// Prevents two games of the same player from writing there at the same time.
class FolderLock {
 public:
  explicit FolderLock(const std::filesystem::path& folder)
      : folder_(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)) {
    // Waits until no other process holds the lock. O_CLOEXEC above keeps a program started
    // meanwhile from inheriting the descriptor, and with it the lock.
    if (folder_ >= 0) flock(folder_, LOCK_EX);
  }
  ~FolderLock() {
    if (folder_ >= 0) close(folder_);
  }
  FolderLock(const FolderLock&) = delete;
  FolderLock& operator=(const FolderLock&) = delete;

 private:
  const int folder_;  // negative if the folder doesn't exist yet
};

}  // namespace

void Settings::Reload() {
  const FolderLock lock(path_.parent_path());
  values_ = Read().value_or(Values());
  changed_.clear();
  added_.clear();
  is_cleared_ = false;
}

void Settings::Clear() {
  values_.clear();
  // Makes Flush skip the merge, which would bring the old keys back from the file.
  is_cleared_ = true;
}

void Settings::Set(std::string_view key, Value value) {
  values_[std::string(key)] = std::move(value);
  changed_.emplace(key);
}

void Settings::AddText(std::string_view key, std::string value) {
  values_[std::string(key)] = std::move(value);
  added_.emplace(key);
}

std::optional<Settings::Values> Settings::Read() {
  if (!base::Exists(path_)) return Values();
  const std::string text = base::ReadFile(path_).value_or("");
  rapidjson::Document document;
  // Parsed without recursion, so that deep nesting in a damaged file can't exhaust the stack.
  document.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size());
  if (!document.IsObject()) {
    damaged_ = base::PutAside(path_);
    return std::nullopt;
  }
  Values values;
  for (const auto& [key, value] : document.GetObject()) {
    const std::string name(key.GetString(), key.GetStringLength());
    if (value.IsString()) values[name] = std::string(value.GetString(), value.GetStringLength());
    if (value.IsInt()) values[name] = value.GetInt();
  }
  return values;
}

std::string Settings::GetText(std::string_view key) const {
  const auto found = values_.find(key);
  const auto* text = found == values_.end() ? nullptr : std::get_if<std::string>(&found->second);
  return text ? *text : "";
}

int32_t Settings::GetInt(std::string_view key) const {
  const auto found = values_.find(key);
  const auto* number = found == values_.end() ? nullptr : std::get_if<int32_t>(&found->second);
  return number ? *number : 0;
}

bool Settings::Flush() {
  const FolderLock lock(path_.parent_path());
  if (!is_cleared_) {
    // If the file has just been put aside, the values in memory take its place, so that they
    // aren't lost with it.
    Values now = Read().value_or(values_);
    for (const std::string& key : changed_) now[key] = values_[key];
    // An added key that `now` already has keeps the text found there and is no longer pending. The
    // others stay in added_ until the write succeeds, and IsSaved is false for them.
    std::erase_if(added_, [&](const std::string& key) { return !now.try_emplace(key, values_[key]).second; });
    values_ = std::move(now);
  }
  rapidjson::StringBuffer buffer;
  rapidjson::PrettyWriter writer(buffer);
  writer.StartObject();
  for (const auto& [key, value] : values_) {
    writer.Key(key);
    if (const auto* text = std::get_if<std::string>(&value)) writer.String(*text);
    if (const auto* number = std::get_if<int32_t>(&value)) writer.Int(*number);
  }
  writer.EndObject();
  const bool written =
      base::WriteFile(path_, {buffer.GetString(), buffer.GetSize()}, base::Readers::OwnerOnly);
  if (!written) {
    base::LogError("Can't write {}", path_.string());
    return false;
  }
  changed_.clear();
  added_.clear();
  is_cleared_ = false;
  return true;
}

Settings& TheSettings() {
  static Settings settings(ConfigFolder() / "settings.json");
  return settings;
}

}  // namespace engine
