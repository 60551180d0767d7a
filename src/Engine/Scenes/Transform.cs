namespace Pallmere.Engine.Scenes;

/// <summary>The position, rotation and scale of a scene object, relative to its parent.</summary>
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

    /// <summary>
    /// The scale in the world along the object's own axes. It is exact unless a rotated object has an unevenly scaled parent.
    /// </summary>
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

    /// <summary>The matrix from the object's space to the world. Points are row vectors, as in System.Numerics.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isStale)
                Rebuild();
            return _toWorld;
        }
    }

    /// <summary>The matrix from the world to the object's space, or zero when a scale of 0 makes it impossible.</summary>
    public Matrix4x4 ToLocal => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : default;

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 ToLocalPoint(Vector3 world) => Vector3.Transform(world, ToLocal);

    /// <summary>Rotates a direction into the world, without scaling or moving it.</summary>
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

    /// <summary>Sets the local placement that gives this placement in the world once the object is under the parent.</summary>
    internal void SetUnder(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        LocalPosition = parent?.Transform.ToLocalPoint(position) ?? position;
        LocalRotation = parent == null ? rotation : Quaternion.Inverse(parent.Transform.Rotation) * rotation;
    }

    /// <summary>Called when the object has a new parent or its parent has reordered its children.</summary>
    internal virtual void OnParentChanged() => Invalidate();

    internal virtual void OnChildrenChanged() { }

    /// <summary>Called when the object is switched on or off, either itself or with its parent.</summary>
    internal virtual void OnActivityChanged() { }

    internal void Invalidate()
    {
        // The children of a stale transform are all stale already.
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
