/*
 * Switches the wagon between an available and a closed state, each with its own nested chart that
 * can end the whole chart in success or failure. After the view is fetched, a choice checks
 * whether a video is available for this entity. Reaching the cycle's cap closes the wagon; the end
 * of the cycle's process or the unlocking of the feature leads back to the choice.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Shop;

/// <summary>Keeps the wagon open with a bubble over it, until the player has watched all videos of the current cycle.</summary>
public sealed class PotionWagonStateChart : BaseOverlayStateChart
{
    private const Key Feature = Key.AdCampaignVideoAdFeature;

    private PotionWagonView _potionWagonView = null!;

    public required BaseStateChart IsAvailable { get; init; }

    public required BaseStateChart IsClosed { get; init; }

    private IZoneVideoAdsInfo Videos => InfoService.Player.VideoAdsInfo;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("IsAvailable");
        var available = StateWithOverlay(
            editor, "Available", VideoAdBlimp,
            static () => new ProductionOverlayItemView.OverlayViewData(Key.VideoAd));
        var closed = editor.State("Closed");

        // The view is fetched before the choice, because the entry steps of both states use it.
        init.Transition().Target(editor.Step("Ready", choice, () => _potionWagonView = WorldObject.LoadedView!.Get<PotionWagonView>()!));
        choice.Transition().Condition(() => InfoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(EntityId, Now)).Target(available);
        choice.Transition().ElseCondition().Target(closed);

        available.Entry(() => _potionWagonView.SetOpen(true));
        available.NestWithResult(IsAvailable, success, fail);
        // Videos of other entities are ignored, and below the cap the wagon stays open.
        available.EventDelayed<ZoneVideoAdWatchedEvent>(
            watched => watched.EntityId == EntityId && Videos.IsCycleAdCapReached(EntityId, Now))
            .Target(closed);

        closed.Entry(SetViewToClosed);
        // Hides the timer on every way out, even if the entry didn't show it.
        closed.Exit(() => HideOverlay(VideoAdTimer));
        closed.NestWithResult(IsClosed, success, fail);
        // Both events lead to the choice and not straight to the available state, since there may
        // still be no video. The closed state is then entered anew, which shows the timer if the
        // feature has been unlocked meanwhile.
        closed.Event<ZoneProcessFinishedEvent>(finished => finished.ProcessId == Videos.GetCycleProcessId(EntityId)).Target(choice);
        closed.Event<ZoneFeatureUnlockedEvent>(static unlocked => unlocked.ZoneType == Feature).Target(choice);
    }

    private void SetViewToClosed()
    {
        _potionWagonView.SetOpen(false);
        if (InfoService.Player.VideoAdsPlacementInfo.IsVideoAdsFeatureUnlockedAndEnabled(Feature))
            ShowOverlay(VideoAdTimer);
    }
}
