/*
 * Keeps the one instance in a shared reference, which Create() fills when it is empty and
 * Dispose() empties again.
 */
#include "game/uikit/side_bands.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {
namespace {

Ref<SideBands> instance;

}  // namespace

COMPONENT(SideBands)

SideBands& SideBands::Create() {
  if (!instance) instance = InstantiateAs<SideBands>("uikit/SideBands");
  return *instance;
}

void SideBands::Dispose() {
  if (instance) instance->object().Destroy();
  instance = nullptr;
}

}  // namespace game
