#include "game/frame/help_page.h"

#include "game/frame/dialog_web_view.h"
#include "state/tables/master.h"
#include "wire/api/pages.h"
#include "wire/structures/master_help.h"

namespace game {

void OpenHelp(wire::SymbolDefine::HelpCategory category, std::function<void()> didClose) {
  const auto* page = master::First(&wire::Help::_help_category_type, static_cast<int32_t>(category));
  if (page) Dialog_WebView::OpenWebView(wire::RequestWebViewHelpView{page->_id, false}, std::move(didClose));
}

}  // namespace game
