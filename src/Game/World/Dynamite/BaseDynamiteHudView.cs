/*
 * Keeps the dynamite count and the guidance arrow current while the feature is unlocked. Entering
 * the only state, Counting, fills in both; after that, guidance events update the arrow and item
 * events update the count, which subclasses display in Show.
 */
namespace Pallmere.Game.World;

public abstract class BaseDynamiteHudView : FeatureUnlockedGameUiView
{
    private const Key Dynamite = Key.DynamiteRegular;

    [UiRef] public UiGuidancePointer GuidanceArrow = null!;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    protected abstract void Show(int amount);

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var counting = editor.State("Counting");
        editor.Initial().Transition().Target(counting);
        counting.Entry(Refresh);
        counting.Entry(ShowGuidance);
        counting.EventDelayed<GuidanceInHudEvent>().Effect(ShowGuidance);
        counting.EventEffect<ZoneItemAddedOrRemovedEvent>(change =>
        {
            if (change.ResourceType == Dynamite)
                Refresh();
        });
    }

    private void ShowGuidance()
    {
        if (GuidanceService.CurrentGuidance.Response == GuidanceResponse.FoundInDynamite)
            GuidanceArrow.ShowGuidanceArrow();
        else
            GuidanceArrow.HideGuidanceArrow();
    }

    /// <summary>
    /// Reads the whole stock for the present time instead of adding up changes, so Show gets a
    /// total and not a difference.
    /// </summary>
    private void Refresh() => Show(InfoService.Player.Items.GetAmount(Dynamite, TimeService.GetDateTimeNow()));
}
