#pragma once
// Services of other programs on the player's machine: clipboard, browser, mail.

#include <optional>
#include <string>
#include <vector>

#include "engine/routine/worker.h"

namespace engine {

// Copies a text to the clipboard.
bool CopyText(const std::string& text);
// Returns the text in the clipboard.
std::string PastedText();

// Opens a web page in the browser, or a "mailto:" address in the mail program. Refuses other schemes, because
// some addresses come from the server. The result is whether a program accepted it, which can take up to two
// seconds. Without a window nothing is opened.
WaitForWork<bool> OpenLink(std::string address);
// The addresses opened in this run; for tests.
std::vector<std::string>& OpenedLinks();

// Starts a program, given by its name and arguments, independently of the game: it inherits no open files and
// doesn't end with the terminal. Returns its process id for waitpid, or nothing if there is no such program.
// Any thread.
std::optional<int> StartProgram(std::vector<std::string> words);

}  // namespace engine
