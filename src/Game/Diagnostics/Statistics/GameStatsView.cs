/*
 * Builds the developer line of statistics from a set of metrics that is created at each opening.
 * While the view is open, UpdateTimings samples every metric on each tick, and Refresh joins the
 * enabled ones into one coloured text. The list offers a switch for each metric, which changes the
 * same objects that Refresh reads, so a choice shows at the next refresh. Opening and closing must
 * stay paired, because they turn the GPU measurement and the tick subscription on and off.
 */
using System.Text;

namespace Pallmere.Game.Diagnostics;

/// <summary>Shows a line of performance values, the versions and the account, and a list in which the values can be selected.</summary>
public sealed class GameStatsView : DeveloperView
{
    private const long Gb = 1 << 30;
    private const long Mil = 1_000_000;

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public GameWorldRenderTextureService GameWorldRenderTextureService = null!;
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public Label StatsText = null!;
    [UiRef] public Label VersionText = null!;
    [UiRef] public Button OpenListButton = null!;
    [UiRef] public SceneObject List = null!;
    [UiRef] public UiPooledItemsHandler Switches = null!;

    private readonly StringBuilder _stringBuilder = new(200);
    private ProfilerMetric[] _profilerMetrics = [];

    protected override TriggerType Beat => TriggerType.OncePer200MsGameTime;

    protected override void OnLoaded() => OpenListButton.Clicked.Add(() => List.ActiveSelf = !List.ActiveSelf);

    protected override void OnOpeningView()
    {
        // New metrics read their enabled state from the preferences, and their averages begin
        // empty. They must exist before the switches are filled and the ticks begin.
        _profilerMetrics = CreateProfilerMetrics();
        List.ActiveSelf = false;
        Switches.Show(_profilerMetrics, static (ProfilerMetricSwitch line, ProfilerMetric metric) => line.Show(metric));
        FrameStatistics.MeasuresGpu = true;
        TickProvider.Subscribe(UpdateTimings, SubscriptionOrigin.System);
        base.OnOpeningView();
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TickProvider.Unsubscribe(UpdateTimings);
        // The GPU is measured only for this view, so closing it ends the measurement.
        FrameStatistics.MeasuresGpu = false;
    }

    protected override void Refresh()
    {
        _stringBuilder.Clear();
        // The separator goes before a metric if the builder already has text, so none stands at
        // the start or the end.
        foreach (var metric in _profilerMetrics.Where(static metric => metric.IsEnabled))
            metric.AppendToStringBuilder(_stringBuilder.Append(_stringBuilder.Length == 0 ? "" : " | "));
        StatsText.Text = _stringBuilder.ToString();

        // The pattern also fails if the service is inactive or has no session yet, and the text
        // then names no account.
        var user = NetworkService is { IsActive: true, SessionInfo: { } session } ? $"User: {session.AccountId}" : "User Unknown";
        VersionText.Text = $"Client {ApplicationHelper.Version}{(ServerVersion == null ? "" : $" / Server {ServerVersion}")} {user}";
    }

    /// <summary>
    /// The function is called at each reading and takes the latest frame's statistics, so the
    /// metric holds no old frame. The warning colours begin above from and are strongest at to.
    /// </summary>
    private static ProfilerRecorderMetric Count(string name, Func<FrameStatistics, long> read, long from, long to, bool isShown = false) =>
        new(name, () => read(FrameStatistics.Last), from, to, isShown);

    /// <summary>
    /// The warning grows from 1 to 3 million. A value of 1234567 is shown as 1234.6k.
    /// </summary>
    private static ProfilerRecorderMetric Thousands(string name, Func<FrameStatistics, long> read, bool isShown = false) =>
        new(name, () => read(FrameStatistics.Last), Mil, 3 * Mil, isShown) { ValueToString = static value => $"{value / 1000f:f1}k" };

    /// <summary>
    /// Values are bytes and are shown in units of 2^30, so 1610612736 appears as 1.50gb. The limits
    /// are doubles because callers calculate them as shares of the memory.
    /// </summary>
    private static ProfilerRecorderMetric Memory(string name, Func<long> read, double from, double to, bool isShown = false) =>
        new(name, read, (long)Math.Min(Math.Round(from), int.MaxValue), (long)Math.Min(Math.Round(to), int.MaxValue), isShown)
        {
            ValueToString = static value => $"{value / (float)Gb:f2}gb",
        };

    private void UpdateTimings(float delta)
    {
        // Disabled metrics are sampled too, so that an average is already filled when its metric
        // is switched on.
        foreach (var metric in _profilerMetrics)
            metric.Sample();
    }

    /// <summary>
    /// The order here is the order in the line and in the list. Each name is also part of a
    /// preference key, so a renamed metric loses its stored choice. The UI time is in nanoseconds:
    /// its limits of 3 * Mil and 10 * Mil are 3 and 10 milliseconds, and it is averaged over 15
    /// frames.
    /// </summary>
    private ProfilerMetric[] CreateProfilerMetrics()
    {
        var memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes;
        // The pixels of the whole display serve as the limit for picture sizes. At 1920 x 1080 the
        // warning grows from 1036800 to 2073600 pixels.
        var pixels = (int)(Window.DisplaySize.X * Window.DisplaySize.Y);
        return
        [
            new FrameTimeMetric(),
            Count("Batches", static frame => frame.Batches, 600, 800),
            Count("DrawCalls", static frame => frame.DrawCalls, 600, 800, isShown: true),
            Count("SetPassCalls", static frame => frame.ShaderChanges, 300, 400, isShown: true),
            new ProfilerRecorderMetric(
                "UI Render", static () => (long)FrameStatistics.Last.CanvasTime.TotalNanoseconds, 3 * Mil, 10 * Mil, false, capacity: 15)
            {
                ValueToString = static value => $"{value / (double)Mil:f1}ms",
            },
            Thousands("Vertices", static frame => frame.Vertices),
            Thousands("Triangles", static frame => frame.Triangles, isShown: true),
            Count("Vis Skinned Meshes", static frame => frame.VisibleFigures, 50, 100),
            Memory("Total Used Mem", static () => GC.GetTotalMemory(forceFullCollection: false), 1.5 * Gb, 2 * Gb, isShown: true),
            Memory("System Used Mem", static () => Environment.WorkingSet, memory * 0.8, memory * 0.9),
            Memory("GC Reserved Mem", static () => GC.GetGCMemoryInfo().TotalCommittedBytes, memory * 0.8, memory * 0.9),
            new PixelSizeProfilerMetric("Cam Render Tex", GetCameraRenderTextureSize, pixels / 2, pixels),
            new PixelSizeProfilerMetric("Viewport", GetViewPortSize, pixels / 2, pixels),
            new PixelSizeProfilerMetric(
                "Shadow Map", static () => (ShadowUtil.GetShadowMapSize(), ShadowUtil.GetShadowMapSize()), 2048 * 2048, 8192 * 8192),
            Count("Shadow Casters", static frame => frame.ShadowCasters, 300, 600),
        ];
    }

    /// <summary>
    /// While the service is inactive the size is 0 x 0, which causes no warning.
    /// </summary>
    private (int X, int Y) GetViewPortSize() =>
        GameWorldRenderTextureService.IsActive ? GameWorldRenderTextureService.ViewportSize : default;

    /// <summary>Without the service's own picture, the camera draws directly into the window.</summary>
    private (int X, int Y) GetCameraRenderTextureSize() =>
        GameWorldRenderTextureService.IsActive ? GameWorldRenderTextureService.RenderSize
        : GameWorldReferenceService.IsActive ? ((int)Window.Size.X, (int)Window.Size.Y)
        : default;
}
