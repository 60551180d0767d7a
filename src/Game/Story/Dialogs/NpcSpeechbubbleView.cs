/*
 * Shows a character's texts in a left or right bubble that keeps to the speaker's place on the
 * screen. SetInitialData chooses the target entity and shows the first text; later input goes
 * through OnDialogContinueInput, which shows the next text or closes the view. Once the view is
 * open, a tick calls UpdateSpeechBubble, which projects the target's position onto the canvas.
 */
namespace Pallmere.Game.Story;

/// <summary>A speech bubble that follows a character on the screen. A click anywhere or the back key shows the next text.</summary>
public sealed class NpcSpeechbubbleView : GameUiView, IBackKeyHandler
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public Button BackgroundPanel = null!;
    [UiRef] public SceneObject SpeechBubbleLeft = null!;
    [UiRef] public LocalizedMeshText LeftDialogText = null!;
    [UiRef] public SceneObject SpeechBubbleRight = null!;
    [UiRef] public LocalizedMeshText RightDialogText = null!;
    /// <summary>
    /// Added in world space before the projection, so the bubble points 2.2 units above the
    /// target's position.
    /// </summary>
    public Vector3 TargetOffset = new(0, 2.2f, 0);

    private NpcDialogViewData _data = new();
    private EntityId _targetEntity;
    /// <summary>
    /// Index of the next text, one ahead of the visible one. With 2 texts it is 1 after
    /// SetInitialData; one click shows the second text, and another closes the view.
    /// </summary>
    private int _currentDialogIndex;

    public override void SetInitialData(IUiData? data)
    {
        _data = (NpcDialogViewData)data!;
        _currentDialogIndex = 0;
        // Both stay hidden until the first UpdateSpeechBubble has a position for the one in use,
        // so neither appears at an old place.
        SpeechBubbleLeft.ActiveSelf = SpeechBubbleRight.ActiveSelf = false;
        _targetEntity = _data.AlternativeBubbleTarget.IsValid ? _data.AlternativeBubbleTarget : FindSpeaker();
        // Shows the first text, or closes the view straight away if there is none.
        OnDialogContinueInput();
    }

    public void OnBackKey() => OnDialogContinueInput();

    protected override void OnLoaded() => BackgroundPanel.Clicked.Add(OnDialogContinueInput);

    /// <summary>
    /// Runs after the camera has moved; with the camera's earlier position the bubble would lag
    /// behind the speaker.
    /// </summary>
    protected override void OnOpenedView() =>
        TickProvider.Subscribe(UpdateSpeechBubble, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateAfterCamera);

    protected override void OnClosingView() => MessageHub.Publish(new DialogBubbleIsClosingEvent());

    protected override void OnClosed()
    {
        // Done here and not in OnClosingView, so that the bubble still follows the speaker while
        // the view closes.
        TickProvider.Unsubscribe(UpdateSpeechBubble, TriggerType.OncePerLateUpdateAfterCamera);
        MessageHub.Publish(new DialogCompletedEvent());
    }

    /// <summary>
    /// The closest reference is only requested if at least one such character in the current stage
    /// has one in the world. Otherwise the target is Invalid, and GetTargetPosition has to fall
    /// back.
    /// </summary>
    private EntityId FindSpeaker() => InfoService.Stage.EntityQuery
        .GetAll(Has.LocationState, InfoService.Player.Stage.CurrentStage, _data.Npc)
            .Any(npc => ReferenceService.TryGetWorldReference(npc, out _))
        ? ReferenceService.GetClosestWorldReferenceOfType(_data.Npc).EntityId
        : EntityId.Invalid;

    private void OnDialogContinueInput()
    {
        if (_currentDialogIndex >= _data.Dialog.Length)
            CloseView();
        else
            (_data.AlignLeft ? LeftDialogText : RightDialogText).Key = _data.Dialog[_currentDialogIndex++].TranslatedText.Key.Key;
    }

    private void UpdateSpeechBubble(float deltaTime)
    {
        var point = ScreenSpaceUtil.WorldToVirtualCameraSpace(
            GetTargetPosition() + TargetOffset, ReferenceService.GameCamera!.Camera, Canvas);
        var bubble = _data.AlignLeft ? SpeechBubbleLeft : SpeechBubbleRight;
        // Evaluated at each tick, so the bubble disappears when its point leaves the canvas and
        // comes back with it.
        bubble.ActiveSelf = ScreenSpaceUtil.GetVirtualCameraSpaceRect(Canvas).Contains(point);
        bubble.Transform.LocalPosition = new Vector3(point, 0);
    }

    /// <summary>Returns the position of the speaker, or that of the player's character if the speaker isn't in the world.</summary>
    private Vector3 GetTargetPosition()
    {
        if (ReferenceService.TryGetWorldReference(_targetEntity, out var speaker))
            return speaker.Transform.Position;
        if (GuidedPlace.TryFind(InfoService, _targetEntity, out var place))
            return place.Position;
        // Without a player character the cursor of the build mode gives the position.
        return ReferenceService.PlayerCharacter?.Transform.Position ?? ReferenceService.GameCamera!.BuildModeCursor;
    }
}
