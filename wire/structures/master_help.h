#pragma once
// Master tables: help pages, credits and tips.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One help page.
TABLE(Help) {
  WIRE(Id<struct Help>, id);
  WIRE(int32_t, help_category_type);  // HelpCategory
  WIRE(Id<struct HelpGroup>, help_group_id);
  WIRE(std::string, title);
  WIRE(std::string, detail);
};

// One name in the credits.
TABLE(Credit) {
  WIRE(Id<struct Credit>, id);
  WIRE(std::string, personal_name);
  WIRE(int32_t, credit_category_type);       // CreditCategory
  WIRE(std::string, credit_category_value);  // the role beside the name, in the cast
};

// One tip of the loading screen.
TABLE(Tip) {
  WIRE(Id<struct Tip>, id);
  WIRE(std::string, title_name);
  WIRE(std::string, detail);
};

// A background of the tips.
TABLE(TipBackgroudAsset) {
  WIRE(Id<struct TipBackgroudAsset>, id);
  WIRE(uint64_t, backgroud_asset_id);
};

RECORD(Banner) {
  WIRE(Id<struct Banner>, id);
  WIRE(std::string, file_name);
  WIRE(std::string, external_url);
};

RECORD(HelpGroup) {
  WIRE(Id<struct HelpGroup>, id);
  WIRE(std::string, title);
};

// The picture beside a help page, or in front of rewards of one kind on the server's pages.
RECORD(PagePicture) {
  WIRE(Id<struct PagePicture>, id);
  WIRE(Id<struct Help>, help_id);
  WIRE(int32_t, wealth_type);
  WIRE(uint64_t, wealth_id);  // 0: for all rewards of this kind without a picture of their own
  WIRE(std::string, picture);
};

}  // namespace wire
