/*
 * Static calls reach the flag through the instance that started last.
 */
#include "game/cafe_map/cafe_input_manager.h"

#include "engine/object/description.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace game {
namespace {

Ref<CafeInputManager> instance;

}  // namespace

COMPONENT(CafeInputManager)

void CafeInputManager::OnStart() {
  instance = this;
}

void CafeInputManager::LockCamera() {
  if (!instance) return;
  instance->locked_ = true;
  instance->Start([]() -> Routine {
    co_await Seconds(0.1f);
    instance->locked_ = true;
  });
}

bool CafeInputManager::IsCameraLocked() {
  // Open windows lock the camera even without an instance, and UnlockCamera can't override them.
  return UIDialogViewBase::OpenCount() > 0 || (instance && instance->locked_);
}

void CafeInputManager::UnlockCamera() {
  if (instance) instance->locked_ = false;
}

}  // namespace game
