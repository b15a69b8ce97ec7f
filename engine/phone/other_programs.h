#pragma once
// What other programs of the player's machine do for the game.

#include <string>
#include <vector>

namespace engine {

// Puts a text where the player can paste it from.
bool CopyText(const std::string& text);
// What was put there last, by whatever program.
std::string PastedText();

// Opens a page in the browser, or a letter to a mail address ("mailto:"). Other kinds of addresses are
// refused, since some come from the server. False if no program takes it, which may take two seconds to find
// out: call it on a worker. Without a window nothing opens.
bool OpenLink(const std::string& address);
// What this run has opened; for tests.
std::vector<std::string>& OpenedLinks();

}  // namespace engine
