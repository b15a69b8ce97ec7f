#pragma once
// The panel of a deck.

#include "engine/ui/text_input.h"
#include "game/cards/cafe_clerk_select_clerk_item.h"

namespace game {

class CafeClerkSelectModel;

// Name, mark of the main deck, and a place for each clerk who may work.
class CafeClerkSelectDeckView : public Component {
 public:
  static void Describe(Description& d);

  void Init(int member_count);
  // With `is_action`, those who come into an empty place cheer.
  void UpdateDeckData(const CafeClerkSelectModel& deck, bool is_action);

  // A member was tapped, or held.
  std::function<void(const CardData& card)> did_tap, did_long_tap;
  // The player has written a name.
  std::function<void(std::string name)> did_name;

  void OnDeckLabelSubmit() { did_name(InputDeck_->value()); }

 private:
  Ref<Grid> GridDeck_;
  Ref<TextInput> InputDeck_;
  Ref<game::TouchEvent> TouchEvent_;
  Ref<Sprite> MainDeckIcon_;
  std::vector<Ref<CafeClerkSelectClerkItem>> places_;
};

}  // namespace game
