#pragma once
// How the phone's services behave. Each does its job; to see the game when one doesn't, say so:
//   BRAMMELDEN_PHONE="store=fails posts=silent" ./play

namespace engine {

enum class Service { Analytics, Clipboard, Links, Notifications, Pages, Posts, Store };
enum class Manner {
  Works,
  Fails,   // says that it can't
  Silent,  // never answers
};

Manner MannerOf(Service service);
void SetManner(Service service, Manner manner);

}  // namespace engine
