/*
 * Gives list tests a screen with one list, and fingers and a wheel to move it. Make has to come
 * first, as it sets scroll and content, which Shown and the tests read. Pull leaves the finger
 * down, so that a test can look at the list in mid-drag; Lift with the same finger ends it.
 */
#pragma once

#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"

// A list in the middle of the screen, and a finger and a wheel for it.
class ListTest : public SceneTest
{
protected:
    static constexpr Vec2 Middle{720, 360};

    Node& Make(const std::string& xml)
    {
        if (m_screen) m_screen->Destroy();
        Run(0); // its input module goes with the frame
        m_screen = &Template::Parse("list.prefab", "<node><node add='ZorquinInputModule'/><camera name='eye'/>"
                                                   "<node name='canvas' canvas='Default' Canvas.camera='eye'>" +
                                                       xml + "</node></node>")
                        ->Instantiate();
        scroll = m_screen->GetBelow<ScrollView>(Node::Which::All);
        content = scroll->Content();
        return scroll->GetNode();
    }

    void Pull(Vec2 way, int frames, int finger = 0)
    {
        Input::TouchBegins(finger, Middle);
        Run(0.01);
        // Equal steps of 0.01 seconds, so way and frames set the speed of a fling: 200 pixels in
        // 10 frames are 2000 a second.
        for (int frame = 1; frame <= frames; frame++)
        {
            Input::TouchMoves(finger, Middle + way * (static_cast<float>(frame) / static_cast<float>(frames)));
            Run(0.01);
        }
    }
    void Lift(double thenSeconds, int finger = 0)
    {
        Input::TouchEnds(finger);
        Run(thenSeconds);
    }
    void Wheel(float notchesOnwards, double thenSeconds)
    {
        Input::MouseMoves(Middle);
        Input::WheelTurns({0, -notchesOnwards});
        Run(thenSeconds);
    }

    std::string Shown() const
    {
        // Sorted by name, so the order of recycled nodes among the children doesn't matter. The
        // order is that of text: Item_10 would come before Item_2.
        std::set<std::string> names;
        for (const Node* child : content->Children())
            if (child->IsActive()) names.insert(child->Name());
        std::string text;
        for (const std::string& name : names) text += (text.empty() ? "" : " ") + name;
        return text;
    }

    ScrollView* scroll = nullptr;
    Node* content = nullptr;

private:
    Ref<Node> m_screen;
};
