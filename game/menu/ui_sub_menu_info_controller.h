#pragma once
// The menu of the information button.

#include "game/menu/ui_sub_menu_base.h"

namespace game {

// What is the player's own, help, and the world outside.
class UISubMenuInfoController : public UISubMenuBase {
 public:
  static void Describe(Description& d);
  // For the scene of a button. What belongs to the café is grey elsewhere.
  static void Open(UIMainMenuModel::Button current, FooterLight light);

  void OnRecipe();
  void OnFood();
  void OnFoodStock();
  void OnItemList();
  void OnPlayerInfo();
  void OnOption();
  void OnGemInfo();
  void OnTransferSetting();
  void OnCredit();
  void OnNotice();
  void OnHelp();
  void OnOfficialSite();
  void OnTwitterOfficial();
  void OnCommunity();
  void OnOriginSite();
  void OpenMailer();

 private:
  // In the café's window, from which the way back leads here.
  template <typename What>
  void OpenInCafe(What page);
  void CloseAndOpen(std::string address);

  std::vector<Ref<Button>> OnlyInCafe_;
};

}  // namespace game
