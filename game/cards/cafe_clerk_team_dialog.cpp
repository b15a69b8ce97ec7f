/*
 * Puts the lines into a single label, each two parted by a blank line, and lays the dialog over
 * the screen. Describe registers the base's members before its own.
 */
#include "game/cards/cafe_clerk_team_dialog.h"

#include <fmt/ranges.h>

namespace game {

void CafeClerkTeamDialog::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&CafeClerkTeamDialog::Label_>();
  d.Handlers<&CafeClerkTeamDialog::OnClickClose>();
}
COMPONENT(CafeClerkTeamDialog)

void CafeClerkTeamDialog::Create(const std::vector<std::string>& lines) {
  auto& dialog = *InstantiateAs<CafeClerkTeamDialog>("CafeClerkSelect/CafeClerkSelect/UI_CafeClerkTeamInfo");
  dialog.Label_->SetText(fmt::format("{}", fmt::join(lines, "\n\n")));
  dialog.Init();
  dialog.SetOverlay();
}

}  // namespace game
