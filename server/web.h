#pragma once
// The web server below ours: httplib's, made so that nobody can shut the others out. A line costs a thread
// only while a whole request of its own is answered. Who sends slowly, or nothing, merely waits; not for
// ever, and not more than some hundred at once.

#include <httplib.h>

#include <chrono>
#include <mutex>
#include <string>
#include <thread>
#include <unordered_map>

namespace server {

class Web : public httplib::Server {
 public:
  Web();
  // After stop(). Finishes the answers that are on their way.
  ~Web() override;

 private:
  using Time = std::chrono::steady_clock::time_point;
  struct Line {
    std::string received = {};  // of a request that isn't whole yet
    Time since = {};            // when it began to wait, or the request to come
    bool refused = false;       // it may say no more
  };
  using Lines = std::unordered_map<int, Line>;  // by their sockets

  // Called by the library with each new line.
  bool process_and_close_socket(socket_t socket) override;

  void Watch();  // the thread that listens to all lines that wait
  // These four are called with `mutex_` locked.
  void Wait(int socket, std::string received);
  void Receive(Lines::iterator line);
  void TakeRequest(Lines::iterator line);
  void HangUp(Lines::iterator line);

  void AnswerLine(int socket, std::string request, std::string received);  // on a thread of the pool

  std::mutex mutex_;
  Lines lines_;  // that wait
  bool ended_ = false;
  const int bell_;  // rung to wake the watcher
  const int waiting_;
  httplib::ThreadPool pool_;
  std::thread watcher_;
};

}  // namespace server
