#pragma once
// Requests and page addresses in the form in which they are sent.

#include <string>
#include <string_view>

#include "wire/api/base.h"
#include "wire/api/pages.h"
#include "wire/type.h"

namespace wire {

// The body of a POST request: the request's own fields, then all common ones.
std::string WriteForm(const AnyRecord& request, const RequestBase& common);

// Fills a new request from such a body. Unknown keys are ignored; fields without a key keep their value.
// Returns false if a value doesn't fit its field; the request must not be used then.
bool ReadForm(std::string_view form, const Type& type, void* request, RequestBase& common);

// The query of a download address: the common fields, their names prefixed with "_", not escaped.
std::string WriteDownloadQuery(const RequestBase& common);

// Path and query of a web page: "webview/help/view?user_id=3456&session_token=&platform=2&help_id=12…"
std::string PageAddress(const AnyRecord& page, const RequestWebViewBase& common);

// True if the field contains a secret, which must not be shown or logged.
bool IsSecret(std::string_view key);
// The request's name and fields, one on each line, without secrets. For the log.
std::string Dump(const AnyRecord& request, const RequestBase& common);

}  // namespace wire
