/*
 * Joins the tables, web pages, Api and web listener into one running server, and routes its
 * requests. The constructor builds Parts, tells the Api about the downloads, applies the settings'
 * adjustments, and only then opens the listener, so that the first request finds everything ready.
 * From then on, Parts::Answer chooses between Api, pages and files for each request.
 */
#include "server/server.h"

#include <fmt/format.h>

#include <chrono>
#include <cstdint>

#include "base/log.h"
#include "base/text.h"
#include "server/api.h"
#include "server/downloads.h"
#include "server/pages.h"
#include "server/store/data_folder.h"
#include "server/web.h"

namespace server {

std::string HostAndPort(std::string_view address, int port) {
  const bool is_v6 = address.find(':') != address.npos;
  // The brackets keep the colons of an IPv6 address apart from the one before the port.
  return fmt::format(fmt::runtime(is_v6 ? "[{}]:{}" : "{}:{}"), address, port);
}

bool IsEverywhere(std::string_view address) {
  return address == "0.0.0.0" || address == "::";
}

base::DateTime JapanTime() {
  const auto now = std::chrono::system_clock::now().time_since_epoch();
  // Shifts Unix time by Japan's offset, so the machine's own time zone has no influence.
  return base::DateTime::FromUnix(0) + base::kJapan +
         base::Duration{std::chrono::duration_cast<
                            std::chrono::duration<int64_t, std::ratio<1, base::Duration::kPerSecond>>>(now)
                            .count()};
}

// The order of the members matters: they are built from top to bottom and destroyed in reverse, so
// `web` goes first, while `api` and `pages` still exist for its last requests.
struct Server::Parts {
  explicit Parts(const Settings& settings)
      : settings(settings),
        tables(settings.content / "tables"),
        pages(tables, settings.content / "pages",
              [this](const std::string& session, wire::Id<wire::EventPoint> points) {
                // `api` is built after `pages`, so this must not be called while Pages is being
                // constructed.
                return api.EventPoints(session, points);
              }),
        api({.database = settings.data.empty() ? settings.data : CafesIn(settings.data), .now = settings.now},
            tables),
        web(settings.address, settings.port) {}

  Web::Reply Answer(const Web::Request& request);

  const Settings settings;
  const Tables tables;
  const Pages pages;
  Api api;
  Web web;
};

Web::Reply Server::Parts::Answer(const Web::Request& request) {
  constexpr std::string_view kPages = "/webview/";
  if (request.is_post)
    return {.type = "application/json", .text = api.Answer(request.path.substr(1), request.body)};
  if (request.path == "/id") {
    // Without a readable account number, the reply is the bare id.
    const auto account = base::ReadNumber<uint64_t>(request.parameter("account"));
    const std::string proof = account ? api.Prove(*account, request.parameter("question")) : "";
    return {.type = "text/plain", .text = api.Id() + proof};
  }
  if (!request.path.starts_with(kPages))
    return {.file = (settings.content / "served").string() + std::string(request.path)};
  const auto page = pages.Make(request.path.substr(kPages.size()), request.parameter, settings.now());
  if (!page) return {.status = 404};
  return {.type = "text/html; charset=utf-8", .text = *page};
}

Server::Server(Settings settings) : parts_(std::make_unique<Parts>(settings)) {
  std::string url = Url();
  url.pop_back();
  if (IsEverywhere(settings.address)) url.clear();  // each game uses the address at which it connected
  parts_->api.ExpectTables(AddDownloads(parts_->api.requests(), settings.content / "served", url));
  if (settings.adjust) settings.adjust(parts_->api);
  // The last requests are answered while `parts_` is being destroyed.
  parts_->web.Open([parts = parts_.get()](const Web::Request& request) { return parts->Answer(request); });
}

// Stands here because deleting Parts needs its full definition, which the header lacks.
Server::~Server() = default;

std::string Server::Url() const {
  // Takes the port from `web`, since the one in the settings may be 0.
  return fmt::format("http://{}/", HostAndPort(parts_->settings.address, parts_->web.Port()));
}

int Server::Port() const {
  return parts_->web.Port();
}

void Server::CloseForMaintenance(bool closed) {
  parts_->api.CloseForMaintenance(closed);
}

}  // namespace server
