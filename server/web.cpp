#include "server/web.h"

#include <poll.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <limits>

#include "base/log.h"
#include "base/text.h"

namespace server {
namespace {

using Clock = std::chrono::steady_clock;

constexpr size_t kLongestHead = 8 << 10;
constexpr size_t kLongestBody = 1 << 20;
constexpr size_t kMostLines = 700;  // a program may usually open 1024 files
constexpr size_t kThreads = 64;
constexpr auto kPatience =
    std::chrono::seconds(15);  // with a line that is silent, or says its request slowly
constexpr auto kLongestAnswer = std::chrono::seconds(60);

constexpr std::string_view kEndOfHead = "\r\n\r\n";

// A request that has come in, and the way back.
class Exchange : public httplib::Stream {
 public:
  Exchange(int socket, std::string_view request) : socket_(socket), rest_(request) {}

  bool is_readable() const override { return !rest_.empty(); }
  bool is_writable() const override { return true; }
  ssize_t read(char* to, size_t size) override {
    size = rest_.copy(to, size);
    rest_.remove_prefix(size);
    return static_cast<ssize_t>(size);
  }
  ssize_t write(const char* bytes, size_t size) override {
    for (size_t sent = 0; sent < size;) {
      const ssize_t now = send(socket_, bytes + sent, size - sent, MSG_NOSIGNAL | MSG_DONTWAIT);
      if (now >= 0) {
        sent += static_cast<size_t>(now);
      } else if (errno != EINTR && (errno != EAGAIN || !HasRoom())) {
        return -1;
      }
    }
    return static_cast<ssize_t>(size);
  }
  // Nobody asks who it is.
  void get_remote_ip_and_port(std::string&, int&) const override {}
  void get_local_ip_and_port(std::string&, int&) const override {}
  socket_t socket() const override { return socket_; }

 private:
  // Waits until more can be written.
  bool HasRoom() const {
    const auto left = std::chrono::duration_cast<std::chrono::milliseconds>(end_ - Clock::now()).count();
    pollfd room{.fd = socket_, .events = POLLOUT};
    return left > 0 && poll(&room, 1, static_cast<int>(left)) > 0;
  }

  const int socket_;
  std::string_view rest_;
  const Clock::time_point end_ = Clock::now() + kLongestAnswer;
};

// The library would answer on its own pool, with a thread for each line. Here new lines only begin to wait.
class AtOnce : public httplib::TaskQueue {
  void enqueue(std::function<void()> task) override { task(); }
  void shutdown() override {}
};

// How long the request is whose beginning has come: 0 while that isn't known. Otherwise a status to refuse it
// with.
struct Measured {
  size_t size = 0;
  int refusal = 0;
};
Measured Measure(std::string_view received) {
  const size_t head = received.find(kEndOfHead);
  if (std::min(head, received.size()) > kLongestHead) return {.refusal = 431};
  if (head == received.npos) return {};
  std::optional<size_t> body;
  for (std::string_view line : base::Split(received.substr(0, head), '\n')) {
    const size_t colon = line.find(':');
    if (colon == line.npos) continue;
    const std::string name = base::LowerCase(line.substr(0, colon));
    if (name == "transfer-encoding") return {.refusal = 411};
    if (name != "content-length") continue;
    const auto length = base::ReadNumber<size_t>(base::Trim(line.substr(colon + 1)));
    if (!length || body) return {.refusal = 400};
    body = length;
  }
  if (body > kLongestBody) return {.refusal = 413};
  return {.size = head + kEndOfHead.size() + body.value_or(0)};
}

// Whoever asks for parts of a file gets all of it. The game never does, and the library can't bear many
// parts.
void ForgetRanges(std::string& request) {
  for (size_t line = request.find('\n') + 1; line < request.find(kEndOfHead);) {
    const size_t next = request.find('\n', line) + 1;
    if (base::LowerCase(std::string_view(request).substr(line, 6)) == "range:") {
      request.erase(line, next - line);
    } else {
      line = next;
    }
  }
}

}  // namespace

Web::Web() : bell_(eventfd(0, EFD_CLOEXEC)), waiting_(epoll_create1(EPOLL_CLOEXEC)), pool_(kThreads) {
  new_task_queue = [] { return new AtOnce; };
  set_keep_alive_max_count(std::numeric_limits<size_t>::max());
  set_keep_alive_timeout(kPatience.count());
  epoll_event event{.events = EPOLLIN, .data = {.fd = bell_}};
  epoll_ctl(waiting_, EPOLL_CTL_ADD, bell_, &event);
  watcher_ = std::thread([this] { Watch(); });
}

Web::~Web() {
  {
    const std::lock_guard lock(mutex_);
    ended_ = true;
  }
  eventfd_write(bell_, 1);
  watcher_.join();
  pool_.shutdown();
  while (!lines_.empty()) HangUp(lines_.begin());
  close(waiting_);
  close(bell_);
}

bool Web::process_and_close_socket(socket_t socket) {
  const std::lock_guard lock(mutex_);
  if (lines_.size() >= kMostLines) {
    HangUp(std::ranges::min_element(lines_, {}, [](const auto& line) { return line.second.since; }));
  }
  Wait(socket, {});
  return true;
}

void Web::Wait(int socket, std::string received) {
  const auto line = lines_.emplace(socket, Line{std::move(received), Clock::now()}).first;
  epoll_event event{.events = EPOLLIN, .data = {.fd = socket}};
  if (ended_ || epoll_ctl(waiting_, EPOLL_CTL_ADD, socket, &event) != 0) return HangUp(line);
  TakeRequest(line);
}

void Web::HangUp(Lines::iterator line) {
  shutdown(line->first, SHUT_RDWR);
  close(line->first);
  lines_.erase(line);
}

void Web::Watch() {
  for (auto last_look = Clock::now();;) {
    epoll_event events[64];
    const int count = epoll_wait(waiting_, events, std::size(events), 1000);
    const std::lock_guard lock(mutex_);
    if (ended_) return;
    for (int i = 0; i < count; ++i) {
      if (const auto line = lines_.find(events[i].data.fd); line != lines_.end()) Receive(line);
    }
    const auto now = Clock::now();
    if (now - last_look < std::chrono::seconds(1)) continue;
    last_look = now;
    for (auto line = lines_.begin(); line != lines_.end();) {
      const auto next = std::next(line);
      if (now - line->second.since > kPatience) HangUp(line);
      line = next;
    }
  }
}

void Web::Receive(Lines::iterator line) {
  char bytes[16 << 10];
  const ssize_t size = recv(line->first, bytes, sizeof bytes, MSG_DONTWAIT);
  if (size < 0 && (errno == EAGAIN || errno == EINTR)) return;
  if (size <= 0) return HangUp(line);
  if (line->second.refused) return;
  if (line->second.received.empty()) line->second.since = Clock::now();
  line->second.received.append(bytes, static_cast<size_t>(size));
  TakeRequest(line);
}

void Web::TakeRequest(Lines::iterator line) {
  const auto [socket, waiting] = std::tie(line->first, line->second);
  const Measured measured = Measure(waiting.received);
  if (measured.refusal) {
    base::LogWarning("web: a request is refused with {}", measured.refusal);
    const std::string answer = fmt::format(
        "HTTP/1.1 {} Refused\r\nConnection: close\r\nContent-Length: 0\r\n\r\n", measured.refusal);
    send(socket, answer.data(), answer.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
    // A line that is closed while something comes loses the answer.
    shutdown(socket, SHUT_WR);
    waiting.refused = true;
    waiting.received.clear();
    return;
  }
  if (measured.size == 0 || waiting.received.size() < measured.size) return;
  std::string rest = waiting.received.substr(measured.size);
  std::string request = std::move(waiting.received);
  request.resize(measured.size);
  epoll_ctl(waiting_, EPOLL_CTL_DEL, socket, nullptr);
  pool_.enqueue([this, socket = socket, request = std::move(request), rest = std::move(rest)]() mutable {
    AnswerLine(socket, std::move(request), std::move(rest));
  });
  lines_.erase(line);
}

void Web::AnswerLine(int socket, std::string request, std::string received) {
  ForgetRanges(request);
  Exchange exchange(socket, request);
  bool is_last = false;
  const bool answered = process_request(exchange, false, is_last, nullptr);
  if (!answered || is_last) {
    shutdown(socket, SHUT_RDWR);
    close(socket);
    return;
  }
  const std::lock_guard lock(mutex_);
  Wait(socket, std::move(received));
}

}  // namespace server
