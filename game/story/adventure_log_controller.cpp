// The log of a story: all messages so far.

#include <fmt/format.h>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/sound/cue_sound_manager.h"
#include "game/story/screens.h"

namespace game {

// One message, with a button for its voice.
class AdventureLogViewElement : public Component {
 public:
  void Init(state::AdventureLogElement element) {
    // Moved in first, because the lines below and a later touch on the voice button read from the
    // member.
    element_ = std::move(element);
    Label_->SetText(fmt::format("{}\n「{}」", element_.name, element_.message));
    // Messages without a voice cue get no button, so OnClickPlayVoice is offered only where there
    // is a cue to play.
    ButtonVoice_->SetActive(!element_.voice_cue.empty());
  }

  HANDLER(OnClickPlayVoice) { CueSoundManager::Inst().PlayVoice(element_.voice_cue, element_.voice_file); }

 private:
  FIELDS(Ref<Object>, ButtonVoice_);
  FIELDS(Ref<Label>, Label_);
  state::AdventureLogElement element_;
};
COMPONENT(AdventureLogViewElement)

class AdventureLogController : public WindowFor<ShowAdventureLog> {
 public:
  void Show(ShowAdventureLog what) override {
    // Rows keep the order of the log, and each takes its own copy of the message, so none depends
    // on the log after Show returns.
    for (const state::AdventureLogElement& element : what.log)
      InstantiateAs<AdventureLogViewElement>("story/AdventureLogElement", &Grid_->object())->Init(element);
    Grid_->Reposition();
  }

  HANDLER(OnClickCloseButton) { Close(); }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(AdventureLogController)

}  // namespace game
