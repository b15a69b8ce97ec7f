#pragma once
// A player's phone: communicates with the server like the game, only through requests.

#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "wire/api/account.h"
#include "wire/api/base.h"
#include "wire/form.h"
#include "wire/json.h"
#include "wire/result_codes.h"

namespace server {

using wire::ResponseCode;

class Phone {
 public:
  // Sends a form to a path and returns the text of the reply.
  using Send = std::function<std::string(const std::string& path, const std::string& form)>;
  explicit Phone(Send send) : send_(std::move(send)) {}

  // Logs in; the first time as a new player.
  ResponseCode LogIn() {
    common._session_token = common._api_token = "";
    const ResponseCode code = Try(wire::RequestAccountLogin{account._id, account._account_token});
    if (const auto login = Last<wire::ResponseAccountLogin>()) {
      account = *login->_account_data;
      common._user_id = account._user_id;
    }
    return code;
  }

  // Makes a request that may be refused.
  template <typename Request>
  ResponseCode Try(const Request& request) {
    path = wire::TypeOf<Request>().Url();
    common._api_id = wire::TypeOf<Request>().ApiId();
    form = wire::WriteForm(std::make_shared<Request>(request), common);
    return Repeat();
  }
  // Repeats the last request, as the game does if no reply arrives.
  ResponseCode Repeat() {
    const std::string text = send_(path, form);
    auto reply = wire::ReadReply(text);
    EXPECT_TRUE(reply) << path << " was answered with " << text.substr(0, 400);
    if (!reply) return ResponseCode::BaseSystemFatal;
    records = std::move(*reply);
    for (const wire::AnyRecord& record : records) ExpectWhole(record);
    const auto result = Last<wire::ResponseBaseBase>();
    const auto session = Last<wire::ResponseBaseSession>();
    EXPECT_TRUE(result && session) << path;
    if (common._session_token.empty()) common._session_token = session->_session_token;
    common._api_token = session->_api_token;
    return ResponseCode{result->_response_code};
  }
  // Makes a request that must succeed, and returns its reply. Without one, the test ends here.
  template <typename Reply, typename Request>
  std::shared_ptr<Reply> Ask(const Request& request) {
    const ResponseCode code = Try(request);
    EXPECT_EQ(code, ResponseCode::BaseSuccess) << path;
    const auto reply = Last<Reply>();
    if (!reply) throw std::runtime_error(path + " was answered without its reply");
    return reply;
  }

  // The record of this type in the last reply, or null.
  template <typename Record>
  std::shared_ptr<Record> Last() const {
    for (const wire::AnyRecord& record : records) {
      if (auto found = record.As<Record>()) return found;
    }
    return nullptr;
  }

  wire::Account account;
  wire::RequestBase common{._platform = 2};
  std::string path, form;  // of the last request
  std::vector<wire::AnyRecord> records;

 private:
  // All lists must be present. If one is missing, the game keeps its old list instead of showing an empty
  // one.
  void ExpectWhole(const wire::AnyRecord& record) {
    for (const wire::Field& field : record.type().Fields()) {
      if (field.kind != wire::Kind::Records) continue;
      EXPECT_TRUE(field.nested->there(&field.In<char>(record.get())))
          << path << ": " << record.type().Name() << " without " << field.key;
    }
  }

  Send send_;
};

}  // namespace server
