#pragma once
// Collections of named sounds.

#include <filesystem>
#include <future>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/sound/speaker.h"

namespace engine {

// The sounds of a pack, by cue name.
using CueSheet = std::map<std::string, std::shared_ptr<Sound>, std::less<>>;
// True if the sheet has been loaded.
bool IsReady(const std::shared_future<CueSheet>& sheet);

// The loaded sheets, by name. Main thread only.
class CueSheets {
 public:
  // Loads the pack `file` under a name, on a worker. Does nothing if the name is already loaded. If the file
  // is missing or damaged, logs a warning and adds an empty sheet, which the next call replaces.
  void Add(const std::string& name, std::filesystem::path file);
  bool Has(std::string_view name) const { return sheets_.contains(name); }
  // May still be loading; invalid if there is no such sheet.
  std::shared_future<CueSheet> Find(std::string_view name) const;

  // Also stops its sounds.
  void Remove(std::string_view name);
  void RemoveAll();

 private:
  friend CueSheets& TheCueSheets();

  CueSheets();

  std::map<std::string, std::shared_future<CueSheet>, std::less<>> sheets_;
};

CueSheets& TheCueSheets();

}  // namespace engine
