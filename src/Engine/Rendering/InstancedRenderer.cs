using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>
/// Draws one mesh in many places around its object. The places stay on the graphics card until they or the object change.
/// </summary>
public class InstancedRenderer : Renderer
{
    private readonly List<Matrix4x4> _places = [];
    private readonly List<Color> _tints = [];
    private Instance[] _instances = [];
    private GpuObject? _buffer;
    private Matrix4x4 _origin;
    private Bounds _bounds;
    private bool _isStale;
    private bool _isUploaded;

    public Mesh? Mesh
    {
        get;
        set
        {
            _isStale |= field != value;
            field = value;
        }
    }

    /// <summary>The places, relative to the object.</summary>
    public IReadOnlyList<Matrix4x4> Places => _places;

    public int Count => _places.Count;

    /// <summary>
    /// The distance from which a camera sees fewer and fewer of the places, the last ones vanishing first. At the farthest view it sees
    /// none.
    /// </summary>
    public float ThinnedFrom { get; set; } = float.PositiveInfinity;

    public override Bounds Bounds
    {
        get
        {
            Settle();
            return _bounds;
        }
    }

    internal uint Buffer => _buffer!.Name;

    /// <summary>The transform that the places are relative to.</summary>
    private protected virtual Matrix4x4 Origin => Transform.ToWorld;

    /// <summary>Sets the places, which are relative to the object. Without tints, the mesh keeps its colours.</summary>
    public void Set(ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Color> tints = default)
    {
        _places.Clear();
        _places.AddRange(places);
        _tints.Clear();
        _tints.AddRange(tints);
        _isStale = true;
    }

    internal override int CountAt(float distance) => distance <= ThinnedFrom
        ? Count
        : (int)MathF.Ceiling(Count * (FarthestView - distance) / (FarthestView - ThinnedFrom));

    internal override void AddTo(DrawList list)
    {
        Settle();
        if (Mesh == null || Count == 0)
            return;
        if (!_isUploaded || _buffer is not { IsValid: true })
            Upload();
        list.Add(this, Mesh, _bounds);
    }

    protected override void OnDestroyed()
    {
        _buffer?.Dispose();
        _buffer = null;
    }

    /// <summary>Called before the places are used, so that subclasses can set them.</summary>
    private protected virtual void Gather() { }

    private void Settle()
    {
        Gather();
        var origin = Origin;
        if (Mesh == null || !_isStale && origin == _origin)
            return;
        _origin = origin;
        _isStale = false;
        _isUploaded = false;
        _bounds = new Bounds(Transform.Position, default);
        if (_instances.Length < Count)
            _instances = new Instance[_places.Capacity];
        for (var i = 0; i < Count; i++)
        {
            var place = _places[i] * origin;
            _instances[i] = new Instance(place, _tints.Count > i ? _tints[i] : Color.White);
            var reach = Mesh.Bounds.Transform(place);
            _bounds = i == 0 ? reach : _bounds.Include(reach);
        }
    }

    private void Upload()
    {
        if (_buffer is not { IsValid: true })
            _buffer = new GpuObject(GpuKind.Buffer);
        _isUploaded = true;
        Gpu.GL.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer.Name);
        Gpu.GL.BufferData(BufferTargetARB.ArrayBuffer, (ReadOnlySpan<Instance>)_instances.AsSpan(0, Count), BufferUsageARB.StaticDraw);
    }
}
