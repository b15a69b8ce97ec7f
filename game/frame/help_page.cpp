/*
 * Looks up a help page by its category and shows it in a web window.
 */
#include "game/frame/help_page.h"

#include <cstdint>

#include "game/frame/web_window.h"
#include "state/tables/master.h"
#include "wire/api/pages.h"
#include "wire/structures/master_help.h"

namespace game {

Outcome OpenHelp(wire::HelpCategory category) {
  const auto* page = state::master::Find(&wire::Help::_help_category_type, static_cast<int32_t>(category));
  // Without a page for the category, no window opens and the result is false.
  co_return page&& co_await WebWindow::OpenPage(wire::RequestWebViewHelpView{page->_id, false});
}

}  // namespace game
