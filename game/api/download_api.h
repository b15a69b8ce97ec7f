#pragma once
// What there is to download.

#include "game/api/api_base.h"

namespace game::DownloadApi {

using namespace api;

// Asks the server which tables of the master data there are, which of ours are old, and where bundles and
// sounds lie; tells MasterDataManager and Server. False if the server doesn't say.
Outcome GetList2();

}  // namespace game::DownloadApi
