#pragma once
// Web pages of the server, which the game shows in a panel.

#include "wire/record.h"

namespace wire {

// Goes out with every page's address, before its own fields.
COMMON(RequestWebViewBase) {
  WIRE(uint64_t, user_id);
  WIRE(std::string, session_token);
  WIRE(int32_t, platform);  // SymbolDefine::Platform
};

PAGE(RequestWebViewTopIndex, "webview/top/index"){};

PAGE(RequestWebViewHelpIndex, "webview/help/index"){};

PAGE(RequestWebViewHelpListViewByGroup, "webview/help/list_view_by_group") {
  WIRE(uint64_t, help_group_id);
};

PAGE(RequestWebViewHelpView, "webview/help/view") {
  WIRE(uint64_t, help_id);
  WIRE(bool, display_back_button_flag);
};

PAGE(RequestWebViewMaintenanceIndex, "webview/maintenance/index"){};

PAGE(RequestWebViewMaintenanceViewNotification, "webview/maintenance/view_notification"){};

PAGE(RequestWebViewNotificationListViewBanner, "webview/notification/list_view_banner"){};

PAGE(RequestWebViewNotificationView, "webview/notification/view") {
  WIRE(uint64_t, management_notification_id);
};

PAGE(RequestWebViewEventPointIndex, "webview/event_point/index") {
  WIRE(uint64_t, event_point_id);
};

PAGE(RequestWebViewEventPointGetBonusList, "webview/event_point/get_bonus_list") {
  WIRE(uint64_t, event_point_id);
};

PAGE(RequestWebViewPuzzleViewStage, "webview/puzzle/view_stage") {
  WIRE(uint64_t, stage_id);
};

}  // namespace wire
