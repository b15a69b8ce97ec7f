#pragma once
// The stories that the player can read again, and those that he can't read yet.

#include <cstdint>
#include <string>
#include <vector>

namespace game {

class CharacterData;

struct AdventureListElementModel {
  enum class EType { Normal, Title, Unavailable };

  EType Type = EType::Normal;
  uint64_t IdAdventure = 0;
  std::string Title;
  bool IsNew = false;        // not read yet
  uint64_t UnlockLevel = 0;  // the level that opens it; 0 if something else does
  uint64_t EventId = 0;      // whose heading or closed story it is
};

struct AdventureListModel {
  // Whose levels open the stories: a card's friendship, the café, or nobody's.
  enum class StoryType { eCard, ePlayer, eEvent };

  std::vector<AdventureListElementModel> Elements;

  // All stories of the café, theme after theme.
  static AdventureListModel CreateMain();
  // Those of festivals from which the player has read one, the newest festival first. Read ones and what
  // follows them; the others don't exist for him.
  static AdventureListModel CreateEvent();
  // A card's.
  static AdventureListModel CreateFromCard(const CharacterData& card);
  // How many stories of festivals the player has read.
  static int GetEventAdventureCount();
};

}  // namespace game
