namespace Pallmere.Engine.Rendering;

/// <summary>One object on the graphics card. Whoever forgets to dispose it loses it to the garbage collector.</summary>
internal sealed class GpuObject(GpuKind kind) : IDisposable
{
    private readonly GpuHandle _handle = Gpu.Create(kind);

    public uint Name => _handle.Name;

    /// <summary>False once the window that it was made for has closed.</summary>
    public bool IsValid => _handle.Generation == Gpu.Generation;

    ~GpuObject() => Gpu.Lose(_handle);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Gpu.Delete(_handle);
    }
}
