#pragma once
// Banks of named sounds.

#include <filesystem>
#include <future>
#include <map>
#include <memory>
#include <string>

#include "engine/sound/speaker.h"

namespace engine {

// The sounds of one pack by cue name.
using CueSheet = std::map<std::string, std::shared_ptr<Sound>, std::less<>>;
// Whether it has been read.
bool IsReady(const std::shared_future<CueSheet>& sheet);

// The sheets that are loaded, by name. Main thread only.
class CueSheets {
 public:
  static CueSheets& Inst();

  // Loads the pack `file` under a name, beside the main thread. A name that is loaded already keeps its
  // sheet. A file that is missing or broken gives a sheet without sounds, and a line in the log.
  void Add(const std::string& name, std::filesystem::path file);
  bool Has(std::string_view name) const { return sheets_.contains(name); }
  // Still loading, perhaps; invalid without such a sheet.
  std::shared_future<CueSheet> Find(std::string_view name) const;

  // What plays of them stops.
  void Remove(std::string_view name);
  void RemoveAll();

 private:
  CueSheets();

  std::map<std::string, std::shared_future<CueSheet>, std::less<>> sheets_;
};

}  // namespace engine
