namespace Pallmere.Game.People;

/// <summary>
/// Shows the new level of friendship with the guest of a home. When the player collects the friendship, the home's chart starts again and
/// misses the message, so this component listens instead.
/// </summary>
public sealed class FriendshipNews : Component
{
    [Install] private readonly IMessageHubService _messageHub = null!;
    [Install] private readonly IInfoService _infoService = null!;

    public UiViewType LevelUpScreen { get; set; } = null!;

    protected override void OnStarted() => _messageHub.Subscribe<ZoneFriendshipPointChangedEvent>(ShowNewLevel, this);

    protected override void OnDestroyed()
    {
        _messageHub.Forget(this);
    }

    private void ShowNewLevel(ZoneFriendshipPointChangedEvent change)
    {
        var npc = change.NpcType;
        var stage = _infoService.Stage;
        if (!change.IsLevelUp || npc != stage.NpcHomeInfo.GetAssignedNpc(Get<WorldObjectComponent>()!.EntityId))
            return;
        var level = stage.LevelData.GetLevel(npc);
        _messageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(
            LevelUpScreen, new FriendshipLevelUpData(new() { NpcType = npc, Level = level }, stage.LevelData.GetRewardsForLevel(npc, level))));
    }
}
