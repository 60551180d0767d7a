namespace Pallmere.Game.World;

/// <summary>One stage on the map. Without a stage it stands for land that nobody has seen yet.</summary>
public sealed class WorldMapLocationView : Component
{
    private const float LockedOpacity = 0.5f;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage LocationImage = null!;
    [UiRef] public CanvasGroup LocationButtonCanvasGroup = null!;
    [UiRef] public SceneObject UnknownStageImage = null!;
    [UiRef] public SceneObject LockedIcon = null!;
    [UiRef] public SceneObject CompleteIcon = null!;
    [UiRef] public SceneObject HomeIndicator = null!;
    [UiRef] public SceneObject GuidanceIndicator = null!;
    [UiRef] public CountdownView TimeLeft = null!;
    [UiRef] public Label StageName = null!;
    [UiRef] public TooltipSource StageChallengeCompletionBadgeTooltip = null!;

    public EntityId StageId;

    /// <summary>Such a location never decides on which page the map opens.</summary>
    public bool ShownInAllChapters;

    /// <summary>For templates: the name of one of the <see cref="EntityIdConstants"/>, or "Unknown".</summary>
    public string Stage
    {
        set => StageId = value == "Unknown"
            ? EntityId.Invalid
            : typeof(EntityIdConstants).GetField(value)?.GetValue(null) as EntityId?
                ?? throw new FormatException($"No stage is named {value}.");
    }

    public void UpdateView()
    {
        var (stages, now, isKnown) = (InfoService.Player.Stage, TimeService.GetDateTimeNow(), StageId.IsValid);
        StageName.Text = Loca.GetText(isKnown ? stages.GetStageName(StageId) : "ChapterMaps.UnknownStage");
        UnknownStageImage.ActiveSelf = !isKnown;
        LocationImage.SceneObject.ActiveSelf = isKnown;
        if (isKnown)
            LocationImage.SetEntityId(StageId);
        HomeIndicator.ActiveSelf = StageId == stages.CurrentStage;
        LockedIcon.ActiveSelf = !isKnown || !stages.IsStageUnlocked(StageId);
        LocationButtonCanvasGroup.Alpha = LockedIcon.ActiveSelf ? LockedOpacity : 1;
        CompleteIcon.ActiveSelf = isKnown && stages.IsStageClosed(StageId, now);
        ShowClosingTime(isKnown && !CompleteIcon.ActiveSelf ? stages.TryGetCompletionProcess(StageId) : ProcessId.Invalid, now);
        StageMedal.Show(StageChallengeCompletionBadgeTooltip, isKnown && InfoService.Stage.StageChallenge.IsFinalRewardClaimed(StageId),
            StageId, StageName.Text);
    }

    protected override void OnDisabled() => TimeLeft.StopUpdate();

    private void ShowClosingTime(ProcessId process, DateTime now)
    {
        TimeLeft.StopUpdate();
        TimeLeft.SceneObject.ActiveSelf = process.IsValid;
        if (process.IsValid)
            TimeLeft.StartUpdate(now + InfoService.Stage.Process.GetTimeUntilProcessFinished(process, now));
    }
}
