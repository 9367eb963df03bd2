#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Copies;
class Scene;

// Which camera sees a node.
enum class Layer : unsigned char { Default, UI, Map, DebugTest };
constexpr std::string_view NamesOf(Layer) { return "Default UI Map DebugTest"; }

// A node of the scene graph, with its components. Its rectangle is anchored to one point of its parent's or stretched
// between two, so that screens fit every phone. Objects in the world use the same, under parents of size zero.
class Node final : public Object
{
public:
    explicit Node(std::string name);
    ~Node() override;

    // A new node, at the root of the scene when no parent is given.
    static Node& New(std::string name, Node* parent = nullptr);
    // Clones the subtree; references inside it point into the clone. The clone has "(Clone)" appended to its name, and
    // its Created and Enabled callbacks run before this returns.
    Node& Copy(Node* parent = nullptr) const;
    // A clone outside the scene, for building templates.
    std::unique_ptr<Node> CopyLoose() const;

    const std::string& Name() const { return m_name; }
    void SetName(std::string name) { m_name = std::move(name); }
    std::string Path() const;
    Layer GetLayer() const { return m_layer; }
    void SetLayer(Layer layer, bool withChildren = true);

    // ---- the tree

    Node* Parent() const;
    const std::vector<Node*>& Children() const { return m_children; }
    Node* Child(std::string_view name) const;
    // The node at "a/b/c" below this one, active or not; "" is this node.
    Node* Find(std::string_view path) const;
    bool IsBelow(const Node& other) const; // or the same

    enum class Keep { LocalPlace, WorldPlace };
    // To the root of the scene when `parent` is none. A node can't be put below itself: then nothing happens.
    void SetParent(Node* parent, Keep keep = Keep::LocalPlace);
    int SiblingIndex() const;
    void SetSiblingIndex(int index); // later siblings are drawn above earlier ones
    void SetLastSibling() { SetSiblingIndex(1 << 30); }

    // References to the subtree read as none at once; the components' callbacks run at the end of the frame.
    void Destroy();
    // The same, but the callbacks run now.
    void DestroyNow();
    void DestroyChildren();
    // Keeps a root node when another scene is loaded.
    void SurviveSceneChange() { m_survives = true; }

    bool IsActiveSelf() const { return m_isActiveSelf; }
    bool IsActive() const { return m_isActive; } // with all parents
    void SetActive(bool active);

    // ---- components; T may also be a base class or an interface

    const std::vector<std::unique_ptr<Component>>& Components() const { return m_components; }

    template <class T>
    T& Add()
    {
        auto component = std::make_unique<T>();
        T& added = *component;
        Adopt(std::move(component));
        return added;
    }
    template <class T>
    T* Get() const
    {
        for (const auto& component : m_components)
            if (auto* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd()
    {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    template <class T>
    T* GetInParents() const
    {
        for (const Node* node = this; node; node = node->Parent())
            if (T* found = node->Get<T>()) return found;
        return nullptr;
    }

    // Activity is judged from this node downwards: its parents don't matter.
    enum class Which { Active, All };
    // The first one on this node or below, in the order of the tree.
    template <class T>
    T* GetBelow(Which which = Which::Active) const
    {
        if (T* found = Get<T>()) return found;
        for (const Node* child : m_children)
            if (which == Which::All || child->m_isActiveSelf)
                if (T* found = child->GetBelow<T>(which)) return found;
        return nullptr;
    }
    template <class T>
    std::vector<T*> AllBelow(Which which = Which::Active) const
    {
        std::vector<T*> found;
        CollectBelow(found, which);
        return found;
    }

    void Adopt(std::unique_ptr<Component> component);

    // ---- transform

    // From the anchor to the pivot, in the parent's space; under a parent of size zero, simply the local position.
    Vec2 At() const { return m_at; }
    void SetAt(Vec2 at) { Change(m_at, at); }
    float Depth() const { return m_depth; } // local z; larger is farther
    void SetDepth(float z) { Change(m_depth, z); }
    Vec3 LocalPosition() const; // from the parent's pivot
    void SetLocalPosition(Vec3 position);
    Vec3 Position() const; // in the world
    void SetPosition(Vec3 position);
    void SetPosition(Vec2 position) { SetPosition({position, Position().z}); }

    Vec3 Rotation() const { return m_rotation; } // degrees, applied z, x, y
    void SetRotation(Vec3 degrees) { Change(m_rotation, degrees); }
    void SetRotation(float zDegrees) { SetRotation({m_rotation.x, m_rotation.y, zDegrees}); }
    Vec2 Scale() const { return m_scale; }
    void SetScale(Vec2 scale) { Change(m_scale, scale); }
    void SetScale(float scale) { SetScale({scale, scale}); }
    Vec2 WorldScale() const { return ToWorld().Scale(); }
    void SetWorldScale(Vec2 scale);

    const Affine& ToWorld() const { return Place().toWorld; }
    Vec2 ToLocal(Vec2 worldPoint) const { return ToWorld().Inverse().Apply(worldPoint); }
    // Scaled to 0, itself or with a parent. Each point of the world is then its middle, so it must catch no touches.
    bool HasShrunkAway() const { return ToWorld().Determinant() == 0; }

    // ---- rectangle

    struct Anchors
    {
        Vec2 min{0.5f, 0.5f}, max{0.5f, 0.5f};
        friend bool operator==(const Anchors&, const Anchors&) = default;
    };
    const Anchors& GetAnchors() const { return m_anchors; }
    void SetAnchors(const Anchors& anchors) { Change(m_anchors, anchors); }
    Vec2 Pivot() const { return m_pivot; }
    void SetPivot(Vec2 pivot) { Change(m_pivot, pivot); }
    // The size itself where it isn't stretched, else how much larger than the space between its anchors.
    Vec2 SizeDelta() const { return m_sizeDelta; }
    void SetSizeDelta(Vec2 delta) { Change(m_sizeDelta, delta); }

    Vec2 Size() const { return Place().size; }
    void SetSize(Vec2 size);                                                          // stretched or not
    Rect Box() const { return {-m_pivot * Size(), (Vec2{1, 1} - m_pivot) * Size()}; } // around its pivot
    Rect WorldBox() const { return ToWorld().BoundsOf(Box()); }

private:
    friend class Component;
    friend class Scene;
    friend class TemplateReader;

    struct Placed
    {
        Affine toWorld;
        float depth = 0;
        Vec2 size;
    };

    template <class T>
    void CollectBelow(std::vector<T*>& found, Which which) const
    {
        for (const auto& component : m_components)
            if (auto* match = dynamic_cast<T*>(component.get())) found.push_back(match);
        for (const Node* child : m_children)
            if (which == Which::All || child->m_isActiveSelf) child->CollectBelow(found, which);
    }

    const Placed& Place() const;
    Vec2 AnchorPoint() const; // from the parent's pivot
    template <class T>
    void Change(T& part, const T& value)
    {
        if (part == value) return;
        part = value;
        Moved();
    }
    void Moved();

    void TakeFromParent();
    void PutInto(Node& parent);
    void RefreshActive();
    void InvalidateAllRefs();
    void RunDestroyCallbacks();
    void NotifyChildrenChanged();

    std::unique_ptr<Node> CopyTree(Copies& copies) const;
    void CopyFields(const Copies& copies) const;

    std::string m_name;
    Node* m_parent = nullptr; // the scene's own root for those at the root; none for templates
    std::vector<Node*> m_children;
    std::vector<std::unique_ptr<Component>> m_components;
    Layer m_layer = Layer::Default;
    bool m_isActiveSelf = true, m_isActive = false, m_survives = false, m_wasNotifiedOfDestroy = false;

    Vec2 m_at;
    float m_depth = 0;
    Vec3 m_rotation;
    Vec2 m_scale{1, 1};
    Anchors m_anchors;
    Vec2 m_pivot{0.5f, 0.5f};
    Vec2 m_sizeDelta;

    mutable Placed m_placed;
    mutable bool m_isPlaced = false; // m_placed is up to date, and so is that of all parents
};
