namespace Pallmere.Game.Story;

/// <summary>
/// Shows the long table of the feast from the front, beside the dialog or above it, and keeps everybody at it. It ends when another camera
/// takes over: that of a film, or the player's own as soon as the game continues.
/// </summary>
public sealed class FeastView : Component, IUpdate
{
    /// <summary>The positions of the camera and of what it looks at, relative to the table.</summary>
    private static readonly (Vector3 Eye, Vector3 Aim) BesideDialog = (new(-12.5f, 4.2f, 0), new(0.4f, 1.2f, -3.2f));
    private static readonly (Vector3 Eye, Vector3 Aim) AboveDialog = (new(-18, 6, 0), new(0.4f, -2.6f, 0));

    /// <summary>Objects this near to the camera, or to the way to the table, are hidden.</summary>
    private const float RoomAroundEye = 3.5f;

    /// <summary>The distances from the table, up to the camera, around which the way is kept free. The dog sits nearer.</summary>
    private static readonly float[] WayToTable = [6.5f, 12, 20];

    /// <summary>After a restart, the guests and bushes are still loading when the dialog begins.</summary>
    private const float LookInterval = 0.5f;

    /// <summary>A guest who has only just arrived begins to stroll, and is seated again.</summary>
    private const float Restlessness = 0.6f;

    private ActionCameraView? _view;
    private Vector3 _table;
    private double _nextLook;

    [Install] public IInfoService InfoService = null!;
    [Install] public IStoryProgress StoryProgress = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public required VirtualCamera Eye { get; init; }

    public static FeastView Open(SceneObject world)
    {
        var eye = new SceneObject("View of the feast", world).Add<VirtualCamera>();
        return eye.SceneObject.Add(new FeastView { Eye = eye });
    }

    public void Update()
    {
        foreach (var seat in StoryProgress.Seats)
            Seat(seat);
        Look();
        if (Time.Now < _nextLook)
            return;
        _nextLook = Time.Now + LookInterval;
        var way = Eye.Transform.Position - _table;
        foreach (var distance in WayToTable)
            _view?.HideObjectsNear(_table + way * Math.Min(distance / way.Length(), 1), StoryProgress.Table);
    }

    protected override void OnStarted()
    {
        _table = InfoService.Stage.Location.GetWorldPositionFromEntity(StoryProgress.Table).ToVector3();
        _view = SceneObject.Add(new ActionCameraView { Camera = Eye, ObjectCullingDistance = RoomAroundEye });
        Update();
        // Only the clerk listens. Another talk may have turned her away.
        MessageHub.Publish(new FaceViewerCommand(Eye.Transform.Position, _table));
        _view.ActivateCamera();
        MessageHub.SubscribeOnce<CameraSwitchedEvent>(_ => End(), this);
    }

    protected override void OnDestroyed()
    {
        MessageHub.UnsubscribeAll(this);
        ShowObstacles();
    }

    private void End()
    {
        ShowObstacles();
        SceneObject.Destroy();
    }

    /// <summary>This is done once and at once. Later, it would also show what the next camera has hidden.</summary>
    private void ShowObstacles()
    {
        _view?.ShowObjectsObstructingCamera();
        _view = null;
    }

    private void Look()
    {
        var (eye, aim) = DialogCamera.HasRoomBesideDialog ? BesideDialog : AboveDialog;
        Eye.Transform.Position = _table + eye;
        Eye.Transform.LookAt(_table + aim);
    }

    /// <summary>
    /// Brings the guest to the seat. The last quest has already sent the ferryman back to his ferry, so after a restart he has to be fetched.
    /// </summary>
    private void Seat(FeastSeat seat)
    {
        if (!GameWorldReferenceService.TryGetWorldReference(seat.Who, out var found))
            return;
        if (found.SceneObject.Get<AiAgentStateChart>() is not { ControlLayer: { IsAbsent: false } control } guest)
        {
            MessageHub.Publish(new ParkedNpcUsedInTimelineEvent(seat.Who));
            return;
        }

        if (Vector3.Distance(guest.Transform.Position, _table + seat.Place) < Restlessness)
            return;
        guest.TriggerTimelineMovementCommandOnParkPosition();
        control.AbortBehaviour();
        AiUtils.TeleportAIToTarget(guest.NavMeshAgent, _table + seat.Place, Rotation.Look(seat.Outlook));
        control.Idle();
    }
}

/// <summary>A seat at the table of the feast.</summary>
/// <param name="Place">The place relative to the middle of the table.</param>
/// <param name="Outlook">The direction in which the guest looks.</param>
public sealed record FeastSeat(EntityId Who, Vector3 Place, Vector3 Outlook);
