/*
 * Looks up a message by its key and fills its numbered places; an unknown key is returned itself.
 */
#include "state/tables/localize_text.h"

#include <utility>

#include "base/text.h"
#include "state/tables/master.h"
#include "wire/structures/master_texts.h"

namespace state {

std::string LocalizeText::Fill(std::string_view key, const std::vector<std::string>& values) {
  const std::string name(key);
  const auto* row = master::Find(&wire::LocalizeDialogSystemMessage::_localize_key, name);
  if (!row) return name;
  std::string text = row->_message;
  for (size_t i = 0; i < values.size(); ++i) {
    // The doubled braces make {0} for i = 0. Values go in one after another, so a {1} inside the
    // first is replaced as well.
    text = base::Replace(std::move(text), fmt::format("{{{}}}", i), values[i]);
  }
  return text;
}

}  // namespace state
