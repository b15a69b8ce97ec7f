#pragma once
// What all requests and all answers have in common.

#include "wire/record.h"

namespace wire {

// Goes out with every request, after its own fields.
COMMON(RequestBase) {
  WIRE(int32_t, api_id);
  WIRE(Id<struct User>, user_id);  // 0 before the first login
  WIRE(std::string, session_token);
  WIRE(std::string, api_token);
  WIRE(int32_t, platform);           // SymbolDefine::Platform
  WIRE(int64_t, resource_revision);  // the master data's, in seconds since 1970-01-01 09:00
  WIRE(int32_t, wait);
};

// The server's vocabulary holds this header too; no request carries it.
COMMON(RequestHeader) {
  WIRE(uint32_t, user_id);
  WIRE(std::string, session_key);
  WIRE(int32_t, platform);
  WIRE(int32_t, app_version);
  WIRE(uint64_t, resource_revision);
  WIRE(int32_t, wait);
};

// Stands in every answer, beside the request's own reply.
REPLY(ResponseBaseBase, 1) {
  WIRE(int32_t, response_code);  // 0 is success; wire/result_codes.h
  WIRE(std::string, message);
  WIRE(base::DateTime, server_datetime);
};
REPLY(ResponseBaseSession, 2) {
  WIRE(std::string, session_token);  // for all requests from now on
  WIRE(std::string, api_token);      // for the next request
};

}  // namespace wire
