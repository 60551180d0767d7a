namespace Pallmere.Game.Hud;

/// <summary>The HUD of every stage but the farm.</summary>
public sealed class ExplorationStageUiHudState : StageUiHudState
{
    public required UiViewType MainHudQuestsViewType { get; init; }

    public required UiViewType MainHudHomeStageButtonViewType { get; init; }

    public required UiViewType MainHudInventoryButtonViewType { get; init; }

    public required UiViewType MainHudStarRatingButtonViewType { get; init; }

    protected override void SetupStates()
    {
        base.SetupStates();
        MainHud.Entry(ShowExplorationStageMainHud);
    }

    protected override void PreloadUiViewTypes(IStateChartDoActivity activity)
    {
        base.PreloadUiViewTypes(activity);
        PreloadUiViewTypes(activity, MainHudQuestsViewType, MainHudHomeStageButtonViewType, MainHudInventoryButtonViewType);
    }

    protected override void HideTopHud()
    {
        base.HideTopHud();
        Hide(MainHudQuestsViewType);
    }

    protected override void HideBottomHud()
    {
        base.HideBottomHud();
        Hide(MainHudHomeStageButtonViewType, MainHudInventoryButtonViewType, MainHudStarRatingButtonViewType);
    }

    private void ShowExplorationStageMainHud()
    {
        var hasStory = !HudStages.Events.Has(StageType);
        if (hasStory)
            Show(MainHudQuestsViewType);
        // The treasure rift has its own exit.
        if (StageType != ZoneStageType.RiftTreasureStage)
            Show(MainHudHomeStageButtonViewType);
        Show(MainHudInventoryButtonViewType);
        if (hasStory && HasStarRewards())
            Show(MainHudStarRatingButtonViewType);
    }

    private bool HasStarRewards()
    {
        var milestones = InfoService.Stage.StageMilestones;
        return milestones.HasRewardConfig(CurrentStage) && milestones.GetRewardConfig(CurrentStage).PointRewards is { Length: > 0 };
    }
}
