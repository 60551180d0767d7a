using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>Pixels that are being copied from the graphics card while frames continue.</summary>
internal sealed class PendingRead
{
    private static readonly List<PendingRead> Running = [];

    private readonly TaskCompletionSource<byte[]> _done = new();
    private readonly GpuObject _buffer = new(GpuKind.Buffer);
    private readonly nint _fence;
    private readonly int _size;

    /// <summary>Starts to read the framebuffer that is bound.</summary>
    public unsafe PendingRead(int width, int height)
    {
        var gl = Gpu.GL;
        _size = width * height * 4;
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, _buffer.Name);
        gl.BufferData(BufferTargetARB.PixelPackBuffer, (nuint)_size, null, BufferUsageARB.StreamRead);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        _fence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        Running.Add(this);
    }

    /// <summary>The pixels. The task is completed on the main thread, so code that awaits it continues there.</summary>
    public Task<byte[]> Pixels => _done.Task;

    /// <summary>Completes the reads that are ready. Runs once in each frame.</summary>
    public static void Step()
    {
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            var read = Running[i];
            if (!read.IsReady())
                continue;
            Running.RemoveAt(i);
            read.Complete();
        }
    }

    /// <summary>Cancels all reads, because their context is about to be deleted.</summary>
    public static void CancelAll()
    {
        foreach (var read in Running.ToArray())
        {
            read._buffer.Dispose();
            read._done.SetCanceled();
        }

        Running.Clear();
    }

    private bool IsReady() => Gpu.GL.ClientWaitSync(_fence, SyncObjectMask.Bit, 0) is GLEnum.AlreadySignaled or GLEnum.ConditionSatisfied;

    private unsafe void Complete()
    {
        var gl = Gpu.GL;
        var pixels = new byte[_size];
        gl.DeleteSync(_fence);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, _buffer.Name);
        fixed (byte* start = pixels)
            gl.GetBufferSubData(BufferTargetARB.PixelPackBuffer, 0, (nuint)_size, start);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        _buffer.Dispose();
        _done.SetResult(pixels);
    }
}
