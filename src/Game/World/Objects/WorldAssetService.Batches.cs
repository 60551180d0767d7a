/*
 * Loads world objects in batches, either a whole stage at once or newly created objects through
 * two queues that LoadQueuedAssets drains tick by tick. Both ways end in LoadAsset, which tracks
 * running loads in State.ActiveLoadOperations. The tick closes the batch once the queues and
 * running loads are empty, while UnloadAssets drops pending work and closes it directly.
 */
namespace Pallmere.Game.World;

/// <summary>
/// This part loads objects in batches, with a message at the beginning and the end. Objects that appear during play are spread over several
/// frames, with the nearest first.
/// </summary>
public sealed partial class WorldAssetService
{
    private const string StartupMeasurement = "LoadStartupAssets";

    private int QueuedCount => State.LoadingAssetsCollectableQueue.Count + State.LoadingAssetsTreasuresQueue.Count;

    public void LoadStartupAssets(IReadOnlyList<EntityId> ids, IStateChartDoActivity? activity)
    {
        ProfilingService.StartMeasureSafe(StartupMeasurement, restartIfActive: true);
        // OnWorldObjectsCreated compares this with the player's current stage, so new objects are
        // ignored between a change of stage and this call.
        State.ShownStage = InfoService.Player.Stage.CurrentStage;
        OpenBatch();
        foreach (var id in ids)
            LoadAsset(id, activity?.Split());
        // Completed after the loop, when each object already has its split. An empty list
        // completes it at once.
        activity?.Complete();
    }

    public void UnloadAssets()
    {
        // Copied to a list because UnloadAsset removes entries from the dictionary during the
        // loop.
        foreach (var id in State.LoadedWorldObjects.Keys.ToList())
            UnloadAsset(id);

        if (QueuedCount + State.ActiveLoadOperations.Count == 0)
            return;
        // A load that finishes later no longer finds its id here, so OnLoaded discards the result.
        State.ActiveLoadOperations.Clear();
        State.LoadingAssetsCollectableQueue.Clear();
        State.LoadingAssetsTreasuresQueue.Clear();
        CloseBatch();
    }

    /// <summary>
    /// The single | runs all three removals, where || would stop at the first collection that held
    /// the id.
    /// </summary>
    private bool Cancel(EntityId id) =>
        State.ActiveLoadOperations.Remove(id) | State.LoadingAssetsCollectableQueue.Remove(id) | State.LoadingAssetsTreasuresQueue.Remove(
            id);

    private void OnWorldObjectRemoved(WorldObjectRemovedEvent message)
    {
        Cancel(message.EntityId);
        UnregisterLoadedWorldObject(message.EntityId);
    }

    private void OnWorldObjectsCreated(WorldObjectsCreatedEvent message)
    {
        // Objects that appear during a journey are loaded with the rest of the stage.
        if (message.StageId != InfoService.Player.Stage.CurrentStage || message.StageId != State.ShownStage)
            return;
        if (message.SelectAfterCreated)
            State.SelectAfterCreated.UnionWith(message.Entities);

        var types = InfoService.Stage.ZoneType;
        var byIsCharacter = message.Entities.ToLookup(id => ZoneKeyLookUp.IsInGroup(types.Get(id), ZoneTypeNames.Group.NPC));
        foreach (var character in byIsCharacter[true])
            LoadAsset(character, null);
        // Tested before the new ids are queued. Objects that join a waiting queue share the batch
        // that is already open.
        if (QueuedCount == 0 && message.Entities.Count > 0)
            OpenBatch();

        var origin = FindUnveilOrigin();
        foreach (var id in byIsCharacter[false].OrderBy(SquaredDistance))
        {
            var isTreasure = ZoneKeyLookUp.HasArchetypeType(types.Get(id), ZoneArchetype.TreasureChest);
            (isTreasure ? State.LoadingAssetsTreasuresQueue : State.LoadingAssetsCollectableQueue).Add(id);
        }

        float SquaredDistance(EntityId id) =>
            Vector3.DistanceSquared(InfoService.Stage.Location.GetWorldPositionFromEntity(id).ToVector3(), origin);
    }

    /// <summary>Returns the place that the player looks at.</summary>
    private Vector3 FindUnveilOrigin()
    {
        var eye = GameWorldReferenceService.GameCamera!.Camera.Transform;
        return RayCastService.RayCastNearestHit(eye.Position, eye.Forward, RayCastService.TerrainLayerMask, out var hit)
            ? hit.Point
            : eye.Position;
    }

    private void LoadQueuedAssets(float delta)
    {
        for (var i = 0; i < WorldAssetsLoadedPerFrame && QueuedCount > 0; i++)
        {
            // Treasure chests wait until no other object is queued. With 3 others and 2 chests at
            // 2 per frame, the frames load 2 others, then 1 other and 1 chest, then 1 chest.
            var queue = State.LoadingAssetsCollectableQueue is { Count: > 0 } others ? others : State.LoadingAssetsTreasuresQueue;
            var id = queue[0];
            queue.RemoveAt(0);
            LoadAsset(id, null);
        }

        // The flag keeps the completion message from being sent again on each idle tick.
        if (State.IsLoadingAssetsBatch && QueuedCount == 0 && State.ActiveLoadOperations.Count == 0)
            CloseBatch();
    }

    private void OpenBatch()
    {
        State.IsLoadingAssetsBatch = true;
        MessageHub.Publish(new AssetBatchLoadingStartedEvent());
    }

    private void CloseBatch()
    {
        State.IsLoadingAssetsBatch = false;
        ProfilingService.StopMeasureSafe(StartupMeasurement);
        MessageHub.Publish(new AssetBatchLoadingCompleteEvent());
    }
}
