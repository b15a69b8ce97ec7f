#pragma once
// A parsed reply of the server.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "wire/type.h"

namespace state {

// Immutable. Its records are shared: keep a record if you need it longer than the reply.
class Reply {
 public:
  // Parses a reply; may be called on any thread. If the text is invalid, logs the reason and returns a reply
  // without records.
  static std::shared_ptr<const Reply> FromJson(std::string json);

  // -1 if the reply is invalid or has no result code.
  int32_t ResultCode() const;
  bool IsReadOk() const { return read_; }
  // Empty if the reply holds none.
  std::string SessionToken() const;
  std::string ApiToken() const;
  std::string GetErrorMessage() const;

  // The first record of this type, or null:
  //   if (const auto cooking = reply.Find<wire::ResponseCookingGet>()) …
  template <typename Record>
  std::shared_ptr<Record> Find() const {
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
