/*
 * Shares one side band among all callers, created on demand.
 */
#include "game/uikit/ui_side_band_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {
namespace {

// Becomes null when the scene destroys the band, so the next Create makes a new one.
Ref<UISideBandController> instance;

}  // namespace

COMPONENT(UISideBandController)

UISideBandController& UISideBandController::Create() {
  if (!instance) instance = InstantiateAs<UISideBandController>("uikit/SideBand");
  return *instance;
}

void UISideBandController::Dispose() {
  if (instance) instance->object().Destroy();
  // Cleared at once, so that a Create right after this doesn't return the band that was just
  // destroyed.
  instance = nullptr;
}

}  // namespace game
