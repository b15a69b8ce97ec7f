#include "game/api/download_api.h"

#include <fmt/format.h>

#include "game/net/master_data_manager.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "wire/api/download.h"

namespace game::DownloadApi {

Outcome GetList2() {
  const auto reply =
      co_await Ask<wire::ResponseDownloadGetList2>(wire::RequestDownloadGetList2{}, Cup::Hidden);
  if (!reply) co_return false;
  // An empty address means the server itself.
  const auto at = [here = state::Server::Url()](const std::string& url) {
    return url.empty() ? here.substr(0, here.size() - 1) : url;
  };
  MasterDataManager& master_data = MasterDataManager::Inst();
  master_data.Init(at(reply->_masterdata_url) + "/masterdata", reply->_masterdata_model_name_list);
  master_data.ClearLocalCaches(reply->_masterdata_model_name_list_by_updated);
  state::Server::SetAssetBundleUrl(at(reply->_asset_bundle_url));
  // Saved once everything has been downloaded.
  state::PlayerProfile::last_revision = fmt::to_string(state::GameDataInfo::Inst().user->last_revision);
  co_return true;
}

}  // namespace game::DownloadApi
