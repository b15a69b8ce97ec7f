// The log of a story: all messages so far.

#include <fmt/format.h>

#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/sound/cue_sounds.h"
#include "game/story/screens.h"

namespace game {

// One message, with a button for its voice.
class AdventureLogRow : public Component {
 public:
  // The element is taken by value and moved into the row, which keeps its own copy for OnVoice to
  // use long after Show has returned.
  void Init(state::AdventureLogElement element) {
    element_ = std::move(element);
    Label_->SetText(fmt::format("{}\n「{}」", element_.name, element_.message));
    // A line without a voice cue hides its button, so a tap can't ask for an empty cue.
    ButtonVoice_->SetActive(!element_.voice_cue.empty());
  }

  HANDLER(OnVoice) { TheCueSounds().PlayVoice(element_.voice_cue, element_.voice_file); }

 private:
  FIELDS(Ref<Object>, ButtonVoice_);
  FIELDS(Ref<Label>, Label_);
  state::AdventureLogElement element_;
};
COMPONENT(AdventureLogRow)

class AdventureLogWindow : public WindowFor<ShowAdventureLog> {
 public:
  void Show(ShowAdventureLog what) override {
    // Rows are only ever added, in the log's order, so this counts on a grid that holds none from
    // an earlier call.
    for (const state::AdventureLogElement& element : what.log)
      InstantiateAs<AdventureLogRow>("story/AdventureLogRow", &Grid_->object())->Init(element);
    // One layout after the loop covers all the rows.
    Grid_->Reposition();
  }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(AdventureLogWindow)

}  // namespace game
