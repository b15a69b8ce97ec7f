/*
 * Checks the commands of one script from top to bottom and reports mistakes at their command. A
 * table gives the argument types of each command; CheckArguments matches arguments with them, or
 * hands messages, choices, people and conditions to methods of their own. Fits and CheckValue look
 * names up in the cast and the scripts. The current place, the open if and the labels so far are
 * kept between commands, so a Grammar serves for one pass.
 */
#include "tools/check/grammar.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <regex>
#include <set>
#include <utility>

#include "base/text.h"

namespace tools {
namespace {

constexpr int kRow = 17, kRows = 3;  // letters in a row of the message window, and its rows
constexpr int kChoice = 14;          // letters on a choice
constexpr int kName = 15;            // letters in the longest name of a player or a café

// The types of each command's arguments; those with "?" are optional.
const std::map<std::string, std::string, std::less<>> kCommands{{"label", "word"},
                                                                {"jump", "word"},
                                                                {"jump.file", "script word?"},
                                                                {"exit", ""},
                                                                {"if", "condition"},
                                                                {"elseif", "condition"},
                                                                {"elif", "condition"},
                                                                {"else", ""},
                                                                {"endif", ""},
                                                                {"g.set", "word value"},
                                                                {"select", "choices"},
                                                                {"text", "message"},
                                                                {"bg.create", "background"},
                                                                {"bg.move", "number number"},
                                                                {"bg.scale", "number"},
                                                                {"bg.disable", ""},
                                                                {"chara.create", "person"},
                                                                {"chara.createup", "person"},
                                                                {"chara.flip", ""},
                                                                {"chara.delete", "word"},
                                                                {"chara.move", "word number number"},
                                                                {"chara.scale", "word number"},
                                                                {"chara.foward", "word"},
                                                                {"face", "word face"},
                                                                {"namewin", "plate value side"},
                                                                {"mswin", "window side"},
                                                                {"mode", "mode"},
                                                                {"wipe.open", "seconds direction?"},
                                                                {"wipe.close", "seconds direction?"},
                                                                {"wipecomb.open", "seconds direction?"},
                                                                {"wipecomb.close", "seconds direction?"},
                                                                {"wipecheck.open", "seconds direction?"},
                                                                {"wipecheck.close", "seconds direction?"},
                                                                {"quake", "value strength strength seconds"},
                                                                {"wait", "seconds"},
                                                                {"log.clear", ""},
                                                                {"bgm", "music truth?"},
                                                                {"bgm.play", "music truth?"},
                                                                {"bgm.stop", ""},
                                                                {"se", "sheet cue seconds?"},
                                                                {"sound.voice.play", "sheet voice"},
                                                                {"num", "value?"},
                                                                {"eyeblink", "value? value?"},
                                                                {"emotion", "value? value?"},
                                                                {"assert", "value?"},
                                                                {"asserf", "value?"}};

// Argument types that allow only certain words.
const std::map<std::string, std::set<std::string>, std::less<>> kWords{
    {"face", {"普通", "笑", "困", "哀", "照", "驚"}},
    {"place", {"left", "right", "center", "centerr", "centerl"}},
    {"side", {"left", "right", "center", "downleft", "downright", "downcenter"}},
    {"direction", {"LR", "RL", "TB", "BT", "左右", "右左", "上下", "下上", "水平", "垂直"}},
    {"strength", {"NONE", "WEAK", "NORMAL", "STRONG"}},
    {"truth", {"true", "t", "false"}},
    {"plate", {"0", "1"}},
    {"window", {"0", "1", "2", "3"}},
    {"mode", {"normal", "noframe"}}};

// The kind must be a key of kWords, as the result of find isn't tested. A new argument type in
// kCommands needs either words there or its own line in Fits.
bool IsOneOf(std::string_view kind, const std::string& word) {
  return kWords.find(kind)->second.contains(word);
}

// An empty form gives no kinds, so a command such as exit takes no arguments.
std::vector<std::string> Kinds(const std::string& form) {
  std::vector<std::string> kinds;
  for (const std::string_view kind : base::Split(form, ' ')) {
    if (!kind.empty()) kinds.emplace_back(kind);
  }
  return kinds;
}

// Checks one script, command by command.
class Grammar {
 public:
  Grammar(const Script& script, const Scripts& scripts, const Cast& cast)
      : script_(script), scripts_(scripts), cast_(cast) {}

  void Check() {
    // The place is a member, so that Here and Wrong speak of the current command from every
    // method.
    for (place_ = 0; place_ < script_.commands().size(); ++place_) {
      const Command& command = Here();
      if (!kCommands.contains(command.name)) {
        Wrong("there is no command " + command.name);
        // The checks below look the command up in kCommands without a test, so an unknown one must
        // not reach them.
        continue;
      }
      CheckBlock(command);
      CheckArguments(command);
    }
    // Reported at the if itself, as the loop has passed the last command and Here would be out of
    // range.
    if (open_if_) script_.Wrong(*open_if_, "this if has no endif");
  }

 private:
  const Command& Here() const { return script_.commands()[place_]; }
  void Wrong(std::string mistake) const { script_.Wrong(Here(), std::move(mistake)); }

  void CheckBlock(const Command& command) {
    if (command.name == "if") {
      if (open_if_)
        Wrong(
            fmt::format("an if inside the if of line {}: the first endif would close both", open_if_->line));
      // The inner if takes the place of the outer one. For if, if, endif, endif this reports the
      // second if, and the last endif as standing without an if.
      open_if_ = &command;
    } else if (command.name.starts_with("el") || command.name == "endif") {
      if (!open_if_) Wrong(command.name + " without an if");
      if (command.name == "endif") open_if_ = nullptr;
    } else if (command.name == "label" && !command.arguments.empty()) {
      if (open_if_) Wrong("a label inside an if: a jump to it would not know of the if");
      if (!labels_.insert(command.arguments[0]).second)
        Wrong("the label " + command.arguments[0] + " stands here twice");
    }
  }

  // What holds for the whole text comes first; then a command with a form of its own leaves for
  // its method, and the rest are compared with their types by position.
  void CheckArguments(const Command& command) {
    if (std::ranges::count(command.text, '{') != std::ranges::count(command.text, '}'))
      Wrong("braces come in pairs");
    for (const std::string& value : Values(command.text)) CheckValue(value);
    if (command.name != "text" && command.name != "namewin" && NamesPlayer(command.text)) {
      Wrong("a player's name may hold anything: use it in text and namewin only");
    }
    const std::string& form = kCommands.find(command.name)->second;
    if (form == "message") return CheckMessage(command.text);
    if (form == "choices") return CheckChoices(command);
    if (form == "person") return CheckPerson(command);
    if (form == "condition") return CheckCondition(command.text);

    const std::vector<std::string> kinds = Kinds(form);
    // For se, with "sheet cue seconds?", this is 2, so it takes two or three arguments. Optional
    // types must stand last, because arguments are matched by position.
    const auto needed = static_cast<size_t>(
        std::ranges::count_if(kinds, [](const auto& kind) { return !kind.ends_with('?'); }));
    if (command.arguments.size() < needed || command.arguments.size() > kinds.size()) {
      // Leaving here keeps kinds[i] below within range and gives jump its argument.
      return Wrong(fmt::format("{} takes {}", command.name, form.empty() ? "no arguments" : form));
    }
    for (size_t i = 0; i < command.arguments.size(); ++i) {
      const std::string &argument = command.arguments[i], kind = kinds[i].substr(0, kinds[i].find('?'));
      // An argument with braces gets its text only in the game, so its type can't be checked;
      // CheckValue has looked at what the braces hold.
      if (argument.find('{') == std::string::npos && !Fits(kind, argument))
        Wrong(fmt::format("\"{}\" is no {}", argument, kind));
    }
    if (command.name == "jump" && !script_.FindLabel(command.arguments[0], place_)) {
      Wrong("no label " + command.arguments[0] + " below this line: jumps only go down");
    }
  }

  bool Fits(const std::string& kind, const std::string& word) const {
    // A number may be negative, seconds may not: -1.5 fits the first only. Static, so that the
    // patterns are built once.
    static const std::regex number(R"(-?\d+(\.\d+)?)"), seconds(R"(\d+(\.\d+)?)");
    if (kind == "value") return true;
    if (kind == "word") return !word.empty();
    if (kind == "number") return std::regex_match(word, number);
    if (kind == "seconds") return std::regex_match(word, seconds);
    // Side and mode may be written in capitals too, the other lists of words only as they stand in
    // kWords.
    if (kind == "side" || kind == "mode") return IsOneOf(kind, base::LowerCase(word));
    if (kind == "background") return cast_.backgrounds.contains(word);
    if (kind == "music") return cast_.music.contains(word);
    // The cue is looked up in the sheet before it, so a form with cue or voice must begin with
    // sheet.
    if (kind == "cue") return cast_.sounds.contains({Here().arguments[0], word});
    if (kind == "voice") return cast_.voices.contains({Here().arguments[0], word});
    // Scripts are found by their names in small letters.
    if (kind == "script") return scripts_.contains(base::LowerCase(word));
    if (kind == "sheet") return true;  // the next argument is looked up in it
    return IsOneOf(kind, word);
  }

  // Checks a value in braces.
  void CheckValue(const std::string& value) const {
    const std::string function = value.substr(0, value.find('('));
    if (function == "game.chara.have" || function == "game.chara.lv" || function == "game.chara.intimacy") {
      // min keeps the start within the text: for game.chara.have without a bracket, 15 letters
      // long, 16 becomes 15 and the name is empty.
      const std::string name = value.substr(std::min(function.size() + 1, value.size()));
      const std::string person = name.substr(0, name.find(')'));
      if (!cast_.staff.contains(person)) Wrong(fmt::format("no card is called \"{}\"", person));
    } else if (function == "g.get") {
      if (!value.ends_with(")")) Wrong("write g.get(name)");
    } else if (value != "game.player.level" && value != "game.player.name" && value != "game.player.cafe") {
      Wrong("{" + value + "} has no value");
    }
    // These scripts are known by how their names end, so renaming one changes what it may say.
    const bool is_unnamed =
        script_.name().ends_with("OpeningScenario10") || script_.name().ends_with("PlayerName10");
    if (value == "game.player.name" && is_unnamed) Wrong("the player has no name yet");
    if (value == "game.player.cafe" && script_.IsFirst()) Wrong("the café has no name yet");
  }

  void CheckCondition(const std::string& text) const {
    if (text.empty() || text.find(',') != std::string::npos)
      Wrong("a condition is one expression without a comma");
    if (text.find(" and ") != std::string::npos && text.find(" or ") != std::string::npos) {
      Wrong("and with or groups to the right, whatever you mean: use one of them");
    }
    static const std::regex between(R"( and | or |==|!=|<=|>=|[&|<>])");
    // -1 gives the parts between the operators: "g.get(a)==1 and game.player.level>=5" becomes
    // g.get(a), 1, game.player.level and 5. Only the parts with a dot are checked as values.
    for (std::sregex_token_iterator part(text.begin(), text.end(), between, -1), end; part != end; ++part) {
      std::string value(base::Trim(part->str()));
      if (value.starts_with("{") && value.ends_with("}")) continue;  // already checked
      if (value.find('.') != std::string::npos) CheckValue(value);
    }
  }

  // The words are a place, a number or name, the name to show, and a face. After a name of the
  // staff the shown name may be left out, so the face is the third or the fourth word.
  void CheckPerson(const Command& command) const {
    std::vector<std::string> words = command.arguments;
    // Makes the first two words exist, if only as empty ones, so that a command with fewer
    // arguments can be read like any other.
    words.resize(std::max<size_t>(words.size(), 2));
    const std::string& who = words[1];
    if (!IsOneOf("place", base::LowerCase(words[0])))
      Wrong(fmt::format("\"{}\" is no place for a person", words[0]));
    const bool by_number =
        !who.empty() && std::ranges::all_of(who, [](unsigned char c) { return std::isdigit(c); });
    const auto person = by_number ? cast_.people.find(std::atoi(who.c_str())) : cast_.people.end();
    // A name without a number is enough for staff only; others must be given by number.
    const std::string known = person != cast_.people.end() ? person->second
                              : cast_.staff.contains(who)  ? who
                                                           : "";
    // After a number, the name used in the story must follow; after a name it is optional.
    const bool is_unnamed = !by_number && words.size() > 2 && IsOneOf("face", words[2]);
    const std::string shown = words.size() > 2 && !is_unnamed ? words[2] : "";
    // For example, left, 3, a name, 笑 has the face at index 3; left, a name, 笑 has it at 2.
    const size_t face = is_unnamed ? 2 : 3;
    if (known.empty()) {
      Wrong(fmt::format("\"{}\" is neither somebody's number nor the name of one of the staff", who));
    } else if (!shown.empty() && shown != known && cast_.IsPerson(shown)) {
      // A shown name that belongs to nobody is allowed, but not the name of another person.
      Wrong(fmt::format("{} is {}, not {}", who, known, shown));
    }
    if (words.size() <= face || !IsOneOf("face", words[face]))
      Wrong("the face is missing: 普通 笑 困 哀 照 驚");
  }

  void CheckChoices(const Command& command) const {
    if (command.arguments.empty() || command.arguments.size() % 2)
      Wrong("select takes pairs: what the player reads, the label to go to");
    for (size_t i = 0; i < command.arguments.size(); i += 2) {
      const std::string& caption = command.arguments[i];
      if (WidthOf(caption) > kChoice)
        Wrong(fmt::format("the choice {} is longer than {} letters", caption, kChoice));
      if (caption.find("#n") != std::string::npos) Wrong("a choice has one row");
      // With an odd number of arguments the last caption has no label to look up.
      if (i + 1 < command.arguments.size() && !script_.FindLabel(command.arguments[i + 1], place_)) {
        Wrong("no label " + command.arguments[i + 1] + " below this line");
      }
    }
  }

  // Tests the text and its tags first, then measures it row by row without the tags.
  void CheckMessage(const std::string& text) const {
    if (text.empty()) Wrong("an empty message");
    if (text.find('\\') != std::string::npos) Wrong("write #n for a new row; a backslash is shown as <tag>");
    if (NamesPlayer(text) && text.find('[') != std::string::npos) {
      Wrong("no colours beside a player's name: it may hold brackets itself");
    }
    CheckMarkUp(text);
    static const std::regex tag(R"(\[[^\]]*\])");
    float rows = 0;
    // Tags take no room in the window, so they go before anything is measured.
    std::string left = std::regex_replace(text, tag, "");
    while (true) {
      const size_t end = left.find("#n");
      const std::string row = left.substr(0, end);
      const float length = LongestWidth(row);
      // A row with a player's name may be longer: it is then counted as several rows below.
      if (length > kRow && !NamesPlayer(row))
        Wrong(fmt::format("a row of {:g} letters; {} fit", length, kRow));
      // A row that is too long counts as more than one: 20 letters take ceil(20 / 17) = 2 rows. An
      // empty row still takes one. With two other rows that makes 4, more than the 3 that fit.
      rows += std::max(1.f, std::ceil(length / kRow));
      if (end == std::string::npos) break;
      left = left.substr(end + 2);
    }
    if (rows > kRows)
      Wrong(
          fmt::format("{:g} rows{}; {} fit", rows, NamesPlayer(text) ? " with the longest name" : "", kRows));
  }

  // The width with the longest possible value in place of each pair of braces.
  float LongestWidth(std::string row) const {
    float width = 0;
    for (size_t open = row.find('{'); open != std::string::npos; open = row.find('{')) {
      // Without a closing brace everything up to the end counts as the value. Each turn erases its
      // opening brace, so the loop ends.
      const size_t close = std::min(row.find('}', open), row.size() - 1);
      const std::string value = row.substr(open + 1, close - open - 1);
      // The names take 15, a variable its longest text, and anything else, such as a level, 2.
      width += value.starts_with("game.player.") && value != "game.player.level" ? kName
               : value.starts_with("g.get(")                                     ? LongestSet(value)
                                                                                 : 2;
      row.erase(open, close - open + 1);
    }
    return width + WidthOf(row);
  }

  // The width of the longest text that the script assigns to the variable of "g.get(name)".
  float LongestSet(const std::string& value) const {
    // Takes every g.set of the variable in the script, wherever it stands, since the branch that
    // the player reaches isn't known. A variable that this script doesn't set counts 0.
    float longest = 0;
    for (const Command& command : script_.commands()) {
      if (command.name == "g.set" && command.arguments.size() == 2 &&
          value == "g.get(" + command.arguments[0] + ")") {
        longest = std::max(longest, std::ceil(WidthOf(command.arguments[1])));
      }
    }
    return longest;
  }

  // Keeps the open tags as a stack, so they must close in reverse order. [-] closes a colour, [/b]
  // closes b.
  void CheckMarkUp(const std::string& text) const {
    static const std::regex colour("[0-9a-fA-F]{6}"), letter("[bius]");
    std::vector<std::string> opened;
    for (size_t at = text.find('['); at != std::string::npos; at = text.find('[', at + 1)) {
      const size_t end = text.find(']', at);
      if (end == std::string::npos) return Wrong("square brackets come in pairs");
      const std::string tag = text.substr(at + 1, end - at - 1);
      if (std::regex_match(tag, colour) || std::regex_match(tag, letter)) {
        opened.push_back(tag);
      } else if (tag != "-" && !tag.starts_with("/")) {
        Wrong("[" + tag + "] is neither a colour nor b, i, u or s");
      } else if (opened.empty() ||
                 (tag == "-" ? opened.back().size() == 1 : tag.substr(1) != opened.back())) {
        // In [ff0000][b]x[-][/b] the [-] meets b, which is one letter long and no colour, and is
        // reported. The b is then closed, and the colour is left over at the end.
        Wrong("[" + tag + "] closes nothing");
      } else {
        opened.pop_back();
      }
    }
    if (!opened.empty()) Wrong("[" + opened[0] + "] is never closed");
  }

  // References only: script, scripts and cast must outlive this object.
  const Script& script_;
  const Scripts& scripts_;
  const Cast& cast_;
  size_t place_ = 0;
  // Points into the script's commands; null outside an if.
  const Command* open_if_ = nullptr;
  std::set<std::string> labels_;
};

}  // namespace

// Gives the text between each pair of braces, without them. A brace that isn't closed gives
// nothing here; CheckArguments reports it by counting.
std::vector<std::string> Values(std::string_view text) {
  std::vector<std::string> values;
  for (size_t open = text.find('{'); open != std::string_view::npos; open = text.find('{', open + 1)) {
    const size_t close = text.find('}', open);
    if (close != std::string_view::npos) values.emplace_back(text.substr(open + 1, close - open - 1));
  }
  return values;
}

bool NamesPlayer(std::string_view text) {
  return text.find("{game.player.name}") != std::string_view::npos ||
         text.find("{game.player.cafe}") != std::string_view::npos;
}

void CheckGrammar(const Script& script, const Scripts& scripts, const Cast& cast) {
  Grammar(script, scripts, cast).Check();
}

}  // namespace tools
