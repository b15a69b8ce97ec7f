#pragma once
// Values and conditions in scripts: {game.player.name}, if(game.player.level >= 5 and game.chara.have(カイ)).

#include <map>
#include <string>
#include <string_view>

#include "wire/id.h"

namespace wire {
struct CharacterAsset;
}
namespace state {

// Unknown words evaluate to themselves.
class Expression {
 public:
  // The story's variables, set by g.set(name, value).
  std::map<std::string, std::string, std::less<>> variables;

  // Replaces each {…} by its value. Names that the player has typed are escaped.
  std::string Fill(std::string_view text) const;
  // `and` and `or` group to the right: a and b or c means a and (b or c).
  bool IsTrue(std::string_view condition) const;

  // --- characters, by the name before the ★ in their greeting ---
  // The id of their pictures; 0 for an unknown name.
  static wire::Id<wire::CharacterAsset> CharacterNameToId(std::string_view name);
  // Empty for an unknown id.
  static std::string CharacterNameOf(wire::Id<wire::CharacterAsset> id);

 private:
  std::string Value(std::string_view text) const;
  std::string Compare(std::string_view text) const;
};

}  // namespace state
