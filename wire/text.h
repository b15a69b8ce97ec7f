#pragma once
// A field's value as plain text: how forms, tables written by hand and the log show it.

#include <string>
#include <string_view>

#include "wire/type.h"

namespace wire {

// Numbers in decimal, flags as "True" and "False", dates as "2016-04-01 12:00:00", spans in seconds, lists of
// numbers with commas between them. Fields with other records give their number.
std::string TextOf(const Field& field, const void* record);

// The way back; flags also from "true", "false", "1" and "0", an empty date is none. False, and the field as
// it was, when the text isn't such a value or doesn't fit into the field.
bool SetText(const Field& field, void* record, std::string_view text);

}  // namespace wire
