#pragma once
// Web server based on libmicrohttpd. Clients that send slowly, read slowly or do nothing keep nobody waiting.
// If they become too many or fill too much memory, the server hangs up on the slowest.

#include <microhttpd.h>

#include <chrono>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <string>
#include <string_view>
#include <unordered_map>

namespace server {

class Web {
 public:
  struct Request {
    bool is_post = false;
    std::string_view path = {};  // begins with a slash
    std::string_view body = {};
    std::function<std::string(const char* key)> parameter = {};  // of the query; empty if it is missing
  };
  struct Reply {
    int status = 200;
    std::string type = {};
    std::string text = {};
    std::string file = {};  // path of a file that is sent instead of the text
  };
  using Answer = std::function<Reply(const Request&)>;

  // Listens on this port, or on any free one if it is 0. Throws if it can't. Clients wait until Open is
  // called.
  Web(const std::string& address, int port);
  // Finishes the current requests. Clients that haven't read their reply after a second don't get the rest.
  ~Web();
  Web(const Web&) = delete;
  Web& operator=(const Web&) = delete;

  int Port() const;
  // Calls `answer` for each request, on several threads.
  void Open(Answer answer);

 private:
  struct Line {
    int socket = -1;
    std::chrono::steady_clock::time_point since = {};  // when it connected, or last began or ended a request
    size_t bytes = 0;                                  // of the request's body, as far as it has arrived
    bool is_answered = false;                          // from its end until the reply is sent completely
  };

  // Called by the library, on its threads.
  static void OnLine(void* web, MHD_Connection* line, void**, MHD_ConnectionNotificationCode what);
  static MHD_Result OnRequest(void* web, MHD_Connection* line, const char* path, const char* method,
                              const char*, const char* part, size_t* size, void** body);
  static void OnRequestEnd(void* web, MHD_Connection* line, void** body, MHD_RequestTerminationCode);

  // Notes how far a request has come. Returns false if the line has to be closed.
  bool Note(MHD_Connection* line, size_t bytes, bool is_answered);
  void MakeRoom();  // call it only with `mutex_` locked

  const int listener_;
  MHD_Daemon* daemon_ = nullptr;
  Answer answer_;
  unsigned most_lines_ = 0;  // that can be connected
  std::mutex mutex_;
  std::unordered_map<MHD_Connection*, Line> lines_;  // except those on which it has hung up
  size_t bytes_ = 0;                                 // of all lines
  bool ended_ = false;
  std::condition_variable replied_;
};

}  // namespace server
