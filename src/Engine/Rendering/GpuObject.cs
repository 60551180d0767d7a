namespace Pallmere.Engine.Rendering;

/// <summary>One object on the graphics card. If it isn't disposed, the garbage collector hands it over for deletion.</summary>
internal sealed class GpuObject(GpuKind kind) : IDisposable
{
    private readonly GpuHandle _handle = Gpu.Create(kind);

    public uint Name => _handle.Name;

    /// <summary>False when the window that the object was made for has been closed.</summary>
    public bool IsValid => _handle.Generation == Gpu.Generation;

    ~GpuObject() => Gpu.Lose(_handle);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Gpu.Delete(_handle);
    }
}
