#pragma once
// Three tabs that turn like a carousel.

#include <array>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// The chosen tab stands in the middle, in front and larger:
//
//   <TabCarousel Tabs="#Button_Friend #Button_Mine #Button_Done" Notch="#Notch"/>
//
// The layout says where they stand, and how small the others are. Several may share a place, as long as all
// but one of them are switched off when the carousel is used first; a place may also stay empty.
class TabCarousel : public Component {
 public:
  static void Describe(Description& d);

  // Brings a tab to the middle, by its number in the layout: at once, or within half a second, in which no
  // button of the game works.
  void Show(size_t tab);
  void TurnTo(size_t tab);

 private:
  enum Place { Left, Middle, Right };
  static constexpr size_t kPlaces = 3;
  struct Stand {
    Vec3 position, scale;
  };

  void FindPlaces();
  Place PlaceOf(size_t tab) const;
  // All go on by so many places.
  void Rotate(int step);
  Routine Turn(Place from);

  std::vector<Ref<Object>> Tabs_;
  Ref<Object> Notch_;    // in the edge of what the chosen one shows, below it
  Ref<Object> Content_;  // that, if it shall be out of sight while they turn
  std::array<Stand, kPlaces> stands_;
  std::array<Ref<Object>, kPlaces> at_;
  bool has_places_ = false;
};

}  // namespace game
