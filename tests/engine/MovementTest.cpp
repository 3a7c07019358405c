/*
 * Drives widgets through movements of place, transparency, size, colour and number, and reads
 * their values at chosen moments. A movement is a component of the object it moves: it starts when
 * it is made, is moved on by app.advance() and ends with its object.
 */
#include "TestApp.h"
#include "engine/Movement.h"

namespace {
struct MovementTest : SceneFixture {
    Ref<SceneObject> page = make("Item { Label { objectName: \"Tip\" } }");
    Ref<SceneObject> tip = page->find("Tip");
};

TEST_F(MovementTest, GoesForthAndBackAndTellsWhenItIsThere) {
    int finished = 0;
    // After the delay of 0.1 s it takes 0.2 s: at 0.1 s it still stands at 0, at 0.2 s it is
    // halfway at 50.
    auto& movement =
        Movement::position(*tip, {0, 0}, {100, 50}, {.seconds = 0.2, .curve = Curve::Linear, .delay = 0.1})
            .onFinish(Callback<>(page.get(), [&] { ++finished; }));
    app.advance(0.1);
    EXPECT_EQ(tip->position(), (Point{0, 0}));
    app.advance(0.1);
    EXPECT_NEAR(tip->position().x, 50, 0.1);
    app.advance(0.5);
    EXPECT_EQ(tip->position(), (Point{100, 50}));
    EXPECT_EQ(finished, 1);
    // The movement stays on its object after the end, so the same one can run back and report
    // again.
    movement.playBack();
    app.advance(0.5);
    EXPECT_EQ(tip->position(), (Point{0, 0}));
    EXPECT_EQ(finished, 2);
}

TEST_F(MovementTest, PingPongNeverEndsAndANewOneTakesOver) {
    Movement::alpha(*tip, 0, 1, {.seconds = 0.1, .curve = Curve::Linear, .repeat = Pace::PingPong});
    // Five legs of 0.1 s end at 1, and 0.04 s of the way back leave 0.6.
    app.advance(0.1 * 5 + 0.04);
    EXPECT_NEAR(tip->alpha(), 0.6, 0.01);
    // Takes the place of the endless one, or the value would go on swinging.
    Movement::alpha(*tip, 0.5, 0.5);
    app.advance(1);
    EXPECT_DOUBLE_EQ(tip->alpha(), 0.5);
}

TEST_F(MovementTest, LeadsColoursAndCounts) {
    const auto icon = make("Picture {}");
    Movement::tint(*icon, "#000000", "#ff8000", {.seconds = 0.2, .curve = Curve::Linear});
    std::vector<int> counted;
    const Callback<double> count(icon.get(),
                                 [&](double value) { counted.push_back(static_cast<int>(value)); });
    for (int i = 0; i < 3; ++i) {
        Movement::number(*icon, 0, 50, count, {.seconds = 0.1, .curve = Curve::Linear});
        app.advance(0.12);
        EXPECT_EQ(counted.back(), 50);
    }
    EXPECT_EQ(icon->text("tint"), "#ff8000");
    // One for the tint and one for the numbers: the three counts use the same movement in turn.
    EXPECT_EQ(icon->all<Movement>().size(), 2U) << "those that have ended pile up";
}

TEST_F(MovementTest, EndsWithItsObject) {
    // The callback belongs to the page, which lives on. That it isn't called is due to the end of
    // the tip.
    Movement::scale(*tip, 1, 2).onFinish(Callback<>(page.get(), [] { FAIL(); }));
    app.advance(0.1);
    tip->destroyNow();
    app.advance(1);
}

TEST_F(MovementTest, NumbersRunUpInTheirOwnTime) {
    // The number must start when its label is made, not when the app did, or it would be at its
    // end at once.
    app.advance(3);  // in which no template has moved
    const auto label = make("Label { id: gained; text: \"[good]+1.160[-]\"; RunUp { label: gained } }");
    const auto shows = [&](const char* number) {
        // Looks at what is drawn; text() gives the final text from the start.
        return label->text("styled").find(number) != std::string::npos;
    };
    app.advance(.3);
    EXPECT_FALSE(shows("+1.160"));
    EXPECT_EQ(label->text(), "[good]+1.160[-]");
    app.advance(.7);
    EXPECT_TRUE(shows(">+1.160"));
}
}  // namespace
