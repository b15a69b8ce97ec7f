/*
 * Gives each tracked object a numbered place with a generation. A Ref remembers both numbers and
 * counts as alive while they match, so raising the generation cuts off all its Refs without a list
 * of them. A freed place is reused with the raised generation, which keeps old Refs null.
 */
#include "engine/object/ref.h"

#include <vector>

namespace engine {
namespace {

struct Places {
  // Place 0 is taken from the start, so it is not handed out; it is the default of an empty Ref.
  std::vector<uint32_t> generations{0};
  std::vector<uint32_t> free;
};

Places& AllPlaces() {
  static Places& places = *new Places;  // never destroyed, because objects may be destroyed at exit
  return places;
}

}  // namespace

Tracked::Tracked() {
  Places& places = AllPlaces();
  if (places.free.empty()) {
    place_ = static_cast<uint32_t>(places.generations.size());
    places.generations.push_back(0);
  } else {
    place_ = places.free.back();
    places.free.pop_back();
  }
  generation_ = places.generations[place_];
}

Tracked::~Tracked() {
  Vanish();
  AllPlaces().free.push_back(place_);
}

void Tracked::Vanish() {
  // The test makes a second call harmless, such as the one from the destructor after an explicit
  // Vanish.
  if (IsAlive(place_, generation_)) ++AllPlaces().generations[place_];
}

bool Tracked::IsAlive(uint32_t place, uint32_t generation) {
  return AllPlaces().generations[place] == generation;
}

}  // namespace engine
