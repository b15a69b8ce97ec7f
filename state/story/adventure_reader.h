#pragma once
// The state of a running story.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "state/story/expression.h"
#include "wire/rules/script.h"

namespace state {

// A message in the story's log, which the player can open.
struct AdventureLogElement {
  std::string name, message;          // the speaker and the text
  std::string voice_cue, voice_file;  // cue sheet and cue of the voice; empty if there is none
};

// A command with the values of its arguments filled in.
struct StoryCommand : wire::rules::ScriptCommand {
  std::string script;

  // Argument `i`, from 0; empty if there is none.
  std::string_view Word(size_t i) const;
  // Logs a warning and returns 0 if the argument isn't a number.
  float Number(size_t i) const;
};

// Runs a script. Handles jumps and conditions itself; the caller shows the commands that Next returns:
//
//   while (const auto command = reader.Next()) Show(*command);   // once a frame
class AdventureReader {
 public:
  // A story fills the screen; the tutorial's scripts run over the current screen.
  enum class Type { Normal, Tutorial };

  // Where scripts are read from: the master data or, for writers who test a script, files below
  // "adventure_scenalio/Text/Adventure" in the data folder.
  enum class ScriptSource { Tables, Files };
  static inline ScriptSource script_source = ScriptSource::Tables;
  // Whether there is such a script, for example "Lv/3". Names in the master data are case-insensitive.
  static bool Exists(std::string_view script);

  AdventureReader(Type type, const std::string& script);

  const Type type;
  // The messages since the scene began.
  const std::vector<AdventureLogElement>& Log() const { return log_; }

  // The next command to show; the last one is "exit". Returns nullopt at the end of the story, and also while
  // it searches for a label: call it again in the next frame.
  std::optional<StoryCommand> Next();
  // Continues at this label, which must be further down in the script.
  void JumpTo(std::string_view label) { finding_label_ = label; }
  // Ends the story: Next returns no more commands.
  void End() { files_.clear(); }

 private:
  struct File {
    std::string name;
    std::vector<wire::rules::ScriptCommand> commands;
    size_t next = 0;
  };
  // The state of an `if`: in the branch that runs, after it, or before it.
  enum class Branch { Success, EndSuccess, EndStatementFail };

  void Open(const std::string& script);
  bool IsLookingFor(const wire::rules::ScriptCommand& command);
  void Skip(const wire::rules::ScriptCommand& command);
  // Runs a command that controls the flow of the script. False for any other command.
  bool Follow(const StoryCommand& command);
  void Remember(const StoryCommand& command);

  std::vector<File> files_;  // a stack: each file was opened by the one before
  std::string finding_label_;
  std::vector<Branch> branches_;
  Expression expression_;
  std::vector<AdventureLogElement> log_;
  std::string last_name_, voice_sheet_, voice_cue_;
};

}  // namespace state
