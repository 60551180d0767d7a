namespace Pallmere.Game.World;

/// <summary>Paints the view's patches on the ground while its child runs.</summary>
public sealed class ApplySplatmapPatchStateChart : BaseStateChart
{
    private int _rotationStep;

    [Install] public ISplatmapPatchService SplatmapPatchService = null!;

    public required BaseStateChart SplatMapApplied { get; init; }

    public bool KeepPatchOnExit { get; init; }

    /// <summary>Creates a patch for a view that has none.</summary>
    public Func<WorldObjectComponent, SplatMapPatch?>? DefaultPatch { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var active = editor.State("SplatmapActive");
        init.Transition().Target(active);
        active.Entry(AddDefaultPatch);
        active.Entry(() => QueuePatches(apply: true));
        active.EventEffect<ReapplySplatMapPatchEvent>(_ => QueuePatches(apply: true));
        active.NestWithResult(SplatMapApplied, success, fail);
        if (!KeepPatchOnExit)
            active.Exit(() => QueuePatches(apply: false));
    }

    private void AddDefaultPatch()
    {
        if (WorldObject.LoadedView is { } view && view.GetInChildren<SplatMapPatchCreator>() == null
            && DefaultPatch?.Invoke(WorldObject) is { } patch)
        {
            view.Add(new SplatMapPatchCreator { Patch = patch });
        }
    }

    private void QueuePatches(bool apply)
    {
        if (!SplatmapPatchService.IsActive
            || WorldObject.LoadedView?.GetAllInChildren<SplatMapPatchCreator>() is not { Count: > 0 } creators)
        {
            return;
        }
        // The entity may no longer exist when its patches are removed.
        if (InfoService.Stage.Location.HasLocation(EntityId))
            _rotationStep = InfoService.Stage.Location.GetRotation(EntityId, ZoneLocationLogic.RotationType.Footprint);
        // An object that the player has lifted has no patches, and may be above those of another one.
        foreach (var creator in creators.Where(creator => apply || creator.IsPainted))
        {
            SplatmapPatchService.AddTask(creator.Patch, creator.Transform.Position, _rotationStep, apply);
            creator.IsPainted = apply;
        }
    }
}
