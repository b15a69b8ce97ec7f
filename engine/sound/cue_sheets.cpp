/*
 * Keeps named sheets of sounds as shared futures that workers fill. Add registers the future
 * before its file is read, so Find can hand it out at once and users poll it with IsReady. A
 * failed load yields an empty sheet, which Add takes as permission to load again.
 */
#include "engine/sound/cue_sheets.h"

#include <chrono>
#include <optional>
#include <utility>

#include "base/files.h"
#include "base/log.h"
#include "engine/files/pack.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

CueSheet Load(const std::filesystem::path& file) {
  CueSheet sheet;
  const std::optional<std::string> bytes = base::ReadFile(file);
  std::optional<Pack> pack = bytes ? Pack::Read(*bytes) : std::nullopt;
  if (!pack) {
    base::LogWarning("can't read the cue sheet {}", file.string());
    return sheet;
  }
  for (auto& [cue, sound] : pack->sounds) sheet[cue] = std::make_shared<Sound>(std::move(sound.data));
  return sheet;
}

}  // namespace

bool IsReady(const std::shared_future<CueSheet>& sheet) {
  return sheet.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

// Creates the speaker first, so that it outlives the sounds.
CueSheets::CueSheets() {
  TheSpeaker();
}

CueSheets& TheCueSheets() {
  static CueSheets sheets;
  return sheets;
}

void CueSheets::Add(const std::string& name, std::filesystem::path file) {
  const std::shared_future<CueSheet> present = Find(name);
  // IsReady comes first because get would block while the sheet is loading. A sheet that is still
  // loading is kept.
  if (present.valid() && !(IsReady(present) && present.get().empty())) return;
  // Shared because a packaged_task can't be copied, which std::function requires.
  const auto task =
      std::make_shared<std::packaged_task<CueSheet()>>([file = std::move(file)] { return Load(file); });
  sheets_[name] = task->get_future();
  StartWork([task] { (*task)(); });
}

std::shared_future<CueSheet> CueSheets::Find(std::string_view name) const {
  const auto found = sheets_.find(name);
  return found == sheets_.end() ? std::shared_future<CueSheet>() : found->second;
}

void CueSheets::Remove(std::string_view name) {
  const auto found = sheets_.find(name);
  // Only drops this reference: sounds held elsewhere live on, and each is halted by its
  // destructor.
  if (found != sheets_.end()) sheets_.erase(found);
}

void CueSheets::RemoveAll() {
  sheets_.clear();
}

}  // namespace engine
