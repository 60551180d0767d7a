/*
 * Fills the start screen of a multi-stage event with its stage icons and two main prizes. When the
 * player joins, it publishes a ParticipateOnEventActionEvent, which MultiStageEventService picks
 * up to start the participation.
 */
namespace Pallmere.Game.Events;

public sealed class MultiStageEventStartScreenView : StageEventStartScreenView
{
    [Install] public IMultiStageEventService MultiStageEventService = null!;
    [Install] public IUrlConfig UrlConfig = null!;
    [UiRef] public ZoneTypeImage[] StageIcons = [];
    [UiRef] public Button WatchVideoButton = null!;
    [UiRef] public RewardImageWithTooltip FinalRewardEventTaskBoard = null!;
    [UiRef] public RewardImageWithTooltip FinalRewardQuest = null!;

    protected override IStageEventService Service => MultiStageEventService;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        WatchVideoButton.Clicked.Add(() => Browser.Open(UrlConfig.MultiStageEventVideo));
    }

    protected override void Show(EntityId runningEventId)
    {
        var info = Player.MultiStageEventInfo.GetEventInfo(runningEventId);
        StageIcons.ShowEach(info.EventStages, static (icon, stage) => icon.SetEntityId(stage));
        ShowPrize(FinalRewardEventTaskBoard, info.EventTaskBoardMainRewards, "TaskBoard");
        ShowPrize(FinalRewardQuest, info.FinalQuestRewards, "QuestLine");
        // Hides the button if no video is configured, so its click handler has nothing to open.
        WatchVideoButton.SceneObject.ActiveSelf = UrlConfig.MultiStageEventVideo != "";
    }

    protected override void PublishParticipation(bool enterStage) =>
        MessageHub.Publish(new MultiStageEventService.ParticipateOnEventActionEvent(enterStage));

    /// <summary>
    /// Shows the first prize of the list only. The name is used just for the log.
    /// </summary>
    private static void ShowPrize(RewardImageWithTooltip slot, List<ZoneIntData>? prizes, string name)
    {
        // The pattern fails for null as well as for an empty list. The slot then keeps what it
        // showed before, and the rest of the screen is still filled.
        if (prizes is not [var first, ..])
        {
            PallmereCoreLogger.Error($"Could not display reward for {name} because there is none configured. Please do so in the GDTool.");
            return;
        }

        slot.SetZoneType(first.ZoneType);
        slot.SetCustomText("");
    }
}
