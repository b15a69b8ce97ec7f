/*
 * Stands in for a social network by saving posts as files in an album folder. LogIn has to succeed
 * before Post saves anything. Both pass their work to Do, which runs it on a worker and reports
 * whether it went well.
 */
#include "engine/phone/social_network.h"

#include <fmt/format.h>

#include <optional>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// Saves a post under the first free number.
bool Keep(const std::string& text, const std::filesystem::path& picture) {
  const std::filesystem::path album = SocialNetwork::Album();
  std::filesystem::path words, photo;
  int number = 0;
  // A number is taken if either file exists, so a post with only a text never shares its number
  // with one that has only a picture.
  do {
    const std::string name = fmt::format("brammelden-{:03}", ++number);
    words = album / (name + ".txt");
    photo = album / (name + ".jpg");
  } while (base::Exists(words) || base::Exists(photo));
  // The picture comes first: if it can't be copied, no text is left without it.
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

RoutineOf<bool> SocialNetwork::Do(std::function<bool()> deed) {
  const bool fine = co_await OnWorker(deed);
  // Ends the routine before it has a result, so the caller gets no answer.
  if (MannerOf(Service::Posts) == Manner::Silent) co_await EndHere();
  co_return fine;
}

Outcome SocialNetwork::LogIn() {
  logged_in_ = Works();
  return Start(Do(Works));
}

Outcome SocialNetwork::Post(std::string text, std::filesystem::path picture) {
  // Decided when Post is called, so the worker needs no access to this object.
  const bool can = logged_in_ && Works();
  return Start(Do([=] { return can && Keep(text, picture); }));
}

}  // namespace engine
