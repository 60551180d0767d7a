/*
 * Queues ground patches and hands them over together in a late update. AddTask fills the list, and
 * ProcessTasks passes all of it to the terrain and then to the micro vegetation before clearing
 * it. While a batch of assets is loading, or the stage prefabs or the terrain are missing, the
 * tasks stay queued. A cancelled task also stays in the list, and the terrain gives it an empty
 * area.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="ISplatmapPatchService"/>
public sealed class SplatmapPatchService : BaseService<SplatmapPatchService.Data>, ISplatmapPatchService
{
    /// <summary>
    /// Compared with a squared distance, so positions less than 0.00001 units apart count as the
    /// same.
    /// </summary>
    private const float SamePlace = 1e-10f;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    public sealed class PatchTask
    {
        /// <summary>The position of the patch's middle.</summary>
        public required Vector3 Position { get; init; }

        public required SplatMapPatch Patch { get; init; }

        /// <summary>The rotation in quarter turns.</summary>
        public int RotationStep { get; init; }

        public required bool Apply { get; init; }

        public bool Active { get; private set; } = true;

        public void Cancel() => Active = false;
    }

    public sealed class Data : IServiceData
    {
        public List<PatchTask> PatchTasks { get; } = [];

        /// <summary>Whether the patches wait. This is true while objects are loading, so that one update covers them all.</summary>
        public bool TaskProcessingDisabled { get; set; }
    }

    public PatchTask AddTask(SplatMapPatch patch, Vector3 position, int rotationStep, bool apply)
    {
        // The rotation isn't compared, so a repeated request with another rotation replaces the
        // waiting one. Painting and removing at the same place are both kept. The terrain works
        // through the list in order, so the later of the two decides.
        State.PatchTasks.RemoveAll(
            task => task.Active
                && task.Patch == patch
                && task.Apply == apply
                && Vector3.DistanceSquared(task.Position, position) < SamePlace);
        State.PatchTasks.Add(new PatchTask { Position = position, Patch = patch, RotationStep = rotationStep, Apply = apply });
        return State.PatchTasks[^1];
    }

    public void ReapplyAllPatches() => MessageHub.Publish(new ReapplySplatMapPatchEvent());

    public void ClearTasks() => State.PatchTasks.Clear();

    protected override void StartService()
    {
        TickProvider.Subscribe(ProcessTasks, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate);
        MessageHub.Subscribe<AssetBatchLoadingStartedEvent>(_ => State.TaskProcessingDisabled = true, this);
        MessageHub.Subscribe<AssetBatchLoadingCompleteEvent>(_ => State.TaskProcessingDisabled = false, this);
    }

    protected override void StopService()
    {
        TickProvider.Unsubscribe(ProcessTasks, TriggerType.OncePerLateUpdate);
        MessageHub.UnsubscribeAll(this);
    }

    private void ProcessTasks(float delta)
    {
        var world = GameWorldReferenceService;
        // Returning here keeps the tasks, and the next late update tries again.
        if (State.PatchTasks.Count == 0 || State.TaskProcessingDisabled || !world.AreStagePrefabsLoaded || world.Terrain is not { } terrain)
            return;
        terrain.ApplySplatMapPatches(State.PatchTasks);
        if (world.IsStageMicroVegetationAvailable)
            world.MicroVegetation!.ApplySplatMapPatches(State.PatchTasks);
        // Both receivers read this same list, so it can only be emptied after the second.
        ClearTasks();
    }
}
