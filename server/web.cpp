#include "server/web.h"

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
constexpr size_t kMostLines = 700;       // usually a program may open 1024 files
constexpr size_t kMostBytes = 64 << 20;  // of all waiting connections
constexpr size_t kThreads = 16, kFileThreads = 4;
// For connections that are silent, or slow to send a request or read a reply.
constexpr auto kPatience = std::chrono::seconds(15);

constexpr std::string_view kEndOfHead = "\r\n\r\n";

// A received request, and its reply.
class Exchange : public httplib::Stream {
 public:
  explicit Exchange(std::string_view request) : rest_(request) {}

  std::string TakeAnswer() { return std::move(answer_); }

  bool is_readable() const override { return !rest_.empty(); }
  bool is_writable() const override { return true; }
  ssize_t read(char* to, size_t size) override {
    size = rest_.copy(to, size);
    rest_.remove_prefix(size);
    return static_cast<ssize_t>(size);
  }
  ssize_t write(const char* bytes, size_t size) override {
    answer_.append(bytes, size);
    return static_cast<ssize_t>(size);
  }
  // Addresses aren't used.
  void get_remote_ip_and_port(std::string&, int&) const override {}
  void get_local_ip_and_port(std::string&, int&) const override {}
  socket_t socket() const override { return INVALID_SOCKET; }

 private:
  std::string_view rest_;
  std::string answer_;
};

// Sends as much as possible without blocking, and returns its length; nothing if the connection is broken.
std::optional<size_t> SendSome(int socket, std::string_view bytes) {
  size_t sent = 0;
  while (sent < bytes.size()) {
    const ssize_t now = send(socket, bytes.data() + sent, bytes.size() - sent, MSG_NOSIGNAL | MSG_DONTWAIT);
    if (now >= 0) {
      sent += static_cast<size_t>(now);
    } else if (errno == EAGAIN) {
      break;
    } else if (errno != EINTR) {
      return std::nullopt;
    }
  }
  return sent;
}

// httplib would use a thread for each connection. Here new connections only start to wait.
class AtOnce : public httplib::TaskQueue {
  void enqueue(std::function<void()> task) override { task(); }
  void shutdown() override {}
};

// The size of a request whose beginning has arrived; 0 if it isn't known yet. Otherwise the status with which
// to refuse it.
struct Measured {
  size_t size = 0;
  int refusal = 0;
};
Measured Measure(std::string_view received) {
  const size_t head = received.find(kEndOfHead);
  if (std::min(head, received.size()) > kLongestHead) return {.refusal = 431};
  if (head == received.npos) return {};
  std::optional<size_t> body;
  for (std::string_view line : base::Split(received.substr(0, head + 1), '\n')) {
    // httplib would also accept a bare line feed as the end of a line.
    if (!line.ends_with('\r')) return {.refusal = 400};
    const size_t colon = line.find(':');
    if (colon == line.npos) continue;
    const std::string name = base::LowerCase(line.substr(0, colon));
    if (name == "transfer-encoding") return {.refusal = 411};
    // Only browsers send this header. Web pages must not make requests to this server.
    if (name == "origin" && received.starts_with("POST")) return {.refusal = 403};
    // A compressed body could expand to a thousand times its size. The game never compresses.
    if (name == "content-encoding") return {.refusal = 415};
    if (name != "content-length") continue;
    const auto length = base::ReadNumber<size_t>(base::Trim(line.substr(colon + 1)));
    if (!length || body) return {.refusal = 400};
    body = length;
  }
  if (body > kLongestBody) return {.refusal = 413};
  return {.size = head + kEndOfHead.size() + body.value_or(0)};
}

// Removes range headers, so that the whole file is sent. The game never uses them, and httplib can't handle
// many ranges.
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

Web::Web()
    : bell_(eventfd(0, EFD_CLOEXEC)),
      waiting_(epoll_create1(EPOLL_CLOEXEC)),
      players_(kThreads),
      files_(kFileThreads) {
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
  players_.shutdown();
  files_.shutdown();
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

void Web::Wait(int socket, Line begun) {
  begun.since = Clock::now();
  const auto line = lines_.emplace(socket, std::move(begun)).first;
  epoll_event event{.events = line->second.unsent.empty() ? EPOLLIN : EPOLLOUT, .data = {.fd = socket}};
  if (ended_ || epoll_ctl(waiting_, EPOLL_CTL_ADD, socket, &event) != 0) return HangUp(line);
  if (line->second.unsent.empty()) TakeRequest(line);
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
      const auto line = lines_.find(events[i].data.fd);
      if (line == lines_.end()) continue;
      line->second.unsent.empty() ? Receive(line) : Send(line);
    }
    MakeRoom();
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

void Web::MakeRoom() {
  size_t bytes = 0;
  for (const auto& [socket, line] : lines_) bytes += line.Bytes();
  while (bytes > kMostBytes) {
    const auto slowest = std::ranges::min_element(
        lines_, {}, [](const auto& line) { return std::pair(line.second.Bytes() == 0, line.second.since); });
    bytes -= slowest->second.Bytes();
    HangUp(slowest);
  }
}

// The next request is read after the reply to the last one has been sent.
void Web::Send(Lines::iterator line) {
  auto& [socket, waiting] = *line;
  const auto sent = SendSome(socket, std::string_view(waiting.unsent).substr(waiting.sent));
  if (!sent) return HangUp(line);
  if (*sent > 0) waiting.since = Clock::now();
  waiting.sent += *sent;
  if (waiting.sent < waiting.unsent.size()) return;
  if (waiting.is_last) return HangUp(line);
  waiting.unsent = {};
  waiting.sent = 0;
  epoll_event event{.events = EPOLLIN, .data = {.fd = socket}};
  epoll_ctl(waiting_, EPOLL_CTL_MOD, socket, &event);
  TakeRequest(line);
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
    // Closing the socket while data arrives would discard the reply.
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
  httplib::ThreadPool& pool = request.starts_with("POST") ? players_ : files_;
  pool.enqueue([this, socket = socket, request = std::move(request), rest = std::move(rest)]() mutable {
    AnswerLine(socket, std::move(request), std::move(rest));
  });
  lines_.erase(line);
}

void Web::AnswerLine(int socket, std::string request, std::string received) {
  ForgetRanges(request);
  Exchange exchange(request);
  bool is_last = false;
  is_last = !process_request(exchange, false, is_last, nullptr) || is_last;
  std::string answer = exchange.TakeAnswer();
  const auto sent = SendSome(socket, answer);
  const bool is_whole = sent == answer.size();
  if (!sent || (is_last && is_whole)) {
    shutdown(socket, SHUT_RDWR);
    close(socket);
    return;
  }
  if (is_whole) answer = {};
  const std::lock_guard lock(mutex_);
  Wait(socket, {.received = std::move(received),
                .unsent = std::move(answer),
                .sent = is_whole ? 0 : *sent,
                .is_last = is_last});
}

}  // namespace server
