#pragma once
// The files that the game has to download before it can start.

#include <cstdint>
#include <filesystem>
#include <string>

namespace server {

class Requests;

// Adds the requests for the download lists. `served` is the folder of the files below `url`, which must not
// end with a slash. Returns the revision of the tables, which identifies games with older ones.
int64_t AddDownloads(Requests& requests, const std::filesystem::path& served, const std::string& url);

}  // namespace server
