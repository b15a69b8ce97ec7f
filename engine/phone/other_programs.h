#pragma once
// What other programs of the player's machine do for the game.

#include <optional>
#include <string>
#include <vector>

#include "engine/routine/worker.h"

namespace engine {

// Puts a text where the player can paste it from.
bool CopyText(const std::string& text);
// What was put there last, by whatever program.
std::string PastedText();

// Opens a page in the browser, or a letter to a mail address ("mailto:"). Other kinds of addresses are
// refused, since some come from the server. Whoever awaits it learns whether a program has taken it, which
// may take two seconds to find out. Without a window nothing opens.
WaitForWork<bool> OpenLink(std::string address);
// What this run has opened; for tests.
std::vector<std::string>& OpenedLinks();

// Starts a program by its name and words, apart from the game: it has none of the game's open files and
// doesn't end with its terminal. Gives its process, for waitpid; nothing if there is no such
// program. Any thread.
std::optional<int> StartProgram(std::vector<std::string> words);

}  // namespace engine
