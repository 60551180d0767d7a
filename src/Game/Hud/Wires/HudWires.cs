namespace Pallmere.Game.Hud;

/// <summary>
/// The tables from which the charts of the HUD are completed: screens, modes, elements, and what is shown before the main HUD. Each feature
/// adds its own rows. Views are identified by the names of their templates.
/// </summary>
public sealed class HudWires(AssetInstaller installer) : ConfiguredAsset
{
    private readonly OrderedDictionary<UiViewType, HudScreen> _screens = [];
    private readonly OrderedDictionary<UiViewType, HudElement> _elements = [];
    private readonly List<UiViewType> _overlays = [];
    private readonly List<HudMode> _modes = [];
    private readonly List<HudChoiceRow> _choices = [];
    private readonly List<Action<MainHudVertices>> _mainHud = [];

    /// <summary>The charts that were built from the tables.</summary>
    public List<StageUiHudState> Charts { get; } = [];

    public IReadOnlyList<HudScreen> Screens => _screens.Values;

    public IReadOnlyList<HudElement> Elements => _elements.Values;

    public IReadOnlyList<UiViewType> Overlays => _overlays;

    public IReadOnlyList<HudMode> Modes => _modes;

    public IEnumerable<HudChoiceRow> Choices => _choices.OrderBy(static row => row.Turn);

    /// <summary>
    /// Adds a screen that opens on command. If there is a row for it already, that row is returned, so that more settings can be added.
    /// </summary>
    public HudScreen Screen(string view) => RowOf(_screens, view, type => new HudScreen(type, this));

    /// <summary>
    /// Adds an element that opens and closes together with the main HUD. If there is a row for it already, that row is returned.
    /// </summary>
    public HudElement Element(string view) => RowOf(_elements, view, static type => new HudElement(type));

    /// <summary>Adds a view that opens over everything else without closing it.</summary>
    public void Overlay(string view) => _overlays.Add(UiViewTypes.Get(view));

    /// <summary>Adds another way to interact with the world. The mode ends when its chart does.</summary>
    public HudMode Mode(string name, GameState chart)
    {
        _modes.Add(new HudMode(name, chart));
        return _modes[^1];
    }

    /// <summary>Adds a screen that opens by itself before the main HUD. Closing it must always make the condition false.</summary>
    public HudScreen Choice(HudTurn turn, Func<bool> isDue, string view, Func<IUiData?>? data = null)
    {
        var screen = Screen(view);
        _choices.Add(new HudChoiceRow(turn, isDue, screen.View, data, null));
        return screen;
    }

    /// <summary>Adds an action that runs before the main HUD and needs no screen.</summary>
    public void Choice(HudTurn turn, Func<bool> isDue, Action action) => _choices.Add(new HudChoiceRow(turn, isDue, null, null, action));

    /// <summary>Makes the main HUD check one tick after this message whether something is due.</summary>
    public void ChooseAgainOn<T>(Func<T, bool>? filter = null) where T : IMessage =>
        _mainHud.Add(at => at.MainHud.EventDelayed(filter).Target(at.HudChoice));

    /// <summary>Handles a message while the main HUD is visible, usually by publishing a command to open a screen.</summary>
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
        // The installer doesn't look into lists, so the charts of modes get their services here.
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
