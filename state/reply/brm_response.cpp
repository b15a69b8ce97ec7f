/*
 * Parses a reply's text into records once, then answers each question from the first base or
 * session record, falling back to -1 or an empty string.
 */
#include "state/reply/brm_response.h"

#include "base/log.h"
#include "wire/api/base.h"
#include "wire/json.h"

namespace state {

std::shared_ptr<const BRMResponse> BRMResponse::FromJson(std::string json) {
  const auto reply = std::make_shared<BRMResponse>();
  std::string fault;
  if (auto records = wire::ReadReply(std::move(json), &fault)) {
    reply->records = std::move(*records);
    // Stays false on failure, which tells an unreadable reply from a readable one without a
    // result: ResultCode() is -1 for both.
    reply->read_ = true;
  } else {
    base::LogError("A reply can't be read: {}", fault);
  }
  return reply;
}

int32_t BRMResponse::ResultCode() const {
  const auto base = Get<wire::ResponseBaseBase>();
  return base ? base->_response_code : -1;
}

std::string BRMResponse::GetErrorMessage() const {
  const auto base = Get<wire::ResponseBaseBase>();
  return base ? base->_message : "";
}

std::string BRMResponse::SessionToken() const {
  const auto session = Get<wire::ResponseBaseSession>();
  return session ? session->_session_token : "";
}

std::string BRMResponse::ApiToken() const {
  const auto session = Get<wire::ResponseBaseSession>();
  return session ? session->_api_token : "";
}

}  // namespace state
