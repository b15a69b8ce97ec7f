#pragma once
// Records as JSON: what the server answers, and lists inside requests.

#include <optional>
#include <string>
#include <vector>

#include "wire/type.h"

namespace wire {

// [{"class_code":1,"response_code":0,…},…]: a reply of the server.
std::string WriteReply(const std::vector<AnyRecord>& records);

// The records of a reply, in its order; those of unknown types are left out. Nothing at all if the text isn't
// such a list or one value doesn't fit its field; `fault` then says where. Any thread.
std::optional<std::vector<AnyRecord>> ReadReply(std::string text, std::string* fault = nullptr);

// [{"id":5,"furniture_id":1001},…] and back, for records of one type.
std::string WriteJson(const std::vector<AnyRecord>& records);
std::optional<std::vector<AnyRecord>> ReadJson(const Type& type, std::string text,
                                               std::string* fault = nullptr);

}  // namespace wire
