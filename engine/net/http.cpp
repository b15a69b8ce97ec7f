/*
 * Performs blocking GET and POST requests with one libcurl handle per connection. Get and Post put
 * their arguments into a Call on their own stack, and Perform hands it to libcurl, whose callbacks
 * gather the body, watch for silence and pass on the progress while the transfer runs. One flag,
 * shared by all connections and never cleared, ends every transfer.
 */
#include "engine/net/http.h"

#include <curl/curl.h>
#include <fmt/format.h>

#include <atomic>
#include <cstdlib>
#include <utility>

#include "base/text.h"

namespace engine {
namespace {

// Atomic because StopHttp may be called while workers are in the middle of a transfer.
std::atomic<bool> stopped = false;

// After decompression. The game's largest download is a few million bytes.
constexpr size_t kLongestReply = 64 << 20;

// Never uses a proxy for this machine, and otherwise follows the player's settings.
const std::string& WithoutProxy() {
  static const std::string hosts = [] {
    const char* set = std::getenv("no_proxy");
    if (!set) set = std::getenv("NO_PROXY");
    return fmt::format("localhost,127.0.0.1,::1,{}", set ? set : "");
  }();
  return hosts;
}

}  // namespace

// Refers to the caller's arguments without copying them, so it must not outlive the Get or Post
// that creates it.
struct HttpConnection::Call {
  const std::string& url;
  const Progress& progress;
  std::chrono::seconds silence;
  const std::string* form = nullptr;
  HttpReply reply = {};

  static size_t Write(const char* bytes, size_t, size_t size, void* self) {
    HttpReply& reply = static_cast<Call*>(self)->reply;
    // Tested before appending, so that the body never grows beyond 64 << 20 = 67,108,864 bytes,
    // however small its compressed form was.
    if (reply.bytes.size() + size > kLongestReply) {
      reply.error = "the reply has no end";
      return 0;  // which cancels the transfer
    }
    reply.bytes.append(bytes, size);
    return size;
  }

  // libcurl calls this about once a second, and more often during transfers.
  static int Told(void* self, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t sent) {
    // Bytes in both directions count as movement, so a long upload isn't taken for silence. A
    // result other than 0 makes libcurl abort.
    return static_cast<Call*>(self)->GoesOn(total, now, now + sent) ? 0 : 1;
  }

  bool GoesOn(curl_off_t total, curl_off_t now, curl_off_t moved) {
    const auto time = std::chrono::steady_clock::now();
    if (moved != last_moved) {
      last_moved = moved;
      last_time = time;
    }
    // With 20 s allowed, a transfer that last moved at second 5 is ended by the first call after
    // second 25.
    if (time - last_time > silence) {
      reply.error = "the server is silent";
      return false;
    }
    const float done = total > 0 ? static_cast<float>(now) / static_cast<float>(total) : 0;
    // After a stop, the caller's function is no longer called.
    return !stopped && (!progress || progress(done));
  }

  // No real count is negative, so the first call always sees movement and sets `last_time` before
  // it is compared.
  curl_off_t last_moved = -1;
  std::chrono::steady_clock::time_point last_time = {};
};

HttpConnection::HttpConnection(HttpTimes times) : curl_(nullptr, curl_easy_cleanup), times_(times) {
  // Runs once for the whole program, even if several threads create connections. If it fails,
  // `curl_` stays null and Perform reports that.
  static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
  if (ready == CURLE_OK) curl_.reset(curl_easy_init());
}

HttpConnection::~HttpConnection() = default;

HttpReply HttpConnection::Perform(Call& call) {
  CURL* curl = curl_.get();
  if (!curl) return {.error = "libcurl doesn't start"};
  // Also forgets the options of the previous call; a form left over from a Post would otherwise be
  // sent by the next Get.
  curl_easy_reset(curl);  // keeps the connection
  char why[CURL_ERROR_SIZE] = "";
  curl_easy_setopt(curl, CURLOPT_ERRORBUFFER, why);
  curl_easy_setopt(curl, CURLOPT_URL, call.url.c_str());
  curl_easy_setopt(curl, CURLOPT_NOPROXY, WithoutProxy().c_str());
  curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(curl, CURLOPT_ACCEPT_ENCODING, "");
  curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(curl, CURLOPT_MAXREDIRS, 5L);
  curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(times_.connect.count()));
  curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Call::Write);
  curl_easy_setopt(curl, CURLOPT_WRITEDATA, &call);
  curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
  curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, &Call::Told);
  curl_easy_setopt(curl, CURLOPT_XFERINFODATA, &call);
  if (call.form) {
    // libcurl keeps only the pointer. The form belongs to the caller of Post, which waits until
    // the transfer is over.
    curl_easy_setopt(curl, CURLOPT_POSTFIELDS, call.form->data());
    curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(call.form->size()));
  }

  const CURLcode result = curl_easy_perform(curl);
  curl_easy_setopt(curl, CURLOPT_ERRORBUFFER, nullptr);  // the handle outlives the buffer
  long status = 0;
  curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
  call.reply.status = static_cast<int>(status);
  const char* url = nullptr;
  curl_easy_getinfo(curl, CURLINFO_EFFECTIVE_URL, &url);
  call.reply.url = url ? url : "";
  if (result != CURLE_OK) {
    // A reason noted by a callback comes first, since libcurl knows only that the callback
    // aborted.
    if (call.reply.error.empty()) call.reply.error = *why ? why : curl_easy_strerror(result);
  } else if (status >= 400) {
    // The transfer itself succeeded, so the body is kept: a missing page gives status 404, the
    // error "status 404" and the bytes of the server's page.
    call.reply.error = fmt::format("status {}", status);
  }
  return std::move(call.reply);
}

HttpReply HttpConnection::Get(const std::string& url, const Progress& progress) {
  Call call{.url = url, .progress = progress, .silence = times_.silence};
  return Perform(call);
}

HttpReply HttpConnection::Post(const std::string& url, const std::string& form, const Progress& progress) {
  Call call{.url = url, .progress = progress, .silence = times_.silence, .form = &form};
  return Perform(call);
}

// Leaves the parsing to libcurl, so that the result agrees with the host a request would contact.
// If the text can't be parsed, `host` stays null and the result is empty.
std::string HostName(const std::string& url) {
  const std::unique_ptr<CURLU, void (*)(CURLU*)> parts(curl_url(), curl_url_cleanup);
  char* host = nullptr;
  curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), CURLU_GUESS_SCHEME);
  curl_url_get(parts.get(), CURLUPART_HOST, &host, 0);
  std::string result = base::LowerCase(host ? host : "");
  curl_free(host);
  return result;
}

void StopHttp() {
  stopped = true;
}

}  // namespace engine
