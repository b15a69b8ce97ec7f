// Starts two hundred games at the same time.

#include "server/server.h"

#include <curl/curl.h>
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "bench/bench.h"
#include "server/early.h"
#include "server/store/database.h"
#include "server/web.h"
#include "wire/form.h"
#include "wire/json.h"
#include "wire/records.h"

namespace {

using Clock = std::chrono::steady_clock;

constexpr int kGames = 200;
// Used by AskPlain alone: 200 games with 150 requests each make 30,000 timed replies. StartUp ends
// when its own list and its downloads run out.
constexpr size_t kRequests = 150;  // requests while a game starts

// The result of one Crowd. The times cover each request by itself, while per_second divides their
// number by the length of the whole run.
struct Measured {
  double per_second = 0, median_ms = 0, slow_ms = 0;  // slow_ms: the 99th percentile
  int errors = 0;
};

// A starting game, as a sequence of requests.
class Game {
 public:
  virtual ~Game() = default;
  // Returns the next path and form; an empty form means a download. Returns nothing when the game has
  // started. `answer` is the reply to the previous request.
  virtual std::optional<std::pair<std::string, std::string>> Next(const std::string& answer) = 0;
  // Counted from two sides: Crowd adds transfers that fail or have a status other than 200, and
  // StartUp adds replies that it can't accept. One bad reply can therefore count twice.
  int errors = 0;
};

// Starts all games in parallel, each with its own connection. A single thread serves them, so that the server
// has the rest of the machine.
class Crowd {
 public:
  // The address ends in a slash, so the paths from Next must not begin with one.
  Crowd(int port, std::vector<std::unique_ptr<Game>> games)
      : url_(fmt::format("http://127.0.0.1:{}/", port)), games_(std::move(games)) {}

  // Keeps one request in flight for each game: a finished transfer at once asks its game for the
  // next, until no game has any left. It needs at least one finished request, because the median
  // is read from times_ by index. times_ isn't cleared, so a Crowd is good for one run.
  Measured Run() {
    // The vector has its full size from the beginning, because curl keeps pointers to the lines
    // and their answers. Growing it later would move them.
    std::vector<Line> lines(games_.size());
    const auto begin = Clock::now();
    for (size_t i = 0; i < games_.size(); ++i) {
      lines[i].game = games_[i].get();
      curl_easy_setopt(lines[i].curl.get(), CURLOPT_ACCEPT_ENCODING, "");  // as the game does
      curl_easy_setopt(lines[i].curl.get(), CURLOPT_WRITEFUNCTION, Keep);
      curl_easy_setopt(lines[i].curl.get(), CURLOPT_WRITEDATA, &lines[i].answer);
      // Leads from a finished curl handle back to its line, and so to its game.
      curl_easy_setopt(lines[i].curl.get(), CURLOPT_PRIVATE, &lines[i]);
      Send(lines[i]);
    }
    // The 1 only lets the loop begin; curl_multi_perform then overwrites it with the number of
    // unfinished transfers.
    for (int running = 1; running > 0;) {
      curl_multi_perform(multi_.get(), &running);
      int left = 0;
      while (CURLMsg* message = curl_multi_info_read(multi_.get(), &left)) {
        Line* line = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &line);
        long status = 0;
        curl_easy_getinfo(message->easy_handle, CURLINFO_RESPONSE_CODE, &status);
        // Ends when this loop picks up the message, so the time a finished reply waits here for
        // its turn counts too.
        times_.push_back(std::chrono::duration<double, std::milli>(Clock::now() - line->sent).count());
        // The whole condition is one bool, so a transfer adds 0 or 1 here.
        line->game->errors += message->data.result != CURLE_OK || status != 200;
        // Must come after the result was read, because the message doesn't survive the removal,
        // and before Send, which adds the same handle again.
        curl_multi_remove_handle(multi_.get(), message->easy_handle);
        // curl counted before these requests were added. If it reported 0 and three games have
        // just sent their next request, this makes 3, and the loop goes on instead of ending too
        // early.
        running += Send(*line);
      }
      if (running) curl_multi_poll(multi_.get(), nullptr, 0, 100, nullptr);
    }
    const double seconds = std::chrono::duration<double>(Clock::now() - begin).count();
    std::ranges::sort(times_);
    // With 30,000 sorted times, the median is at index 15,000 and the 99th percentile at 29,700.
    // Multiplying before dividing keeps the whole-number division exact enough for small counts
    // too.
    Measured measured{static_cast<double>(times_.size()) / seconds, times_[times_.size() / 2],
                      times_[times_.size() * 99 / 100]};
    for (const auto& game : games_) measured.errors += game->errors;
    return measured;
  }

 private:
  // All that belongs to one game's connection. The curl handle is used again for each request,
  // which lets curl keep the connection open.
  struct Line {
    std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> curl{curl_easy_init(), curl_easy_cleanup};
    Game* game = nullptr;
    std::string form, answer;
    Clock::time_point sent;
  };

  // A reply can arrive in several pieces, so each is appended. Any return value but the number of
  // bytes received makes curl end the transfer with an error.
  static size_t Keep(const char* data, size_t size, size_t count, std::string* answer) {
    answer->append(data, size * count);
    return size * count;
  }
  // Returns false if the game has started.
  bool Send(Line& line) {
    // Next reads the previous answer, so that is cleared only afterwards; otherwise Keep would
    // append the new reply to the old one.
    auto request = line.game->Next(line.answer);
    if (!request) return false;
    line.answer.clear();
    // curl doesn't copy the form, but reads it through the pointer set below. It therefore has to
    // stay in the line until the transfer is finished.
    line.form = std::move(request->second);
    CURL* curl = line.curl.get();
    curl_easy_setopt(curl, CURLOPT_URL, (url_ + request->first).c_str());
    if (line.form.empty()) {
      // The handle may have sent a form before; this makes it a GET again.
      curl_easy_setopt(curl, CURLOPT_HTTPGET, 1L);
    } else {
      curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE, static_cast<long>(line.form.size()));
      curl_easy_setopt(curl, CURLOPT_POSTFIELDS, line.form.c_str());
    }
    line.sent = Clock::now();
    curl_multi_add_handle(multi_.get(), curl);
    return true;
  }

  std::string url_;
  std::vector<std::unique_ptr<Game>> games_;
  std::unique_ptr<CURLM, decltype(&curl_multi_cleanup)> multi_{curl_multi_init(), curl_multi_cleanup};
  std::vector<double> times_;
};

// All requests from the login to the café.
class StartUp : public Game {
 public:
  // Sends the list of requests in order, with the downloads in between. With three tables, the
  // sequence is request 1, request 2, three downloads, request 3 and so on. The downloads wait for
  // step 2, because the reply to the second request names the tables.
  std::optional<std::pair<std::string, std::string>> Next(const std::string& answer) override {
    // The first call has no answer yet, and a downloaded table isn't a reply made of records.
    if (!answer.empty() && !downloading_) Read(answer);
    downloading_ = false;
    if (step_ == 2 && !tables_.empty()) {
      const std::string table = tables_.back();
      tables_.pop_back();
      downloading_ = true;
      return std::pair("masterdata/" + table + ".dat?_api_id=0&_wait=0", "");
    }
    const auto requests = Requests();
    if (step_ == requests.size()) return std::nullopt;
    // The step advances when a request is handed out, not when it is answered, so a failed request
    // isn't repeated.
    const wire::AnyRecord& request = requests[step_++];
    return std::pair(std::string(request.type().Url()), wire::WriteForm(request, common_));
  }

 private:
  // Makes one record of each type, in the order of the template arguments. A type may occur twice.
  template <typename... Requests>
  static std::vector<wire::AnyRecord> Make() {
    return {std::make_shared<Requests>()...};
  }
  // Built once and shared by all games, which is possible because a game's own values are in
  // common_. The list of downloads must stay in second place, since Next starts the downloads
  // after two requests.
  static const std::vector<wire::AnyRecord>& Requests() {
    static const auto all =
        Make<wire::RequestAccountLogin, wire::RequestDownloadGetList2, wire::RequestTutorialGetList,
             wire::RequestUserGetAssist, wire::RequestCafeGet, wire::RequestCafeGetShop,
             wire::RequestCafeLoad, wire::RequestAvatarGet, wire::RequestAvatarGetAvatarCostume,
             wire::RequestClerkGetList, wire::RequestClerkGetCafeDeck, wire::RequestEventPointGetList,
             wire::RequestRewardGetList, wire::RequestOtherGetList, wire::RequestOtherGetNonFriend,
             wire::RequestTrayServiceGetList, wire::RequestFootprintGetList, wire::RequestCustomerGetList,
             wire::RequestCustomerGetReceivedHelpList, wire::RequestItemGetList, wire::RequestPuzzleGet,
             wire::RequestAdventureGetList, wire::RequestMissionGetMissionList,
             wire::RequestEventPointGetList, wire::RequestLoginBonusGetList>();
    return all;
  }

  // A reply needs at least three records: the response code, the session and the content. If it
  // has fewer or a code other than 0, it counts as an error, and the earlier tokens and tables
  // stay.
  void Read(const std::string& answer) {
    const auto records = wire::ReadReply(answer);
    const bool success =
        records && records->size() > 2 && records->front().As<wire::ResponseBaseBase>()->_response_code == 0;
    errors += !success;
    if (!success) return;
    const auto session = records->at(1).As<wire::ResponseBaseSession>();
    common_._session_token = session->_session_token;
    common_._api_token = session->_api_token;
    if (const auto lists = records->at(2).As<wire::ResponseDownloadGetList2>()) {
      tables_ = lists->_masterdata_model_name_list.Elements();
    }
  }

  // Written into the form of each request. Read replaces both tokens after each successful reply,
  // so the next request carries the newest.
  wire::RequestBase common_{._platform = 2};
  std::vector<std::string> tables_;
  size_t step_ = 0;
  bool downloading_ = false;
};

// The best that the same web server can do: a constant reply with one write to the disk.
class Plain {
 public:
  explicit Plain(const std::filesystem::path& file) : database_(file) {
    database_.Do("CREATE TABLE answer (id INTEGER PRIMARY KEY, count INTEGER)");
    database_.Do("INSERT INTO answer VALUES (1, 0)");
    web_.Open([this](const server::Web::Request&) {
      // One request at a time uses the database, so the update and its commit stay together.
      const std::lock_guard guard(lock_);
      server::Transaction transaction(database_);
      database_.Do("UPDATE answer SET count = count + 1 WHERE id = 1");
      transaction.Commit();
      return server::Web::Reply{.type = "application/json", .text = "[]"};
    });
  }

  int Port() const { return web_.Port(); }

 private:
  std::mutex lock_;
  server::Database database_;
  // Port 0 lets the system choose a free one, which Port returns. The web server is declared last
  // so that it is destroyed first: its handler uses the lock and the database.
  server::Web web_{"127.0.0.1", 0};
};

// Sends the same number of requests to that server.
class AskPlain : public Game {
 public:
  std::optional<std::pair<std::string, std::string>> Next(const std::string&) override {
    // Compares before counting up: the calls with 0 to 149 send a request, and the next one ends
    // the game.
    if (asked_++ == kRequests) return std::nullopt;
    return std::pair("api/user/sync", "user_id=1001");
  }

 private:
  size_t asked_ = 0;
};

template <typename Kind>
Measured Measure(int port) {
  std::vector<std::unique_ptr<Game>> games;
  for (int i = 0; i < kGames; ++i) games.push_back(std::make_unique<Kind>());
  return Crowd(port, std::move(games)).Run();
}

// Measures the plain server and the real one after each other, each in its own block, so that the
// first is gone before the second starts. The process number in the folder's name keeps
// simultaneous runs apart. Only errors of the real server make the benchmark fail.
int Run(bench::Arguments) {
  const auto folder = std::filesystem::temp_directory_path() / fmt::format("brammelden-bench-{}", getpid());
  std::filesystem::create_directories(folder / "cafes");
  Measured plain, ours;
  {
    const Plain server(folder / "plain.db");
    plain = Measure<AskPlain>(server.Port());
  }
  {
    const server::Server server({.data = folder / "cafes", .adjust = server::StartEarly});
    ours = Measure<StartUp>(server.Port());
  }
  // Both servers are destroyed by now, so neither has files open in the folder.
  std::filesystem::remove_all(folder);
  for (const auto& [name, measured] : {std::pair("plain", plain), std::pair("server", ours)}) {
    fmt::print("{}_per_second {:.0f}\n{}_median_ms {:.2f}\n{}_slowest_in_100_ms {:.2f}\n{}_errors {}\n", name,
               measured.per_second, name, measured.median_ms, name, measured.slow_ms, name, measured.errors);
  }
  return ours.errors ? 1 : 0;
}

const bench::Entry entry("server", "200 games start side by side; beside it a server that says only \"[]\"",
                         Run);

}  // namespace
