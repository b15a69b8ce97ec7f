#pragma once
// The panel of a team.

#include "engine/ui/text_input.h"
#include "game/cards/cafe_clerk_select_clerk_item.h"

namespace game {

class CafeClerkSelectModel;

// Name, mark of the main team, and a place for each clerk who may work.
class CafeClerkSelectTeamView : public Component {
 public:
  static void Describe(Description& d);

  void Init(int memberCount);
  // With `isAction`, those who come into an empty place cheer.
  void UpdateDeckData(const CafeClerkSelectModel& team, bool isAction);

  // A member was tapped, or held.
  std::function<void(const CharacterData& card)> DidTap, DidLongTap;
  // The player has written a name.
  std::function<void(std::string name)> DidName;

  void OnTeamLabelSubmit() { DidName(InputTeam_->value()); }

 private:
  Ref<Grid> GridTeam_;
  Ref<TextInput> InputTeam_;
  Ref<game::TouchEvent> TouchEvent_;
  Ref<Sprite> MainDeckIcon_;
  std::vector<Ref<CafeClerkSelectClerkItem>> places_;
};

}  // namespace game
