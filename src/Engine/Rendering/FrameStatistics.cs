using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>The cost of one frame. The counts include the world and the models in screens, but not the canvas.</summary>
public sealed class FrameStatistics
{
    private static long _frameStart;
    private static uint _query;
    private static bool _isQueryOpen;
    private static bool _isQueryPending;

    /// <summary>The last complete frame.</summary>
    public static FrameStatistics Last { get; private set; } = new();

    /// <summary>
    /// Whether the graphics card's time is measured. This costs a little, so it is off unless the statistics are visible.
    /// </summary>
    public static bool MeasuresGpu { get; set; }

    /// <summary>The graphics card's time for the latest frame that it has reported; null until there is one.</summary>
    public static TimeSpan? GpuTime { get; private set; }

    internal static FrameStatistics Current { get; private set; } = new();

    /// <summary>The number of groups of equal meshes with equal materials.</summary>
    public long Batches { get; internal set; }

    public long DrawCalls { get; internal set; }

    public long ShaderChanges { get; internal set; }

    public long Vertices { get; internal set; }

    public long Triangles { get; internal set; }

    public long ShadowCasters { get; internal set; }

    public long VisibleFigures { get; internal set; }

    public TimeSpan CanvasTime { get; internal set; }

    /// <summary>The processor's time for the frame, without waiting for the display.</summary>
    public TimeSpan CpuTime { get; private set; }

    internal static void BeginFrame() => _frameStart = Stopwatch.GetTimestamp();

    internal static void BeginDrawing()
    {
        if (_isQueryPending && Gpu.GL.GetQueryObject(_query, QueryObjectParameterName.ResultAvailable) != 0)
        {
            Gpu.GL.GetQueryObject(_query, QueryObjectParameterName.Result, out ulong nanoseconds);
            GpuTime = TimeSpan.FromMicroseconds(nanoseconds / 1000.0);
            _isQueryPending = false;
        }

        _isQueryOpen = MeasuresGpu && !_isQueryPending;
        if (_isQueryOpen)
            Gpu.GL.BeginQuery(QueryTarget.TimeElapsed, _query == 0 ? _query = Gpu.GL.GenQuery() : _query);
    }

    internal static void EndFrame()
    {
        if (_isQueryOpen)
        {
            Gpu.GL.EndQuery(QueryTarget.TimeElapsed);
            _isQueryOpen = false;
            _isQueryPending = true;
        }

        Current.CpuTime = Stopwatch.GetElapsedTime(_frameStart);
        (Last, Current) = (Current, Last);
        Current.Clear();
    }

    /// <summary>Forgets the query, which is deleted with its context.</summary>
    internal static void Close()
    {
        _query = 0;
        _isQueryOpen = false;
        _isQueryPending = false;
        MeasuresGpu = false;
        GpuTime = null;
    }

    private void Clear()
    {
        Batches = 0;
        DrawCalls = 0;
        ShaderChanges = 0;
        Vertices = 0;
        Triangles = 0;
        ShadowCasters = 0;
        VisibleFigures = 0;
        CanvasTime = default;
    }
}
