#pragma once
// The parts that all requests and all replies share.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// Sent with every request, after its own fields.
COMMON(RequestBase) {
  WIRE(int32_t, api_id);
  WIRE(Id<struct User>, user_id);  // 0 before the first login
  WIRE(std::string, session_token);
  WIRE(std::string, api_token);
  WIRE(int32_t, platform);           // Platform
  WIRE(int64_t, resource_revision);  // the master data's, in seconds since 1970-01-01 09:00
  WIRE(int32_t, wait);
};

// Part of the server's protocol, but no request contains it.
COMMON(RequestHeader) {
  WIRE(uint32_t, user_id);
  WIRE(std::string, session_key);
  WIRE(int32_t, platform);
  WIRE(int32_t, app_version);
  WIRE(uint64_t, resource_revision);
  WIRE(int32_t, wait);
};

// Part of every reply, beside the request's own.
REPLY(ResponseBaseBase, 1) {
  WIRE(int32_t, response_code);  // 0 is success; wire/result_codes.h
  WIRE(std::string, message);
  WIRE(base::DateTime, server_datetime);
};
REPLY(ResponseBaseSession, 2) {
  WIRE(std::string, session_token);  // for all later requests
  WIRE(std::string, api_token);      // for the next request
};

}  // namespace wire
