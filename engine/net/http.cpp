#include "engine/net/http.h"

#include <curl/curl.h>
#include <fmt/format.h>

#include <atomic>

namespace engine {
namespace {

std::atomic<bool> stopped = false;

}  // namespace

struct HttpConnection::Call {
  const std::string& url;
  const Progress& progress;
  const std::string* form = nullptr;
  HttpReply reply = {};

  static size_t Write(const char* bytes, size_t, size_t size, void* self) {
    static_cast<Call*>(self)->reply.bytes.append(bytes, size);
    return size;
  }

  static int Told(void* self, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t) {
    const Call& call = *static_cast<Call*>(self);
    const float done = total > 0 ? static_cast<float>(now) / static_cast<float>(total) : 0;
    return stopped || (call.progress && !call.progress(done)) ? 1 : 0;
  }
};

HttpConnection::HttpConnection(HttpTimes times) : curl_(nullptr, curl_easy_cleanup), times_(times) {
  static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
  if (ready == CURLE_OK) curl_.reset(curl_easy_init());
}

HttpConnection::~HttpConnection() = default;

HttpReply HttpConnection::Perform(Call& call) {
  CURL* curl = curl_.get();
  if (!curl) return {.error = "libcurl doesn't start"};
  curl_easy_reset(curl);  // keeps the connection
  char why[CURL_ERROR_SIZE] = "";
  curl_easy_setopt(curl, CURLOPT_ERRORBUFFER, why);
  curl_easy_setopt(curl, CURLOPT_URL, call.url.c_str());
  curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(curl, CURLOPT_ACCEPT_ENCODING, "");
  curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(curl, CURLOPT_MAXREDIRS, 5L);
  curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(times_.connect.count()));
  curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L);
  curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, static_cast<long>(times_.silence.count()));
  curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Call::Write);
  curl_easy_setopt(curl, CURLOPT_WRITEDATA, &call);
  curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
  curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, &Call::Told);
  curl_easy_setopt(curl, CURLOPT_XFERINFODATA, &call);
  if (call.form) {
    curl_easy_setopt(curl, CURLOPT_POSTFIELDS, call.form->data());
    curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(call.form->size()));
  }

  const CURLcode result = curl_easy_perform(curl);
  long status = 0;
  curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
  call.reply.status = static_cast<int>(status);
  if (result != CURLE_OK) {
    call.reply.error = *why ? why : curl_easy_strerror(result);
  } else if (status >= 400) {
    call.reply.error = fmt::format("status {}", status);
  }
  return std::move(call.reply);
}

HttpReply HttpConnection::Get(const std::string& url, const Progress& progress) {
  Call call{.url = url, .progress = progress};
  return Perform(call);
}

HttpReply HttpConnection::Post(const std::string& url, const std::string& form, const Progress& progress) {
  Call call{.url = url, .progress = progress, .form = &form};
  return Perform(call);
}

void StopHttp() {
  stopped = true;
}

}  // namespace engine
