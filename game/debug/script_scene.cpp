// The scene that plays one story and then opens the café.

#include <string>
#include <utility>

#include "engine/object/description.h"
#include "game/cafe/screens.h"
#include "game/debug/screens.h"
#include "game/story/adventure_screen.h"
#include "state/cafe/cafe_kinds.h"

namespace game {

// Its layout sets the story, and whether it is from the master data or from the player's folder, unless it is
// opened with another one.
class ScriptScene : public SceneFor<PlayScript> {
 public:
  void Show(PlayScript what) override {
    if (what.name.empty()) return;
    Script_ = std::move(what.name);
    Source_ = state::AdventureReader::ScriptSource::Files;
  }
  void FadeEndComplete() override;

 private:
  FIELDS(state::AdventureReader::ScriptSource, Source_) = state::AdventureReader::ScriptSource::Tables;
  FIELDS(std::string, Script_);
};
COMPONENT(ScriptScene)

void ScriptScene::FadeEndComplete() {
  state::AdventureReader::script_source = Source_;
  Start([this]() -> Routine {
    co_await AdventureScreen::Play(Script_);
    Open(ShowCafe{});
  });
}

}  // namespace game
