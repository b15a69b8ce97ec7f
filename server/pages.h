#pragma once
// The plain pages that the game shows in a panel. Their words stand in content/pages/.

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "base/ticks.h"
#include "server/store/tables.h"
#include "server/template.h"

namespace server {

class Pages {
 public:
  // How many points of a festival somebody has; the session says who. Nothing for a stranger.
  using PointsOf = std::function<std::optional<int32_t>(const std::string& session_token,
                                                        wire::Id<wire::EventPoint> points)>;

  Pages(const Tables& tables, const std::filesystem::path& folder, PointsOf points_of);

  // What the address of a page says after its "?". Empty for a key that isn't there.
  using Parameters = std::function<std::string(const char* key)>;

  // The page "top/index", for example. Nothing if there is none, or not for these parameters.
  std::optional<std::string> Make(std::string_view page, const Parameters& parameters,
                                  base::DateTime now) const;

 private:
  // Fills the gaps of one page.
  using Writer = std::optional<Values> (Pages::*)(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> Top(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> Plain(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> Banner(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> HelpIndex(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> HelpPage(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> EventPoints(const Parameters& parameters, base::DateTime now) const;
  std::optional<Values> Stage(const Parameters& parameters, base::DateTime now) const;

  const Tables& tables_;
  const PointsOf points_of_;
  std::string frame_;
  struct Page {
    std::string text;
    Writer write;
  };
  std::map<std::string, Page, std::less<>> pages_;
};

}  // namespace server
