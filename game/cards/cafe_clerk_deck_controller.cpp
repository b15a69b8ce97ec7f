/*
 * Joins the given lines into one text with a blank line between neighbours, and shows it in a
 * dialog above the rest. Its Describe adds to that of the base.
 */
#include "game/cards/cafe_clerk_deck_controller.h"

#include <fmt/ranges.h>

namespace game {

void CafeClerkDeckController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&CafeClerkDeckController::Label_>();
  d.Handlers<&CafeClerkDeckController::OnClickClose>();
}
COMPONENT(CafeClerkDeckController)

void CafeClerkDeckController::Create(const std::vector<std::string>& lines) {
  auto& dialog = *InstantiateAs<CafeClerkDeckController>("cards/CafeClerkDeck");
  dialog.Label_->SetText(fmt::format("{}", fmt::join(lines, "\n\n")));
  dialog.Init();
  dialog.SetOverlay();
}

}  // namespace game
