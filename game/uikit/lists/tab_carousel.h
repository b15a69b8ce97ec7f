#pragma once
// Three tabs that turn like a carousel.

#include <array>
#include <vector>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// The selected tab is in the middle, in front and larger:
//
//   <TabCarousel Tabs="#Button_Friend #Button_Mine #Button_Done" Notch="#Notch"/>
//
// The layout sets the positions, and how small the other tabs are. Several tabs may share a place if all but
// one of them are inactive when the carousel is first used. A place may also be empty.
class TabCarousel : public Component {
 public:
  static void Describe(Description& d);

  // Both move a tab to the middle, by its index in the layout: Show at once, TurnTo within half a second,
  // during which the game's buttons are disabled.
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
  // Moves all tabs on by `step` places.
  void Rotate(int step);
  Routine Turn(Place from);

  std::vector<Ref<Object>> Tabs_;
  Ref<Object> Notch_;    // in the edge of the contents, below the selected tab
  Ref<Object> Content_;  // the contents, if they are hidden while the tabs turn
  std::array<Stand, kPlaces> stands_;
  std::array<Ref<Object>, kPlaces> at_;
  bool has_places_ = false;
};

}  // namespace game
