namespace Pallmere.Play.Tests;

/// <summary>This part uses the player's character.</summary>
public sealed partial class Player
{
    public SceneObject Farmer => Services.GameWorldReferenceService.PlayerCharacter!;

    public Vector3 FarmerPlace => Farmer.Transform.Position;

    public bool IsFarmerIdle => !Services.InteractionQueueService.HasQueuedInteractions()
        && Services.InteractionQueueService.PlayerControlLayer.Data.BehaviourLayer.GetStatus() == nameof(IdleBehaviour);

    /// <summary>Returns the entities, beginning with the one nearest to the farmer.</summary>
    public List<EntityId> NearestOf(ZoneArchetype archetype) =>
        [.. EntitiesOf(archetype).OrderBy(id => Vector3.Distance(ObjectOf(id).Transform.Position, FarmerPlace))];

    public IEnumerator ClickGround(Vector3 place) => Click(PlaceOf(place));

    /// <summary>Returns whether the character can walk to the place and nothing else would be clicked there.</summary>
    public bool IsOpenGround(Vector3 place)
    {
        var pixel = PlaceOf(place);
        var casts = Services.RayCastService;
        var stage = Services.ZoneInfoService.Stage;
        var path = new NavMeshPath();
        return NavMesh.CalculatePath(FarmerPlace, place, path) && path.Status == NavMeshPathStatus.Complete
            && stage.UnveilInfo.IsCellUnveiled(
                CurrentStage, stage.Location.GetCellFromWorldPosition(CurrentStage, place.X, place.Z, clamp: true))
            && new Rect(Vector2.Zero, Window.Size).Contains(pixel) && HitTest.Find(pixel)?.GetInParents<PlayerControlsHudView>() != null
            && !casts.RayCastNearestHit(pixel, casts.ClickableLayerMask, out _);
    }

    /// <summary>Returns free places around the farmer, beginning with the nearest.</summary>
    public IEnumerable<Vector3> OpenGround() =>
        from x in Enumerable.Range(-16, 33)
        from z in Enumerable.Range(-16, 33)
        let place = FarmerPlace + new Vector3(x, 0, z) / 2
        orderby x * x + z * z
        where IsOpenGround(place)
        select place;
}
