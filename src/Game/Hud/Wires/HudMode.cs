namespace Pallmere.Game.Hud;

/// <summary>
/// A row of the table of modes. Unless it says otherwise, the mode deselects, hides all of the HUD but the currencies, keeps the
/// player's controls, and ends on the back key. An open command for a screen ends it too: its exit actions must tidy up.
/// </summary>
public sealed class HudMode
{
    internal HudMode(string name, GameState chart) => (Name, Chart) = (name, chart);

    public string Name { get; }

    /// <summary>The view whose open command enters the mode.</summary>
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

    /// <summary>A message that enters the mode.</summary>
    /// <param name="first">Runs before the mode's chart starts.</param>
    /// <param name="from">The screens and modes that hear it besides the main HUD.</param>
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

    /// <summary>The view is open as long as the mode lasts: its open command enters the mode, its close command ends it.</summary>
    public HudMode WithView(string view) => With(() => View = UiViewTypes.Get(view));

    /// <summary>The mode's chart takes the open commands of these views.</summary>
    public HudMode OpensItself(params string[] views) => With(() => OwnViews.AddRange(views.Select(UiViewTypes.Get)));

    /// <summary>The top of the HUD, the bubbles, the markers and the selection stay.</summary>
    public HudMode KeepsTopHud() => With(() => KeepsTop = true);

    public HudMode WithEnergy() => With(() => ShowsEnergy = true);

    /// <summary>Rewards are shown over the mode, and don't wait for its end.</summary>
    public HudMode WithRewardScreen() => With(() => ShowsRewards = true);

    /// <summary>The chart leaves the back key to the mode.</summary>
    public HudMode HearsBackKey() => With(() => EndsOnBackKey = false);

    public HudMode During(Action? enter, Action? leave = null) => With(() => Actions.Add((enter, leave)));

    /// <summary>One tick after the message the mode ends.</summary>
    public HudMode EndsOn<T>(Func<T, bool>? filter = null) where T : IMessage => With(() => Ends.Add(state => state.EventDelayed(filter)));

    private HudMode With(Action change)
    {
        change();
        return this;
    }

    internal sealed record Entrance(string[] From, Func<IStateChartStateEditor, IStateChartTransitionEditor> AddTo);
}
