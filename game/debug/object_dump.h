#pragma once
// Records as texts for whoever builds the game. Nobody who reads them can take a player's account with them.

#include <string>

#include "game/names.h"
#include "wire/type.h"

namespace game::ObjectDump {

// A line for each field, and below those the fields of the records inside, one tab further in.
std::string Dump(const wire::AnyRecord& record);

}  // namespace game::ObjectDump
