#include "server/server.h"

#include <fmt/format.h>
#include <sys/socket.h>

#include <stdexcept>
#include <thread>

#include "base/log.h"
#include "server/api.h"
#include "server/downloads.h"
#include "server/pages.h"
#include "server/store/data_folder.h"
#include "server/web.h"

namespace server {
namespace {

constexpr int kQueue = 1024;  // of waiting connections

}  // namespace

std::string HostAndPort(std::string_view address, int port) {
  const bool is_v6 = address.find(':') != address.npos;
  return fmt::format(fmt::runtime(is_v6 ? "[{}]:{}" : "{}:{}"), address, port);
}

bool IsEverywhere(std::string_view address) {
  return address == "0.0.0.0" || address == "::";
}

base::DateTime JapanTime() {
  const auto now = std::chrono::system_clock::now().time_since_epoch();
  return base::DateTime::FromUnix(0) + base::kJapan +
         base::Span{std::chrono::duration_cast<
                        std::chrono::duration<int64_t, std::ratio<1, base::Span::kPerSecond>>>(now)
                        .count()};
}

struct Server::Parts {
  explicit Parts(const Settings& settings)
      : settings(settings),
        tables(settings.content / "tables"),
        pages(tables, settings.content / "pages",
              [this](const std::string& session, wire::Id<wire::EventPoint> points) {
                return api.EventPoints(session, points);
              }),
        api({.database = settings.data.empty() ? settings.data : CafesIn(settings.data), .now = settings.now},
            tables) {}

  void Open();
  void Route();

  const Settings settings;
  const Tables tables;
  const Pages pages;
  Api api;
  Web web;
  int port = 0;
  std::thread thread;
};

void Server::Parts::Open() {
  int listener = -1;
  web.set_socket_options([&](socket_t socket) {
    listener = socket;
    const int yes = 1;  // connections of the previous server may still be closing
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  });
  web.set_tcp_nodelay(true);
  const bool bound = settings.port ? web.bind_to_port(settings.address, settings.port)
                                   : (port = web.bind_to_any_port(settings.address)) > 0;
  if (!bound) throw std::runtime_error(HostAndPort(settings.address, settings.port) + " is not available");
  if (settings.port) port = settings.port;
  // httplib allows only five waiting connections.
  listen(listener, kQueue);
}

void Server::Parts::Route() {
  web.Post("/(.*)", [this](const httplib::Request& request, httplib::Response& response,
                           const httplib::ContentReader& read) {
    std::string form;
    read([&](const char* data, size_t size) {
      form.append(data, size);
      return true;
    });
    response.set_content(api.Answer(std::string_view(request.path).substr(1), form), "application/json");
  });
  web.Get("/id", [this](const httplib::Request&, httplib::Response& response) {
    response.set_content(api.Id(), "text/plain");
  });
  web.Get("/webview/(.*)", [this](const httplib::Request& request, httplib::Response& response) {
    const auto parameter = [&](const char* key) { return request.get_param_value(key); };
    const auto page = pages.Make(request.matches[1].str(), parameter, settings.now());
    response.status = page ? 200 : 404;
    response.set_content(page.value_or(""), "text/html; charset=utf-8");
  });
  web.set_mount_point("/", (settings.content / "served").string());
  web.set_logger([](const httplib::Request& request, const httplib::Response& response) {
    if (response.status >= 400) base::LogWarning("{} {}: {}", request.method, request.path, response.status);
  });
}

Server::Server(Settings settings) : parts_(std::make_unique<Parts>(settings)) {
  parts_->Open();
  std::string url = Url();
  url.pop_back();
  if (IsEverywhere(settings.address)) url.clear();  // each game uses the address at which it connected
  parts_->api.ExpectTables(AddDownloads(parts_->api.requests(), settings.content / "served", url));
  if (settings.adjust) settings.adjust(parts_->api);
  parts_->Route();
  parts_->thread = std::thread([this] { parts_->web.listen_after_bind(); });
  while (!parts_->web.is_running()) std::this_thread::yield();
}

Server::~Server() {
  parts_->web.stop();
  parts_->thread.join();
}

std::string Server::Url() const {
  return fmt::format("http://{}/", HostAndPort(parts_->settings.address, parts_->port));
}

int Server::Port() const {
  return parts_->port;
}

void Server::CloseForMaintenance(bool closed) {
  parts_->api.CloseForMaintenance(closed);
}

}  // namespace server
