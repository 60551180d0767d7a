namespace Pallmere.Engine.Scenes;

/// <summary>A named place in the world or on the canvas that carries components and children.</summary>
public sealed class SceneObject : EngineObject
{
    private Scene? _scene;
    private bool _activeSelf = true;
    private bool _isDying;
    private int _layer;
    private int _changes;

    /// <summary>
    /// Creates an object. Without a parent it becomes a root of the active scene. Inside a <see cref="Template"/> it stays asleep until the
    /// whole template has been built.
    /// </summary>
    public SceneObject(string name = "Object", SceneObject? parent = null, Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.SceneObject = this;
        if (parent != null)
            SetParent(parent, keepWorldPlacement: false);
        else if (!Template.IsBuilding)
            MoveTo(LoadedScenes.Active);
    }

    /// <summary>Called for each component before it joins an object. The game uses this to fill in services.</summary>
    public static Action<Component>? Preparing { get; set; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public int Layer
    {
        get => _layer;
        set
        {
            foreach (var component in ComponentList)
            {
                if (component is Collider { IsRunning: true } collider)
                    Casts.Move(collider, _layer, value);
            }

            _layer = value;
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => ChildList;

    public IReadOnlyList<Component> Components => ComponentList;

    /// <summary>
    /// The template that made the object. It is null for objects made by hand, and for children unless their creator sets it.
    /// </summary>
    public Template? Template { get; set; }

    /// <summary>The scene of the root object, or null inside a template's prototype.</summary>
    public Scene? Scene => Parent == null ? _scene : Parent.Scene;

    /// <summary>The names of the scene and of all objects down to this one, for messages to developers.</summary>
    public string ScenePath => $"{(Parent == null ? _scene?.Name : Parent.ScenePath)}/{Name}";

    /// <summary>The object's own switch. Changing it runs the hooks of the whole subtree before it returns.</summary>
    public bool ActiveSelf
    {
        get => _activeSelf;
        set
        {
            _activeSelf = value;
            Refresh();
        }
    }

    /// <summary>True when the object and all its parents are switched on and belong to a scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The time at which the object last became active or inactive, on the clock of <see cref="Time.SinceStart"/>.</summary>
    public double SwitchedAt { get; private set; }

    /// <summary>The object's index among its parent's children.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.CountChange();
        }
    }

    internal List<SceneObject> ChildList { get; } = [];

    internal List<Component> ComponentList { get; } = [];

    private List<SceneObject>? Siblings => Parent?.ChildList ?? _scene?.RootList;

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>
    /// Adds a component that was created already, as components with required members need: <c>Add(new Door { Hinge = hinge })</c>.
    /// </summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.SceneObject != null)
            throw new InvalidOperationException($"{typeof(T).Name} already sits on \"{component.SceneObject.Name}\".");
        Preparing?.Invoke(component);
        component.SceneObject = this;
        ComponentList.Add(component);
        _changes++;
        component.Refresh();
        return component;
    }

    /// <summary>Moves the object under another parent. Null makes it a root of the active scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = true)
    {
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"\"{Name}\" can't become a child of its own subtree.");
        }

        var (position, rotation, scale) = keepWorldPlacement ? (Transform.Position, Transform.Rotation, Transform.Scale) : default;
        Detach();
        Parent = parent;
        _scene = parent == null && !Template.IsBuilding ? LoadedScenes.Active : null;
        Attach();
        Transform.OnParentChanged();
        if (keepWorldPlacement)
            Transform.SetWorld(position, rotation, scale);
        Refresh();
    }

    /// <summary>Makes the object a root of the scene.</summary>
    public void MoveTo(Scene scene)
    {
        Detach();
        Parent = null;
        _scene = scene;
        Attach();
        Transform.OnParentChanged();
        Refresh();
    }

    public void SetLayerOfSubtree(int layer)
    {
        Layer = layer;
        foreach (var child in ChildList)
            child.SetLayerOfSubtree(layer);
    }

    /// <summary>Removes the object with all its children at the end of the frame.</summary>
    public void Destroy() => Graveyard.Add(this);

    public void DestroyNow()
    {
        if (_isDying)
            return;
        _isDying = true;
        Refresh();
        for (var i = 0; i < ComponentList.Count; i++)
            ComponentList[i].TearDown();
        while (ChildList.Count > 0)
        {
            var child = ChildList[^1];
            child.DestroyNow();
            ChildList.Remove(child);
        }

        IsDestroyed = true;
        Detach();
    }

    internal void Remove(Component component)
    {
        if (_isDying)
            return;
        ComponentList.Remove(component);
        _changes++;
    }

    private void Attach()
    {
        Siblings?.Add(this);
        Parent?.CountChange();
    }

    private void Detach()
    {
        Siblings?.Remove(this);
        Parent?.CountChange();
    }

    /// <summary>
    /// Runs the hooks in the subtree that follow from the switches. Hooks may change anything, so each step reads the current state, and a
    /// list that has changed is read again from its start; objects that are up to date stay untouched.
    /// </summary>
    private void Refresh()
    {
        var isActive = _activeSelf && !_isDying && (Parent?.IsActive ?? _scene != null);
        if (isActive == IsActive)
            return;
        IsActive = isActive;
        SwitchedAt = Time.SinceStart;
        Transform.OnActivityChanged();
        if (!isActive)
            RoutineRunner.StopAll(this);

        for (int i = 0, seen = _changes; i < ComponentList.Count; i = Next(i, ref seen))
            ComponentList[i].Refresh();
        for (int i = 0, seen = _changes; i < ChildList.Count; i = Next(i, ref seen))
            ChildList[i].Refresh();
    }

    private void CountChange()
    {
        _changes++;
        Transform.OnChildrenChanged();
    }

    private int Next(int index, ref int seen)
    {
        if (seen == _changes)
            return index + 1;
        seen = _changes;
        return 0;
    }
}
