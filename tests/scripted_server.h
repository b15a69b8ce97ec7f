/*
 * Listens on the loopback interface and answers HTTP requests with the bytes that a test's
 * callback returns. One thread accepts connections and starts another for each of them, which
 * gathers bytes until a request is complete, calls the script and sends its answer unchanged. The
 * accepting thread, the destructor and the connection count share the list of sockets, so a mutex
 * guards it. Talking threads merely shut their sockets down; the destructor closes them once those
 * threads have ended, so the numbers in the list stay valid until then.
 */
#pragma once
// A local web server that returns what a test wants, including invalid replies.

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <cstdint>
#include <functional>
#include <mutex>
#include <stdexcept>
#include <string>
#include <thread>
#include <utility>
#include <vector>

class ScriptedServer {
 public:
  struct Request {
    std::string path;  // with the query
    std::string body;
  };
  struct Answer {
    std::string bytes;     // the complete reply, with its head
    bool hang_up = false;  // close the connection afterwards
    bool silent = false;   // never answer
  };
  // Called on other threads, but never two at a time.
  using Script = std::function<Answer(const Request&)>;

  static Answer Ok(const std::string& body, const std::string& status = "200 OK",
                   const std::string& head = "") {
    return {"HTTP/1.1 " + status + "\r\n" + head + "Content-Length: " + std::to_string(body.size()) +
            "\r\n\r\n" + body};
  }

  explicit ScriptedServer(Script script, int port = 0) : script_(std::move(script)) {
    listener_ = socket(AF_INET, SOCK_STREAM, 0);
    const int yes = 1;
    setsockopt(listener_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in address = {};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<uint16_t>(port));
    socklen_t size = sizeof address;
    if (bind(listener_, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(listener_, 16) != 0) {
      throw std::runtime_error("the scripted server can't listen");
    }
    // With port 0 the system picks a free port, so the real number has to be read back before
    // Port() or Url() can tell it.
    getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
    accepting_ = std::jthread([this] { Accept(); });
  }

  ~ScriptedServer() {
    stopped_ = true;
    shutdown(listener_, SHUT_RDWR);
    // After this join no connection can be added, so the loops below reach each socket and each
    // thread.
    accepting_.join();
    {
      const std::lock_guard lock(mutex_);
      for (const int line : lines_) shutdown(line, SHUT_RDWR);
    }
    // Waits for the talking threads, whose recv() has been ended by the shutdown above. Closing
    // the sockets earlier could let a thread use a number that the system has given to something
    // else.
    talking_.clear();
    for (const int line : lines_) close(line);
    close(listener_);
  }

  int Port() const { return port_; }
  std::string Url() const { return "http://127.0.0.1:" + std::to_string(port_) + "/"; }
  size_t Connections() {
    const std::lock_guard lock(mutex_);
    return lines_.size();
  }

 private:
  void Accept() {
    while (!stopped_) {
      const int line = accept(listener_, nullptr, nullptr);
      if (line < 0) return;
      const std::lock_guard lock(mutex_);
      lines_.push_back(line);
      talking_.emplace_back([this, line] { Talk(line); });
    }
  }

  void Talk(int line) {
    std::string got;
    char part[4096];
    for (ssize_t size; (size = recv(line, part, sizeof part, 0)) > 0;) {
      got.append(part, static_cast<size_t>(size));
      const size_t head = got.find("\r\n\r\n");
      if (head == std::string::npos) continue;
      const size_t length = got.find("Content-Length: ");
      // Without the header, find() returns npos, which is larger than head, so the body counts as
      // empty. 16 is the length of "Content-Length: ", which must be spelled exactly so.
      const size_t body = length < head ? std::stoul(got.substr(length + 16)) : 0;
      if (got.size() < head + 4 + body) continue;
      const size_t path = got.find(' ') + 1;
      const Request request{got.substr(path, got.find(' ', path) - path), got.substr(head + 4, body)};
      got.erase(0, head + 4 + body);
      Answer answer;
      {
        // A lock of its own lets a script call Connections() or take its time without blocking new
        // connections.
        const std::lock_guard lock(script_mutex_);
        answer = script_(request);
      }
      if (answer.silent) continue;
      send(line, answer.bytes.data(), answer.bytes.size(), MSG_NOSIGNAL);
      if (answer.hang_up) shutdown(line, SHUT_RDWR);
    }
    shutdown(line, SHUT_RDWR);
  }

  const Script script_;
  int listener_ = -1;
  int port_ = 0;
  std::atomic<bool> stopped_ = false;
  std::mutex mutex_, script_mutex_;
  std::vector<int> lines_;
  std::vector<std::jthread> talking_;
  std::jthread accepting_;
};
