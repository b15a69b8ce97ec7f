/*
 * Holds the table of servers and the selection in a single state object that is built on first
 * use, and turns them into the base address of requests. Choose changes the index and stores it
 * with the saved login. GoToReview also sets a flag that Url tests before the index, so a later
 * Choose changes Name and Index but no longer the address.
 */
#include "state/reply/server.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "base/text.h"
#include "engine/net/http.h"
#include "state/player/saved_login.h"

namespace state {
namespace {

constexpr std::string_view kNames[] = {
    "AWS-Production",      "AWS-Judge",          "AWS-Staging",    "AWS-Next1MajorRev1", "AWS-Next2MajorRev1",
    "AWS-next_minor_rev1", "AWS-DevProduction1", "AWS-Develop001", "AWS-NextVer1",       "AWS-Multi001",
    "AWS-Multi002",        "AWS-Multi003",       "AWS-Multi004"};

struct State {
  std::vector<Server::Entry> servers;
  int32_t index = 0;
  bool is_in_review = false;
  std::string downloads_url;

  State() {
    // Addresses and names are paired by position. With fewer addresses than names, the remaining
    // entries get an empty address, so kReviewIndex and entry 0 exist in any case.
    const std::vector<std::string_view> addresses = base::Split(SERVER_ADDRESSES, ' ');
    for (size_t i = 0; i < std::size(kNames); ++i) {
      servers.push_back({std::string(i < addresses.size() ? addresses[i] : ""), kNames[i]});
    }
  }
};

State& The() {
  static State state;
  return state;
}

}  // namespace

const std::vector<Server::Entry>& Server::All() {
  return The().servers;
}
void Server::SetLocalUrl(std::string url) {
  // Callers append paths such as "webview/terms/index" directly to the address, so the slash has
  // to be there. An empty address stays empty.
  if (!url.empty() && !url.ends_with('/')) url += '/';
  The().servers[0].url = std::move(url);
}

const std::string& Server::Url() {
  const std::string& url =
      The().servers[static_cast<size_t>(The().is_in_review ? kReviewIndex : The().index)].url;
  return url.empty() ? The().servers[0].url : url;
}
std::string Server::Host() {
  const std::string host = engine::HostName(Url());
  const bool is_number = host.find_first_not_of("0123456789.") == host.npos;
  const bool is_here = host == "localhost" || host == "[::1]" || (is_number && host.starts_with("127."));
  return is_here ? "" : host;
}
std::string_view Server::Name() {
  return The().servers[static_cast<size_t>(The().index)].name;
}
int32_t Server::Index() {
  return The().index;
}

void Server::Choose(int32_t index) {
  const bool known = index >= 0 && index < static_cast<int32_t>(The().servers.size());
  The().index = known ? index : 0;
  // The exchange stores the new index and yields the old one, so saving happens only when the
  // choice has changed.
  if (std::exchange(SavedLogin::server_index, The().index) != The().index) SavedLogin::SaveServerIndex();
}

void Server::GoToReview() {
  The().index = kReviewIndex;
  The().is_in_review = true;
}
bool Server::IsInReview() {
  return The().is_in_review;
}

int32_t Server::IndexByName(std::string_view server_name) {
  const auto found = std::ranges::find(The().servers, server_name, &Entry::name);
  return found == The().servers.end() ? std::numeric_limits<int32_t>::min()
                                      : static_cast<int32_t>(found - The().servers.begin());
}

const std::string& Server::DownloadsUrl() {
  return The().downloads_url;
}
void Server::SetDownloadsUrl(std::string url) {
  The().downloads_url = std::move(url);
}

}  // namespace state
