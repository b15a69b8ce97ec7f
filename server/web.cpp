#include "server/web.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstdint>
#include <stdexcept>
#include <utility>

#include "base/log.h"
#include "base/text.h"

namespace server {
namespace {

using Clock = std::chrono::steady_clock;

constexpr size_t kLongestHead = 16 << 10;
constexpr size_t kLongestPath = 200;  // the log contains those that are refused
constexpr size_t kLongestBody = 1 << 20;
constexpr size_t kMostBytes = 64 << 20;  // of all bodies that are arriving
constexpr rlim_t kMostFiles = 8192;      // that it asks for
constexpr unsigned kThreads = 16;
constexpr unsigned kPatience = 15;  // seconds of silence
constexpr int kQueue = 1024;        // of new connections

// Usually a program may open 1024 files, and more if it asks for them. Returns how many it may open now.
rlim_t AskForFiles() {
  rlimit files = {};
  getrlimit(RLIMIT_NOFILE, &files);
  const rlimit more{std::min(files.rlim_max, kMostFiles), files.rlim_max};
  if (setrlimit(RLIMIT_NOFILE, &more) == 0) files = more;
  return files.rlim_cur;
}

// Returns -1 if that is impossible.
int Listen(const std::string& address, int port) {
  const addrinfo wanted{.ai_flags = AI_PASSIVE, .ai_socktype = SOCK_STREAM};
  addrinfo* found = nullptr;
  if (getaddrinfo(address.c_str(), fmt::to_string(port).c_str(), &wanted, &found) != 0) return -1;
  const int listener = socket(found->ai_family, SOCK_STREAM | SOCK_CLOEXEC, 0);
  const int yes = 1;  // connections of the previous server may still be closing
  setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  // Buffer little for each client: a slow one would seem silent while it empties a large buffer.
  const int unsent = 64 << 10;
  setsockopt(listener, IPPROTO_TCP, TCP_NOTSENT_LOWAT, &unsent, sizeof unsent);
  const bool is_open =
      bind(listener, found->ai_addr, found->ai_addrlen) == 0 && listen(listener, kQueue) == 0;
  freeaddrinfo(found);
  if (is_open) return listener;
  close(listener);
  return -1;
}

// Returns the status with which to refuse a request; 0 if its head is fine.
int CheckHead(MHD_Connection* line, std::string_view method, std::string_view path) {
  const auto header = [&](const char* name) {
    return MHD_lookup_connection_value(line, MHD_HEADER_KIND, name);
  };
  if (method != "GET" && method != "HEAD" && method != "POST") return MHD_HTTP_METHOD_NOT_ALLOWED;
  // Two dots would lead out of the folder of files.
  if (!path.starts_with('/') || path.find("/..") != path.npos) return MHD_HTTP_NOT_FOUND;
  if (path.size() > kLongestPath) return MHD_HTTP_URI_TOO_LONG;
  // Only browsers send this header. Web pages must not make requests to this server.
  if (method == "POST" && header("Origin")) return MHD_HTTP_FORBIDDEN;
  // A compressed body could expand to a thousand times its size. The game never compresses.
  if (header("Content-Encoding")) return MHD_HTTP_UNSUPPORTED_MEDIA_TYPE;
  if (header("Transfer-Encoding")) return MHD_HTTP_LENGTH_REQUIRED;
  int lengths = 0;
  const auto count = [](void* lengths, MHD_ValueKind, const char* name, const char*) {
    *static_cast<int*>(lengths) += base::LowerCase(name) == "content-length";
    return MHD_YES;
  };
  MHD_get_connection_values(line, MHD_HEADER_KIND, count, &lengths);
  if (lengths == 0) return 0;
  if (lengths > 1) return MHD_HTTP_BAD_REQUEST;
  return base::ReadNumber<size_t>(header("Content-Length")) > kLongestBody ? MHD_HTTP_CONTENT_TOO_LARGE : 0;
}

// Returns null if there is no such file.
MHD_Response* ReadFile(const std::string& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  struct stat about = {};
  if (file >= 0 && fstat(file, &about) == 0 && S_ISREG(about.st_mode)) {
    return MHD_create_response_from_fd64(static_cast<uint64_t>(about.st_size), file);
  }
  if (file >= 0) close(file);
  return nullptr;
}

MHD_Result Send(MHD_Connection* line, const char* method, const char* path, Web::Reply reply) {
  MHD_Response* response = reply.file.empty() ? nullptr : ReadFile(reply.file);
  if (!response) {
    if (!reply.file.empty()) reply.status = MHD_HTTP_NOT_FOUND;
    response = MHD_create_response_from_buffer(reply.text.size(), reply.text.data(), MHD_RESPMEM_MUST_COPY);
  }
  if (!reply.type.empty()) MHD_add_response_header(response, "Content-Type", reply.type.c_str());
  if (reply.status >= 400) {
    base::LogWarning("{}: {}", fmt::format("{} {}", method, path).substr(0, kLongestPath), reply.status);
  }
  const MHD_Result result = MHD_queue_response(line, static_cast<unsigned>(reply.status), response);
  MHD_destroy_response(response);
  return result;
}

}  // namespace

Web::Web(const std::string& address, int port) : listener_(Listen(address, port)) {
  if (listener_ < 0) throw std::runtime_error(fmt::format("port {} of {} is not available", port, address));
}

void Web::Open(Answer answer) {
  answer_ = std::move(answer);
  // Each client needs up to two files. A ninth of the files is for everything else.
  most_lines_ = static_cast<unsigned>(AskForFiles() * 4 / 9);
  MHD_OptionItem options[] = {
      {MHD_OPTION_LISTEN_SOCKET, listener_, nullptr},
      {MHD_OPTION_THREAD_POOL_SIZE, kThreads, nullptr},
      {MHD_OPTION_CONNECTION_LIMIT, most_lines_ * kThreads, nullptr},  // each thread gets an equal share
      {MHD_OPTION_CONNECTION_MEMORY_LIMIT, kLongestHead, nullptr},
      {MHD_OPTION_CONNECTION_TIMEOUT, kPatience, nullptr},
      {MHD_OPTION_NOTIFY_CONNECTION, reinterpret_cast<intptr_t>(OnLine), this},
      {MHD_OPTION_NOTIFY_COMPLETED, reinterpret_cast<intptr_t>(OnRequestEnd), this},
      {MHD_OPTION_END, 0, nullptr},
  };
  daemon_ = MHD_start_daemon(MHD_USE_EPOLL_INTERNAL_THREAD | MHD_USE_ITC, 0, nullptr, nullptr, OnRequest,
                             this, MHD_OPTION_ARRAY, options, MHD_OPTION_END);
  if (!daemon_) throw std::runtime_error("the web server doesn't start");
}

Web::~Web() {
  if (!daemon_) {
    close(listener_);
    return;
  }
  {
    std::unique_lock lock(mutex_);
    ended_ = true;
    replied_.wait_for(lock, std::chrono::seconds(1), [this] {
      return std::ranges::none_of(lines_, [](const auto& line) { return line.second.is_answered; });
    });
  }
  MHD_stop_daemon(daemon_);
}

int Web::Port() const {
  sockaddr_in6 place = {};  // IPv4 has the port at the same position
  socklen_t size = sizeof place;
  getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &size);
  return ntohs(place.sin6_port);
}

void Web::OnLine(void* self, MHD_Connection* line, void**, MHD_ConnectionNotificationCode what) {
  Web& web = *static_cast<Web*>(self);
  const std::lock_guard lock(web.mutex_);
  if (what == MHD_CONNECTION_NOTIFY_CLOSED) {
    web.lines_.erase(line);
    return;
  }
  const int socket = MHD_get_connection_info(line, MHD_CONNECTION_INFO_CONNECTION_FD)->connect_fd;
  web.lines_[line] = {.socket = socket, .since = Clock::now()};
  web.MakeRoom();
}

// The library calls this for the head of a request, for each part of its body, and at its end.
MHD_Result Web::OnRequest(void* self, MHD_Connection* line, const char* path, const char* method, const char*,
                          const char* part, size_t* size, void** body) {
  Web& web = *static_cast<Web*>(self);
  if (!*body) {
    *body = new std::string;  // OnRequestEnd deletes it
    if (!web.Note(line, 0, false)) return MHD_NO;
    const int refusal = CheckHead(line, method, path);
    return refusal ? Send(line, method, path, {.status = refusal}) : MHD_YES;
  }
  std::string& received = *static_cast<std::string*>(*body);
  if (*size > 0) {
    received.append(part, std::exchange(*size, 0));
    return web.Note(line, received.size(), false) ? MHD_YES : MHD_NO;
  }
  if (!web.Note(line, received.size(), true)) return MHD_NO;
  const auto parameter = [line](const char* key) -> std::string {
    const char* value = MHD_lookup_connection_value(line, MHD_GET_ARGUMENT_KIND, key);
    return value ? value : "";
  };
  const bool is_post = std::string_view(method) == "POST";
  Reply reply{.status = MHD_HTTP_INTERNAL_SERVER_ERROR};
  try {
    reply = web.answer_({is_post, path, received, parameter});
  } catch (const std::exception& error) {
    base::LogError("{} {}: {}", method, path, error.what());
  } catch (...) {  // would end the program if it reached the library
  }
  return Send(line, method, path, std::move(reply));
}

void Web::OnRequestEnd(void* self, MHD_Connection* line, void** body, MHD_RequestTerminationCode) {
  Web& web = *static_cast<Web*>(self);
  delete static_cast<std::string*>(*body);
  web.Note(line, 0, false);
  web.replied_.notify_all();
}

bool Web::Note(MHD_Connection* connection, size_t bytes, bool is_answered) {
  const std::lock_guard lock(mutex_);
  const auto found = lines_.find(connection);
  if (found == lines_.end()) return false;
  Line& line = found->second;
  if (bytes == 0) line.since = Clock::now();
  bytes_ += bytes - line.bytes;
  line.bytes = bytes;
  line.is_answered = is_answered;
  MakeRoom();
  return !ended_;
}

void Web::MakeRoom() {
  while (lines_.size() > most_lines_ || bytes_ > kMostBytes) {
    const auto slowest = std::ranges::min_element(lines_, {}, [this](const auto& line) {
      return std::pair(bytes_ > kMostBytes && line.second.bytes == 0, line.second.since);
    });
    bytes_ -= slowest->second.bytes;
    shutdown(slowest->second.socket, SHUT_RDWR);  // the library notices this, and closes it
    lines_.erase(slowest);
  }
}

}  // namespace server
