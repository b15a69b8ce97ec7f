/*
 * Runs a story script command by command. Next takes a command from the top file of the stack, and
 * either uses it up in a label search, a skipped branch or a flow command, or fills in its
 * variables, records it for the log and returns it. Variables, open branches and the log belong to
 * the reader, so they carry over when one script opens another.
 */
#include "state/story/adventure_reader.h"

#include <utility>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "state/story/bb_text.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_stories.h"

namespace state {
namespace {

std::optional<std::string> ReadText(std::string_view script) {
  if (AdventureReader::script_source == AdventureReader::ScriptSource::Tables) {
    const auto* row = master::FindAdventureScript(script);
    return row ? std::optional(row->_script) : std::nullopt;
  }
  // The name becomes part of a path. An absolute name would replace the folder in front of it, and
  // ".." would climb out of it, so such names count as missing scripts.
  const bool leads_away =
      script.starts_with('/') || script.find("..") != script.npos || script.find('\\') != script.npos;
  if (leads_away) return std::nullopt;
  return base::ReadFile(engine::DataFolder() / "adventure_scenalio/Text/Adventure" /
                        (std::string(script) + ".txt"));
}

}  // namespace

std::string_view StoryCommand::Word(size_t i) const {
  return i < arguments.size() ? std::string_view(arguments[i]) : std::string_view();
}

float StoryCommand::Number(size_t i) const {
  const std::optional<float> number = base::ReadNumber<float>(Word(i));
  if (!number) base::LogWarning("{}:{}: {} needs a number, not \"{}\"", script, line, name, Word(i));
  return number.value_or(0);
}

bool AdventureReader::Exists(std::string_view script) {
  const std::optional<std::string> text = ReadText(script);
  // An empty script counts as missing here.
  return text && !text->empty();
}

AdventureReader::AdventureReader(Type type, const std::string& script) : type(type) {
  Open(script);
}

void AdventureReader::Open(const std::string& script) {
  const std::optional<std::string> text = ReadText(script);
  if (!text) return base::LogWarning("There is no script {}", script);
  files_.push_back({script, wire::rules::ReadScript(*text)});
}

std::optional<StoryCommand> AdventureReader::Next() {
  for (;;) {
    while (files_.size() > 1 && files_.back().next == files_.back().commands.size()) files_.pop_back();
    // Finished files above the first have just been removed, so a script continues after its
    // jump.file once the opened one ends. The first file stays on the stack, and further calls
    // keep returning nullopt.
    if (files_.empty() || files_.back().next == files_.back().commands.size()) return std::nullopt;
    File& file = files_.back();
    // This must be a copy: Follow can open a file, which may move the elements of files_, and End
    // destroys them while the command is still needed.
    StoryCommand command{file.commands[file.next++], file.name};
    if (!finding_label_.empty()) {
      // Each command that isn't the label ends this call, so a search passes one command per
      // frame. The label itself is used up and the loop goes on behind it.
      if (IsLookingFor(command)) return std::nullopt;
      continue;
    }
    if (!branches_.empty() && branches_.back() != Branch::Success) {
      Skip(command);
      continue;
    }
    // Filled in only now, so that the arguments get the values that the variables have at this
    // point. IsLookingFor and Skip see the raw arguments and fill in the one that they test.
    for (std::string& argument : command.arguments) argument = expression_.Fill(argument);
    if (Follow(command)) continue;
    if (command.name == "text") command.text = expression_.Fill(base::Replace(command.text, "#n", "\n"));
    // Only a label that the script runs into gets here, since a searched one was used up above.
    if (command.name == "label") command.name = "exit";  // the part before a label ends there
    if (command.name == "exit") End();
    Remember(command);
    return command;
  }
}

// --- control flow ---

bool AdventureReader::IsLookingFor(const wire::rules::ScriptCommand& command) {
  const bool is_there = command.name == "label" && !command.arguments.empty() &&
                        expression_.Fill(command.arguments[0]) == finding_label_;
  if (is_there) finding_label_.clear();
  return !is_there;
}

// Handles commands while the current branch doesn't run. After a false `if`, an `else` or a true
// `elseif` starts a branch; once a branch has run, only `endif` has an effect.
void AdventureReader::Skip(const wire::rules::ScriptCommand& command) {
  Branch& branch = branches_.back();
  if (command.name == "endif") {
    branches_.pop_back();
  } else if (branch == Branch::EndStatementFail && command.name == "else") {
    branch = Branch::Success;
  } else if (branch == Branch::EndStatementFail && (command.name == "elseif" || command.name == "elif") &&
             !command.arguments.empty() && expression_.IsTrue(expression_.Fill(command.arguments[0]))) {
    branch = Branch::Success;
  }
}

bool AdventureReader::Follow(const StoryCommand& command) {
  const std::string& name = command.name;
  if (name == "if") {
    branches_.push_back(expression_.IsTrue(command.Word(0)) ? Branch::Success : Branch::EndStatementFail);
  } else if (name == "elseif" || name == "elif" || name == "else") {
    // Reaching one of these while running means that the successful branch is over. For a true
    // `if`, the state goes from Success to EndSuccess here, and the rest is skipped up to `endif`.
    if (!branches_.empty()) branches_.back() = Branch::EndSuccess;
  } else if (name == "endif") {
    if (!branches_.empty()) branches_.pop_back();
  } else if (name == "jump") {
    JumpTo(command.Word(0));
  } else if (name == "jump.file") {
    JumpTo(command.Word(1));
    Open(std::string(command.Word(0)));
  } else if (name == "g.set") {
    expression_.variables[std::string(command.Word(0))] = command.Word(1);
  } else if (name == "log.clear") {
    log_.clear();
  } else {
    return false;
  }
  return true;
}

// --- the log ---

void AdventureReader::Remember(const StoryCommand& command) {
  if (command.name == "namewin") {
    last_name_ = command.Word(1);
  } else if (command.name == "sound.voice.play") {
    voice_sheet_ = command.Word(0);
    voice_cue_ = command.Word(1);
  } else if (command.name == "text") {
    // The voice belongs to one message, so it is cleared as it is taken. The name stays for the
    // following messages until the next namewin.
    log_.push_back({last_name_, BBText(command.text).TextNoBB(), std::exchange(voice_sheet_, {}),
                    std::exchange(voice_cue_, {})});
  } else if (command.name.ends_with(".close")) {
    log_.clear();  // the scene is over
  }
}

}  // namespace state
