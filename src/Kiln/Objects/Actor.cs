namespace Kiln;

/// <summary>
/// A thing in a scene: a name, a place and the components that make it do something. An actor outside any scene is under construction:
/// nothing on it wakes until its topmost parent joins a scene.
/// </summary>
public sealed partial class Actor
{
    readonly List<Component> components = [];
    readonly List<Actor> children = [];
    bool activeSelf = true;

    public Actor(string name) : this(name, new Transform())
    {
    }

    Actor(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.Actor = this;
    }

    /// <summary>Creates an actor with a rectangle, for everything on a canvas.</summary>
    public static Actor WithRect(string name, Action<RectTransform>? place = null)
    {
        var actor = new Actor(name, new RectTransform());
        place?.Invoke(actor.Rect);
        return actor;
    }

    public string Name { get; set; }

    /// <summary>Marks actors of a kind, such as everything that a tap on the map can select.</summary>
    public string? Tag { get; set; }

    /// <summary>0 to 31; decides which cameras see it.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    /// <summary>The transform of a user interface actor; throws on any other.</summary>
    public RectTransform Rect => Transform as RectTransform ?? throw new InvalidOperationException($"{Path} has no rectangle.");

    public bool HasRect => Transform is RectTransform;

    /// <summary>Whether it was destroyed. It counts as gone at once, though it is cleaned up at the end of the frame.</summary>
    public bool IsDestroyed { get; private set; }

    public Scene? Scene { get; private set; }
    public Actor? Parent { get; private set; }

    /// <summary>The living children, in drawing order.</summary>
    public IReadOnlyList<Actor> Children => children;

    internal List<Actor> ChildList => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The mold that made it, if any.</summary>
    public Mold? Mold { get; internal set; }

    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value) return;
            activeSelf = value;
            TreeChanged();
            if (Scene == null || IsDestroyed || Parent is { Active: false }) return;
            if (value) Wake();
            else Sleep();
        }
    }

    /// <summary>Whether it and all its parents are active.</summary>
    public bool Active => activeSelf && (Parent?.Active ?? true);

    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public override string ToString() => Path;

    public T Add<T>(T component) where T : Component
    {
        if (component.HasActor) throw new InvalidOperationException($"{component} already belongs to {component.Actor}.");
        component.Join(this);
        components.Add(component);
        if (Scene is { IsBuilding: false } && !IsDestroyed && Active) component.Wake();
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Puts children below this actor, in order.</summary>
    public Actor With(params ReadOnlySpan<Actor> newChildren)
    {
        foreach (var child in newChildren) child.SetParent(this);
        return this;
    }

    /// <summary>Moves it below another parent, or to the top of its scene, as the last child.</summary>
    public void SetParent(Actor? parent, bool keepWorldPlace = false)
    {
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} can't hang below itself.");

        var world = keepWorldPlace ? WorldPlace.Of(Transform) : default;
        var wasActive = Scene != null && Active;
        var scene = parent?.Scene ?? (parent == null ? Scene : null);
        if (Parent != null) TreeChanged();
        Detach();
        Parent = parent;
        (parent?.children ?? scene?.Roots)?.Add(this);
        Enter(scene);
        TreeChanged();
        if (keepWorldPlace) world.ApplyTo(Transform);
        if (scene is { IsBuilding: true } || IsDestroyed) return;
        if (scene != null && Active) Wake();
        else if (wasActive) Sleep();
    }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TreeChanged();
        }
    }

    List<Actor>? Siblings => Parent?.children ?? Scene?.Roots;

    internal void JoinAsRoot(Scene scene)
    {
        Detach();
        Parent = null;
        scene.Roots.Add(this);
        Enter(scene);
        if (!scene.IsBuilding && Active) Wake();
    }

    void Detach() => Siblings?.Remove(this);

    void Enter(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in children) child.Enter(scene);
    }
}
