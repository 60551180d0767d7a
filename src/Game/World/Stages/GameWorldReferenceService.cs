/*
 * Registers the objects and views of the loaded stage, so that other services can find them. Each
 * world object stands in two dictionaries, by entity and by type, which AddWorldReference fills
 * and Remove empties together. Removal also destroys the object, at once or, for a removal message
 * that isn't instant, delayed. To drop a whole stage, call DestroyAllWorldReferences first and
 * ClearGameWorldReferences after it, since the first finds its objects in the dictionaries that
 * the second empties.
 */
using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

public sealed class GameWorldReferenceServiceState : IServiceData
{
    public SharedGameWorldSceneRoot SharedGameWorldSceneRoot { get; set; } = null!;
    public GameCamera? GameCamera { get; set; }
    /// <summary>
    /// The lists keep the order of registration, which GetClosestWorldReferenceOfType uses to
    /// settle ties. A list stays, empty, when its last object is removed.
    /// </summary>
    public Dictionary<Key, List<WorldObjectComponent>> WorldReferencesZoneType { get; } = [];
    public Dictionary<EntityId, WorldObjectComponent> WorldReferencesEntityId { get; } = [];
    public List<Camera> CinematicCameras { get; } = [];
    public SceneObject? PlayerCharacter { get; set; }
    public TerrainView? Terrain { get; set; }
    public BaseFogView? Fog { get; set; }
    public SunLightView? Sun { get; set; }
    public MicroVegetationView? MicroVegetation { get; set; }
    public bool OnlyAllowPlacementOnPreferredGridCells { get; set; }
}

/// <inheritdoc cref="IGameWorldReferenceService"/>
public sealed class GameWorldReferenceService : BaseService<GameWorldReferenceServiceState>, IGameWorldReferenceService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IStagePrefabsService StagePrefabsService = null!;

    public Transform InteractableRoot => State.SharedGameWorldSceneRoot.InteractablesRoot;
    public SharedGameWorldSceneRoot SharedGameWorldSceneRoot => State.SharedGameWorldSceneRoot;
    public GameCamera? GameCamera => IsActive ? State.GameCamera : null;
    public TerrainView? Terrain => State.Terrain;
    public BaseFogView? Fog => State.Fog;
    public SunLightView? Sun => State.Sun;
    public MicroVegetationView? MicroVegetation => State.MicroVegetation;
    public SceneObject? PlayerCharacter => State.PlayerCharacter;
    public IReadOnlyList<Camera> CinematicCameras => State.CinematicCameras;
    public bool AreStagePrefabsLoaded => StagePrefabsService.AreAllStagePrefabsLoaded;
    public bool IsStageMicroVegetationAvailable => AreStagePrefabsLoaded && MicroVegetation != null;
    public bool OnlyAllowPlacementOnPreferredGridCells => State.OnlyAllowPlacementOnPreferredGridCells;

    public void SetSharedGameWorldSceneRoot(SharedGameWorldSceneRoot root) => State.SharedGameWorldSceneRoot = root;

    public void SetGameCamera(GameCamera gameCamera) => State.GameCamera = gameCamera;

    public void SetTerrain(TerrainView? view) => State.Terrain = view;

    public void SetFog(BaseFogView? view)
    {
        using var measurement = new ProfilingService.ProfilingHandle("FogView creation");
        State.Fog = view;
        // The view is stored first, so code that Initialize runs can already find it through Fog.
        view?.Initialize();
    }

    public void SetSun(SunLightView? view)
    {
        State.Sun = view;
        if (view != null)
            Lighting.Sun = view.Light;
    }

    public void SetMicroVegetation(MicroVegetationView? view) => State.MicroVegetation = view;

    public void SetPlayerCharacter(SceneObject? character) => State.PlayerCharacter = character;

    public void SetOnlyAllowPlacementOnPreferredGridCells(bool onlyPreferred) =>
        State.OnlyAllowPlacementOnPreferredGridCells = onlyPreferred;

    public void AddCinematicCamera(Camera camera) => State.CinematicCameras.Add(camera);

    public void RemoveCinematicCamera(Camera camera) => State.CinematicCameras.Remove(camera);

    public bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out WorldObjectComponent? component) =>
        State.WorldReferencesEntityId.TryGetValue(id, out component);

    public WorldObjectComponent GetWorldReference(EntityId id) => TryGetWorldReference(id, out var component)
        ? component
        : throw new ArgumentException($"WorldObjectComponent with entity id {id} is not registered");

    /// <summary>
    /// The exception is for types without a list. If the objects of a type have been removed one by
    /// one, its list is still there and the result is empty.
    /// </summary>
    public List<WorldObjectComponent> GetAllWorldReferencesOfType(Key zoneType) =>
        State.WorldReferencesZoneType.TryGetValue(zoneType, out var components)
            ? [.. components]
            : throw new InvalidOperationException($"WorldObjectComponent of item type {zoneType} is not registered");

    public WorldObjectComponent GetClosestWorldReferenceOfType(Key zoneType)
    {
        var candidates = GetAllWorldReferencesOfType(zoneType);
        // The player's character must have been set by now, because distances are measured from
        // it.
        var place = PlayerCharacter!.Transform.Position;
        // If several objects are equally near, the one that was registered last is returned.
        candidates.Reverse();
        // MinBy returns the first of equal minimums. With A and then B registered, both at squared
        // distance 4, the reversed copy is B, A, and B wins. For an empty list MinBy returns null,
        // which leads to the exception.
        return candidates.MinBy(candidate => Vector3.DistanceSquared(candidate.Transform.Position, place))
            ?? throw new InvalidOperationException($"No object of ZoneType '{zoneType}' found.");
    }

    public void AddWorldReference(Key zoneType, WorldObjectComponent component)
    {
        // Add throws for an id that is already registered. It comes first, so the type list is
        // still unchanged in that case.
        State.WorldReferencesEntityId.Add(component.EntityId, component);
        if (!State.WorldReferencesZoneType.TryGetValue(zoneType, out var components))
            State.WorldReferencesZoneType.Add(zoneType, components = []);
        components.Add(component);
    }

    public void RemoveWorldReference(EntityId id, WorldObjectComponent component)
    {
        // The comparison protects a newer component registered under the same id: a call with the
        // old one does nothing.
        if (IsActive && TryGetWorldReference(id, out var registered) && registered == component)
            Remove(id, component, delayed: false);
    }

    public void DestroyAllWorldReferences()
    {
        using var measurement = new ProfilingService.ProfilingHandle("DestroyAllWorldReferences");
        // The copy lets an object's destruction change the dictionary during the loop. The loop
        // itself doesn't remove the entries.
        foreach (var component in State.WorldReferencesEntityId.Values.ToArray())
            Destroy(component, delayed: false);
    }

    public void ClearGameWorldReferences()
    {
        // The scene root and the camera are left as they are, so InteractableRoot still works
        // afterwards.
        State.OnlyAllowPlacementOnPreferredGridCells = false;
        State.PlayerCharacter = null;
        State.Terrain = null;
        State.Fog = null;
        State.Sun = null;
        State.MicroVegetation = null;
        State.WorldReferencesEntityId.Clear();
        State.WorldReferencesZoneType.Clear();
        State.CinematicCameras.Clear();
    }

    protected override void StartService() => MessageHub.Subscribe<WorldObjectRemovedEvent>(OnWorldObjectRemoved, this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    /// <summary>
    /// An object without a state chart is destroyed directly. Otherwise the chart is told to do it,
    /// with or without delay.
    /// </summary>
    private static void Destroy(WorldObjectComponent component, bool delayed)
    {
        if (component.Get<WorldObjectStateChart>() is not { } chart)
        {
            component.SceneObject.Destroy();
        }
        else if (delayed)
        {
            component.RemoveWorldReference();
            chart.TriggerDestructionDelayed();
        }
        else
        {
            chart.TriggerDestruction();
        }
    }

    private void OnWorldObjectRemoved(WorldObjectRemovedEvent message)
    {
        if (TryGetWorldReference(message.EntityId, out var component))
            Remove(message.EntityId, component, delayed: !message.Instant);
    }

    private void Remove(EntityId id, WorldObjectComponent component, bool delayed)
    {
        // Both entries go before Destroy, so if destruction leads to another RemoveWorldReference
        // for this id, that call finds nothing and returns.
        State.WorldReferencesEntityId.Remove(id);
        // The list is found by the component's own ZoneType, so AddWorldReference must have been
        // called with that same key.
        State.WorldReferencesZoneType[component.ZoneType].Remove(component);
        Destroy(component, delayed);
    }
}
