/*
 * Picks the child that fits the building's state and changes it as construction goes on. A preview
 * or an unfinished building enters NonComplete, a nested chart that loops from site to effect and
 * back until no step is left. Its end destroys the last view and leads to the finished building. A
 * building that is already complete skips all this. Views are destroyed between children, because
 * each child loads its own.
 */
namespace Pallmere.Game.Farm;

/// <summary>Leads a building from the preview through its steps to the finished building. Each child loads its own view.</summary>
public sealed class ConstructionStageChoiceStateChart : BaseChoiceStateChart
{
    public required BaseStateChart PreviewStateChart { get; init; }

    /// <summary>The child for a building under construction, which starts again after each step.</summary>
    public required BaseStateChart UnderConstructionStateChart { get; init; }

    public required BaseStateChart ConstructionCompleteStateChart { get; init; }

    /// <summary>The effect for each completed step.</summary>
    public VisualEffectDefinition? UpgradeVisualEffectDefinition { get; init; }

    public Vector3 UpgradeEffectPosition { get; init; }

    public Vector3 UpgradeEffectRotation { get; init; }

    public float UpgradeEffectScale { get; init; } = 1;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var prepare = editor.State("Prepare");
        var nonComplete = editor.State("NonComplete");
        var destroyView = editor.State("DestroyPreviousView");
        var complete = editor.State("ConstructionComplete").NestWithResult(ConstructionCompleteStateChart, success, fail);

        init.Transition().Target(prepare);
        // Runs before the choice, so the grid view is prepared whichever child follows; objects
        // without a GridObjectComponent skip it.
        prepare.Entry(() => Get<GridObjectComponent>()?.PrepareGridObjectView());
        Choose(prepare, "AlreadyCompleteChoice", () => IsPreview() || IsUnderConstruction(), nonComplete, complete);
        SetupNonComplete(nonComplete.Nest(), success, fail);
        // Taken when the nested chart reaches its final state, which means that nothing is left to
        // build.
        nonComplete.Transition().Target(destroyView);
        destroyView.Entry(DestroyLoadedView);
        destroyView.Transition().Target(complete);
    }

    private void SetupNonComplete(IStateChartEditor editor, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var isPreview = editor.Choice("IsPreviewState");
        var preview = editor.State("PreviewState").NestWithResult(PreviewStateChart, success, fail);
        var isStep = editor.Choice("IsConstructionStep");
        var site = editor.State("UnderConstruction").NestWithResult(UnderConstructionStateChart, success, fail);
        var effect = editor.State("PlayUpgradeVFX");

        editor.Initial().Transition().Target(isPreview);
        isPreview.Transition().Condition(IsPreview).Target(preview);
        // Transitions are tried in order, so this one without a condition is the fallback for a
        // building that already exists.
        isPreview.Transition().Target(isStep);
        // TryAdopt is the condition: only a started construction that this object accepts ends the
        // preview.
        preview.Event<ZoneConstructionStartedEvent>(WorldObject.TryAdopt).Target(isStep);
        // Removes the preview's view before the site or the finished building loads another.
        preview.Exit(DestroyLoadedView);

        // Checked again after each step. A building with 2 steps left passes site and effect
        // twice, and the third check leads to the final state.
        isStep.Transition().Condition(IsUnderConstruction).Target(site);
        isStep.Transition().Target(editor.Final());
        // Sites that are built with energy are paid from inside this chart, so the message can come during one of its steps.
        site.On<ZoneBuildingStepIncreasedEvent>(message => message.BuildingId == EntityId).Target(effect);
        // Landmarks report progress by type and not by entity, so they need this second event.
        site.Event<ZoneProgressionBuildingLevelIncreasedEvent>(message => message.BuildingType == WorldObject.ZoneType).Target(effect);
        effect.Entry(PlayUpgradeEffect);
        // The effect is only started here; the chart goes on without waiting for it to end.
        effect.Transition().Target(isStep);
    }

    /// <summary>
    /// A preview has no entity in the simulation yet, so its id is invalid.
    /// </summary>
    private bool IsPreview() => !EntityId.IsValid;

    /// <summary>
    /// Landmarks keep their progress by building type, other buildings by entity, so the source
    /// depends on whether this type is placed as a landmark.
    /// </summary>
    private bool IsUnderConstruction() => InfoService.Stage.VisualProgressionBuildingInfo.IsBuildingPlaced(WorldObject.ZoneType)
        ? InfoService.Stage.VisualProgressionBuildingInfo.IsUnderConstruction(WorldObject.ZoneType)
        : InfoService.Stage.Construction.IsUnderConstruction(EntityId);

    private void DestroyLoadedView()
    {
        WorldObject.LoadedView?.Destroy();
        // Clears the reference as well, so that nothing keeps using the destroyed view. With no
        // view loaded, the method only sets null again.
        WorldObject.SetLoadedView(null);
    }

    private void PlayUpgradeEffect()
    {
        // The effect is optional; without a definition the step passes silently and the chart
        // continues.
        if (UpgradeVisualEffectDefinition is not { } effect)
            return;
        MessageHub.Publish(new VisualEffectEvent(
            effect, effect.ParticleEffectPrefab, Transform, UpgradeEffectPosition, UpgradeEffectRotation, UpgradeEffectScale, 0,
            effect.PlaySounds));
    }
}
