#pragma once
// Requests as the web carries them.

#include <string>
#include <string_view>

#include "wire/api/base.h"
#include "wire/api/pages.h"
#include "wire/type.h"

namespace wire {

// The body of a post: the request's own fields, then the common ones, every one of them.
std::string WriteForm(const AnyRecord& request, const RequestBase& common);

// Fills a new request from such a body. Unknown keys are passed over; a field without a key stays as it is.
// False when a value doesn't fit its field; the request is worthless then.
bool ReadForm(std::string_view form, const Type& type, void* request, RequestBase& common);

// What stands behind the "?" of a download: the common fields under their names with "_", nothing escaped.
std::string WriteDownloadQuery(const RequestBase& common);

// Path and query of a web page: "webview/help/view?user_id=3456&session_token=&platform=2&help_id=12…"
std::string PageAddress(const AnyRecord& page, const RequestWebViewBase& common);

// Whether a field of that name may not be shown to anybody.
bool IsSecret(std::string_view key);
// For the log: name and fields, a line each; nobody who reads it can take the player's account with it.
std::string Dump(const AnyRecord& request, const RequestBase& common);

}  // namespace wire
