#include "engine/phone/social_network.h"

#include <fmt/format.h>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/phone/manner.h"

namespace engine {

Routine SocialNetwork::Answer(bool fine, DidEnd didEnd) {
  co_await NextFrame();
  if (MannerOf(Service::Posts) != Manner::Silent) didEnd(fine);
}

void SocialNetwork::LogIn(DidEnd didEnd) {
  logged_in_ = MannerOf(Service::Posts) == Manner::Works;
  Start(Answer(logged_in_, std::move(didEnd)));
}

void SocialNetwork::Post(std::string text, std::filesystem::path picture, DidEnd didEnd) {
  bool fine = logged_in_ && MannerOf(Service::Posts) == Manner::Works;
  if (fine) {
    const std::filesystem::path folder = DataFolder() / "outbox";
    std::string name;
    int number = 0;
    do {
      name = fmt::format("{}-{:03}", name_, ++number);
    } while (std::filesystem::exists(folder / (name + ".txt")));
    const std::optional<std::string> bytes = picture.empty() ? "" : base::ReadFile(picture);
    fine = bytes && (picture.empty() || base::WriteFile(folder / (name + ".jpg"), *bytes)) &&
           base::WriteFile(folder / (name + ".txt"), text);
  }
  Start(Answer(fine, std::move(didEnd)));
}

}  // namespace engine
