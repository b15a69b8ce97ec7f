#pragma once
// Records as JSON: the server's replies, and lists inside requests.

#include <optional>
#include <string>
#include <vector>

#include "wire/type.h"

namespace wire {

// A reply of the server: [{"class_code":1,"response_code":0,…},…]
std::string WriteReply(const std::vector<AnyRecord>& records);

// Returns the records of a reply, in order, without those of unknown types. Returns nothing if the text isn't
// such a list or a value doesn't fit its field; `fault` then says where. Any thread.
std::optional<std::vector<AnyRecord>> ReadReply(std::string text, std::string* fault = nullptr);

// Records of one type as [{"id":5,"furniture_id":1001},…], and the reverse.
std::string WriteJson(const std::vector<AnyRecord>& records);
std::optional<std::vector<AnyRecord>> ReadJson(const Type& type, std::string text,
                                               std::string* fault = nullptr);

}  // namespace wire
