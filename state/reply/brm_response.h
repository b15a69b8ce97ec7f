#pragma once
// What the server has answered.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "wire/type.h"

namespace state {

// A reply, complete from the start and never changed. Its records are shared: who needs one longer than the
// reply keeps it.
class BRMResponse {
 public:
  // Reads the text of a reply, on any thread. If it can't be read there are no records, and the log says why.
  static std::shared_ptr<const BRMResponse> FromJson(std::string json);

  // -1 when the reply couldn't be read or holds no result.
  int32_t ResultCode() const;
  bool IsReadOk() const { return read_; }
  // Empty if the reply holds none.
  std::string SessionToken() const;
  std::string ApiToken() const;
  std::string GetErrorMessage() const;

  // The first record of this type, or null:
  //   if (const auto get = reply.Get<wire::ResponseCookingGet>()) …
  template <typename Record>
  std::shared_ptr<Record> Get() const {
    for (const wire::AnyRecord& record : records) {
      if (auto found = record.As<Record>()) return found;
    }
    return nullptr;
  }

  std::vector<wire::AnyRecord> records;  // in the reply's order

 private:
  bool read_ = false;
};

}  // namespace state
