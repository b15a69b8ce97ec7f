/*
 * Reads the command line, starts the engine, and then checks the layouts, draws some of them into
 * files, or plays the game. Read turns the words into Options, which the later steps only look at.
 * Failures travel as exceptions to main, which prints them and returns 1. A script plays in a
 * routine beside App::Run, and its fault is looked at after Run has returned, so it ends the
 * program in the same way as a wrong option.
 */
#include <fmt/format.h>

#include <filesystem>
#include <iostream>
#include <optional>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/layout/layout.h"
#include "engine/net/http.h"
#include "engine/object/clock.h"
#include "engine/phone/manner.h"
#include "engine/ui/layout_picture.h"
#include "engine/ui/layouts.h"
#include "game/debug/debug_tools.h"
#include "game/startup/screens.h"
#include "game/tours.h"
#include "state/reply/server.h"

namespace {

// ./play --help prints this text from here, because it doesn't build the game for that.
constexpr std::string_view kHelp = R"(Brammelden: a café game.

  --server URL       the game's server, "http://127.0.0.1:4711/"; ./play starts one and names it
  --early            opens a second café, past the first steps, with something of everything
  --show             opens a catalogue of everything that the game's screens are made of
  --week             plays a new café for seven days, in two seconds, and reports what a player would mind
  --restless SEED    plays at random and reports what breaks; --restless --help says more
  --offscreen        plays without a window, by itself
  --script FILE      the script to play; engine/app/rehearsal.h explains the format
  --shots FOLDER     the folder for its pictures (default: shots)
  --size 540x1200    the size of the window, or of the pictures
  --layout PATH      draws this layout with its sample data instead of playing: uikit/YesNoWindow.
                     Separate several with commas.
  --debug            logs more, and puts a gear menu over the title and the café
  --story NAME       plays one story: Lv/3
  --help             prints this text
)";

struct Options {
  bool show = false, check = false, offscreen = false, debug = false, help = false;
  std::filesystem::path shots = "shots";
  std::string server, script, layouts, story;
  int width = 640, height = 1136;
  // Tells a size that was asked for from the default one: only without --size may the window grow.
  bool has_size = false;
};

Options Read(int count, char** words) {
  Options options;
  for (int i = 1; i < count; ++i) {
    const std::string word = words[i];
    // Takes the word after the option and moves i past it, so that the loop doesn't read it as an
    // option too. The message can still name the option, as word is a copy made before the step.
    const auto value = [&]() -> std::string {
      if (++i >= count) throw std::runtime_error(word + " needs a value; see --help");
      return words[i];
    };
    if (word == "--server") {
      options.server = value();
    } else if (word == "--show") {
      options.show = true;
    } else if (word == "--check") {
      // The check needs no window, so it implies --offscreen.
      options.check = options.offscreen = true;
    } else if (word == "--offscreen") {
      options.offscreen = true;
    } else if (word == "--script") {
      options.script = value();
    } else if (word == "--shots") {
      options.shots = value();
    } else if (word == "--size") {
      const std::string size = value();
      options.has_size = true;
      // The sides point into size, which has to live as long as they do.
      const std::vector<std::string_view> sides = base::Split(size, 'x');
      options.width = base::ReadNumber<int>(sides.front()).value_or(0);
      options.height = base::ReadNumber<int>(sides.back()).value_or(0);
      // "540x1200" gives 540 and 1200. A side that isn't a number has become 0 and is refused
      // here. "540" alone is both front and back, so only the count of sides catches it.
      if (sides.size() != 2 || options.width < 1 || options.height < 1)
        throw std::runtime_error(size + " is no size; see --help");
    } else if (word == "--layout") {
      options.layouts = value();
    } else if (word == "--story") {
      options.story = value();
    } else if (word == "--debug") {
      options.debug = true;
    } else if (word == "--help") {
      options.help = true;
    } else {
      throw std::runtime_error(word + " is no option; see --help");
    }
  }
  return options;
}

void DrawLayouts(const Options& options) {
  for (const std::string_view path : base::Split(options.layouts, ',')) {
    // With the default folder, uikit/YesNoWindow becomes shots/uikit/YesNoWindow.png.
    const std::filesystem::path file = options.shots / (std::string(path) + ".png");
    const engine::Pixels picture = engine::DrawLayout(path);
    // Tested before anything is written, so a wrong name leaves no file. Pictures of the names
    // before it stay.
    if (picture.IsEmpty()) throw std::runtime_error(fmt::format("there is no layout \"{}\"", path));
    if (!base::WriteFile(file, picture.ToPng())) throw std::runtime_error("can't write " + file.string());
    fmt::print("{}\n", file.string());
  }
}

// Reports every mistake in the layouts.
void CheckLayouts() {
  std::set<std::string> mistakes;  // a set: those of a layout are found again in others that use it
  for (const std::string folder : {"share/layouts", "samples/layouts"}) {
    for (const std::string& path : engine::LayoutReader(base::ContentFolder() / folder).Paths()) {
      const bool is_downloaded = folder == "samples/layouts";  // together with its pictures
      // Has to come before CheckLayout, which knows the layout only by its path.
      if (is_downloaded)
        engine::AddLayout(path,
                          base::ReadFile(base::ContentFolder() / folder / (path + ".xml")).value_or(""));
      for (const std::string& mistake : engine::CheckLayout(path)) {
        // For a downloaded layout, mistakes about pictures that nobody has drawn don't count; all
        // its other mistakes do.
        if (!is_downloaded || mistake.find("nobody has drawn") == std::string::npos)
          mistakes.insert("layouts/" + mistake);
      }
    }
  }
  // Thrown after the last layout, so that one run tells all mistakes.
  if (!mistakes.empty())
    throw std::runtime_error(fmt::format("mistakes in the layouts\n{}", fmt::join(mistakes, "\n")));
}

// Plays the script, then quits. Returns what went wrong.
engine::OutcomeOf<std::string> PlayBySelf(engine::App& app, std::string script, std::filesystem::path shots) {
  // The script and the folder are taken by value, because this routine goes on after the block in
  // Play that holds the script has ended. The app is a reference, as it lives in main until Play
  // is over.
  const std::string fault = co_await engine::Rehearsal::Begin(app, script, shots);
  fmt::print("{:.0f} seconds of the game\n", engine::TheClock().Time());
  // Lets App::Run in Play return, after which Play reads the fault.
  app.Quit();
  co_return fault;
}

void Play(engine::App& app, const Options& options) {
  if (!options.server.empty()) state::Server::SetLocalUrl(options.server);
  using namespace game::tours;
  std::optional<engine::OutcomeOf<std::string>> fault;
  // Without a window nobody can tap, so --offscreen gets a script even if none was named.
  if (options.offscreen || !options.script.empty()) {
    // A named file comes first, then the tour for --show, then the one for --story, then kStart.
    const std::optional<std::string> script = !options.script.empty()  ? base::ReadFile(options.script)
                                              : options.show           ? Show()
                                              : !options.story.empty() ? Story()
                                                                       : std::string(kStart);
    if (!script) throw std::runtime_error("there is no script " + options.script);
    fault = PlayBySelf(app, *script, options.shots);
  }
  if (options.debug) game::DebugTools::Create();
  // Show goes before story here as well, so that the first scene fits the script chosen above.
  if (options.show) {
    engine::LoadScene("Show");
  } else if (!options.story.empty()) {
    game::PlayLocalStory(options.story);
  } else {
    game::OpenFirst(game::ShowTitle{});
  }
  app.Run();
  engine::StopHttp();
  // If Run ends before the script does, there is no outcome yet, and that is not reported as a
  // fault. An empty text means that all went well.
  if (fault && fault->IsThere() && !fault->Value().empty()) throw std::runtime_error(fault->Value());
}

}  // namespace

// The try around the whole body also catches what Read throws. The app is already destroyed when
// the handler runs.
int main(int count, char** words) try {
  const Options options = Read(count, words);
  // Answered before the app exists, so help opens no window.
  if (options.help) {
    std::cout << kHelp;
    return 0;
  }
  base::ShowDebugLines(options.debug);
  engine::App app({.width = options.width,
                   .height = options.height,
                   .grows = !options.has_size,
                   .offscreen = options.offscreen || !options.layouts.empty()});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  // The check goes first: together with --layout or --show, only the check runs.
  if (options.check) {
    engine::SetManner(engine::Service::Analytics, engine::Manner::Silent);  // keeps out of the player's files
    CheckLayouts();
  } else {
    options.layouts.empty() ? Play(app, options) : DrawLayouts(options);
  }
  return 0;
} catch (const std::exception& error) {
  std::cerr << "brammelden: " << error.what() << "\n";
  return 1;
}
