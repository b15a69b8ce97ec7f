#pragma once
// Simulates failures of the phone's services. They work by default; to see how the game reacts if one
// doesn't:
//   BRAMMELDEN_PHONE="store=fails posts=silent" ./play

namespace engine {

enum class Service { Analytics, Clipboard, Links, Notifications, Pages, Posts, Store };
enum class Manner {
  Works,
  Fails,   // reports an error
  Silent,  // never answers
};

Manner MannerOf(Service service);
void SetManner(Service service, Manner manner);

}  // namespace engine
