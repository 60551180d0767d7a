namespace Pallmere.Engine.Rendering;

/// <summary>One mesh in many places. The places stay on the graphics card until they change.</summary>
public class InstancedRenderer : Renderer
{
    private Instance[] _instances = [];
    private GpuObject? _buffer;
    private Bounds _bounds;

    public Mesh? Mesh { get; set; }

    public int Count { get; private set; }

    public override Bounds Bounds => _bounds;

    internal uint Buffer => _buffer!.Name;

    /// <summary>Matrices lead to the world; where the object stands plays no part. Without tints the colours stay as they are.</summary>
    public void Set(ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Color> tints = default)
    {
        if (Mesh == null)
            throw new InvalidOperationException($"\"{SceneObject.Name}\" needs its mesh before the places, to know how far it reaches.");
        if (_instances.Length < places.Length)
            _instances = new Instance[places.Length];
        Count = places.Length;
        for (var i = 0; i < places.Length; i++)
        {
            _instances[i] = new Instance(places[i], tints.IsEmpty ? Color.White : tints[i]);
            var reach = Mesh.Bounds.Transform(places[i]);
            _bounds = i == 0 ? reach : _bounds.Include(reach);
        }

        _buffer?.Dispose();
        _buffer = null;
    }

    internal override void AddTo(DrawList list)
    {
        if (Mesh == null || Count == 0)
            return;
        if (_buffer is not { IsValid: true })
            Upload();
        list.Add(this, Mesh, Bounds);
    }

    protected override void OnDestroyed()
    {
        _buffer?.Dispose();
        _buffer = null;
    }

    private void Upload()
    {
        _buffer = new GpuObject(GpuKind.Buffer);
        Gpu.GL.BindBuffer(Silk.NET.OpenGL.BufferTargetARB.ArrayBuffer, _buffer.Name);
        Gpu.GL.BufferData(Silk.NET.OpenGL.BufferTargetARB.ArrayBuffer, (ReadOnlySpan<Instance>)_instances.AsSpan(0, Count), Silk.NET.OpenGL.BufferUsageARB.StaticDraw);
    }
}
