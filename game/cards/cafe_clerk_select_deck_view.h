#pragma once
// The panel of a deck.

#include <functional>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/text_input.h"
#include "game/names.h"

namespace state {
class CafeClerkSelectModel;
class CardData;
}  // namespace state
namespace game {

// Name, mark of the main deck, and a place for each clerk who may work.
class CafeClerkSelectDeckView : public Component {
 public:
  // A clerk who comes into an empty place cheers, or just stands there.
  enum class Arrival { Quiet, Cheering };

  void MakePlaces(int count);
  void Show(const state::CafeClerkSelectModel& deck, Arrival arrival);

  // A member was tapped, or held.
  std::function<void(const state::CardData& card)> did_tap, did_long_tap;
  // The player has written a name.
  std::function<void(std::string name)> did_name;

  HANDLER(OnDeckLabelSubmit) { did_name(InputDeck_->value()); }

 private:
  FIELDS(Ref<Grid>, GridDeck_);
  FIELDS(Ref<TextInput>, InputDeck_);
  FIELDS(Ref<Sprite>, MainDeckIcon_);
};

}  // namespace game
