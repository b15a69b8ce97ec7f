#include "game/frame/help_page.h"

#include "game/frame/ui_dialog_web_view.h"
#include "state/tables/master.h"
#include "wire/api/pages.h"
#include "wire/structures/master_help.h"

namespace game {

void OpenHelp(wire::SymbolDefine::HelpCategory category, std::function<void()> did_close) {
  const auto* page = state::master::First(&wire::Help::_help_category_type, static_cast<int32_t>(category));
  if (page)
    UIDialogWebView::OpenWebView(wire::RequestWebViewHelpView{page->_id, false}, std::move(did_close));
}

}  // namespace game
