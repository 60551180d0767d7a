using ViewOptions = Pallmere.Game.Hud.HudHorizontalCurrenciesView.ViewOptions;

namespace Pallmere.Game.Hud;

/// <summary>
/// A row of the table of screens. Unless it says otherwise, the screen hides the HUD, takes the place of another one, closes on the
/// back key, and shows rewards over itself.
/// </summary>
public sealed class HudScreen
{
    private readonly HudWires _wires;

    internal HudScreen(UiViewType view, HudWires wires) => (View, _wires) = (view, wires);

    public UiViewType View { get; }

    internal List<UiViewType> SubScreens { get; } = [];

    internal List<Func<bool>> Conditions { get; } = [];

    internal List<(Action? Enter, Action? Leave)> Actions { get; } = [];

    internal List<Func<IStateChartStateEditor, IStateChartTransitionEditor>> Ends { get; } = [];

    internal bool IsSubScreen { get; private set; }

    internal bool IsReturnedTo { get; private set; } = true;

    internal bool ClosesOnBackKey { get; private set; } = true;

    internal bool ShowsRewards { get; private set; } = true;

    internal bool PlaysCinematics { get; private set; }

    internal UiViewType? RewardView { get; private set; }

    internal ViewOptions Currencies { get; private set; }

    internal EnergyBarHudView.UiData? Energy { get; private set; }

    /// <summary>Opened from this screen, these return to it. It then opens anew, with the data that it had.</summary>
    public HudScreen WithSubScreens(params string[] views) =>
        With(() => SubScreens.AddRange(views.Select(view => _wires.Screen(view).View)));

    /// <summary>Returns to whichever screen it was opened from.</summary>
    public HudScreen AsSubScreen() => With(() => IsSubScreen = true);

    /// <summary>What it opens, even the shop, takes its place for good.</summary>
    public HudScreen WithoutReturn() => With(() => IsReturnedTo = false);

    public HudScreen WithCurrencies(bool coins = false, bool diamonds = false) =>
        WithCurrencies((coins ? ViewOptions.SoftCurrency : 0) | (diamonds ? ViewOptions.HardCurrency : 0));

    public HudScreen WithCurrencies(ViewOptions options) => With(() => Currencies = options);

    public HudScreen WithEnergy(bool merge = false, bool exploration = true) =>
        With(() => Energy = new EnergyBarHudView.UiData(merge, exploration));

    /// <summary>The chart leaves the back key to the screen.</summary>
    public HudScreen HearsBackKey() => With(() => ClosesOnBackKey = false);

    public HudScreen WithRewardScreen(string view) => With(() => RewardView = UiViewTypes.Get(view));

    /// <summary>Rewards wait in their queue, unless the screen shows them itself.</summary>
    public HudScreen WithoutRewardScreen() => With(() => ShowsRewards = false);

    /// <summary>Lessons that are due start while the screen is open.</summary>
    public HudScreen WithCinematics() => With(() => PlaysCinematics = true);

    /// <summary>At other times its open command is refused and it doesn't come by itself.</summary>
    public HudScreen When(Func<bool> condition) => With(() => Conditions.Add(condition));

    /// <summary>Before the screen opens and after it was told to close.</summary>
    public HudScreen During(Action? enter, Action? leave = null) => With(() => Actions.Add((enter, leave)));

    /// <summary>One tick after the message the screen gives way to the main HUD.</summary>
    public HudScreen EndsOn<T>(Func<T, bool>? filter = null) where T : IMessage =>
        With(() => Ends.Add(state => state.EventDelayed(filter)));

    private HudScreen With(Action change)
    {
        change();
        return this;
    }
}
