/*
 * Builds a reply from the server's text and looks up the result code, message and tokens in its
 * records on demand, so that nothing is stored twice.
 */
#include "state/reply/reply.h"

#include <utility>

#include "base/log.h"
#include "wire/api/base.h"
#include "wire/json.h"

namespace state {

std::shared_ptr<const Reply> Reply::FromJson(std::string json) {
  // Not const yet, so that the records can be filled in before callers get it.
  const auto reply = std::make_shared<Reply>();
  std::string fault;
  if (auto records = wire::ReadReply(std::move(json), &fault)) {
    reply->records = std::move(*records);
    reply->read_ = true;
  } else {
    base::LogError("A reply can't be read: {}", fault);
  }
  return reply;
}

int32_t Reply::ResultCode() const {
  const auto base = Find<wire::ResponseBaseBase>();
  return base ? base->_response_code : -1;
}

std::string Reply::GetErrorMessage() const {
  const auto base = Find<wire::ResponseBaseBase>();
  // The reason why a text can't be read isn't found here, only in the log.
  return base ? base->_message : "";
}

std::string Reply::SessionToken() const {
  const auto session = Find<wire::ResponseBaseSession>();
  return session ? session->_session_token : "";
}

std::string Reply::ApiToken() const {
  const auto session = Find<wire::ResponseBaseSession>();
  return session ? session->_api_token : "";
}

}  // namespace state
