using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>
/// Triangles whose corners run clockwise when seen from their front. They are copied to the graphics card when they are first drawn.
/// </summary>
public sealed class Mesh : IDisposable
{
    private static int _lastId;

    private GpuObject? _array;
    private GpuObject? _vertexBuffer;
    private GpuObject? _indexBuffer;
    private bool _isStale = true;
    private Mesh? _silhouette;
    private Vertex[] _vertices = [];
    private uint[] _indices = [];
    private Bounds _bounds;
    private Task<Mesh>? _model;

    public Mesh(Vertex[] vertices, uint[] indices) => Set(vertices, indices);

    /// <summary>
    /// Creates a mesh with the shape of a model that another thread is still making. Reading the shape before it is ready waits for it.
    /// </summary>
    public Mesh(Task<Mesh> model) => _model = model;

    public bool IsShaped => _model is null or { IsCompleted: true };

    public Vertex[] Vertices => Settled()._vertices;

    public uint[] Indices => Settled()._indices;

    /// <summary>The corners of the triangle that begins at this index of <see cref="Indices"/>.</summary>
    public (Vector3 A, Vector3 B, Vector3 C) TriangleAt(int first)
    {
        var vertices = Vertices;
        var indices = Indices;
        return (vertices[indices[first]].Position, vertices[indices[first + 1]].Position, vertices[indices[first + 2]].Position);
    }

    public Bounds Bounds => Settled()._bounds;

    internal int Id { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>
    /// The same shape for shadow maps. It has far fewer corners, because only visible flat faces need corners of their own.
    /// </summary>
    internal Mesh Silhouette => _silhouette ??= Weld();

    /// <summary>Sets the shape. The mesh keeps the arrays, so call this again after changing them.</summary>
    public void Set(Vertex[] vertices, uint[] indices)
    {
        _model = null;
        _vertices = vertices;
        _indices = indices;
        _bounds = BoundsOf(vertices);
        _isStale = true;
        _silhouette?.Dispose();
        _silhouette = null;
    }

    public void Dispose()
    {
        _silhouette?.Dispose();
        _array?.Dispose();
        _vertexBuffer?.Dispose();
        _indexBuffer?.Dispose();
        _array = _vertexBuffer = _indexBuffer = null;
    }

    /// <summary>Makes the mesh current, ready to be drawn.</summary>
    internal void Bind()
    {
        if (_array is not { IsValid: true })
            CreateBuffers();
        Gpu.GL.BindVertexArray(_array!.Name);
        if (_isStale)
            Upload();
    }

    private Mesh Settled()
    {
        if (_model?.GetAwaiter().GetResult() is { } model)
            Set(model.Vertices, model.Indices);
        return this;
    }

    private Mesh Weld()
    {
        var vertices = new List<Vertex>();
        var numbers = new Dictionary<(Vector3, byte, byte), uint>();
        var indices = new uint[Indices.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var vertex = Vertices[Indices[i]];
            if (!numbers.TryGetValue((vertex.Position, vertex.Sway, vertex.Dye), out var number))
            {
                numbers[(vertex.Position, vertex.Sway, vertex.Dye)] = number = (uint)vertices.Count;
                vertices.Add(vertex);
            }

            indices[i] = number;
        }

        return new Mesh([.. vertices], indices);
    }

    private static Bounds BoundsOf(Vertex[] vertices)
    {
        if (vertices.Length == 0)
            return default;
        var min = vertices[0].Position;
        var max = vertices[0].Position;
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }

        return Bounds.FromMinMax(min, max);
    }

    private unsafe void CreateBuffers()
    {
        var gl = Gpu.GL;
        _array = new GpuObject(GpuKind.VertexArray);
        _vertexBuffer = new GpuObject(GpuKind.Buffer);
        _indexBuffer = new GpuObject(GpuKind.Buffer);
        gl.BindVertexArray(_array.Name);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer.Name);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexBuffer.Name);
        var stride = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(VertexSlot.Position, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(VertexSlot.Normal, 3, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(VertexSlot.Color, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)24);
        gl.VertexAttribPointer(VertexSlot.Uv, 2, VertexAttribPointerType.Float, false, stride, (void*)28);
        gl.VertexAttribPointer(VertexSlot.Traits, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)36);
        gl.VertexAttribPointer(VertexSlot.Outward, 4, VertexAttribPointerType.Byte, true, stride, (void*)40);
        for (var slot = VertexSlot.Position; slot <= VertexSlot.Outward; slot++)
            gl.EnableVertexAttribArray(slot);
        _isStale = true;
    }

    private void Upload()
    {
        var gl = Gpu.GL;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer!.Name);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (ReadOnlySpan<Vertex>)Vertices, BufferUsageARB.StaticDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (ReadOnlySpan<uint>)Indices, BufferUsageARB.StaticDraw);
        _isStale = false;
    }
}
