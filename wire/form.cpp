/*
 * Turns records into form bodies, addresses and log text, and reads form bodies back. The writers
 * share EachField, which hands over each field with its text, and differ in order, separators and
 * escaping. ReadForm depends on the order of WriteForm, where the request's own fields stand
 * before the common ones.
 */
#include "wire/form.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <utility>

#include "base/text.h"
#include "base/url.h"
#include "wire/text.h"

namespace wire {
namespace {

// Calls use(field, value) for the record's own fields.
void EachField(const AnyRecord& record, const auto& use) {
  for (const Field& field : record.type().Fields()) use(field, TextOf(field, record.get()));
}
template <typename Common>
void EachField(const Common& common, const auto& use) {
  for (const Field& field : TypeOf<Common>().Fields()) use(field, TextOf(field, &common));
}

}  // namespace

bool IsSecret(std::string_view key) {
  static constexpr std::string_view kSecrets[] = {
      "session_token", "api_token", "account_token", "transaction_token", "receipt", "code", "password"};
  // Compares the whole key and its case, so a new secret field must be added to the list by its
  // exact name.
  return std::ranges::find(kSecrets, key) != std::end(kSecrets);
}

std::string WriteForm(const AnyRecord& request, const RequestBase& common) {
  std::string form;
  const auto add = [&](const Field& field, const std::string& value) {
    form +=
        fmt::format("{}{}={}", form.empty() ? "" : "&", base::EscapeUrl(field.key), base::EscapeUrl(value));
  };
  EachField(request, add);
  EachField(common, add);
  return form;
}

bool ReadForm(std::string_view form, const Type& type, void* request, RequestBase& common) {
  uint64_t seen = 0;  // own fields already read; two requests have their own user_id
  for (const std::string_view pair : base::Split(form, '&')) {
    // Without a "=", find returns npos, which becomes the length: "abc" gives the key abc and an
    // empty value. Splitting comes before unescaping, so an escaped & or = stays inside its value.
    const size_t equals = std::min(pair.find('='), pair.size());
    const std::string key = base::UnescapeUrl(pair.substr(0, equals));
    const std::string value = base::UnescapeUrl(pair.substr(std::min(equals + 1, pair.size())));
    const Field* own = type.Find(key);
    // The field's position as a bit: the third field gives 1 << 2 = 4. This works for types with
    // at most 64 fields.
    const uint64_t bit = own ? uint64_t{1} << (own - type.Fields().data()) : 0;
    // If a request has its own user_id, user_id=5&user_id=9 puts 5 into the request and 9 into
    // `common`. A repeated key that isn't a common one is skipped.
    if (own && !(seen & bit)) {
      seen |= bit;
      if (!SetText(*own, request, value)) return false;
    } else if (const Field* shared = TypeOf<RequestBase>().Find(key)) {
      if (!SetText(*shared, &common, value)) return false;
    }
  }
  return true;
}

std::string WriteDownloadQuery(const RequestBase& common) {
  std::string query;
  EachField(common, [&](const Field& field, const std::string& value) {
    query += fmt::format("{}_{}={}", query.empty() ? "" : "&", field.key, value);
  });
  return query;
}

std::string PageAddress(const AnyRecord& page, const RequestWebViewBase& common) {
  std::string address(page.type().Url());
  char mark = '?';
  const auto add = [&](const Field& field, const std::string& value) {
    // The exchange returns ? for the first pair and & for each later one.
    address += fmt::format("{}{}={}", std::exchange(mark, '&'), field.key, value);
  };
  EachField(common, add);
  EachField(page, add);
  return address;
}

std::string Dump(const AnyRecord& request, const RequestBase& common) {
  std::string dump = fmt::format("Request: {}\n", request.type().Name());
  const auto add = [&](const Field& field, const std::string& value) {
    // An empty secret is shown as empty, so the log still tells whether a value was set.
    dump += fmt::format("_{}={}\n", field.key, IsSecret(field.key) && !value.empty() ? "***" : value);
  };
  EachField(request, add);
  EachField(common, add);
  return dump;
}

}  // namespace wire
