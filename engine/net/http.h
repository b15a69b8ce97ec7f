#pragma once
// HTTP requests.

#include <chrono>
#include <functional>
#include <memory>
#include <string>

namespace engine {

struct HttpReply {
  int status = 0;     // 200 and so on; 0 if there was no reply
  std::string bytes;  // the body, also for an error status
  std::string error;  // why it failed, for the log; empty on success
  std::string url;    // from which it came, after redirects

  bool IsOk() const { return error.empty(); }
};

struct HttpTimes {
  std::chrono::milliseconds connect{10'000};
  std::chrono::seconds silence{20};  // maximum time without any data
};

// A connection to web servers that is reused for later calls. The calls block, so make them on a worker, one
// at a time:
//   HttpReply reply = co_await OnWorker([line, url] { return line->Get(url); });
// Certificates are checked; redirects are followed only to http and https.
class HttpConnection {
 public:
  // Called regularly with the share of the body that has arrived, 0 to 1 (0 while the length is unknown).
  // Return false to cancel.
  using Progress = std::function<bool(float done)>;

  explicit HttpConnection(HttpTimes times = {});
  ~HttpConnection();
  HttpConnection(const HttpConnection&) = delete;
  HttpConnection& operator=(const HttpConnection&) = delete;

  HttpReply Get(const std::string& url, const Progress& progress = {});
  // Sends "a=1&b=2" like a web form.
  HttpReply Post(const std::string& url, const std::string& form, const Progress& progress = {});

 private:
  struct Call;
  HttpReply Perform(Call& call);

  std::unique_ptr<void, void (*)(void*)> curl_;
  HttpTimes times_;
};

// The name or number of the host in an address, as a connection reads it, in lower case; empty if there is
// none.
std::string HostName(const std::string& url);

// Makes all current and later calls fail within a second, because the program is about to end.
void StopHttp();

}  // namespace engine
