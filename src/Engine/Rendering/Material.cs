namespace Pallmere.Engine.Rendering;

/// <summary>How a surface looks. Renderers that share mesh and material are drawn together.</summary>
public sealed class Material
{
    private static int _lastId;

    public Color Color { get; set; } = Color.White;

    /// <summary>
    /// Lower queues are drawn first. From <see cref="TransparentQueue"/> on, the farthest objects come first and colours blend.
    /// </summary>
    public int Queue { get; set; } = OpaqueQueue;

    public const int OpaqueQueue = 2000;
    public const int TransparentQueue = 3000;

    internal int Id { get; } = Interlocked.Increment(ref _lastId);

    internal bool IsTransparent => Queue >= TransparentQueue;

    internal void Apply(ShaderProgram program) => program.Set("Color", (Vector4)Color);
}
