#pragma once
// Values of fields as plain text, used in forms, CSV tables and the log.

#include <string>
#include <string_view>

#include "wire/type.h"

namespace wire {

// Numbers are decimal, flags "True" or "False", dates "2016-04-01 12:00:00", time spans in seconds, and lists
// of numbers separated by commas. Fields that contain other records give the number of these.
std::string TextOf(const Field& field, const void* record);

// The reverse. Also accepts "true", "false", "1" and "0" for flags, and an empty text for no date. Returns
// false and leaves the field unchanged if the text isn't a valid value.
bool SetText(const Field& field, void* record, std::string_view text);

}  // namespace wire
