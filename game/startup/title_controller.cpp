#include "game/startup/title_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/app_mng.h"
#include "game/frame/dialog_web_view.h"
#include "game/login_bonus/screens.h"
#include "game/startup/ui_first_loading_ctrl.h"
#include "game/startup/ui_large_loading_ctrl.h"
#include "game/startup/ui_main_transfer_ctrl.h"
#include "game/startup/ui_term_of_service_ctrl.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_define.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/reply/web_url_define.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "wire/api/login_bonus.h"
#include "wire/api/pages.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using wire::ResponseCodeDefine::ResponseCode;

bool IsFirstTutorial() {
  return GameDataInfo::Inst().Tutorial->IsStepFirstExist();
}

// The people of the café pass the time of a long download; the others have read tips there before.
UILoadingCtrl& CreateLoading(LoginManager* login, std::function<void()> didInitEnd) {
  if (IsFirstTutorial() || !AssetBundleManager::Inst()->isLocalAssetList()) {
    return UIFirstLoadingCtrl::Create(login, std::move(didInitEnd));
  }
  return UILargeLoadingCtrl::Create(login, std::move(didInitEnd));
}

}  // namespace

COMPONENT(TitleController)

void TitleController::Describe(Description& d) {
  d.Fields<&TitleController::View_>();
  d.Handlers<&TitleController::OnPanelTap, &TitleController::OnGameStart, &TitleController::OnCache,
             &TitleController::OnTransfer>();
}

void TitleController::Init(const SceneArguments& param) {
  const bool* starts_over = Argument<bool>(param, 0);
  if (starts_over && *starts_over) GameDataInfo::Inst().Reset();
}

void TitleController::OnStart() {
  login_ = object().Add<LoginManager>();
  Start(Open());
}

Routine TitleController::Open() {
  co_await View_->ShowOpening();
  CueSoundManager::Instance().Init();
  CueSoundManager::Instance().PlayBGMInAppTitle(true);
  TutorialManager::Util::SetButtonExEnable(true);
  co_await Login();
}

bool TitleController::TakeTap() {
  return std::exchange(enableTap_, false);
}

// --- the account ---

Routine TitleController::Login() {
  const auto log_in = [this](auto end) {
    login_->StartLogin([end](const BRMResponse& reply) { end(ResponseCode{reply.ResultCode()}); });
  };
  isLoggingIn_ = true;
  for (;;) {
    const auto code = co_await Called<ResponseCode>(log_in);
    if (code == ResponseCode::AccountUpdatedApp) {
      co_await Dialog_WebView::OpenOutside(WebURLDefine::STORE_URL());
      co_await Seconds(2);
    } else if (code == ResponseCode::AccountLoginDeniedByMaintenance) {
      co_await Called(
          [](auto closed) { Dialog_WebView::OpenWebView(wire::RequestWebViewMaintenanceIndex{}, closed); });
    } else {
      break;
    }
  }
  const UserInfo& user = *GameDataInfo::Inst().User;
  View_->SetShowUserID(user.UserStatus.UserToken);
  if (user.IsNeedReadTermOfService) co_await Called(UITermOfServiceCtrl::Open);
  const std::string& why = login_->WhyAnew();
  const bool transfers =
      !why.empty() &&
      co_await Answer(UIDialog_YesNo::Open(
          why + "\nあたらしいお店を用意しました。\n\n引き継ぎコードで、前のお店を\n呼びもどしますか？",
          false));
  enableTap_ = true;
  isLoggingIn_ = false;
  const bool starts = std::exchange(wantsToStart_, false);
  if (transfers) {
    OnTransfer();
  } else if (starts) {
    OnGameStart();
  }
}

void TitleController::OnTransfer() {
  if (!TakeTap()) return;
  UIMainTransferCtrl::Create(Guard(this, [this] { Start(Login()); }),
                             Guard(this, [this] { enableTap_ = true; }));
}

// --- into the game ---

void TitleController::OnPanelTap() {
  View_->IsOpen() ? OnGameStart() : View_->SkipNotice();
}

void TitleController::OnGameStart() {
  wantsToStart_ = isLoggingIn_;
  if (TakeTap()) Start(EnterGame());
}

Routine TitleController::EnterGame() {
  const float size = co_await Called<float>([this](auto end) { login_->StartDownloadList(end); });
  if (size > 0) {
    const std::string question = fmt::format(
        "データのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\nダウンロードサイズ:約{:"
        ".2f}MB",
        size);
    if (!co_await Answer(UIDialog_YesNo::Open(question, false))) {
      enableTap_ = true;
      co_return;
    }
  }
  CharaVoiceManager::PlayTitleCallVoiceFromFirstCharaRandom();

  SceneFadeManager& curtain = View_->curtain();
  co_await Called([&](auto end) { curtain.FadeOut(CommonDefine::DSceneFadeTime, end); });
  Ref<UILoadingCtrl> loading;
  co_await Called([&](auto end) { loading = CreateLoading(login_.get(), end); });
  curtain.FadeIn(0);

  using Bonuses = std::shared_ptr<wire::ResponseLoginBonusGetList>;
  const auto bonuses = co_await Called<Bonuses>([&](auto end) { loading->StartDownloadConnecting(end); });
  if (bonuses && Debug::Global::IsLoginBonusPlay) {
    game::Open(ShowLoginBonuses{bonuses});
    co_return;
  }
  if (!IsFirstTutorial()) TutorialManager::Util::SetButtonExEnable(false);
  SceneFadeManager::LoadScene(Scene::Cafe, SceneArguments{CafeDefine::CafeType::Home, true});
}

// --- starting over ---

void TitleController::OnCache() {
  if (TakeTap()) Start(ClearCache());
}

Routine TitleController::ClearCache() {
  constexpr std::string_view kQuestion =
      "読み込み済みのデータをクリアして\n再度読み込みます\n\n[FF0000]"
      "再読み込みには\n数分以上かかることがあります[-]";
  if (!co_await Answer(UIDialog_YesNo::Open(kQuestion, false))) {
    enableTap_ = true;
    co_return;
  }
  co_await Seconds(0.5f);
  AppMng::CacheClear();
  AppMng::Reboot();
}

}  // namespace game
