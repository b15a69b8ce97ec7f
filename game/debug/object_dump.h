#pragma once
// Records as texts for whoever builds the game. Nobody who reads them can take a player's account with them.

#include <string>

#include "wire/type.h"

namespace game::ObjectDump {

// A line for each field, and below those the fields of the records inside, one tab further in.
std::string Dump(const wire::AnyRecord& record);

// The record as code, to be put into a test:  wire::UserFood{._food_id = 7, ._num = 3}
// Fields that hold other records, and those that say nothing, are left out.
std::string Object2ScriptClass(const wire::AnyRecord& record);

}  // namespace game::ObjectDump
