namespace Pallmere.Engine.Scenes;

/// <summary>Place, turn and size of a scene object, relative to its parent.</summary>
public class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _toWorld = Matrix4x4.Identity;
    private bool _isStale;

    public SceneObject SceneObject { get; internal set; } = null!;

    private Transform? Parent => SceneObject?.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            Invalidate();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.ToLocalPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * _localRotation : _localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>World scale along the object's own axes; exact unless a turned object has an unevenly scaled parent.</summary>
    public Vector3 Scale => Parent is { } parent ? parent.Scale * _localScale : _localScale;

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Maths.Rotation.Euler(value);
    }

    public Vector3 LocalEulerAngles
    {
        get => _localRotation.ToEuler();
        set => LocalRotation = Maths.Rotation.Euler(value);
    }

    public Vector3 Forward => Rotation.Rotate(VectorMaths.Forward);

    public Vector3 Up => Rotation.Rotate(VectorMaths.Up);

    public Vector3 Right => Rotation.Rotate(VectorMaths.Right);

    /// <summary>Takes points of the object's space to the world (row vectors, as System.Numerics has them).</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isStale)
                Rebuild();
            return _toWorld;
        }
    }

    /// <summary>Takes world points to the object's space; zero when a scale of 0 leaves no way back.</summary>
    public Matrix4x4 ToLocal => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : default;

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 ToLocalPoint(Vector3 world) => Vector3.Transform(world, ToLocal);

    /// <summary>Turns, but neither scales nor moves.</summary>
    public Vector3 ToWorldDirection(Vector3 local) => Rotation.Rotate(local);

    /// <inheritdoc cref="ToWorldDirection"/>
    public Vector3 ToLocalDirection(Vector3 world) => Quaternion.Inverse(Rotation).Rotate(world);

    public void LookAt(Vector3 target, Vector3 up) => Rotation = Maths.Rotation.Look(target - Position, up);

    public void LookAt(Vector3 target) => LookAt(target, VectorMaths.Up);

    public void Set(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    internal void SetWorld(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var parentScale = Parent?.Scale ?? Vector3.One;
        _localScale = new Vector3(Divide(scale.X, parentScale.X), Divide(scale.Y, parentScale.Y), Divide(scale.Z, parentScale.Z));
        Invalidate();
        Set(position, rotation);
    }

    /// <summary>Takes the local placement that gives this world placement once the object is under the parent.</summary>
    internal void SetUnder(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        LocalPosition = parent?.Transform.ToLocalPoint(position) ?? position;
        LocalRotation = parent == null ? rotation : Quaternion.Inverse(parent.Transform.Rotation) * rotation;
    }

    /// <summary>The object has a new parent, or its parent changed the order of its children.</summary>
    internal virtual void OnParentChanged() => Invalidate();

    internal virtual void OnChildrenChanged() { }

    /// <summary>The object was switched on or off, itself or with its parent.</summary>
    internal virtual void OnActivityChanged() { }

    internal void Invalidate()
    {
        // A stale transform has only stale children.
        if (_isStale)
            return;
        _isStale = true;
        if (SceneObject == null)
            return;
        foreach (var child in SceneObject.ChildList)
            child.Transform.Invalidate();
    }

    private static float Divide(float scale, float parentScale) => parentScale == 0 ? scale : scale / parentScale;

    private void Rebuild()
    {
        var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = _localPosition;
        _toWorld = Parent is { } parent ? local * parent.ToWorld : local;
        _isStale = false;
    }
}
