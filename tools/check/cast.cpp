/*
 * Collects from stage.csv the names that stories may use, sorted by kind, then gives each cue in a
 * speaker's sheet the name of the person who speaks it. The second step looks people up by number,
 * so the table must be read first.
 */
#include "tools/check/cast.h"

#include <algorithm>

#include "tools/build/plain_table.h"

namespace tools {

Cast::Cast(const Sources& sources) {
  for (const PlainRow& row : ReadPlainTable(sources.content / "scripts/stage.csv")) {
    const std::string &kind = row["kind"], &name = row["name"];
    if (!row["early"].empty()) early.insert(name);
    if (kind == "person") people[std::atoi(row["number"].c_str())] = name;
    if (kind == "person" && row["file"].starts_with("staff")) staff.insert(name);
    if (kind == "place") backgrounds.insert(name);
    if (kind == "music") music.insert(name);
    if (kind == "sound") sounds.emplace(row["file"], name);
  }
  for (const Speaker& speaker : sources.speakers) {
    const auto sheet = sources.sheets.find(speaker.Sheet());
    const auto person = people.find(speaker.group);
    // A speaker without a sheet or a known person adds no voices.
    if (sheet == sources.sheets.end() || person == people.end()) continue;
    for (const auto& [cue, made] : sheet->second) voices[{sheet->first, cue}] = person->second;
  }
}

bool Cast::IsPerson(const std::string& name) const {
  return std::ranges::any_of(people, [&](const auto& person) { return person.second == name; });
}

}  // namespace tools
