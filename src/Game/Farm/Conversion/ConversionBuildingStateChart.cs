/*
 * Runs a conversion building as a loop. After the view is fetched once, the first choice selects a
 * bubble, the second sets the animation, and then the child chart runs. Messages about the
 * building lead back to the first choice, so bubble and animation are worked out anew from the
 * stage data. A change in the stored goods goes through a choice of its own, which can skip both
 * steps. Cleanup hides the bubbles.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Farm;

/// <summary>Updates the animation and the bubble of a conversion building. Every change starts its child again.</summary>
public sealed class ConversionBuildingStateChart : BaseOverlayStateChart
{
    private ConversionBuildingView _buildingView = null!;

    public required BaseStateChart ChildState { get; init; }

    private IZoneConversionBuildingDataProvider Buildings => InfoService.Stage.ConversionBuildings;

    private ZoneConversionBuildingConfig Config => Buildings.GetConversionBuildingConfig(WorldObject.ZoneType);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var overlay = editor.Choice("ShowOverlayStateChoice");
        var animation = editor.Choice("AnimationStateChoice");
        var running = editor.State("ConversionBuildingState").NestWithResult(ChildState, success, fail);
        var hasEnough = editor.Choice("HasEnoughResourcesChoice");

        // The view is fetched before the choices, because the animation steps call it. The object
        // must be loaded by then.
        init.Transition()
            .Target(editor.Step("SetupView", overlay, () => _buildingView = WorldObject.LoadedView!.Get<ConversionBuildingView>()!));
        // The conditions of this choice can hold together, so keep their order. A locked building
        // goes straight to the animation and gets no bubble.
        overlay.Transition().Condition(IsLocked).Target(animation);
        overlay.Transition()
            .Condition(IsVideoAdSupportedAndReady)
            .Target(editor.Step("ShowOverlayState", animation, HideOverlays, ShowVideoAdOverlay));
        // The bubble for goods needs a building that is not cooling down, while the one for video
        // ads does not check this here.
        overlay.Transition().NotCondition(IsOnCooldown).Condition(HasEnoughResources)
            .Target(editor.Step("ShowOverlayResourceState", animation, HideOverlays, ShowResourceOverlay));
        overlay.Transition().ElseCondition().Target(editor.Step("HideOverlayBlimpsState", animation, HideOverlays));

        animation.Transition()
            .Condition(IsOnCooldown)
            .Target(editor.Step("IsOnCooldownState", running, () => _buildingView.SetOverheating()));
        // A building can be on cooldown and empty at once, so the cooldown is tested before this.
        animation.Transition().Condition(IsEmpty).Target(editor.Step("IdleState", running, () => _buildingView.SetIdle()));
        animation.Transition().ElseCondition().Target(editor.Step("IsInProductionState", running, () => _buildingView.SetInProduction()));

        running.EventDelayed<ZoneConversionBuildingFillAmountChangedEvent>(message => message.BuildingId == EntityId).Target(overlay);
        running.EventDelayed<ConversionBuildingCooldownFinishedEvent>(message => message.EntityId == EntityId).Target(overlay);
        running.EventDelayed<VideoAdCooldownFinishedEvent>(message => message.EntityId == EntityId).Target(overlay);
        running.EventDelayed<VideoAdCycleFinishedEvent>(message => message.EntityId == EntityId).Target(overlay);
        running.EventDelayed<ZoneVideoAdWatchedEvent>(message => message.EntityId == EntityId).Target(overlay);
        // This message names a feature and not a building, so there is no entity to compare.
        running.EventDelayed<ZoneFeatureUnlockedEvent>(
            static message => message.ZoneType == Key.ConversionBuildingVideoAdsFeature)
            .Target(overlay);
        running.EventDelayed<ZoneStorageChangedEvent>(IsCorrectResource).Target(hasEnough);
        // If the goods still suffice and a bubble is already shown, the bubble stays as it is
        // instead of being hidden and shown again. The child starts anew all the same.
        hasEnough.Transition().Condition(HasEnoughResources).Condition(IsOverlayActive).Target(running);
        hasEnough.Transition().ElseCondition().Target(overlay);
    }

    protected override void OnCleanupNestingLevel(bool isTerminating) => HideOverlays();

    private bool IsLocked() => !InfoService.Player.Unlocks.IsEntityUnlocked(EntityId);

    private bool IsVideoAdSupportedAndReady() => InfoService.Player.VideoAdsPlacementInfo.HasVideoAdPlacement(EntityId)
        && InfoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(EntityId, Now);

    private bool IsOnCooldown() => Buildings.IsOnCooldown(EntityId, Now);

    private bool HasEnoughResources() => Buildings.HasEnoughResources(EntityId, Now);

    /// <summary>
    /// An invalid entity counts as empty and is tested first, so its milestones are not looked up.
    /// </summary>
    private bool IsEmpty() => EntityId.IsInvalid || Buildings.GetMilestonesReached(EntityId) == 0;

    private bool IsCorrectResource(ZoneStorageChangedEvent message) =>
        Config.SourceResources.Exists(source => source.ZoneType == message.StorageItemType);

    private void ShowVideoAdOverlay() =>
        ShowOverlay(VideoAdBlimp, new ProductionOverlayItemView.OverlayViewData(Key.VideoAd));

    /// <summary>
    /// The bubble shows what the building makes, although the condition for it checks the source
    /// goods.
    /// </summary>
    private void ShowResourceOverlay() =>
        ShowOverlay(ConversionBlimp, new ProductionOverlayItemView.OverlayViewData(Config.TargetResource.ZoneType));

    /// <summary>
    /// Which bubble is shown is not remembered, so both are hidden. The show steps call this first
    /// to keep two kinds from overlapping.
    /// </summary>
    private void HideOverlays()
    {
        HideOverlay(VideoAdBlimp);
        HideOverlay(ConversionBlimp);
    }
}
