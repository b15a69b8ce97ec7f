/*
 * Checks how requests become form text, page addresses, download queries and logs, and how forms
 * are read back. A form joins two records, the request's own fields and the common ones, and
 * ReadForm splits them again.
 */
#include "wire/form.h"

#include <gmock/gmock.h>

#include <memory>
#include <string>

#include "tests/wire/random_record.h"
#include "tests/wire/same.h"
#include "wire/api/account.h"
#include "wire/api/cooking.h"
#include "wire/api/customer.h"

namespace wire {
namespace {

TEST(Form, RequestsSurviveWritingAndReading) {
  RandomRecords random(3);
  for (const Type& type : AllTypes()) {
    if (type.Role() != Role::Request) continue;
    const AnyRecord request = random.Make(type);
    const auto common = random.Make(TypeOf<RequestBase>()).As<RequestBase>();
    const std::shared_ptr<void> read = type.Make();
    // Made anew for each type, so that no value of the last one can hide a field that wasn't read.
    RequestBase read_common;
    ASSERT_TRUE(ReadForm(WriteForm(request, *common), type, read.get(), read_common))
        << Dump(request, *common);
    EXPECT_TRUE(Same(type, request.get(), read.get())) << type.Name();
    EXPECT_TRUE(Same(*common, read_common)) << type.Name();
  }
}

TEST(Form, OwnFieldsStandBeforeTheCommonOnes) {
  const auto request =
      std::make_shared<RequestCustomerTouchCustomer>(RequestCustomerTouchCustomer{5, "特 A&b", 7});
  // user_id occurs twice, and only the order tells the request's 5 from the common 3. A space
  // becomes %20, not +, and empty common fields are written too.
  EXPECT_EQ(WriteForm(request, {._api_id = 1902, ._user_id = 3, ._platform = 2}),
            "user_id=5&customer_type=%E7%89%B9%20A%26b&customer_id=7&"
            "api_id=1902&user_id=3&session_token=&api_token=&platform=2&resource_revision=0&wait=0");
}

TEST(Form, WrongValuesAreRefused) {
  RequestCookingSet request;
  RequestBase common;
  const Type& type = TypeOf<RequestCookingSet>();
  // Refused are an empty value, letters, a negative id, a zero byte after the number, a number too
  // large for a common field, and a name without "=".
  for (const char* form :
       {"dish_id=", "dish_id=x", "dish_id=-1", "dish_id=1%00", "platform=99999999999", "dish_id"}) {
    EXPECT_FALSE(ReadForm(form, type, &request, common)) << form;
  }
  // Empty pairs and unknown names are skipped, even with broken escapes.
  EXPECT_TRUE(ReadForm("&&strange=%zz%&dish_id=8&=", type, &request, common));
  EXPECT_EQ(request._dish_id, 8);
}

TEST(Form, AddressesOfPagesAndDownloads) {
  const auto page = std::make_shared<RequestWebViewHelpView>(RequestWebViewHelpView{12, false});
  // Here the player's fields come first and the page's own last, and a bool is written as False.
  EXPECT_EQ(
      PageAddress(page, {3456, "", 2}),
      "webview/help/view?user_id=3456&session_token=&platform=2&help_id=12&display_back_button_flag=False");
  EXPECT_EQ(WriteDownloadQuery({._user_id = 7, ._platform = 2, ._resource_revision = 9}),
            "_api_id=0&_user_id=7&_session_token=&_api_token=&_platform=2&_resource_revision=9&_wait=0");
}

TEST(Dump, KeepsSecrets) {
  const auto login = std::make_shared<RequestAccountLogin>(RequestAccountLogin{34, "hush"});
  const std::string dump = Dump(login, {._api_id = 201, ._session_token = "hush"});
  // A token is shown as ***, but an empty one stays empty, so the log still tells that it was
  // missing.
  EXPECT_THAT(dump,
              testing::StartsWith("Request: RequestAccountLogin\n_account_id=34\n_account_token=***\n"));
  EXPECT_THAT(dump, testing::Not(testing::HasSubstr("hush")));
  EXPECT_THAT(dump, testing::HasSubstr("\n_api_token=\n"));
}

}  // namespace
}  // namespace wire
