#pragma once
// The list of downloads.

#include "game/api/api_base.h"

namespace game::DownloadApi {

using namespace api;

// Asks the server for the list of tables in the master data, those that have changed, and the address of
// bundles and sounds. Passes these to MasterDataLoader and Server. False if the request failed.
Outcome GetList();
// The same for downloading all tables again, whether they have changed or not.
Outcome GetListForReload();

}  // namespace game::DownloadApi
