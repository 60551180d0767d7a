/*
 * Keeps the drawn plants in step with the production on a plot. The node first loads the settings
 * of the crop, then starts its child and draws the current stage without animation. From then on,
 * messages and a timed task call Grow, and each call reads the plot again, updates the view and
 * plans the task for the next stage. Leaving the update state removes the pending task.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows the current growth of a plot's plants while its child runs.</summary>
public sealed class FarmPlotUpdateCropStateChart : BaseFarmPlotStateChart
{
    /// <summary>
    /// The task for the next stage. There is at most one, as UpdateCropInfo removes the old one
    /// before it adds another.
    /// </summary>
    private TimedTask _updateTask;

    [Install] public IAssetService AssetService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    public required BaseStateChart CropUpdateState { get; init; }

    /// <summary>A collider whose box is the ground that can be planted.</summary>
    public required ColliderDefinition CropSizeCollider { get; init; }

    /// <summary>The rotation of every plant in degrees.</summary>
    public float CameraTilde { get; init; }

    /// <summary>The view of the plants. A placeholder doesn't have one.</summary>
    private FarmPlotCropRenderView? CropRenderView => field ??= WorldObject.LoadedView?.GetInChildren<FarmPlotCropRenderView>();

    /// <returns>The stage, and the seconds until a little after the next one begins: 0 if there is none to show.</returns>
    public static (int Stage, float Wait) CalculateGrowingState(TimeSpan elapsed, TimeSpan duration, int stageCount)
    {
        // Parts of a second are cut off, so a duration below one second counts as 0 and is caught
        // by the next check.
        var seconds = (int)duration.TotalSeconds;
        if (stageCount == 0 || seconds == 0)
            return (0, 0);
        // The number of stages passed, with a fraction. With 4 stages in 100 seconds, 30 elapsed
        // seconds give 1.2, which is stage 1.
        var stages = Math.Clamp((int)elapsed.TotalSeconds, 0, seconds) * (double)stageCount / seconds;
        // In that example 0.8 of a 25 second stage is left, so rest is 20.
        var rest = (float)((1 - stages % 1) * seconds / stageCount);
        // The wait is 20.5 then. The extra time, a tenth but at most half a second, makes sure
        // that the next stage has begun when the task runs. At the full duration the quotient is
        // 4, so the stage is limited to 3.
        return (Math.Min((int)stages, stageCount - 1), rest + Math.Min(0.1f * rest, 0.5f));
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var loading = editor.State("LoadingCropSettings");
        var update = editor.State("UpdateCropState").NestWithResult(CropUpdateState, success, fail);

        init.Transition().Target(loading);
        // The child starts only when this activity completes, so the first update already has the
        // meshes to count stages with.
        loading.Do(LoadCropSettings);
        loading.Transition().Target(update);
        // Plants that are there on entry are not new, so they appear without animation.
        update.Entry(() => UpdateCropInfo(playTransitionAnimation: false));
        update.EventDelayed<ZoneProcessScheduledEvent>(IsOwnProcess).Effect(Grow);
        update.EventDelayed<FarmCropGrownEvent>(IsThisPlot).Effect(Grow);
        update.EventDelayed<ZoneNpcGachaAssignedToBuildingEvent>(CanBoostThisPlot).Effect(Grow);
        update.Exit(RemoveUpdateTask);
    }

    private void LoadCropSettings(IStateChartDoActivity activity)
    {
        var crop = Plot.CropRecipe;
        CropRenderView?.Initialize(CropSizeCollider, CameraTilde);
        // Nothing has to be loaded for an empty plot or for a crop whose settings the view already
        // has.
        if (crop == Key.None || crop == CropRenderView?.CropSettings?.PlantType)
            activity.Complete();
        else
            AssetService.LoadAsset<FarmPlotCropSettings>(crop, AssetCategory.CropSettings, OnLoaded, onFailed: () => OnLoaded(null));

        // Called when the looks of the crop are loaded. A crop without any can still be harvested.
        void OnLoaded(FarmPlotCropSettings? settings)
        {
            // Loading can outlast the node, and a late answer must not touch the view or the
            // activity.
            if (!this.IsAlive())
                return;
            if (settings != null)
                CropRenderView?.SetCropSettings(settings);
            activity.Complete();
        }
    }

    private void Grow() => UpdateCropInfo(playTransitionAnimation: true);

    private void UpdateCropInfo(bool playTransitionAnimation)
    {
        if (CropRenderView is not { } view)
            return;
        var plot = Plot;
        // Without a process, both values are 0, so the view gets stage 0 and no task is added.
        var (stage, wait) = plot.ProcessId == ProcessId.Invalid ? default : CalculateGrowingState(
            TimeService.GetDateTimeNow() - plot.ProductionStartTime, InfoService.Stage.Production.GetProductionDuration(plot.ProcessId),
            view.CropSettings?.GrowingMeshes.Count ?? 0);
        // State and stage must be set before UpdateVisuals, which chooses the mesh from them.
        view.State = plot.State;
        view.GrowingState = stage;
        RemoveUpdateTask();
        // A ripe plot has no further stage. While the crop grows, each task calls Grow, which
        // plans the next one.
        if (plot.State == FarmPlotState.Producing && wait > 0)
            _updateTask = TimedTaskService.AddTask(wait, _ => Grow());
        view.UpdateVisuals(playTransitionAnimation, plot.IsBoosted);
    }

    private void RemoveUpdateTask()
    {
        // At shutdown the service may have stopped before this node, and then it isn't called any
        // more.
        if (_updateTask.IsValid && TimedTaskService is not IBaseService { IsActive: false })
            TimedTaskService.RemoveTask(ref _updateTask);
    }

    /// <summary>
    /// The message names a process and not a plot, so it is compared with the one running here.
    /// </summary>
    private bool IsOwnProcess(ZoneProcessScheduledEvent message) =>
        InfoService.Stage.Production.TryGetProduction(EntityId) == message.ProcessId;

    /// <summary>
    /// Only whether a boost exists matters, so the configs are discarded. Either kind is enough,
    /// more of the product or an additional resource, and the redraw then updates the boost effect.
    /// </summary>
    private bool CanBoostThisPlot(ZoneNpcGachaAssignedToBuildingEvent message)
    {
        var boosts = InfoService.Player.NpcGachaBoost;
        var design = InfoService.GameDesign;
        var type = WorldObject.ZoneType;
        return boosts.TryGetHighestUnlockedBoostConfigForNpcLevel(message.NpcType, type, out _, design.ProductionAmountBoosts)
            || boosts.TryGetHighestUnlockedBoostConfigForNpcLevel(message.NpcType, type, out _, design.ProductionAdditionalResourceBoosts);
    }
}
