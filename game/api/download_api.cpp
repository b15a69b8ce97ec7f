/*
 * Fetches the list of master data tables and the download addresses, then hands them to
 * MasterDataLoader and Server. Both requests end in PrepareDownloads and differ only in which
 * tables they name as changed. A failed request returns false before anything is set.
 */
#include "game/api/download_api.h"

#include <fmt/format.h>

#include <string>

#include "game/net/master_data_loader.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "wire/api/download.h"

namespace game::DownloadApi {
namespace {

void PrepareDownloads(const auto& reply, const wire::List<std::string>& tables,
                      const wire::List<std::string>& changed) {
  // An empty address means the server itself.
  const auto at = [here = state::Server::Url()](const std::string& url) {
    // The last character is cut off because callers append paths that begin with a slash: "host/"
    // becomes "host", then "host/masterdata".
    return url.empty() ? here.substr(0, here.size() - 1) : url;
  };
  MasterDataLoader& master_data = TheMasterDataLoader();
  master_data.Init(at(reply._masterdata_url) + "/masterdata", tables);
  master_data.ClearLocalCaches(changed);
  state::Server::SetDownloadsUrl(at(reply._asset_bundle_url));
  // Saved once everything has been downloaded.
  state::SavedLogin::last_revision = fmt::to_string(state::ThePlayer().user->last_revision);
}

}  // namespace

Outcome GetList() {
  const auto reply =
      co_await Ask<wire::ResponseDownloadGetList2>(wire::RequestDownloadGetList2{}, Cup::Hidden);
  if (!reply) co_return false;
  // Only the tables listed as updated lose their local caches.
  PrepareDownloads(*reply.record, reply->_masterdata_model_name_list,
                   reply->_masterdata_model_name_list_by_updated);
  co_return true;
}

Outcome GetListForReload() {
  const auto reply = co_await Ask<wire::ResponseDownloadGetList>(wire::RequestDownloadGetList{}, Cup::Hidden);
  if (!reply) co_return false;
  // The full list is passed twice, so each listed table counts as changed.
  PrepareDownloads(*reply.record, reply->_masterdata_file_name_list, reply->_masterdata_file_name_list);
  co_return true;
}

}  // namespace game::DownloadApi
