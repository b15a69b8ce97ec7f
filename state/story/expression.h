#pragma once
// What scripts ask about the game: {game.player.name}, if(game.player.level >= 5 and game.chara.have(カイ)).

#include <map>
#include <string>
#include <string_view>

#include "wire/id.h"

namespace wire {
struct CharacterAsset;
}
namespace state {

// Words that mean nothing here stand for themselves.
class Expression {
 public:
  // The story's own, set by g.set(name, value).
  std::map<std::string, std::string, std::less<>> variables;

  // The text with the value of each {…}. What a player has typed can't be mistaken for mark-up.
  std::string Fill(std::string_view text) const;
  // `and` and `or` group to the right: a and b or c means a and (b or c).
  bool IsTrue(std::string_view condition) const;

  // --- people, by the name that stands before the ★ of their greeting ---
  // That of their pictures; 0 for nobody's name.
  static wire::Id<wire::CharacterAsset> CharacterNameToId(std::string_view name);
  // Empty if there is nobody.
  static std::string CharacterNameOf(wire::Id<wire::CharacterAsset> id);

 private:
  std::string Value(std::string_view text) const;
  std::string Compare(std::string_view text) const;
};

}  // namespace state
