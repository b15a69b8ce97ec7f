#pragma once
// The login and the downloads.

#include <memory>
#include <string>
#include <vector>

#include "game/assets/asset_versions.h"
#include "game/sound/sound_downloads.h"
#include "game/startup/loading_progress.h"
#include "wire/result_codes.h"

namespace game {

// Logs the player in, asks the server what has changed, and downloads it. If something fails, the player is
// asked whether to try again, and only that part is repeated. After a "no", the game returns to the title,
// and routines that await one of these functions end. The title creates one, and its loading screen uses it,
// too.
class GameLogin : public Component {
 public:
  // Logs in with the account that this machine has stored for the server, or with a new one. The title
  // handles some of the result codes itself.
  RoutineOf<wire::ResponseCode> LogIn();
  // The message why the player has a new café instead of the old one; empty if that isn't so.
  const std::string& WhyAnew() const { return why_anew_; }
  // Whether a transfer code can bring the old café back. It can't if that café is on another server, which
  // alone may learn the code.
  bool CanComeBack() const { return can_come_back_; }

  // Finds what must be downloaded; by default only what the player needs next. Returns the size in millions
  // of bytes, without the master data; 0 if nothing is missing.
  RoutineOf<float> ListDownloads(Extent extent = NeededNext());
  // Downloads what ListDownloads has found.
  Routine Download();
  // Does all of this for screens that are opened without the title: logs in and downloads the whole game,
  // with a window that shows the progress. Does nothing if the game is already loaded.
  Routine FetchGame();

  // The progress of the downloads, and later of the player's data.
  const std::shared_ptr<LoadingProgress> progress = std::make_shared<LoadingProgress>();
  // The step that `progress` belongs to: "(1/2)".
  std::string StepText() const;

 private:
  static Extent NeededNext();
  // Counts what a stage downloads.
  Downloads::Progress Count();

  std::string why_anew_;
  bool can_come_back_ = false;
  int step_ = 0;  // of Download; 0 before it
  std::vector<AssetListFile> bundles_;
  std::vector<SoundDownloads::Sheet> sounds_;
};

}  // namespace game
