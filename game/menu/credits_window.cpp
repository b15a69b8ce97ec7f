// The credits.

#include <algorithm>
#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/scroll.h"
#include "game/menu/screens.h"
#include "game/uikit/member_names.h"
#include "state/tables/master.h"
#include "wire/structures/master_help.h"
#include "wire/symbols.h"

namespace game {
namespace {

using wire::CreditCategory;

// One line for each row of the table.
std::string Lines(const std::vector<const wire::Credit*>& people, std::string wire::Credit::*text) {
  // The column is chosen by a pointer to a member, so names and roles come from the same loop.
  // Every row ends its line, even with an empty text, which keeps the two columns level.
  std::string lines;
  for (const wire::Credit* person : people) lines += person->*text + "\n";
  return lines;
}

// In the order of their first rows.
std::vector<int> Categories() {
  std::vector<int> found;
  for (const wire::Credit& person : state::master::Table<wire::Credit>()) {
    const int category = person._credit_category_type;
    // Rows of the categories 2, 1, 2 give 2, 1.
    if (std::ranges::find(found, category) == found.end()) found.push_back(category);
  }
  return found;
}

}  // namespace

// One long column: the cast with their roles, then the people in each category of the master data.
class CreditsWindow : public WindowFor<ShowCredits> {
 public:
  void Show(ShowCredits) override;

 private:
  FIELDS(Ref<Scroll>, CreditScrollView_);
};
COMPONENT(CreditsWindow)

void CreditsWindow::Show(ShowCredits) {
  constexpr float kToTheNext = 80;
  float down = 0;
  for (const int category : Categories()) {
    const bool is_cast = CreditCategory{category} == CreditCategory::Cast;
    const auto people = state::master::Where(&wire::Credit::_credit_category_type, category);
    Object& box =
        Instantiate(is_cast ? "menu/CreditsCast" : "menu/CreditsStaff", &CreditScrollView_->object());
    // Up is positive, so a box further down has a smaller y.
    box.SetPosition({0, -down, 0});
    auto& names = PartOf<Label>(box, "Label_Names");
    names.SetText(Lines(people, &wire::Credit::_personal_name));
    if (is_cast) {
      PartOf<Label>(box, "Label_Roles").SetText(Lines(people, &wire::Credit::_credit_category_value));
    } else {
      PartOf<Label>(box, "Label_Title").SetText(NameOfMember(CreditCategory{category}));
    }
    // Measured after SetText, because the height depends on the names. With names 200 and 120
    // high, the boxes stand at 0 and -280, and a third would stand at -480.
    down += names.NaturalSize().y + kToTheNext;
  }
  // Comes last, when all boxes are in the column.
  CreditScrollView_->Reset();
}

}  // namespace game
