#pragma once
// What the game must fetch before it can begin.

#include <filesystem>
#include <string>

namespace server {

class Requests;

// Adds the requests for the lists. `served` is the folder whose files lie below `url`, which has no slash at
// its end. Gives the revision of the tables, by which a game that has older ones is known.
int64_t AddDownloads(Requests& requests, const std::filesystem::path& served, const std::string& url);

}  // namespace server
