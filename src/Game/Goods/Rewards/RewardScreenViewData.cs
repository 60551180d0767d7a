namespace Pallmere.Game.Goods;

/// <summary>The contents of a reward screen.</summary>
/// <param name="RewardContainer">The chest that holds the rewards; none for a plain list.</param>
/// <param name="ClaimCallback">Runs when the player takes the rewards.</param>
/// <param name="RewardAlreadyApplied">Whether the player has received the rewards already.</param>
public readonly record struct RewardScreenViewData(
    List<ZoneIntData> Rewards, string? TitleText = null, string? ConfirmButtonText = null, Key RewardContainer = default,
    Key NpcType = default, bool ShowStar = false, Action? ClaimCallback = null, bool RewardAlreadyApplied = false) : IUiData;

/// <summary>Adds a reward screen to the queue and asks the HUD to show it.</summary>
public readonly record struct OpenRewardScreenCommand(
    List<ZoneIntData> Rewards, string? TitleText = null, string? ConfirmButtonText = null, Action? CompleteCallback = null,
    Key RewardContainer = default, Key NpcType = default, bool RewardAlreadyApplied = false,
    bool ShowStar = false) : IMessage;
