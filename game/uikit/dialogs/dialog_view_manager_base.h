#pragma once
// One window that shows a sequence of pages and finds the way back.

#include "game/uikit/arguments.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class DialogViewControllerBase;

// What a page is built with: the values that it was opened with, or that it left itself for its return.
using PageParam = Arguments;

// Keeps the pages that were opened, each with its parameters, and shows the last of them. Every page change
// pops the window in anew, once the page is ready. A page is a layout whose root carries a
// DialogViewControllerBase.
class DialogViewManagerBase : public UIDialogBase<UIDialogView> {
 public:
  static void Describe(Description& d);

  // Only raises the window; it appears with its first page.
  void Init() override { SetOverlay(); }

  // `view` is a page's number in the subclass's enumeration.
  void AddView(int view, PageParam param);
  // Replaces what the page on show is rebuilt with when the player comes back to it.
  void ChangeLastParam(PageParam param);
  void ChangeView(int nextView, PageParam param);
  template <typename View>
    requires std::is_enum_v<View>
  void ChangeView(View nextView, PageParam param) {
    ChangeView(static_cast<int>(nextView), std::move(param));
  }
  // The same, checked by the compiler:  manager_->Show<CookDetail>({.dish = dish_, .stove = stove_});
  // A page says with `kView` which one it is and with `Opening` what it is built from.
  template <typename Page>
  void Show(typename Page::Opening opening) {
    ChangeView(Page::kView, {std::move(opening)});
  }
  // Shows the page before, or closes the window if there is none. False if no page was open.
  bool BackView();

  // `backOn` is handed to the page that goes.
  void Close(std::function<void()> didEnd, bool backOn);
  void Close(std::function<void()> didEnd) override { Close(std::move(didEnd), false); }

  // Runs once, when the window has gone.
  std::function<void()> DidCloseCallBack;

  void OnDestroy() override { SetLoading(false); }

 protected:
  // Path of the page's layout.
  virtual std::string GetViewPrefabName(int view) { return "Prefabs/MainMenu/"; }
  // Shows another page; a subclass may do something before.
  virtual void ChangePrefab(const std::string& prefabName, const PageParam& param);

 private:
  struct Page {
    int view;
    PageParam param;
  };

  void RemovePage(bool tell, bool backOn);
  void CallInitEnd();
  // The loading cup, as long as a page isn't ready.
  void SetLoading(bool on);

  Ref<Object> ObjPanel_;  // pages stand below it
  Ref<UIDialogView> dialog_;
  std::vector<Page> pages_;
  Ref<Object> nowViewPrefab_;
  bool loading_ = false, closing_ = false;
};

// The root of a page.
class DialogViewControllerBase : public Component {
 public:
  static void Describe(Description& d);

  // Without a manager the page stands alone.
  void Init(DialogViewManagerBase& manager) { manager_ = manager; }
  // Builds the page, over several frames if need be, and calls InitEnd() when it is ready. A subclass calls
  // the base first.
  virtual void Init(const PageParam& param, std::function<void()> didInitEnd);
  // The page goes; with `backOn` its window shows the one before. Its back button calls Destroy(true).
  virtual void Destroy(bool backOn);

  // Lifts a sort list that is about to open above the window.
  void DropDownListWait();
  void SetPanelDepthRec(int depth);

 protected:
  void InitEnd();

  Ref<DialogViewManagerBase> manager_;

 private:
  std::function<void()> did_init_end_;
  std::vector<Ref<Panel>> Panels_;
};

}  // namespace game
