#pragma once
// Records as text, for developers. Hides secrets with which others could use a player's account.

#include <string>

#include "game/names.h"
#include "wire/type.h"

namespace game::ObjectDump {

// One line for each field, followed by the fields of inner records, indented by a tab.
std::string Dump(const wire::AnyRecord& record);

// As C++, to paste into a test: wire::UserFood{._food_id = 7u, ._num = 3}
// Leaves out fields with their default value.
std::string Code(const wire::AnyRecord& record);

}  // namespace game::ObjectDump
