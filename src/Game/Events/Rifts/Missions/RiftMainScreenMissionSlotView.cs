using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Events;

public sealed class RiftMainScreenMissionSlotView : CharacterWidget
{
    /// <summary>The stamp on a completed mission.</summary>
    [UiRef] public SimpleUiAnimation Animator = null!;

    [UiRef] public LocalizedMeshText MissionName = null!;
    [UiRef] public LocalizedMeshText MissionDescription = null!;
    [UiRef] public UiPooledItemsHandler MissionObjectivesPool = null!;
    [UiRef] public RewardRowView MissionRewards = null!;
    [UiRef] public Button ClaimRewardButton = null!;

    private EntityId _missionId;
    private bool _completedAnimationPlayed;

    public void SetMission(EntityId quest)
    {
        var quests = Player.QuestsInfo;
        var isCompleted = quests.IsQuestCompleted(quest);
        var wasStamped = _completedAnimationPlayed && quest == _missionId;
        _missionId = quest;
        _completedAnimationPlayed = isCompleted;
        Animator.SceneObject.ActiveSelf = isCompleted;
        if (isCompleted && !wasStamped)
            Animator.Play(backwards: false);
        else if (isCompleted && !Animator.Playing)
            Animator.Rewind(toEnd: true);

        MissionName.Key = quests.GetQuestNameLocaKey(quest);
        MissionDescription.Key = quests.GetQuestDescriptionLocaKey(quest);
        MissionRewards.Show([new(Key.RiftPoints, Player.RiftInfo.GetRiftPointsFromMission(quest)), .. quests.GetQuestRewards(quest)]);
        MissionObjectivesPool.Show(
            isCompleted ? [] : quests.GetAllConditionsOfQuest(quest, sorted: true),
            (RiftMainScreenMissionObjectiveSlotView slot, EntityId condition) => slot.SetCondition(quest, condition));
        ClaimRewardButton.SceneObject.ActiveSelf = !isCompleted && quests.AreAllConditionsMet(quest);
    }

    protected override void OnCreated() =>
        ClaimRewardButton.Clicked.Add(() => MessageHub.Publish(new ZoneCompleteQuestAction { Quest = _missionId }));
}
