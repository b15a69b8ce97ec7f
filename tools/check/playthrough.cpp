/*
 * Plays each story in every way it can go and reports what a player would see go wrong.
 * PlayStories starts the scripts that no other script calls; Player keeps a list of states to
 * continue from and turns each into its successors, one command at a time. Step decides whether a
 * command is searched past, skipped or run, Run handles the flow and Show the stage. Commands that
 * ran are remembered across all stories, so that at the end those never reached can be reported.
 */
#include "tools/check/playthrough.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "base/text.h"

namespace tools {
namespace {

// Black is the state before the first wipe. The checks only ask whether the curtain is Open, so
// closing a black one is reported like closing it twice.
enum class Curtain { Black, Open, Closed };
// State of an `if`: in a branch, after one, or before the first that applies.
enum class Branch { Running, Done, Waiting };

struct Place {
  std::string script;  // in lower case
  size_t next;         // index of the next command
  auto operator<=>(const Place&) const = default;
};

struct Person {
  std::string name, side;
  bool is_close;
  auto operator<=>(const Person&) const = default;
};

// The state of a story at one point: everything that determines how it continues, and what the player sees.
struct Moment {
  // The last one is running. The others point at the command after their jump.file.
  std::vector<Place> files;      // open scripts, callers first
  std::string search;            // the label that is being searched for
  // The innermost if is last.
  std::vector<Branch> branches;  // of the open ifs
  Curtain curtain = Curtain::Black;
  std::vector<Person> people;
  std::string plate, plate_side;    // the name plate; empty: none
  bool is_plate_raised = false;     // raised above a thought
  std::string window, window_side;  // the bubble
  std::string voice;                // who has spoken since the last message
  bool has_music = false, is_flipped = false;
  bool is_moved = false;  // a chara.move or chara.scale is waiting for the next person
  std::set<std::string> variables;
  // Lets a set recognise a state it has seen. A new field takes part in this by itself, so one
  // that changes often makes more states to play.
  auto operator<=>(const Moment&) const = default;
};

// Follows states instead of a single run, because conditions are not evaluated: both outcomes are
// played. The scripts and the cast must outlive it.
class Player {
 public:
  Player(const Scripts& scripts, const Cast& cast) : scripts_(scripts), cast_(cast) {}

  void Play(const std::string& name) {
    Moment start{.files = {{name, 0}}};
    if (scripts_.at(name).IsTutorial()) start.curtain = Curtain::Open;  // runs over the game
    // The newest state is taken first, so one way is followed to its end before the next.
    std::vector<Moment> to_do{start};
    std::set<Moment> seen;
    while (!to_do.empty()) {
      const Moment now = std::move(to_do.back());
      to_do.pop_back();
      // Ways that come together in the same state go on as one. Two choices that lead to the same
      // label and changed nothing else are played once from there, which keeps the number of ways
      // small.
      if (!seen.insert(now).second) continue;
      for (Moment& next : Step(now)) to_do.push_back(std::move(next));
    }
  }

  bool HasReached(const std::string& script, const Command& command) const {
    return reached_.contains({script, command.line});
  }

 private:
  // Returns all states that can follow after one command.
  std::vector<Moment> Step(Moment now) {
    // A copy, because files changes below, and taken before next moves on, so that it names the
    // command being handled.
    const Place here = now.files.back();
    script_ = &scripts_.at(here.script);
    // At its end a called script returns to its caller. With no caller left the story is over, and
    // that is reported unless the script is empty.
    if (here.next >= script_->commands().size()) {
      now.files.pop_back();
      if (!now.files.empty()) return {now};
      if (!script_->commands().empty())
        script_->Wrong(script_->commands().back(), "the story doesn't end: exit is missing");
      return {};
    }
    command_ = &script_->commands()[here.next];
    // Moves on before the command runs, so a script that calls another resumes after the call and
    // not at it.
    ++now.files.back().next;
    // During a search commands are passed over: they neither run nor count as reached, except the
    // label itself. The search only goes forward from where it began.
    if (!now.search.empty()) {
      if (command_->name == "label" && command_->arguments.at(0) == now.search) {
        now.search.clear();
        Reach(here);
      }
      return {now};
    }
    // Outside the branch that applies, only the commands that belong to the if itself matter.
    if (!now.branches.empty() && now.branches.back() != Branch::Running) return Skip(now);
    Reach(here);
    return Run(now);
  }

  void Reach(const Place& place) { reached_.emplace(place.script, command_->line); }
  void Wrong(std::string mistake) const { script_->Wrong(*command_, std::move(mistake)); }
  // A missing argument reads as empty text. The static string keeps the returned reference valid.
  const std::string& Argument(size_t i) const {
    static const std::string none;
    return i < command_->arguments.size() ? command_->arguments[i] : none;
  }

  // A branch that is Done stays so until endif, so later elseif and else branches are passed over.
  // A Waiting one may still be taken.
  std::vector<Moment> Skip(Moment now) const {
    if (command_->name == "endif") {
      now.branches.pop_back();
    } else if (now.branches.back() == Branch::Waiting && command_->name.starts_with("else") &&
               command_->name != "elseif") {
      now.branches.back() = Branch::Running;
    } else if (now.branches.back() == Branch::Waiting &&
               (command_->name == "elseif" || command_->name == "elif")) {
      // The condition may hold or not, so one state enters the branch and the other keeps waiting.
      Moment taken = now;
      taken.branches.back() = Branch::Running;
      return {now, taken};
    }
    return {now};
  }

  // Runs commands that determine how the story continues; all others only change what is visible.
  std::vector<Moment> Run(Moment now) {
    const std::string& name = command_->name;
    if (name == "if") {
      // Copied before the push, so that both states differ only in the new branch.
      Moment refused = now;
      now.branches.push_back(Branch::Running);
      refused.branches.push_back(Branch::Waiting);
      return {now, refused};
    }
    if (name == "elseif" || name == "elif" || name == "else") {
      // A branch that was running meets the next one here, so the rest of the if must be skipped.
      now.branches.back() = Branch::Done;
    } else if (name == "endif") {
      now.branches.pop_back();
    } else if (name == "label") {
      // Labels that a search finds are dealt with in Step, so this one was reached by simply
      // running on.
      Wrong("the story ends at this label: write jump or exit above it");
      return {};
    } else if (name == "exit") {
      if (now.curtain != Curtain::Open)
        Wrong("the story ends behind the curtain: the screen would stay black");
      if (now.is_moved) Wrong("a chara.move or chara.scale had no chara.create after it");
      // No successor: exit ends the whole story, even from within a called script.
      return {};
    } else if (name == "jump") {
      now.search = Argument(0);
    } else if (name == "select") {
      return Choose(now);
    } else if (name == "jump.file") {
      return Call(now);
    } else {
      Show(now);
    }
    return {now};
  }

  std::vector<Moment> Choose(const Moment& now) const {
    if (now.curtain != Curtain::Open) Wrong("a choice behind the curtain: open it with a wipe first");
    std::vector<Moment> ways;
    // The labels stand at the odd places: with four arguments, those at 1 and 3 give two ways.
    for (size_t i = 1; i < command_->arguments.size(); i += 2) {
      ways.push_back(now);
      ways.back().search = command_->arguments[i];
    }
    return ways;
  }

  std::vector<Moment> Call(Moment now) const {
    const std::string called = base::LowerCase(Argument(0));
    // Looks through all open scripts, so a call in a circle over others is found too. Without this
    // the list of files would grow for ever.
    if (std::ranges::find(now.files, called, &Place::script) != now.files.end()) {
      Wrong(Argument(0) + " calls itself");
      return {};
    }
    // Must be found now: a search that fails would leave the called script at its end and go on in
    // the caller.
    if (!Argument(1).empty() && !scripts_.at(called).FindLabel(Argument(1))) {
      Wrong(Argument(0) + " has no label " + Argument(1));
      return {};
    }
    now.files.push_back({called, 0});
    now.search = Argument(1);
    return {now};
  }

  void Show(Moment& now) const {
    const std::string& name = command_->name;
    if (name == "chara.create" || name == "chara.createup") {
      ShowPerson(now);
    } else if (name == "chara.flip") {
      now.is_flipped = true;
    } else if (name == "chara.move" || name == "chara.scale") {
      if (now.is_moved) Wrong("only one chara.move or chara.scale can wait for the next person");
      now.is_moved = true;
    } else if (name == "chara.delete" || name == "face" || name == "chara.foward") {
      // face and chara.foward only need the person to be there; the stage stays the same.
      const auto person = std::ranges::find(now.people, Argument(0), &Person::name);
      if (person == now.people.end()) {
        Wrong(Argument(0) + " is not on the stage");
      } else if (name == "chara.delete") {
        now.people.erase(person);
      }
    } else if (name == "bg.create") {
      if (script_->IsFirst() && !cast_.early.contains(Argument(0)))
        Wrong(Argument(0) + " has not been downloaded yet in the first steps");
    } else if (name == "namewin") {
      ShowPlate(now);
    } else if (name == "mswin") {
      if (Argument(0) == "3" && now.is_plate_raised)
        Wrong("each mswin(3, …) lifts the plate again: write namewin before it");
      // Once lifted, the plate stays so through other windows until a namewin or a new person puts
      // it back.
      now.is_plate_raised |= Argument(0) == "3";
      now.window = Argument(0);
      // "LeftDown" becomes "left" and can then be compared with the side of the plate.
      now.window_side = base::Replace(base::LowerCase(Argument(1)), "down", "");
    } else if (name == "sound.voice.play") {
      const auto speaker = cast_.voices.find({Argument(0), Argument(1)});
      // A voice whose speaker isn't known is left empty, and the message isn't compared with it.
      now.voice = speaker == cast_.voices.end() ? "" : speaker->second;
    } else if (name == "text") {
      ShowMessage(now);
    } else if (name == "g.set") {
      now.variables.insert(Argument(0));
    } else if (name.starts_with("wipe")) {
      const bool opens = name.ends_with("open");
      // True if the wipe would change nothing: opening an open curtain or closing one that isn't
      // open.
      if (opens == (now.curtain == Curtain::Open)) {
        Wrong(opens ? "the curtain is open already: the screen would turn black at once"
                    : "the curtain is closed already");
      }
      now.curtain = opens ? Curtain::Open : Curtain::Closed;
    } else if (name == "bgm" || name == "bgm.play") {
      if (script_->IsTutorial()) Wrong("after a tutorial script the café's own music would not come back");
      // Stays set after bgm.stop, so a second stop isn't reported.
      now.has_music = true;
    } else if (name == "bgm.stop") {
      if (!now.has_music) Wrong("without a bgm before it, the café stays silent after the story");
    }
  }

  void ShowPerson(Moment& now) const {
    static const std::set<std::string> faces{"普通", "笑", "困", "哀", "照", "驚"};
    const std::string side = base::LowerCase(Argument(0)), &who = Argument(1);
    // atoi gives 0 for text that isn't a number. If the cast has nobody under the number, the
    // argument itself is the name.
    const auto person = cast_.people.find(std::atoi(who.c_str()));
    const std::string name = person == cast_.people.end() ? who : person->second;
    // The third argument is either a face or another name to show. With a face or nothing there,
    // the person goes by the second argument, and later commands must use that.
    const std::string shown = Argument(2).empty() || faces.contains(Argument(2)) ? who : Argument(2);
    if (script_->IsFirst() && !cast_.early.contains(name))
      Wrong(name + " has not been downloaded yet in the first steps");
    if (side == "left" && !now.is_flipped && !script_->IsSample())
      Wrong(shown + " looks out of the picture: write chara.flip first");
    const bool is_close = command_->name == "chara.createup";
    // Someone close up or in one of these two center places clears the stage, and so does anyone
    // who comes after a person close up.
    const bool clears = is_close || side == "centerr" || side == "centerl" ||
                        std::ranges::any_of(now.people, &Person::is_close);
    // Otherwise only those with the same name or on the same side leave: with A left and B right,
    // C on the left replaces A.
    std::erase_if(now.people, [&](const Person& p) { return clears || p.name == shown || p.side == side; });
    now.people.push_back({shown, side, is_close});
    now.plate.clear();
    // Flip and move apply to this person and are used up.
    now.is_plate_raised = now.is_flipped = now.is_moved = false;
  }

  void ShowPlate(Moment& now) const {
    const std::string &name = Argument(1), side = base::LowerCase(Argument(2));
    const auto person = std::ranges::find(now.people, name, &Person::name);
    if (person == now.people.end()) {
      if (side != "center") Wrong(name + " is not on the stage: the plate belongs to the center");
    } else if (!person->side.starts_with(side)) {
      Wrong(fmt::format("{} stands {}, the plate {}", name, person->side, side));
    }
    const bool is_player = name == "あなた" || name == "{game.player.name}";
    // Catches both mistakes: plate 0 for someone else, and another plate for the player.
    if ((Argument(0) == "0") != is_player) Wrong("plate 0 is the player's, and only the player's");
    now.plate = name;
    now.plate_side = side;
    now.is_plate_raised = false;
  }

  void ShowMessage(Moment& now) const {
    if (now.curtain != Curtain::Open) Wrong("a message behind the curtain: open it with a wipe first");
    // Of these four only the first that applies is reported. The voice and the variables are
    // checked in any case.
    if (now.window.empty()) {
      Wrong("no mswin before the first message");
    } else if (now.plate.empty()) {
      Wrong("no namewin since the last chara.create: the message would have no name");
    } else if (now.plate_side != now.window_side) {
      Wrong(fmt::format("the plate stands {}, the window points {}", now.plate_side, now.window_side));
    } else if (now.is_plate_raised && now.window != "3") {
      Wrong("the plate is still lifted from a thought: write namewin again");
    }
    if (!now.voice.empty() && !now.plate.empty() && now.voice != now.plate) {
      Wrong(fmt::format("the voice is {}'s, the name {}", now.voice, now.plate));
    }
    for (const std::string& value : Values(command_->text)) {
      // Cuts off the six characters of "g.get(" and the closing bracket: "g.get(likes_tea)" has
      // 16, so the 9 from the sixth on are the name.
      if (value.starts_with("g.get(") && !now.variables.contains(value.substr(6, value.size() - 7))) {
        Wrong(value + " has no value on one of the ways to this line");
      }
    }
    // A voice belongs to one message; the next may have another speaker.
    now.voice.clear();
  }

  const Scripts& scripts_;
  const Cast& cast_;
  // Step sets both pointers before anything else uses them, so the methods below it can report
  // mistakes without being handed the command.
  const Script* script_ = nullptr;    // the script of the current step
  const Command* command_ = nullptr;  // the command of the current step
  // Script and line of the commands that ran, gathered over all calls of Play.
  std::set<std::pair<std::string, int>> reached_;
};

}  // namespace

void PlayStories(const Scripts& scripts, const Cast& cast) {
  // A called script is played within its callers, with the stage as they left it, and not on its
  // own.
  std::set<std::string> called;  // scripts that are only called by others
  for (const auto& [name, script] : scripts) {
    for (const Command& command : script.commands()) {
      if (command.name == "jump.file") called.insert(base::LowerCase(command.arguments.at(0)));
    }
  }
  Player player(scripts, cast);
  for (const auto& [name, script] : scripts) {
    if (!called.contains(name)) player.Play(name);
  }
  for (const auto& [name, script] : scripts) {
    bool was_lost = false;
    for (const Command& command : script.commands()) {
      const bool is_lost = !player.HasReached(name, command);
      // Skip passes else and endif without marking them as reached, so a lost one proves nothing
      // and isn't reported.
      const bool is_turn = command.name.starts_with("el") || command.name == "endif";
      // Reports just the first of several lost commands in a row.
      if (is_lost && !was_lost && !is_turn) script.Wrong(command, "no way through the story leads here");
      was_lost = is_lost;
    }
  }
}

}  // namespace tools
