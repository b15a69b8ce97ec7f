#pragma once
// Web server based on httplib, extended so that no client can block the others. A connection uses a thread
// only while a complete request is being answered. Clients that send slowly, read slowly or do nothing just
// wait, but only for a limited time, and with limits for their number and memory.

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
  // Call stop() first. Finishes the current requests; clients that haven't read their reply by then don't get
  // the rest.
  ~Web() override;

 private:
  using Time = std::chrono::steady_clock::time_point;
  struct Line {
    std::string received = {};  // part of a request that isn't complete yet
    std::string unsent = {};    // rest of a reply that couldn't be sent at once
    size_t sent = 0;            // number of bytes already sent
    Time since = {};            // when it began to wait, or last received a request or took part of a reply
    bool is_last = false;       // close the connection after the reply
    bool refused = false;       // no further requests are read

    size_t Bytes() const { return received.size() + unsent.size(); }
  };
  using Lines = std::unordered_map<int, Line>;  // by socket

  // Called by httplib for each new connection.
  bool process_and_close_socket(socket_t socket) override;

  void Watch();  // runs on a thread that watches all waiting connections
  // Call these only with `mutex_` locked.
  void Wait(int socket, Line line);
  void Send(Lines::iterator line);
  void Receive(Lines::iterator line);
  void TakeRequest(Lines::iterator line);
  void HangUp(Lines::iterator line);
  void MakeRoom();  // closes the slowest connections while all together use too much memory

  void AnswerLine(int socket, std::string request, std::string received);  // runs on a thread of a pool

  std::mutex mutex_;
  Lines lines_;  // the waiting connections
  bool ended_ = false;
  const int bell_;  // wakes the watching thread
  const int waiting_;
  httplib::ThreadPool players_, files_;  // separate pools, so that players don't wait for downloads
  std::thread watcher_;
};

}  // namespace server
