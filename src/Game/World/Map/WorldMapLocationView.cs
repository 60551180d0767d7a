namespace Pallmere.Game.World;

/// <summary>Shows one stage on the map. Without a stage it shows land that isn't known yet.</summary>
public sealed class WorldMapLocationView : Component, IUpdate
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IAssetService AssetService = null!;

    [UiRef] public Button Button = null!;

    [UiRef] public SceneObject Islet = null!;

    /// <summary>A piece of the stage's land.</summary>
    [UiRef] public ZoneType3dUI Land = null!;
    [UiRef] public SceneObject UnknownStageImage = null!;
    [UiRef] public SceneObject LockedIcon = null!;
    [UiRef] public SceneObject CompleteIcon = null!;
    [UiRef] public SceneObject HomeIndicator = null!;
    [UiRef] public SceneObject GuidanceIndicator = null!;
    [UiRef] public CountdownView TimeLeft = null!;
    [UiRef] public Label StageName = null!;
    [UiRef] public TooltipSource StageChallengeCompletionBadgeTooltip = null!;
    [UiRef] public Animator StageChallengeCompletionBadgeAnimation = null!;
    [UiRef] public TooltipSource GachaNpcUnlockTooltip = null!;
    [UiRef] public SceneObject GachaNpcUnlockIcon = null!;

    public EntityId StageId;

    /// <summary>The scale of the picture on a wide canvas, where there is more space between the locations.</summary>
    public float WideScale = 1;

    /// <summary>Whether the location appears on all pages. The map never opens on a page because of such a location.</summary>
    public bool ShownInAllChapters;

    private EntityId _shownLand;

    /// <summary>Whether the stage of an event is unlocked. The simulation doesn't know this lock. It is null for other stages.</summary>
    private bool? _isEventUnlocked;

    /// <summary>Sets the stage in a template, by the name of one of the <see cref="EntityIdConstants"/> or "Unknown".</summary>
    public string Stage
    {
        set => StageId = value == "Unknown"
            ? EntityId.Invalid
            : typeof(EntityIdConstants).GetField(value)?.GetValue(null) as EntityId?
                ?? throw new FormatException($"No stage is named {value}.");
    }

    public void InitializeEvent(EntityId stageId, bool unlocked)
    {
        StageId = stageId;
        _isEventUnlocked = unlocked;
    }

    public void Update() => Islet.Transform.LocalScale = new Vector3(
        SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle.Size.X < Split.WideCanvas ? 1 : WideScale);

    public void UpdateView()
    {
        var stages = InfoService.Player.Stage;
        var now = TimeService.GetDateTimeNow();
        var isKnown = StageId.IsValid;
        var isOrdinary = isKnown && _isEventUnlocked == null;
        StageName.Text = Loca.GetText(GetNameKey());
        UnknownStageImage.ActiveSelf = !isKnown;
        Land.SceneObject.ActiveSelf = isKnown;
        if (isKnown)
            ShowLand();
        HomeIndicator.ActiveSelf = StageId == stages.CurrentStage;
        LockedIcon.ActiveSelf = !isKnown || !(_isEventUnlocked ?? stages.IsStageUnlocked(StageId));
        CompleteIcon.ActiveSelf = isOrdinary && stages.IsStageClosed(StageId, now);
        ShowClosingTime(isOrdinary && !CompleteIcon.ActiveSelf ? stages.TryGetCompletionProcess(StageId) : ProcessId.Invalid, now);
        SetStageChallengeCompletionBadge(
            isOrdinary && StageId != EntityIdConstants.RiftStage && InfoService.Stage.StageChallenge.IsFinalRewardClaimed(StageId));
    }

    /// <summary>Shows that characters can be met on the stage. The tooltip names them when the player has met them all.</summary>
    public void SetGachaShardUnlocks(IReadOnlyList<Key> shardUnlocks)
    {
        var player = InfoService.Player;
        var count = shardUnlocks.Count;
        var areAllMet = shardUnlocks.All(player.Unlocks.IsTypeUnlocked);
        GachaNpcUnlockTooltip.SceneObject.ActiveSelf = true;
        GachaNpcUnlockIcon.ActiveSelf = !areAllMet;
        GachaNpcUnlockTooltip.ReferenceId = StageId;
        GachaNpcUnlockTooltip.ToolTipAdditionalData = new TooltipPreLocalizedTextData
        {
            HeadlineText = areAllMet
                ? Loca.GetText("NpcGacha.NewAcquaintance")
                : Loca.GetPluralText("NpcGacha.UnlockNewAcquaintances.Headline", count, count),
            DescriptionText = areAllMet
                ? string.Join('\n', shardUnlocks.Select(card => UiLoca.NameOf(player.NpcGachaInfo.GetNpcForShardType(card))))
                : Loca.GetText("NpcGacha.UnlockNewAcquaintances.Body"),
        };
    }

    protected override void OnDisabled() => TimeLeft.StopUpdate();

    private void ShowLand()
    {
        if (_shownLand == StageId)
            return;

        _shownLand = StageId;
        AssetService.LoadAsset<Template>(StageId, AssetCategory.Ui3dPrefab, (land, stage) =>
        {
            if (this.IsAlive() && land != null && stage == StageId)
                Land.Show(land);
        });
    }

    private string GetNameKey() => StageId.IsInvalid ? "ChapterMaps.UnknownStage" : UiLoca.LocaName(InfoService.Player, StageId);

    /// <summary>The badge is only animated if it has just been won.</summary>
    private void SetStageChallengeCompletionBadge(bool isVisible)
    {
        var wasShown = StageChallengeCompletionBadgeTooltip.SceneObject.ActiveSelf;
        StageMedal.Show(StageChallengeCompletionBadgeTooltip, isVisible, StageId, StageName.Text);
        if (isVisible && !wasShown && InfoService.Stage.StageChallenge.WasFinalRewardClaimedThisSession(StageId))
            StageChallengeCompletionBadgeAnimation.SetTrigger("Won");
    }

    private void ShowClosingTime(ProcessId process, DateTime now)
    {
        TimeLeft.StopUpdate();
        TimeLeft.SceneObject.ActiveSelf = process.IsValid;
        if (process.IsValid)
            TimeLeft.StartUpdate(now + InfoService.Stage.Process.GetTimeUntilProcessFinished(process, now));
    }
}
