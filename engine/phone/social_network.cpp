#include "engine/phone/social_network.h"

#include <fmt/format.h>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// Puts a post under the first free number.
bool Keep(const std::string& text, const std::filesystem::path& picture) {
  const std::filesystem::path album = SocialNetwork::Album();
  std::filesystem::path words, photo;
  int number = 0;
  do {
    const std::string name = fmt::format("brammelden-{:03}", ++number);
    words = album / (name + ".txt");
    photo = album / (name + ".jpg");
  } while (std::filesystem::exists(words) || std::filesystem::exists(photo));
  if (!picture.empty()) {
    const std::optional<std::string> bytes = base::ReadFile(picture);
    if (!bytes || !base::WriteFile(photo, *bytes)) return false;
  }
  return text.empty() || base::WriteFile(words, text);
}

bool Works() {
  return MannerOf(Service::Posts) == Manner::Works;
}

}  // namespace

std::filesystem::path SocialNetwork::Album() {
  const std::filesystem::path pictures = PicturesFolder();
  return pictures.empty() ? DataFolder() / "album" : pictures / "Brammelden";
}

Routine SocialNetwork::Do(std::function<bool()> deed, DidEnd didEnd) {
  const bool fine = co_await OnWorker(deed);
  if (MannerOf(Service::Posts) != Manner::Silent) didEnd(fine);
}

void SocialNetwork::LogIn(DidEnd didEnd) {
  logged_in_ = Works();
  Start(Do(Works, std::move(didEnd)));
}

void SocialNetwork::Post(std::string text, std::filesystem::path picture, DidEnd didEnd) {
  const bool can = logged_in_ && Works();
  Start(Do([=] { return can && Keep(text, picture); }, std::move(didEnd)));
}

}  // namespace engine
