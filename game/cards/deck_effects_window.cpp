/*
 * Shows the effect lines of a deck in a single label.
 */
#include <fmt/ranges.h>

#include "engine/draw/label.h"
#include "game/cards/screens.h"
#include "game/names.h"

namespace game {

class DeckEffectsWindow : public WindowFor<ShowDeckEffects> {
 public:
  void Show(ShowDeckEffects what) override {
    // Puts a blank line between two effects; without effects the text is empty.
    Label_->SetText(fmt::format("{}", fmt::join(what.lines, "\n\n")));
  }

 private:
  FIELDS(Ref<Label>, Label_);
};
COMPONENT(DeckEffectsWindow)

}  // namespace game
