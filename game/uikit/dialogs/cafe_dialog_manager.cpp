/*
 * Makes the café's window known as a component, for its layout.
 */
#include "game/uikit/dialogs/cafe_dialog_manager.h"

namespace game {

COMPONENT(CafeDialogManager)

}  // namespace game
