#pragma once
// Starting and restarting the game.

#include <string_view>

#include "base/event.h"
#include "game/names.h"
#include "state/common/scene.h"

namespace game::TheGame {

// Creates everything that outlives the scenes, in the right order. The first scene calls it; later calls do
// nothing.
void Create();

// Returns to the title and forgets the player, as after a fresh start.
void Reboot();
// Fires at the beginning of Reboot, so that others can stop what they do with this player.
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

}  // namespace game::TheGame
