/*
 * Opens the café's window on a page and turns page numbers into layout names. Open creates and
 * initialises the window, puts in the page to come back to, if there is one, and then changes to
 * the page asked for. The menu is treated apart in ChangePrefab: instead of showing a page, it
 * calls a function from the parameters and closes the window.
 */
#include "game/frame/cafe_dialog_manager.h"

#include <array>

#include "engine/ui/layouts.h"

namespace game {
namespace {

// By DialogView.
constexpr std::array<std::string_view, 18> kPages = {"",
                                                     "Menu",
                                                     "FoodStock",
                                                     "RecipeList",
                                                     "ForStoveCook",
                                                     "FoodDetail",
                                                     "ReservList",
                                                     "StoveReservList",
                                                     "EventDetail",
                                                     "OrderList",
                                                     "OrderDetail",
                                                     "OrderRewardList",
                                                     "OrderCookList",
                                                     "OrderHelpList",
                                                     "StoveChoice",
                                                     "StoveReservList",
                                                     "CookDetail",
                                                     "StageSelect"};

}  // namespace

void CafeDialogManager::Describe(Description& d) {
  DialogViewManagerBase::Describe(d);
}
COMPONENT(CafeDialogManager)

CafeDialogManager& CafeDialogManager::Open(DialogView view, PageParam param) {
  // DialogView::None tells the longer overload that there is no page to come back to.
  return Open(view, std::move(param), DialogView::None, {});
}

CafeDialogManager& CafeDialogManager::Open(DialogView view, PageParam param, DialogView oldView,
                                           PageParam oldParam) {
  auto& window = *InstantiateAs<CafeDialogManager>("Prefabs/MainMenu/CookBase");
  window.Init();
  // The older page has to go in before ChangeView, so that it is already there when the new page
  // comes over it.
  if (oldView != DialogView::None) {
    window.AddView(static_cast<int>(oldView), std::move(oldParam));
  }
  window.ChangeView(view, std::move(param));
  return window;
}

std::string CafeDialogManager::GetViewPrefabName(int view) {
  // The table has 18 entries, so views 1 to 17 pick their own: 3 appends "RecipeList" to the base
  // class's name. Others, such as -1 or 18, fall back to entry 0 and never index outside the
  // table. Views 7 and 15 share one layout, so their names can't tell them apart.
  const bool is_page = view > 0 && view < static_cast<int>(kPages.size());
  return DialogViewManagerBase::GetViewPrefabName(view) + std::string(kPages[is_page ? view : 0]);
}

void CafeDialogManager::ChangePrefab(const std::string& prefabName, const PageParam& param) {
  // Compares with a name built by the same method, so the test still holds if the base class's
  // part of the name changes.
  if (prefabName == GetViewPrefabName(static_cast<int>(DialogView::Menu))) {
    // The function runs before the window closes. Without one in first place, the window just
    // closes.
    if (const auto* open = Argument<std::function<void()>>(param, 0)) (*open)();
    return Close(nullptr, true);
  }
  DialogViewManagerBase::ChangePrefab(prefabName, param);
}

}  // namespace game
