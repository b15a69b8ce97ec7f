#pragma once
// The game as a whole: how it starts, and how it starts over.

#include <string_view>

#include "base/event.h"
#include "game/names.h"
#include "state/common/common_define.h"

namespace game::AppManager {

// Brings up all that lives through all scenes, in its order. The first scene calls it; later calls do
// nothing.
void Create();

// Back to the title, as after a fresh start: whoever logs in there finds nothing of this player.
void Reboot();
// Reboot tells it to whoever plays something with this player.
inline base::Event<> will_reboot;
// Deletes everything that was downloaded.
void CacheClear();

// --- scenes ---
state::Scene CurrentScene();
// The one before the last change.
state::Scene PrevScene();
// Only the change of scenes calls this.
void SetPrevScene(state::Scene scene);
std::string_view NameOf(state::Scene scene);  // "None" for none

}  // namespace game::AppManager
