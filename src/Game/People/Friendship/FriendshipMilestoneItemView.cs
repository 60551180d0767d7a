namespace Pallmere.Game.People;

/// <summary>Shows one level of a friendship with a fixed number of rewards.</summary>
public sealed class FriendshipMilestoneItemView : CharacterWidget
{
    [UiRef] public Label FriendshipLevelText = null!;
    [UiRef] public LocalizedMeshText FriendshipStatusText = null!;
    [UiRef(Own = true)] public CanvasGroup CanvasGroup = null!;
    [UiRef] public MilestoneRewardItem[] Rewards = [];

    public float UnlockedAlpha = 1;
    public float LockedAlpha = 0.5f;

    public void InitData(int level, IReadOnlyList<ZoneIntData> rewards, bool isUnlocked)
    {
        FriendshipLevelText.Text = $"{level}";
        FriendshipStatusText.Key = CharacterQuestions.TitleKey(level);
        CanvasGroup.Alpha = isUnlocked ? UnlockedAlpha : LockedAlpha;
        Rewards.ShowEach(rewards, (slot, reward) =>
        {
            var isProducer = slot == Rewards[0] && ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.AutoProduction);
            slot.Show(reward.ZoneType, isProducer
                ? InfoService.Stage.AutoProduction.GetProducedGood(reward.ZoneType).ZoneType
                : Key.None, isUnlocked);
            slot.Tooltip.ToolTipAdditionalData = GetTooltipAdditionalData(reward.ZoneType);
        });
    }

    private GenericHeaderTooltipViewData? GetTooltipAdditionalData(Key reward) =>
        ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.Booster)
            ? new() { DescriptionParameter = BoostInfo.GetBoostEffectText(reward) }
            : null;
}

public sealed class MilestoneRewardItem : Component
{
    [UiRef(Own = true)] public TooltipSource Tooltip = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject ProductionIconGroup = null!;
    [UiRef] public ZoneTypeImage ProductionIcon = null!;

    /// <param name="producedGood">The goods that the reward produces if it is a workshop, otherwise none.</param>
    public void Show(Key reward, Key producedGood, bool isUnlocked)
    {
        Icon.ZoneType = reward;
        Icon.IsGrey = !isUnlocked;
        Tooltip.ZoneTypeSource = reward;
        ProductionIcon.ZoneType = producedGood;
        ProductionIcon.IsGrey = !isUnlocked;
        ProductionIconGroup.ActiveSelf = producedGood != Key.None;
    }
}
