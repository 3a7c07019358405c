/*
 * These tests cover the animated heroes and the effects. Each starts with one hero whose finished
 * and ended animations are noted in told, and moves time on by app.advance. What can't be read
 * from the model is judged by comparing screenshots. The last tests walk through the tables of the
 * look and watch lines, where the engine complains about what it can't show.
 */
#include <sstream>

#include "TestApp.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "look/Effect.h"
#include "look/Model.h"
#include "look/heroes/Appearance.h"

namespace {
struct ModelTest : SceneFixture {
    Ref<Model> hero = Model::create(12031, SceneObject::root());
    std::vector<std::string> told;

    ModelTest() {
        hero->object().setPosition({960, 800});
        // A plain name notes a run that came to its end; a name with "-" notes that the animation
        // was left. One that repeats gives several of the first and one of the second.
        hero->onComplete(
            Callback<const std::string&>(this, [this](const auto& name) { told.push_back(name); }));
        hero->onEnd(
            Callback<const std::string&>(this, [this](const auto& name) { told.push_back("-" + name); }));
    }
    std::string picture() {
        const auto path = folder / "hero.png";
        EXPECT_TRUE(app.shoot(path));
        // The bytes of the file are compared, so one changed pixel is enough to tell two pictures
        // apart.
        return *readFile(path);
    }
};

TEST_F(ModelTest, PlaysOneAfterTheOtherAndTellsOfEachEnd) {
    hero->play("Attack");
    hero->queue("Victory");
    hero->queue("Stand", true);
    // Long enough for Attack and Victory, but too short for a full run of Stand, which therefore
    // isn't in told yet.
    app.advance(4);
    EXPECT_EQ(hero->playing(), "Stand");
    EXPECT_EQ(told, (std::vector<std::string>{"Attack", "-Attack", "Victory", "-Victory"}));
    told.clear();
    app.advance(7.2);  // two breaths
    // An empty name ends the repeating Stand, hence the single "-Stand" after two runs.
    hero->play("");
    hero->play("Death");
    app.advance(2);
    EXPECT_EQ(hero->playing(), "");
    EXPECT_EQ(told, (std::vector<std::string>{"Stand", "Stand", "-Stand", "Death", "-Death"}));
}

TEST_F(ModelTest, AListenerMayPlayOnOrEndTheHero) {
    // Both calls come from inside the model's own notice: Hit starts Victory, and the end of
    // Victory destroys the hero who is just telling of it. The reference must then be empty.
    hero->onEnd(Callback<const std::string&>(this, [this](const std::string& name) {
        if (name != "Victory") hero->play("Victory");
        if (name == "Victory") hero->object().destroyNow();
    }));
    hero->play("Hit");
    app.advance(1);
    EXPECT_EQ(hero->playing(), "Victory");
    app.advance(1);
    EXPECT_FALSE(hero);
}

TEST_F(ModelTest, WhoIsKnownComesLargeAtOnce) {
    // The hero has to be drawn once, so that there are pictures that the larger one can borrow.
    picture();
    const auto large = Model::create(12031, SceneObject::root());
    large->object().setScale(4);
    app.layOut();  // his own pictures are still being drawn
    EXPECT_EQ(large->pictures(), hero->pictures());
}

TEST_F(ModelTest, WhoWaitsForAnUnknownAnimationGoesOn) {
    // Though it should repeat, an unknown animation ends at once and tells of both, so nobody
    // waits for it in vain; one complaint is logged.
    hero->play("Dance", true);
    app.advance(0.04);
    EXPECT_EQ(told, (std::vector<std::string>{"Dance", "-Dance"}));
    EXPECT_EQ(lines.size(), 1U);
}

TEST_F(ModelTest, MovesWithTheGameAndIsSeenToChange) {
    hero->play("Stand", true);
    app.advance(0.5);
    MainLoop::instance().setTimeScale(0);
    app.advance(0.5);  // who only breathes isn't drawn each frame
    auto before = picture();
    const auto changes = [&] {
        // Each call compares with the picture of the call before, so there must be just one change
        // between two calls.
        const auto last = std::exchange(before, picture());
        return last != before;
    };
    app.advance(0.5);
    EXPECT_FALSE(changes());
    MainLoop::instance().setTimeScale(1);
    app.advance(0.5);
    EXPECT_TRUE(changes());
    hero->setColours(ColorMatrixTools::gray);
    EXPECT_TRUE(changes());
    hero->object().set("flip", true);
    EXPECT_TRUE(changes());
    hero->object().set("model", "14091");
    EXPECT_TRUE(changes());
}

TEST_F(ModelTest, IsTouchedOnHisBodyOnceSomebodyListens) {
    int touched = 0;
    const auto touch = [&](Point place) {
        app.press(place);
        app.release(place);
        return std::exchange(touched, 0);
    };
    // Without a listener a touch goes through him to what lies behind.
    EXPECT_FALSE(app.reaches(hero->object(), {960, 650}));
    hero->object().onInput(Callback<const InputEvent&>(
        this, [&](const InputEvent& event) { touched += event.kind == InputEvent::Click; }));
    EXPECT_EQ(touch({960, 650}), 1);
    // This is 140 to the right of where he stands, and so beside his body.
    EXPECT_EQ(touch({1100, 650}), 0);
}

// The first fields of a table of the look.
std::vector<std::string> names(const std::string& table) {
    std::istringstream rows(readResource(table).value());
    std::vector<std::string> found;
    std::string row;
    // The first row holds the titles and is thrown away.
    std::getline(rows, row);
    while (std::getline(rows, row))
        if (row[0] != '#') found.push_back(row.substr(0, row.find('\t')));
    return found;
}

TEST_F(ModelTest, AllHeroesAndEffectsOfTheTablesCanBeShown) {
    for (const auto& id : names("look/heroes.tsv")) {
        const auto look = lookOf(QString::fromStdString(id)).value();
        const auto missing = Appearance(look.words, "court dress", {}).missing();
        EXPECT_TRUE(missing.isEmpty()) << id << ": " << missing.join(", ").toStdString();
        const auto layers = paintHero(look, 0.5, ColorMatrixTools::normal);
        // Calm is passed over; each other mood must have a layer of its own with a picture in it.
        for (std::size_t mood = Calm + 1; mood < kMoods; ++mood)
            EXPECT_FALSE(layers.at(kJoints - 1 + mood).picture.isNull())
                << id << " never looks " << kMoodNames[mood];
        const auto model = Model::create(std::stoi(id), SceneObject::root());
        for (const char* animation : {"Attack", "Skill", "Hit", "Death", "Victory", "Stand"})
            model->play(animation);
    }
    for (const auto& name : names("look/effects.tsv"))
        Effect::create(name.substr(0, name.find('/')), SceneObject::root());
    // What is wrong with a picture may show only when it is drawn, so all are drawn before lines
    // is checked.
    picture();
    EXPECT_EQ(lines, std::vector<std::string>{});
}

TEST_F(ModelTest, AnEffectStandsInTheMiddleOfItsParentAndGoesInTime) {
    const auto icon = make("Item { width: 100; height: 60 }");
    const auto effect = Effect::create("huishou_fenjie_01", icon, {10, 0}, 0.5, 0.95);
    // The middle of 100 by 60 is (50, 30); the offset of 10 makes it (60, 30).
    EXPECT_EQ(effect->object().position(), (Point{60, 30}));
    Effect::number("-120", Effect::Number::Damage, icon, {});
    const auto unknown = Effect::create("no such light", icon);
    EXPECT_EQ(lines.size(), 1U);
    app.advance(0.9);
    EXPECT_TRUE(effect);
    app.advance(0.2);
    EXPECT_FALSE(effect);
    // An unknown name still gives an object, with a complaint, and without a time it stays. At 1.1
    // seconds it is the one child left: the effect ended at 0.95, and the number has gone too.
    EXPECT_TRUE(unknown);
    EXPECT_EQ(icon->children().size(), 1U);
}
}  // namespace
