#pragma once
// Talking to web servers.

#include <chrono>
#include <functional>
#include <memory>
#include <string>

namespace engine {

struct HttpReply {
  int status = 0;     // 200 and so on; 0 if none came
  std::string bytes;  // the body, also of an error status
  std::string error;  // why it failed, for the log; empty if it went well

  bool IsOk() const { return error.empty(); }
};

struct HttpTimes {
  std::chrono::milliseconds connect{10'000};
  std::chrono::seconds silence{20};  // for how long not a byte may come or go
};

// A line to web servers that stays open from one call to the next. Its calls block: make them on a worker,
//   HttpReply reply = co_await OnWorker([line, url] { return line->Get(url); });
// and no two at a time. Certificates are checked; redirects lead nowhere but to http and https.
class HttpConnection {
 public:
  // Told now and then how much of the body is there, 0 to 1, or 0 while the length isn't known; false gives
  // up.
  using Progress = std::function<bool(float done)>;

  explicit HttpConnection(HttpTimes times = {});
  ~HttpConnection();
  HttpConnection(const HttpConnection&) = delete;
  HttpConnection& operator=(const HttpConnection&) = delete;

  HttpReply Get(const std::string& url, const Progress& progress = {});
  // Sends "a=1&b=2" as a web form does.
  HttpReply Post(const std::string& url, const std::string& form, const Progress& progress = {});

 private:
  struct Call;
  HttpReply Perform(Call& call);

  std::unique_ptr<void, void (*)(void*)> curl_;
  HttpTimes times_;
};

// Makes all calls fail within a second, now and from now on: the program is about to end.
void StopHttp();

}  // namespace engine
