#pragma once

namespace server {

class Api;

// Until the game has its first steps and stories: new players are past them and a little
// further, so that there is something to do.
void StartEarly(Api& api);

}  // namespace server
