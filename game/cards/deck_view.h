#pragma once
// A deck of the café, as the player puts it together.

#include <functional>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/text_input.h"
#include "game/names.h"

namespace state {
class DeckModel;
class CardData;
}  // namespace state
namespace game {

// Its name, a mark on the main deck, and a place for each clerk who may work.
class DeckView : public Component {
 public:
  // What somebody does who comes into an empty place.
  enum class Arrival { Quiet, Cheering };

  // Makes the empty places. Once, after did_tap and did_long_tap have been set.
  void MakePlaces(int count);
  // Fills them. Who stays in his place keeps his figure.
  void Show(const state::DeckModel& deck, Arrival arrival);

  // The player has tapped a member, or held him for a second.
  std::function<void(const state::CardData& card)> did_tap, did_long_tap;
  // The player has written a name, which may be one that can't be used.
  std::function<void(std::string name)> did_name;

  HANDLER(OnNameWritten) { did_name(Name_->value()); }

 private:
  FIELDS(Ref<Grid>, Places_);
  FIELDS(Ref<TextInput>, Name_);
  FIELDS(Ref<Sprite>, MainDeckIcon_);
};

}  // namespace game
