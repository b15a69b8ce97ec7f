#pragma once
// Web pages that the game shows in a panel. Their texts are in content/pages/.

#include <cstdint>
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
  // Returns the event points of the session's player, or nothing if the session is unknown.
  using PointsOf = std::function<std::optional<int32_t>(const std::string& session_token,
                                                        wire::Id<wire::EventPoint> points)>;

  Pages(const Tables& tables, const std::filesystem::path& folder, PointsOf points_of);

  // Returns a parameter from the page's query; empty if it is missing.
  using Parameters = std::function<std::string(const char* key)>;

  // Returns a page such as "top/index". Returns nothing if it doesn't exist or the parameters are invalid.
  std::optional<std::string> Make(std::string_view page, const Parameters& parameters,
                                  base::DateTime now) const;

 private:
  // Fills in the placeholders of one page.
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
