namespace Pallmere.Game.Events;

/// <summary>Opens the quest of one of the rift's missions. When the quest is complete, it waits until it is aborted.</summary>
public sealed class StartRiftMissionStateChart : BaseStateChart
{
    public required UiViewType ScreenType { get; init; }

    private EntityId? MissionQuest
    {
        get
        {
            var index = InfoService.GameDesign.RiftMissionConfigs.Get(WorldObject.ZoneType).MissionIndex;
            return InfoService.Player.RiftInfo.TryGetActiveRiftMissions(out var quests) && index < quests.Count ? quests[index] : null;
        }
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("MissionStateChoice");
        var open = editor.Step("OpenQuestScreen", success, OpenRiftMissionQuest);
        var start = editor.Step("StartMission", open, () => MessageHub.Publish(new ZoneStartRiftMissionAction { Id = EntityId }));
        init.Transition().Target(choice);
        choice.Transition().Condition(() => IsMission(QuestState.NotStarted)).Target(start);
        choice.Transition().Condition(() => IsMission(QuestState.Completed)).Target(editor.State("MissionSolved"));
        choice.Transition().ElseCondition().Target(open);
    }

    private bool IsMission(QuestState state) => MissionQuest is { } quest && InfoService.Player.QuestsInfo.GetQuestState(quest) == state;

    private void OpenRiftMissionQuest()
    {
        if (MissionQuest is { } quest)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(ScreenType, new EntityViewData(quest)));
    }
}
