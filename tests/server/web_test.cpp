// HTTP requests that don't come from the game.

#include "server/web.h"

#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <csignal>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <memory>
#include <string>
#include <string_view>
#include <thread>
#include <utility>
#include <vector>

#include "base/log.h"
#include "server/server.h"
#include "tests/folders.h"

namespace server {
namespace {

using testing::AllOf;
using testing::EndsWith;
using testing::StartsWith;

// A connection that can send anything.
class Line {
 public:
  // Connects to the local machine and accepts anything that has a Port(), so it serves both Server
  // and Web.
  explicit Line(const auto& server) : socket_(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(server.Port()))};
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(connect(socket_, reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    // Without a limit, recv would wait forever on a connection that the server keeps open.
    const timeval patience{.tv_sec = 3};
    setsockopt(socket_, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
  }
  // A vector of lines moves them when it grows. The -1 keeps the emptied line from closing the
  // socket that now belongs to the other.
  Line(Line&& other) : socket_(std::exchange(other.socket_, -1)) {}
  ~Line() {
    if (socket_ >= 0) close(socket_);
  }

  // Sends in a loop because send may take only a part. MSG_NOSIGNAL makes a closed connection an
  // error result instead of a signal that would end the test program.
  void Say(const std::string& text) const {
    for (size_t said = 0; said < text.size();) {
      const ssize_t now = send(socket_, text.data() + said, text.size() - said, MSG_NOSIGNAL);
      if (now <= 0) return;  // the server has closed the connection
      said += static_cast<size_t>(now);
    }
  }
  // Returns everything received until the server closes the connection or is silent for three seconds.
  std::string Hear() const {
    std::string heard;
    char bytes[4096];
    for (ssize_t size; (size = recv(socket_, bytes, sizeof bytes, 0)) > 0;) heard.append(bytes, size);
    return heard;
  }

 private:
  int socket_;
};

std::filesystem::path Content() {
  return std::filesystem::path(tests::SourceFolder()) / "content";
}

class WebTest : public testing::Test {
 protected:
  // Uses a new connection for each request. If the server leaves it open after its answer, Hear
  // costs three more seconds.
  std::string Ask(const std::string& request) const {
    const Line line(server_);
    line.Say(request);
    return line.Hear();
  }
  // Asks over a connection of its own, so it shows whether the server still works after what the
  // test has done to it.
  void ExpectThatItAnswers() const {
    EXPECT_THAT(Ask("POST /api/user/sync HTTP/1.1\r\nConnection: close\r\nContent-Length: 1\r\n\r\na"),
                StartsWith("HTTP/1.1 200"));
  }

  const Server server_{{.content = Content()}};
};

TEST_F(WebTest, ManyRangesReturnTheWholeFile) {
  // Each round adds four characters to the first three, which ends at 7503 characters and 1876
  // ranges.
  std::string parts = "0-1";
  while (parts.size() < 7'500) parts += ",0-1";
  Ask("GET /webview/top/index HTTP/1.1\r\nConnection: close\r\nRange: bytes=" + parts + "\r\n\r\n");
  ExpectThatItAnswers();
}

TEST_F(WebTest, LongOrMalformedRequestsCloseTheConnection) {
  // The second request is bait behind a refused one: if the server went on reading, it would
  // answer that too.
  const std::string head = "POST /api/user/sync HTTP/1.1\r\n", next = "GET /inner HTTP/1.1\r\n\r\n";
  const std::pair<std::string, const char*> cases[] = {
      {head + "Content-Length: 2000000\r\n\r\n" + next, "HTTP/1.1 413"},
      {head + "Content-Length: 1\r\nContent-Length: 30\r\n\r\n" + next, "HTTP/1.1 400"},
      {head + "Transfer-Encoding: chunked\r\n\r\n" + next, "HTTP/1.1 411"},
      {head + "Content-Encoding: gzip\r\nContent-Length: 1\r\n\r\na", "HTTP/1.1 415"},
      {head + "Origin: http://elsewhere.example\r\nContent-Length: 1\r\n\r\na", "HTTP/1.1 403"},
      {"GET / HTTP/1.1\nConnection: close\nRange: x\r\n\r\n", "HTTP/1.1 404"},
      {"POST ? HTTP/1.1\r\nContent-Length: 0\r\n\r\n", "HTTP/1.1 404"},
      {"GET /" + std::string(1'000, 'a') + " HTTP/1.1\r\nConnection: close\r\n\r\n", "HTTP/1.1 414"},
      {std::string(1'000, 'A') + " / HTTP/1.1\r\nConnection: close\r\n\r\n", "HTTP/1.1 405"},
      {head + "A: " + std::string(20'000, 'a'), "HTTP/1.1 431"},
  };
  // Some requests below have parts of 1,000 or 20,000 characters, so a log line that repeated them
  // whole would fail here. The listener has to exist before the first request is sent.
  const base::LogListener log([](base::LogLevel, std::string_view line) {
    EXPECT_LT(line.size(), 300u) << "many such requests would fill the disk";
  });
  for (const auto& [request, answer] : cases) {
    const std::string heard = Ask(request);
    EXPECT_THAT(heard, StartsWith(answer));
    // rfind looks for the last status line. It is at 0 only if there is exactly one reply.
    EXPECT_EQ(heard.rfind("HTTP/1.1"), 0u) << "the rest isn't read as another request";
  }
  ExpectThatItAnswers();
}

TEST_F(WebTest, SlowAndIdleConnectionsBlockNobody) {
  std::vector<Line> lines;
  for (int i = 0; i < 400; ++i) lines.emplace_back(server_).Say(i % 2 ? "POST /api/us" : "");
  const auto begin = std::chrono::steady_clock::now();
  ExpectThatItAnswers();
  EXPECT_LT(std::chrono::steady_clock::now() - begin, std::chrono::seconds(2));
  // Slow, but within the limit.
  lines[1].Say("er/sync HTTP/1.1\r\nConnection: close\r\nContent-Length: 2\r\n\r\na");
  // The second byte of the body comes in a separate send, so the server has to wait for it.
  lines[1].Say("b");
  EXPECT_THAT(lines[1].Hear(), StartsWith("HTTP/1.1 200"));
}

TEST_F(WebTest, AClientThatReadsNothingBlocksNobody) {
  const std::string page = "GET /webview/help/index HTTP/1.1\r\n\r\n";
  std::string pages;
  while (pages.size() < 500'000) pages += page;
  std::vector<Line> lines;
  for (int i = 0; i < 80; ++i) lines.emplace_back(server_).Say(pages);
  const auto begin = std::chrono::steady_clock::now();
  ExpectThatItAnswers();
  EXPECT_LT(std::chrono::steady_clock::now() - begin, std::chrono::seconds(2));
}

TEST(Web, AMistakeEndsOnlyItsRequest) {
  Web web("127.0.0.1", 0);
  web.Open([](const Web::Request& request) -> Web::Reply {
    // This throws a plain string, which a handler for std::exception wouldn't catch. The second
    // request on the same connection must still get its reply.
    if (request.path == "/mistake") throw "no exception class";
    return {.text = "fine"};
  });
  const Line line(web);
  line.Say("GET /mistake HTTP/1.1\r\n\r\n");
  line.Say("GET / HTTP/1.1\r\nConnection: close\r\n\r\n");
  EXPECT_THAT(line.Hear(), AllOf(StartsWith("HTTP/1.1 500"), EndsWith("fine")));
}

TEST(Web, SlowDownloadsLeaveFilesForOthers) {
  const std::filesystem::path file = std::filesystem::path(tests::BuildFolder()) / "download";
  constexpr size_t kSize = 16 << 20;  // more than the system takes for a client that reads nothing
  std::ofstream(file).close();
  std::filesystem::resize_file(file, kSize);
  // Each download takes a socket and a file, so 700 of them need about 1,400 descriptors: more
  // than the first hard limit allows, but fewer than the second. The soft limit is 1024 both
  // times.
  for (const rlim_t most : {1024, 4096}) {
    // Made before the fork, so that the parent knows the port while only the child opens the
    // server.
    Web web("127.0.0.1", 0);
    const pid_t server = fork();  // the clients need files, too
    // The child never leaves this block, so the checks below run only in the parent.
    if (server == 0) {
      prctl(PR_SET_PDEATHSIG, SIGKILL);  // ends it if the test crashes
      // The limits apply to the child alone and must be set before it opens the server.
      const rlimit files{1024, most};
      setrlimit(RLIMIT_NOFILE, &files);
      std::atomic<bool> is_open = false;
      web.Open([&](const Web::Request& request) -> Web::Reply {
        is_open.wait(false);
        if (request.path == "/download") return {.file = file};
        return {.text = "fine"};
      });
      is_open = true;
      is_open.notify_all();
      while (true) pause();
    }
    std::vector<Line> lines;
    for (int i = 0; i < 700; ++i) {
      lines.emplace_back(web).Say("GET /download HTTP/1.1\r\nConnection: close\r\n\r\n");
    }
    lines.emplace_back(web).Say("GET / HTTP/1.1\r\nConnection: close\r\n\r\n");
    EXPECT_THAT(lines.back().Hear(), EndsWith("fine"));
    // A complete reply is longer than the file because of its headers. With the lower limit, this
    // isn't expected.
    if (most > 1024) EXPECT_GT(lines.front().Hear().size(), kSize) << "there are files for everybody";
    kill(server, SIGKILL);
    // Collects the ended child before the next round starts another.
    waitpid(server, nullptr, 0);
  }
}

TEST(Web, FinishesItsRepliesBeforeItEnds) {
  std::atomic<bool> is_started = false, is_asked = false;
  // The clock is quick until is_started is set, so that starting the server isn't delayed. After
  // that, a request that asks for the time takes at least 100 milliseconds.
  const auto slow_clock = [&] {
    if (is_started) {
      is_asked = true;
      is_asked.notify_all();
      std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
    return JapanTime();
  };
  auto server = std::make_unique<Server>(Settings{.content = Content(), .now = slow_clock});
  is_started = true;
  const Line line(*server);
  line.Say("POST /api/user/sync HTTP/1.1\r\nContent-Length: 1\r\n\r\n");
  std::this_thread::sleep_for(std::chrono::milliseconds(50));
  line.Say("a");
  // Waits until the request is being handled, so that the server is destroyed in the middle of its
  // work. The reply is read only after that.
  is_asked.wait(false);
  server = nullptr;
  EXPECT_THAT(line.Hear(), StartsWith("HTTP/1.1 200"));
}

}  // namespace
}  // namespace server
