#pragma once
// A story while it is told.

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "state/story/expression.h"
#include "wire/rules/script.h"

namespace state {

// A message of the story, for those who want to read it again.
struct AdventureLogElement {
  std::string name, message;          // who says what
  std::string voice_cue, voice_file;  // the sheet and the cue of the voice that goes with it; empty: none
};

// A command whose arguments have their values.
struct StoryCommand : wire::rules::ScriptCommand {
  std::string script;

  // The argument of that number, from 0; empty if it isn't there.
  std::string_view Word(size_t i) const;
  // 0, and a line in the log, where a number should stand and doesn't.
  float Number(size_t i) const;
};

// Goes through a script and follows its jumps and conditions by itself; what is left is to show, one command
// after the other:
//
//   while (const auto command = model.Next()) Show(*command);   // once a frame
class AdventureModel {
 public:
  // A story fills the screen; the tutorial's scripts play over whatever is there.
  enum class Type { Normal, Tutorial };

  // Where scripts come from: the game's tables, or files of whoever writes one and tries it, below
  // "adventure_scenalio/Text/Adventure" in the data folder.
  enum class ScriptSource { Tables, Files };
  static inline ScriptSource script_source = ScriptSource::Tables;
  // Whether there is such a script. "Lv/3" is one; capitals don't count.
  static bool Exists(std::string_view script);

  AdventureModel(Type type, const std::string& script);

  const Type type;
  // What has been said since the scene began.
  const std::vector<AdventureLogElement>& Log() const { return log_; }

  // The next thing to show. Nothing if the story has no more, or if it has to look for its place: then ask
  // again in the next frame. "exit" is the last.
  std::optional<StoryCommand> Next();
  // The story goes on at this label, which stands further down.
  void JumpTo(std::string_view label) { finding_label_ = label; }
  // Nothing follows any more.
  void End() { files_.clear(); }

 private:
  struct File {
    std::string name;
    std::vector<wire::rules::ScriptCommand> commands;
    size_t next = 0;
  };
  // Of an `if`: its running branch, what follows a branch that has run, and what comes before the first.
  enum class Branch { Success, EndSuccess, EndStatementFail };

  void Open(const std::string& script);
  bool IsLookingFor(const wire::rules::ScriptCommand& command);
  void Skip(const wire::rules::ScriptCommand& command);
  // Whether the command was one that only decides how the story goes on.
  bool Follow(const StoryCommand& command);
  void Remember(const StoryCommand& command);

  std::vector<File> files_;  // each has called the next
  std::string finding_label_;
  std::vector<Branch> branches_;
  Expression expression_;
  std::vector<AdventureLogElement> log_;
  std::string last_name_, voice_sheet_, voice_cue_;
};

}  // namespace state
