/*
 * Fills one row of the friendship levels: the level, its title and the reward slots. Each slot is
 * a MilestoneRewardItem, which gets its icons from here and also its extra tooltip data.
 */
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
            // Only the first slot can show what a workshop produces. A workshop in the second slot
            // is passed on with Key.None, which hides the production icon in MilestoneRewardItem.
            var isProducer = slot == Rewards[0] && ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.AutoProduction);
            slot.Show(reward.ZoneType, isProducer
                ? InfoService.Stage.AutoProduction.GetProducedGood(reward.ZoneType).ZoneType
                : Key.None, isUnlocked);
            slot.Tooltip.ToolTipAdditionalData = GetTooltipAdditionalData(reward.ZoneType);
        });
    }

    /// <summary>
    /// Only boosters have a value to insert into the tooltip's description. Other rewards get null,
    /// which also replaces the data of a reward shown in the slot before.
    /// </summary>
    private GenericHeaderTooltipViewData? GetTooltipAdditionalData(Key reward) =>
        ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.Booster)
            ? new() { DescriptionParameter = BoostInfo.GetBoostEffectText(reward) }
            : null;
}
