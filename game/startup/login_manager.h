#pragma once
// From the account to the last download.

#include <string>
#include <vector>

#include "game/assets/asset_versions.h"
#include "game/sound/sound_downloads.h"
#include "game/startup/downloading_progress_data.h"
#include "wire/result_codes.h"

namespace game {

// Logs the player in, asks the server what is new and downloads that. When something fails the player is
// asked whether to try it again, and only that is done again; after a "no" the title comes back by itself and
// whoever awaits one of these ends. The title makes one, and its loading screen goes on with it.
class LoginManager : public Component {
 public:
  // With the account that this machine remembers for the server, or with a new one. Some result codes are for
  // the title to answer.
  RoutineOf<wire::ResponseCodeDefine::ResponseCode> LogIn();
  // Why the player finds a new café in place of the old one, to be told; empty if that isn't so.
  const std::string& WhyAnew() const { return why_anew_; }

  // Finds out what there is to download: by default what the player needs next. In millions of bytes, without
  // the master data; 0 if all is there.
  RoutineOf<float> ListDownloads(Extent extent = NeededNext());
  // Downloads what the list said.
  Routine Download();
  // All of this for whoever opens a screen without the title: logs in and downloads the whole game, while a
  // window shows how far it is. Does nothing if the game is there already.
  Routine FetchGame();

  // How far the downloads are, and later the player's data.
  const std::shared_ptr<DownloadingProgressData> progress = std::make_shared<DownloadingProgressData>();
  // The step of the road that Progress belongs to: "(1/2)".
  std::string LoadingRestText() const;

 private:
  static Extent NeededNext();
  // Counts what a stage downloads.
  Downloads::Progress Count();

  std::string why_anew_;
  int download_count_ = 0;  // steps that have begun
  std::vector<AssetListFile> bundles_;
  std::vector<SoundDownloads::Sheet> sounds_;
};

}  // namespace game
