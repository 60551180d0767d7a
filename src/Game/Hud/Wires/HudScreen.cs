using ViewOptions = Pallmere.Game.Hud.HudHorizontalCurrenciesView.ViewOptions;

namespace Pallmere.Game.Hud;

/// <summary>
/// A row of the table of screens. By default, a screen hides the HUD, replaces other screens, closes with the back key, and shows rewards
/// in front of itself.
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

    internal UiViewType? RewardView { get; private set; }

    internal ViewOptions Currencies { get; private set; }

    internal EnergyBarHudView.UiData? Energy { get; private set; }

    /// <summary>
    /// Closing any of these views leads back to this screen, if it has opened them. It then opens again with the data that it had.
    /// </summary>
    public HudScreen WithSubScreens(params string[] views) =>
        With(() => SubScreens.AddRange(views.Select(view => _wires.Screen(view).View)));

    /// <summary>Closing the screen leads back to the one from which it was opened.</summary>
    public HudScreen AsSubScreen() => With(() => IsSubScreen = true);

    /// <summary>Closing another screen, even the shop, never leads back to this one.</summary>
    public HudScreen WithoutReturn() => With(() => IsReturnedTo = false);

    public HudScreen WithCurrencies(bool coins = false, bool diamonds = false) =>
        WithCurrencies((coins ? ViewOptions.SoftCurrency : 0) | (diamonds ? ViewOptions.HardCurrency : 0));

    public HudScreen WithCurrencies(ViewOptions options) => With(() => Currencies = options);

    public HudScreen WithEnergy(bool merge = false, bool exploration = true) =>
        With(() => Energy = new EnergyBarHudView.UiData(merge, exploration));

    /// <summary>Lets the screen handle the back key itself.</summary>
    public HudScreen HearsBackKey() => With(() => ClosesOnBackKey = false);

    public HudScreen WithRewardScreen(string view) => With(() => RewardView = UiViewTypes.Get(view));

    /// <summary>Keeps rewards in their queue while the screen is open, unless it shows them itself.</summary>
    public HudScreen WithoutRewardScreen() => With(() => ShowsRewards = false);

    /// <summary>Adds a condition. While it isn't met, commands to open the screen are refused and it doesn't open by itself.</summary>
    public HudScreen When(Func<bool> condition) => With(() => Conditions.Add(condition));

    /// <summary>Adds actions that run before the screen opens and after it was told to close.</summary>
    public HudScreen During(Action? enter, Action? leave = null) => With(() => Actions.Add((enter, leave)));

    /// <summary>Closes the screen one tick after this message, which leads to the main HUD.</summary>
    public HudScreen EndsOn<T>(Func<T, bool>? filter = null) where T : IMessage =>
        With(() => Ends.Add(state => state.EventDelayed(filter)));

    private HudScreen With(Action change)
    {
        change();
        return this;
    }
}
