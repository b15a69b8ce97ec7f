#pragma once
// The web server below ours: httplib's, made so that nobody can shut the others out. A line costs a thread
// only while a whole request of its own is answered. Who sends slowly, reads slowly, or does nothing, merely
// waits; not for ever, not more than some hundred at once, and not with more than some megabytes together.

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
  // After stop(). Finishes what is being answered; who hasn't read his answer by then doesn't get the rest.
  ~Web() override;

 private:
  using Time = std::chrono::steady_clock::time_point;
  struct Line {
    std::string received = {};  // of a request that isn't whole yet
    std::string unsent = {};    // an answer that the line doesn't take all at once
    size_t sent = 0;            // of its bytes
    Time since = {};            // when it began to wait, the request to come, or some of the answer went
    bool is_last = false;       // the answer ends the line
    bool refused = false;       // it may say no more

    size_t Bytes() const { return received.size() + unsent.size(); }
  };
  using Lines = std::unordered_map<int, Line>;  // by their sockets

  // Called by the library with each new line.
  bool process_and_close_socket(socket_t socket) override;

  void Watch();  // the thread that listens to all lines that wait
  // These are called with `mutex_` locked.
  void Wait(int socket, Line line);
  void Send(Lines::iterator line);
  void Receive(Lines::iterator line);
  void TakeRequest(Lines::iterator line);
  void HangUp(Lines::iterator line);
  void MakeRoom();  // hangs up on the slowest while all together hold too much

  void AnswerLine(int socket, std::string request, std::string received);  // on a thread of a pool

  std::mutex mutex_;
  Lines lines_;  // that wait
  bool ended_ = false;
  const int bell_;  // rung to wake the watcher
  const int waiting_;
  httplib::ThreadPool players_, files_;  // whoever plays doesn't wait for those who download
  std::thread watcher_;
};

}  // namespace server
