#pragma once
// Master tables: help pages, credits and tips.

#include "wire/record.h"

namespace wire {

// One help page.
TABLE(Help) {
  WIRE(uint64_t, id);
  WIRE(int32_t, help_category_type);  // the help page's category, SymbolDefine::HelpCategory
  WIRE(uint64_t, help_group_id);
  WIRE(std::string, title);   // page title
  WIRE(std::string, detail);  // page text
};

// One name in the credits.
TABLE(Credit) {
  WIRE(uint64_t, id);
  WIRE(std::string, personal_name);          // a name in the credits
  WIRE(int32_t, credit_category_type);       // the credits section, SymbolDefine::CreditCategory
  WIRE(std::string, credit_category_value);  // text shown beside the name in the cast section
};

// One tip of the loading screen.
TABLE(Tip) {
  WIRE(uint64_t, id);
  WIRE(std::string, title_name);  // tip title on the loading screen
  WIRE(std::string, detail);      // tip text
};

// A background of the tips.
TABLE(TipBackgroudAsset) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, backgroud_asset_id);  // a BackgroundAsset shown behind the tips
};

RECORD(Banner) {
  WIRE(uint64_t, id);
  WIRE(std::string, file_name);     // banner image file
  WIRE(std::string, external_url);  // page opened by the banner
};

RECORD(HelpGroup) {
  WIRE(uint64_t, id);
  WIRE(std::string, title);  // group title
};

}  // namespace wire
