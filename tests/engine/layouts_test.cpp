/*
 * Builds object trees from layout text and checks their fields, reported mistakes, placement and
 * reactions to touch, typing and time. Make registers markup under the name "test" and
 * instantiates it; the tests then find objects by name and compare places or state. TeaWindow
 * notes its hooks and handlers in story, which shows what ran and in which order. Places are in
 * units, two to a pixel, so a screen of 320 by 568 spans 640 by 1136 units around the origin.
 * Tests that resize the screen set it back before they end.
 */
#include "engine/ui/layouts.h"

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/log.h"
#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/object/description.h"
#include "engine/ui/animator.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "engine/ui/scroll.h"
#include "engine/ui/slider.h"
#include "engine/ui/text_input.h"
#include "engine/ui/tween.h"
#include "tests/engine/touching.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// A window like those of the game.
class TeaWindow : public Component {
 public:
  // One element of the Guests list. Its own Describe lets a layout fill it from a nested <Guests>
  // element, with a reference to a label and a bound event.
  struct Guest {
    std::string name;
    Ref<Label> label;
    Event<> greeted;
    static void Describe(Description& d) {
      d.Field("Name", &Guest::name);
      d.Field("Label", &Guest::label);
      d.Field("Greeted", &Guest::greeted);
    }
  };

  static void Describe(Description& d) {
    // Optional, since many layouts below use a bare <TeaWindow/>.
    d.Optional("Title", &TeaWindow::title);
    d.Field("Guests", &TeaWindow::guests);
    d.Field("Row", &TeaWindow::row);
    d.Handler("OnTap", &TeaWindow::OnTap);
    d.Handler("OnPick", &TeaWindow::OnPick);
  }

  void OnCreate() override { story.emplace_back("create"); }
  // Tells whether references were filled before the hook ran. A layout without a Title also gives
  // "too early", so tests with a bare <TeaWindow/> clear the story, compare its size or read its
  // last entry.
  void OnEnable() override { story.emplace_back(title ? "enable" : "too early"); }
  void OnLayout() override { story.emplace_back("layout"); }
  void OnTap() { story.emplace_back("tap"); }
  // Takes the arguments written in the layout: "OnPick(#Row2,3)" arrives as the object Row2 and 3
  // and is noted as "Row2 3".
  void OnPick(Ref<Object> what, int count) { story.push_back(fmt::format("{} {}", what->name(), count)); }

  Ref<Label> title;
  std::vector<Guest> guests;
  Template row;
  std::vector<std::string> story;
};
COMPONENT(TeaWindow)

// Relies on its layout.
class TeaTray : public Component {
 public:
  static void Describe(Description& d) {
    d.Field("LblCup", &TeaTray::LblCup_);
    d.Field("Next", &TeaTray::Next_);
  }
  // Uses the label without a check, as Next() does with its reference. Both rely on absent fields
  // being filled with usable replacements when the layout is instantiated.
  void Pour(std::string_view tea) { LblCup_->SetText(tea); }
  TeaTray& Next() { return *Next_; }

 private:
  Ref<Label> LblCup_;
  Ref<TeaTray> Next_;
};
COMPONENT(TeaTray)

class TeaButton : public Button {};
COMPONENT(TeaButton)

class LayoutsTest : public TouchingTest {
 protected:
  // Uses the same name on each call, so new markup takes the place of the old, and mistakes are
  // reported as being in test.xml.
  static Object& Make(std::string xml) {
    AddLayout("test", std::move(xml));
    return Instantiate("test");
  }
  // Gives the place in the world, not relative to the parent. The name must exist below root,
  // because the result of Find is used unchecked.
  static Vec2 PlaceOf(Object& root, std::string_view name) { return root.Find(name)->WorldPosition().xy(); }
};

TEST_F(LayoutsTest, MakesObjectsComponentsAndFields) {
  // A part with parameters and their defaults. Expressions in braces are calculated when it is
  // used: with the default width of 100 the label stands at 10 - 100/2 = -40.
  AddLayout("parts/tea_row", R"xml(<part text="" width="100" click="">
    <object size="{width},40">
      <button click="{click}"/>
      <label name="Name" at="{10-width/2},0" pivot="left" text="{text}"/>
    </object></part>)xml");
  // The references point forward, to objects that come later in the markup, so they can be
  // resolved only once the whole tree exists. Row names the layout itself, which is allowed
  // because a Template is not built along with its window.
  Object& window = Make(R"xml(<panel layer="TopLayer" panel-depth="4">
    <TeaWindow Title="#Title" Row="test"><Guests Name="Mint" Label="#Row2/Name" Greeted="OnPick(#Row2,3)"/><Guests/></TeaWindow>
    <label name="Title" at="0,100" text="お茶\nの時間" colour="red" depth="2"/>
    <object at="10,20" scale="2" depth="5">
      <use part="tea_row" name="Row1" text="いちご" click="OnTap"/>
      <use part="tea_row" name="Row2" at="0,-50" text="ミント" click="OnPick(#this,7)"><set name="Name" font="30"/></use>
    </object>
    <sample><sprite picture="nothing"/></sample></panel>)xml");
  EXPECT_EQ(window.name(), "test(Clone)");
  EXPECT_EQ(window.Get<Panel>()->Order(), (PanelOrder{Layer::TopLayer, 0, 4}));
  TeaWindow& tea = *window.Get<TeaWindow>();
  // All three hooks have run by the time Make returns, before any frame.
  EXPECT_THAT(tea.story, ElementsAre("create", "enable", "layout"));
  EXPECT_EQ(tea.title->text(), "お茶\nの時間");
  EXPECT_EQ(tea.title->depth(), 2);
  ASSERT_EQ(tea.guests.size(), 2);
  const Label& mint = *tea.guests[0].label;
  EXPECT_EQ(mint.text(), "ミント");
  EXPECT_EQ(mint.font(), 30);
  // The label gives no depth of its own and takes the 5 of the object around the rows.
  EXPECT_EQ(mint.depth(), 5);
  // The outer object at (10,20) doubles what is inside it. The label's x of -40 becomes -80, and
  // the row's y of -50 becomes -100.
  EXPECT_EQ(mint.object().WorldPosition().xy(), (Vec2{10 - 80, 20 - 100}));

  tea.story.clear();
  app->Step();
  // Row1 is 100 by 40, doubled to 200 by 80 around (10,20), so this tap hits it. The next one hits
  // Row2, centred on (10,-80).
  Tap({60, 20});
  Tap({60, -80});
  tea.guests[0].greeted();
  EXPECT_THAT(tea.story, ElementsAre("tap", "Row2 7", "Row2 3"));

  // A copy is independent of the original.
  tea.title->SetText("Now");
  Object& copy = Instantiate(window);
  // The copy lies exactly over the original. Without its Row1 the original can't take the tap
  // meant for the copy.
  window.Find("Row1")->DestroyNow();
  TeaWindow& other = *copy.Get<TeaWindow>();
  EXPECT_EQ(copy.name(), "test(Clone)(Clone)");
  EXPECT_EQ(other.title->text(), "Now");
  // References inside the copied tree lead to the copy's own objects, not back to the original's.
  EXPECT_EQ(other.title, copy.Find("Title")->Get<Label>());
  EXPECT_EQ(other.guests[0].label, copy.Find("Row2")->Find("Name")->Get<Label>());
  other.story.clear();
  app->Step();
  Tap({60, 20});
  other.guests[0].greeted();
  EXPECT_THAT(other.story, ElementsAre("tap", "Row2 3"));
}

TEST_F(LayoutsTest, ADisabledButtonIgnoresTaps) {
  // The handler name is looked up beyond the button's own object: OnTap belongs to the TeaWindow
  // on the root.
  Object& window =
      Make("<object><TeaWindow/><object size='40,40'><button click='OnTap' enabled='no'/></object></object>");
  const TeaWindow& tea = *window.GetBelow<TeaWindow>();
  const size_t before = tea.story.size();
  app->Step();
  Tap({});
  EXPECT_EQ(tea.story.size(), before);
  window.GetBelow<Button>()->SetEnabled(true);
  Tap({});
  EXPECT_EQ(tea.story.back(), "tap");
}

TEST_F(LayoutsTest, ReportsEveryKindOfMistakeAndContinues) {
  // With text='1' the font becomes 2, while text='a' can't be calculated. That mistake is reported
  // at the place of use, with the place inside the part in brackets.
  AddLayout("parts/tea_part",
            "<part text=''>\n<label text='{text}' font='{text+1}' colour='{colour}'/></part>");
  AddLayout("tea/round", "<object><use layout='tea/round'/></object>");
  AddLayout("tea/broken", "<object>\n<sprite></object>");
  const std::pair<const char*, const char*> mistakes[] = {
      {"<use part='tea_pot'/>", "test.xml:3: no part \"tea_pot\""},
      {"<use layout='tea/pot'/>", "test.xml:3: no layout \"tea/pot\""},
      {"<use layout='tea/round'/>", "tea/round.xml:1: \"tea/round\" contains itself"},
      {"<use layout='tea/broken'/>", "tea/broken.xml:2: unreadable"},
      {"<use part='tea_part' text='1' colour='red' tea='x'/>",
       "test.xml:3: part \"tea_part\" has no parameter \"tea\""},
      {"<use part='tea_part' text='a'/>", "test.xml:3: {text+1} can't be calculated (parts/tea_part.xml:2)"},
      {"<pot/>", "test.xml:3: unknown element <pot>"},
      {"<TeaPot/>", "test.xml:3: no class TeaPot"},
      {"<sprite class='TeaWindow'/>", "test.xml:3: TeaWindow is not built on <sprite>"},
      {"<label tea='x'/>", "test.xml:3: <label> has no \"tea\""},
      {"<label font='big'/>", "test.xml:3: \"big\" is no number"},
      {"<object at='1;2'/>", "test.xml:3: \"1;2\" is no pair"},
      {"<sprite picture='tea pot'/>", "test.xml:3: nobody has drawn \"tea pot\""},
      {"<TeaWindow Title='#Pot'/>", "test.xml:3: no object \"#Pot\""},
      {"<TeaWindow Title='#this'/>", "test.xml:3: \"#this\" has no Label"},
      {"<TeaWindow Row='tea/pot'/>", "test.xml:3: no layout \"tea/pot\""},
      {"<TeaWindow><Cups/></TeaWindow>", "test.xml:3: TeaWindow has no \"Cups\""},
      {"<button click='OnPour'/>", "test.xml:3: no component has the method \"OnPour\""},
      {"<button click='OnPick(#this)'/>", "test.xml:3: value 2 of the method is missing"},
      {"<texture/>", "test.xml:3: <texture> needs a size"},
  };
  for (const auto& [xml, mistake] : mistakes) {
    // The faulty element stands on the third line, which is why the messages say test.xml:3. The
    // TeaWindow before it provides OnPick for the case with a missing value.
    AddLayout("test",
              fmt::format("<object>\n<TeaWindow/>\n{}\n<label name='Last' text='there'/></object>", xml));
    const std::vector<std::string> found = CheckLayout("test");
    // One mistake may bring others with it, so the expected message only has to be among those
    // found, of which there may be at most three.
    EXPECT_THAT(found, testing::Contains(HasSubstr(mistake))) << xml;
    EXPECT_LE(found.size(), 3) << xml;
  }
  std::vector<std::string> log;
  // Listens only while it exists, so it is created before the layout is instantiated. It writes to
  // log, which is declared first and outlives it.
  const base::LogListener listener([&](base::LogLevel, std::string_view line) { log.emplace_back(line); });
  // Instantiating logs the mistake and goes on: the label after the faulty sprite still exists.
  EXPECT_EQ(Make("<object>\n<sprite picture='tea cup'/><label name='Last' text='there'/></object>")
                .Find("Last")
                ->Get<Label>()
                ->text(),
            "there");
  EXPECT_THAT(log, ElementsAre("test.xml:2: nobody has drawn \"tea cup\""));
}

TEST_F(LayoutsTest, MissingPartsAreReportedAndReplaced) {
  std::vector<std::string> log;
  const base::LogListener listener([&](base::LogLevel, std::string_view line) { log.emplace_back(line); });
  AddLayout("test", "<object>\n<TeaTray/><label name='Sugar' text='two'/></object>");
  TeaTray& tray = *InstantiateAs<TeaTray>("test");
  tray.Pour("mint");
  // The replacement for Next has a usable Next and label of its own, and using them adds nothing
  // to the log.
  tray.Next().Next().Pour("ginger");
  EXPECT_EQ(PartOf<Label>(tray.object(), "Sugar").text(), "two");
  PartOf<Label>(tray.object(), "Milk").SetText("none");
  // An unknown layout still gives an object, named just "(Clone)", and a TeaTray that can be used.
  // Both gaps are logged.
  InstantiateAs<TeaTray>("Tea/Nowhere")->Pour("nothing");
  Wait(1);
  EXPECT_THAT(log, ElementsAre("test.xml:2: TeaTray lacks its LblCup", "test.xml:2: TeaTray lacks its Next",
                               "test(Clone) lacks its Milk", "there is no layout \"Tea/Nowhere\"",
                               "(Clone) lacks its TeaTray"));
}

TEST_F(LayoutsTest, PlacesGridsAndAnchors) {
  Object& root = Make(R"xml(<object>
    <grid cell="100,50" across="2" pivot="top">
      <object name="a"/><object name="hidden" active="no"/><object name="b"/><object name="c"/></grid>
    <grid cell="100,50" across="2" flow="pages">
      <object/><object/><object/><object name="d"/><object name="e"/></grid>
    <object name="corner" anchor="bottom-right" at="-20,10"/></object>)xml");
  // Two columns of 100 centred on the pivot lie at x = -50 and 50. The inactive child takes no
  // cell; otherwise b would stand where c is.
  EXPECT_EQ(PlaceOf(root, "a"), (Vec2{-50, 0}));
  EXPECT_EQ(PlaceOf(root, "b"), (Vec2{50, 0}));
  EXPECT_EQ(PlaceOf(root, "c"), (Vec2{-50, -50}));
  // Pages hold two by two cells here. The fourth child ends the first page at (100,-50), and the
  // fifth opens the next one at x = 200.
  EXPECT_EQ(PlaceOf(root, "d"), (Vec2{100, -50}));
  EXPECT_EQ(PlaceOf(root, "e"), (Vec2{200, 0}));
  // The right edge is at 320 and the bottom at -568, so the offset gives 320 - 20 and -568 + 10.
  // At a height of 700 pixels the bottom is at -700, which gives -690.
  EXPECT_EQ(PlaceOf(root, "corner"), (Vec2{300, -558}));
  TheScreen().Resize(320, 700);  // higher: bottom and top move apart
  app->Step();
  EXPECT_EQ(PlaceOf(root, "corner"), (Vec2{300, -690}));
  TheScreen().Resize(320, 568);
}

TEST_F(LayoutsTest, ListsGrowWithTheWindow) {
  Object& root = Make(R"xml(<object>
    <sprite name="frame" size="100,200"><grow/></sprite>
    <panel name="list" at="0,10" clip="100,200"><scroll/><grow/>
      <sprite name="row" at="0,50" size="100,100"/><sprite at="0,-350" size="100,700"/></panel></object>)xml");
  const auto* scroll = root.Find("list")->Get<Scroll>();
  TheScreen().Resize(320, 700);  // 264 units higher
  app->Step();
  // The 132 extra pixels are 264 units: 200 + 264 = 464.
  EXPECT_EQ(root.Find("frame")->Get<Sprite>()->size(), (Vec2{100, 464}));
  // Half of the 264 is added above, and the content keeps to the top edge: 10 + 50 + 132 = 192.
  EXPECT_EQ(PlaceOf(root, "row"), (Vec2{0, 192}));
  const Rect window = scroll->Window();
  // The lower edge goes down by the other half: 10 - 100 - 132 = -222.
  EXPECT_EQ(scroll->object().position().y + window.y, -222);
  EXPECT_EQ(window.height, 464);
  EXPECT_EQ(scroll->Value(), 0);
  TheScreen().Resize(320, 568);
  app->Step();
  // Shrinking takes the row back to 10 + 50, so the shifts don't add up over several resizes.
  EXPECT_EQ(PlaceOf(root, "row"), (Vec2{0, 60}));
}

TEST_F(LayoutsTest, BackgroundsCoverHigherWindows) {
  Object& root =
      Make(R"xml(<object><sprite name="ground" size="900,1136" scale="1.06"><cover/></sprite></object>)xml");
  const Object& ground = *root.Find("ground");
  TheScreen().Resize(320, 710);  // a quarter higher
  app->Step();
  // 710 / 568 = 1.25 multiplies the scale from the layout. The second resize must give 1.06 again,
  // so the factor applies to that original scale, not to the current one.
  EXPECT_FLOAT_EQ(ground.scale().y, 1.06f * 1.25f);
  TheScreen().Resize(320, 568);
  app->Step();
  EXPECT_FLOAT_EQ(ground.scale().y, 1.06f);
}

TEST_F(LayoutsTest, AListMakesRoomOnlyForItsScrollBar) {
  Object& root = Make(R"xml(<object>
    <object name="bar"><slider knob="#knob" vertical="yes"/><sprite name="knob" size="10,10"/></object>
    <panel name="list" at="-12,0" clip="100,200"><scroll bar="#bar"/>
      <sprite name="row" at="0,50" size="100,100"/><sprite name="rest" at="0,-350" size="100,700"/></panel></object>)xml");
  app->Step();
  // The content is 800 high in a window of 200, so the bar is needed and the list stays at the -12
  // of its layout.
  EXPECT_EQ(PlaceOf(root, "row"), (Vec2{-12, 50}));
  root.Find("rest")->SetActive(false);
  // Reset measures the content anew. With 100 of 200 filled the bar is not needed, and the list
  // moves to the centre at once, without a frame.
  root.Find("list")->Get<Scroll>()->Reset();
  EXPECT_EQ(PlaceOf(root, "row"), (Vec2{0, 50}));
  root.Find("rest")->SetActive(true);
  root.Find("list")->Get<Scroll>()->Reset();
  EXPECT_EQ(PlaceOf(root, "row"), (Vec2{-12, 50}));
}

TEST_F(LayoutsTest, AListThatFitsFromTheBeginningHasNoScrollBar) {
  Object& root = Make(R"xml(<object><object name="bar"><slider/></object>
    <panel clip="100,200"><scroll bar="#bar"/><sprite at="0,50" size="100,100"/></panel></object>)xml");
  // Checked before any frame runs, so the bar doesn't flash up when the layout appears.
  EXPECT_EQ(root.Find("bar")->TotalAlpha(), 0);
}

TEST_F(LayoutsTest, TweensAndAnimatorsRunWhenShown) {
  Object& root = Make(R"xml(<object>
    <TeaWindow/>
    <object name="slide"><tween kind="position" from="0,0" to="100,0" time="1" end="OnTap"/></object>
    <object name="bell"/>
    <animator start="Wait">
      <state name="Wait" time="1" loop="yes"/>
      <state name="Ring" time="0.5" next="Rest"><move of="#bell" turn="0:0 0.4:40" at="0:5,5"/><call at="0.25" do="OnTap"/></state>
      <state name="Rest"/>
      <go to="Ring" when="Called"/><go from="Rest" to="Wait" when="Guests=2"/>
    </animator></object>)xml");
  TeaWindow& tea = *root.Get<TeaWindow>();
  Animator& animator = *root.Get<Animator>();
  tea.story.clear();
  Wait(30);
  // 30 frames are half of the tween's second. After 60 more it has passed its end, where it stays
  // at 100 and has called OnTap once.
  EXPECT_NEAR(PlaceOf(root, "slide").x, 50, 0.1f);
  Wait(60);
  EXPECT_EQ(PlaceOf(root, "slide").x, 100);
  EXPECT_THAT(tea.story, ElementsAre("tap"));
  // The share goes on counting in a looped state: 90 frames of a state lasting 1 s make 1.5.
  EXPECT_NEAR(animator.Share(), 1.5f, 0.01f);

  animator.SetTrigger("Called");
  // One frame to enter the state and 12 in it, 0.2 s, which is half of the way from 0 to 40
  // degrees in 0.4 s.
  Wait(1 + 12);
  EXPECT_EQ(animator.state(), "Ring");
  EXPECT_NEAR(root.Find("bell")->turn().z, 20, 0.1f);
  animator.SetEnabled(false);
  Wait(30);
  EXPECT_NEAR(root.Find("bell")->turn().z, 20, 0.1f);
  animator.SetEnabled(true);
  // Continues from 0.2 s, since the disabled frames didn't count. It passes the call at 0.25 s and
  // the end at 0.5 s, and goes on to Rest, which leaves the bell at 40.
  Wait(30);
  EXPECT_EQ(animator.state(), "Rest");
  EXPECT_EQ(root.Find("bell")->turn().z, 40);
  EXPECT_THAT(tea.story, ElementsAre("tap", "tap"));
  animator.SetNumber("Guests", 2);
  Wait(1);
  EXPECT_EQ(animator.state(), "Wait");

  root.SetActive(false);
  root.SetActive(true);
  // Showing the object again restarts its tween from the beginning, before the next frame.
  EXPECT_EQ(PlaceOf(root, "slide").x, 0);
}

TEST_F(LayoutsTest, InputFieldsAcceptTyping) {
  Object& root = Make(R"xml(<object><TeaWindow/>
    <object size="200,50"><input label="#name" hint="なまえ" limit="5" change="OnTap"/><label name="name"/></object></object>)xml");
  TeaWindow& tea = *root.Get<TeaWindow>();
  TextInput& input = *root.GetBelow<TextInput>();
  Label& label = *root.GetBelow<Label>();
  EXPECT_EQ(label.text(), "なまえ");
  Wait(1);
  Tap({});
  EXPECT_TRUE(input.IsSelected());
  tea.story.clear();
  // Text still being composed shows in the label but doesn't call change: only two calls are
  // counted at the end, one for the typing and one for the erasing.
  TheInput().FeedComposition("みん", 2);
  Wait(1);
  EXPECT_EQ(label.text(), "みん");
  TheInput().FeedComposition("", 0);
  TheInput().Feed(Typed{"[b]ミント"});
  Wait(1);
  // Only five of the six typed units fit. The brackets are kept as plain text, not taken as
  // markup.
  EXPECT_EQ(input.value(), "[b]ミン");
  // The caret goes before the last character, so Erase removes ミ and four units remain.
  TheInput().Feed(Typed{"", Key::Left});
  TheInput().Feed(Typed{"", Key::Erase});
  TheInput().Feed(Typed{"🍓"});  // two units: no room
  Wait(1);
  EXPECT_EQ(label.text(), "[b]ン");
  EXPECT_EQ(tea.story.size(), 2);
  Tap({0, 200});
  EXPECT_FALSE(input.IsSelected());
}

TEST_F(LayoutsTest, ChoicesOpenAsAList) {
  Object& root = Make(R"xml(<panel><TeaWindow/>
    <object size="200,50"><popuplist items="ミント|いちご|ゆず" value="ミント" change="OnTap" label="#now"/><label name="now"/></object></panel>)xml");
  PopupList& list = *root.GetBelow<PopupList>();
  Wait(1);
  Tap({});
  ASSERT_TRUE(list.IsOpen());
  EXPECT_NE(TheWorld().Find("Drop-down List"), nullptr);
  Wait(20);
  // The field ends 25 below the centre, and the other 89 units reach into the second entry of the
  // open list.
  Tap({0, -25 - 14 - 75});
  EXPECT_FALSE(list.IsOpen());
  EXPECT_EQ(list.Index(), 1);
  EXPECT_EQ(root.Find("now")->Get<Label>()->text(), "いちご");
  EXPECT_EQ(root.Get<TeaWindow>()->story.back(), "tap");
  Wait(1);
  Tap({});
  // A tap outside closes the list and keeps the earlier choice.
  Tap({0, 200});
  EXPECT_FALSE(list.IsOpen());
  EXPECT_EQ(list.Index(), 1);
}

TEST_F(LayoutsTest, SlidersFollowTheFinger) {
  Object& root = Make(R"xml(<object size="200,40"><slider fill="#fill" knob="#knob" max="10" steps="1"/>
    <sprite name="fill" at="-100,0" pivot="left" picture="white" size="200,20"/><object name="knob" at="0,3"/></object>)xml");
  Slider& slider = *root.Get<Slider>();
  std::vector<float> values;
  slider.change.Add([&](float value) { values.push_back(value); });
  Wait(1);
  // The finger stops at (33 + 100) / 200 = 0.665 of the width, 6.65 of 10, which is rounded to the
  // step 7. Touching the left end reports nothing, as the value is 0 already.
  Drag({-100, 0}, {33, 0}, 1);
  EXPECT_THAT(values, ElementsAre(7));
  // 0.7 of 200 is 140, and the knob stands at the end of the fill: -100 + 140 = 40.
  EXPECT_EQ(root.Find("fill")->Get<Sprite>()->size().x, 140);
  EXPECT_NEAR(root.Find("knob")->position().x, 40, 0.01f);
  // The finger is still down after Drag and is lifted here.
  Feel(Touch::Phase::Ended, {33, 0});
}

}  // namespace
}  // namespace engine
