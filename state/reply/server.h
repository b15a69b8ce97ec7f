#pragma once
// The known game servers, and the one in use.

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace state {

class Server {
 public:
  struct Entry {
    std::string url;  // ends with "/"; if it is empty, entry 0's is used
    std::string_view name;
  };
  static constexpr int32_t kReviewIndex = 1;  // the review server; a login can redirect to it

  static constexpr std::string_view kAppVersionName = "1.2.1";  // shown to the player

  static const std::vector<Entry>& All();
  // Sets the address of entry 0, the local server, from the option --server. Adds a missing "/" at the end.
  static void SetLocalUrl(std::string url);

  // The base address of all requests.
  static const std::string& Url();
  // The host in that address; empty if it is this machine.
  static std::string Host();
  // Whether the server runs on this machine: its web pages can't be opened from other devices.
  static bool IsOnThisMachine() { return Host().empty(); }
  static std::string_view Name();
  static int32_t Index();
  // Selects an entry and saves the choice. An index outside the table selects entry 0.
  static void Choose(int32_t index);
  // Switches to the review server until the program ends.
  static void GoToReview();
  static bool IsInReview();
  // INT32_MIN if there is no server of this name.
  static int32_t IndexByName(std::string_view server_name);

  // The address of bundles and sounds; empty until the server has sent its list of downloads.
  static const std::string& DownloadsUrl();
  static void SetDownloadsUrl(std::string url);
};

}  // namespace state
