/*
 * Runs one visit to the jewel shop, from the loading wheel to the closed window. CreateAsync makes
 * the object and starts Open, which asks the server for the player's purchases and the store for
 * its packs side by side, then builds the list and shows the window. A chosen pack goes through
 * Buy to Pay, and a purchase left from earlier comes in through OldPurchaserResult; on success
 * both fetch the player's data again and refill the list. The routines share userPurchase_, the
 * server's last good reply, and stands_, which holds back old results until the window is up.
 */
#include "game/purchase/purchase_base.h"

#include <fmt/format.h>

#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/api/purchaser_api.h"
#include "game/purchase/ui_gem_shop.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/purchase/product_data.h"
#include "state/tables/master.h"
#include "wire/result_codes.h"
#include "wire/structures/master_shop.h"

namespace game {
namespace {

using wire::ResponseCodeDefine::ResponseCode;

// Counted from the moment the store is told to open: started at 50 on the clock, the wait gives up
// just after 60.
constexpr double kPatience = 10;  // seconds, with a store that says nothing
constexpr std::string_view kLater =
    "再度ジュエルの購入画面を開いた際に\n購入しようとした分を反映します。\n何度も同じメッセージが出る場合は、"
    "\n"
    "しばらく時間をおいてから\n開いて下さい。";

// The packs marked as visible. The pointers lead into the master table, so they hold only while
// its rows stay where they are.
std::vector<const wire::PurchaseProduct*> Packs() {
  std::vector<const wire::PurchaseProduct*> packs;
  for (const wire::PurchaseProduct& pack : master::Table<wire::PurchaseProduct>()) {
    if (pack._view_flag) packs.push_back(&pack);
  }
  return packs;
}

}  // namespace

void PurchaseBase::Describe(Description& d) {
  d.Fields<&PurchaseBase::ObjPanel_, &PurchaseBase::ObjGemAddEffect_, &PurchaseBase::dialogView_,
           &PurchaseBase::purchaser_>();
}
COMPONENT(PurchaseBase)

void PurchaseBase::CreateAsync(bool bayEffOn, std::function<void()> didClose) {
  const bool has_player = GameDataInfo::Inst().User->UserID != 0;
  // A call that is turned away here drops `didClose` without running it, so a caller mustn't count
  // on it.
  if (!has_player || World::Inst().FindComponent<PurchaseBase>()) return;
  auto& shop = *InstantiateAs<PurchaseBase>("Purchase/PurchaseBase");
  // Both members are set before Open starts, because a failed request can lead to Close, which
  // hands `DidClose_` on.
  shop.bayEffOn_ = bayEffOn;
  shop.DidClose_ = std::move(didClose);
  shop.Start(shop.Open());
}

void PurchaseBase::OnDestroy() {
  // The shop can go while Open is still waiting, before it has taken the wheel away itself.
  NetManager::Inst().DisplayLoadingWheel(false);
}

Routine PurchaseBase::Open() {
  NetManager::Inst().DisplayLoadingWheel(true);
  Start(SendPurchaserGet());
  const auto packs = Packs();
  if (packs.empty()) {
    // Without packs the store isn't opened, so the server's reply alone ends this wait, and there
    // is no time limit.
    co_await Until([this] { return userPurchase_ != nullptr; });
  } else {
    purchaser_->Initialize(packs, Guard(this, [this](Purchaser::Result result) {
                             Start(OldPurchaserResult(std::move(result)));
                           }));
    const double latest = TheClock().RealTime() + kPatience;
    co_await Until([=, this] {
      return (purchaser_->IsInitialized() && userPurchase_) || TheClock().RealTime() > latest;
    });
  }

  gemShop_ = InstantiateAs<UIGemShop>("Purchase/UIGemShop", ObjPanel_.get());
  gemShop_->didBuy = Bind(this, &PurchaseBase::Buy);
  gemShop_->didExpire = Guard(this, [this] { ShowProducts(true); });
  gemShop_->didClose = Bind(this, &PurchaseBase::Close);
  // Asked again, because the wait may have ended through the time limit with one of the two still
  // missing. ShowProducts must not read a null `userPurchase_`, and the age question reads it too.
  const bool can_buy = purchaser_->IsInitialized() && userPurchase_;
  ShowProducts(can_buy);
  dialogView_->ChangeButtonList(gemShop_->object());
  dialogView_->SetPanelChildren();
  dialogView_->SetHighPriority();
  co_await Called([this](auto stands) { dialogView_->PlayWindow(true, stands); });
  NetManager::Inst().DisplayLoadingWheel(false);
  if (can_buy && !userPurchase_->_user_purchase_data->_age_auth_flag) co_await CheckAgeView();
  stands_ = true;
}

Routine PurchaseBase::SendPurchaserGet() {
  const auto reply =
      co_await Called<std::shared_ptr<wire::ResponsePurchaseGet>>([](auto end) { PurchaserApi::Get(end); });
  // Without a reply the shop closes, and `userPurchase_` keeps its former value.
  if (!reply) co_return Close();
  userPurchase_ = reply;
}

void PurchaseBase::ShowProducts(bool itemOn) {
  std::vector<ProductData> products;
  if (itemOn) products = GetProductData(*userPurchase_);
  // One pass sets the prices and filters: a pack that the store knows gets the store's own price
  // text, and one that it doesn't know is dropped. Of five packs from the server with four known
  // to the store, four are listed.
  std::erase_if(products, [this](ProductData& data) {
    const Store::Product* sold = purchaser_->WithID(data.ProductId);
    if (sold) data.Price = sold->PriceText();
    return !sold;
  });
  gemShop_->Init(std::move(products));
}

Routine PurchaseBase::GemShopReset() {
  co_await SendPurchaserGet();
  ShowProducts(true);
}

// --- the player's age ---

Routine PurchaseBase::CheckAgeView() {
  auto& question = UIDialog_YesNo::Open(
      "ゲーム内の仮想通貨を\n購入するためには年齢確認が必要です。\nあなたは20歳以上ですか？", false);
  question.SetCheckBox(false, false).SetTitleSprite("Text_AgeVerification");
  question.RemoveAndroiBackkeyLink();
  if (!co_await Answer(question)) {
    co_await DialogWait();
    auto& advice = UIDialog_Yes::Open("かならずお父さんかお母さんのお許しを\nもらってから買ってください。");
    advice.SetTitleSprite("Text_ToMinor");
    advice.SetYesSprite("Text_GoShop");
    co_await Closed(advice);
  }
  co_await PurchaserApi::AgeAuth();
}

// --- buying ---

void PurchaseBase::Buy(const ProductData& data) {
  // One payment at a time: further taps are ignored until Pay has ended, its dialogs included.
  if (!paying_.IsRunning()) paying_ = Start(Pay(data));
}

// Takes the pack by value, since the list is refilled halfway through and the amount is still
// needed for the message at the end.
Routine PurchaseBase::Pay(ProductData data) {
  const auto result = co_await purchaser_->BuyProductID(data.ProductId, data.EventId);
  if (!result.Purchase) {
    co_await TellFailure(result);
    co_return;
  }
  co_await GemShopReset();
  gemShop_->PayDetailClose();
  co_await DialogWait();
  ObjGemAddEffect_->SetActive(bayEffOn_);
  co_await Closed(UIDialog_Yes::Open(
      fmt::format("ジュエルが {} コ増えました{}", data.Gem(),
                  data.BonusItem.empty() ? "" : "\nおまけアイテムは\nプレゼントBOXに届いています")));
}

Routine PurchaseBase::TellFailure(Purchaser::Result result) {
  const auto text = [&]() -> std::string_view {
    if (result.LastFailureReason == Purchaser::Failure::Declined) return "購入出来ませんでした";
    // Tested after Declined, which has its own text. The server's code is read only when the store
    // gave no reason.
    if (result.LastFailureReason) return "購入に失敗しました";
    switch (ResponseCode{result.Code}) {
      case ResponseCode::PurchaseDuplicateTransaction:
        return "既に反映済みの購入情報でした";
      case ResponseCode::PurchaseExpireEvent:
        return "";  // the server's message has said it
      case ResponseCode::PurchaseTimeoutReceiptServer:
        return kLater;
      default:
        return "購入に失敗しました。\n通信状態が良い場所で\n再度 実施して下さい";
    }
  }();
  if (!text.empty()) co_await Closed(UIDialog_Yes::Open(text));
  // These two outcomes end the visit, once the player has closed the message if there was one.
  // After the others the shop stays open for another try.
  if (ResponseCode::PurchaseExpireEvent == result.Code ||
      ResponseCode::PurchaseTimeoutReceiptServer == result.Code) {
    Close();
  }
}

Routine PurchaseBase::OldPurchaserResult(Purchaser::Result result) {
  // An old purchase can be reported while Open is still waiting for the store. Before the window
  // stands there may be no list to refill, and the message would get in the way of the age
  // question.
  co_await Until([this] { return stands_; });
  if (result.Purchase) {
    co_await GemShopReset();
    gemShop_->PayDetailClose();
    co_await Closed(UIDialog_Yes::Open(
        "過去に購入途中であったジュエルを\n処理し、購入情報を反映しました。\n"
        "※おまけアイテムなどが\n反映されていない場合は、\nお問い合わせよりご連絡下さい。"));
  } else if (ResponseCode::PurchaseTimeoutReceiptServer == result.Code) {
    co_await Closed(UIDialog_Yes::Open(kLater));
    Close();
  } else {
    co_await Closed(UIDialog_Yes::Open(
        "通信エラーが発生しました。\n再度表示される場合は、\nお問い合わせよりご連絡下さい。"));
  }
}

void PurchaseBase::Close() {
  dialogView_->PlayWindow(false, Guard(this, [this] {
                            // Moved out first, because Destroy takes the member along with the
                            // shop. The callback then runs from the local copy, after the shop was
                            // told to go.
                            const auto did_close = std::move(DidClose_);
                            object().Destroy();
                            if (did_close) did_close();
                          }));
}

}  // namespace game
