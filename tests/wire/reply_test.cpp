// Parsing replies and packed rows.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "tests/wire/random_record.h"
#include "tests/wire/same.h"
#include "wire/json.h"
#include "wire/master_file.h"
#include "wire/packed.h"
#include "wire/records.h"
#include "wire/text.h"

namespace wire {
namespace {

using testing::HasSubstr;
using testing::IsEmpty;
using testing::Optional;

// Sends three random records of each type through every pair of writer and reader used here and
// expects equal records back. The seed is fixed, so a failure can be repeated.
TEST(Records, SurviveWritingAndReading) {
  RandomRecords random(7);
  for (const Type& type : AllTypes()) {
    const std::vector<AnyRecord> records = {random.Make(type), random.Make(type), random.Make(type)};
    std::string fault;
    // A failed ASSERT leaves only this lambda, so the other formats are still tried. The argument
    // is read before the body runs, so fault already holds the reader's message.
    const auto expect_same = [&](const std::optional<std::vector<AnyRecord>>& read) {
      ASSERT_TRUE(read) << type.Name() << ": " << fault;
      ASSERT_EQ(read->size(), records.size());
      for (size_t i = 0; i < records.size(); ++i) {
        EXPECT_TRUE(Same(type, records[i].get(), (*read)[i].get())) << type.Name() << WriteJson({records[i]});
      }
    };
    expect_same(ReadJson(type, WriteJson(records), &fault));
    expect_same(Unpack(type, Pack(records), &fault));
    // ReadReply isn't told the type but finds it by class_code, so only types with the role of a
    // reply can take this way.
    if (type.Role() == Role::Reply) expect_same(ReadReply(WriteReply(records), &fault));
  }
}

// The text of a field after reading a value in a reply; nothing if the value makes the reply invalid.
struct Conversion {
  const Type& type;
  const char* key;
  // Raw JSON that is pasted in as it stands, so a string brings its own quotes.
  const char* value;
  std::optional<std::string> read;
};

// Pins down which JSON values each kind of field takes. Numbers are refused outside the range of
// the field and never read from strings, null gives the zero value, and halves go to the even
// neighbour: 2.5 becomes 2 and 3.5 becomes 4. That is why 2147483647.5 is refused, as it would
// round to 2147483648. Text that is no time gives the earliest time, but a number in place of a
// time is an error.
TEST(Reply, ConvertsStrictly) {
  const Type& food = TypeOf<UserFood>();
  const Type& effect = TypeOf<FurnitureEffect>();
  const Type& cooking = TypeOf<UserCooking>();
  const Type& assist = TypeOf<UserAssistableDetail>();
  const Conversion conversions[] = {
      {food, "id", "18446744073709551615", "18446744073709551615"},
      {food, "id", "-1", {}},
      {food, "id", "18446744073709551616", {}},
      {food, "id", "\"7\"", {}},
      {food, "id", "true", {}},
      {food, "id", "null", "0"},
      {food, "id", "[]", {}},
      {food, "id", "{}", {}},
      {food, "num", "2.5", "2"},
      {food, "num", "3.5", "4"},
      {food, "num", "-2147483648", "-2147483648"},
      {food, "num", "2147483648", {}},
      {food, "num", "2147483647.5", {}},
      {food, "num", "1e300", {}},
      {effect, "effect_value", "3", "3"},
      {effect, "effect_value", "0.1", "0.1"},
      {effect, "detail", "12", "12"},
      {effect, "detail", "0.5", "0.5"},
      {effect, "detail", "false", {}},
      {cooking, "cooking_time_short", "90", "90"},
      {cooking, "cooking_time_short", "4294967296", {}},
      {cooking, "cooking_time_short", "\"90\"", {}},
      {cooking, "cooking_time_short", "true", {}},
      {cooking, "cooking_end_time", "\"2016-04-01 12:00:00\"", "2016-04-01 12:00:00"},
      {cooking, "cooking_end_time", "\"soon\"", "0001-01-01 00:00:00"},
      {cooking, "cooking_end_time", "1459512000", {}},
      {cooking, "cooking_end_time", "1.5", {}},
      {TypeOf<UserCard>(), "new_badge", "5", "True"},
      {TypeOf<UserCard>(), "new_badge", "0.0", "False"},
      {TypeOf<UserCard>(), "new_badge", "\"true\"", {}},
      {assist, "daily_assistable_id_list", "[3, null, 4.0]", "3,0,4"},
      {assist, "daily_assistable_id_list", "[\"3\"]", {}},
      {assist, "daily_assistable_id_list", "[[3]]", {}},
      {assist, "daily_assistable_id_list", "3", {}},
      {TypeOf<ResponseCookingSet>(), "user_food_list", "[{\"id\":1},null,{}]", "2"},
      {TypeOf<ResponseCookingSet>(), "user_food_list", "[1]", {}},
      {TypeOf<ResponseCookingSet>(), "user_food_list", "{}", {}},
      {TypeOf<ResponseCookingSet>(), "user_cooking_data", "[]", {}},
  };
  for (const auto& [type, key, value, expected] : conversions) {
    // Doubled braces are literal ones in fmt: the key id with the value -1 gives [{"id":-1}].
    const auto read = ReadJson(type, fmt::format("[{{\"{}\":{}}}]", key, value));
    // Find is dereferenced unchecked, so each key in the table must exist in its type.
    const auto text = read ? std::optional(TextOf(*type.Find(key), read->front().get())) : std::nullopt;
    EXPECT_EQ(text, expected) << key << " from " << value;
  }
}

// Of the four elements the one with class_code 999 is left out, and the class_code inside its
// nested object doesn't count. The others keep their order, and a class_code may also be a string,
// as in "1301".
TEST(Reply, HoldsTheKnownRecordsInTheirOrder) {
  const auto read = ReadReply(R"([
      {"class_code": 1, "response_code": 0, "message": "", "server_datetime": "2016-04-01 12:00:00", "new": [{}]},
      {"class_code": 999, "what": {"class_code": 1}},
      {"user_food_list": [{"id": 5}], "user_dish_list": [], "class_code": "1301"},
      {"class_code": 1301}])");
  ASSERT_TRUE(read);
  ASSERT_EQ(read->size(), 3);
  EXPECT_EQ((*read)[0].As<ResponseBaseBase>()->_server_datetime.Text(), "2016-04-01 12:00:00");
  const auto cooking = (*read)[1].As<ResponseCookingSet>();  // although its class_code came last
  ASSERT_TRUE(cooking);
  EXPECT_EQ(cooking->_user_food_list[0]->_id, 5);
  EXPECT_TRUE(cooking->_user_dish_list);  // present, but empty
  // A list that the reply doesn't mention stays absent, unlike the empty one above.
  EXPECT_FALSE((*read)[2].As<ResponseCookingSet>()->_user_dish_list);
  // As gives nothing if the record is of another type.
  EXPECT_FALSE((*read)[1].As<ResponseCookingGet>());
}

// An empty list is a valid reply without records. Otherwise one bad element spoils the whole
// reply, even after good ones: an element that is no object, or a class_code that is missing,
// negative, null or an object.
TEST(Reply, IsAcceptedWholeOrNotAtAll) {
  EXPECT_THAT(ReadReply("[]"), Optional(IsEmpty()));
  // Two million open brackets would exhaust the stack of a parser that calls itself for each
  // level; here they must simply be refused.
  std::string brackets(2'000'000, '[');
  // The elements of a braced list in a for loop must share one type, hence the explicit strings.
  for (std::string text : {std::string(), std::string("null"), std::string("{}"), std::string("<html>"),
                           std::string("[{\"class_code\":1}"), std::string("[{\"class_code\":1}] more"),
                           std::string("[{\"class_code\":1},5]"), std::string("[[]]"), std::string("[{}]"),
                           std::string("[{\"response_code\":0}]"), std::string("[{\"class_code\":-1}]"),
                           std::string("[{\"class_code\":{}}]"), std::string("[{\"class_code\":null}]"),
                           brackets, "[{\"class_code\":1,\"x\":" + brackets}) {
    EXPECT_FALSE(ReadReply(text)) << text.substr(0, 80);
  }
  std::string fault;
  // The message names the type and the field at fault, even for a record nested in a reply.
  EXPECT_FALSE(ReadReply(R"([{"class_code":1301,"user_food_list":[{"num":"many"}]}])", &fault));
  EXPECT_THAT(fault, HasSubstr("UserFood.num"));
}

// Writes a thousand rows, then changes or cuts the file at its start, near it, in the middle and
// at its end. The reader must refuse each of these files instead of returning the rows that are
// still intact.
TEST(MasterFile, IsReadCompletelyOrNotAtAll) {
  RandomRecords random(5);
  const Type& table = TypeOf<Dish>();
  std::vector<AnyRecord> rows;
  for (int i = 0; i < 1000; ++i) rows.push_back(random.Make(table));
  const std::string bytes = WriteMasterFile(rows);
  const auto read = ReadMasterFile(table, bytes);
  ASSERT_TRUE(read);
  ASSERT_EQ(read->size(), rows.size());
  EXPECT_TRUE(Same(table, read->back().get(), rows.back().get()));
  for (const size_t place : {size_t{0}, size_t{9}, bytes.size() / 2, bytes.size() - 1}) {
    std::string damaged = bytes;
    // Flips a single bit, so the length stays right and only the content is wrong.
    damaged[place] ^= 4;
    EXPECT_FALSE(ReadMasterFile(table, damaged)) << place;
    // Place 0 leaves an empty file, and the last place a file that lacks just one byte.
    EXPECT_FALSE(ReadMasterFile(table, bytes.substr(0, place))) << place;
  }
}

TEST(Packed, KeysAreNormalisedAndUnique) {
  // Builds MessagePack by hand with headers of one byte. This works for up to 15 keys of up to 31
  // bytes and values from 0 to 127; anything larger would run into the codes of other types.
  const auto pack = [](std::vector<std::pair<std::string, int>> keys) {
    std::string bytes = "\x91";  // a list of one map
    bytes += static_cast<char>(0x80 + keys.size());
    for (const auto& [key, value] : keys) {
      bytes += static_cast<char>(0xa0 + key.size()) + key + static_cast<char>(value);
    }
    return bytes;
  };
  const Type& food = TypeOf<UserFood>();
  // Spaces and tabs around a key are dropped, and an unknown key is skipped.
  const auto read = Unpack(food, pack({{" num\t", 3}, {"other", 4}}));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->front().As<UserFood>()->_num, 3);
  // Both keys are num once trimmed, and a repeated key is refused even with an equal value.
  EXPECT_FALSE(Unpack(food, pack({{"num", 3}, {"num ", 3}})));
  // The same holds for keys that the type doesn't know.
  EXPECT_FALSE(Unpack(food, pack({{"other", 3}, {" other", 3}})));
  // Nothing may follow the list.
  EXPECT_FALSE(Unpack(food, pack({{"num", 3}}) + "x"));
  // The full text has 7 bytes; the first 5 end inside the key, after "nu".
  EXPECT_FALSE(Unpack(food, pack({{"num", 3}}).substr(0, 5)));
  EXPECT_FALSE(Unpack(food, "\x91\x81\x01\x01"));  // a number as key
}

}  // namespace
}  // namespace wire
