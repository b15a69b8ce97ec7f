/*
 * Keeps one Manner per Service in a table. The first access fills it from the environment; later
 * changes of the variable have no effect, but SetManner can overwrite an entry.
 */
#include "engine/phone/manner.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <string_view>

#include "base/log.h"
#include "base/text.h"

namespace engine {
namespace {

// Both lists must keep the order of their enums, because a position found here is used as the
// enum's value.
constexpr std::array<std::string_view, 7> kServices = {"analytics", "clipboard", "links", "notifications",
                                                       "pages",     "posts",     "store"};
constexpr std::array<std::string_view, 3> kManners = {"works", "fails", "silent"};

std::array<Manner, kServices.size()>& Manners() {
  static std::array<Manner, kServices.size()> manners = [] {
    std::array<Manner, kServices.size()> read{};
    const char* wishes = std::getenv("BRAMMELDEN_PHONE");
    for (const std::string_view wish : base::Split(wishes ? wishes : "", ' ')) {
      if (wish.empty()) continue;
      // For "store=fails", equals is 5, which gives service 6 and manner 1, Fails. Without an
      // equals sign the manner is empty, so the setting is reported as unknown.
      const size_t equals = std::min(wish.find('='), wish.size());
      const auto service = std::ranges::find(kServices, wish.substr(0, equals));
      const auto manner = std::ranges::find(kManners, wish.substr(std::min(equals + 1, wish.size())));
      if (service == kServices.end() || manner == kManners.end()) {
        base::LogWarning("BRAMMELDEN_PHONE: unknown setting \"{}\"", wish);
      } else {
        read[static_cast<size_t>(service - kServices.begin())] =
            static_cast<Manner>(manner - kManners.begin());
      }
    }
    return read;
  }();
  return manners;
}

}  // namespace

Manner MannerOf(Service service) {
  return Manners()[static_cast<size_t>(service)];
}

void SetManner(Service service, Manner manner) {
  Manners()[static_cast<size_t>(service)] = manner;
}

}  // namespace engine
