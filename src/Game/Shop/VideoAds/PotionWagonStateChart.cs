using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;
using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Shop;

/// <summary>The wagon is open while its cycle has a video left.</summary>
public sealed class PotionWagonStateChart : BaseOverlayStateChart
{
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
            static () => new ProductionOverlayItemView.OverlayViewData(Key.VideoAd)).NestWithResult(IsAvailable, success, fail);
        var closed = editor.State("Closed").NestWithResult(IsClosed, success, fail);

        init.Transition().Target(editor.Step("Ready", choice, SetupView));
        choice.Transition().Condition(() => InfoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(EntityId, Now)).Target(available);
        choice.Transition().ElseCondition().Target(closed);

        available.Entry(() => _potionWagonView.SetOpen(true));
        available.EventDelayed<ZoneVideoAdWatchedEvent>(
            watched => watched.EntityId == EntityId && Videos.IsCycleAdCapReached(EntityId, Now))
            .Target(closed);

        closed.Entry(() => _potionWagonView.SetOpen(false));
        closed.Exit(() => _potionWagonView.StopTimer());
        closed.On<ZoneProcessFinishedEvent>(finished => finished.ProcessId == Videos.GetCycleProcessId(EntityId)).Target(choice);
        closed.On<ZoneFeatureUnlockedEvent>(unlocked => unlocked.ZoneType == Key.AdCampaignVideoAdFeature).Target(choice);
    }

    private void SetupView() => _potionWagonView = WorldObject.LoadedView!.Get<PotionWagonView>()!;
}
