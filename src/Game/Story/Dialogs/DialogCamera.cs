namespace Pallmere.Game.Story;

/// <summary>
/// Shows what a conversation is about, as a film would: from near, in the free part of the window, and together with the people who talk if
/// they are there.
/// </summary>
public sealed class DialogCamera : Component, IUpdate
{
    /// <summary>The place of what is shown, as a share of the screen: to the left of the chat, or above it in a tall window.</summary>
    private static readonly Vector2 BesideChat = new(0.28f, 0.36f), AboveChat = new(0.5f, 0.72f);

    /// <summary>The distances of the camera from people and from things.</summary>
    private const float DistanceOfPeople = 19, DistanceOfThings = 25, DistanceInTallWindow = 30;

    /// <summary>Those who talk are in the picture if they are this near to its subject.</summary>
    private const float Company = 7;

    private const float BesideHost = 1.7f;

    private const float GlideSeconds = 0.5f;

    /// <summary>
    /// The seconds in which the camera goes back. It arrives before the chat has closed, because the player can click in the world then.
    /// </summary>
    private const float ReturnSeconds = 0.1f;

    private DialogScreenView.DialogUIData? _shown;
    private Vector2 _window;
    private Vector3? _middle;
    private Vector3 _framed;
    private FeastView? _feast;

    [Install] public IInfoService InfoService = null!;
    [Install] public IStoryProgress StoryProgress = null!;
    [Install] public IDialogService DialogService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IPlainSight PlainSight = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>Whether there is free space beside the chat. In a tall window there is none.</summary>
    public static bool HasRoomBesideChat => Window.Size.X > 1.5f * Window.Size.Y;

    public void Show(DialogScreenView.DialogUIData dialog)
    {
        _shown = dialog;
        Frame(GlideSeconds);
    }

    /// <summary>
    /// Gives the player the usual distance back, unless the next conversation follows at once. What was shown beside the chat moves to the
    /// middle, because a distant camera would otherwise look past the farm. A film finds the camera at rest.
    /// </summary>
    public void End()
    {
        var isFilmDue = CinematicService.HasPendingCinematic();
        if (GameWorldReferenceService.GameCamera is not { } camera || DialogService.HasPendingDialog() && !isFilmDue)
            return;
        var seconds = isFilmDue ? 0 : ReturnSeconds;
        camera.LookOverRoofs(false, seconds);
        camera.ZoomCamera(camera.UserZoomDistance, seconds, Eases.OutQuad);
        // A button of the chat may already be showing the player something else.
        var isOnWayElsewhere = camera.IsCurrentlyMovingToTarget() && camera.Destination != _framed;
        if (_middle is { } middle && !isOnWayElsewhere)
            camera.MoveCameraTarget(middle with { Y = camera.BuildModeCursor.Y }, seconds, Eases.OutQuad);
    }

    /// <summary>The size of the window can change during a conversation.</summary>
    public void Update()
    {
        if (_window != Window.Size)
            Frame(seconds: 0);
    }

    private void Frame(float seconds)
    {
        _middle = null;
        if (_shown is not { Dialog.Count: > 0 } dialog || GameWorldReferenceService.GameCamera is not { } camera)
            return;
        if (StoryProgress.IsAtTable(dialog.EntityId))
        {
            _window = Window.Size;
            if (!_feast.IsAlive())
                _feast = FeastView.Open(GameWorldReferenceService.InteractableRoot.SceneObject);
            return;
        }

        if (_feast.IsAlive())
            MessageHub.Publish(new SwitchToDefaultCameraEvent());
        ShowSubject(camera, dialog, seconds);
    }

    /// <summary>Right after the start the world can still be empty. Then the next frame tries again.</summary>
    private void ShowSubject(GameCamera camera, DialogScreenView.DialogUIData dialog, float seconds)
    {
        var subjects = new DialogSubjects(InfoService, GameWorldReferenceService);
        var talkers = subjects.FindTalkers(dialog);
        if (talkers.Count == 0 || subjects.Find(dialog, talkers) is var subject && subjects.PlaceOf(subject) is not { } place)
            return;
        _window = Window.Size;
        if (InfoService.Player.Stage.CurrentStage != EntityIdConstants.HomeStage && talkers.Count > 1 && IsNear(PlaceOf(talkers[0]), place))
            BringPlayer(PlaceOf(talkers[0]), place, camera.Camera.Transform.Right);
        var company = talkers.FindAll(who => IsNear(PlaceOf(who), place));
        var middle = Bounds.Around([place, .. company.Select(PlaceOf)]).Center;
        _middle = middle;
        var distance = talkers.Contains(subject) ? DistanceOfPeople : HasRoomBesideChat ? DistanceOfThings : DistanceInTallWindow;
        var eye = camera.Frame(middle, HasRoomBesideChat ? BesideChat : AboveChat, distance, seconds, IsHidden);
        _framed = camera.Destination;
        foreach (var who in company)
            MessageHub.Publish(new FaceViewerCommand(who, FindOutlook(PlaceOf(who), middle, eye)));
        foreach (var villager in subjects.FindAbsent(dialog))
            MessageHub.Publish(new NpcIntroductionEvent(villager, Key.None));

        Vector3 PlaceOf(EntityId who) => subjects.PlaceOf(who)!.Value;

        bool IsHidden(Vector3 from) => subject != EntityIdConstants.PlayerCharacter
            && (PlainSight.IsHiddenFrom(from, subject) || company.Count == 0 && PlainSight.IsPartlyHiddenFrom(from, subject));
    }

    private static bool IsNear(Vector3 who, Vector3 place) => Vector3.Distance(who, place) < Company;

    /// <summary>
    /// Puts the player beside a host who has come to what was found, often from far away. They only go where they could walk.
    /// </summary>
    private void BringPlayer(Vector3 host, Vector3 subject, Vector3 right)
    {
        if (!GameWorldReferenceService.TryGetWorldReference(EntityIdConstants.PlayerCharacter, out var player)
            || IsNear(player.Transform.Position, subject)
            || player.SceneObject.Get<AiAgentStateChart>() is not { ControlLayer: { IsAbsent: false } control } character)
        {
            return;
        }

        var side = Vector3.Dot(host - subject, right) < 0 ? -BesideHost : BesideHost;
        if (AiUtils.FindValidTargetPosition(host + right * side, character.NavMeshAgent, 0, out var place, tryClosestEdge: false)
            && Vector3.Distance(place, host) < 2 * BesideHost)
        {
            control.TeleportToPosition(place);
        }
    }

    /// <summary>People look at the viewer, and a little at each other.</summary>
    private static Vector3 FindOutlook(Vector3 place, Vector3 middle, Vector3 eye) =>
        ((eye - place) with { Y = 0 }).Normalized() + ((middle - place) with { Y = 0 }).Normalized() * 0.5f;
}
