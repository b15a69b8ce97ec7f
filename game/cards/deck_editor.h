#pragma once
// A deck of the café, while it is edited.

#include <functional>
#include <string>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/text_input.h"
#include "game/names.h"

namespace state {
class Card;
class DeckDraft;
}  // namespace state
namespace game {

// Its name, a mark on the main deck, and a place for each clerk that the café's level allows.
class DeckEditor : public Component {
 public:
  // What a clerk does on coming into an empty place.
  enum class Arrival { Quiet, Cheering };

  // Creates the empty places. Call it only once, after setting did_tap and did_long_tap.
  void MakePlaces(int count);
  // Fills the places. Clerks who keep their place keep their figure.
  void Show(const state::DeckDraft& deck, Arrival arrival);

  // Called when the player has tapped a member, or held it for a second.
  std::function<void(const state::Card& card)> did_tap, did_long_tap;
  // Called when the player has entered a name, which may be invalid.
  std::function<void(std::string name)> did_name;

  HANDLER(OnNameWritten) { did_name(Name_->value()); }

 private:
  FIELDS(Ref<Grid>, Places_);
  FIELDS(Ref<TextInput>, Name_);
  FIELDS(Ref<Sprite>, MainDeckIcon_);
};

}  // namespace game
