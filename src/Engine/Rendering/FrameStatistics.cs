using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>What one frame has cost. The counts are of the world and of models in screens, not of the canvas.</summary>
public sealed class FrameStatistics
{
    private static long _frameStart;
    private static uint _query;
    private static bool _isQueryOpen;
    private static bool _isQueryPending;

    /// <summary>The last frame that is complete.</summary>
    public static FrameStatistics Last { get; private set; } = new();

    /// <summary>Asking the graphics card costs a little, so it is off unless somebody looks.</summary>
    public static bool MeasuresGpu { get; set; }

    /// <summary>Of the latest frame that the card has told about. None until it has.</summary>
    public static TimeSpan? GpuTime { get; private set; }

    internal static FrameStatistics Current { get; private set; } = new();

    /// <summary>Runs of equal meshes with equal materials.</summary>
    public long Batches { get; internal set; }

    public long DrawCalls { get; internal set; }

    public long ShaderChanges { get; internal set; }

    public long Vertices { get; internal set; }

    public long Triangles { get; internal set; }

    public long ShadowCasters { get; internal set; }

    public long VisibleFigures { get; internal set; }

    public TimeSpan CanvasTime { get; internal set; }

    /// <summary>Without the wait for the display.</summary>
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

    /// <summary>The query goes with its context.</summary>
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
