// Stories without a screen: their paths and texts.

#include <gmock/gmock.h>

#include <filesystem>
#include <string>
#include <utility>
#include <vector>

#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/adventure_reader.h"
#include "state/story/bb_text.h"
#include "tests/folders.h"
#include "tests/state/tables.h"
#include "wire/structures/master_stories.h"

namespace state {
namespace {

using testing::ElementsAre;

// Runs scripts through AdventureReader and collects what the reader would see. Write replaces the
// script table and Play reads from it, so the destructor loads the tables from their files again
// for later tests.
class StoryTest : public testing::Test {
 protected:
  StoryTest() {
    ThePlayer().Reset();
    User::Status& player = ThePlayer().user->status;
    player.user_name = "ことり";
    player.cafe_level = 7;
  }
  ~StoryTest() override { ReadTables(); }

  struct Played {
    std::vector<std::string> messages;
    std::vector<size_t> offered;  // number of answers of each question
    bool has_ended = false;
  };
  // Plays a script to its end. Later questions get their first answer.
  static Played Play(const std::string& script, std::vector<size_t> choices = {}) {
    AdventureReader model(AdventureReader::Type::Normal, script);
    Played played;
    // Next may have no command in a frame, so the loop goes on until exit. A script that doesn't
    // exit stops at 3000 frames with has_ended still false.
    for (int frame = 0; frame < 3000 && !played.has_ended; ++frame) {
      const auto command = model.Next();
      if (!command) continue;
      if (command->name == "text") played.messages.push_back(model.Log().back().message);
      if (command->name == "exit") played.has_ended = true;
      if (command->name != "select") continue;
      // offered.size() is the index of this question, so it is read before the push_back.
      // Arguments are pairs of answer and label: in select(はい, yes, いいえ, no), choice 1 leads to
      // Word(3), the label no.
      const size_t choice = played.offered.size() < choices.size() ? choices[played.offered.size()] : 0;
      played.offered.push_back(command->arguments.size() / 2);
      model.JumpTo(command->Word(2 * choice + 1));
    }
    return played;
  }
  static void Write(std::vector<std::pair<std::string, std::string>> scripts) {
    std::vector<wire::AdventureScript> rows;
    for (auto& [name, text] : scripts) {
      rows.push_back({._id = rows.size() + 1, ._script_name = name, ._script = std::move(text)});
    }
    master::Set(std::move(rows));
  }
};

TEST_F(StoryTest, FollowsChoicesAndCalls) {
  Write({{"Main",
          "text(a)\nselect(はい, yes, いいえ, no)\nlabel(yes)\ntext(b)\nlabel(no)\njump.file(called, on)\n"
          "text(c)\nexit\ntext(never)"},
         {"Called", "text(skipped)\nlabel(on)\ntext(in between)"}});
  EXPECT_THAT(Play("main").messages, ElementsAre("a", "b")) << "the next label ends a branch";
  // The call enters Called at the label on, so "skipped" isn't shown, and comes back to text(c)
  // when that script runs out.
  EXPECT_THAT(Play("Main", {1}).messages, ElementsAre("a", "in between", "c"));
}

TEST_F(StoryTest, KnowsThePlayer) {
  // The level is 7 and n is 3 in each case. The case with both operators reads as false and (true
  // or true); if "and" bound more tightly, it would be true.
  const std::pair<const char*, bool> cases[] = {
      {"game.player.level >= 7", true},
      {"game.player.level > 7", false},
      {"game.player.name == ことり", true},
      {"game.chara.have(カイ)", false},
      {"game.chara.lv(カイ) == -1", true},
      {"g.get(n) < 3", false},
      {"g.get(n) <= 3", true},
      {"g.get(never) == 3", false},
      {"game.player.level > 9 and g.get(n) == 3 or g.get(n) == 3", false},  // and (… or …)
      {"game.player.level > 9 or g.get(n) == 3", true},
  };
  for (const auto& [condition, is_true] : cases) {
    Write({{"s", std::string("g.set(n, 3)\nif(") + condition +
                     ")\ntext(yes)\nelseif(true)\ntext(no)\nelse\ntext(never)\nendif\nexit"}});
    EXPECT_THAT(Play("s").messages, ElementsAre(is_true ? "yes" : "no")) << condition;
  }
}

TEST_F(StoryTest, PlayerNamesMayContainMarkup) {
  // The script's own colour tags vanish from the message, but a name has to come through as typed,
  // even if it looks like a tag, an escape or a placeholder.
  Write({{"s", "text([FF0000]{game.player.name}[-]さん、#n{g.get(x)}と{)\nexit"}});
  for (const std::string name : {"[-]", "[", "[b]a", "\\n", "{x}"}) {
    ThePlayer().user->status.user_name = name;
    std::string message = Play("s").messages.at(0);
    std::erase(message, '\1');  // this character is invisible
    EXPECT_EQ(message, name + "さん、\ng.get(x)と{");
  }
}

TEST_F(StoryTest, MissingScriptsEndAtOnce) {
  Write({{"s", "jump.file(nowhere)\ntext(a)\nexit"}});
  EXPECT_THAT(Play("s").messages, ElementsAre("a"));
  EXPECT_FALSE(AdventureReader::Exists("nowhere"));
  // This static outlives the test, so it is set back below. EXPECT_FALSE goes on after a failure,
  // so that line is still reached.
  AdventureReader::script_source = AdventureReader::ScriptSource::Files;
  for (const char* name : {"../secret", "/etc/hostname", "a\\b"})
    EXPECT_FALSE(AdventureReader::Exists(name)) << name;
  AdventureReader::script_source = AdventureReader::ScriptSource::Tables;
}

// Plays every story of the game on all paths through its questions.
TEST_F(StoryTest, AllStoriesCanBeReadToTheirEnd) {
  const std::filesystem::path folder = std::filesystem::path(tests::SourceFolder()) / "content/scripts";
  std::vector<std::pair<std::string, std::string>> scripts;
  std::string all;
  for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    if (file.path().extension() != ".txt") continue;
    // A script's name is its path below the folder without the extension: Lv/1.txt becomes Lv/1.
    scripts.emplace_back(std::filesystem::path(file).replace_extension().lexically_relative(folder),
                         *base::ReadFile(file));
    all += scripts.back().second;
  }
  // Without this, an empty folder would pass with no story played.
  ASSERT_GT(scripts.size(), 80u);
  Write(scripts);
  for (const auto& [name, text] : scripts) {
    // The bracket stays open because a call may also name a label, as in jump.file(called, on).
    if (all.find("jump.file(" + name) != std::string::npos) continue;  // called by other scripts
    std::vector<std::vector<size_t>> to_do{{}};
    while (!to_do.empty()) {
      const std::vector<size_t> choices = std::move(to_do.back());
      to_do.pop_back();
      const Played played = Play(name, choices);
      ASSERT_TRUE(played.has_ended) << name << " after " << testing::PrintToString(choices);
      EXPECT_FALSE(played.messages.empty()) << name;
      // Questions before this index were branched when their path was queued, so no path is played
      // twice. With two questions of two answers, {} queues {1} and {0, 1}, and {1} queues {1, 1}:
      // four runs.
      for (size_t question = choices.size(); question < played.offered.size(); ++question) {
        for (size_t answer = 1; answer < played.offered[question]; ++answer) {
          to_do.push_back(choices);
          to_do.back().resize(question, 0);
          to_do.back().push_back(answer);
        }
      }
    }
  }
}

// Letters beyond the length stay in the string behind [00000000]. Tags don't count as letters. A
// [-] behind the cut is dropped, since it would end the hidden colour; one that closes nothing is
// plain text, and the \1 after its bracket keeps it from being read as a tag.
TEST(BBTextTest, ShowsTheFirstLetters) {
  const struct {
    const char* text;
    size_t length;
    const char* shown;
  } cases[] = {
      {"abc", 2, "ab[00000000]c"},
      {"[FF0000]ab[-]cd", 1, "[FF0000]a[00000000]bcd"},
      {"[FF0000]ab[-]cd", 3, "[FF0000]ab[-]c[00000000]d"},
      {"[b]あ[/b]い", 2, "[b]あ[/b]い"},
      {"a[-]", 1, "a[00000000][\1-]"},
      {"[", 1, "[\1"},
      {"", 0, ""},
  };
  for (const auto& [text, length, shown] : cases) EXPECT_EQ(BBText(text).SubString(length), shown) << text;
}

}  // namespace
}  // namespace state
