/*
 * Declares the pages that are opened by address instead of being posted as a form. They have no
 * number, just a path. PageAddress writes the path, then the fields of RequestWebViewBase, then
 * the page's own, so a page without fields still gets the common three.
 */
#pragma once
// Web pages of the server, which the game shows in a panel.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// Part of every page's address, before its own fields.
COMMON(RequestWebViewBase) {
  WIRE(Id<struct User>, user_id);
  WIRE(std::string, session_token);
  WIRE(int32_t, platform);  // Platform
};

PAGE(RequestWebViewTopIndex, "webview/top/index"){};

PAGE(RequestWebViewHelpIndex, "webview/help/index"){};

PAGE(RequestWebViewHelpListViewByGroup, "webview/help/list_view_by_group") {
  WIRE(Id<struct HelpGroup>, help_group_id);
};

PAGE(RequestWebViewHelpView, "webview/help/view") {
  WIRE(Id<struct Help>, help_id);
  WIRE(bool, display_back_button_flag);
};

PAGE(RequestWebViewMaintenanceIndex, "webview/maintenance/index"){};

PAGE(RequestWebViewMaintenanceViewNotification, "webview/maintenance/view_notification"){};

PAGE(RequestWebViewNotificationListViewBanner, "webview/notification/list_view_banner"){};

PAGE(RequestWebViewNotificationView, "webview/notification/view") {
  // A plain number, not an Id, so the compiler can't tell what kind of row it belongs to. A typed
  // id must be converted with uint64_t{id}.
  WIRE(uint64_t, management_notification_id);
};

PAGE(RequestWebViewEventPointIndex, "webview/event_point/index") {
  WIRE(Id<struct EventPoint>, event_point_id);
};

PAGE(RequestWebViewEventPointGetBonusList, "webview/event_point/get_bonus_list") {
  WIRE(Id<struct EventPoint>, event_point_id);
};

PAGE(RequestWebViewPuzzleViewStage, "webview/puzzle/view_stage") {
  WIRE(Id<struct Stage>, stage_id);
};

}  // namespace wire
