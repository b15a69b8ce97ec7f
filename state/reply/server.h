#pragma once
// The game servers that there are, and the one this game talks to.

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace state {

class Server {
 public:
  struct Info {
    std::string url;  // ends with "/"; without one of its own an entry means entry 0's
    std::string_view name;
  };
  static constexpr int32_t kJudgeServerIndex = 1;  // where a login can send us, to be reviewed

  static constexpr std::string_view kAppVersionName = "1.2.1";  // for the player

  static const std::vector<Info>& server_list();
  // Where entry 0, the local server, listens: the game's option --server, perhaps without the last "/".
  static void SetLocalUrl(std::string url);

  // The address before every request's path.
  static const std::string& Url();
  // It runs where the game runs: its pages open for nobody else.
  static bool IsOnThisMachine();
  static std::string_view Name();
  static int32_t Index();
  // Chooses an entry, now and for later starts; an index outside the table chooses entry 0.
  static void SetUrl(int32_t index);
  // Goes over to the review server until the program ends.
  static void SetJudgeServerUrl();
  static bool IsUseServerUrl();
  // INT32_MIN when there is none of this name.
  static int32_t IndexByName(std::string_view server_name);

  // Where bundles and sounds come from; empty until the server's list of downloads has said it.
  static const std::string& AssetDataUrl();
  static void SetAssetBundleUrl(std::string url);
};

}  // namespace state
