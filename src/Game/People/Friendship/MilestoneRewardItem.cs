/*
 * Fills one reward slot with the icon and tooltip of the reward and, for a workshop, a second icon
 * for its product, with both icons grey while the level is locked.
 */
namespace Pallmere.Game.People;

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
        // Key.None means that there is no product, so the whole group is hidden and not just its
        // icon.
        ProductionIconGroup.ActiveSelf = producedGood != Key.None;
    }
}
