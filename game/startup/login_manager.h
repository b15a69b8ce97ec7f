#pragma once
// From the account to the last download.

#include <functional>
#include <string>
#include <vector>

#include "game/assets/asset_versions.h"
#include "game/net/net_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "game/startup/downloading_progress_data.h"

namespace game {

// Logs the player in, asks the server what is new and downloads that. When something fails the player is
// asked whether to try it again, and only that is done again; after a "no" the title comes back by itself and
// no callback is called. The title makes one, and its loading screen goes on with it.
class LoginManager : public Component {
 public:
  // With the account that this machine remembers, or with a new one. The reply comes as it is: some result
  // codes are for the title to answer.
  void StartLogin(NetManager::Callback did_end);
  // Why the player finds a new café in place of the old one, to be told; empty if that isn't so.
  const std::string& WhyAnew() const { return why_anew_; }

  // Finds out what there is to download. In millions of bytes, without the master data; 0 if all is there.
  void StartDownloadList(std::function<void(float megabytes)> did_end);
  float GetDownloadFileSize() const;

  // Downloads what the list said.
  void StartDataDownload(std::function<void()> did_end);

  // How far the downloads are, and later the player's data.
  const std::shared_ptr<DownloadingProgressData> progress = std::make_shared<DownloadingProgressData>();
  // The step of the road that Progress belongs to: "(1/2)".
  std::string LoadingRestText() const;

 private:
  void DidLogin(uint64_t asked, const NetManager::Callback& did_end, const BRMResponse& reply);
  Routine MakeList(std::function<void(float)> did_end);
  Routine Download(std::function<void()> did_end);
  // Hears how many files of a stage are done and counts the new ones.
  std::function<void(size_t done)> CountUp();

  std::string why_anew_;
  int download_count_ = 0;  // steps that have begun
  std::vector<AssetListFile> bundles_;
  std::vector<CueSoundManager::SoundFile> sounds_;
};

}  // namespace game
