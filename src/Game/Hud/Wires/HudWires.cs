namespace Pallmere.Game.Hud;

/// <summary>
/// The tables from which the HUD's charts are completed: screens, modes, elements and what comes before the main HUD. Each feature
/// adds its own lines. Views go by the names of their templates.
/// </summary>
public sealed class HudWires(AssetInstaller installer) : ConfiguredAsset
{
    private readonly OrderedDictionary<UiViewType, HudScreen> _screens = [];
    private readonly OrderedDictionary<UiViewType, HudElement> _elements = [];
    private readonly List<UiViewType> _overlays = [];
    private readonly List<HudMode> _modes = [];
    private readonly List<HudChoiceRow> _choices = [];
    private readonly List<Action<MainHudVertices>> _mainHud = [];

    /// <summary>The charts that have been built from the tables.</summary>
    public List<StageUiHudState> Charts { get; } = [];

    public IReadOnlyList<HudScreen> Screens => _screens.Values;

    public IReadOnlyList<HudElement> Elements => _elements.Values;

    public IReadOnlyList<UiViewType> Overlays => _overlays;

    public IReadOnlyList<HudMode> Modes => _modes;

    public IEnumerable<HudChoiceRow> Choices => _choices.OrderBy(static row => row.Turn);

    /// <summary>A screen that its open command opens. Asked again, or for one of the chart's own, it gives the row to refine.</summary>
    public HudScreen Screen(string view) => RowOf(_screens, view, type => new HudScreen(type, this));

    /// <summary>Opens with the main HUD and closes with it. Asked again, it gives the row to refine.</summary>
    public HudElement Element(string view) => RowOf(_elements, view, static type => new HudElement(type));

    /// <summary>Opens over whatever is shown, which stays as it is.</summary>
    public void Overlay(string view) => _overlays.Add(UiViewTypes.Get(view));

    /// <summary>Another way to handle the world. It ends when its chart does.</summary>
    public HudMode Mode(string name, GameState chart)
    {
        _modes.Add(new HudMode(name, chart));
        return _modes[^1];
    }

    /// <summary>A screen that comes by itself before the main HUD. Every way out of it must make the condition false.</summary>
    public HudScreen Choice(HudTurn turn, Func<bool> isDue, string view, Func<IUiData?>? data = null)
    {
        var screen = Screen(view);
        _choices.Add(new HudChoiceRow(turn, isDue, screen.View, data, null));
        return screen;
    }

    /// <summary>Something to do before the main HUD that needs no screen.</summary>
    public void Choice(HudTurn turn, Func<bool> isDue, Action action) => _choices.Add(new HudChoiceRow(turn, isDue, null, null, action));

    /// <summary>One tick after the message the main HUD looks whether something is due.</summary>
    public void ChooseAgainOn<T>(Func<T, bool>? filter = null) where T : IMessage =>
        _mainHud.Add(at => at.MainHud.EventDelayed(filter).Target(at.HudChoice));

    /// <summary>Hears a message while the main HUD is shown, mostly to answer it with an open command.</summary>
    public void InMainHud<T>(Action<T> handler) where T : IMessage => _mainHud.Add(at => at.MainHud.EventEffect(handler));

    public void DuringMainHud(Action enter, Action leave) => _mainHud.Add(at =>
    {
        at.MainHud.Entry(enter.Invoke);
        at.MainHud.Exit(leave.Invoke);
    });

    public HudScreen? Find(UiViewType view) => _screens.GetValueOrDefault(view);

    internal void Complete(StageUiHudState chart, MainHudVertices vertices)
    {
        Charts.Add(chart);
        // The installer's own walk enters no lists.
        foreach (var mode in _modes)
            installer.RecursivelyInstallDependencies(mode.Chart);
        foreach (var addition in _mainHud)
            addition(vertices);
    }

    private static TRow RowOf<TRow>(OrderedDictionary<UiViewType, TRow> table, string view, Func<UiViewType, TRow> make)
    {
        var type = UiViewTypes.Get(view);
        return table.TryGetValue(type, out var row) ? row : table[type] = make(type);
    }

    internal readonly record struct MainHudVertices(IStateChartStateEditor MainHud, IStateChartVertexEditor HudChoice);
}
