namespace Pallmere.Play.Tests;

/// <summary>This part uses the 3D world.</summary>
public sealed partial class Player
{
    public EntityId CurrentStage => Services.ZoneInfoService.Player.Stage.CurrentStage;

    /// <summary>The entities on the current stage that are outside the fog.</summary>
    public List<EntityId> Entities =>
        [.. Services.ZoneInfoService.Stage.EntityQuery.GetAll(StageLoadingService.ObjectFilter, CurrentStage)];

    private GameCamera GameCamera => Services.GameWorldReferenceService.GameCamera!;

    public List<EntityId> EntitiesOf(Key type) => Entities.FindAll(id => TypeOf(id) == type);

    public List<EntityId> EntitiesOf(ZoneArchetype archetype) =>
        Entities.FindAll(id => ZoneKeyLookUp.HasArchetypeType(TypeOf(id), archetype));

    public Key TypeOf(EntityId entity) => Services.ZoneInfoService.Stage.ZoneType.Get(entity);

    public WorldObjectComponent ObjectOf(EntityId entity) => Services.GameWorldReferenceService.GetWorldReference(entity);

    /// <summary>Returns the pixel of the window that shows a position in the world.</summary>
    public Vector2 PlaceOf(Vector3 worldPlace)
    {
        var point = GameCamera.Camera.ToScreen(worldPlace);
        return new Vector2(point.X, point.Y) * Window.Size / GameCamera.Camera.PixelSize;
    }

    /// <summary>Moves the camera until a position in the world is in the middle of the window.</summary>
    public IEnumerator LookAt(Vector3 worldPlace) => _setup.PansByHand ? PanTo(worldPlace) : JumpTo(worldPlace);

    /// <summary>
    /// Clicks a pixel that shows the object, and moves the camera there if there is none. It fails if the object stays hidden or ignores
    /// clicks.
    /// </summary>
    public IEnumerator Click(EntityId entity)
    {
        yield return Until(
            () => Services.GameWorldReferenceService.TryGetWorldReference(entity, out var found)
                && found.IsViewLoaded, what: $"{entity} to appear");
        var subject = ObjectOf(entity);
        if (FindPixelOf(subject) == null)
            yield return LookAt(subject.Transform.Position);
        yield return Pause(Pace.Practised);
        yield return Until(() => FindPixelOf(subject) != null, 2, $"a pixel at which {subject} can be clicked");
        yield return ClickAtOnce(FindPixelOf(subject)!.Value);
        // An object handles a click in the late update.
        yield return Robot.Frames(2);
    }

    /// <summary>Returns whether the object is visible when the camera has moved to it.</summary>
    public bool CanFind(EntityId thing) =>
        !Services.PlainSight.IsHiddenFrom(GameCamera.FindEyeOver(LocationOf(thing).Place), thing);

    /// <summary>Returns whether the object can be clicked without moving the camera.</summary>
    public bool CanClick(EntityId entity) => FindPixelOf(ObjectOf(entity)) != null;

    /// <summary>Calls the rules directly, for things that would take long to play. The world is updated, and the change is saved.</summary>
    public void Arrange(Action<IZoneLocator> step) => Services.ZoneSimulationService.ExecuteServerAction(new Pipeline.SetUpAction(step));

    /// <summary>Carries out an action, either published like that of a view or executed like that of a server.</summary>
    public void LeaveToRules(IZoneAction deed)
    {
        if (deed is IMessage)
            Publish((dynamic)deed);
        else
            Services.ZoneSimulationService.ExecuteServerAction((dynamic)deed);
    }

    /// <summary>
    /// Changes a record of the design until the next start. It is used for things that the rules allow but the shipped content doesn't
    /// contain.
    /// </summary>
    public void Redesign<T, TKey>(Func<IZoneGameDesign, IZoneListReadAccess<T, TKey>> table, TKey key, Func<T, T> change)
        where T : struct
    {
        var records = table(Services.ZoneInfoService.GameDesign);
        ((IZoneListWriteAccess<T, TKey>)records).Set(change(records.Get(key)));
    }

    /// <summary>Travels in the same way as with the map or an exit. A stage that waits for a quest is unlocked first.</summary>
    public IEnumerator Travel(EntityId stage)
    {
        OpenStage(stage);
        Publish(new ZoneState.RequestStageSwitchAction(stage));
        yield return Until(() => CurrentStage == stage && (CanAct || IsOpen<DialogScreenView>()), what: $"the arrival on {stage}");
    }

    /// <summary>Travels with the mouse. The stage must be unlocked.</summary>
    public IEnumerator TravelByMap(EntityId stage)
    {
        yield return ClickHud("HudMapButton");
        yield return UntilOpen<WorldMapScreenView>();
        yield return Wait(1);
        for (var page = 0; FindPlace() == null && page < 8; page++)
        {
            // The map is first scrolled to its left end and then to the right.
            Robot.Wheel(Window.Size.X / 2, Window.Size.Y / 2, page < 3 ? 1 : -1);
            yield return Wait(1);
        }

        yield return Click(FindPlace() ?? throw Failure($"The map has no way to {stage}."));
        yield return Until(() => CurrentStage == stage && IsInActiveZone
            && (IsInMainHud || IsOpen<DialogScreenView>() || IsOpen<CollectionCompleteView>()));

        Button? FindPlace() => Screen<WorldMapScreenView>().Locations.Where(place => place.StageId == stage)
            .Select(place => place.Button).FirstOrDefault(Reachable.Contains);
    }

    public void OpenStage(EntityId stage)
    {
        if (Zone.UnlockLogic.HasQuestUnlockFeature(stage) && !Zone.UnlockLogic.IsEntityUnlocked(stage))
            Arrange(game => game.UnlockLogic.GetUnlockQuest(stage).ForEach(game.Quests.CheatAddToCompletedQuests));
    }

    private IEnumerator JumpTo(Vector3 worldPlace)
    {
        GameCamera.SetCameraInertia(Vector3.Zero);
        GameCamera.MoveCameraTarget(worldPlace, 0, Eases.Linear);
        yield return Robot.Frames(3);
    }

    private IEnumerator PanTo(Vector3 worldPlace)
    {
        const float NearEnough = 60, LongestPull = 200;
        var middle = Window.Size / 2;
        yield return Until(() => IsInMainHud, what: "a free view of the ground");
        for (var pull = 0; pull < 20 && middle - PlaceOf(worldPlace) is var way && way.Length() > NearEnough; pull++)
        {
            var from = Enumerable.Range(0, 9).Select(step => middle + new Vector2(30 * step, 0))
                .First(static pixel => HitTest.Find(pixel)?.GetInParents<PlayerControlsHudView>() != null);
            yield return Drag(from, from + Vector2.Normalize(way) * Math.Min(way.Length(), LongestPull), frames: 20);
            yield return Wait(0.6f);
        }
    }

    /// <summary>Returns whether a click at the pixel hits the object, and an object that can be lifted is behind it.</summary>
    public bool ShowsInFrontOfMovable(Vector2 pixel, EntityId entity)
    {
        var casts = Services.RayCastService;
        var hits = new RayHit[8];
        return Shows(pixel, ObjectOf(entity)) && casts.RayCastNearestHit(pixel, casts.ClickableLayerMask, out var front)
            && hits.Take(casts.RayCast(pixel, casts.BuildModeLayerMask, hits)).Any(hit => hit.Distance > front.Distance
                && Services.ZoneInfoService.GameDesign.Footprints
                    .Get(hit.Collider!.SceneObject.GetInParents<WorldObjectComponent>()!.ZoneType).CanBeMoved);
    }

    /// <summary>Returns a pixel at which the object can be clicked, or null if there is none.</summary>
    public Vector2? FindPixelOf(WorldObjectComponent subject)
    {
        const int Steps = 7;
        var colliders = subject.SceneObject.GetAllInChildren<ClickableObject>().Select(static clickable => clickable.Get<Collider>()!);
        var pixels = from collider in colliders
                     where collider.IsRunning
                     let bounds = collider.Bounds
                     from i in Enumerable.Range(0, Steps * Steps * Steps)
                     let share = (new Vector3(i % Steps, i / Steps % Steps, i / (Steps * Steps)) + new Vector3(0.5f)) / Steps
                     orderby Vector3.DistanceSquared(share, new Vector3(0.5f))
                     select Vector2.Round(PlaceOf(bounds.Min + bounds.Size * share));
        return pixels.Cast<Vector2?>().FirstOrDefault(pixel => Shows(pixel!.Value, subject));
    }

    private bool Shows(Vector2 pixel, WorldObjectComponent subject) =>
        new Rect(Vector2.Zero, Window.Size).Contains(pixel) && HitTest.Find(pixel)?.GetInParents<PlayerControlsHudView>() != null
        && Services.RayCastService.RayCastNearestHit(pixel, Services.RayCastService.ClickableLayerMask, out var hit)
        && hit.Collider!.Get<ClickableObject>()?.WorldObject == subject;
}
