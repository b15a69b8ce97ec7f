#pragma once
// Master tables: help pages, credits and tips.

#include "wire/record.h"

namespace wire {

// One help page.
TABLE(Help) {
  WIRE(uint64_t, id);
  WIRE(int32_t, help_category_type);  // SymbolDefine::HelpCategory
  WIRE(uint64_t, help_group_id);
  WIRE(std::string, title);
  WIRE(std::string, detail);
};

// One name in the credits.
TABLE(Credit) {
  WIRE(uint64_t, id);
  WIRE(std::string, personal_name);
  WIRE(int32_t, credit_category_type);       // SymbolDefine::CreditCategory
  WIRE(std::string, credit_category_value);  // the role beside the name, in the cast
};

// One tip of the loading screen.
TABLE(Tip) {
  WIRE(uint64_t, id);
  WIRE(std::string, title_name);
  WIRE(std::string, detail);
};

// A background of the tips.
TABLE(TipBackgroudAsset) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, backgroud_asset_id);
};

RECORD(Banner) {
  WIRE(uint64_t, id);
  WIRE(std::string, file_name);
  WIRE(std::string, external_url);
};

RECORD(HelpGroup) {
  WIRE(uint64_t, id);
  WIRE(std::string, title);
};

}  // namespace wire
