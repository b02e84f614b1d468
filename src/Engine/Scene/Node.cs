using System.Collections;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// A place in the scene that carries children and abilities:
/// <c>new Node("hero") { new Figure("Knight"), new Node("fire") { Position = new(1, 0.5f) } }</c>.
/// </summary>
public class Node(string name = "") : Living, IEnumerable
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true, movesInSteps;
    Vector2 stepStart;

    public string Name { get; set; } = name;

    public Node? Parent { get; private set; }

    /// <summary>Where this waits to be used again.</summary>
    public Pool? Pool { get; internal set; }

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Switches this and everything below it on and off.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active != value)
            {
                active = value;
                Parent?.ChildrenChanged();
            }
            if (value && Parent is { IsAwake: true } parent) WakeAll(parent.Stage);
            else if (!value) SleepAll();
        }
    }

    /// <summary>Relative to the parent.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Degrees counter-clockwise.</summary>
    public float Rotation { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>
    /// For what physics steps move, such as everything with a <see cref="Body"/>: drawn between its last two places,
    /// so that motion stays smooth at any frame rate.
    /// </summary>
    public bool MovesInSteps
    {
        get => movesInSteps;
        set
        {
            if (movesInSteps == value) return;
            movesInSteps = value;
            stepStart = Position;
            if (value && IsAwake) Stage.Register(this, Moments.None);
        }
    }

    /// <summary>Where this is drawn; see <see cref="MovesInSteps"/>.</summary>
    public Vector2 DrawnPosition =>
        MovesInSteps && IsAwake ? Vector2.Lerp(stepStart, Position, Clock.StepFraction) : Position;

    /// <summary>From this node's space to that of the scene.</summary>
    public Affine Place => Parent == null ? LocalPlace(Position) : LocalPlace(Position) * Parent.Place;

    public Affine DrawnPlace => Parent == null ? LocalPlace(DrawnPosition) : LocalPlace(DrawnPosition) * Parent.DrawnPlace;

    public Vector2 ScenePosition
    {
        get => Place.Apply(Vector2.Zero);
        set => Position = Parent == null ? value : Parent.Place.Inverse().Apply(value);
    }

    /// <summary>Puts this somewhere else at once: it is not seen gliding there.</summary>
    public void Jump(Vector2 position) => Position = stepStart = position;

    public virtual void Add(Node child) => Insert(children.Count, child);

    /// <summary>Children further back are drawn over those before them.</summary>
    public void Insert(int index, Node child)
    {
        if (IsGone || child.IsGone) throw new InvalidOperationException($"{child} cannot be put into {this}: one of them is destroyed.");
        if (child.Parent == this && children.IndexOf(child) < index) index--;
        child.LeaveParent(staysAwake: IsAwake && child.Active);
        children.Insert(index, child);
        child.Parent = this;
        ChildrenChanged();
        if (Stage is { } stage) child.JoinAll(stage);
        if (IsAwake && child.Active) child.WakeAll(Stage);
    }

    public void Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        if (Stage is { } stage) component.Join(stage);
        if (IsAwake) component.Wake(Stage);
    }

    /// <summary>This node itself or the first of its components that is a <typeparamref name="T"/>.</summary>
    public T? Get<T>() where T : class
    {
        if (this is T self) return self;
        foreach (Component component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>The first <typeparamref name="T"/> here or anywhere below, also on what is switched off.</summary>
    public T? Below<T>() where T : class
    {
        if (Get<T>() is { } found) return found;
        foreach (Node child in children)
            if (child.Below<T>() is { } deeper) return deeper;
        return null;
    }

    /// <summary>The first <typeparamref name="T"/> here or on the way up.</summary>
    public T? Above<T>() where T : class
    {
        for (Node? node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The nearest node of this name below, also when it is switched off.</summary>
    public Node? Find(string name)
    {
        foreach (Node child in children)
            if (child.Name == name) return child;
        foreach (Node child in children)
            if (child.Find(name) is { } deeper) return deeper;
        return null;
    }

    /// <summary>Ends this and everything below it at once.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        LeaveParent(staysAwake: false);
        EndAll();
    }

    /// <summary>Its time is over for now: back to its pool, or destroyed when it has none.</summary>
    public void Recycle()
    {
        if (Pool != null) Pool.Return(this);
        else Destroy();
    }

    public void DestroyChildren()
    {
        while (children.Count > 0) children[^1].Destroy();
    }

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} '{Name}'";

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    /// <summary>One came, went, or was switched on or off: interface nodes measure themselves anew.</summary>
    protected virtual void ChildrenChanged() { }

    protected virtual Affine LocalPlace(Vector2 position) => Affine.Create(position, Rotation, Scale);

    internal void RememberStepStart() => stepStart = Position;

    internal void WakeAll(Stage stage)
    {
        if (IsAwake || IsGone) return;
        stepStart = Position;
        Wake(stage);
        // A moment may add, remove or switch off what comes next: ask again each time.
        for (int i = 0; i < components.Count && IsAwake; i++) components[i].Wake(stage);
        for (int i = 0; i < children.Count && IsAwake; i++)
            if (children[i].Active) children[i].WakeAll(stage);
    }

    void JoinAll(Stage stage)
    {
        if (Stage == stage) return;
        Join(stage);
        foreach (Component component in components) component.Join(stage);
        foreach (Node child in children) child.JoinAll(stage);
    }

    void SleepAll()
    {
        if (!IsAwake) return;
        for (int i = 0; i < children.Count; i++) children[i].SleepAll();
        for (int i = 0; i < components.Count; i++) components[i].Sleep();
        Sleep();
    }

    void EndAll()
    {
        for (int i = 0; i < children.Count; i++) children[i].EndAll();
        for (int i = 0; i < components.Count; i++) components[i].End();
        End();
    }

    void LeaveParent(bool staysAwake)
    {
        if (Parent is not { } parent) return;
        parent.children.Remove(this);
        Parent = null;
        parent.ChildrenChanged();
        if (!staysAwake) SleepAll();
    }
}
