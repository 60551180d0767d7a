namespace Pallmere.Game.Hud;

/// <summary>
/// A row of the table of modes. By default, a mode deselects everything, hides all of the HUD but the currencies, keeps the player's
/// controls, and ends with the back key. A command to open a screen ends it too, so its exit actions must restore everything.
/// </summary>
public sealed class HudMode
{
    internal HudMode(string name, GameState chart) => (Name, Chart) = (name, chart);

    public string Name { get; }

    /// <summary>The view whose open command starts the mode.</summary>
    public UiViewType? View { get; private set; }

    internal GameState Chart { get; }

    internal List<Entrance> Entrances { get; } = [];

    internal List<(Action? Enter, Action? Leave)> Actions { get; } = [];

    internal List<Func<IStateChartStateEditor, IStateChartTransitionEditor>> Ends { get; } = [];

    internal List<UiViewType> OwnViews { get; } = [];

    internal bool KeepsTop { get; private set; }

    internal bool ShowsEnergy { get; private set; }
    internal bool ShowsRewards { get; private set; }

    internal bool EndsOnBackKey { get; private set; } = true;

    /// <summary>Starts the mode when this message is published.</summary>
    /// <param name="first">Runs before the mode's chart starts.</param>
    /// <param name="from">The screens and modes during which the message also starts the mode, besides the main HUD.</param>
    public HudMode On<T>(Action<T>? first = null, Func<T, bool>? filter = null, params string[] from) where T : IMessage =>
        With(() => Entrances.Add(new Entrance(from, state =>
        {
            var heard = default(T)!;
            return state.On<T>(message =>
            {
                heard = message;
                return filter?.Invoke(message) ?? true;
            }).Effect(() => first?.Invoke(heard));
        })));

    /// <summary>
    /// Keeps a view open as long as the mode lasts. The command to open the view starts the mode, and the command to close it ends the
    /// mode.
    /// </summary>
    public HudMode WithView(string view) => With(() => View = UiViewTypes.Get(view));

    /// <summary>Lets the mode's own chart handle the commands to open these views.</summary>
    public HudMode OpensItself(params string[] views) => With(() => OwnViews.AddRange(views.Select(UiViewTypes.Get)));

    /// <summary>Keeps the top of the HUD, the bubbles, the markers and the selection visible.</summary>
    public HudMode KeepsTopHud() => With(() => KeepsTop = true);

    public HudMode WithEnergy() => With(() => ShowsEnergy = true);

    /// <summary>Shows rewards during the mode instead of after it.</summary>
    public HudMode WithRewardScreen() => With(() => ShowsRewards = true);

    /// <summary>Lets the mode handle the back key itself.</summary>
    public HudMode HearsBackKey() => With(() => EndsOnBackKey = false);

    public HudMode During(Action? enter, Action? leave = null) => With(() => Actions.Add((enter, leave)));

    /// <summary>Ends the mode one tick after this message.</summary>
    public HudMode EndsOn<T>(Func<T, bool>? filter = null) where T : IMessage => With(() => Ends.Add(state => state.EventDelayed(filter)));

    private HudMode With(Action change)
    {
        change();
        return this;
    }

    internal sealed record Entrance(string[] From, Func<IStateChartStateEditor, IStateChartTransitionEditor> AddTo);
}
