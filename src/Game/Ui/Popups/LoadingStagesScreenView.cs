namespace Pallmere.Game.Ui;

/// <summary>Covers the world during a journey between stages, and shows its destination.</summary>
[NeedsAnimationEvent(FadeInEvent)]
public sealed class LoadingStagesScreenView : GameUiView, IUpdate
{
    private const string FadeInEvent = "FadeIn";

    private static readonly int IsVisibleHash = Animator.HashOf("IsVisible");

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Animator Animator = null!;
    [UiRef] public AnimationEventTrigger AnimationEventReceiver = null!;
    [UiRef] public EntityIdImage NextStageImage = null!;
    [UiRef] public LocalizedMeshText NextStageText = null!;
    [UiRef] public Label AccountIdText = null!;
    [UiRef] private readonly SceneObject _noPicture = null!;
    public float FadeOutAnimationDurationInSecs = 1;

    private TimedTask _fadeOutTask;

    public override void SetInitialData(IUiData? data)
    {
        var (stage, nameKey) = (ViewData)data!;
        NextStageImage.Initialize(new EntityReference(stage.Key), AssetCategory.Icon);
        NextStageText.Key = string.IsNullOrEmpty(nameKey) ? UiLoca.LocaName(InfoService.Player, stage) : nameKey;
        TimedTaskService.RemoveTask(ref _fadeOutTask);
        Animator.SetBool(IsVisibleHash, true);
        BlocksPointers(true);
    }

    public void Update() => _noPicture.ActiveSelf = NextStageImage.Get<Image>() is not { Enabled: true, Sprite: not null };

    protected override void OnLoaded() => AnimationEventReceiver.Trigger += name =>
    {
        if (name == FadeInEvent)
            MessageHub.Publish(new FadeInAnimationFinishedEvent());
    };

    protected override void OnOpenedView()
    {
        CrashtrackingLogService.Log("Opened Stage Loading Screen");
        MessageHub.Subscribe<HideLoadingStagesScreenAction>(OnHideScreen, this);
        AccountIdText.Text = NetworkService.SessionInfo is { AccountId: not 0 and var account }
            ? Loca.GetText("ui.system.accountInfo", NetworkService.GetLocalPersistedMarketAndWorldId(), account)
            : "";
    }

    protected override void OnClosed()
    {
        TimedTaskService.RemoveTask(ref _fadeOutTask);
        Animator.SetBool(IsVisibleHash, false);
        CrashtrackingLogService.Log("Closed Stage Loading Screen");
    }

    private void OnHideScreen(HideLoadingStagesScreenAction request)
    {
        if (_fadeOutTask.IsValid)
            return;
        Animator.SetBool(IsVisibleHash, false);
        BlocksPointers(false);
        _fadeOutTask = TimedTaskService.AddTask(FadeOutAnimationDurationInSecs, _ => CloseView());
    }

    /// <summary>While the screen is fading out, the player can already act.</summary>
    private void BlocksPointers(bool blocks) => Animator.Get<CanvasGroup>()!.BlocksRaycasts = blocks;

    /// <param name="OverrideNameKey">The key of a text that is shown instead of the stage's name.</param>
    public readonly record struct ViewData(EntityId NextStageId, string? OverrideNameKey = null) : IUiData;

    public readonly record struct HideLoadingStagesScreenAction : IMessage;

    /// <summary>Published when the screen covers the world completely.</summary>
    public readonly record struct FadeInAnimationFinishedEvent : IMessage;
}
