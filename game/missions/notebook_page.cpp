// The notebook with the missions for beginners.

#include <fmt/format.h>

#include <cstdint>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/assets/bundle_texture.h"
#include "game/missions/mission_page.h"
#include "game/uikit/windows/window_base.h"
#include "state/cards/card.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_rewards.h"

namespace game {

// --- help for a note ---

// Explains how a note's mission is done. The answer: whether the player goes there now.
struct AskAboutNote {
  static constexpr WindowLayout kLayout{"missions/NoteWindow"};
  using Answer = bool;
  // A copy, so the window doesn't depend on the page that asked.
  state::Mission note;
};

class NoteWindow : public WindowFor<AskAboutNote> {
 public:
  void Show(AskAboutNote what) override;

  HANDLER(OnBack) { Answer(false); }
  HANDLER(OnGo) { Answer(true); }

 private:
  FIELDS(Ref<Label>, LabelMissionTitle_, LabelMissionDetail_, LabelButtonNextText_);
  FIELDS(Ref<BundleTexture>, TextureHelpView_);
  FIELDS(Ref<Button>, ButtonNextGo_);
};
COMPONENT(NoteWindow)

void NoteWindow::Show(AskAboutNote what) {
  LabelMissionTitle_->SetText(what.note.title);
  LabelMissionDetail_->SetText(what.note.detail);
  TextureHelpView_->LoadBeginnerMissionHelp(what.note.id);
  const auto place = what.note.Place();
  // A note without a place has no button to go there. NotebookPage::Explain counts on this, as it
  // uses the place after a yes without checking that there is one.
  ButtonNextGo_->object().SetActive(place.has_value());
  if (place) LabelButtonNextText_->SetText(ButtonTextFor(*place));
}

// --- a note ---

// A note that is done has a stamp and can't be tapped any more.
class NotebookNote : public Component {
 public:
  // The page is the number of the notebook's page, counted from 1, and picks the background.
  void Show(const state::Mission& note, size_t page);
  HANDLER(OnTap) { did_click(); }

  Event<> did_click;

 private:
  FIELDS(Ref<Label>, LabelTitle_, LabelRewardName_);
  FIELDS(Ref<BundleSprite>, SpriteRewardItem_);
  FIELDS(Ref<Object>, ObjectCompleteWindow_);
  FIELDS(std::vector<Ref<Object>>, ObjectPageBackground_);  // of each page
};
COMPONENT(NotebookNote)

void NotebookNote::Show(const state::Mission& note, size_t page) {
  // Pages count from 1 and the backgrounds from 0, so page 2 shows the one at index 1. A number
  // beyond the list leaves all of them hidden.
  for (size_t i = 0; i < ObjectPageBackground_.size(); ++i)
    ObjectPageBackground_[i]->SetActive(i + 1 == page);
  LabelTitle_->SetText(note.title);
  ObjectCompleteWindow_->SetActive(note.IsComplete());
  // Nothing here switches the area on again, so Show expects a note fresh from the layout.
  if (note.IsComplete()) Get<TouchArea>()->SetEnabled(false);
  if (!note.reward) return;
  // Gems are shown as a bare number with a counter, such as "5 コ"; other rewards bring their own
  // name and count.
  LabelRewardName_->SetText(note.reward->type == state::Wealth::Gems
                                ? fmt::format("{} コ", note.reward->count)
                                : note.reward->NameWithCount());
  SpriteRewardItem_->SetSpriteItem(*note.reward);
}

// --- the page ---

// The notes of one page, its reward, and the clerk who joins the café when the last page is full.
class NotebookPage : public MissionPage {
 public:
  void Show(const state::Mission& page) override;

 private:
  void ShowFriend();
  Routine Explain(state::Mission note);

  FIELDS(Ref<Grid>, GridList_);
  FIELDS(Ref<Label>, LabelSheetNo_, LabelRewardName_, LabelMissionCompleteRewardName_);
  FIELDS(Ref<BundleSprite>, SpriteCharacter_);
};
COMPONENT(NotebookPage)

void NotebookPage::Show(const state::Mission& page) {
  const auto& reward = page.reward;
  // The page's id serves as its number, and the size of the master table as the total: the page
  // with id 2 of 5 reads "2/5枚目".
  LabelSheetNo_->SetText(
      fmt::format("{}/{}枚目", page.id, state::master::Table<wire::BeginnerMissionPage>().size()));
  LabelRewardName_->SetText(!reward ? ""
                            : reward->type == state::Wealth::Gems
                                ? fmt::format("ジュエル {}コ", reward->count)
                                : reward->NameWithCount());
  // Doesn't depend on the page shown: the clerk is the same on each of them.
  ShowFriend();
  for (const state::Mission& note : page.members) {
    auto& item = *InstantiateAs<NotebookNote>("missions/NotebookNote", &GridList_->object());
    item.Show(note, page.id);
    // The handler keeps its own copy of the note, because the page is only lent for this call and
    // the tap comes later.
    item.did_click.Add(Guard(this, [this, note] { Start(Explain(note)); }));
  }
  // Comes after the loop, so that all the notes are there when the grid places them.
  GridList_->Reposition();
}

// Finds the reward that belongs to the last page. If there is none, if it isn't a card or if the
// card can't be created, the name and the picture stay as they are in the layout.
void NotebookPage::ShowFriend() {
  const auto* prize = state::master::Find(
      &wire::Reward::_rewardable_id, uint64_t{state::master::GetBeginnerMissionLastPageId()},
      &wire::Reward::_rewardable_type, static_cast<int32_t>(wire::Rewardable::BeginnerMissionPages));
  if (!prize || prize->_wealth_type != state::Wealth::Cards) return;
  const auto card = state::Card::Create(prize->_wealth_id, 1);
  if (!card) return;
  LabelMissionCompleteRewardName_->SetText(fmt::format("★{} {}", card->rarity, card->name));
  SpriteCharacter_->SetSpriteCharacterHalfStand(card->character_asset_id);
}

// Takes the note by value, since the routine waits for the player's answer and outlives the tap
// that started it. On a yes it raises did_choose, which MissionsWindow turns into its own answer;
// on a no nothing happens.
Routine NotebookPage::Explain(state::Mission note) {
  if (co_await Ask(AskAboutNote{note})) did_choose(*note.Place());
}

}  // namespace game
