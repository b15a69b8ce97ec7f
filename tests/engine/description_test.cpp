/*
 * Checks how a Description lets text reach the members of a component. Guest lists its members in
 * Describe, while Regular marks them with macros. The fixture looks a field up by name, has its
 * type parse the text into the member, and is itself the context that resolves references and
 * collects mistakes. Later tests build on fields filled this way: they call an event whose
 * listeners came from text and copy a whole component.
 */
#include "engine/object/description.h"

#include <gmock/gmock.h>

#include <string>
#include <string_view>
#include <vector>

#include "engine/object/world.h"

namespace engine {
namespace {

using testing::ElementsAre;

enum class Taste { Sweet, Sour = 5 };

// Has fields of several kinds to read and copy. `paid` and `payer` aren't described; they record
// which handlers ran and with what.
class Guest : public Component {
 public:
  // Describes itself as well, so that Copy can reach the friend_ inside a list of orders.
  struct Order {
    std::string dish;
    Ref<Guest> friend_;
    static void Describe(Description& d) {
      d.Field("Dish", &Order::dish);
      d.Field("Friend", &Order::friend_);
    }
  };

  static void Describe(Description& d) {
    d.Field("coins", &Guest::coins);
    d.Field("Taste", &Guest::taste);
    d.Field("At", &Guest::at);
    d.Field("Words", &Guest::words);
    d.Field("Friends", &Guest::friends);
    d.Field("Tables", &Guest::tables);
    d.Field("Orders", &Guest::orders);
    d.Field("Served", &Guest::served);
    // Text reaches mood_ through SetMood, not by writing the member.
    d.Field<&Guest::mood, &Guest::SetMood>("mood");
    d.Handler("OnServed", &Guest::OnServed);
    d.Handler("OnPaid", &Guest::OnPaid);
  }
  const std::string& mood() const { return mood_; }
  void SetMood(std::string_view mood) { mood_ = mood; }
  void OnServed() { paid += 1; }
  void OnPaid(Ref<Object> by, int coins) {
    payer = by;
    paid += coins;
  }

  int coins = 3, paid = 0;
  Taste taste = Taste::Sweet;
  Vec2 at;
  std::vector<std::string> words;
  std::vector<Ref<Object>> friends;
  std::vector<std::vector<Ref<Guest>>> tables;
  std::vector<Order> orders;
  Event<int> served;
  Ref<Object> payer;

 private:
  std::string mood_;
};
COMPONENT(Guest)

class DescriptionTest : public testing::Test, public TextContext {
 protected:
  // The next fixture makes Mint and Anise again, so the old ones must go first.
  void TearDown() override { TheWorld().EndAll(); }

  bool Read(std::string_view field, std::string_view text) { return Read(guest, field, text); }
  bool Read(Component& component, std::string_view field, std::string_view text) {
    const Description::FieldType* found = ClassType::Of(component)->description().FindField(field);
    return found && found->type->read(text, found->In(&component), *this);
  }

  Object& object() const override { return guest.object(); }
  // References start with #, which isn't part of the name: "#Mint" is looked up as "Mint".
  Object* Find(std::string_view reference) override { return TheWorld().Find(reference.substr(1)); }
  bool HasLayout(std::string_view) override { return true; }
  void Mistake(std::string_view text) override { mistakes.emplace_back(text); }

  Guest& guest = Object::Make("Mint").Add<Guest>();
  Guest& other = Object::Make("Anise").Add<Guest>();
  std::vector<std::string> mistakes;
};

// The same class, described with marks.
class Regular : public Component {
 public:
  HANDLER(OnServed) { ++count_; }
  HANDLER(OnPaid, int coins);
  int sum() const { return count_ + coins_; }

 private:
  FIELDS(int, count_, coins_);
  FIELDS(std::vector<std::string>, Words_);
};
COMPONENT(Regular)
void Regular::OnPaid(int coins) {
  coins_ += coins;
}

TEST_F(DescriptionTest, MarkedMembersWorkLikeListedOnes) {
  std::vector<std::string_view> names;
  for (const auto& field : Description::Of<Regular>().fields()) names.push_back(field.name);
  // The names lose their trailing underscore and keep the order of declaration.
  EXPECT_THAT(names, ElementsAre("count", "coins", "Words"));
  auto& regular = Object::Make("Basil").Add<Regular>();
  EXPECT_TRUE(Read(regular, "coins", "7"));
  Event<int> paid;
  paid.Add(regular, "OnServed");
  paid.Add(regular, "OnPaid");
  paid(30);
  // One call of OnServed plus the coins: 1 + 7 + 30. OnServed takes no argument, so the event's 30
  // is dropped for it.
  EXPECT_EQ(regular.sum(), 38);
}

TEST_F(DescriptionTest, ATextIsParsedByTheTypeOfItsField) {
  EXPECT_TRUE(Read("Coins", "12"));
  EXPECT_TRUE(Read("Taste", "Sour"));
  EXPECT_TRUE(Read("At", "3,-4.5"));
  // Bars separate the texts, so the last one leaves an empty third; a space belongs to its text.
  EXPECT_TRUE(Read("Words", "a|b c|"));
  EXPECT_TRUE(Read("Friends", "#Mint #Anise"));
  // Here bars separate the inner lists and spaces the references in them.
  EXPECT_TRUE(Read("Tables", "#Mint #Anise | #Anise"));
  EXPECT_TRUE(Read("mood", "gay"));
  EXPECT_EQ(guest.coins, 12);
  EXPECT_EQ(guest.taste, Taste::Sour);
  EXPECT_EQ(guest.at, (Vec2{3, -4.5f}));
  EXPECT_THAT(guest.words, ElementsAre("a", "b c", ""));
  EXPECT_THAT(guest.friends, ElementsAre(&guest.object(), &other.object()));
  ASSERT_EQ(guest.tables.size(), 2);
  EXPECT_THAT(guest.tables[0], ElementsAre(&guest, &other));
  EXPECT_EQ(guest.mood(), "gay");
  EXPECT_THAT(mistakes, ElementsAre());

  Object::Make("Stone");
  EXPECT_FALSE(Read("Coins", "12x"));
  EXPECT_FALSE(Read("Taste", "Salty"));
  EXPECT_FALSE(Read("Tables", "#Stone"));
  EXPECT_FALSE(Read("Served", "OnLost"));
  // OnPaid wants an object first, and the text gives none in brackets.
  EXPECT_FALSE(Read("Served", "OnPaid"));
  EXPECT_EQ(guest.coins, 12);
  EXPECT_THAT(mistakes,
              ElementsAre("\"12x\" is no whole number", "Taste has no \"Salty\"", "\"#Stone\" has no Guest",
                          "no component has the method \"OnLost\"", "value 1 of the method is missing"));
}

TEST_F(DescriptionTest, EventsCallMethodsByNameWithValuesAndArguments) {
  // Without a reference before it, the method is the guest's own. The argument in brackets comes
  // first, then the event's value: OnPaid(#Mint, 20).
  EXPECT_TRUE(Read("Served", "OnServed #Anise.OnPaid(#Mint)"));
  guest.served(20);
  EXPECT_EQ(guest.paid, 1);
  EXPECT_EQ(other.paid, 20);
  EXPECT_EQ(other.payer, &guest.object());

  // The listener on a destroyed object is skipped, while the guest's still runs.
  other.object().DestroyNow();
  guest.served(20);
  EXPECT_EQ(guest.paid, 2);

  // Set replaces the listeners; added to the old one, this would bring paid to 4.
  guest.served.Set(guest, "OnServed");
  guest.served(20);
  EXPECT_EQ(guest.paid, 3);
}

TEST_F(DescriptionTest, ACopyRefersToItsOwnParts) {
  Guest& copy = Object::Make("Mint(Clone)").Add<Guest>();
  ASSERT_TRUE(Read("Tables", "#Mint #Anise"));
  ASSERT_TRUE(Read("Served", "OnServed"));
  guest.served.Add([](int) { FAIL() << "a copy doesn't get the listeners added in code"; });
  guest.orders = {{"soup", guest}, {"tea", other}};
  Copies copies;
  // Pairs the guest with its copy: references to the guest are redirected to the copy, those to
  // others stay.
  copies.Add(guest, copy);
  Description::Of<Guest>().Copy(static_cast<Component*>(&guest), static_cast<Component*>(&copy), copies);

  EXPECT_THAT(copy.tables[0], ElementsAre(&copy, &other));
  EXPECT_EQ(copy.orders[0].friend_, &copy);
  EXPECT_EQ(copy.orders[1].friend_, &other);
  // The listener read from text is copied and calls the copy's own OnServed.
  copy.served(1);
  EXPECT_EQ(copy.paid, 1);
  EXPECT_EQ(guest.paid, 0);
}

}  // namespace
}  // namespace engine
