/*
 * Runs particle emitters from small XML templates for a given time and compares particles,
 * callbacks and drawn triangles with values worked out by hand. Make puts the XML on a canvas with
 * its own camera, Run advances the scene, and Drawn paints it into a Recorder that counts instead
 * of drawing. Two emitters are covered, the full ZQUIParticle and the simpler
 * ZQ_UIParticleRenderer. Speeds are given in hundreds of canvas units a second, so a start-speed
 * of 2.4 means 240.
 */
#include "Allocations.h"
#include "SceneTest.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/particles/ZQ_UIParticleRenderer.h"

class EmitterTest : public SceneTest
{
protected:
    // One particle that flies straight up at 100 units a second.
    static inline const std::string One = "shape='directional' angle='0' rate='0' bursts='0: 1' loop='false' ";

    // Checked as each test is torn down, so anything logged on the way fails it even where its
    // other expectations hold.
    ~EmitterTest() override { EXPECT_EQ(logged, Story()); }

    // Returns the first emitter of the wanted type on the new screen. The previous screen is
    // destroyed first, so a loop can call this for each case, but references from an earlier call
    // must not be used after it.
    template <class Emitter = ZQUIParticle>
    Emitter& Make(const std::string& xml)
    {
        if (m_screen) m_screen->Destroy();
        scene.Frame(0); // so that the step inside Play takes no time
        m_screen = &Template::Parse("effect.prefab", "<node><camera name='eye' sees='UI'/><node name='canvas' "
                                                     "layer='UI' canvas='UI' Canvas.camera='eye'>" +
                                                         xml + "</node></node>")
                        ->Instantiate();
        return *m_screen->GetBelow<Emitter>();
    }

    // Triangles and vertices add up over all batches of a drawing, while the clip is that of the
    // last batch.
    struct Recorder final : Painter
    {
        void Begin(int, int, Color) override {}
        void Draw(const Batch& batch) override
        {
            // Indices count from the start of their own batch, so they are checked before the
            // vertices are merged into one list.
            for (const int index : batch.indices) EXPECT_LT(index, std::ssize(batch.vertices));
            triangles += static_cast<int>(batch.indices.size() / 3);
            vertices.insert(vertices.end(), batch.vertices.begin(), batch.vertices.end());
            clip = batch.clip;
        }
        void End() override {}

        int triangles = 0;
        std::vector<Vertex> vertices;
        Rect clip;
    };
    static Recorder Drawn()
    {
        Recorder recorder;
        Drawing::DrawScene(recorder);
        return recorder;
    }

    static testing::AssertionResult IsNear(Vec2 a, Vec2 b, float tolerance = 0.1f)
    {
        if ((a - b).Length() <= tolerance) return testing::AssertionSuccess();
        return testing::AssertionFailure() << a.x << "," << a.y << " is not " << b.x << "," << b.y;
    }

private:
    Ref<Node> m_screen;
};

TEST_F(EmitterTest, ModulesMoveAParticle)
{
    // Without modules the particle has risen 50 after half of its one-second life. Gravity takes
    // off 981 * 0.25 / 2 = 981 / 8, and a velocity of 2 adds 100. The vortex bends the path of 50
    // into a quarter circle, whose radius is 50 / 1.571 = 31.8. The attractor has brought the
    // particle halfway from {0, 50} to its goal at {200, 0}.
    const std::tuple<const char*, Vec2, float> afterHalfASecond[] = {
        {"", {0, 50}, 0.1f},
        {"speed-over-life='3'", {0, 150}, 0.1f},
        {"gravity='true'", {0, 50 - 981 / 8.0f}, 5},
        {"gravity='true' rotation='90'", {-981 / 8.0f, 50}, 5}, // still down on the screen
        {"velocity='true' velocity-over-life='2 | 0'", {100, 50}, 0.1f},
        {"velocity='true' velocity-over-life='2 | 0' velocity-space='world' rotation='90'", {0, -50}, 0.1f},
        {"vortex='true' vortex-strength='1.8'", {-31.8f, 31.8f}, 2},
        {"attractor='true' attractor-target='canvas/goal'", {100, 25}, 0.1f},
        {"noise='true' noise-strength='2' noise-frequency='0'", {100, 50}, 0.1f},
    };
    for (const auto& [fields, position, tolerance] : afterHalfASecond)
    {
        // Positions are in the emitter's own axes: when it is rotated by 90 degrees, a push to the
        // right in the world counts as -y.
        const ZQUIParticle& emitter = Make("<emitter " + One + fields + "/><node name='goal' at='200,0'/>");
        Run(0.5);
        EXPECT_TRUE(IsNear(emitter.particles().at(0)->Position(), position, tolerance)) << fields;
    }
}

TEST_F(EmitterTest, ModulesChangeTheLookOverLifeAndBySpeed)
{
    const ZQUIParticle& emitter = Make("<emitter " + One + R"(start-size='10 | 20' size-over-life='0: 1; 1: 3'
        size-by-speed='0: 0; 1: 4' size-speeds='0 to 2' start-color='#ff0' color-over-life='0: #fff; 1: #ffffff00'
        color-by-speed='0: #fff; 1: #0ff' rotation-over-life='360' start-rotation='10'/>)");
    Run(0.5);
    const ZQUIParticleData& particle = *emitter.particles().at(0);
    // Halfway through life the size has doubled, and a speed of 1 in the range 0 to 2 doubles it
    // again: 10 by 20 becomes 40 by 80.
    EXPECT_TRUE(IsNear(particle.Size(), {40, 80}));
    // The cyan reached at this speed removes the red, and the fade over life has halved the alpha.
    EXPECT_TRUE(IsNear({particle.GetColor().r, particle.GetColor().a}, {0, 0.5f}, 0.01f));
    EXPECT_NEAR(particle.Rotation().z, 10 + 180 + 1, 0.1); // by speed, the default adds one degree

    // Make destroys the first screen, so particle must not be read from here on. Rising at 1 and
    // drifting left at 1 gives a heading of 45 degrees.
    const ZQUIParticle& aligned =
        Make("<emitter " + One + "align='true' velocity='true' velocity-over-life='-1 | 0'/>");
    Run(0.1);
    EXPECT_NEAR(aligned.particles().at(0)->Rotation().z, 45 + 1, 0.1);
}

TEST_F(EmitterTest, ShapesFitTheNodeAndSpreadInOrder)
{
    // On a node of 200 by 100 the circle gets a radius of 50, half the shorter side. Four
    // particles go round it counter-clockwise from the top, and round the rectangle from its right
    // side. On the line they start at the left end, 200 / 4 = 50 apart, so the right end stays
    // free.
    const std::pair<const char*, std::vector<Vec2>> cases[] = {
        {"shape='circle' surface='false'", {{0, 50}, {-50, 0}, {0, -50}, {50, 0}}},
        {"shape='rectangle' surface='false'", {{100, 0}, {0, 50}, {-100, 0}, {0, -50}}},
        {"shape='line'", {{-100, 0}, {-50, 0}, {0, 0}, {50, 0}}},
    };
    for (const auto& [fields, places] : cases)
    {
        const ZQUIParticle& emitter =
            Make(std::string("<emitter size='200,100' spread='uniform' bursts='0: 4' ") + fields + "/>");
        // The burst at 0 goes off inside Make, so without another frame the particles still lie
        // where they were born.
        ASSERT_EQ(emitter.particleCount(), 4);
        for (int i = 0; i < 4; i++) EXPECT_TRUE(IsNear(emitter.particles()[i]->Position(), places[i])) << fields;
    }
}

TEST_F(EmitterTest, RatesAndBurstsEmitWithinTheirCycle)
{
    // Counts after 2.6 seconds. A delay of 1.65 leaves the same 0.95 that the first case gets from
    // its duration. Cycles of 1.1 start at 0, 1.1 and 2.2 with 3 particles each, and the single
    // ones at 0.5 and 1.6 make 11. A burst at 1.5 lies outside a cycle of 1.
    const std::pair<const char*, int> cases[] = {
        {"rate='10' loop='false' duration='0.95'", 10},   {"rate='10' delay='1.65'", 10},
        {"rate='0' rate-per-cycle='8' duration='2'", 10}, {"rate='0' bursts='0: 3; 0.5: 1' duration='1.1'", 11},
        {"rate='0' bursts='1.5: 3' duration='1'", 0},
    };
    for (const auto& [fields, count] : cases)
    {
        // A life of 9 outlasts the run, so the number alive is the number emitted.
        const ZQUIParticle& emitter = Make(std::string("<emitter life='9' ") + fields + "/>");
        Run(2.6);
        EXPECT_EQ(emitter.particleCount(), count) << fields;
    }
}

TEST_F(EmitterTest, InWorldSpaceParticlesStayBehindAFollowingEmitter)
{
    ZQUIParticle& emitter = Make(R"(<emitter space='world' size='80,80' start-speed='0' rate='0' bursts='0: 1'
        rate-per-distance='1' follow='true' follow-target='canvas/coin'/><node name='coin'/>)");
    // The particle's position is relative to the emitter, which moves and turns below, so it is
    // converted to the world before it is compared.
    const auto place = [&] { return emitter.GetNode().ToWorld().Apply(emitter.particles().at(0)->Position()); };
    const Vec2 before = place();
    emitter.emitterConstraintTransform->SetAt({300, 0});
    emitter.GetNode().SetRotation(30);
    Run(0.2);
    EXPECT_TRUE(IsNear(emitter.GetNode().At(), {300, 0}));
    EXPECT_TRUE(IsNear(place(), before, 0.001f));
    EXPECT_EQ(emitter.particleCount(), 2); // one for the whole jump
}

TEST_F(EmitterTest, ATargetOutsideTheUiIsFoundThroughItsCamera)
{
    Node& eye = Node::New("kitchen camera");
    eye.Add<Camera>().size = 7.2f;
    eye.SetAt({50, 0});
    Node& pan = Node::New("pan");
    pan.SetAt({50, 3.6f});
    auto& emitter = Make<ZQ_UIParticleRenderer>("<simple-emitter/>");
    emitter.SetFollowTarget(&pan);
    Run(0.1);
    // The camera's size of 7.2 is half the height it sees, so 3.6 above its centre is a quarter of
    // the whole height, and the emitter has to sit as high on its canvas. Camera and target share
    // x = 50, which gives 0.
    EXPECT_TRUE(IsNear(emitter.GetNode().At(), {0, emitter.GetNode().Parent()->Size().y / 4}));
}

TEST_F(EmitterTest, AGroupPausesTogetherAndEndsWithItsLastParticle)
{
    // Held by a Ref, as the emitter destroys itself on stopping and the test then asks whether it
    // is gone.
    const Ref<ZQUIParticle> main = &Make("<emitter play='enable' destroy-on-stop='true' duration='0' " + One +
                                         "><emitter name='child' rate='0' bursts='0: 2' life='2' loop='false' "
                                         "duration='0'/></emitter>");
    ASSERT_TRUE(main);
    ZQUIParticle& child = *main->GetNode().Child("child")->Get<ZQUIParticle>();
    Story calls;
    child.SetOnFirstParticleFinish([&] { calls.push_back("first"); });
    child.SetOnParticleFinish([&] { calls.push_back("any"); });
    child.SetOnLastParticleFinish([&] { calls.push_back("last"); });
    main->SetOnStop([&] { calls.push_back("stop"); });

    Run(1.5);
    // Its own particle died after 1 second, but the child's two live for 2, and the group plays on
    // until they are gone.
    EXPECT_TRUE(main->isPlaying());
    Run(0.6);
    // Of the two particles, one is the first and the other the last. Each reports that before the
    // general callback, and the stop follows when none is left.
    EXPECT_EQ(calls, Story({"first", "any", "last", "any", "stop"}));
    EXPECT_FALSE(main);

    ZQUIParticle& paused = Make("<emitter " + One + "><emitter name='child'/></emitter>");
    // Pausing the child must hold its parent too: the parent's particle, with a life of 1 second,
    // is still there after 2.
    paused.GetChildren().at(0)->Pause();
    Run(2);
    EXPECT_EQ(paused.particleCount(), 1);
    paused.Stop();
    EXPECT_TRUE(paused.isStopped());
    EXPECT_EQ(paused.particleCount(), 0);
}

TEST_F(EmitterTest, ALongPauseMakesNoFloodOfExpiredParticles)
{
    ZQUIParticle& emitter = Make("<emitter time-scale='unscaled' rate='100'/><simple-emitter time-scale='unscaled'/>");
    Run(0.1);
    // Starts at minus the number alive, so their own expiry brings it to 0 and the rest counts
    // particles that were born and expired within the long frame.
    int finished = -emitter.particleCount();
    emitter.SetOnParticleFinish([&] { finished++; });
    scene.Frame(3600);
    EXPECT_LE(finished, 1);
    EXPECT_LE(scene.Find<ZQ_UIParticleRenderer>()->particleCount(), 7);
    Run(0.5);
    // Emission goes on at its usual rate after the hour: 100 a second for half a second.
    EXPECT_NEAR(emitter.particleCount(), 50, 2);
}

TEST_F(EmitterTest, PrewarmingFillsTheEffectButDrawsFromTheNextFrame)
{
    const ZQUIParticle& emitter = Make("<emitter prewarm='true' duration='1'/>");
    EXPECT_NEAR(emitter.particleCount(), 10, 1);
    // No frame has run since Make, so there is nothing to draw yet. After one, each particle is a
    // quad of two triangles.
    EXPECT_EQ(Drawn().triangles, 0);
    Run(0.01);
    EXPECT_EQ(Drawn().triangles, 2 * emitter.particleCount());
}

TEST_F(EmitterTest, ATrailFollowsAndOutlivesItsParticle)
{
    const ZQUIParticle& emitter = Make("<emitter " + One + "start-speed='2.4' trails='true' trail-life='0.3'/>");
    Run(0.25); // 15 steps of 4 units: a point at every third
    const ZQUIParticleData& particle = *emitter.particles().at(0);
    // The points lie at 0, 12, 24, 36, 48 and 60 units, the last one at the particle itself.
    EXPECT_EQ(particle.trailPoints().size(), 6);
    EXPECT_EQ(particle.trailPoints().back().point, particle.Position());
    EXPECT_EQ(Drawn().triangles, 2 + 2 * 4);
    // At 1.1 seconds the particle's life of 1 is over, but its trail lasts 0.3 longer and keeps it
    // in the count. By 1.4 both are gone.
    Run(0.85);
    EXPECT_EQ(emitter.particleCount(), 1);
    Run(0.3);
    EXPECT_EQ(emitter.particleCount(), 0);
}

TEST_F(EmitterTest, TrailsCanBeSwitchedOverLivingParticlesAndAreCapped)
{
    ZQUIParticle& emitter = Make("<emitter size='50,50' rate='60' start-speed='9'/>");
    Run(0.5);
    emitter.trailsEnabled = true;
    Run(0.02);
    // A trail starts where its particle is when the switch is turned on, so it adds no triangles
    // yet.
    EXPECT_EQ(Drawn().triangles, 2 * emitter.particleCount());
    Run(1);
    EXPECT_GT(Drawn().triangles, 1500);
    // All trails together are held to 1024 quads, and the particles' own quads come on top.
    EXPECT_LE(Drawn().triangles, 2 * 1024 + 2 * emitter.particleCount());
    emitter.trailsEnabled = false;
    Run(0.02);
    EXPECT_EQ(Drawn().triangles, 2 * emitter.particleCount());
}

TEST_F(EmitterTest, AMaskClipsParticlesAndStopsTheEmissionOutsideIt)
{
    ZQUIParticle& emitter = Make("<node add='RectMask' size='100,100'><emitter sprite='star' sheet='true' "
                                 "sheet-tiles='4,2' at='500,0'/></node>");
    Run(0.5);
    EXPECT_EQ(emitter.particleCount(), 0);
    emitter.GetNode().SetAt({});
    Run(0.5);
    const Recorder drawn = Drawn();
    ASSERT_GT(drawn.triangles, 0);
    EXPECT_NEAR(drawn.clip.Width(), 100 * Screen::Size().x / 1440, 0.1);
    const Rect whole = emitter.sprite->Uv();
    EXPECT_EQ(drawn.vertices[1].uv, whole.min);
    // Vertices 1 and 3 are opposite corners of the first quad. With 4 by 2 tiles it spans a
    // quarter of the sprite's width and half its height.
    EXPECT_TRUE(IsNear(drawn.vertices[3].uv, whole.min + whole.Size() * Vec2{0.25f, 0.5f}, 1e-6f));
}

TEST_F(EmitterTest, TheSimpleEmitterBurstsInItsFirstFrameAndStopsByItself)
{
    auto& emitter = Make<ZQ_UIParticleRenderer>("<simple-emitter play='enable' duration='0.1' velocity='true' "
                                                "velocity-over-life='2' " +
                                                One + "/>");
    // Unlike the full emitter, this one emits nothing inside Make: its burst at 0 waits for the
    // first frame.
    EXPECT_EQ(emitter.particleCount(), 0);
    Run(0.5);
    EXPECT_TRUE(IsNear(emitter.particles().at(0).Position(), {100, 50})); // one curve moves along x only
    EXPECT_EQ(Drawn().triangles, 2);
    Run(0.6);
    // Emission ended at 0.1 seconds and the particle died after 1, so by 1.1 nothing keeps the
    // emitter playing.
    EXPECT_TRUE(emitter.isStopped());

    emitter.GetNode().SetActive(false);
    emitter.GetNode().SetActive(true);
    // With play='enable', activating the node starts the emitter anew, burst included.
    Run(0.01);
    EXPECT_EQ(emitter.particleCount(), 1);
}

#if __has_feature(address_sanitizer)
TEST_F(EmitterTest, ASteadyEffectAllocatesNothing)
{
    Make("<emitter rate='0' loop='false'><emitter rate='60' life='0.5' trails='true'/></emitter><simple-emitter/>");
    // Six seconds give the buffers time to grow to their full size. After that, births, deaths and
    // trails have to reuse what is there.
    Run(6);
    EXPECT_EQ(CountAllocations([this] { Run(1); }), 0);
}
#endif
